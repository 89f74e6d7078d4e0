import type { HangulTracingDefinition } from '../types'
import { pathToPoints } from './pathText'
import { buildHangulTracingDefinitionFromRecipe } from './tracingRecipes'

function letter(
  key: string,
  character: string,
  pronunciation: string,
  tracePaths: Record<string, string>,
): HangulTracingDefinition {
  const strokes = Object.entries(tracePaths).map(([id, tracePath]) => {
    const points = pathToPoints(tracePath)
    return {
      id,
      points,
      start: points[0]!,
      tracePath,
      startRadius: 34,
      corridorRadius: 34,
      completionThreshold: 0.78,
    }
  })
  return { key, character, pronunciation, viewBox: '0 0 220 220', strokes }
}

function syllable(key: string): HangulTracingDefinition {
  const definition = buildHangulTracingDefinitionFromRecipe(key)
  if (!definition) throw new Error(`Missing Hangul tracing recipe for ${key}`)
  return definition
}

const definitions: HangulTracingDefinition[] = [
  letter('giyeok', 'ㄱ', 'giyeok', {
    'giyeok-main': 'M 44 74 L 166 74 L 166 166',
  }),
  letter('nieun', 'ㄴ', 'nieun', {
    'nieun-main': 'M 54 58 L 54 164 L 168 164',
  }),
  letter('digeut', 'ㄷ', 'digeut', {
    'digeut-top': 'M 52 62 L 162 62',
    'digeut-side-bottom': 'M 52 62 L 52 164 L 162 164',
  }),
  letter('mieum', 'ㅁ', 'mieum', {
    'mieum-left-bottom': 'M 54 58 L 54 164 L 164 164',
    'mieum-top-right': 'M 54 58 L 164 58 L 164 164',
  }),
  letter('a', 'ㅏ', 'a', {
    'a-vertical': 'M 110 42 L 110 178',
    'a-arm': 'M 110 104 L 164 104',
  }),
  letter('eo', 'ㅓ', 'eo', {
    'eo-vertical': 'M 142 42 L 142 178',
    'eo-arm': 'M 86 104 L 142 104',
  }),
  letter('o', 'ㅗ', 'o', {
    'o-vertical': 'M 110 70 L 110 132',
    'o-base': 'M 58 132 L 164 132',
  }),
  letter('u', 'ㅜ', 'u', {
    'u-base': 'M 58 92 L 164 92',
    'u-vertical': 'M 110 92 L 110 156',
  }),
  ...['ga', 'na', 'da'].map(syllable),
]

/** The letters and syllables that lesson cards name by their key. */
export const HANGUL_TRACING_DEFINITIONS: Readonly<Record<string, HangulTracingDefinition>> =
  Object.fromEntries(definitions.map((definition) => [definition.key, definition]))

export function getHangulTracingDefinition(key: string): HangulTracingDefinition | null {
  return Object.hasOwn(HANGUL_TRACING_DEFINITIONS, key) ? HANGUL_TRACING_DEFINITIONS[key]! : null
}
