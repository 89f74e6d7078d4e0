import { type ComponentType, memo, type ReactNode } from 'react'
import { ClipPath, G, Mask, Path, Defs as SvgDefs } from 'react-native-svg'
import {
  FALLBACK_TRACE_STROKE_WIDTH,
  getActiveStrokeClipId,
  getClipPathData,
  getStrokeClipId,
  getTraceUserClipStrokeWidth,
  getUserClipPathData,
  getUserGlyphClipId,
  getUserGlyphClipPathData,
  getUserStrokeClipId,
  hasStrokeClip,
  hasUserStrokeClip,
  shouldUseTracePathUserClip,
  ZUVO_CORRECT_COLOR,
  ZUVO_MAIN_COLOR,
} from '../model/strokeLook'
import { parseViewBox } from '../model/viewBox'
import type { HangulTracingStroke } from '../types'

/** The browser's types leave out the children. */
export const Defs = SvgDefs as unknown as ComponentType<{ children: ReactNode }>

const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const
/** A fill that reaches a hair over its edge: neighbouring shapes would show a fine gap. */
export const seamless = (color: string) =>
  ({ fill: color, stroke: color, strokeWidth: 0.6, strokeLinejoin: 'round' }) as const
const url = (id: string) => `url(#${id})`

type BandMaskProps = { id: string; path: string; width: number; viewBox: string }

/** Shows what lies in the band around a line. A clip path would ignore the width of the line. */
export function BandMask({ id, path, width, viewBox }: BandMaskProps) {
  const box = parseViewBox(viewBox)
  if (!box) return null
  return (
    <Mask id={id} maskUnits="userSpaceOnUse" x={box.minX} y={box.minY} width={box.width} height={box.height}>
      <Path {...line} d={path} stroke="#FFFFFF" strokeWidth={width} />
    </Mask>
  )
}

type StrokeShapesProps = { strokes: readonly HangulTracingStroke[]; clipPrefix: string; viewBox: string }

/** The shapes that strokes and the learner's line are cut to. */
export const StrokeShapes = memo(function StrokeShapes({ strokes, clipPrefix, viewBox }: StrokeShapesProps) {
  return (
    <Defs>
      {strokes.flatMap((stroke) => {
        const userId = getUserStrokeClipId(clipPrefix, stroke)
        const clips: [id: string, path: string | undefined][] = [
          [getStrokeClipId(clipPrefix, stroke.id), getClipPathData(stroke)],
          [getActiveStrokeClipId(clipPrefix, stroke.id), stroke.activeClipPath],
          [userId, stroke.activeClipPath ? undefined : getUserClipPathData(stroke)],
          [getUserGlyphClipId(clipPrefix, stroke.id), getUserGlyphClipPathData(stroke)],
        ]
        const shapes = clips.map(([id, path]) =>
          path ? (
            <ClipPath key={id} id={id}>
              <Path d={path} />
            </ClipPath>
          ) : null,
        )
        if (!shouldUseTracePathUserClip(stroke)) return shapes
        const width = getTraceUserClipStrokeWidth(stroke)
        return [<BandMask key={userId} id={userId} path={stroke.tracePath} width={width} viewBox={viewBox} />]
      })}
    </Defs>
  )
})

type CompletedStrokeProps = { stroke: HangulTracingStroke; clipPrefix: string }

export const CompletedStroke = memo(function CompletedStroke({ stroke, clipPrefix }: CompletedStrokeProps) {
  const isClipped = hasStrokeClip(stroke) && stroke.fillPath !== getClipPathData(stroke)
  const clipPath = isClipped ? url(getStrokeClipId(clipPrefix, stroke.id)) : undefined
  if (stroke.completionMode === 'fill' && stroke.fillPath) {
    return <Path {...seamless(ZUVO_CORRECT_COLOR)} d={stroke.fillPath} clipPath={clipPath} />
  }
  return (
    <Path
      {...line}
      d={stroke.tracePath}
      stroke={ZUVO_CORRECT_COLOR}
      strokeWidth={stroke.traceStrokeWidth ?? FALLBACK_TRACE_STROKE_WIDTH}
      opacity={0.96}
      clipPath={clipPath}
    />
  )
})

type UserStrokePathProps = {
  stroke: HangulTracingStroke
  path: string
  clipPrefix: string
  opacity?: number
  color?: string
  testID?: string
}

/** A line along a stroke; it shows only within the stroke's own region. */
export function UserStrokePath({
  stroke,
  path,
  clipPrefix,
  opacity = 0.96,
  color = ZUVO_MAIN_COLOR,
  testID,
}: UserStrokePathProps) {
  const region = url(getUserStrokeClipId(clipPrefix, stroke))
  const isBand = shouldUseTracePathUserClip(stroke)
  const drawn = (
    <Path
      {...line}
      d={path}
      stroke={color}
      strokeWidth={getTraceUserClipStrokeWidth(stroke)}
      opacity={opacity}
      clipPath={hasUserStrokeClip(stroke) && !isBand ? region : undefined}
      mask={isBand ? region : undefined}
      testID={testID}
    />
  )
  if (!getUserGlyphClipPathData(stroke)) return drawn
  return <G clipPath={url(getUserGlyphClipId(clipPrefix, stroke.id))}>{drawn}</G>
}
