import type { LessonWithProgress } from '@/core/records/lesson'
import { buildWordLesson, buildWordPronunciationCard, buildWordTypingCard } from '@/vocabulary/wordLesson'
import type { HomeVocaLesson } from './types'

/** Each word is first heard and said, then typed; one that can't be typed is only said. */
export function buildHomeVocaLessonContent(vocaLesson: HomeVocaLesson): LessonWithProgress {
  const cards = vocaLesson.words.flatMap((word, segmentIndex) =>
    [buildWordPronunciationCard(word, word.mediaVersion), buildWordTypingCard(word, word.mediaVersion)]
      .filter((card) => card !== null)
      .map((card) => ({ ...card, segmentIndex })),
  )
  return buildWordLesson(vocaLesson, cards)
}
