import { memo, useMemo } from 'react'
import Svg, { Circle, G, Path } from 'react-native-svg'
import { areaMaskToProjectedRevealSvgPath } from '../model/areaMask'
import { buildPartialTracePath, type GuidePlaybackFrame } from '../model/guidePlayback'
import { pointsToSvgPath } from '../model/pathText'
import type { TracingProgressState } from '../model/strokeAttempt'
import {
  FALLBACK_TRACE_STROKE_WIDTH,
  getGuidePlaybackRevealStrokeWidth,
  getGuideShapes,
  getStrokeClipId,
  hasStrokeClip,
  resolveStrokeColor,
  resolveStrokeOpacity,
  ZUVO_CORRECT_COLOR,
  ZUVO_GUIDE_FILL,
  ZUVO_MAIN_COLOR,
} from '../model/strokeLook'
import type { HangulTracingDefinition, HangulTracingStroke } from '../types'
import { BandMask, CompletedStroke, Defs, StrokeShapes, seamless, UserStrokePath } from './TracingStrokes'

/** From here on a demonstrated stroke counts as shown. */
const SHOWN = 0.999

type GuideShapesProps = { strokes: readonly HangulTracingStroke[]; color: string; testID?: string }

const GuideShapes = memo(function GuideShapes({ strokes, color, testID }: GuideShapesProps) {
  return getGuideShapes(strokes).map(({ id, path }) => (
    <Path key={id} {...seamless(color)} d={path} testID={testID} />
  ))
})

type TracingDrawingProps = {
  definition: HangulTracingDefinition
  /** The part of the drawing that is shown. */
  viewBox: string
  clipPrefix: string
  progress: TracingProgressState
  isComplete: boolean
  frame: GuidePlaybackFrame
}

/** The letter: its guide, what is done, the learner's line and the demonstration. */
export function TracingDrawing({
  definition,
  viewBox,
  clipPrefix,
  progress,
  isComplete,
  frame,
}: TracingDrawingProps) {
  const { strokes } = definition
  const { completedStrokeIds, attempt } = progress
  const dueStroke = isComplete ? null : (strokes[progress.activeStrokeIndex] ?? null)
  const demonstrated = strokes.findIndex((stroke) => stroke.id === frame.strokeId)
  const isShown = frame.progress >= SHOWN
  const isCompleted = (stroke: HangulTracingStroke, index: number) =>
    completedStrokeIds.includes(stroke.id) || index < demonstrated || (index === demonstrated && isShown)

  return (
    <Svg viewBox={viewBox} width="100%" height="100%" preserveAspectRatio="xMidYMid meet">
      <StrokeShapes strokes={strokes} clipPrefix={clipPrefix} viewBox={definition.viewBox} />
      <GuideShapes strokes={strokes} color={ZUVO_GUIDE_FILL} />
      {strokes.map((stroke, index) =>
        stroke.fillPath || stroke.guidePath || isCompleted(stroke, index) ? null : (
          <Path
            key={stroke.id}
            d={stroke.tracePath}
            fill="none"
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeWidth={stroke.traceStrokeWidth ?? FALLBACK_TRACE_STROKE_WIDTH}
            stroke={resolveStrokeColor(stroke, dueStroke, completedStrokeIds)}
            opacity={resolveStrokeOpacity(stroke, dueStroke, completedStrokeIds)}
          />
        ),
      )}
      {strokes.map((stroke, index) =>
        isCompleted(stroke, index) ? (
          <CompletedStroke key={stroke.id} stroke={stroke} clipPrefix={clipPrefix} />
        ) : null,
      )}
      {isComplete && (
        <GuideShapes
          strokes={strokes}
          color={ZUVO_CORRECT_COLOR}
          testID="hangul-tracing-complete-glyph-fill"
        />
      )}
      {dueStroke && attempt.hasStarted && (
        <UserStrokePath stroke={dueStroke} path={pointsToSvgPath(attempt.points)} clipPrefix={clipPrefix} />
      )}
      {dueStroke && !attempt.hasStarted && demonstrated < 0 && <StartMark stroke={dueStroke} />}
      {!isComplete && !isShown && strokes[demonstrated] && (
        <Demonstration
          stroke={strokes[demonstrated]}
          progress={frame.progress}
          viewBox={definition.viewBox}
          clipPrefix={clipPrefix}
        />
      )}
    </Svg>
  )
}

/** Where to put the finger for the stroke that is due. */
function StartMark({ stroke }: { stroke: HangulTracingStroke }) {
  const { x, y } = stroke.start
  const isOnLine = !stroke.fillPath && !stroke.guidePath
  return <Circle cx={x} cy={y} r={6} fill={isOnLine ? '#FFFFFF' : ZUVO_MAIN_COLOR} />
}

type DemonstrationProps = {
  stroke: HangulTracingStroke
  progress: number
  viewBox: string
  clipPrefix: string
}

function Demonstration({ stroke, progress, viewBox, clipPrefix }: DemonstrationProps) {
  const area = useMemo(
    () =>
      stroke.areaMaskRasterSize
        ? areaMaskToProjectedRevealSvgPath(stroke.areaMask, stroke.points, progress, {
            rasterSize: stroke.areaMaskRasterSize,
            viewBox,
          })
        : undefined,
    [stroke, progress, viewBox],
  )
  const fill = { fill: ZUVO_CORRECT_COLOR, opacity: 0.76, testID: 'hangul-tracing-guide-playback-fill' }
  if (area) return <Path {...fill} d={area} />

  const path = buildPartialTracePath(stroke.points, progress)
  if (!path) return null
  if (stroke.fillPath) {
    const revealId = `${clipPrefix}-${stroke.id}-replay-reveal`
    return (
      <>
        <Defs>
          <BandMask
            id={revealId}
            path={path}
            width={getGuidePlaybackRevealStrokeWidth(stroke)}
            viewBox={viewBox}
          />
        </Defs>
        <G clipPath={hasStrokeClip(stroke) ? `url(#${getStrokeClipId(clipPrefix, stroke.id)})` : undefined}>
          <Path {...fill} d={stroke.fillPath} mask={`url(#${revealId})`} />
        </G>
      </>
    )
  }
  return (
    <UserStrokePath
      stroke={stroke}
      path={path}
      clipPrefix={clipPrefix}
      color={ZUVO_CORRECT_COLOR}
      opacity={0.72}
      testID="hangul-tracing-guide-playback"
    />
  )
}
