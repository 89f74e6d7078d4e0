import type {
  HangulTracingItem,
  LessonItem,
  LessonWithProgress,
  LetterPronunciationItem,
} from '@/core/records/lesson'
import { buildHangulTypingRomanizationParts } from '@/hangul/hangulTypingEngine'
import type { LibraryVocaLesson } from './data/libraryVocaLesson'
import { LIBRARY_VOCA_LESSONS } from './data/libraryVocaLessons'
import type { LibraryVocaSentence, LibraryVocaWord } from './data/libraryVocaWord'
import { buildWordLesson, buildWordPronunciationCard, buildWordTypingCard } from './wordLesson'

export type { LibraryVocaLesson } from './data/libraryVocaLesson'
export { LIBRARY_VOCA_LESSONS } from './data/libraryVocaLessons'

/** Version of every recording and picture of the day lessons. */
export const LIBRARY_VOCA_MEDIA_VERSION = 4

const contentSource = 'library_voca' as const

/** The key by which a sentence is found in word media: its romanization, as stored lessons write it. */
export const getLibraryVocaSentenceVoiceKey = ({ roman }: LibraryVocaSentence): string =>
  `p_${roman
    .trim()
    .toLowerCase()
    .replace(/[^a-z0-9\s-]/g, '')
    .replace(/\s+/g, '_')}`

function buildSentencePronunciationCard(sentence: LibraryVocaSentence): LetterPronunciationItem {
  const voiceKey = getLibraryVocaSentenceVoiceKey(sentence)
  return {
    screenType: 'letter_pronunciation',
    contentSource,
    lexicalUnitId: voiceKey,
    mediaType: 'sentence',
    filePath: sentence.storageKey,
    mediaUpdatedAt: LIBRARY_VOCA_MEDIA_VERSION,
    voice: voiceKey,
    imgSrc: sentence.imageStorageKey,
    symbol: sentence.korean,
    korean: sentence.korean,
    english: sentence.meaningEn,
    english_i18n: sentence.meaningI18n,
    pronunciation: sentence.roman,
  }
}

function buildWordCards(word: LibraryVocaWord): LessonItem[] {
  const typing = buildWordTypingCard(word, LIBRARY_VOCA_MEDIA_VERSION)
  const romanizationParts = buildHangulTypingRomanizationParts(word.wordKor, word.roman) ?? undefined
  return [
    { ...buildWordPronunciationCard(word, LIBRARY_VOCA_MEDIA_VERSION), contentSource },
    ...(typing ? [{ ...typing, contentSource, romanizationParts }] : []),
  ]
}

/** Two letters make a syllable: whoever has written one sees how to read the words that follow. */
const firstSyllable: HangulTracingItem[] = [
  { screenType: 'Hangul_tracing', tracingKey: 'nieun', character: 'ㄴ', pronunciation: 'n' },
  { screenType: 'Hangul_tracing', tracingKey: 'a', character: 'ㅏ', pronunciation: 'a' },
  { screenType: 'Hangul_tracing', tracingKey: 'na', character: '나', pronunciation: 'na' },
]

/**
 * The ten cards of a day; from the second day on the first repeats a sentence of the day before. For whoever is new to
 * Korean the first day begins with a syllable to write.
 */
export function buildLibraryVocaLessonContent(
  lesson: LibraryVocaLesson,
  lessonNumber: number,
  { isNewcomer = false } = {},
): LessonWithProgress {
  const yesterday = LIBRARY_VOCA_LESSONS[lessonNumber - 2]?.words[0]
  const examples = lesson.words.slice(0, yesterday ? 2 : 3).map((word) => word.sentence)
  const cards = [
    ...(yesterday ? [buildSentencePronunciationCard(yesterday.sentence)] : isNewcomer ? firstSyllable : []),
    ...lesson.words.flatMap(buildWordCards),
    buildSentencePronunciationCard(lesson.patternPrompt),
    ...examples.map(buildSentencePronunciationCard),
  ]
  return buildWordLesson(
    { id: `library-${lesson.id}`, lessonNumber, title: lesson.topic, subtitle: lesson.subtitle },
    cards.map((card, segmentIndex) => ({ ...card, segmentIndex })),
  )
}
