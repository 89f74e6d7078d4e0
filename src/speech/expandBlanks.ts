import type { SegmentWordTiming } from './types'

/** What stands for the blank of a fill-in sentence on screen. */
export const BLANK_DISPLAY = '__'

const BLANK = '_'

export const expandBlanks = (text: string): string => text.replaceAll(BLANK, BLANK_DISPLAY)

export const isBlankWord = (word: SegmentWordTiming): boolean => word.word === BLANK_DISPLAY

/** Word timings know nothing of blanks: each gap that holds one gets an entry of its own. */
export function injectBlankWords(
  text: string,
  words: SegmentWordTiming[] | undefined,
): SegmentWordTiming[] | undefined {
  if (!words?.length || !text.includes(BLANK)) return words
  const result: SegmentWordTiming[] = []
  const addBlankOf = (gap: string) => {
    if (gap.includes(BLANK)) result.push({ word: BLANK_DISPLAY, startTime: 0, endTime: 0 })
  }
  let cursor = 0
  for (const word of words) {
    const found = text.indexOf(word.word, cursor)
    if (found >= 0) addBlankOf(text.slice(cursor, found))
    result.push(word)
    cursor = Math.max(found, cursor) + word.word.length
  }
  addBlankOf(text.slice(cursor))
  return result
}
