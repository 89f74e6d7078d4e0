import { fill, INK, outline, place, solid, stroke } from './ink.mjs'

export const sparkle = (x, y, size) =>
  place(x, y, size, fill('M0-50Q7-7 50 0Q7 7 0 50Q-7 7-50 0Q-7-7 0-50Z', '#ffc93c'))
export const star = (x, y, size, turn = 0) =>
  place(
    x,
    y,
    size,
    solid(outline('M0-50L14.5-19L48-15.5L23 8.5L30 42L0 25.5L-30 42L-23 8.5L-48-15.5L-14.5-19Z'), '#ffd34d', {
      line: 8 / size,
      depth: 8,
    }),
    turn,
  )
export const heart = (x, y, size, turn = 0) =>
  place(
    x,
    y,
    size,
    solid(outline('M0 42C-66-4-48-48-18-43C-7-41 0-33 0-26C0-33 7-41 18-43C48-48 66-4 0 42Z'), '#ff5f7e', {
      line: 8 / size,
      depth: 8,
    }) + fill('M-30-22C-28-31-21-33-16-31C-20-28-23-24-24-18Z', '#fff', 'opacity=".75"'),
    turn,
  )
export const drop = (x, y, size) =>
  place(
    x,
    y,
    size,
    solid(outline('M0-48C22-14 32 4 30 20C27 40-27 40-30 20C-32 4-22-14 0-48Z'), '#8fd3ff', {
      line: 8 / size,
      depth: 8,
    }),
  )

/** The streak's flame, 100 units high around its middle. */
export const FLAME = { lit: ['#ff6b4a', '#ff9a3d', '#ffdf6b'], grey: ['#b9b6bd', '#cfccd3', '#e9e7ec'] }
export const flame = (x, y, size, [outer, middle, core] = FLAME.lit, line = 7 / size) =>
  place(
    x,
    y,
    size,
    `${solid(outline('M4-50C14-28 36-18 38 10C40 34 24 50 0 50C-24 50-40 34-38 10C-37-4-30-12-27-24C-20-18-16-12-15-5C-6-16 4-30 4-50Z'), outer, { line, depth: 6 })}
     ${fill('M2-14C10-2 24 6 24 24C24 40 14 46 0 46C-14 46-24 38-24 23C-24 15-20 10-18 4C-13 8-11 11-10 15C-4 8 2-2 2-14Z', middle)}
     ${fill('M1 12C6 19 13 23 13 32C13 41 7 45 0 45C-7 45-13 41-13 32C-13 27-10 24-8 20C-5 22-4 24-3 26C-1 23 1 18 1 12Z', core)}`,
  )
export const note = (x, y, size, colour = '#7a6ff0') =>
  place(
    x,
    y,
    size,
    `${stroke('M-14 30V-34L30-44V20', 10, colour)}<ellipse cx="-26" cy="31" rx="15" ry="11" fill="${colour}"/><ellipse cx="18" cy="21" rx="15" ry="11" fill="${colour}"/>`,
  )
export const pain = (x, y, size) =>
  place(
    x,
    y,
    size,
    stroke(
      'M0-50L6-20L34-38L18-9L48 0L18 9L34 38L6 20L0 50L-6 20L-34 38L-18 9L-48 0L-18-9L-34-38L-6-20Z',
      8 / size,
    ) +
      fill(
        'M0-50L6-20L34-38L18-9L48 0L18 9L34 38L6 20L0 50L-6 20L-34 38L-18 9L-48 0L-18-9L-34-38L-6-20Z',
        '#ff5a5f',
      ),
  )
export const snow = (x, y, size) =>
  place(
    x,
    y,
    size,
    [0, 60, 120]
      .map(
        (turn) =>
          `<g transform="rotate(${turn})">${stroke('M0-46V46M-14-34L0-22L14-34M-14 34L0 22L14 34', 9, '#59b7f0')}</g>`,
      )
      .join(''),
  )
export const sun = (x, y, size) =>
  place(
    x,
    y,
    size,
    `${[0, 45, 90, 135, 180, 225, 270, 315]
      .map((turn) => `<g transform="rotate(${turn})">${stroke('M0-42V-54', 11, '#ffb020')}</g>`)
      .join('')}<circle r="30" fill="#ffd34d" stroke="${INK}" stroke-width="${8 / size}"/>`,
  )
export const letters = (x, y, text, size, colour = INK, more = '') =>
  `<text x="${x}" y="${y}" font-family="Jua" font-size="${size}" fill="${colour}" text-anchor="middle" ${more}>${text}</text>`

const PAPER = ['#ff6767', '#ffd34d', '#6cc8f0', '#7fd6a4', '#ff8fb5', '#a98bf0']
/** Paper snippets that leave the middle free for the face. */
export const confetti = Array.from({ length: 34 }, (_, i) => {
  const angle = i * 2.399
  const reach = 350 + ((i * 97) % 150)
  const x = 500 + Math.cos(angle) * reach
  const y = 400 + Math.sin(angle) * reach
  return place(
    x,
    y,
    1.35,
    i % 3
      ? `<rect x="-9" y="-15" width="18" height="30" rx="4" fill="${PAPER[i % 6]}"/>`
      : `<circle r="12" fill="${PAPER[i % 6]}"/>`,
    (i * 53) % 180,
  )
}).join('')
