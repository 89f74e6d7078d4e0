import { useEffect, useState, useSyncExternalStore } from 'react'

/**
 * What the app shows by itself:
 * - "hint": a guide, an invitation, a banner, a question. It waits until nothing else is shown.
 * - "survey": the same, but it doesn't come right behind another survey.
 * - "surveyNow": the learner's way leads through it, so it comes at once, and the others wait behind it.
 */
type Kind = 'hint' | 'survey' | 'surveyNow'
type Interruption = { kind: Kind }

const BETWEEN_SURVEYS_MS = 60_000

let line: readonly Interruption[] = []
let lastSurveyAt = Number.NEGATIVE_INFINITY
const listeners = new Set<() => void>()

function publish(next: readonly Interruption[]) {
  line = next
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

/** Whether the learner is answering a survey, or has just done so: the next one would come right behind it. */
export const hasJustBeenSurveyed = () =>
  line.some(({ kind }) => kind !== 'hint') || Math.abs(Date.now() - lastSurveyAt) < BETWEEN_SURVEYS_MS

function enter(interruption: Interruption): () => void {
  const { kind } = interruption
  if (kind === 'survey' && hasJustBeenSurveyed()) return () => {}
  publish(kind === 'surveyNow' ? [interruption, ...line] : [...line, interruption])
  return () => {
    if (kind !== 'hint' && line[0] === interruption) lastSurveyAt = Date.now()
    publish(line.filter((one) => one !== interruption))
  }
}

/**
 * Lines up while `isWanted` holds, and is true when it may be shown: one at a time in the whole app, in the order
 * they came. Keep it wanted until the learner has closed it; then comes the next.
 */
export function useInterruption(isWanted: boolean, kind: Kind = 'hint'): boolean {
  const [own] = useState<Interruption>(() => ({ kind }))
  useEffect(() => (isWanted ? enter(own) : undefined), [isWanted, own])
  const isFirst = useSyncExternalStore(subscribe, () => line[0] === own)
  return isWanted && isFirst
}
