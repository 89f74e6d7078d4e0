import type { HangulTracingDefinition, HangulTracingStroke, TracingPoint } from '../types'
import { decomposeHangulSyllable } from './hangulSyllables'
import {
  buildFitTransform,
  type FitTransform,
  type PathBox,
  rectanglePath,
  transformPath,
  transformPoint,
} from './pathText'
import { HANGUL_TRACING_GLYPHS } from './tracingGlyphs'

type HangulTracingRecipe = { character: string; pronunciation: string; initial: string; medial: string }

/** One stroke in the units of the glyph outline; `clip` is the part of the outline that it fills. */
export type HangulTracingRecipeStep = {
  id: string
  label: string
  points: TracingPoint[]
  path: string
  clip: PathBox
  traceStrokeWidth: number
  startRadius?: number
  corridorRadius?: number
  completionThreshold?: number
}

const HANGUL_TRACING_RECIPES: Readonly<Record<string, HangulTracingRecipe>> = {
  ga: { character: '가', pronunciation: 'ga', initial: 'ㄱ', medial: 'ㅏ' },
  na: { character: '나', pronunciation: 'na', initial: 'ㄴ', medial: 'ㅏ' },
  da: { character: '다', pronunciation: 'da', initial: 'ㄷ', medial: 'ㅏ' },
}

const FIT_BOX: PathBox = { x: 34, y: 46, width: 152, height: 157 }
const DEFAULT_RADIUS = 34

const box = (x: number, y: number, width: number, height: number): PathBox => ({ x, y, width, height })
const points = (...pairs: [number, number][]) => pairs.map(([x, y]) => ({ x, y }))

const RECIPE_STEPS: Readonly<Record<string, HangulTracingRecipeStep[]>> = {
  ㄱ: [
    {
      id: 'giyeok',
      label: 'ㄱ',
      points: points([52, 78], [112, 76], [104, 94], [88, 130], [52, 158]),
      path: 'M 52 78 C 70 80 94 79 112 76 C 108 96 100 116 88 130 C 78 142 64 152 52 158',
      clip: box(0, 44, 134, 138),
      traceStrokeWidth: 50,
    },
  ],
  ㄴ: [
    {
      id: 'nieun',
      label: 'ㄴ',
      points: points([45, 76], [45, 146], [123, 146]),
      path: 'M 45 76 C 43 102 43 128 45 146 C 66 149 98 150 123 146',
      clip: box(20, 48, 108, 116),
      traceStrokeWidth: 50,
      completionThreshold: 0.68,
    },
  ],
  ㄷ: [
    {
      id: 'digeut-top',
      label: 'ㄷ 윗획',
      points: points([42, 78], [116, 78]),
      path: 'M 42 78 C 66 76 92 76 116 78',
      clip: box(18, 52, 106, 46),
      traceStrokeWidth: 44,
    },
    {
      id: 'digeut-side-bottom',
      label: 'ㄷ 왼쪽·아랫획',
      points: points([42, 96], [42, 146], [124, 146]),
      path: 'M 42 96 C 40 112 40 132 42 146 C 66 150 100 150 124 146',
      clip: box(18, 86, 118, 80),
      traceStrokeWidth: 50,
    },
  ],
  ㅏ: [
    {
      id: 'a-vertical',
      label: 'ㅏ 세로획',
      points: points([148, 44], [148, 190]),
      path: 'M 148 44 C 149 88 149 148 148 190',
      clip: box(124, 8, 42, 204),
      traceStrokeWidth: 38,
    },
    {
      id: 'a-arm',
      label: 'ㅏ 가로획',
      points: points([148, 128], [194, 128]),
      path: 'M 148 128 C 164 128 182 128 194 128',
      clip: box(166, 98, 44, 58),
      traceStrokeWidth: 34,
      startRadius: 46,
      corridorRadius: 64,
      completionThreshold: 0,
    },
  ],
}

export function makeStrokeFromRecipe(
  key: string,
  step: HangulTracingRecipeStep,
  guidePath: string,
  order: number,
  transform: FitTransform,
): HangulTracingStroke {
  const strokePoints = step.points.map((point) => transformPoint(point, transform))
  const clipPath = transformPath(rectanglePath(step.clip), transform)
  return {
    id: `${key}-${step.id}`,
    order,
    label: step.label,
    points: strokePoints,
    start: strokePoints[0]!,
    tracePath: transformPath(step.path, transform),
    traceStrokeWidth: step.traceStrokeWidth,
    guidePath,
    guidePathId: `${key}-glyph`,
    completionMode: 'fill',
    fillPath: guidePath,
    fillClipPath: clipPath,
    activeClipPath: clipPath,
    completionThreshold: step.completionThreshold,
    startRadius: step.startRadius ?? DEFAULT_RADIUS,
    corridorRadius: step.corridorRadius ?? DEFAULT_RADIUS,
  }
}

/** A syllable traced inside its own outline; null when its recipe or its outline is missing. */
export function buildHangulTracingDefinitionFromRecipe(key: string): HangulTracingDefinition | null {
  const recipe = HANGUL_TRACING_RECIPES[key]
  const glyph = HANGUL_TRACING_GLYPHS[key]
  if (!recipe || !glyph) return null
  const parts = decomposeHangulSyllable(recipe.character)
  if (parts?.initial !== recipe.initial || parts.medial !== recipe.medial || parts.final) return null

  const transform = buildFitTransform(glyph.path, FIT_BOX)
  const guidePath = transformPath(glyph.path, transform)
  const steps = [...(RECIPE_STEPS[recipe.initial] ?? []), ...(RECIPE_STEPS[recipe.medial] ?? [])]
  return {
    key,
    character: recipe.character,
    pronunciation: recipe.pronunciation,
    viewBox: glyph.viewBox,
    strokes: steps.map((step, index) => makeStrokeFromRecipe(key, step, guidePath, index + 1, transform)),
  }
}
