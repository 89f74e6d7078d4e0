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

/** How far along the guide each cell of a mask lies, run after run. Worked out once for a stroke. */
type CellProgress = { guide: readonly TracingPoint[]; placement: string; values: Float64Array }
const cellProgress = new WeakMap<AreaMask, CellProgress>()

function getCellProgress(
  mask: AreaMask,
  runs: Run[],
  guide: readonly TracingPoint[],
  grid: Grid,
): Float64Array {
  const placement = Object.values(grid).join(' ')
  const known = cellProgress.get(mask)
  if (known?.guide === guide && known.placement === placement) return known.values
  const project = createProjector(guide)
  const values = new Float64Array(runs.reduce((count, [, , length]) => count + length, 0))
  let cell = 0
  for (const [row, column, length] of runs) {
    const y = grid.minY + (row + 0.5) * grid.cellHeight
    for (let offset = 0; offset < length; offset += 1) {
      values[cell] = project(grid.minX + (column + offset + 0.5) * grid.cellWidth, y).progress
      cell += 1
    }
  }
  cellProgress.set(mask, { guide, placement, values })
  return values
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
  const runs = mask.runs.filter(isUsable)
  const values = getCellProgress(mask, runs, guide, grid)
  const reached = Math.min(1, Math.max(0, progress))
  const rectangles: string[] = []
  let cell = 0
  for (const [row, column, length] of runs) {
    let start = -1
    for (let offset = 0; offset <= length; offset += 1) {
      const isRevealed = offset < length && values[cell + offset]! <= reached
      if (isRevealed && start < 0) start = offset
      if (!isRevealed && start >= 0) {
        rectangles.push(writeRectangle(grid, [row, column + start, offset - start]))
        start = -1
      }
    }
    cell += length
  }
  return rectangles.join(' ') || undefined
}

/**
 * Works out ahead how the areas of a letter are uncovered, one stroke at a time: in the middle of a
 * demonstration it would be seen. Returns the way to stop.
 */
export function prepareAreaReveal({ strokes, viewBox }: HangulTracingDefinition): () => void {
  const timers = strokes.flatMap(({ areaMask, areaMaskRasterSize: rasterSize, points }, index) =>
    areaMask && rasterSize
      ? setTimeout(
          () => areaMaskToProjectedRevealSvgPath(areaMask, points, 0, { rasterSize, viewBox }),
          index * 30,
        )
      : [],
  )
  return () => timers.forEach(clearTimeout)
}
