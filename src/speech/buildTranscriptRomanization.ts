import { romanizePerCharacter } from '@/core/romanizePerCharacter'
import { tokenizeKorean } from './model/transcriptMatching'

const romanizeWordBySyllable = (word: string) =>
  romanizePerCharacter(word)
    .map((syllable) => syllable.trim())
    .join('')

/** What was heard in Latin letters: words of the sentence as its own romanization writes them. */
export function buildTranscriptRomanization(
  transcript: string,
  koreanText: string,
  romanText: string,
): string {
  const words = tokenizeKorean(koreanText)
  const romanWords = romanText.trim().split(/\s+/).filter(Boolean)
  const used = new Set<number>()
  return tokenizeKorean(transcript)
    .map((heard) => {
      const place =
        words.length === romanWords.length
          ? words.findIndex((word, index) => word === heard && !used.has(index))
          : -1
      if (place < 0) return romanizeWordBySyllable(heard)
      used.add(place)
      return romanWords[place]
    })
    .join(' ')
}
