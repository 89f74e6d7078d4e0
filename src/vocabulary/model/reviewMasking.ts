import { seededShuffle } from '@/core/seededShuffle'
import type { ReviewQueueItem } from '../types'

/** Character offsets; `end` is the first one behind it. */
type Range = { start: number; end: number }

/** From this stage on a sentence is said wholly from memory. */
const LAST_STAGE = 3

const buildTokenRanges = (text: string): Range[] =>
  [...text.matchAll(/\S+/g)].map(({ index, 0: token }) => ({ start: index, end: index + token.length }))

/** A word is hidden from its first review on, a sentence by thirds; the same places at every showing. */
function getHiddenRanges({ lexicalUnit, srsStage }: ReviewQueueItem): Range[] {
  const { id, surface, item_type } = lexicalUnit
  if (srsStage <= 0) return []
  if (item_type === 'WORD') return [{ start: 0, end: surface.length }]
  const tokens = buildTokenRanges(surface)
  const count = Math.floor((tokens.length * Math.min(srsStage, LAST_STAGE)) / LAST_STAGE)
  return seededShuffle(tokens, `${id}:${srsStage}:${surface}`).slice(0, count)
}

/** The positions to draw as blanks. `touched` are those at which the learner uncovered one. */
export const getMaskedCharIndexes = (item: ReviewQueueItem, touched: readonly number[]): Set<number> =>
  new Set(
    getHiddenRanges(item)
      .filter(({ start, end }) => !touched.some((position) => position >= start && position < end))
      .flatMap(({ start, end }) => Array.from({ length: end - start }, (_, offset) => start + offset)),
  )
