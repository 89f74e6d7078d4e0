import { useCallback, useEffect, useRef, useState } from 'react'
import {
  advanceTracingProgressForPoint,
  createStrokeAttempt,
  createTracingProgressState,
  type TracingProgressState,
} from '../model/strokeAttempt'
import type { HangulTracingDefinition, TracingPoint } from '../types'
import { useGuidePlayback } from './useGuidePlayback'

type Options = {
  definition: HangulTracingDefinition | null
  definitionKey: string | null
  autoPlayGuide: boolean
  /** "completed" once all strokes are traced, null whenever the exercise starts over. */
  onAnswerSelect: (answer: string | null) => void
}

const isAllDone = (definition: HangulTracingDefinition | null, progress: TracingProgressState) =>
  definition !== null && progress.completedStrokeIds.length === definition.strokes.length

/** The learner's way through one letter, and its demonstration. */
export function useTracingExercise({ definition, definitionKey, autoPlayGuide, onAnswerSelect }: Options) {
  const { frame, play, stop } = useGuidePlayback()
  const [stored, setStored] = useState(() => createTracingProgressState(definitionKey, definition))
  // Touches build on this one: several may arrive before the screen is drawn again.
  const latest = useRef(stored)
  const hasReported = useRef(false)
  const report = useRef(onAnswerSelect)
  useEffect(() => {
    report.current = onAnswerSelect
  })

  /** What belongs to another letter is no progress of this one. */
  const own = useCallback(
    (progress: TracingProgressState) =>
      progress.definitionKey === definitionKey
        ? progress
        : createTracingProgressState(definitionKey, definition),
    [definition, definitionKey],
  )
  const store = useCallback((progress: TracingProgressState) => {
    latest.current = progress
    setStored(progress)
  }, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another letter starts over
  useEffect(() => {
    stop()
    hasReported.current = false
    report.current(null)
  }, [definitionKey, stop])

  useEffect(() => {
    if (definition && autoPlayGuide) play(definition.strokes)
    else stop()
  }, [definition, autoPlayGuide, play, stop])

  /** Answers whether the point completed a stroke. */
  const applyPoint = useCallback(
    (point: TracingPoint): boolean => {
      const before = own(latest.current)
      if (!definition || isAllDone(definition, before)) return false
      stop()
      const { progress, completedAllStrokes } = advanceTracingProgressForPoint(definition, before, point)
      store(progress)
      if (completedAllStrokes && !hasReported.current) {
        hasReported.current = true
        report.current('completed')
      }
      return progress.completedStrokeIds.length > before.completedStrokeIds.length
    },
    [definition, own, stop, store],
  )

  /** Writes the stroke that is due, for whoever can't move a finger along it. */
  const writeStroke = useCallback(() => {
    definition?.strokes[own(latest.current).activeStrokeIndex]?.points.some(applyPoint)
  }, [definition, own, applyPoint])

  /** Shows all strokes again; a finished letter starts over. */
  const replay = useCallback(() => {
    if (!definition) return
    const before = own(latest.current)
    if (isAllDone(definition, before)) {
      store(createTracingProgressState(definitionKey, definition))
      hasReported.current = false
      report.current(null)
    } else {
      store({ ...before, attempt: createStrokeAttempt(definition.strokes[before.activeStrokeIndex]) })
    }
    play(definition.strokes)
  }, [definition, definitionKey, own, play, store])

  const progress = own(stored)
  return { progress, isComplete: isAllDone(definition, progress), frame, applyPoint, writeStroke, replay }
}
