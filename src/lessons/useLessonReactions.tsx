import type { ReactNode } from 'react'

export type LessonReactions = {
  react: (isCorrect: boolean, options: { index: number; total: number; force: boolean }) => void
  reactToRetry: () => void
  clear: () => void
  /** Milliseconds that the reaction on screen takes; null without one. */
  getDuration: () => number | null
  overlay: ReactNode
}

const silent: LessonReactions = {
  react: () => {},
  reactToRetry: () => {},
  clear: () => {},
  getDuration: () => null,
  overlay: null,
}

/** The character's reactions in a lesson. */
export const useLessonReactions = (): LessonReactions => silent
