/** Pictures of words that the emoji set shows as something else, 640 wide. */
import { emoji } from './emoji.mjs'
import { bubble, person } from './groups.mjs'
import { disc, fill, INK, newId, outline, place, solid, stroke } from './ink.mjs'
import { heart, letters, note } from './props.mjs'
import { dice, dot, fade, form, rect } from './scenes.mjs'

export const flat = (shape, colour, on) => solid(shape, colour, { shade: 0, line: 12, on })
const box = (x, y, width, height) => outline(`M${x} ${y}H${x + width}V${y + height}H${x}Z`)
/** A view in a round or square window. */
const seen = (shape, content) => {
  const id = newId()
  return `${shape(INK, 24)}<clipPath id="${id}">${shape('#fff', 0)}</clipPath><g clip-path="url(#${id})">${content}</g>`
}

const crate = (x, colour) =>
  [0, 1, 2, 3, 4]
    .map((i) => flat(disc(x - 62 + (i % 3) * 62 + (i > 2 ? 31 : 0), i > 2 ? 62 : 102, 36), colour))
    .reverse()
    .join('') + flat(box(x - 100, 120, 200, 92), '#c98d68')
const tree = (x, size, colour) =>
  place(
    x,
    110,
    size,
    [
      [box(-16, -60, 32, 150), '#a8795b'],
      [outline('M-30-40C-130-30-140-140-84-170C-90-260 90-260 84-170C140-140 130-30 30-40Z'), colour],
    ]
      .map(([shape, paint]) => solid(shape, paint, { shade: 0, line: 12 / size }))
      .join(''),
  )
const wave = (y, colour) =>
  fill(`M-340 ${y}Q-280 ${y - 70} -200 ${y}T-40 ${y}T120 ${y}T280 ${y}T440 ${y}V400H-340Z`, colour)
/** A print on paper with a white edge. */
export const print = (content) => (x, y, size) =>
  place(
    x,
    y,
    size / 640,
    flat(box(-240, -290, 480, 580), '#ffffff') +
      seen(box(-200, -250, 400, 400), rect(-200, -250, 400, 400, '#bfe8fb') + content()),
    -6,
  )

const drawn = (draw) => (x, y, size) => place(x, y, size / 640, draw())

/** A house of two floors, of which one is meant. */
const floors = (meant) =>
  drawn(
    () =>
      `${flat(outline('M-300-150L0-320L300-150Z'), '#a8795b')}${[0, 1]
        .map((floor) => {
          const top = -150 + floor * 215
          const isMeant = floor === meant
          const panes = [-130, 130].map((x) =>
            flat(box(x - 60, top + 50, 120, 115), isMeant ? '#ffe27a' : '#c9ced8'),
          )
          return flat(box(-250, top, 500, 215), isMeant ? '#ff8f7d' : '#eef0f4') + panes.join('')
        })
        .join('')}`,
  )

const arrow = (d, colour = '#8fcf6a') => stroke(d, 44) + stroke(d, 22, colour)

/** What was, and what came of it. */
const change = (before, after) =>
  drawn(
    () =>
      emoji(before, -170, 70, 330) +
      emoji(after, 170, 70, 330) +
      arrow('M-120-170Q0-260 120-170M120-170L50-176M120-170L110-240'),
  )

/** People down to the edge behind which they sit. */
const behind = (edge, people) => {
  const id = newId()
  return `<clipPath id="${id}">${rect(-400, -400, 800, 400 + edge, '#fff')}</clipPath><g clip-path="url(#${id})">${people}</g>`
}

/** Colleagues at a table, in their moods, and what lies on it. */
const table = ([siyun, minji, rovizura], top) =>
  drawn(
    () =>
      `${behind(160, person('siyun', 0, -150, 0.46, siyun) + person('min_ji', -180, -70, 0.46, minji) + person('rovizura', 180, -70, 0.46, rovizura))}
      ${flat(box(-270, 150, 40, 150), '#a8795b')}${flat(box(230, 150, 40, 150), '#a8795b')}${flat(outline('M-306 90H306L330 210H-330Z'), '#d9a57a')}${top()}`,
  )
const LAUGHS = { mouth: 'laugh', brows: 'glad' }
const HANDS_TOGETHER = { left: ['carry', 'fist'], right: ['carry', 'fist'] }

const pencil = (y, end, colour) =>
  flat(outline(`M-220 ${y - 60}H${end}V${y + 60}H-220Z`), colour) +
  flat(outline(`M${end} ${y - 60}H${end + 60}V${y + 60}H${end}Z`), '#ff8fb5') +
  flat(outline(`M-310 ${y}L-220 ${y - 60}V${y + 60}Z`), '#f4d3ae') +
  flat(outline(`M-310 ${y}L-280 ${y - 20}V${y + 20}Z`), INK)

/** One in a row: the others are grey. */
const pawn = (x, y, size, colour) =>
  place(
    x,
    y,
    size,
    flat(outline('M-80 190C-80 40-50 0 0 0C50 0 80 40 80 190Z'), colour) + flat(disc(0, -50, 66), colour),
  )

export const SIGHTS = {
  market: drawn(
    () =>
      `${flat(box(-270, -180, 540, 420), '#ffe9cf')}${crate(-190, '#ff6f61')}${crate(190, '#8fcf6a')}${crate(0, '#ffb347')}${flat(box(-300, 210, 600, 70), '#a56b4b')}
       ${flat(outline('M-260-290H260L320-110A53 53 0 0 1 213-110A53 53 0 0 1 107-110A53 53 0 0 1 0-110A53 53 0 0 1-107-110A53 53 0 0 1-213-110A53 53 0 0 1-320-110Z'), '#ff7b72', [0, 1, 2].map((i) => fill(`M${-173 + i * 173}-290H${-87 + i * 173}L${-107 + i * 213}-40H${-213 + i * 213}Z`, '#fff7ea')).join(''))}`,
  ),
  photo: print(() => person('min_ji', 0, -60, 0.5, { eyes: 'joy', brows: 'glad', mouth: 'laugh' })),
  meeting: table([LAUGHS, { mouth: 'smile' }, { mouth: 'calm' }], () =>
    [-190, 0, 190]
      .map((x) => flat(outline(`M${x - 44} 116H${x + 36}L${x + 46} 170H${x - 54}Z`), '#ffffff'))
      .join(''),
  ),
  'team-dinner': table(
    [LAUGHS, { eyes: 'joy', ...LAUGHS }, { eyes: 'joy', mouth: 'smile' }],
    () =>
      emoji('pot-of-food', 0, 90, 260) + [-230, 230].map((x) => emoji('cup-with-straw', x, 90, 200)).join(''),
  ),
  presentation: drawn(
    () =>
      `${stroke('M-240 40L-280 290M-20 40L20 290', 16)}${flat(box(-320, -290, 390, 340), '#ffffff', [80, 140, 190, 270].map((height, i) => rect(-290 + i * 84, 20 - height, 58, height, ['#8ec5ff', '#ffd166', '#8fcf9a', '#ff6767'][i], 8)).join(''))}
       ${person('seoyeon', 195, -30, 0.52, { mouth: 'laugh', brows: 'glad', left: ['greet', 'point'] })}`,
  ),
  park: drawn(
    () =>
      `${flat(disc(0, 190, 320, 90), '#97d68f')}${tree(-190, 1.35, '#6cbb8f')}${tree(190, 1.5, '#86c980')}${flat(box(-170, 40, 340, 44), '#d9965f')}${flat(box(-170, 100, 340, 30), '#d9965f')}${flat(box(-190, 146, 380, 40), '#c98d68')}${stroke('M-140 190V250M140 190V250', 26)}`,
  ),
  sea: drawn(() =>
    seen(
      disc(0, 0, 310),
      `${fade(-320, -320, 640, 330, '#9fdcfb', '#fff1dc')}${dot(130, -150, 52, '#fff3b8')}${rect(-320, -40, 640, 360, '#7fd0ea')}
       ${place(-110, -40, 1, flat(outline('M-8-30V-170L76-30Z'), '#ffffff') + flat(outline('M-70-14H84L56 30H-44Z'), '#ff6767'))}
       ${[
         [40, '#4fb6dd'],
         [130, '#3aa0cf'],
         [220, '#2a86b8'],
       ]
         .map(([y, colour]) => wave(y - 14, '#ffffff') + wave(y, colour))
         .join('')}`,
    ),
  ),
  sand: drawn(() => {
    const next = dice(5)
    return `${place(60, -50, 1, `${stroke('M0 60V-130', 44)}${stroke('M0 60V-130', 20, '#ffd166')}${stroke('M-52-140H52', 44)}${stroke('M-52-140H52', 20, '#ffd166')}${flat(box(-64, 10, 128, 120), '#ff6767')}`, 16)}
       ${flat(outline('M-310 240C-230 220-190 110-120 30Q-60-40 0 0C70 20 90 60 140 90C200 130 240 220 310 240Q310 276 270 276H-270Q-310 276-310 240Z'), '#f2d08f')}
       ${Array.from({ length: 60 }, (_, i) => {
         const down = next()
         return dot(
           -40 + (next() - 0.5) * (90 + 420 * down),
           40 + 210 * down,
           7,
           ['#d9a95c', '#fff3d6'][i % 2],
         )
       }).join('')}`
  }),
  /** Somebody who stands at the door, and comes to stay. */
  guest: drawn(
    () =>
      `${flat(box(-260, -330, 520, 1000), '#c98d68')}${flat(box(-210, -280, 420, 950), '#bfe8fb')}
       ${person('traveller', -20, -70, 0.58, { mouth: 'laugh', brows: 'glad', left: ['greet', 'open'] })}
       ${place(225, 350, 1.15, `${stroke('M-34-70V-150H34V-70', 14)}${flat(box(-84, -74, 168, 210), '#d9574a')}${stroke('M-36-62V124M36-62V124', 12, '#8f3a34')}`)}`,
  ),
  courier: drawn(
    () =>
      `${person('courier', 0, -60, 0.66, { mouth: 'laugh', brows: 'glad' })}${flat(box(-160, 190, 320, 220), '#d9a57a', rect(-36, 180, 72, 240, '#f4d3ae'))}`,
  ),
  upstairs: floors(0),
  downstairs: floors(1),
  recovered: change('face-with-thermometer', 'smiling-face-with-smiling-eyes'),
  'getting-up': change('person-in-bed', 'person-standing'),
  'first-in-line': drawn(
    () =>
      [-240, -70].map((x) => pawn(x, -20, 0.85, '#c9ced8')).join('') +
      pawn(200, -60, 1.1, '#ff8f7d') +
      arrow('M-280 240H270M270 240L220 200M270 240L220 280'),
  ),
  'short-pencil': drawn(() => pencil(-110, 250, '#c9ced8') + pencil(110, -110, '#ffb347')),
  /** Casual speech does without 요. */
  'without-yo': drawn(
    () =>
      emoji('left-speech-bubble', 0, 0, 660) + letters(0, 60, '요', 300) + emoji('cross-mark', 120, 90, 200),
  ),
  /** A child folds its hands before somebody older, and says 요. */
  manners: drawn(
    () =>
      person('grandmother', 160, -60, 0.54, { eyes: 'joy', mouth: 'smile' }) +
      person('student', -150, 80, 0.46, { eyes: 'shut', mouth: 'smile', ...HANDS_TOGETHER }) +
      bubble(-150, -190, '요', { size: 1.8 }),
  ),
  /** What one holds on to in a bus. */
  strap: drawn(
    () =>
      stroke('M164-420V0', 44) +
      stroke('M164-420V0', 24, '#ffd166') +
      stroke('M164 0L92 160H236Z', 34) +
      stroke('M164 0L92 160H236Z', 14, '#ffffff') +
      person('min_ji', -70, 40, 0.66, { mouth: 'smile', right: ['cheer', 'fist'] }),
  ),
  reader: drawn(
    () =>
      person('taeo', 0, -90, 0.66, { mouth: 'smile', ...HANDS_TOGETHER }) + emoji('open-book', 0, 210, 330),
  ),
  sofa: drawn(
    () =>
      `${flat(box(-280, -60, 560, 260), '#6fb7e0')}${behind(200, person('jia', 0, -130, 0.56, { eyes: 'joy', mouth: 'smile', right: ['greet', 'fist'] }) + emoji('hot-beverage', 190, 10, 150))}${flat(box(-230, 130, 460, 120), '#8ec5ff')}${[-310, 220].map((x) => flat(box(x, 50, 90, 210), '#6fb7e0')).join('')}`,
  ),
  'pressed-button': drawn(
    () =>
      `${flat(disc(0, 210, 230, 90), '#c9ced8')}${flat(outline('M-150 190V130A150 56 0 0 1 150 130V190A150 56 0 0 1-150 190Z'), '#f2524a')}${emoji('backhand-index-pointing-down', 0, -90, 360)}`,
  ),
  defeat: drawn(
    () =>
      `${flat(box(-260, -290, 520, 230), '#4f8f7c')}${letters(0, -110, '0 : 3', 190, '#fff')}${emoji('disappointed-face', 0, 130, 320)}`,
  ),
  already: drawn(() => emoji('astonished-face', -90, -40, 430) + emoji('watch', 190, 150, 300)),
  'rock-paper-scissors': drawn(
    () =>
      emoji('victory-hand', 0, -150, 300) +
      emoji('raised-fist', -180, 130, 290) +
      emoji('raised-hand', 180, 130, 290),
  ),
  fridge: drawn(
    () =>
      `${flat(box(-180, -310, 360, 600), '#bfe3f2')}${stroke('M-180-100H180', 12)}${stroke('M-120-220V-150M-120-40V80', 30)}${stroke('M-120-220V-150M-120-40V80', 12, '#fff')}`,
  ),
  moonlight: drawn(() =>
    seen(
      disc(0, 0, 310),
      `${fade(-320, -320, 640, 400, '#2c2760', '#6d5aa8')}${dot(0, -130, 130, '#fff4d2', 'opacity=".25"')}${dot(0, -130, 84, '#fff4d2')}${rect(-320, 60, 640, 300, '#3b3577')}
       ${[0, 1, 2, 3, 4].map((i) => rect(-50 - i * 14, 84 + i * 44, 100 + i * 28, 16, '#fff4d2', 8)).join('')}`,
    ),
  ),
  /** Somebody who has come for a singer. */
  fan: drawn(
    () =>
      `${[-1, 1].map((side) => place(side * 244, 70, 1, `${stroke('M0 40V-150', 34)}${stroke('M0 40V-150', 14, '#ffffff')}${heart(0, -190, 1.7)}`, side * 8)).join('')}
       ${person('student', 0, -40, 0.66, { eyes: 'joy', mouth: 'laugh', brows: 'glad', blush: 0.8, left: ['cheer', 'fist'], right: ['cheer', 'fist'] })}`,
  ),
  /** What a singer sees from the stage. */
  audience: drawn(() => {
    const singer = (key, x, y, size, mouth, isWaving) =>
      person(key, x, y, size, {
        mouth,
        eyes: mouth === 'laugh' ? 'joy' : undefined,
        brows: 'glad',
        ...(isWaving && { right: ['cheer', 'fist'], left: ['cheer', 'fist'] }),
      })
    const row = (keys, y, size, gap) =>
      keys
        .map((key, i) =>
          singer(key, (i - (keys.length - 1) / 2) * gap, y, size, ['laugh', 'open', 'round'][i % 3], i % 2),
        )
        .join('')
    return seen(
      (colour, grow) =>
        rect(-540 - grow / 2, -440 - grow / 2, 1080 + grow, 880 + grow, colour, 70 + grow / 2),
      `${fade(-540, -440, 1080, 880, '#2b1f5e', '#6d3f9e', '#d765a6')}${[-1, 1].map((side) => form(`M${side * 60}-440L${side * 520} 440H${side * 180}Z`, '#9fe6ff', 'opacity=".22"')).join('')}
       ${row(['dad', 'clerk', 'mom', 'officer', 'cook'], -130, 0.24, 215)}${row(['courier', 'student', 'cashier', 'stallholder'], 30, 0.3, 250)}${row(['grandmother', 'neighbour', 'traveller'], 220, 0.38, 330)}
       ${note(-430, -330, 1.3, '#ffe08a')}${note(-90, -370, 1, '#fff')}${note(330, -340, 1.5, '#ffe08a')}`,
    )
  }),
  'shopping-bag': drawn(
    () =>
      `${stroke('M-90-150V-210Q-90-290 0-290Q90-290 90-210V-150', 38)}${stroke('M-90-150V-210Q-90-290 0-290Q90-290 90-210V-150', 16, '#fff6e8')}${solid(outline('M-220-170H220L250 290H-250Z'), '#ff8fb5', { line: 12 })}${dot(-90, -120, 14, INK)}${dot(90, -120, 14, INK)}${place(0, 90, 2, fill('M0 42C-66-4-48-48-18-43C-7-41 0-33 0-26C0-33 7-41 18-43C48-48 66-4 0 42Z', '#fff6e8'))}`,
  ),
  'cycling-helmet': drawn(
    () =>
      `${stroke('M-190 110Q-150 240 -30 290M150 110Q90 240 -30 290', 30)}${stroke('M-190 110Q-150 240 -30 290M150 110Q90 240 -30 290', 10, '#8d8794')}
       ${solid(outline('M-310 90C-320-130-170-250 20-250C200-250 300-130 310 40Q300 100 240 96L-250 130Q-306 134-310 90Z'), '#3fa9e0', { line: 12 })}
       ${['M-230 20C-220-90-160-160-80-190', 'M-110 20C-100-80-50-150 20-190', 'M20 16C30-70 70-130 130-170', 'M150 6C160-50 180-90 220-110'].map((d) => stroke(d, 44) + stroke(d, 22, '#1f5f8a')).join('')}${stroke('M-300 76L300 44', 16, '#fff')}`,
  ),
}
