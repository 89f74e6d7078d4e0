/**
 * Writes the stroke masks that the letters of the library are traced with:
 *   npx tsx content/strokes/buildStrokes.mts [sheet.svg]
 * With a file name it also draws every letter with its strokes numbered: look at that sheet after each
 * change.
 */
import { writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { CONSONANTS, type Letter, type Point, VOWELS } from './letters.mts'

const BOX = 220
const RASTER = 760
const CELL = BOX / RASTER
/** The learner's line is this much wider than the stroke, so that it fills it. */
const INK = 1.35
/** Keeps a line that begins at another stroke clear of that stroke's area. */
const CLEARANCE = 1.5
const round = (value: number, digits: number) => Number(value.toFixed(digits))

function distanceToLine([x, y]: Point, line: readonly Point[]): number {
  let nearest = Number.POSITIVE_INFINITY
  for (let i = 1; i < line.length; i += 1) {
    const [ax, ay] = line[i - 1]!
    const [bx, by] = line[i]!
    const [dx, dy] = [bx - ax, by - ay]
    const t = Math.min(1, Math.max(0, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy)))
    nearest = Math.min(nearest, Math.hypot(x - ax - t * dx, y - ay - t * dy))
  }
  return nearest
}

/** For every cell of the raster the number of the stroke that owns it; 0 for none. */
function paint({ strokes, thickness }: Letter): Uint8Array {
  const owners = new Uint8Array(RASTER * RASTER)
  const numbers = strokes.map((_, index) => index)
  const inOrder = [...numbers.filter((n) => !strokes[n]!.joins), ...numbers.filter((n) => strokes[n]!.joins)]
  for (const number of inOrder) {
    const line = strokes[number]!.edge ?? strokes[number]!.line
    const xs = line.map(([x]) => x)
    const ys = line.map(([, y]) => y)
    const firstRow = Math.floor((Math.min(...ys) - thickness) / CELL)
    const lastRow = Math.ceil((Math.max(...ys) + thickness) / CELL)
    const firstColumn = Math.floor((Math.min(...xs) - thickness) / CELL)
    const lastColumn = Math.ceil((Math.max(...xs) + thickness) / CELL)
    for (let row = firstRow; row <= lastRow; row += 1) {
      for (let column = firstColumn; column <= lastColumn; column += 1) {
        const cell = row * RASTER + column
        if (owners[cell]) continue
        const centre: Point = [(column + 0.5) * CELL, (row + 0.5) * CELL]
        if (distanceToLine(centre, line) <= thickness / 2) owners[cell] = number + 1
      }
    }
  }
  return owners
}

type Run = [row: number, column: number, length: number]

function runsOf(owners: Uint8Array, owner: number): Run[] {
  const runs: Run[] = []
  for (let row = 0; row < RASTER; row += 1) {
    let start = -1
    for (let column = 0; column <= RASTER; column += 1) {
      const isOwn = column < RASTER && owners[row * RASTER + column] === owner
      if (isOwn && start < 0) start = column
      if (!isOwn && start >= 0) {
        runs.push([row, start, column - start])
        start = -1
      }
    }
  }
  return runs
}

/** The part of a line that lies in its own area, clear of the strokes it meets at its ends. */
function trim(line: readonly Point[], isOwn: (point: Point) => boolean): Point[] {
  const result = [...line]
  for (const end of ['start', 'end'] as const) {
    if (end === 'end') result.reverse()
    let wasForeign = false
    while (result.length > 1 && !isOwn(result[0]!)) {
      wasForeign = true
      const [ax, ay] = result[0]!
      const [bx, by] = result[1]!
      const length = Math.hypot(bx - ax, by - ay)
      const step = CELL / 2
      if (length <= step) result.shift()
      else result[0] = [ax + ((bx - ax) / length) * step, ay + ((by - ay) / length) * step]
    }
    if (wasForeign) {
      const [ax, ay] = result[0]!
      const [bx, by] = result[1]!
      const length = Math.hypot(bx - ax, by - ay)
      const t = Math.min(0.5, CLEARANCE / length)
      result[0] = [ax + (bx - ax) * t, ay + (by - ay) * t]
    }
    if (end === 'end') result.reverse()
  }
  return result
}

function buildClass(letter: Letter) {
  const owners = paint(letter)
  const masks = letter.strokes.map((_, index) => runsOf(owners, index + 1))
  const runs = masks.flat()
  const firstColumn = Math.min(...runs.map(([, column]) => column))
  const lastColumn = Math.max(...runs.map(([, column, length]) => column + length - 1))
  const firstRow = Math.min(...runs.map(([row]) => row))
  const lastRow = Math.max(...runs.map(([row]) => row))
  const gb = {
    x: round(firstColumn * CELL, 1),
    y: round(firstRow * CELL, 1),
    width: round((lastColumn - firstColumn) * CELL, 1),
    height: round((lastRow - firstRow) * CELL, 1),
  }
  const w = round((letter.thickness * INK) / (1.18 * Math.min(gb.width, gb.height)), 2)
  const s = letter.strokes.map(({ line }, index) => {
    const isOwn = ([x, y]: Point) =>
      owners[Math.floor(y / CELL) * RASTER + Math.floor(x / CELL)] === index + 1
    const points = trim(line, isOwn)
    return {
      i: `stroke-${index + 1}`,
      l: `${index + 1}획`,
      o: index + 1,
      p: points.map(([x, y]) => ({ x: (x - gb.x) / gb.width, y: (y - gb.y) / gb.height })),
      w,
      sw: points.slice(1).map(() => w),
      a: { format: 'rle-alpha-v1', runs: masks[index] },
    }
  })
  return { gb, s }
}

type Class = ReturnType<typeof buildClass>

const COLOURS = ['#ff6767', '#4c7dff', '#1fc38a', '#f7a52e', '#9a6bff', '#e34fa0', '#2aa9c9', '#8a6d3b']

function drawClass(name: string, { gb, s }: Class): string {
  const strokes = s.map((stroke, index) => {
    const colour = COLOURS[index % COLOURS.length]
    const area = stroke.a
      .runs!.map(([row, column, length]) => `M${column} ${row}h${length}v1h${-length}z`)
      .join('')
    const points = stroke.p.map(({ x, y }) => [gb.x + x * gb.width, gb.y + y * gb.height] as const)
    const [x, y] = points[0]!
    return [
      `<path d="${area}" fill="${colour}" opacity=".45" transform="scale(${CELL})"/>`,
      `<polyline points="${points.map((point) => point.map((value) => round(value, 1)).join()).join(' ')}" fill="none" stroke="#222" stroke-width="1.6" marker-end="url(#tip)"/>`,
      `<circle cx="${round(x, 1)}" cy="${round(y, 1)}" r="7" fill="${colour}" stroke="#fff"/>`,
      `<text x="${round(x, 1)}" y="${round(y + 3.6, 1)}" font-size="10" font-weight="700" fill="#fff" text-anchor="middle">${index + 1}</text>`,
    ].join('')
  })
  return `<rect width="${BOX}" height="${BOX}" fill="#fff" stroke="#ddd"/><text x="8" y="20" font-size="15">${name}</text>${strokes.join('')}`
}

const classes: Record<string, Class> = {}
for (const [letter, strokes] of Object.entries(CONSONANTS))
  classes[`standalone:initial:${letter}`] = buildClass(strokes)
for (const [letter, strokes] of Object.entries(VOWELS))
  classes[`standalone:medial:${letter}`] = buildClass(strokes)

const payload = { version: 2, kind: 'hangul-vector-mask-delta', rasterSize: RASTER, classes }
const target = fileURLToPath(new URL('../../src/hangul/data/hangulVectorMasks.json', import.meta.url))
writeFileSync(target, `${JSON.stringify(payload)}\n`)
console.log(`${Object.keys(classes).length} letters written`)

const sheet = process.argv[2]
if (sheet) writeFileSync(sheet, drawSheet())

function drawSheet(): string {
  const columns = 8
  const cells = Object.entries(classes).map(([id, entry], index) => {
    const [x, y] = [(index % columns) * BOX, Math.floor(index / columns) * BOX]
    return `<g transform="translate(${x} ${y})">${drawClass(id.split(':')[2]!, entry)}</g>`
  })
  const [width, height] = [columns * BOX, Math.ceil(cells.length / columns) * BOX]
  const tip =
    '<defs><marker id="tip" viewBox="0 0 8 8" refX="6" refY="4" markerWidth="5" markerHeight="5" orient="auto"><path d="M0 0L8 4L0 8z" fill="#222"/></marker></defs>'
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" font-family="sans-serif">${tip}${cells.join('')}</svg>\n`
}
