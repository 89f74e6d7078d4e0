export interface LibraryVocaSentence {
  /** Folder of the sentence's recording and picture in word media. */
  storageKey: string
  /** Storage key of the word whose picture stands beside the sentence. */
  imageStorageKey?: string
  korean: string
  roman: string
  meaningEn: string
}

export interface LibraryVocaWord {
  id: string
  storageKey: string
  wordKor: string
  roman: string
  meaningEn: string
  sentence: LibraryVocaSentence
}

export function sentence(
  storageKey: string,
  korean: string,
  roman: string,
  meaningEn: string,
  imageStorageKey?: string,
): LibraryVocaSentence {
  return imageStorageKey === undefined
    ? { storageKey, korean, roman, meaningEn }
    : { storageKey, imageStorageKey, korean, roman, meaningEn }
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
    sentence: sentence(sentenceKey, sentenceKor, sentenceRoman, sentenceMeaningEn, key),
  }
}
