import type { AreaMask, HangulTracingDefinition, HangulTracingStroke, TracingPoint } from '../types'
import { areaMaskToSvgPath } from './areaMask'
import { type PathBox, pointsToSvgPath } from './pathText'
import { getStrokePathLength } from './polyline'

export type HangulVectorMaskStroke = {
  /** Id within the class. */
  i?: string
  /** Label. */
  l?: string
  /** Place in the order of writing. */
  o?: number
  /** Centre line, as shares of the class's bounds. */
  p: TracingPoint[]
  /** The line's greatest width, as a share of the shorter side of the bounds. */
  w?: number
  sw?: number[]
  /** The cells of the raster that belong to the stroke. */
  a?: AreaMask
}

export type HangulVectorMaskClass = { gb?: PathBox; s: HangulVectorMaskStroke[] }

/** Letters with the exact area of each of their strokes. */
export type HangulVectorMaskPayload = {
  version: number
  kind: string
  rasterSize: number
  classes: Record<string, HangulVectorMaskClass>
}

const VIEW_BOX = '0 0 220 220'
const DEFAULT_WIDTH_RATIO = 0.34

/** Where a letter stands when its class has no bounds of its own. */
const STANDARD_BOUNDS: Readonly<Record<string, string>> = {
  ㄱ: '78.2 81.6 62.2 60.2',
  ㄲ: '73.8 83.1 69.5 57.9',
  ㄴ: '77.6 81.9 64.8 55.3',
  ㄷ: '79.3 83.1 62.5 54.1',
  ㄸ: '75.8 83.4 68.3 53.8',
  ㄹ: '79.3 80.8 62.5 58.2',
  ㅁ: '78.2 83.7 61.4 54.7',
  ㅂ: '77.9 82.8 59.9 55.6',
  ㅃ: '76.1 82.8 66.3 55.6',
  ㅅ: '74.7 80.8 68.9 58.5',
  ㅆ: '70.6 81.1 77.9 58.2',
  ㅇ: '79.3 83.7 60.2 55.6',
  ㅈ: '75.3 83.4 68.9 55.9',
  ㅉ: '70.3 84.5 78.7 55.3',
  ㅊ: '75.6 77.6 67.4 61.4',
  ㅋ: '77.3 81.9 63.1 59.9',
  ㅌ: '78.4 81.6 62.2 56.2',
  ㅍ: '77 82.8 65.1 54.7',
  ㅎ: '76.7 77.6 66 63.1',
  ㅏ: '94.1 63.1 38.8 95.5',
  ㅐ: '87.7 63.4 41.1 95.2',
  ㅑ: '94.1 63.1 39.1 95.5',
  ㅒ: '87.7 63.4 41.1 95.2',
  ㅓ: '90.9 63.1 35 94.7',
  ㅔ: '80.2 63.1 50.9 95.5',
  ㅕ: '91.5 63.1 34.4 94.7',
  ㅖ: '80.8 63.1 50.4 95.5',
  ㅗ: '67.4 92.3 84.8 39.7',
  ㅘ: '66.6 63.1 88.9 95.5',
  ㅙ: '66.3 63.1 82.5 95.5',
  ㅚ: '68.3 63.1 76.4 95.5',
  ㅛ: '67.4 95.2 84.8 36.8',
  ㅜ: '68 94.4 83.9 47.2',
  ㅝ: '67.4 63.1 78.4 95.5',
  ㅞ: '66.3 63.4 81.3 95.2',
  ㅟ: '68.3 63.1 76.7 95.5',
  ㅠ: '66.3 94.4 83.9 46.6',
  ㅡ: '68 105.1 83.7 17.9',
  ㅢ: '69.2 63.1 74.7 95.5',
  ㅣ: '97.3 63.1 20.6 95.5',
}

const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value))
const roundHalfUp = (value: number) => Math.round(value * 10) / 10

/** "standalone:initial:ㄱ" and "glyph:ㄱ" both name ㄱ. */
function getClassCharacter(classId: string): string {
  const fields = classId.split(':')
  return (fields[0] === 'standalone' ? fields[2] : fields[1]) ?? ''
}

export function getVectorMaskPayloadCharacters(payload: HangulVectorMaskPayload): string[] {
  return [...new Set(Object.keys(payload.classes).map(getClassCharacter))].filter(Boolean)
}

function getBounds(maskClass: HangulVectorMaskClass, character: string): PathBox {
  const { x, y, width, height } = maskClass.gb ?? {}
  const numbers = [x, y, width, height]
  if (numbers.every(Number.isFinite) && width! > 0 && height! > 0) return maskClass.gb!
  const standard = (STANDARD_BOUNDS[character] ?? '76 76 68 68').split(' ').map(Number)
  return { x: standard[0]!, y: standard[1]!, width: standard[2]!, height: standard[3]! }
}

function placePoints(points: readonly TracingPoint[], bounds: PathBox): TracingPoint[] {
  return points
    .filter(({ x, y }) => Number.isFinite(x) && Number.isFinite(y))
    .map(({ x, y }) => ({
      x: roundHalfUp(bounds.x + clamp(x, 0, 1) * bounds.width),
      y: roundHalfUp(bounds.y + clamp(y, 0, 1) * bounds.height),
    }))
}

function getLineWidth(stroke: HangulVectorMaskStroke, bounds: PathBox, length: number): number {
  const ratio = clamp((Number.isFinite(stroke.w) && stroke.w) || DEFAULT_WIDTH_RATIO, 0.16, 1.2)
  const shorterSide = Math.min(bounds.width, bounds.height)
  return Math.round(clamp(length * 0.95, shorterSide * 0.18, shorterSide * ratio * 1.18))
}

const orderOf = ({ o }: HangulVectorMaskStroke) => (Number.isFinite(o) ? o! : 0)

export function buildStrokesForMaskClass(
  maskClass: HangulVectorMaskClass,
  classId: string,
  payload: HangulVectorMaskPayload,
): HangulTracingStroke[] {
  const character = getClassCharacter(classId)
  const bounds = getBounds(maskClass, character)
  const sorted = [...maskClass.s].sort((a, b) => orderOf(a) - orderOf(b))
  return sorted.flatMap((stroke, index) => {
    const points = placePoints(stroke.p, bounds)
    if (points.length < 2) return []
    const width = getLineWidth(stroke, bounds, getStrokePathLength(points))
    const area = areaMaskToSvgPath(stroke.a, { rasterSize: payload.rasterSize, viewBox: VIEW_BOX })
    return {
      id: stroke.i ? `${classId}:${stroke.i}` : `stroke-${index + 1}`,
      label: stroke.l ?? `${character} ${index + 1}획`,
      points,
      start: points[0]!,
      tracePath: pointsToSvgPath(points),
      traceStrokeWidth: width,
      startRadius: Math.max(24, width * 0.7),
      corridorRadius: Math.max(28, width * 0.72),
      areaMask: stroke.a,
      areaMaskRasterSize: payload.rasterSize,
      ...(area
        ? {
            guidePath: area,
            guidePathId: `${classId}:${stroke.i ?? index}`,
            fillPath: area,
            fillClipPath: area,
            completionMode: 'fill' as const,
            completionThreshold: 0.9,
          }
        : { completionMode: 'trace' as const, completionThreshold: 0.78 }),
    }
  })
}

export function buildStandaloneTracingDefinition(
  payload: HangulVectorMaskPayload,
  text: string,
): HangulTracingDefinition | null {
  const [character = ''] = text
  const classId = [
    `glyph:${character}`,
    `standalone:initial:${character}`,
    `standalone:medial:${character}`,
  ].find((id) => Object.hasOwn(payload.classes, id))
  if (!classId) return null
  const strokes = buildStrokesForMaskClass(payload.classes[classId]!, classId, payload)
  if (strokes.length === 0) return null
  return {
    key: `vector:${character}`,
    character,
    pronunciation: character,
    viewBox: VIEW_BOX,
    strokes: strokes.map((stroke, index) => ({ ...stroke, order: index + 1 })),
  }
}

/** The definition of a letter that the payload lists, or null when none of its strokes can be used. */
export function buildHangulTracingDefinitionFromVectorMaskPayload(
  payload: HangulVectorMaskPayload,
  character: string,
): HangulTracingDefinition | null {
  return buildStandaloneTracingDefinition(payload, character)
}
