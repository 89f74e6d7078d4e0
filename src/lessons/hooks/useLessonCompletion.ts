import { useCallback, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { LoggerService } from '@/core/loggerService'
import { waitAtMost } from '@/core/wait'
import { getCompletionHandlers } from '@/courses/completionHandlers'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import type { AlphabetProgressDelta } from '@/hangul/alphabetProgressEvents'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { openSignupGate } from '@/navigation/routerHrefs'
import { useHere } from '@/navigation/useHere'
import { buildCompletionParams } from '../model/lessonEnding'
import type { LessonFacts } from '../model/lessonFacts'
import { keepLessonEnding } from '../services/keepLessonEnding'
import type { LessonContentParams } from '../types'
import { useLessonTracking } from '../useLessonTracking'

const CATEGORY = 'LessonContentScreen'
const DECISION_LIMIT_MS = 4000

export type LessonCompletion = {
  /** The last thing is done: from here on nothing can be lost. */
  keepEnding: () => void
  /** Hands over to the screen that celebrates it. */
  completeLesson: (hasMistakes: boolean) => Promise<void>
  /** Epoch milliseconds at which the lesson was opened. */
  startedAt: number
}

/** Ends a lesson. */
export function useLessonCompletion(
  params: LessonContentParams,
  facts: LessonFacts,
  navigation: LegacyNavigation,
  totalCards: number,
  userId: string | undefined,
): LessonCompletion {
  const { t } = useTranslation('lessons')
  const [startedAt] = useState(Date.now)
  const { trackLessonComplete } = useLessonTracking()
  const ending = useRef<Promise<AlphabetProgressDelta[]> | null>(null)
  const { leaveBy } = useHere()

  const keepEnding = useCallback(() => {
    if (ending.current) return
    const { preloadedLessonData: lesson, lessonId, lessonNumber } = params
    ending.current = userId ? keepLessonEnding(userId, params, facts, totalCards) : Promise.resolve([])
    useCourseItemSessionStore.getState().endSession()
    // A restart leads to the gate from here on, not into the lesson again.
    if (facts.signupGateAfterCompletion)
      OnboardingSessionService.updateSession({
        phase: 'awaiting_signup',
        pendingContinuation: null,
        backgroundContinuation: { type: 'auth_route', params: { screen: 'Library' } },
      }).catch((error) => LoggerService.error(CATEGORY, 'The onboarding could not be kept', error))
    const seconds = Math.floor((Date.now() - startedAt) / 1000)
    if (userId && !facts.isReplay && lesson)
      trackLessonComplete(lessonId, lessonNumber, lesson.korean_level, totalCards, seconds)
  }, [params, facts, totalCards, userId, startedAt, trackLessonComplete])

  const completeLesson = useCallback(
    async (hasMistakes: boolean) => {
      const alphabetProgressDeltas = (await ending.current) ?? []
      if (facts.signupGateAfterCompletion) {
        const decide = getCompletionHandlers().decideStreakCelebration
        const streak =
          userId && decide
            ? await waitAtMost(decide(userId), DECISION_LIMIT_MS, null).catch(() => null)
            : null
        if (streak?.shouldShow) {
          const { optimisticCurrentStreak } = streak
          navigation.replace('StreakShare', {
            ...(optimisticCurrentStreak !== undefined && { optimisticCurrentStreak }),
            continueTo: { type: 'signup_gate' },
          })
        } else leaveBy(() => openSignupGate())
        return
      }
      navigation.replace('CourseItemCompletion', {
        ...buildCompletionParams(params, facts, t('screens.lesson.title')),
        hasMistakes,
        ...(alphabetProgressDeltas.length > 0 && { alphabetProgressDeltas }),
      })
    },
    [params, facts, navigation, userId, t, leaveBy],
  )

  return { keepEnding, completeLesson, startedAt }
}
