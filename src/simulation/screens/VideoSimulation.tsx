/*
 * Opens one simulation run from its route. The outer component reads the parameters, redirects
 * home when they name no video and derives a key for the run; the inner one passes them to the
 * controller hook, and the layout draws what that returns.
 */
import { Redirect, useLocalSearchParams } from 'expo-router'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { coerceVideoSimulationParams, type VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { buildHomeHref } from '@/navigation/routerHrefs'
import { useLegacyRoute } from '@/navigation/useLegacyRoute'
import { VideoSimulationScreenLayout } from '../components/VideoSimulationScreenLayout'
import { useVideoSimulationScreenController } from '../hooks/useVideoSimulationScreenController'
import { getBootKey } from '../model/opening'

export function VideoSimulation() {
  const { navigation, route } = useLegacyRoute('VideoSimulation', coerceVideoSimulationParams)
  const { payloadId } = useLocalSearchParams<{ payloadId?: string }>()
  // Used as the React key below: parameters that give a different key mount the screen anew, so no
  // state of the earlier run is carried over.
  const key = getBootKey(route.params)
  // "Forward" into a run that was left finds nothing of it any more.
  if (!route.params.videoId) return <Redirect href={buildHomeHref()} />
  return (
    <VideoSimulationScreen key={key} params={route.params} navigation={navigation} payloadId={payloadId} />
  )
}

type Props = { params: VideoSimulationParams; navigation: LegacyNavigation; payloadId?: string }

/** One run of a simulation: a scene's teaching, its conversation, or a whole film. */
export function VideoSimulationScreen({ params, navigation, payloadId }: Props) {
  // A route without a payload id is identified by the boot key instead.
  const screen = useVideoSimulationScreenController(params, navigation, payloadId ?? getBootKey(params))
  return <VideoSimulationScreenLayout screen={screen} />
}
