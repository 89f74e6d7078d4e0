import type { HangulTracingStroke, TracingPoint } from '../types'
import { pointsToSvgPath } from './pathText'
import { getStrokePathLength } from './polyline'

export const GUIDE_PLAYBACK_MIN_DURATION_MS = 900
export const GUIDE_PLAYBACK_MAX_DURATION_MS = 2000
export const GUIDE_PLAYBACK_MS_PER_VIEWBOX_UNIT = 10
export const GUIDE_PLAYBACK_TICK_MS = 16

/** Where the demonstration stands: the stroke being shown and how much of it. */
export type GuidePlaybackFrame = { strokeId: string | null; progress: number }

const clampToUnit = (value: number) => Math.min(1, Math.max(0, value))

/** The first `progress` of a line. */
export function buildPartialTracePath(points: readonly TracingPoint[], progress: number): string {
  const total = getStrokePathLength(points)
  const first = points[0]
  if (points.length < 2 || total <= 0 || !first) return ''
  const target = total * clampToUnit(progress)
  const shown = [first]
  let covered = 0
  for (let i = 1; i < points.length; i += 1) {
    const [a, b] = [points[i - 1]!, points[i]!]
    const length = Math.hypot(b.x - a.x, b.y - a.y)
    if (length === 0) continue
    if (covered + length >= target) {
      const t = (target - covered) / length
      shown.push({ x: a.x + (b.x - a.x) * t, y: a.y + (b.y - a.y) * t })
      break
    }
    shown.push(b)
    covered += length
  }
  return pointsToSvgPath(shown)
}

export function getGuidePlaybackDuration(strokeCount: number, totalLength: number): number {
  const wanted =
    totalLength > 0
      ? totalLength * GUIDE_PLAYBACK_MS_PER_VIEWBOX_UNIT
      : strokeCount * GUIDE_PLAYBACK_MIN_DURATION_MS
  return Math.min(GUIDE_PLAYBACK_MAX_DURATION_MS, Math.max(GUIDE_PLAYBACK_MIN_DURATION_MS, wanted))
}

/** What a demonstration shows after a fraction of its time: all strokes at one speed. */
export function resolveDistancePacedPlayback(
  strokes: readonly HangulTracingStroke[],
  lengths: readonly number[],
  totalLength: number,
  fraction: number,
): GuidePlaybackFrame {
  const last = strokes.at(-1)
  if (!last) return { strokeId: null, progress: 0 }
  const done = clampToUnit(fraction)
  if (totalLength <= 0) {
    const index = Math.min(Math.floor(done * strokes.length), strokes.length - 1)
    return { strokeId: strokes[index]!.id, progress: clampToUnit(done * strokes.length - index) }
  }
  const target = totalLength * done
  let covered = 0
  for (const [index, stroke] of strokes.entries()) {
    const length = lengths[index] ?? 0
    if (length <= 0) continue
    if (covered + length >= target) {
      return { strokeId: stroke.id, progress: clampToUnit((target - covered) / length) }
    }
    covered += length
  }
  return { strokeId: last.id, progress: 1 }
}
