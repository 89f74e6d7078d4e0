import { useEffect, useRef } from 'react'
import type { LessonProgressSnapshot } from '@/core/records/progress'
import { useLatestRef } from '@/core/useLatestRef'
import { useCourseItemSessionStore } from '@/courses/useCourseItemSessionStore'
import { useCourseTracking } from '@/courses/useCourseTracking'
import { useUpdateItemProgress } from '@/courses/useUpdateItemProgress'
import type { LessonFacts } from '../model/lessonFacts'
import type { LessonContentParams } from '../types'
import { useLessonTracking } from '../useLessonTracking'

type Options = {
  params: LessonContentParams
  facts: LessonFacts
  userId: string | undefined
  startedAt: number
  totalCards: number
  /** The position to keep when the lesson is left; null once it has been completed. */
  getUnfinishedPosition: () => LessonProgressSnapshot | null
}

/** Announces the start of a lesson, and what was left behind when it is quit. */
export function useLessonLifecycle(options: Options): void {
  const { params, facts, userId, totalCards } = options
  const { trackLessonStart } = useLessonTracking()
  const { trackCourseItemStart, trackCourseItemAbandon } = useCourseTracking()
  const { mutate: keepPosition } = useUpdateItemProgress()
  const latest = useLatestRef(options)
  const announced = useRef<string | null>(null)

  useEffect(() => {
    const { preloadedLessonData: lesson, lessonId, lessonNumber, sourceCourseId } = params
    if (!userId || !lesson || announced.current === userId) return
    announced.current = userId
    if (!lesson.progress) trackLessonStart(lessonId, lessonNumber, lesson.korean_level, totalCards)
    if (!sourceCourseId) return
    const itemType = facts.itemType ?? 'card'
    const itemId = facts.progressItemId || params.sourceCourseItemId || lessonId
    const itemTitle = params.sourceCourseItemTitle || lesson.title
    const { talkingStyle } = params
    trackCourseItemStart(
      itemType,
      itemId,
      'LessonContent',
      sourceCourseId,
      undefined,
      itemTitle,
      talkingStyle,
    )
    useCourseItemSessionStore.getState().startSession({
      itemType,
      itemId,
      courseId: sourceCourseId,
      itemTitle,
      screenName: 'LessonContent',
      startedAt: new Date().toISOString(),
    })
  }, [params, facts, userId, totalCards, trackLessonStart, trackCourseItemStart])

  useEffect(
    () => () => {
      useCourseItemSessionStore.getState().endSession()
      const { params, facts, userId, startedAt, getUnfinishedPosition } = latest.current
      const position = getUnfinishedPosition()
      const { itemType, progressItemId } = facts
      if (!position || !userId || !params.sourceCourseId || !progressItemId) return
      if (!itemType || itemType === 'drama_flash_card') return
      const { problemIndex, totalProblems } = position
      trackCourseItemAbandon({
        itemType,
        itemId: progressItemId,
        courseId: params.sourceCourseId,
        abandonReason: 'back_navigation',
        durationSeconds: Math.round((Date.now() - startedAt) / 1000),
        progressPercentage: totalProblems > 0 ? Math.round((problemIndex / totalProblems) * 100) : 0,
        screenName: 'LessonContent',
        talkingStyle: params.talkingStyle,
      })
      // A replay changes nothing about a finished item.
      if (facts.isReplay) return
      keepPosition({
        userId,
        courseId: params.sourceCourseId,
        itemType,
        itemId: progressItemId,
        status: 'in_progress',
        metadata: position,
        sceneId: itemType === 'simulation_card' ? params.sceneId : undefined,
      })
    },
    [latest, trackCourseItemAbandon, keepPosition],
  )
}
