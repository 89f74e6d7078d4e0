import type { LessonWithProgress } from '@/core/records/lesson'
import { buildWordLesson, buildWordPronunciationCard, buildWordTypingCard } from '@/vocabulary/wordLesson'

export type HomeVocaWord = {
  storageKey: string
  wordKor: string
  roman: string
  meaningEn: string
  mediaVersion: number
}

/** The words of a vocabulary node on the home path. */
export type HomeVocaLesson = {
  /** "voca_" and its number on the path. */
  id: string
  lessonNumber: number
  title: string
  subtitle: string
  words: HomeVocaWord[]
}

/** Each word is first heard and said, then typed; one that can't be typed is only said. */
export function buildHomeVocaLessonContent(vocaLesson: HomeVocaLesson): LessonWithProgress {
  const cards = vocaLesson.words.flatMap((word, segmentIndex) =>
    [buildWordPronunciationCard(word, word.mediaVersion), buildWordTypingCard(word, word.mediaVersion)]
      .filter((card) => card !== null)
      .map((card) => ({ ...card, segmentIndex })),
  )
  return buildWordLesson(vocaLesson, cards)
}
