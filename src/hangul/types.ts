/** The name of a key: one of the 26 jamo of the layout, "shift", "backspace" or "space". */
export type HangulTypingKey = string

/** One expected key press of a target text. */
export type HangulTypingStep = {
  key: HangulTypingKey
  /** What the press adds to the accepted output; absent for "shift" and "space". */
  outputJamo?: string
  /** How many accepted outputs the press removes first: 1 for the second half of a compound letter. */
  replacePreviousOutput?: number
}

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
