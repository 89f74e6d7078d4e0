import { type Step, step } from '@/core/step'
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

type ReviewStep = Step<ReviewSessionState, ReviewSessionCommand>

/** Also how the next batch begins. */
export const openReview = (): ReviewStep => step({ phase: 'loading' }, { type: 'load' })

const showItem = (batch: ReviewQueueItem[], index: number): ReviewItemState => ({
  phase: 'item',
  batch,
  index,
  hasTried: false,
  isPassed: false,
  revealed: [],
})

function stepItem(
  state: ReviewItemState,
  event: Extract<ReviewSessionEvent, { unitId: string }>,
): ReviewStep {
  const { batch, index } = state
  const unit = batch[index]?.lexicalUnit
  if (unit?.id !== event.unitId) return step(state)
  switch (event.type) {
    case 'revealed':
      return step({ ...state, revealed: [...state.revealed, event.position] })
    case 'attempted': {
      const { isCorrect, score } = event
      const result = score === null ? state.result : { isCorrect, score }
      const next = { ...state, hasTried: true, isPassed: state.isPassed || isCorrect, result }
      return isCorrect && !state.isPassed ? step(next, { type: 'sayAnswer', unit }) : step(next)
    }
    case 'movedOn': {
      if (index + 1 < batch.length) return step(showItem(batch, index + 1), { type: 'silence' })
      // Passed or skipped, every item of a finished batch advances.
      const wordMediaKeys = batch.map(({ lexicalUnit }) => lexicalUnit.id)
      return step(
        { phase: 'saving' },
        { type: 'silence' },
        { type: 'advance', wordMediaKeys },
        { type: 'count' },
      )
    }
  }
}

/** A review session: batch after batch, until nothing is due or the learner has had enough. */
export function stepReviewSession(state: ReviewSessionState, event: ReviewSessionEvent): ReviewStep {
  const { phase } = state
  if ('unitId' in event) return state.phase === 'item' ? stepItem(state, event) : step(state)
  if (event.type === 'loaded' && phase === 'loading') {
    return step(event.batch.length > 0 ? showItem(event.batch, 0) : { phase: 'nothingDue' })
  }
  if (event.type === 'loadFailed' && phase === 'loading') return step({ phase: 'failed' })
  if (event.type === 'loadAgain' && (phase === 'failed' || phase === 'keepGoing')) {
    return openReview()
  }
  if (event.type === 'counted' && phase === 'saving') {
    if (event.dueCount === null) return step(state, { type: 'exit' })
    if (event.dueCount > 0) return step({ phase: 'keepGoing' })
    return step(state, { type: 'syncReminder' }, { type: 'exit' })
  }
  if (event.type === 'done' && phase === 'keepGoing') {
    return step({ phase: 'saving' }, { type: 'syncReminder' }, { type: 'exit' })
  }
  return step(state)
}

export const getReviewSessionProgress = (index: number, total: number): number =>
  total <= 0 ? 0 : Math.min((index + 1) / total, 1)
