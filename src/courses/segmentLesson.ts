import type { CardLessonData, LessonWithProgress } from '@/core/records/lesson'

export type SegmentLesson = LessonWithProgress & {
  data: CardLessonData & { simulationId: string; segmentEnd: number }
}

/** The cards of a scene that also plays on a video. */
export function isSegmentLesson(lesson: LessonWithProgress | null | undefined): lesson is SegmentLesson {
  const data = lesson?.data
  if (lesson?.lesson_type !== 'simulation_card' || !data || Array.isArray(data)) return false
  return data.lessonType === 'segment' && Boolean(data.simulationId) && typeof data.segmentEnd === 'number'
}
