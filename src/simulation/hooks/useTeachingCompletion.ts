import { useCallback, useEffect, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { prefetchRemoteImage } from '@/core/prefetchRemoteImage'
import { SimulationMedia } from '@/core/simulationMedia'
import { useOneAtATime } from '@/core/useOneAtATime'
import { withTimeLimit } from '@/core/withTimeLimit'
import {
  buildSceneConversationContinuationBootPreloadOptions,
  buildSceneConversationContinuationNavigationParams,
} from '@/courses/sceneConversation'
import type { SimulationBootData } from '@/courses/simulationRecords'
import { hasScreenBelow, type LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import type { TeachingCompletionParams, VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { useBackFromLoneScreen } from '@/navigation/useBackFromLoneScreen'
import { buildTeachingCompletionItems, type TeachingCompletionItem } from '../model/teachingItems'
import { getWayOutOnLeave } from '../model/waysOut'
import { EXIT_LIMIT_MS, takeWayOut } from '../services/endRun'
import { getSimulationBootData } from '../services/simulationBoot'

const CATEGORY = 'TeachingCompletionScreen'

async function loadItems({
  videoId,
  teachingSourceRange,
  selectedTeachingIndexes: chosen,
}: TeachingCompletionParams) {
  const boot = await getSimulationBootData({
    videoId,
    teachingSourceRange,
    sessionEntryKind: 'teaching_prelesson',
  })
  if (!boot.isTeachingPrelesson) return []
  return buildTeachingCompletionItems(boot.metadata.segments, boot.separatedAudioUrl ?? boot.videoUrl).filter(
    (item) => !chosen || chosen.includes(item.sourceSegmentIndex),
  )
}

/** Never fails: without it, the conversation loads by itself. */
async function preloadConversation(params: VideoSimulationParams): Promise<SimulationBootData | null> {
  try {
    const boot = await getSimulationBootData(buildSceneConversationContinuationBootPreloadOptions(params))
    void prefetchRemoteImage(boot.sceneData.introData?.imageUrl)
    void prefetchRemoteImage(SimulationMedia.getThumbnailUrl(params.videoId, boot.metadata.updatedAt))
    return boot
  } catch (error) {
    LoggerService.warn(CATEGORY, 'Failed to preload simulation continuation boot data', { error })
    return null
  }
}

/** The expressions of a finished teaching, and the two ways on. The run has stored its end already. */
export function useTeachingCompletion(
  navigation: LegacyNavigation,
  given: TeachingCompletionParams & { simulationParams: VideoSimulationParams },
) {
  const [params] = useState(given)
  const { simulationParams } = params
  const [items, setItems] = useState<TeachingCompletionItem[] | 'loading' | 'failed'>('loading')
  const conversation = useRef<Promise<SimulationBootData | null>>(Promise.resolve(null))

  const load = useCallback(() => {
    setItems('loading')
    conversation.current = preloadConversation(params.simulationParams)
    loadItems(params).then(setItems, (error: unknown) => {
      LoggerService.error(CATEGORY, 'Failed to fetch teaching completion items', error)
      setItems('failed')
    })
  }, [params])

  useEffect(load, [load])

  const [startConversation, isStarting] = useOneAtATime(async () => {
    const boot = await withTimeLimit(conversation.current, EXIT_LIMIT_MS).catch(() => null)
    navigation.replace(
      'VideoSimulation',
      buildSceneConversationContinuationNavigationParams(simulationParams, boot),
    )
  })

  const goBack = () => takeWayOut(navigation, getWayOutOnLeave(simulationParams, hasScreenBelow(navigation)))
  useBackFromLoneScreen(navigation, goBack)

  return { items, retry: load, isStarting, startConversation, goBack }
}
