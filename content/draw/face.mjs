import { fill, INK, newId, outline, place, solid, stroke } from './ink.mjs'

const EYE_Y = 442
const LEFT = 426
const RIGHT = 574

const both = (draw) => draw(LEFT, 1) + draw(RIGHT, -1)

/** Eyes by mood. `side` is 1 for the eye on the left of the picture, -1 for the other. */
const open = (lash) => (x, side) =>
  `<ellipse cx="${x}" cy="${EYE_Y}" rx="20" ry="28" fill="${INK}"/>
   <circle cx="${x - 6}" cy="${EYE_Y - 10}" r="8" fill="#fff"/><circle cx="${x + 7}" cy="${EYE_Y + 10}" r="3.6" fill="#fff" opacity=".85"/>
   ${lash ? stroke(`M${x + 17 * side} ${EYE_Y - 20}Q${x - 8 * side} ${EYE_Y - 36} ${x - 26 * side} ${EYE_Y - 12}L${x - 35 * side} ${EYE_Y - 18}`, 8) : ''}`
const joy = (x) => stroke(`M${x - 27} ${EYE_Y + 9}Q${x} ${EYE_Y - 27} ${x + 27} ${EYE_Y + 9}`, 10)
const shut = (x) => stroke(`M${x - 26} ${EYE_Y - 2}Q${x} ${EYE_Y + 20} ${x + 26} ${EYE_Y - 2}`, 10)
const heart = (x) =>
  place(
    x,
    EYE_Y + 2,
    0.78,
    `<path d="M0 36C-58-4-42-42-16-38C-6-37 0-30 0-24C0-30 6-37 16-38C42-42 58-4 0 36Z" fill="#f2476a" stroke="${INK}" stroke-width="9" stroke-linejoin="round"/><ellipse cx="-16" cy="-17" rx="7" ry="5" fill="#fff" opacity=".8"/>`,
  )

const EYES = {
  open: (lash) => both(open(lash)),
  joy: () => both(joy),
  shut: () => both(shut),
  wink: (lash) =>
    open(lash)(LEFT, 1) +
    stroke(`M${RIGHT - 25} ${EYE_Y + 8}Q${RIGHT} ${EYE_Y - 22} ${RIGHT + 27} ${EYE_Y + 8}`, 10),
  heart: () => both(heart),
  wide: () =>
    both(
      (x) =>
        `<ellipse cx="${x}" cy="${EYE_Y}" rx="27" ry="32" fill="#fff" stroke="${INK}" stroke-width="8"/><circle cx="${x}" cy="${EYE_Y}" r="13" fill="${INK}"/>`,
    ),
  aside: (lash) => place(11, -5, 1, both(open(lash))),
  moist: (lash) =>
    both(
      (x, side) =>
        `${open(lash)(x, side)}<ellipse cx="${x + 2}" cy="${EYE_Y + 15}" rx="12" ry="8" fill="#a9dcff"/>${stroke(`M${x - 20} ${EYE_Y + 28}Q${x} ${EYE_Y + 38} ${x + 20} ${EYE_Y + 28}`, 6)}`,
    ),
  heavy: () =>
    both(
      (x) =>
        `${fill(`M${x - 19} ${EYE_Y}A19 22 0 0 0 ${x + 19} ${EYE_Y}Z`, INK)}${stroke(`M${x - 28} ${EYE_Y}H${x + 28}`, 9)}`,
    ),
}

const brow = (inner, outer, bend) => (weight) =>
  both((x, side) =>
    stroke(`M${x + 24 * side} ${inner}Q${x - 2 * side} ${bend} ${x - 28 * side} ${outer}`, weight),
  )
const BROWS = {
  calm: brow(390, 391, 378),
  glad: brow(380, 382, 362),
  worried: brow(371, 392, 373),
  sad: brow(362, 400, 376),
  cross: brow(402, 378, 386),
}

const mouthOpen = (d, tongueY) => () => {
  const id = newId()
  return `<clipPath id="${id}"><path d="${d}"/></clipPath>${fill(d, '#8c2a41')}<g clip-path="url(#${id})">
    <ellipse cx="500" cy="${tongueY}" rx="38" ry="24" fill="#ff8b95"/><path d="M420 500H580V524Q500 536 420 524Z" fill="#fff"/></g>${stroke(d, 8)}`
}
const MOUTHS = {
  calm: () => stroke('M468 524Q500 548 532 524', 8),
  smile: mouthOpen('M456 515Q500 527 544 515C542 550 524 568 500 568C476 568 458 550 456 515Z', 566),
  laugh: mouthOpen('M446 510Q500 525 554 510C553 558 530 582 500 582C470 582 447 558 446 510Z', 580),
  grin: () =>
    `${fill('M454 516Q500 530 546 516C540 546 522 558 500 558C478 558 460 546 454 516Z', '#fff')}${stroke('M454 516Q500 530 546 516C540 546 522 558 500 558C478 558 460 546 454 516Z', 8)}`,
  sorry: () => stroke('M470 541Q486 524 502 533Q518 542 531 529', 8),
  round: mouthOpen('M482 530C482 516 518 516 518 530C518 556 482 556 482 530Z', 556),
  open: mouthOpen('M470 532C470 512 530 512 530 532C530 576 470 576 470 532Z', 570),
  flat: () => stroke('M478 534H522', 8),
  down: () => stroke('M472 542Q500 520 528 542', 8),
}

const HEADS = {
  soft: 'M338 400C336 280 400 205 500 205C600 205 664 280 662 400C662 468 650 520 614 558C580 592 540 606 500 606C460 606 420 592 386 558C350 520 338 468 338 400Z',
  firm: 'M336 400C334 280 400 205 500 205C600 205 666 280 664 400C664 470 656 524 622 564C588 600 546 616 500 616C454 616 412 600 378 564C344 524 336 470 336 400Z',
}

const ear = (x, side) =>
  `${solid(outline(`M${x} 405C${x - 34 * side} 392 ${x - 44 * side} 432 ${x - 30 * side} 462C${x - 20 * side} 482 ${x - 4 * side} 480 ${x + 4 * side} 470Z`), 'var', { shade: 0 })}${stroke(`M${x - 20 * side} 426Q${x - 8 * side} 432 ${x - 13 * side} 452`, 6)}`

const cheeks = (mood) =>
  [386, 614]
    .map(
      (x) => `<ellipse cx="${x}" cy="498" rx="29" ry="17" fill="#ff7d88" opacity="${mood.blush ?? 0.45}"/>`,
    )
    .join('')

function features({ lash = false, hairColour, brows = hairColour, browWeight = 9 }, mood) {
  return `${stroke('M495 478Q503 487 510 479', 7)}
    ${EYES[mood.eyes ?? 'open'](lash)}
    <g opacity=".92">${BROWS[mood.brows ?? 'calm'](browWeight).replaceAll(INK, brows)}</g>
    ${MOUTHS[mood.mouth ?? 'calm']()}`
}

/** What a film lays over a head that was drawn `blank`. */
export const expression = (look, mood) => cheeks(mood) + features(look, mood)

/** Head without hair; `look` is one character, `mood` one expression. */
export function face(look, mood = {}) {
  const { skin, head = 'soft' } = look
  const ears = (ear(341, 1) + ear(659, -1)).replaceAll('var', skin)
  const bare = solid(outline(HEADS[head]), skin, {
    on: mood.blank ? '' : cheeks(mood),
    shade: 0.09,
    depth: 13,
  })
  return ears + bare + (mood.blank ? '' : features(look, mood))
}
