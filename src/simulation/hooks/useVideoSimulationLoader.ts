import { useEffect, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { prefetchRemoteImage } from '@/core/prefetchRemoteImage'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { resolveOpening } from '../model/opening'
import type { SimulationEvent } from '../model/simulationRun'
import type { SimulationRules } from '../model/simulationState'
import { VideoSimulationService } from '../videoSimulationService'

/** Loads a simulation that its opener hasn't prepared, in two steps. Only the newest load is heard of. */
export function useVideoSimulationLoader(params: VideoSimulationParams) {
  const [resolvedSceneId, setResolvedSceneId] = useState<string | null>(null)
  /** Where the run stands in a course, when its route doesn't tell. It is looked up only after a failed load. */
  const foundCourseItemId = useRef<string | null>(null)
  const loads = useRef({ count: 0, isOpen: true })
  useEffect(() => {
    const own = loads.current
    own.isOpen = true
    return () => {
      own.isOpen = false
    }
  }, [])

  async function loadSimulation(rules: SimulationRules, send: (event: SimulationEvent) => void) {
    loads.current.count += 1
    const { count } = loads.current
    const isCurrent = () => loads.current.isOpen && loads.current.count === count
    try {
      const { videoId, sourceCourseId, sourceCourseItemDomainType, segmentRange, teachingSourceRange } =
        params
      const opened = await VideoSimulationService.getSimulationOpenContext({
        videoId,
        sceneId: params.sceneId ?? resolvedSceneId,
        courseItemId: params.sourceCourseItemId ?? foundCourseItemId.current,
        sourceCourseId,
        sourceCourseItemDomainType,
        segmentRange,
        teachingSourceRange,
        sessionEntryKind: params.sessionEntryKind,
        useTeachingSegments: params.useTeachingSegments,
      })
      if (!isCurrent()) return
      if (opened.resolvedSceneId) setResolvedSceneId(opened.resolvedSceneId)
      const { simulationPhase, introData } = resolveOpening(rules, opened)
      if (simulationPhase !== 'active') {
        await prefetchRemoteImage(introData ? introData.imageUrl : opened.metadata.thumbnailUrl)
      }
      if (!isCurrent()) return
      send({ type: 'BOOT_CONTEXT_READY', opened })
      const playback = await VideoSimulationService.hydrateSimulationBootPlayback(opened.hydrateContext)
      if (isCurrent()) send({ type: 'PLAYBACK_HYDRATED', playback })
    } catch (error) {
      if (!isCurrent()) return
      LoggerService.error('useVideoSimulationLoader', 'Failed to load simulation', error)
      send({ type: 'LOAD_ERROR', message: messageOf(error) })
      if (params.sceneId || params.sourceCourseItemId) return
      foundCourseItemId.current = await VideoSimulationService.getCourseItemIdBySimulationId(params.videoId)
    }
  }

  return { loadSimulation, resolvedSceneId }
}
