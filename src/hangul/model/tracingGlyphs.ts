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

const giyeok =
  'M 43 63 L 121 60.2 C 126 60 128.5 63 128 68 C 126 92 118 118 101 138 C 91 150 77 161 66 168.5 ' +
  'C 62 171 58 170 55.5 166 L 47 151.5 C 45 148 46 145 49 143 C 66 133 82 115 90 93.5 L 43 94 ' +
  'C 38.5 94 36 91 36 87 L 36 70 C 36 65.5 38 63.2 43 63 Z'
const nieun = shape([29, 58], [60, 58], [60, 131], [126, 131], [126, 162], [29, 162])
const digeut = `${bar(27, 64, 118, 93)} ${shape([27, 72], [57, 72], [57, 132], [126, 132], [126, 161], [27, 161])}`
const a = `${bar(136, 22, 165, 206)} ${bar(146, 113, 207, 143)}`

const viewBox = '0 0 220 220'

export const HANGUL_TRACING_GLYPHS: Readonly<Record<string, { path: string; viewBox: string }>> = {
  ga: { path: `${giyeok} ${a}`, viewBox },
  na: { path: `${nieun} ${a}`, viewBox },
  da: { path: `${digeut} ${a}`, viewBox },
}
