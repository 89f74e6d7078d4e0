import { figure } from './figure.mjs'
import { INK, newId, place } from './ink.mjs'
import { heart, letters, sparkle } from './props.mjs'
import { cloud, dot, fade, form, rect, skyline, tower, tree } from './scenes.mjs'

/** `x`, `y` is the middle of the figure's head. */
export const person = (key, x, y, size, mood) =>
  place(x - 500 * size, y - 412 * size, size, figure(key, mood))

/** A speech bubble around `x`, `y`; its tail points down to the left, or with `tail` -1 to the right. */
export const bubble = (x, y, text, { size = 1, tail = 1, colour = '#fff', ink = INK } = {}) => {
  const half = (text.length * 56 + 70) / 2
  const d = `M${44 - half}-58H${half - 44}A52 52 0 0 1 ${half - 44} 46H22Q4 78-30 86Q-12 66-14 46H${44 - half}A52 52 0 0 1 ${44 - half}-58Z`
  return place(
    x,
    y,
    size,
    `<path d="${d}" transform="scale(${tail} 1)" fill="${colour}" stroke="${INK}" stroke-width="8" stroke-linejoin="round"/>${letters(0, 17, text, 62, ink)}`,
  )
}

/** The cast by the river, running out at both sides. */
export function landing() {
  const id = newId()
  const ground = 'M0 470Q784 250 1568 470V1200Q784 1350 0 1200Z'
  return `<clipPath id="${id}g"><path d="${ground}"/></clipPath><clipPath id="${id}p"><path d="M0 0H1568V1200Q784 1350 0 1200Z"/></clipPath>
    <g clip-path="url(#${id}g)">${fade(0, 240, 1568, 700, '#ffd3d3', '#fff0e0')}${dot(1230, 470, 60, '#fff6cf')}${cloud(300, 500, 0.9, 0.8)}${tower(784, 800, 0.86, '#f6c3bb', '#d99aa4')}${skyline(21, 810, 240, '#f4cfca', { width: 1568 })}
      ${rect(0, 800, 1568, 600, '#a8dcbc')}${tree(130, 860, 1.5, '#8fcea6')}${tree(1450, 860, 1.6, '#84c79e')}</g>
    <g clip-path="url(#${id}p)">
      ${person('hyunjun', 235, 600, 0.6, { mouth: 'smile' })}${person('haneul', 605, 520, 0.6, { eyes: 'joy', mouth: 'smile' })}${person('siyun', 968, 520, 0.6, { mouth: 'calm' })}${person('yuna', 1330, 600, 0.6, { eyes: 'wink', mouth: 'grin' })}
      ${person('taeo', -4, 850, 0.72, { mouth: 'calm' })}${person('jia', 1572, 850, 0.72, { mouth: 'smile' })}
      ${person('min_ji', 408, 850, 0.76, { mouth: 'laugh', brows: 'glad', left: ['greet', 'open'] })}${person('rovizura', 1160, 850, 0.76, { mouth: 'smile', right: ['greet', 'thumb'] })}
      ${person('do_min', 784, 870, 0.84, { mouth: 'laugh', brows: 'glad' })}</g>
    ${bubble(360, 190, '안녕!', { colour: '#ff6767', ink: '#fff' })}${bubble(812, 96, '반가워요!', { tail: -1 })}${bubble(1260, 186, '같이 가요', { tail: -1, colour: '#ffd75e' })}${heart(1030, 236, 0.62, 12)}${sparkle(560, 236, 0.8)}${sparkle(96, 330, 0.7)}${sparkle(1490, 330, 0.8)}`
}

/** The whole cast in three rows on clear ground. */
export const everyone = () =>
  `${person('siyun', 300, 330, 0.58)}${person('haneul', 640, 290, 0.58, { eyes: 'joy', mouth: 'smile' })}${person('taeo', 980, 330, 0.58)}
   ${person('hyunjun', 196, 640, 0.62, { mouth: 'smile' })}${person('seoyeon', 484, 620, 0.62, { mouth: 'smile' })}${person('yuna', 796, 620, 0.62, { eyes: 'wink', mouth: 'grin' })}${person('jia', 1084, 640, 0.62, { mouth: 'smile' })}
   ${person('min_ji', 330, 1040, 0.78, { brows: 'glad', mouth: 'laugh', left: ['greet', 'open'] })}${person('rovizura', 950, 1040, 0.78, { mouth: 'smile', right: ['greet', 'thumb'] })}${person('do_min', 640, 1110, 0.86, { brows: 'glad', mouth: 'laugh' })}`

/** A road that parts, and one who has to choose. */
export const storyChoice = () =>
  `${fade(0, 0, 1080, 720, '#bfe8fb', '#fff3e2')}${dot(900, 120, 52, '#fff3b8')}${cloud(180, 120, 0.8)}${cloud(650, 90, 0.6, 0.7)}${tower(540, 392, 0.5, '#b4dcc3', '#9db3c9')}${form('M0 380Q540 300 1080 380V720H0Z', '#9bd894')}
   ${form('M430 720C450 600 440 540 330 470C270 430 200 400 120 384L190 372C300 390 420 430 540 500C660 430 780 390 890 372L960 384C880 400 810 430 750 470C640 540 630 600 650 720Z', '#fbe6c6')}
   ${tree(70, 400, 0.8)}${tree(1010, 400, 0.8, '#6cbb8f')}${bubble(206, 236, '네!', { size: 0.8, colour: '#ff6767', ink: '#fff' })}${bubble(874, 236, '글쎄요', { size: 0.8, tail: -1, colour: '#ffd75e' })}
   ${place(540 - 250, 330, 0.5, figure('do_min', { brows: 'worried', mouth: 'calm', right: ['greet', 'point'] }))}`

/** Two who talk, one waves. */
export const roleplay = () =>
  `${person('min_ji', 330, 560, 0.66, { mouth: 'laugh', brows: 'glad', left: ['greet', 'open'] })}${person('do_min', 690, 580, 0.66, { mouth: 'smile' })}${bubble(300, 130, '안녕!', { size: 1.3, colour: '#ff6767', ink: '#fff' })}${bubble(740, 170, '네!', { size: 1.3, tail: -1 })}`
