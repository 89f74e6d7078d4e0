import type { ReviewLexicalUnit, ReviewQueueItem } from '../types'

export type ReviewItemState = {
  phase: 'item'
  batch: ReviewQueueItem[]
  index: number
  /** After any attempt the learner may move on. */
  hasTried: boolean
  isPassed: boolean
  /** Of the last attempt that had a score. */
  result?: { isCorrect: boolean; score: number }
  /** Positions at which a blank was uncovered. */
  revealed: number[]
}

type ReviewSessionState =
  ReviewItemState | { phase: 'loading' | 'failed' | 'nothingDue' | 'saving' | 'keepGoing' }

/** Whatever is about an item names it, and is dropped when another one is on screen. */
export type ReviewSessionEvent =
  | { type: 'loaded'; batch: ReviewQueueItem[] }
  | { type: 'loadFailed' }
  /** Another try, or "keep going". */
  | { type: 'loadAgain' }
  | { type: 'attempted'; unitId: string; isCorrect: boolean; score: number | null }
  | { type: 'revealed'; unitId: string; position: number }
  /** The learner's "Next", or the end of the answer that follows a pass. */
  | { type: 'movedOn'; unitId: string }
  /** Null when it couldn't be read. */
  | { type: 'counted'; dueCount: number | null }
  | { type: 'done' }

export type ReviewSessionCommand =
  | { type: 'load' | 'silence' | 'count' | 'syncReminder' | 'exit' }
  | { type: 'sayAnswer'; unit: ReviewLexicalUnit }
  | { type: 'advance'; wordMediaKeys: string[] }

type Step = [ReviewSessionState, ReviewSessionCommand[]]

export const OPENING: ReviewSessionState = { phase: 'loading' }

const showItem = (batch: ReviewQueueItem[], index: number): ReviewItemState => ({
  phase: 'item',
  batch,
  index,
  hasTried: false,
  isPassed: false,
  revealed: [],
})

function stepItem(state: ReviewItemState, event: Extract<ReviewSessionEvent, { unitId: string }>): Step {
  const { batch, index } = state
  const unit = batch[index]?.lexicalUnit
  if (unit?.id !== event.unitId) return [state, []]
  switch (event.type) {
    case 'revealed':
      return [{ ...state, revealed: [...state.revealed, event.position] }, []]
    case 'attempted': {
      const { isCorrect, score } = event
      const result = score === null ? state.result : { isCorrect, score }
      return [
        { ...state, hasTried: true, isPassed: state.isPassed || isCorrect, result },
        isCorrect && !state.isPassed ? [{ type: 'sayAnswer', unit }] : [],
      ]
    }
    case 'movedOn': {
      if (index + 1 < batch.length) return [showItem(batch, index + 1), [{ type: 'silence' }]]
      // Passed or skipped, every item of a finished batch advances.
      const wordMediaKeys = batch.map(({ lexicalUnit }) => lexicalUnit.id)
      return [
        { phase: 'saving' },
        [{ type: 'silence' }, { type: 'advance', wordMediaKeys }, { type: 'count' }],
      ]
    }
  }
}

/** A review session: batch after batch, until nothing is due or the learner has had enough. */
export function stepReviewSession(state: ReviewSessionState, event: ReviewSessionEvent): Step {
  const { phase } = state
  if ('unitId' in event) return state.phase === 'item' ? stepItem(state, event) : [state, []]
  if (event.type === 'loaded' && phase === 'loading') {
    return [event.batch.length > 0 ? showItem(event.batch, 0) : { phase: 'nothingDue' }, []]
  }
  if (event.type === 'loadFailed' && phase === 'loading') return [{ phase: 'failed' }, []]
  if (event.type === 'loadAgain' && (phase === 'failed' || phase === 'keepGoing')) {
    return [OPENING, [{ type: 'load' }]]
  }
  if (event.type === 'counted' && phase === 'saving') {
    if (event.dueCount === null) return [state, [{ type: 'exit' }]]
    if (event.dueCount > 0) return [{ phase: 'keepGoing' }, []]
    return [state, [{ type: 'syncReminder' }, { type: 'exit' }]]
  }
  if (event.type === 'done' && phase === 'keepGoing') {
    return [{ phase: 'saving' }, [{ type: 'syncReminder' }, { type: 'exit' }]]
  }
  return [state, []]
}

export const getReviewSessionProgress = (index: number, total: number): number =>
  total <= 0 ? 0 : Math.min((index + 1) / total, 1)
