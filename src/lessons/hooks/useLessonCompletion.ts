import { useCallback, useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { isVocaProgressLessonId } from '@/core/lessonSource'
import { LoggerService } from '@/core/loggerService'
import { wait } from '@/core/wait'
import { withTimeLimit } from '@/core/withTimeLimit'
import { getCompletionHandlers } from '@/courses/completionHandlers'
import { ContentProgressService } from '@/courses/contentProgressService'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import { useUpdateItemProgress } from '@/courses/useUpdateItemProgress'
import type { AlphabetProgressDelta } from '@/hangul/alphabetProgressEvents'
import { AlphabetProgressService } from '@/hangul/alphabetProgressService'
import { extractAlphabetProgressCharactersFromLessonData } from '@/hangul/alphabetSections'
import { markDramaEpisodeCompletedAfterFlashCards } from '@/learner/dramaEpisodeCompletion'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { openSignupGate } from '@/navigation/routerHrefs'
import { buildCompletionParams, getDramaFlashCardReviewWordMediaKeys } from '../model/lessonEnding'
import type { LessonFacts } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'
import { useLessonTracking } from '../useLessonTracking'
import { useCompleteLesson } from './useCompleteLesson'

const CATEGORY = 'LessonContentScreen'
/** No step at the end of a lesson keeps the learner longer than this; what it writes is on the device by then. */
const STEP_LIMIT_MS = 4000
const FRONT_POLL_MS = 200

/** Runs one step of the ending. Its failure or slowness is logged and holds nothing up. */
async function attempt<T>(name: string, step: () => T | Promise<T>): Promise<T | undefined> {
  try {
    return await withTimeLimit(Promise.resolve().then(step), STEP_LIMIT_MS)
  } catch (error) {
    LoggerService.error(CATEGORY, `${name} failed in completeLesson`, error)
    return undefined
  }
}

export type LessonCompletion = {
  completeLesson: () => Promise<void>
  /** The learner goes elsewhere: the ending is still kept, but shown no more. */
  forgoEnding: () => void
  /** Epoch milliseconds at which the lesson was opened. */
  startedAt: number
}

/** Ends a lesson: keeps that it is finished, then hands over to the screen that celebrates it. */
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
  const { mutateAsync: completeCardLesson } = useCompleteLesson()
  const { mutateAsync: completeCourseItem } = useUpdateItemProgress()
  const hasCompleted = useRef(false)
  const hasLeft = useRef(false)
  const forgoEnding = useCallback(() => {
    hasLeft.current = true
  }, [])
  useEffect(() => {
    hasLeft.current = false
    return forgoEnding
  }, [forgoEnding])

  /** Waits while something lies over the lesson, and is false once the learner has left it. */
  const comesToFront = useCallback(async () => {
    while (!hasLeft.current && !navigation.isFocused()) await wait(FRONT_POLL_MS)
    return !hasLeft.current
  }, [navigation])

  const writeCompletion = useCallback(
    async (learner: string) => {
      const { itemType, progressItemId } = facts
      const courseId = params.sourceCourseId
      const metadata = { problemIndex: totalCards, totalProblems: totalCards }
      if (itemType === 'drama_flash_card') {
        const episodeId = progressItemId || params.lessonId
        const keys = getDramaFlashCardReviewWordMediaKeys(params.preloadedLessonData)
        // All three are on the device before one of them is waited for.
        await Promise.all([
          attempt('completeDramaFlashCard', () =>
            ContentProgressService.completeContent(learner, itemType, episodeId, metadata),
          ),
          attempt('registerDramaFlashCardWordMediaForReview', () =>
            ContentProgressService.registerMultipleWordMediaForReview(learner, keys),
          ),
          attempt('markDramaEpisodeCompletedAfterFlashCards', () =>
            markDramaEpisodeCompletedAfterFlashCards(learner, episodeId),
          ),
        ])
      } else if (courseId && itemType && progressItemId) {
        const sceneId = itemType === 'simulation_card' ? params.sceneId : undefined
        await attempt('updateItemProgress', () =>
          completeCourseItem({
            userId: learner,
            courseId,
            itemType,
            itemId: progressItemId,
            status: 'completed',
            metadata,
            sceneId,
          }),
        )
      } else {
        await attempt('completeLesson', () =>
          completeCardLesson({ lessonId: params.lessonId, totalProblems: totalCards }),
        )
      }
    },
    [params, facts, totalCards, completeCardLesson, completeCourseItem],
  )

  const completeLesson = useCallback(async () => {
    if (hasCompleted.current) return
    hasCompleted.current = true
    const { preloadedLessonData: lesson, lessonId, lessonNumber, sceneId } = params
    const handlers = getCompletionHandlers()
    useCourseItemSessionStore.getState().endSession()

    // A restart leads to the gate from here on, not into the lesson again.
    if (facts.signupGateAfterCompletion)
      void attempt('onboarding session', () =>
        OnboardingSessionService.updateSession({
          phase: 'awaiting_signup',
          pendingContinuation: null,
          backgroundContinuation: { type: 'auth_route', params: { screen: 'Library' } },
        }),
      )
    const seconds = Math.floor((Date.now() - startedAt) / 1000)
    let alphabetProgressDeltas: AlphabetProgressDelta[] = []
    if (userId) {
      // Everything the learner has done is on the device before anything is waited for.
      const written = facts.isReplay ? undefined : writeCompletion(userId)
      if (!facts.isReplay && sceneId)
        void attempt('register vocabulary for review', () =>
          ContentProgressService.registerSceneForReview(userId, sceneId),
        )
      if (isVocaProgressLessonId(lessonId))
        void attempt('markVocabularyLessonCompleted', () =>
          handlers.markVocabularyLessonCompleted?.(userId, lessonId),
        )
      const letters = lesson ? extractAlphabetProgressCharactersFromLessonData(lesson) : []
      const practised = AlphabetProgressService.applyProgress(userId, letters, 'flash_card')
      await written
      if (!facts.isReplay && lesson)
        trackLessonComplete(lessonId, lessonNumber, lesson.korean_level, totalCards, seconds)
      alphabetProgressDeltas = await practised
    }

    if (!(await comesToFront())) return
    if (facts.signupGateAfterCompletion) {
      const streak = await attempt('decideStreakCelebration', () =>
        userId ? handlers.decideStreakCelebration?.(userId) : undefined,
      )
      if (!(await comesToFront())) return
      if (streak?.shouldShow) {
        const { optimisticCurrentStreak } = streak
        navigation.replace('StreakShare', {
          ...(optimisticCurrentStreak !== undefined && { optimisticCurrentStreak }),
          continueTo: { type: 'signup_gate' },
        })
      } else openSignupGate()
      return
    }
    navigation.replace('CourseItemCompletion', {
      ...buildCompletionParams(params, facts, t('screens.lesson.title')),
      ...(alphabetProgressDeltas.length > 0 && { alphabetProgressDeltas }),
    })
  }, [
    params,
    facts,
    navigation,
    totalCards,
    userId,
    startedAt,
    t,
    trackLessonComplete,
    writeCompletion,
    comesToFront,
  ])

  return { completeLesson, forgoEnding, startedAt }
}
