import type { SegmentWordTiming } from '../types'

/** The word that is being said, and the last one that is over; -1 for none. */
export function computeKaraokeIndices(
  words: SegmentWordTiming[],
  currentTime: number,
  isPlaying: boolean,
): { activeIndex: number; pastIndex: number } {
  if (!isPlaying) return { activeIndex: -1, pastIndex: -1 }
  const next = words.findIndex((word) => currentTime < word.endTime)
  if (next < 0) return { activeIndex: -1, pastIndex: words.length - 1 }
  return { activeIndex: currentTime >= words[next]!.startTime ? next : -1, pastIndex: next - 1 }
}
