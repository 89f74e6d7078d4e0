import type { HangulTracingDefinition, HangulTracingStroke, TracingPoint } from '../types'
import { createProjector, getStrokePathLength } from './polyline'

const DEFAULT_RADIUS = 34
const DEFAULT_THRESHOLD = 0.78
/** How far back the finger may slip, as a share of the stroke. */
const BACKTRACK_TOLERANCE = 0.06
/** On a closed line: how much further ahead than the finger has moved a point may lie. */
const CLOSED_LINE_LEAP = 40

/** The learner's attempt at one stroke. */
export type StrokeAttempt = {
  status: 'idle' | 'in_progress' | 'completed'
  /** The share of the stroke's length reached; never falls. */
  progress: number
  /** The last point was rejected. */
  offPath: boolean
  /** Every point of the attempt, the rejected ones included. */
  points: TracingPoint[]
  /** A point has landed near the stroke's start. */
  hasStarted: boolean
}

/** The learner's way through a letter. */
export type TracingProgressState = {
  definitionKey: string | null
  activeStrokeIndex: number
  completedStrokeIds: string[]
  attempt: StrokeAttempt
}

export function createStrokeAttempt(_stroke?: HangulTracingStroke): StrokeAttempt {
  return { status: 'idle', progress: 0, offPath: false, points: [], hasStarted: false }
}

const distanceBetween = (a: TracingPoint, b: TracingPoint) => Math.hypot(a.x - b.x, a.y - b.y)

/**
 * A circle ends where it starts, so its last part is as near as its first: a finger at the start that
 * went the wrong way would be done at once. There a point counts only as far ahead as the finger moved.
 */
function leapsAhead(
  stroke: HangulTracingStroke,
  attempt: StrokeAttempt,
  point: TracingPoint,
  progress: number,
) {
  const { points, startRadius = DEFAULT_RADIUS } = stroke
  const length = getStrokePathLength(points)
  const isClosed = length > 4 * startRadius && distanceBetween(points[0]!, points.at(-1)!) <= startRadius
  if (!isClosed) return false
  const moved = distanceBetween(attempt.points.at(-1) ?? point, point)
  return (progress - attempt.progress) * length > 2 * moved + CLOSED_LINE_LEAP
}

export function updateStrokeAttempt(
  stroke: HangulTracingStroke,
  attempt: StrokeAttempt,
  point: TracingPoint,
): StrokeAttempt {
  if (attempt.status === 'completed') return attempt
  const { startRadius = DEFAULT_RADIUS, corridorRadius = DEFAULT_RADIUS } = stroke
  const next: StrokeAttempt = { ...attempt, status: 'in_progress', points: [...attempt.points, point] }

  if (!attempt.hasStarted) {
    const hasStarted = distanceBetween(point, stroke.start) <= startRadius
    return { ...next, hasStarted, offPath: !hasStarted }
  }

  const { progress, distance } = createProjector(stroke.points)(point.x, point.y)
  if (distance > corridorRadius) return { ...next, offPath: true }

  const isAccepted =
    progress + BACKTRACK_TOLERANCE >= attempt.progress && !leapsAhead(stroke, attempt, point, progress)
  const reached = isAccepted ? Math.max(progress, attempt.progress) : attempt.progress
  const isCompleted = reached >= (stroke.completionThreshold ?? DEFAULT_THRESHOLD)
  return {
    ...next,
    offPath: !isAccepted,
    progress: reached,
    status: isCompleted ? 'completed' : 'in_progress',
  }
}

export function createTracingProgressState(
  definitionKey: string | null,
  definition: HangulTracingDefinition | null,
): TracingProgressState {
  return {
    definitionKey,
    activeStrokeIndex: 0,
    completedStrokeIds: [],
    attempt: createStrokeAttempt(definition?.strokes[0]),
  }
}

/** Applies one point to the stroke that is due and moves on to the next stroke when it is done. */
export function advanceTracingProgressForPoint(
  definition: HangulTracingDefinition,
  state: TracingProgressState,
  point: TracingPoint,
): { progress: TracingProgressState; completedAllStrokes: boolean } {
  const stroke = definition.strokes[state.activeStrokeIndex]
  if (!stroke) return { progress: state, completedAllStrokes: false }
  const attempt = updateStrokeAttempt(stroke, state.attempt, point)
  if (attempt.status !== 'completed') return { progress: { ...state, attempt }, completedAllStrokes: false }

  const completedStrokeIds = state.completedStrokeIds.includes(stroke.id)
    ? state.completedStrokeIds
    : [...state.completedStrokeIds, stroke.id]
  const next = definition.strokes[state.activeStrokeIndex + 1]
  if (!next) {
    return {
      progress: { ...state, completedStrokeIds, attempt },
      completedAllStrokes: completedStrokeIds.length === definition.strokes.length,
    }
  }
  return {
    progress: {
      ...state,
      completedStrokeIds,
      activeStrokeIndex: state.activeStrokeIndex + 1,
      attempt: createStrokeAttempt(next),
    },
    completedAllStrokes: false,
  }
}
