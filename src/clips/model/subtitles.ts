import type { TranslatedSegment } from '@/core/contentTranslation'

/** Seconds on the clip's clock. */
export type Stretch = { startTime: number; endTime: number }

export type SubtitleWordTiming = Stretch & {
  /** As written in the line, with its particle. */
  word: string
  roman: string
  particle?: string
  /** By language. */
  meaning?: Record<string, string>
}

export type SubtitleEntry = Stretch &
  TranslatedSegment & { text: string; roman?: string; wordTimings?: SubtitleWordTiming[] }

/** Words of a line, by index, with both ends. */
export type WordRange = { from: number; to: number }

export const getCurrentSubtitle = (lines: readonly SubtitleEntry[], time: number): SubtitleEntry | null =>
  lines.find(({ startTime, endTime }) => startTime <= time && time < endTime) ?? null

/** A line without timed words is one word. */
export function getEffectiveWordTimings(line: SubtitleEntry | null): SubtitleWordTiming[] {
  if (!line) return []
  if (line.wordTimings?.length) return line.wordTimings
  return [{ word: line.text, roman: line.roman ?? '', startTime: line.startTime, endTime: line.endTime }]
}

export const getWordsIn = (line: SubtitleEntry, { from, to }: WordRange) =>
  getEffectiveWordTimings(line).slice(from, to + 1)

/** The line narrowed to some of its words. Its translations stay those of the whole: see `useMeaning`. */
export function buildPronunciationSentence(line: SubtitleEntry, range: WordRange): SubtitleEntry {
  const words = getWordsIn(line, range)
  return {
    ...line,
    text: words.map(({ word }) => word).join(' '),
    roman: words.flatMap(({ roman }) => roman || []).join(' '),
    startTime: words[0]?.startTime ?? line.startTime,
    endTime: words.at(-1)?.endTime ?? line.endTime,
  }
}

export type SeekDirection = 'backward' | 'forward'

/** Where a jump by one line leads. */
export function getJumpTarget(
  lines: readonly SubtitleEntry[],
  time: number,
  direction: SeekDirection,
): number {
  const current = getCurrentSubtitle(lines, time)
  const neighbour = current && lines[lines.indexOf(current) + (direction === 'forward' ? 1 : -1)]
  if (neighbour) return neighbour.startTime
  if (direction === 'forward') return lines.find(({ startTime }) => startTime > time)?.startTime ?? time
  return lines.filter(({ endTime }) => endTime < time).at(-1)?.endTime ?? 0
}
