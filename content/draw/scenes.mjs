/**
 * Places, flat and without outlines so that the figures stand out before them. Each fills 1080 × 1920;
 * the upper 70 % may be covered by a head, signs stand above it.
 */
import { newId } from './ink.mjs'
import { letters } from './props.mjs'

export const rect = (x, y, width, height, colour, radius = 0, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${colour}" ${more}/>`
export const dot = (x, y, radius, colour, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}" ${more}/>`
export const form = (d, colour, more = '') => `<path d="${d}" fill="${colour}" ${more}/>`
export const fade = (x, y, width, height, ...colours) => {
  const id = newId()
  const stops = colours
    .map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`)
    .join('')
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops}</linearGradient>${rect(x, y, width, height, `url(#${id})`)}`
}
/** The same "random" numbers every time. */
export const dice = (seed) => () => {
  seed = (seed * 16807) % 2147483647
  return seed / 2147483647
}
export const skyline = (seed, base, height, colour, { width = 1080, lit, share = 0.5 } = {}) => {
  const next = dice(seed)
  let drawn = ''
  for (let x = -30; x < width; ) {
    const w = 80 + next() * 90
    const top = base - height * (0.4 + next() * 0.6)
    drawn += rect(x, top, w, base - top + 2, colour, 8)
    if (lit) {
      for (let wx = x + 18; wx < x + w - 24; wx += 30) {
        for (let wy = top + 24; wy < base - 26; wy += 40)
          if (next() < share) drawn += rect(wx, wy, 14, 20, lit, 3)
      }
    }
    x += w + 6
  }
  return drawn
}
export const tree = (x, y, size, colour = '#79c28f') =>
  `${rect(x - 8 * size, y - 90 * size, 16 * size, 92 * size, '#8a6a58', 6)}${dot(x, y - 150 * size, 74 * size, colour)}${dot(x - 46 * size, y - 112 * size, 50 * size, colour)}${dot(x + 48 * size, y - 114 * size, 52 * size, colour)}${dot(x - 22 * size, y - 172 * size, 26 * size, '#fff', 'opacity=".16"')}`
export const cloud = (x, y, size, opacity = 0.9) =>
  `<g opacity="${opacity}">${dot(x, y, 52 * size, '#fff')}${dot(x + 62 * size, y + 12 * size, 40 * size, '#fff')}${dot(x - 58 * size, y + 14 * size, 36 * size, '#fff')}${rect(x - 94 * size, y + 8 * size, 196 * size, 44 * size, '#fff', 22 * size)}</g>`
/** The tower on its hill, by which one knows the city. */
export const tower = (x, base, size, hill, colour) =>
  `${form(`M${x - 420 * size} ${base}Q${x - 120 * size} ${base - 240 * size} ${x} ${base - 246 * size}Q${x + 150 * size} ${base - 236 * size} ${x + 460 * size} ${base}Z`, hill)}
   ${rect(x - 9 * size, base - 470 * size, 18 * size, 240 * size, colour, 4)}${rect(x - 32 * size, base - 452 * size, 64 * size, 44 * size, colour, 12 * size)}${rect(x - 24 * size, base - 404 * size, 48 * size, 18 * size, colour, 8 * size)}${rect(x - 4 * size, base - 580 * size, 8 * size, 120 * size, colour, 3)}`
export const lamp = (x, length, shade = '#4f7d78') =>
  `${rect(x - 3, 0, 6, length, '#6b5348')}${form(`M${x - 74} ${length + 62}Q${x - 64} ${length} ${x} ${length}Q${x + 64} ${length} ${x + 74} ${length + 62}Z`, shade)}${dot(x, length + 70, 22, '#ffe3a0')}${dot(x, length + 90, 150, '#ffe3a0', 'opacity=".18"')}`

export const SCENES = {
  river: () =>
    `${fade(0, 0, 1080, 1100, '#a6e0fb', '#ffeede')}${dot(220, 300, 88, '#fff3b8')}${cloud(760, 300, 1.2)}${cloud(420, 470, 0.9, 0.75)}
     ${tower(780, 1064, 1, '#a9d6bd', '#8fa9c4')}${skyline(11, 1066, 260, '#c3d4ea')}${rect(0, 1060, 1080, 200, '#83cbe9')}${[0, 1, 2, 3, 4].map((i) => rect(90 + i * 210, 1110 + (i % 3) * 34, 120, 8, '#fff', 4, 'opacity=".45"')).join('')}
     ${form('M0 1236Q540 1180 1080 1246V1920H0Z', '#97d68f')}${form('M0 1420Q540 1330 1080 1440V1920H0Z', '#86c980')}${tree(110, 1300, 1.7)}${tree(980, 1280, 1.5, '#66b58b')}`,
  cafe: () =>
    `${fade(0, 0, 1080, 1920, '#fbe9d7', '#f1d3b8')}${rect(110, 250, 860, 750, '#9a6c52', 28)}<svg x="134" y="274" width="812" height="702" viewBox="0 0 812 702">${fade(0, 0, 812, 702, '#c3e9f8', '#fff3e2')}${skyline(5, 702, 420, '#dccfdd', { width: 812 })}${tree(170, 720, 1.4, '#97d3a4')}${tree(680, 720, 1.2, '#82c397')}</svg>
     ${rect(530, 274, 20, 702, '#9a6c52')}${rect(134, 610, 812, 16, '#9a6c52')}${lamp(250, 130)}${lamp(830, 190, '#d9755f')}${letters(540, 208, '카페 한강', 84, '#9a6c52')}
     ${rect(0, 1240, 1080, 680, '#d39b70')}${rect(0, 1240, 1080, 26, '#b57b55')}${rect(40, 1090, 160, 150, '#f7f1ea', 20)}${form('M60 1100Q20 930 112 956Q140 880 184 962Q240 970 190 1100Z', '#6db287')}`,
  night: () => {
    const next = dice(7)
    const stars = Array.from({ length: 44 }, () =>
      dot(next() * 1080, next() * 640, 2 + next() * 3, '#fff', 'opacity=".8"'),
    ).join('')
    return `${fade(0, 0, 1080, 1300, '#2c2760', '#7f4f9b', '#f3909c')}${stars}${dot(840, 250, 82, '#fff4d2')}${tower(300, 1150, 1, '#4a3f82', '#cfa9d6')}${skyline(3, 1240, 560, '#443a7e', { lit: '#ffe0a0', share: 0.35 })}
     ${rect(0, 1240, 1080, 680, '#423860')}${rect(0, 1240, 1080, 20, '#5f5287')}
     ${rect(30, 800, 350, 450, '#3fae88', 20)}${rect(52, 912, 306, 338, '#fff8dd', 10)}${letters(205, 886, '편의점', 72, '#fff')}${[0, 1, 2].map((r) => [0, 1, 2, 3, 4, 5].map((c) => rect(72 + c * 46, 940 + r * 100, 32, 62, ['#ff8f8f', '#ffd166', '#8ec5ff', '#b9e3c6'][(r + c) % 4], 7)).join('') + rect(64, 1006 + r * 100, 282, 8, '#d8cb9f')).join('')}
     ${rect(838, 700, 16, 550, '#2b2553', 6)}${rect(838, 700, 150, 16, '#2b2553', 6)}${dot(972, 736, 26, '#ffeab0')}${dot(972, 770, 170, '#ffeab0', 'opacity=".16"')}`
  },
  subway: () =>
    `${fade(0, 0, 1080, 1920, '#eaf1f7', '#cbd8e4')}${rect(0, 150, 1080, 150, '#3f7fc1')}${letters(540, 262, '서울역', 108, '#fff')}${dot(150, 225, 50, '#fff')}${letters(150, 246, '1', 58, '#3f7fc1')}
     ${rect(0, 420, 1080, 880, '#f5f8fb')}${[0, 1].map((i) => `${rect(70 + i * 500, 480, 440, 770, '#a9bccd', 24)}${rect(94 + i * 500, 520, 188, 480, '#d5ecf8', 16)}${rect(298 + i * 500, 520, 188, 480, '#d5ecf8', 16)}${rect(286 + i * 500, 480, 8, 770, '#8ba0b3')}${form(`M${110 + i * 500} 700L${200 + i * 500} 540H${240 + i * 500}L${110 + i * 500} 770Z`, '#fff', 'opacity=".5"')}`).join('')}
     ${rect(0, 1190, 1080, 60, '#3f7fc1')}${rect(0, 1300, 1080, 620, '#c2ccd6')}${rect(0, 1340, 1080, 54, '#ffd75e')}${Array.from({ length: 27 }, (_, i) => dot(20 + i * 40, 1367, 9, '#e3b437')).join('')}`,
  classroom: () =>
    `${fade(0, 0, 1080, 1920, '#fdf3df', '#f6e0c3')}${rect(90, 170, 900, 620, '#a8795b', 24)}${rect(116, 196, 848, 568, '#4f8f7c', 12)}${letters(540, 330, '안녕하세요', 104, '#f4fff8')}${rect(220, 380, 640, 6, '#cfeadf', 3)}${letters(330, 520, '가', 92, '#ffe08a')}${letters(540, 520, '나', 92, '#ffb8b8')}${letters(750, 520, '다', 92, '#bfe3ff')}
     ${rect(0, 1180, 1080, 740, '#dba878')}${rect(0, 1180, 1080, 24, '#bd8759')}${rect(60, 960, 170, 220, '#ff8f8f', 12)}${rect(90, 930, 150, 250, '#6fb7e0', 12)}${rect(860, 980, 140, 200, '#ffd166', 12)}`,
  market: () =>
    `${fade(0, 0, 1080, 1920, '#ffe3c4', '#ffd0b4')}${rect(0, 330, 1080, 860, '#c98d68')}${Array.from({ length: 9 }, (_, i) => form(`M${i * 120} 300H${i * 120 + 120}V430A60 60 0 0 1 ${i * 120} 430Z`, i % 2 ? '#fff7ea' : '#ff7b72')).join('')}${rect(0, 240, 1080, 76, '#8f5d47')}${letters(540, 300, '시장', 70, '#fff1d6')}
     ${[0, 1, 2].map((i) => `${rect(50 + i * 340, 960, 300, 230, '#a56b4b', 14)}${Array.from({ length: 8 }, (_, k) => dot(90 + i * 340 + (k % 4) * 72, 960 - Math.floor(k / 4) * 46, 38, ['#ff6f61', '#ffb347', '#8fcf6a'][i])).join('')}`).join('')}${rect(0, 1190, 1080, 730, '#d9b295')}`,
}
