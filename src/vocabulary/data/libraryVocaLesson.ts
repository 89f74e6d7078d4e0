import type { TranslationMap } from '@/core/records/course'
import { LIBRARY_VOCA_PATTERN_PROMPTS } from './libraryVocaPatternPrompts'
import type { LibraryVocaSentence, LibraryVocaWord } from './libraryVocaWord'
import { translationsOf } from './translations'

export interface LibraryVocaLesson {
  id: string
  topic: string
  topicI18n?: TranslationMap
  subtitle: string
  /** A Korean sentence with "___" where the words go. */
  pattern: string
  patternPrompt: LibraryVocaSentence
  thumbnailWordIndex: number
  words: LibraryVocaWord[]
}

export function lesson(
  day: number,
  topic: string,
  pattern: string,
  words: LibraryVocaWord[],
  { thumbnailWordIndex = 0 }: { thumbnailWordIndex?: number } = {},
): LibraryVocaLesson {
  const patternPrompt = LIBRARY_VOCA_PATTERN_PROMPTS[pattern]
  if (!patternPrompt) {
    throw new Error(`Missing library voca pattern prompt for ${pattern}`)
  }
  return {
    id: `voca-${day}`,
    topic,
    topicI18n: translationsOf(topic),
    subtitle: '3 words + 1 pattern',
    pattern,
    patternPrompt,
    thumbnailWordIndex: Math.max(0, Math.min(thumbnailWordIndex, words.length - 1)),
    words,
  }
}
