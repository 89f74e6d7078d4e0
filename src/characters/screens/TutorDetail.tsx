import { coerceTutorDetailParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { TutorDetailScreen } from '../TutorDetailScreen'

export function TutorDetail() {
  const { navigation, route } = useLegacyRoute('TutorDetail', coerceTutorDetailParams)
  const goBack = () => {
    const { routes = [] } = (navigation.getState() ?? {}) as { routes?: unknown[] }
    // Opened by a link, nothing lies beneath it.
    if (routes.length > 1) navigation.goBack()
    else navigation.replace('Story')
  }
  return <TutorDetailScreen navigation={{ goBack }} route={route} />
}
