import { getCurrentLanguage, getSegmentTranslation } from '@/core/contentTranslation'
import {
  buildPronunciationSentence,
  getEffectiveWordTimings,
  getWordsIn,
  type SubtitleEntry,
  type WordRange,
} from '../model/subtitles'
import { useWordTranslation } from './useWordTranslation'

/**
 * What some words of a line mean. One word brings its meaning with it; several are translated together, all of them by
 * the line itself.
 */
export function useMeaning(line: SubtitleEntry, range: WordRange) {
  const { text, roman } = buildPronunciationSentence(line, range)
  const words = getWordsIn(line, range)
  const isPhrase = words.length > 1
  const isWholeLine = words.length === getEffectiveWordTimings(line).length
  const { data, isLoading } = useWordTranslation(text, line.text, isPhrase && !isWholeLine)
  const meaning = words[0]?.meaning
  const own = isPhrase ? data?.translation : meaning?.[getCurrentLanguage()] || meaning?.en
  return {
    text,
    roman,
    isPhrase,
    isLoading,
    meaning: own || (isWholeLine ? getSegmentTranslation(line) : ''),
  }
}
