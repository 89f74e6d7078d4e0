import payload from '../data/hangulVectorMasks.json'
import type { HangulTracingDefinition, HangulTracingStroke, TracingPoint } from '../types'
import { areaMaskToProjectedRevealSvgPath, areaMaskToSvgPath } from './areaMask'
import { buildPartialTracePath, resolveDistancePacedPlayback } from './guidePlayback'
import { HANGUL_INITIAL_JAMO, HANGUL_MEDIAL_JAMO } from './hangulSyllables'
import { transformPath } from './pathText'
import { getStrokePathLength } from './polyline'
import {
  advanceTracingProgressForPoint,
  createStrokeAttempt,
  createTracingProgressState,
  updateStrokeAttempt,
} from './strokeAttempt'
import { getHangulTracingDefinition, HANGUL_TRACING_DEFINITIONS } from './tracingDefinitions'
import {
  buildHangulTracingDefinitionFromVectorMaskPayload,
  getVectorMaskPayloadCharacters,
  type HangulVectorMaskPayload,
} from './vectorMasks'
import { getZoomedViewBox, mapTouchToViewBox } from './viewBox'

const masks = payload as unknown as HangulVectorMaskPayload
const letters = [...HANGUL_INITIAL_JAMO, ...HANGUL_MEDIAL_JAMO]
const at = (x: number, y: number) => ({ x, y })

/** A finger that moves along a line in steps of about two units. */
function alongLine(points: TracingPoint[]): TracingPoint[] {
  return points.flatMap((to, index) => {
    const from = points[index - 1] ?? to
    const steps = Math.max(1, Math.ceil(getStrokePathLength([from, to]) / 2))
    return Array.from({ length: steps }, (_, step) => {
      const t = (step + 1) / steps
      return at(from.x + (to.x - from.x) * t, from.y + (to.y - from.y) * t)
    })
  })
}

const trace = (stroke: HangulTracingStroke, points: TracingPoint[]) =>
  points.reduce((attempt, point) => updateStrokeAttempt(stroke, attempt, point), createStrokeAttempt(stroke))

/** By a finger, or by the corners of the line alone, as whoever can't move one writes it. */
const rejected = ({ strokes }: HangulTracingDefinition) =>
  strokes.filter((stroke) =>
    [alongLine(stroke.points), stroke.points].some((points) => trace(stroke, points).status !== 'completed'),
  )
const backwards = ({ strokes }: HangulTracingDefinition) =>
  strokes.filter((stroke) => trace(stroke, alongLine([...stroke.points].reverse())).status === 'completed')

describe('the letters of the library', () => {
  const definitions = letters.map((letter) =>
    buildHangulTracingDefinitionFromVectorMaskPayload(masks, letter),
  )

  test('all 40 can be traced, in the right direction only', () => {
    expect(getVectorMaskPayloadCharacters(masks)).toEqual(letters)
    for (const definition of definitions) {
      expect(definition).not.toBeNull()
      expect([definition!.character, rejected(definition!).map((stroke) => stroke.id)]).toEqual([
        definition!.character,
        [],
      ])
      expect([definition!.character, backwards(definition!).map((stroke) => stroke.id)]).toEqual([
        definition!.character,
        [],
      ])
    }
  })

  test.each(Object.entries(masks.classes))('the masks of %s are whole', (_id, { gb, s }) => {
    const owner = new Map<number, string>()
    const faults: string[] = []
    for (const [index, stroke] of s.entries()) {
      expect([stroke.i, stroke.l, stroke.o]).toEqual([`stroke-${index + 1}`, `${index + 1}획`, index + 1])
      expect(stroke.sw).toHaveLength(stroke.p.length - 1)
      let [lastRow, lastEnd, runsInRow] = [stroke.a!.runs[0]![0] - 1, 0, 0]
      for (const [row, column, length] of stroke.a!.runs) {
        const isSameRow = row === lastRow
        runsInRow = isSameRow ? runsInRow + 1 : 1
        if (isSameRow ? column <= lastEnd : row !== lastRow + 1) faults.push(`gap or overlap in row ${row}`)
        if (runsInRow > 3 || length < 1 || column + length > 760) faults.push(`odd run in row ${row}`)
        ;[lastRow, lastEnd] = [row, column + length]
        for (let cell = row * 760 + column; cell < row * 760 + lastEnd; cell += 1) {
          if (owner.has(cell)) faults.push(`cell ${cell} has two owners`)
          owner.set(cell, stroke.i!)
        }
      }
    }
    const rows = [...owner.keys()].map((cell) => Math.floor(cell / 760))
    const columns = [...owner.keys()].map((cell) => cell % 760)
    const range = (cells: number[]) => {
      const [first, last] = [Math.min(...new Set(cells)), Math.max(...new Set(cells))]
      return [first, last - first].map((count) => Number(((count * 220) / 760).toFixed(1)))
    }
    const [[x, width], [y, height]] = [range(columns), range(rows)]
    expect(gb).toEqual({ x, y, width, height })
    for (const stroke of s) {
      for (const point of stroke.p) {
        const column = Math.floor(((gb!.x + point.x * gb!.width) * 760) / 220)
        const row = Math.floor(((gb!.y + point.y * gb!.height) * 760) / 220)
        if (owner.get(row * 760 + column) !== stroke.i) faults.push(`${stroke.i} leaves its area`)
      }
    }
    expect(faults).toEqual([])
  })
})

describe('definitions from masks', () => {
  const area = { format: 'rle-alpha-v1', runs: [[100, 200, 10]] as [number, number, number][] }
  const gb = { x: 78.4, y: 79, width: 61.7, height: 59.6 }
  const p = [at(0.14133, 0.12), at(0.84443, 0.14716), at(0.84197, 0.71712)]
  const build = (classes: HangulVectorMaskPayload['classes'], letter = 'ㄱ') =>
    buildHangulTracingDefinitionFromVectorMaskPayload(
      { version: 2, kind: '', rasterSize: 760, classes },
      letter,
    )

  test('places points, widths and radii', () => {
    const definition = build({
      'standalone:initial:ㄱ': { gb, s: [{ i: 'stroke-1', l: '1획', o: 1, p, w: 0.34, a: area }] },
    })
    expect(definition).toMatchObject({ key: 'vector:ㄱ', viewBox: '0 0 220 220' })
    expect(definition!.strokes[0]).toMatchObject({
      id: 'standalone:initial:ㄱ:stroke-1',
      order: 1,
      points: [at(87.1, 86.2), at(130.5, 87.8), at(130.3, 121.7)],
      traceStrokeWidth: 24,
      startRadius: 24,
      corridorRadius: 28,
      completionMode: 'fill',
      completionThreshold: 0.9,
      fillPath: 'M 57.89 28.95 H 60.79 V 29.24 H 57.89 Z',
    })
  })

  test('damaged strokes cost only themselves; an edited glyph comes first', () => {
    const definition = build({
      'standalone:initial:ㄱ': { gb, s: [] },
      'glyph:ㄱ': {
        gb: { ...gb, width: 0 },
        s: [
          { o: 2, p: [at(1.4, -0.2), at(0, 1)], w: 0 },
          { o: 1, p: [at(0, 0), at(Number.NaN, 1)] },
        ],
      },
    })
    expect(definition!.strokes).toHaveLength(1)
    expect(definition!.strokes[0]).toMatchObject({
      id: 'stroke-2',
      label: 'ㄱ 2획',
      order: 1,
      start: at(140.4, 81.6),
      traceStrokeWidth: 24,
      completionMode: 'trace',
      completionThreshold: 0.78,
    })
    expect(build({ 'standalone:initial:ㄱ': { s: [] } })).toBeNull()
    expect(build({}, 'ㅏ')).toBeNull()
  })
})

describe('area masks', () => {
  const placement = { rasterSize: 10, viewBox: '0 0 10 10' }
  const mask = (...runs: [number, number, number][]) => ({ format: 'rle-alpha-v1', runs })
  const reveal = (progress: number, ...runs: [number, number, number][]) =>
    areaMaskToProjectedRevealSvgPath(mask(...runs), [at(2, 0), at(8, 0)], progress, placement)

  test('uncovers the cells that the guide has passed', () => {
    expect(reveal(0, [0, 0, 10])).toBe('M 0 0 H 2 V 1 H 0 Z')
    expect(reveal(0.5, [0, 0, 10])).toBe('M 0 0 H 5 V 1 H 0 Z')
    expect(reveal(1, [0, 0, 10], [1, 4, 0], [2, 1, 1])).toBe('M 0 0 H 10 V 1 H 0 Z M 1 2 H 2 V 3 H 1 Z')
    expect(reveal(0, [0, 6, 2])).toBeUndefined()
    const bent = [at(5, 0), at(0, 0), at(0, 9), at(9, 9), at(9, 0)]
    expect(areaMaskToProjectedRevealSvgPath(mask([0, 1, 8]), bent, 0.1, placement)).toBe(
      'M 2 0 H 7 V 1 H 2 Z',
    )
  })

  test('unusable input has no area', () => {
    expect(areaMaskToSvgPath(mask([0, 0, 2], [1, 0, 2], [2, 1, 1]), placement)).toBe(
      'M 0 0 H 2 V 2 H 0 Z M 1 2 H 2 V 3 H 1 Z',
    )
    expect(areaMaskToSvgPath({ format: 'other', runs: [[0, 0, 1]] }, placement)).toBeUndefined()
    expect(areaMaskToSvgPath(mask(), placement)).toBeUndefined()
    expect(areaMaskToProjectedRevealSvgPath(mask([0, 0, 1]), [at(0, 0)], 1, placement)).toBeUndefined()
    expect(areaMaskToSvgPath(mask([0, 0, 1]), { rasterSize: 0, viewBox: '0 0 1 1' })).toBeUndefined()
    expect(areaMaskToSvgPath(mask([0, 0, 1]), { rasterSize: 1, viewBox: '0 0 1' })).toBeUndefined()
  })
})

describe('built-in definitions', () => {
  test('are all traceable, forwards only', () => {
    expect(Object.keys(HANGUL_TRACING_DEFINITIONS).join(' ')).toBe(
      'giyeok nieun digeut mieum a eo o u ga na da',
    )
    for (const definition of Object.values(HANGUL_TRACING_DEFINITIONS))
      expect(rejected(definition)).toEqual([])
    expect(getHangulTracingDefinition('constructor')).toBeNull()
    expect(getHangulTracingDefinition('vector:ㄱ')).toBeNull()
  })

  test('syllables share one outline', () => {
    const { strokes } = getHangulTracingDefinition('ga')!
    expect(strokes.map(({ id, order }) => [id, order])).toEqual([
      ['ga-giyeok', 1],
      ['ga-a-vertical', 2],
      ['ga-a-arm', 3],
    ])
    expect(new Set(strokes.map((stroke) => stroke.fillPath)).size).toBe(1)
    expect(strokes[0]!.traceStrokeWidth).toBe(50)
    expect(getHangulTracingDefinition('da')!.strokes[0]!.id).toBe('da-digeut-top')
    expect(transformPath('M 1 2 H 3 V 4 Z', { scale: 2, offsetX: 10, offsetY: 0.25 })).toBe(
      'M 12 4.3 H 16 V 8.3 Z',
    )
  })
})

describe('a stroke attempt', () => {
  const stroke: HangulTracingStroke = {
    id: 's',
    points: [at(0, 0), at(100, 0)],
    start: at(0, 0),
    tracePath: '',
    startRadius: 34,
    corridorRadius: 34,
  }

  test.each<[string, TracingPoint[], Partial<ReturnType<typeof createStrokeAttempt>>]>([
    ['begins too far away', [at(35, 0)], { offPath: true, hasStarted: false, status: 'in_progress' }],
    ['begins on the edge', [at(35, 0), at(34, 0)], { offPath: false, hasStarted: true, progress: 0 }],
    ['slips back a little', [at(0, 0), at(50, 0), at(45, 0)], { offPath: false, progress: 0.5 }],
    ['slips back too far', [at(0, 0), at(50, 0), at(43, 0)], { offPath: true, progress: 0.5 }],
    ['leaves the corridor', [at(0, 0), at(50, 0), at(60, 35)], { offPath: true, progress: 0.5 }],
    ['reaches the threshold', [at(0, 0), at(78, 0), at(0, 0)], { status: 'completed', progress: 0.78 }],
  ])('%s', (_name, points, expected) => {
    expect(trace(stroke, points)).toMatchObject(expected)
  })

  test('a threshold of 0 needs one more point than the start', () => {
    const easy = { ...stroke, completionThreshold: 0 }
    expect(trace(easy, [at(0, 0)]).status).toBe('in_progress')
    expect(trace(easy, [at(0, 0), at(1, 0)]).status).toBe('completed')
  })

  test('a circle is not done by going the wrong way', () => {
    const circle = buildHangulTracingDefinitionFromVectorMaskPayload(masks, 'ㅇ')!.strokes[0]!
    const wrongWay = alongLine(circle.points.map(({ x, y }) => at(220 - x, y)))
    expect(trace(circle, wrongWay).status).not.toBe('completed')
  })

  test('the last stroke completes the letter', () => {
    const definition = getHangulTracingDefinition('digeut')!
    let state = createTracingProgressState('digeut', definition)
    const done: boolean[] = []
    for (const [index, { points }] of definition.strokes.entries()) {
      expect(state.activeStrokeIndex).toBe(index)
      for (const point of points) {
        const step = advanceTracingProgressForPoint(definition, state, point)
        state = step.progress
        done.push(step.completedAllStrokes)
      }
    }
    expect(done).toEqual([false, false, false, false, true])
    expect(state.completedStrokeIds).toEqual(['digeut-top', 'digeut-side-bottom'])
  })
})

test('touches are mapped into the centred square', () => {
  const surface = { width: 300, height: 400 }
  expect(mapTouchToViewBox(150, 200, surface, '0 0 220 220')).toEqual(at(110, 110))
  expect(mapTouchToViewBox(150, 200, surface, 'damaged')).toEqual(at(110, 110))
  expect(mapTouchToViewBox(150, 40, surface, '0 0 220 220')).toBeNull()
  expect(
    getZoomedViewBox('0 0 220 220', 1.16)
      .split(' ')
      .map((part) => Number(part).toFixed(4)),
  ).toEqual(['15.1724', '15.1724', '189.6552', '189.6552'])
})

test('the demonstration runs at one speed', () => {
  const strokes = ['a', 'b'].map((id) => ({ id }) as HangulTracingStroke)
  const frame = (lengths: number[], fraction: number) => {
    const total = lengths.reduce((sum, length) => sum + length, 0)
    const { strokeId, progress } = resolveDistancePacedPlayback(strokes, lengths, total, fraction)
    return `${strokeId} ${progress.toFixed(2)}`
  }
  expect([frame([100, 50], 0.5), frame([100, 50], 0.8), frame([100, 100], 0.5), frame([0, 0], 0.75)]).toEqual(
    ['a 0.75', 'b 0.40', 'a 1.00', 'b 0.50'],
  )
  expect(buildPartialTracePath([at(0, 0), at(100, 0), at(100, 100)], 0.75)).toBe('M 0 0 L 100 0 L 100 50')
})
