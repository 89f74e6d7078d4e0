import { lazy } from 'react'
import { buildEnv, isE2EEnvironment } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { MetaAppEventsService } from '@/core/metaAppEventsService'
import { keepOutboxMoving, outbox } from '@/core/outbox'
import { untilFetched } from '@/core/untilFetched'
import { registerCompletionHandlers } from '@/courses/completionHandlers'
import { ContentProgressService } from '@/courses/contentProgressService'
import { registerSignInHandlers } from '@/learner/signInHandlers'
// These send what an earlier run left behind.
import '@/calls/callPracticeProgressService'
import '@/hangul/alphabetProgressService'
import '@/learner/dramaEpisodeCompletion'
import '@/vocabulary/reviewSteps'
import { sweepRoutePayloads } from '@/navigation/routePayloadRegistry'
import { keepNotificationsInStep } from '@/notifications/keepNotificationsInStep'
import { ReviewReminderNotificationService } from '@/vocabulary/reviewReminderNotificationService'
import '@/learner/profileChanges'
import { requestReview } from '@/feedback/requestReview'
import { StreakService } from '@/learner/streakService'
import { startAnalytics } from '@/platform/analytics'
import { registerPracticeAddOns } from '@/speech/practiceAddOns'
import { StreakCelebrationService } from '@/streaks/streakCelebrationService'
import { LibraryVocaProgressService } from '@/vocabulary/libraryVocaProgressService'
import { fetchScreens } from './fetchScreens'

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
    LoggerService.warn('AppServices', 'App events could not start', { error: String(error) }),
  )
  sweepRoutePayloads()
  registerPracticeAddOns({ requestReview, DailyPopup })
  ContentProgressService.registerCallbacks({
    onContentCompleted: (userId, completedAt) =>
      StreakService.getInstance().recordLessonActivity(userId, new Date(completedAt)),
    onReviewCreated: (userId) => ReviewReminderNotificationService.syncDueReminder(userId),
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
    },
  })
  const stopNotifications = keepNotificationsInStep({
    onLearnerGone: ReviewReminderNotificationService.forget,
  })
  const stopOutbox = keepOutboxMoving()
  fetchScreens()
  return () => {
    stopOutbox()
    stopNotifications()
    forgetSignIn()
    ContentProgressService.registerCallbacks({})
  }
}
