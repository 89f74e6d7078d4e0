import { LoggerService } from '@/core/loggerService'
import { withTimeLimit } from '@/core/withTimeLimit'
import { buildSceneConversationContinuationBootPreloadOptions } from '@/courses/sceneConversation'
import { VideoSimulationService } from '@/simulation/videoSimulationService'
import type { Destination } from '../model/decideItemPress'

/** After this the simulation's own screen is the better place to wait: it can be left. */
const LIMIT_MS = 2000

/** Lets a conversation start at once by bringing its data along. Without it, its screen loads by itself. */
export async function preloadBootData(destination: Destination): Promise<Destination> {
  if (destination.screen !== 'VideoSimulation' || destination.params.useTeachingSegments) return destination
  const { params } = destination
  const request = {
    ...buildSceneConversationContinuationBootPreloadOptions(params),
    sessionEntryKind: params.sessionEntryKind ?? 'default',
  }
  try {
    const bootData = await withTimeLimit(VideoSimulationService.getSimulationBootData(request), LIMIT_MS)
    return {
      ...destination,
      params: { ...params, preloadedSimulationBootData: bootData, suppressReadyLoader: true },
    }
  } catch (error) {
    const message = 'Failed to preload simulation boot data; opening without preload'
    LoggerService.error('useCourseItemNavigation', message, error)
    return destination
  }
}
