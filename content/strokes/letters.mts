/**
 * How each letter is written: its strokes in Korean order and direction, as centre lines in a box of
 * 220 × 220. Where two strokes meet, the earlier one owns the common area unless it is marked `joins`:
 * a stroke that joins leaves the area to the one it runs into or comes out of.
 */

export type Point = readonly [x: number, y: number]
/** `edge` is a finer line for the area of a round stroke: the finger needs few corners, the eye many. */
export type Stroke = { line: Point[]; edge?: Point[]; joins?: boolean }
export type Letter = { thickness: number; strokes: Stroke[] }

const line = (...points: Point[]): Stroke => ({ line: points })
const joining = (...points: Point[]): Stroke => ({ line: points, joins: true })

/** A slightly bent line from `from` to `to`, pulled towards `pull`. */
function bend(from: Point, pull: Point, to: Point, steps = 10): Point[] {
  return Array.from({ length: steps + 1 }, (_, step) => {
    const t = step / steps
    const at = (axis: 0 | 1) => (1 - t) ** 2 * from[axis] + 2 * t * (1 - t) * pull[axis] + t ** 2 * to[axis]
    return [at(0), at(1)] as const
  })
}

/** Written against the clock from the top. */
function circle(x: number, y: number, radius: number): Stroke {
  const around = (steps: number) =>
    Array.from({ length: steps + 1 }, (_, step) => {
      const angle = (step / steps) * 2 * Math.PI
      return [x - radius * Math.sin(angle), y - radius * Math.cos(angle)] as const
    })
  return { line: around(22), edge: around(120) }
}

type Box = { left: number; right: number; top: number; bottom: number }
const middle = ({ top, bottom }: Box) => (top + bottom) / 2

const giyeok = ({ left, right, top, bottom }: Box) => [line([left, top], [right, top], [right, bottom])]

const digeut = ({ left, right, top, bottom }: Box) => [
  line([left, top], [right, top]),
  line([left, top], [left, bottom], [right + 2, bottom]),
]

const bieup = (box: Box) => {
  const { left, right, top, bottom } = box
  return [
    line([left, top], [left, bottom]),
    line([right, top], [right, bottom]),
    line([left, middle(box)], [right, middle(box)]),
    line([left, bottom], [right, bottom]),
  ]
}

const siot = ({ left, right, top, bottom }: Box) => {
  const apex = left + (right - left) * 0.52
  const fork = top + (bottom - top) * 0.36
  return [
    line(...bend([apex, top], [apex - 2, top + (bottom - top) * 0.62], [left, bottom])),
    line(...bend([apex - 4, fork], [apex + 8, bottom - (bottom - top) * 0.28], [right, bottom])),
  ]
}

/** The bar turns back into the left leg without lifting the pen. */
const jieut = ({ left, right, top, bottom }: Box) => {
  const width = right - left
  const height = bottom - top
  const leg = bend([right - width * 0.08, top], [right - width * 0.3, top + height * 0.62], [left, bottom])
  return [
    line([left + width * 0.04, top], ...leg),
    line(...bend(leg[5]!, [left + width * 0.72, top + height * 0.8], [right, bottom])),
  ]
}

const wide: Box = { left: 52, right: 168, top: 54, bottom: 166 }
const leftHalf: Box = { left: 33, right: 94, top: 60, bottom: 160 }
const rightHalf: Box = { left: 126, right: 187, top: 60, bottom: 160 }
const twice = (write: (box: Box) => Stroke[]) => [...write(leftHalf), ...write(rightHalf)]

const vertical = (x: number, top = 34, bottom = 186) => line([x, top], [x, bottom])

export const CONSONANTS: Record<string, Letter> = {
  ㄱ: { thickness: 22, strokes: giyeok(wide) },
  ㄲ: { thickness: 16, strokes: twice(giyeok) },
  ㄴ: { thickness: 22, strokes: [line([54, 52], [54, 164], [170, 164])] },
  ㄷ: { thickness: 22, strokes: digeut(wide) },
  ㄸ: { thickness: 16, strokes: twice(digeut) },
  ㄹ: {
    thickness: 21,
    strokes: [
      line([54, 50], [164, 50], [164, 110]),
      line([54, 110], [164, 110]),
      line([54, 110], [54, 170], [170, 170]),
    ],
  },
  ㅁ: {
    thickness: 22,
    strokes: [line([54, 54], [54, 166]), line([54, 54], [166, 54], [166, 166]), line([54, 166], [166, 166])],
  },
  ㅂ: { thickness: 22, strokes: bieup({ left: 54, right: 166, top: 46, bottom: 168 }) },
  ㅃ: {
    thickness: 15,
    strokes: [
      ...bieup({ left: 34, right: 90, top: 54, bottom: 162 }),
      ...bieup({ left: 130, right: 186, top: 54, bottom: 162 }),
    ],
  },
  ㅅ: { thickness: 22, strokes: siot({ left: 42, right: 178, top: 46, bottom: 168 }) },
  ㅆ: {
    thickness: 16,
    strokes: [
      ...siot({ left: 28, right: 102, top: 56, bottom: 162 }),
      ...siot({ left: 118, right: 192, top: 56, bottom: 162 }),
    ],
  },
  ㅇ: { thickness: 22, strokes: [circle(110, 110, 56)] },
  ㅈ: { thickness: 22, strokes: jieut({ left: 42, right: 178, top: 54, bottom: 168 }) },
  ㅉ: {
    thickness: 15,
    strokes: [
      ...jieut({ left: 26, right: 102, top: 62, bottom: 160 }),
      ...jieut({ left: 118, right: 194, top: 62, bottom: 160 }),
    ],
  },
  ㅊ: {
    thickness: 20,
    strokes: [line([90, 42], [130, 42]), ...jieut({ left: 42, right: 178, top: 78, bottom: 176 })],
  },
  ㅋ: {
    thickness: 22,
    strokes: [line([52, 54], [166, 54], [166, 168]), joining([52, 110], [166, 110])],
  },
  ㅌ: {
    thickness: 21,
    strokes: [
      line([54, 50], [166, 50]),
      joining([54, 110], [162, 110]),
      line([54, 50], [54, 170], [170, 170]),
    ],
  },
  ㅍ: {
    thickness: 21,
    strokes: [
      line([42, 54], [178, 54]),
      joining([82, 54], [82, 166]),
      joining([138, 54], [138, 166]),
      line([38, 166], [182, 166]),
    ],
  },
  ㅎ: {
    thickness: 19,
    strokes: [line([90, 36], [130, 36]), line([42, 70], [178, 70]), circle(110, 139, 39)],
  },
}

export const VOWELS: Record<string, Letter> = {
  ㅏ: { thickness: 21, strokes: [vertical(90), line([90, 108], [150, 108])] },
  ㅐ: {
    thickness: 20,
    strokes: [vertical(80, 42, 178), joining([80, 108], [140, 108]), vertical(140)],
  },
  ㅑ: {
    thickness: 21,
    strokes: [vertical(90), line([90, 86], [150, 86]), line([90, 132], [150, 132])],
  },
  ㅒ: {
    thickness: 20,
    strokes: [
      vertical(80, 42, 178),
      joining([80, 88], [140, 88]),
      joining([80, 130], [140, 130]),
      vertical(140),
    ],
  },
  ㅓ: { thickness: 21, strokes: [joining([70, 108], [130, 108]), vertical(130)] },
  ㅔ: {
    thickness: 19,
    strokes: [joining([56, 108], [112, 108]), vertical(112, 42, 178), vertical(158)],
  },
  ㅕ: {
    thickness: 21,
    strokes: [joining([70, 86], [130, 86]), joining([70, 132], [130, 132]), vertical(130)],
  },
  ㅖ: {
    thickness: 19,
    strokes: [
      joining([56, 88], [112, 88]),
      joining([56, 130], [112, 130]),
      vertical(112, 42, 178),
      vertical(158),
    ],
  },
  ㅗ: { thickness: 21, strokes: [joining([110, 68], [110, 140]), line([36, 140], [184, 140])] },
  ㅘ: {
    thickness: 18,
    strokes: [
      joining([74, 74], [74, 138]),
      line([30, 138], [114, 138]),
      vertical(140),
      line([140, 104], [188, 104]),
    ],
  },
  ㅙ: {
    thickness: 15,
    strokes: [
      joining([60, 76], [60, 136]),
      line([27, 136], [93, 136]),
      vertical(116, 42, 178),
      joining([116, 104], [166, 104]),
      vertical(166),
    ],
  },
  ㅚ: {
    thickness: 18,
    strokes: [joining([82, 74], [82, 138]), line([34, 138], [130, 138]), vertical(160)],
  },
  ㅛ: {
    thickness: 21,
    strokes: [joining([84, 68], [84, 140]), joining([136, 68], [136, 140]), line([36, 140], [184, 140])],
  },
  ㅜ: { thickness: 21, strokes: [line([36, 82], [184, 82]), line([110, 82], [110, 156])] },
  ㅝ: {
    thickness: 17,
    strokes: [
      line([28, 84], [122, 84]),
      line([66, 84], [66, 164]),
      joining([94, 124], [150, 124]),
      vertical(150),
    ],
  },
  ㅞ: {
    thickness: 14,
    strokes: [
      line([24, 84], [108, 84]),
      line([56, 84], [56, 160]),
      joining([82, 122], [130, 122]),
      vertical(130, 42, 178),
      vertical(170),
    ],
  },
  ㅟ: {
    thickness: 18,
    strokes: [line([32, 84], [132, 84]), line([82, 84], [82, 164]), vertical(162)],
  },
  ㅠ: {
    thickness: 21,
    strokes: [line([36, 82], [184, 82]), line([84, 82], [84, 156]), line([136, 82], [136, 156])],
  },
  ㅡ: { thickness: 22, strokes: [line([36, 110], [184, 110])] },
  ㅢ: { thickness: 18, strokes: [line([32, 136], [132, 136]), vertical(162)] },
  ㅣ: { thickness: 22, strokes: [vertical(110)] },
}
