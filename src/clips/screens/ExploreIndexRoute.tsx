import { useNavigation } from 'expo-router'
import { coerceExploreParams, type ExploreParams } from '@/navigation/routeParamCoercion'
import { useRouteRecord } from '@/navigation/useLegacyRoute'
import { VideoScreen } from '../VideoScreen'

type OwnNavigation = { setParams(params: Record<string, undefined>): void }

/** Where links into the feed arrive. */
export function ExploreIndexRoute() {
  const navigation = useNavigation<OwnNavigation>()
  const { params } = useRouteRecord('Explore', coerceExploreParams)
  // A payload would hold over the address, so it goes too.
  const clear = (name: keyof ExploreParams) => () => {
    if (params[name]) navigation.setParams({ [name]: undefined, payloadId: undefined })
  }
  return (
    <VideoScreen
      routeParams={params}
      onClearFreeTutoringModalParam={clear('showFreeTutoringModal')}
      onClearVideoIdParam={clear('videoId')}
    />
  )
}
