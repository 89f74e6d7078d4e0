import { useEffect } from 'react'
import {
  CharacterChatAvailabilityService,
  isCharacterChatEnabled,
} from '@/chat/characterChatAvailabilityService'
import { LoggerService } from '@/core/loggerService'
import { queryClient } from '@/core/queryClient'
import { SupabaseService } from '@/core/supabaseService'
import { mapCourseSimulationSourceDomainTypeToItemType } from '@/courses/courseTypes'
import { progressQueryKeys } from '@/courses/progressQueryKeys'
import { buildSimulationCompleteContinuation } from '@/courses/sceneContinuations'
import { resolveEpisodeSceneTrackingItemId } from '@/courses/sceneConversation'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { SimulationCompleteParams } from '@/navigation/routeParamCoercion'
import { hasChosenWayOn } from '../model/summaryExits'

const report = (message: string) => (error: unknown) =>
  LoggerService.error('SimulationCompleteScreen', message, error)

async function openChats(userId: string, completedSceneId: string) {
  await CharacterChatAvailabilityService.activateChatsForCompletedScene({ userId, completedSceneId })
  await queryClient.invalidateQueries({ queryKey: progressQueryKeys.chat(userId) })
}

/** What the summary of a scene reports by itself; its run has stored everything. `params` stay the same. */
export function useEpisodeScenePlaybackEffects(
  params: SimulationCompleteParams,
  userId: string | undefined,
  isAnonymousUser: boolean,
): void {
  useEffect(() => {
    if (!userId || !params.sceneId || isAnonymousUser || !isCharacterChatEnabled()) return
    openChats(userId, params.sceneId).catch(report('Failed to open the chats of a scene'))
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
