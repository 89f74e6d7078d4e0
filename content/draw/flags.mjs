import { dot, form, rect } from './scenes.mjs'

const star = (x, y, r, colour) => {
  const points = Array.from({ length: 10 }, (_, i) => {
    const angle = (i * Math.PI) / 5
    const reach = i % 2 ? r * 0.4 : r
    return `${(x + Math.sin(angle) * reach).toFixed(1)} ${(y - Math.cos(angle) * reach).toFixed(1)}`
  })
  return form(`M${points.join('L')}Z`, colour)
}
const upright = (...colours) =>
  colours
    .map((colour, i) => rect((i * 300) / colours.length, 0, 300 / colours.length + 0.5, 200, colour))
    .join('')

/** Flags on 300 × 200, for the words that name a country. */
export const FLAGS = {
  ja: rect(0, 0, 300, 200, '#fff') + dot(150, 100, 60, '#d0112b'),
  fr: upright('#1f3f97', '#fff', '#ee2436'),
  us:
    Array.from({ length: 13 }, (_, i) =>
      rect(0, (i * 200) / 13, 300, 200 / 13 + 0.5, i % 2 ? '#fff' : '#c8233c'),
    ).join('') +
    rect(0, 0, 124, (200 * 7) / 13, '#2d3d78') +
    Array.from({ length: 18 }, (_, i) =>
      star(14 + (i % 6) * 19.4, 18 + Math.floor(i / 6) * 34, 7, '#fff'),
    ).join(''),
}
