import type { TranslationMap } from '@/core/records/course'
import { translationsOf } from './translations'

export interface LibraryVocaSentence {
  /** Folder of the sentence's recording and picture in word media. */
  storageKey: string
  /** Storage key of the word whose picture stands beside the sentence. */
  imageStorageKey?: string
  korean: string
  roman: string
  meaningEn: string
  meaningI18n?: TranslationMap
}

export interface LibraryVocaWord {
  id: string
  storageKey: string
  wordKor: string
  roman: string
  meaningEn: string
  meaningI18n?: TranslationMap
  sentence: LibraryVocaSentence
}

export function sentence(
  storageKey: string,
  korean: string,
  roman: string,
  meaningEn: string,
  imageStorageKey?: string,
): LibraryVocaSentence {
  const text = { storageKey, korean, roman, meaningEn, meaningI18n: translationsOf(korean) }
  return imageStorageKey === undefined ? text : { ...text, imageStorageKey }
}

export function word(
  key: string,
  wordKor: string,
  roman: string,
  meaningEn: string,
  sentenceKey: string,
  sentenceKor: string,
  sentenceRoman: string,
  sentenceMeaningEn: string,
): LibraryVocaWord {
  return {
    id: key,
    storageKey: key,
    wordKor,
    roman,
    meaningEn,
    meaningI18n: translationsOf(wordKor),
    sentence: sentence(sentenceKey, sentenceKor, sentenceRoman, sentenceMeaningEn, key),
  }
}
