import type { TracingPoint } from '../types'

/** The outlines of the syllables that are traced as a whole, drawn as shapes with softened corners. */

type Corner = readonly [x: number, y: number]

const CORNER_RADIUS = 7

const towards = ([ax, ay]: Corner, [bx, by]: Corner): TracingPoint => {
  const share = Math.min(0.5, CORNER_RADIUS / Math.hypot(bx - ax, by - ay))
  return { x: ax + (bx - ax) * share, y: ay + (by - ay) * share }
}

function shape(...corners: Corner[]): string {
  const write = (...numbers: number[]) => numbers.map((value) => value.toFixed(1)).join(' ')
  const parts = corners.map((corner, index) => {
    const before = towards(corner, corners.at(index - 1)!)
    const after = towards(corner, corners[(index + 1) % corners.length]!)
    const [x, y] = corner
    return `${index === 0 ? 'M' : 'L'} ${write(before.x, before.y)} C ${write(x, y, x, y, after.x, after.y)}`
  })
  return `${parts.join(' ')} Z`
}

const bar = (left: number, top: number, right: number, bottom: number) =>
  shape([left, top], [right, top], [right, bottom], [left, bottom])

const giyeok = shape(
  [36, 63],
  [128, 60],
  [122, 96],
  [106, 132],
  [84, 156],
  [60, 172],
  [44, 146],
  [64, 132],
  [82, 112],
  [90, 92],
  [36, 94],
)
const nieun = shape([29, 58], [60, 58], [60, 131], [126, 131], [126, 162], [29, 162])
const digeut = `${bar(27, 64, 118, 93)} ${shape([27, 72], [57, 72], [57, 132], [126, 132], [126, 161], [27, 161])}`
const a = `${bar(134, 22, 164, 206)} ${bar(146, 113, 207, 143)}`

const viewBox = '0 0 220 220'

export const HANGUL_TRACING_GLYPHS: Readonly<Record<string, { path: string; viewBox: string }>> = {
  ga: { path: `${giyeok} ${a}`, viewBox },
  na: { path: `${nieun} ${a}`, viewBox },
  da: { path: `${digeut} ${a}`, viewBox },
}
