import type { TFunction } from 'i18next'
import { semanticColors } from '@/ui/semanticColors'
import type { HangulTracingStroke } from '../types'

export const VECTOR_TRACE_STROKE_WIDTH = 42
export const FALLBACK_TRACE_STROKE_WIDTH = 38
/** The stroke that is due, and the learner's line. */
export const ZUVO_MAIN_COLOR = semanticColors.point
/** Finished strokes and the demonstration. */
export const ZUVO_CORRECT_COLOR = semanticColors.greenSuccess
export const ZUVO_GUIDE_FILL = '#F7E7E7'
export const PENDING_STROKE_COLOR = '#FFE1E1'

/** The outlines drawn behind everything, each once. */
export function getGuideShapes(strokes: readonly HangulTracingStroke[]): { id: string; path: string }[] {
  const shapes = new Map<string, string>()
  for (const stroke of strokes) {
    const path = stroke.guidePath ?? stroke.fillPath
    const id = stroke.guidePathId ?? stroke.id
    if (path && !shapes.has(id)) shapes.set(id, path)
  }
  return [...shapes].map(([id, path]) => ({ id, path }))
}

export function resolveStrokeColor(
  stroke: HangulTracingStroke,
  dueStroke: HangulTracingStroke | null,
  completedStrokeIds: readonly string[],
): string {
  if (completedStrokeIds.includes(stroke.id)) return ZUVO_CORRECT_COLOR
  return stroke.id === dueStroke?.id ? ZUVO_MAIN_COLOR : PENDING_STROKE_COLOR
}

export function resolveStrokeOpacity(
  stroke: HangulTracingStroke,
  dueStroke: HangulTracingStroke | null,
  completedStrokeIds: readonly string[],
): number {
  return completedStrokeIds.includes(stroke.id) || stroke.id === dueStroke?.id ? 1 : 0.72
}

export function getStrokeHint(
  t: TFunction<'lessons'>,
  stroke: HangulTracingStroke | null,
  index: number,
  count: number,
): string {
  if (!stroke) return t('hangul.tracing.followStroke')
  const label = stroke.label ? ` ${stroke.label}` : ''
  return t('hangul.tracing.followNumberedStroke', { place: `${stroke.order ?? index + 1}/${count}${label}` })
}

/** Width of the learner's line, and of the band around a stroke that shows it. */
export function getTraceUserClipStrokeWidth(stroke: HangulTracingStroke): number {
  return (
    stroke.traceStrokeWidth ?? (stroke.fillPath ? VECTOR_TRACE_STROKE_WIDTH : FALLBACK_TRACE_STROKE_WIDTH)
  )
}

/** Width of the band that uncovers a stroke's area during the demonstration. */
export function getGuidePlaybackRevealStrokeWidth(stroke: HangulTracingStroke): number {
  return Math.min(110, Math.max(56, getTraceUserClipStrokeWidth(stroke) * 1.7))
}

export const getStrokeClipId = (prefix: string, strokeId: string) => `${prefix}-${strokeId}`
export const getActiveStrokeClipId = (prefix: string, strokeId: string) => `${prefix}-${strokeId}-active`
export const getUserGlyphClipId = (prefix: string, strokeId: string) => `${prefix}-${strokeId}-user-glyph`
export const getUserStrokeClipId = (prefix: string, stroke: HangulTracingStroke) =>
  stroke.activeClipPath ? getActiveStrokeClipId(prefix, stroke.id) : `${prefix}-${stroke.id}-user`

/** The shape that a finished stroke fills. */
export const getClipPathData = (stroke: HangulTracingStroke) =>
  stroke.fillClipPath ?? stroke.fillPath ?? stroke.guidePath
export const hasStrokeClip = (stroke: HangulTracingStroke) =>
  Boolean(stroke.activeClipPath || getClipPathData(stroke))
/** The shape that the learner's line shows in. */
export const getUserClipPathData = (stroke: HangulTracingStroke) =>
  stroke.activeClipPath ?? stroke.guidePath ?? stroke.fillPath
/** Without such a shape the line shows in the band around the centre line. */
export const shouldUseTracePathUserClip = (stroke: HangulTracingStroke) =>
  !getUserClipPathData(stroke) && Boolean(stroke.tracePath)
export const hasUserStrokeClip = (stroke: HangulTracingStroke) =>
  hasStrokeClip(stroke) || shouldUseTracePathUserClip(stroke)
export const getUserGlyphClipPathData = (stroke: HangulTracingStroke) =>
  stroke.activeClipPath ? (stroke.guidePath ?? stroke.fillPath) : undefined
