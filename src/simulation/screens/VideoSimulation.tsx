import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { coerceVideoSimulationParams, type VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { VideoSimulationScreenLayout } from '../components/VideoSimulationScreenLayout'
import { useVideoSimulationScreenController } from '../hooks/useVideoSimulationScreenController'
import { getBootKey } from '../model/opening'

export function VideoSimulation() {
  const { navigation, route } = useLegacyRoute('VideoSimulation', coerceVideoSimulationParams)
  return (
    <VideoSimulationScreen key={getBootKey(route.params)} params={route.params} navigation={navigation} />
  )
}

type Props = { params: VideoSimulationParams; navigation: LegacyNavigation }

/** One run of a simulation: a scene's teaching, its conversation, or a whole film. */
export function VideoSimulationScreen({ params, navigation }: Props) {
  return <VideoSimulationScreenLayout screen={useVideoSimulationScreenController(params, navigation)} />
}
