import type { SegmentWordTiming } from './types'

/** The timings of the Korean words with their romanization; none when it can't be told which belongs to which. */
export function buildRomanWords(
  romanText: string,
  words: SegmentWordTiming[] | undefined,
): SegmentWordTiming[] {
  if (!words?.length) return []
  if (words.some((word) => word.roman)) return words.map((word) => ({ ...word, word: word.roman ?? '' }))
  const pieces = romanText.split(' ')
  if (pieces.length !== words.length) return []
  return words.map((word, index) => ({ ...word, word: pieces[index]! }))
}
