import { dot, form, rect } from './scenes.mjs'

const star = (x, y, r, colour, turn = 0) => {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * Math.PI) / 5 + (turn * Math.PI) / 180
    const reach = i % 2 ? r * 0.4 : r
    return `${(x + Math.sin(angle) * reach).toFixed(1)} ${(y - Math.cos(angle) * reach).toFixed(1)}`
  })
  return form(`M${points.join('L')}Z`, colour)
}
const across = (...colours) =>
  colours
    .map((colour, i) => rect(0, (i * 200) / colours.length, 300, 200 / colours.length + 0.5, colour))
    .join('')
const upright = (...colours) =>
  colours
    .map((colour, i) => rect((i * 300) / colours.length, 0, 300 / colours.length + 0.5, 200, colour))
    .join('')
const bars = (x, y, turn, broken) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})">${[0, 1, 2].map((i) => (broken[i] ? rect(-25, -18 + i * 13, 23, 9, '#1d1d1f') + rect(2, -18 + i * 13, 23, 9, '#1d1d1f') : rect(-25, -18 + i * 13, 50, 9, '#1d1d1f'))).join('')}</g>`

/** Flags on 300 × 200, by language (and the United States for a word). */
export const FLAGS = {
  ko: `${rect(0, 0, 300, 200, '#fff')}<g transform="translate(150 100) rotate(33.7)">${dot(0, 0, 50, '#cd2e3a')}${form('M-50 0A50 50 0 0 0 50 0A25 25 0 0 0 0 0A25 25 0 0 1-50 0Z', '#0f64cd')}</g>${bars(64, 43, -56.3, [0, 0, 0])}${bars(236, 157, -56.3, [1, 1, 1])}${bars(236, 43, 56.3, [1, 0, 1])}${bars(64, 157, 56.3, [0, 1, 0])}`,
  ja: rect(0, 0, 300, 200, '#fff') + dot(150, 100, 60, '#d0112b'),
  zh:
    rect(0, 0, 300, 200, '#de2910') +
    star(50, 50, 30, '#ffde00') +
    [
      [100, 20],
      [120, 40],
      [120, 70],
      [100, 90],
    ]
      .map(([x, y], i) => star(x, y, 10, '#ffde00', 20 * i))
      .join(''),
  es:
    rect(0, 0, 300, 200, '#c60b1e') +
    rect(0, 50, 300, 100, '#ffc400') +
    rect(70, 78, 34, 44, '#c60b1e', 8) +
    rect(79, 86, 16, 26, '#ffe08a', 4),
  fr: upright('#1f3f97', '#fff', '#ee2436'),
  de: across('#1d1d1f', '#dd1f1f', '#ffce00'),
  pt:
    rect(0, 0, 300, 200, '#1f9b4a') +
    form('M150 20L275 100L150 180L25 100Z', '#ffdf00') +
    dot(150, 100, 42, '#14397d') +
    '<path d="M110 92Q154 84 190 114" fill="none" stroke="#fff" stroke-width="8"/>',
  it: upright('#1f9b4a', '#fff', '#d62a38'),
  ru: across('#fff', '#1f4fb3', '#d62a1f'),
  us:
    Array.from({ length: 13 }, (_, i) =>
      rect(0, (i * 200) / 13, 300, 200 / 13 + 0.5, i % 2 ? '#fff' : '#c8233c'),
    ).join('') +
    rect(0, 0, 124, (200 * 7) / 13, '#2d3d78') +
    Array.from({ length: 18 }, (_, i) =>
      star(14 + (i % 6) * 19.4, 18 + Math.floor(i / 6) * 34, 7, '#fff'),
    ).join(''),
}
