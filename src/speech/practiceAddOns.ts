import type { ComponentType } from 'react'

/** What other features hang onto a practice. Each is registered once at start-up, in `src/shell`. */
type PracticeAddOns = {
  /** The store's question for a rating, after a right answer. */
  requestReview?: (trigger: {
    type: 'pronunciation_correct'
    timestamp: number
    metadata: { pronunciationScore: number }
  }) => Promise<unknown>
  /** An invitation that is shown in the first practice of a day. */
  DailyPopup?: ComponentType<{ isLow: boolean; onClose: () => void; onJoinDiscord: () => void }>
}

export const practiceAddOns: PracticeAddOns = {}

const listeners = new Set<() => void>()

/** A practice that a link opens can be on screen before the registration. */
export function listenToPracticeAddOns(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

export const registerPracticeAddOns = (addOns: PracticeAddOns): void => {
  Object.assign(practiceAddOns, addOns)
  for (const listener of listeners) listener()
}
