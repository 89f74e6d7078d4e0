import type { HangulTypingStep } from '@/core/records/lesson'

export type { HangulTypingStep }

/** The name of a key: one of the 26 jamo of the layout, "shift", "backspace" or "space". */
export type HangulTypingKey = string

/** One learner's progress through a sequence. A value: every key press gives a new one. */
export type HangulTypingState = {
  sequence: readonly HangulTypingStep[]
  /** Number of steps accepted so far. */
  cursorIndex: number
  acceptedOutput: readonly string[]
  displayText: string
  nextKey: HangulTypingKey | null
  /** The last wrong press since the last accepted key or backspace. */
  errorKey: HangulTypingKey | null
  isComplete: boolean
}
