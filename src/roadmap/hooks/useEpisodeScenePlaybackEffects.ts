import { useEffect } from 'react'
import {
  CharacterChatAvailabilityService,
  isCharacterChatEnabled,
} from '@/chat/characterChatAvailabilityService'
import { LoggerService } from '@/core/loggerService'
import { queryClient } from '@/core/queryClient'
import { SupabaseService } from '@/core/supabaseService'
import { ContentProgressService } from '@/courses/contentProgressService'
import { mapCourseSimulationSourceDomainTypeToItemType } from '@/courses/courseTypes'
import { progressQueryKeys } from '@/courses/progressQueryKeys'
import { buildSimulationCompleteContinuation } from '@/courses/sceneContinuations'
import { resolveEpisodeSceneTrackingItemId } from '@/courses/sceneConversation'
import { upsertUserProgressCache } from '@/courses/upsertUserProgressCache'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { SimulationCompleteParams } from '@/navigation/routeParamCoercion'
import { countsOf, hasChosenWayOn } from '../model/summaryExits'

const report = (message: string) => (error: unknown) =>
  LoggerService.error('SimulationCompleteScreen', message, error)

/** The summary is also opened without a run, for a new account. A second completion changes nothing. */
async function recordSceneCompletion(userId: string, params: SimulationCompleteParams, isAnonymous: boolean) {
  const { videoId, sceneId } = params
  const [progress] = await Promise.all([
    ContentProgressService.completeContent(
      userId,
      'simulation_card',
      videoId,
      countsOf(params),
      null,
      sceneId,
    ),
    ContentProgressService.registerSceneForReview(userId, sceneId),
  ])
  upsertUserProgressCache({ queryClient, userId, progress })
  if (isAnonymous || !sceneId || !isCharacterChatEnabled()) return
  await CharacterChatAvailabilityService.activateChatsForCompletedScene({ userId, completedSceneId: sceneId })
  await queryClient.invalidateQueries({ queryKey: progressQueryKeys.chat(userId) })
}

/** What the summary of a scene stores and reports by itself. `params` stay the same while it is open. */
export function useEpisodeScenePlaybackEffects(
  params: SimulationCompleteParams,
  userId: string | undefined,
  isAnonymousUser: boolean,
): void {
  useEffect(() => {
    if (userId && params.sceneId)
      recordSceneCompletion(userId, params, isAnonymousUser).catch(report('Failed to record skip progress'))
  }, [userId, params, isAnonymousUser])

  const { trackSimulationCompleteView } = useCourseTracking()
  useEffect(() => {
    const itemType = mapCourseSimulationSourceDomainTypeToItemType(
      params.sourceCourseItemDomainType || 'scene',
    )
    trackSimulationCompleteView(
      itemType,
      resolveEpisodeSceneTrackingItemId(params),
      params.courseId,
      params.talkingStyle,
    )
  }, [params, trackSimulationCompleteView])

  useEffect(() => {
    if (!userId || !isAnonymousUser) return
    let isOpen = true
    const returnHereAfterRestart = async () => {
      if (hasChosenWayOn(await OnboardingSessionService.getSession()) || !isOpen) return
      const pendingContinuation = buildSimulationCompleteContinuation(params)
      await OnboardingSessionService.updateSession({ phase: 'pre_course', pendingContinuation })
    }
    returnHereAfterRestart().catch(report('Failed to persist anonymous simulation-complete continuation'))
    SupabaseService.markAnonymousFirstSimulationCompleted().catch(
      report('Failed to persist anonymous first simulation completion'),
    )
    return () => {
      isOpen = false
    }
  }, [userId, isAnonymousUser, params])
}
