/** What a figure does in a film. */
import { CAST, PEOPLE } from './cast.mjs'
import { emoji } from './emoji.mjs'
import { expression } from './face.mjs'
import { figure, overFace } from './figure.mjs'
import { disc, limb, outline, place, solid, stroke } from './ink.mjs'
import { drop, heart, letters, sparkle } from './props.mjs'
import { flat, print, SIGHTS } from './sights.mjs'

/** The mouth between two words, at a soft sound and at a loud one. */
const HAPPY = ['calm', 'round', 'smile']
const GRAVE = ['flat', 'round', 'open']

export const MOODS = {
  calm: { talk: HAPPY },
  glad: { talk: HAPPY, brows: 'glad', mouth: 'grin' },
  laugh: { talk: HAPPY, eyes: 'joy', brows: 'glad', mouth: 'laugh' },
  wink: { talk: HAPPY, eyes: 'wink', mouth: 'grin', behind: sparkle(190, 230, 0.9) },
  shy: { talk: HAPPY, eyes: 'aside', brows: 'worried', blush: 0.9 },
  love: { talk: HAPPY, eyes: 'joy', brows: 'glad', blush: 0.8, behind: heart(180, 220, 0.9, -14) },
  worried: { talk: GRAVE, brows: 'worried', mouth: 'sorry', front: drop(770, 290, 0.8) },
  sad: { talk: GRAVE, eyes: 'moist', brows: 'sad', mouth: 'down', blush: 0.25, front: drop(624, 536, 0.58) },
  surprised: { talk: GRAVE, eyes: 'wide', brows: 'glad', mouth: 'round' },
  think: { talk: GRAVE, eyes: 'aside', mouth: 'flat' },
  tired: { talk: GRAVE, eyes: 'heavy', mouth: 'flat', blush: 0.25 },
  cross: { talk: GRAVE, brows: 'cross', mouth: 'down' },
}

export const GESTURES = {
  wave: { right: ['greet', 'open'] },
  point: { right: ['greet', 'point'] },
  thumb: { right: ['greet', 'thumb'] },
  ok: { right: ['greet', 'ring'] },
  fist: { right: ['greet', 'fist'] },
  cheer: { right: ['cheer', 'fist'], left: ['cheer', 'fist'] },
  hold: { right: ['greet', 'fist'] },
  keep: { right: ['carry', 'fist'] },
  run: {
    right: ['greet', 'fist'],
    left: ['back', 'fist'],
    behind: stroke('M-30 380H110M-40 620H60M-30 880H90', 16, '#fff', 'opacity=".85"'),
  },
  bow: {},
}

/** A thing is held up while one speaks, and before the chest while the other does. */
const HANDS = { hold: [800, 690], keep: [690, 930] }

export const LOOKS = { ...CAST, ...PEOPLE }

/** A film shows more of a figure than a portrait does: its legs and the hands that hang. */
function lowerBody({ skin, shoulder }, { right, left }) {
  const hip = shoulder - 48
  const hand = (side) => solid(disc(500 + side * (shoulder + 4), 1540, 42, 56), skin, { shade: 0 })
  const legs = solid(outline(`M${500 - hip} 1400H${500 + hip}L${490 + hip} 2700H${510 - hip}Z`), '#46507a', {
    shade: 0,
  })
  return place(
    -80,
    -98,
    1.16,
    `${legs}${stroke('M500 1700V2700')}${right ? '' : hand(1)}${left ? '' : hand(-1)}`,
  )
}

const dish = (colour, food) => (x, y, size) =>
  place(
    x,
    y,
    size / 640,
    food + flat(outline('M-310 20H310Q290 190 130 220V250H-130V220Q-290 190-310 20Z'), colour),
  )

/** What the emoji set lacks. */
const THINGS = {
  ...SIGHTS,
  seagull: (x, y, size) =>
    place(
      x,
      y,
      size / 640,
      [
        stroke('M-30 150V270H-90M50 150V270H-10', 20, '#f08a3c'),
        flat(outline('M-190-190L-310-150Q-300-120-190-125Z'), '#ffc933'),
        flat(
          outline(
            'M-200-170Q-195-265-110-265Q-25-265-20-160Q-15-90 60-70L300 20Q200 175 0 175Q-200 175-195-20Z',
          ),
          '#ffffff',
        ),
        flat(outline('M190-25L320-20L215 70Z'), '#3d3540'),
        flat(outline('M-70-20Q20-100 225-15Q200 110 50 100Q-60 90-70-20Z'), '#b4bfcf'),
        flat(disc(-130, -185, 9), '#3d3540'),
      ].join(''),
    ),
  'seagull-photo': print(() => THINGS.seagull(0, -60, 380)),
  kimchi: dish(
    '#f4f1ea',
    [
      [-150, 10, -28],
      [150, 10, 26],
      [0, 0, -4],
    ]
      .map(([x, y, turn]) =>
        place(
          x,
          y,
          1,
          flat(
            outline('M-80 60Q-130-70-90-130Q-100-200-40-200Q0-250 40-200Q100-200 90-130Q130-70 80 60Z'),
            '#e8553a',
          ) +
            stroke('M0 50V-150M0-30L-50-90M0-60L50-120', 26, '#ffd9a8') +
            stroke('M-60-150l20-8M50-40l22-12', 14, '#5da35f'),
          turn,
        ),
      )
      .join(''),
  ),
  tteokbokki: dish(
    '#8fd0c4',
    flat(outline('M-280 30Q-200-110 0-110Q200-110 280 30Z'), '#d93a2b') +
      [
        [-170, -30, -30],
        [160, -30, 24],
        [-10, -30, 8],
        [-70, -120, -20],
        [80, -130, 32],
      ]
        .map(([x, y, turn]) =>
          place(x, y, 1, flat(limb('M-62 0H62', 64), '#ff7a4d') + stroke('M-56-12H20', 12, '#ffd0b0'), turn),
        )
        .join(''),
  ),
  jjajangmyeon: dish(
    '#f4f1ea',
    flat(outline('M-280 30Q-200-120 0-120Q200-120 280 30Z'), '#f7d488') +
      stroke('M-220 10Q-150-70-60-60M220 10Q150-70 60-60M-130-20Q0-110 130-20', 14, '#d9a94f') +
      flat(outline('M-190-20Q-190-150 0-165Q190-150 190-20Q90 30 0 5Q-90 30-190-20Z'), '#4d2f26') +
      [-70, -20, 30, 80]
        .map((x, index) =>
          place(x, -125 - (index % 2) * 18, 1, flat(limb('M-34 0H34', 26), '#8fcf6a'), 20 - index * 14),
        )
        .join(''),
  ),
  desk: (x, y, size) =>
    place(
      x,
      y,
      size / 640,
      [
        flat(outline('M-260-60H-205V240H-260Z'), '#a8734f'),
        flat(outline('M40-60H260V240H40Z'), '#c98d68'),
        stroke('M40 40H260M40 140H260', 12),
        flat(disc(150, -8, 16), '#ffd166'),
        flat(disc(150, 90, 16), '#ffd166'),
        flat(disc(150, 190, 16), '#ffd166'),
        flat(outline('M-305-130H305V-60H-305Z'), '#dba878'),
      ].join(''),
    ),
  'end-of-month': (x, y, size) =>
    place(
      x,
      y,
      size / 640,
      [
        flat(
          outline(
            'M-230-220H230Q250-220 250-200V250Q250 270 230 270H-230Q-250 270-250 250V-200Q-250-220-230-220Z',
          ),
          '#ffffff',
        ),
        flat(outline('M-230-220H230Q250-220 250-200V-80H-250V-200Q-250-220-230-220Z'), '#f2524a'),
        ...[-130, 130].map((left) => flat(limb(`M${left}-270V-180`, 22), '#cfd6de')),
        letters(0, 200, '28', 300, '#3d3540'),
      ].join(''),
    ),
  'yellow-umbrella': (x, y, size) =>
    place(
      x,
      y,
      size / 640,
      `${solid(limb('M0-290V230Q0 290-56 290Q-104 290-108 240', 26), '#a8795b', { shade: 0, line: 14 })}${solid(outline('M-310 20Q-290-250 0-256Q290-250 310 20Q206-50 104 20Q0-50-104 20Q-206-50-310 20Z'), '#ffd34d', { shade: 0, line: 14 })}${stroke('M0-256Q-110-150-104 20M0-256Q110-150 104 20', 10)}`,
    ),
}
export const thing = (name, x, y, size) => THINGS[name]?.(x, y, size) ?? emoji(name, x, y, size)

/**
 * A speaker as drawings that lie one upon the other, each with its height: a body takes long to draw, and only
 * the face changes while it speaks. `talk` is the place of a mouth in the mood's list; without it the mouth rests.
 */
export function actor({ who, mood = 'calm', gesture, held, talk, blinks }) {
  const [look, arms, face] = [LOOKS[who], GESTURES[gesture] ?? {}, { ...MOODS[mood] }]
  if (talk !== undefined) face.mouth = face.talk[talk]
  if (blinks && face.eyes !== 'joy') face.eyes = 'shut'
  const onHead = (drawing) => place(-80, -52, 1.16, drawing)
  return [
    [face.behind, 500],
    [lowerBody(look, arms) + figure(who, { ...arms, blank: true }), 2800],
    [onHead(expression(look, face)), 800],
    [onHead(overFace(look)), 1400],
    [face.front, 800],
    [held && thing(held, ...HANDS[gesture], 300), 1200],
  ].filter(([drawing]) => drawing)
}
