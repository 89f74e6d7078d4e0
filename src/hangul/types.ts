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

export type TracingPoint = { x: number; y: number }

/** The cells of a square raster that a stroke covers: row, first column and number of cells. */
export type AreaMask = { format: string; runs: [row: number, startColumn: number, length: number][] }

/** One stroke. Coordinates, widths and radii are in the units of the definition's view box. */
export type HangulTracingStroke = {
  id: string
  /** The centre line as a path. */
  tracePath: string
  /** The line that the finger is measured against, in the direction of writing. */
  points: TracingPoint[]
  start: TracingPoint
  order?: number
  label?: string
  /** A finished stroke shows as its filled area or, without one, as its centre line. */
  completionMode?: 'trace' | 'fill'
  traceStrokeWidth?: number
  /** The outline drawn faintly behind everything; strokes of one `guidePathId` share theirs. */
  guidePath?: string
  guidePathId?: string
  fillPath?: string
  fillClipPath?: string
  /** Where the learner's line shows while this stroke is traced. */
  activeClipPath?: string
  areaMask?: AreaMask
  areaMaskRasterSize?: number
  /** How far from `start` a trace may begin. */
  startRadius: number
  /** How far the finger may stray from the line. */
  corridorRadius: number
  /** The share of the line that must be covered. */
  completionThreshold?: number
}

/** A letter or syllable to trace, stroke by stroke. Never changed once built. */
export type HangulTracingDefinition = {
  key: string
  character: string
  pronunciation: string
  /** Four numbers separated by single spaces. */
  viewBox: string
  strokes: HangulTracingStroke[]
}
