import { lazy } from 'react'
import { forgetConversations } from '@/chat/forgetConversations'
import { buildEnv, isE2EEnvironment } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { MetaAppEventsService } from '@/core/metaAppEventsService'
import { keepOutboxMoving, outbox } from '@/core/outbox'
import { untilFetched } from '@/core/untilFetched'
import { registerCompletionHandlers } from '@/courses/completionHandlers'
import { onEnding } from '@/learner/endings'
import { registerSignInHandlers } from '@/learner/signInHandlers'
// These send what an earlier run left behind.
import '@/calls/callPracticeProgressService'
import '@/chat/characterRequests'
import '@/courses/contentProgressService'
import '@/hangul/alphabetProgressService'
import '@/learner/dramaEpisodeCompletion'
import '@/vocabulary/reviewSteps'
import { sweepRoutePayloads } from '@/navigation/routePayloadRegistry'
import { keepNotificationsInStep } from '@/notifications/keepNotificationsInStep'
import { ReviewReminderNotificationService } from '@/vocabulary/reviewReminderNotificationService'
import { ReviewStatsService } from '@/vocabulary/reviewStatsService'
import '@/learner/profileChanges'
import { requestReview } from '@/feedback/requestReview'
import { startAnalytics } from '@/platform/analytics'
import { registerPracticeAddOns } from '@/speech/practiceAddOns'
import { StreakCelebrationService } from '@/streaks/streakCelebrationService'
import { LibraryVocaProgressService } from '@/vocabulary/libraryVocaProgressService'
import { fetchLooks } from './fetchLooks'
import { followLanguage } from './followLanguage'

const SIGN_OUT_SEND_MS = 1500

const DailyPopup = lazy(async () => ({
  default: (await untilFetched(() => import('@/profile/DailyPopup'))).DailyPopup,
}))

/** Starts what works in the background for as long as the app runs. Returns the way to stop it. */
export function startAppServices(): () => void {
  void startAnalytics({
    apiKey: buildEnv.postHogKey,
    host: buildEnv.postHogHost,
    enabled: !isE2EEnvironment(),
  })
  MetaAppEventsService.initialize().catch((error: unknown) =>
    LoggerService.warn('AppServices', 'App events could not start', { error }),
  )
  sweepRoutePayloads()
  // Without an address the invitation would lead nowhere.
  registerPracticeAddOns({ requestReview, DailyPopup: buildEnv.communityInviteUrl ? DailyPopup : undefined })
  const stopFollowingWords = onEnding((userId, taught) => {
    if (!taught?.length) return
    ReviewStatsService.remember(
      userId,
      taught.map(({ key }) => key),
    )
    void ReviewReminderNotificationService.syncDueReminder(userId).catch(() => {})
  })
  registerCompletionHandlers({
    decideStreakCelebration: (userId) =>
      StreakCelebrationService.decideAfterCompletion({ userId, before: null }),
    markVocabularyLessonCompleted: (userId, lessonId) =>
      LibraryVocaProgressService.markLessonCompleted(userId, lessonId),
  })
  const forgetSignIn = registerSignInHandlers({
    onSignIn: (userId) => LibraryVocaProgressService.restore(userId),
    // A last chance for steps that the backend doesn't have yet; what stays waits for the learner's return.
    beforeSignOut: async (userId) => {
      await outbox.flush(userId, SIGN_OUT_SEND_MS)
      forgetConversations(userId)
    },
  })
  const stopNotifications = keepNotificationsInStep({
    onLearnerHere: async (isStillHere) =>
      (await untilFetched(() => import('@/calls/planComingCalls'))).planComingCalls(isStillHere),
    onLearnerGone: ReviewReminderNotificationService.forget,
  })
  const stopOutbox = keepOutboxMoving()
  const stopFollowing = followLanguage()
  fetchLooks()
  return () => {
    stopFollowing()
    stopOutbox()
    stopNotifications()
    forgetSignIn()
    stopFollowingWords()
  }
}
