import { isConnectionFailure } from '@/core/connectionFailure'
import { resolveI18nFieldDisplayText } from '@/core/contentTranslation'
import { queryClient } from '@/core/queryClient'
import type { CourseItem } from '@/core/records/course'
import type { CardLessonData } from '@/core/records/lesson'
import { COURSE_STALE_TIME, courseQueryKeys } from '@/courses/courseQueryKeys'
import { CourseService } from '@/courses/courseService'
import { isSceneCourseItemType } from '@/courses/courseTypes'
import { isSegmentLesson } from '@/courses/segmentLesson'
import { buildSimulationCardLesson } from '@/courses/simulationCardLesson'
import type { SimulationCardLesson } from '@/courses/types'
import { cardLesson, sceneLessonParams } from '../model/cardFixtures'

/** A scene with its lesson, which is cut down to the cards of one type. */
export type CardTypeMatch = { item: CourseItem; lesson: SimulationCardLesson }
type CardTypeSection = { courseId: string; title: string; emoji?: string; data: CardTypeMatch[] }

/** Each scene costs several reads. */
const MOST_MATCHES = 3

/** The first scenes whose flash cards hold a card type, by course. A scene that fails is passed over. */
export async function findScenesWithCardType(
  screenType: string,
  userId?: string,
): Promise<CardTypeSection[]> {
  const courses = await queryClient.fetchQuery({
    queryKey: courseQueryKeys.withItems(),
    queryFn: () => CourseService.getCoursesWithItems(),
    staleTime: COURSE_STALE_TIME,
    networkMode: 'always',
  })
  const scenes = courses.flatMap(({ items }) =>
    items
      .filter(({ itemType }) => isSceneCourseItemType(itemType))
      .sort((a, b) => a.displayOrder - b.displayOrder),
  )
  const matches: CardTypeMatch[] = []
  let failures = 0
  for (const item of scenes) {
    if (matches.length === MOST_MATCHES) break
    try {
      const lesson = await buildSimulationCardLesson(item, userId)
      const cards = lesson?.data.cards.filter((card) => card.screenType === screenType) ?? []
      if (lesson && cards.length > 0)
        matches.push({ item, lesson: { ...lesson, data: { ...lesson.data, cards } } })
    } catch (error) {
      // Without a connection every further scene would take its time to fail as well.
      if (isConnectionFailure(error)) throw error
      failures += 1
    }
  }
  if (failures > 0 && failures === scenes.length)
    throw new Error('Failed to generate cards for this screen type.')
  return courses
    .map(({ id, title, emoji }) => ({
      courseId: id,
      title,
      emoji,
      data: matches.filter(({ item }) => item.courseId === id),
    }))
    .filter(({ data }) => data.length > 0)
}

/** It opens as the scene's flash cards, so finishing it completes them. */
export function buildCardTypeLessonParams({ item, lesson }: CardTypeMatch) {
  const { cards, thumbnailUrl, simulationId, segmentStart = 0, segmentEnd } = lesson.data
  const now = new Date().toISOString()
  const origin: Omit<CardLessonData, 'cards'> = isSegmentLesson(lesson)
    ? { lessonType: 'segment', simulationId, segmentStart, segmentEnd }
    : { lessonType: 'vocabulary_template' }
  const own = cardLesson(item.id, item.title ?? '', { ...origin, cards, thumbnailUrl, generatedAt: now })
  return {
    ...sceneLessonParams({ ...own, created_at: now }, { ...item, courseItemId: item.id }),
    currentProblemIndex: 0,
    sourceCourseItemTitle: resolveI18nFieldDisplayText(item.title, item.title_i18n) || item.title,
  }
}
