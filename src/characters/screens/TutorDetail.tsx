import { coerceTutorDetailParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { TutorDetailScreen } from '../TutorDetailScreen'

export function TutorDetail() {
  return <TutorDetailScreen {...useLegacyRoute('TutorDetail', coerceTutorDetailParams)} />
}
