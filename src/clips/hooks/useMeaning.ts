import { getCurrentLanguage } from '@/core/contentTranslation'
import {
  buildPronunciationSentence,
  getWordsIn,
  type SubtitleEntry,
  type WordRange,
} from '../model/subtitles'
import { useWordTranslation } from './useWordTranslation'

/** What some words of a line mean. One word brings its meaning with it; several are translated together. */
export function useMeaning(line: SubtitleEntry, range: WordRange) {
  const { text, roman } = buildPronunciationSentence(line, range)
  const [word, ...others] = getWordsIn(line, range)
  const isPhrase = others.length > 0
  const { data, isLoading } = useWordTranslation(text, line.text, isPhrase)
  const meaning = isPhrase ? data?.translation : word?.meaning?.[getCurrentLanguage()] || word?.meaning?.en
  return { text, roman, isPhrase, isLoading, meaning }
}
