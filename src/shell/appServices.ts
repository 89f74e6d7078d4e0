import { buildEnv, getAppEnvironment, isE2EEnvironment } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { MetaAppEventsService } from '@/core/metaAppEventsService'
import { keepOutboxMoving } from '@/core/outbox'
import { registerCompletionHandlers } from '@/courses/completionHandlers'
import { ContentProgressService } from '@/courses/contentProgressService'
// These send what an earlier run left behind.
import '@/hangul/alphabetProgressService'
import '@/lessons/dramaEpisodeCompletion'
import { sweepRoutePayloads } from '@/navigation/routePayloadRegistry'
import { ReviewReminderNotificationService } from '@/notifications/reviewReminderNotificationService'
import '@/onboarding/saveOnboardingProfile'
import { startAnalytics } from '@/platform/analytics'
import { crash } from '@/platform/crash'
import { StreakService } from '@/streaks/streakService'
import { LibraryVocaProgressService } from '@/vocabulary/libraryVocaProgressService'
import { fetchLessonScreens } from './fetchLessonScreens'

/** Starts what works in the background for as long as the app runs. Returns the way to stop it. */
export function startAppServices(): () => void {
  const enabled = !isE2EEnvironment()
  void crash.start({ dsn: buildEnv.sentryDsn, enabled, environment: getAppEnvironment() })
  void startAnalytics({ apiKey: buildEnv.postHogKey, host: buildEnv.postHogHost, enabled })
  MetaAppEventsService.initialize().catch((error: unknown) =>
    LoggerService.warn('AppServices', 'App events could not start', { error: String(error) }),
  )
  sweepRoutePayloads()
  ContentProgressService.registerCallbacks({
    onContentCompleted: (userId, completedAt) =>
      StreakService.getInstance().recordLessonActivity(userId, new Date(completedAt)),
    onReviewCreated: (userId) => ReviewReminderNotificationService.syncDueReminder(userId),
  })
  registerCompletionHandlers({
    markVocabularyLessonCompleted: (userId, lessonId) =>
      LibraryVocaProgressService.markLessonCompleted(userId, lessonId),
  })
  const stopOutbox = keepOutboxMoving()
  const stopFetching = fetchLessonScreens()
  return () => {
    stopFetching()
    stopOutbox()
    ContentProgressService.registerCallbacks({})
  }
}
