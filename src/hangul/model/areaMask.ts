import type { AreaMask, HangulTracingDefinition, TracingPoint } from '../types'
import { createProjector } from './polyline'
import { parseViewBox, type ViewBox } from './viewBox'

type Placement = { rasterSize: number; viewBox: string }
type Run = AreaMask['runs'][number]
type Grid = ViewBox & { cellWidth: number; cellHeight: number }

const isUsable = ([row, column, length]: Run) =>
  Number.isFinite(row) && Number.isFinite(column) && Number.isFinite(length) && length > 0

const round = (value: number) => Math.round(value * 100) / 100

function readGrid(mask: AreaMask | undefined, { rasterSize, viewBox }: Placement): Grid | null {
  const box = parseViewBox(viewBox)
  if (mask?.format !== 'rle-alpha-v1' || !box || !Number.isFinite(rasterSize) || rasterSize <= 0) return null
  return { ...box, cellWidth: box.width / rasterSize, cellHeight: box.height / rasterSize }
}

function writeRectangle(grid: Grid, [row, column, length]: Run, rows = 1): string {
  const x0 = round(grid.minX + column * grid.cellWidth)
  const x1 = round(grid.minX + (column + length) * grid.cellWidth)
  const y0 = round(grid.minY + row * grid.cellHeight)
  const y1 = round(grid.minY + (row + rows) * grid.cellHeight)
  return `M ${x0} ${y0} H ${x1} V ${y1} H ${x0} Z`
}

/** The whole area of a mask; runs that repeat in the rows below become one rectangle. */
export function areaMaskToSvgPath(mask: AreaMask | undefined, placement: Placement): string | undefined {
  const grid = readGrid(mask, placement)
  if (!mask || !grid) return undefined
  const open = new Map<string, { run: Run; rows: number }>()
  const rectangles: { run: Run; rows: number }[] = []
  for (const run of mask.runs.filter(isUsable)) {
    const [row, column, length] = run
    const columns = `${column} ${length}`
    const above = open.get(columns)
    if (above && above.run[0] + above.rows === row) {
      above.rows += 1
      continue
    }
    const rectangle = { run, rows: 1 }
    open.set(columns, rectangle)
    rectangles.push(rectangle)
  }
  return rectangles.map(({ run, rows }) => writeRectangle(grid, run, rows)).join(' ') || undefined
}

/** One run of cells: how far along the guide each of them lies, and its whole rectangle. */
type RunProgress = { run: Run; values: number[]; first: number; last: number; rectangle: string }

type Reveal = {
  guide: readonly TracingPoint[]
  placement: string
  grid: Grid
  runs: Run[]
  project: ReturnType<typeof createProjector>
  /** The runs worked out so far, in their order. */
  known: RunProgress[]
}

/** Cells and guide never change, so each stroke is worked out once. */
const reveals = new WeakMap<AreaMask, Reveal>()

function getReveal(mask: AreaMask, guide: readonly TracingPoint[], grid: Grid): Reveal {
  const placement = Object.values(grid).join(' ')
  const held = reveals.get(mask)
  if (held?.guide === guide && held.placement === placement) return held
  const runs = mask.runs.filter(isUsable)
  const reveal = { guide, placement, grid, runs, project: createProjector(guide), known: [] }
  reveals.set(mask, reveal)
  return reveal
}

function workOutRuns({ grid, runs, project, known }: Reveal, until: number): void {
  for (const run of runs.slice(known.length, until)) {
    const [row, column, length] = run
    const y = grid.minY + (row + 0.5) * grid.cellHeight
    const values = Array.from(
      { length },
      (_, offset) => project(grid.minX + (column + offset + 0.5) * grid.cellWidth, y).progress,
    )
    const rectangle = writeRectangle(grid, run)
    known.push({ run, values, first: Math.min(...values), last: Math.max(...values), rectangle })
  }
}

function revealRun(
  { run, values, first, last, rectangle }: RunProgress,
  grid: Grid,
  reached: number,
): string[] {
  if (last <= reached) return [rectangle]
  if (first > reached) return []
  const [row, column, length] = run
  const rectangles: string[] = []
  let start = -1
  for (let offset = 0; offset <= length; offset += 1) {
    const isRevealed = offset < length && values[offset]! <= reached
    if (isRevealed && start < 0) start = offset
    if (!isRevealed && start >= 0) {
      rectangles.push(writeRectangle(grid, [row, column + start, offset - start]))
      start = -1
    }
  }
  return rectangles
}

/** The part of a stroke's area that a demonstration along the guide has reached. */
export function areaMaskToProjectedRevealSvgPath(
  mask: AreaMask | undefined,
  guide: readonly TracingPoint[],
  progress: number,
  placement: Placement,
): string | undefined {
  const grid = readGrid(mask, placement)
  if (!mask || !grid || guide.length < 2) return undefined
  const reveal = getReveal(mask, guide, grid)
  workOutRuns(reveal, reveal.runs.length)
  const reached = Math.min(1, Math.max(0, progress))
  return reveal.known.flatMap((run) => revealRun(run, grid, reached)).join(' ') || undefined
}

const RUNS_AT_ONCE = 60

/** The work of finding out how the areas of a letter are uncovered, cut into short steps. */
export function getAreaRevealSteps({ strokes, viewBox }: HangulTracingDefinition): (() => void)[] {
  return strokes.flatMap(({ areaMask, areaMaskRasterSize: rasterSize, points }) => {
    const grid = rasterSize ? readGrid(areaMask, { rasterSize, viewBox }) : null
    if (!areaMask || !grid) return []
    const reveal = getReveal(areaMask, points, grid)
    const count = Math.ceil(reveal.runs.length / RUNS_AT_ONCE)
    return Array.from({ length: count }, (_, i) => () => workOutRuns(reveal, (i + 1) * RUNS_AT_ONCE))
  })
}
