import { CAST, PEOPLE } from './cast.mjs'
import { CLOTHES, HATS } from './clothes.mjs'
import { face } from './face.mjs'
import { HAIR } from './hair.mjs'
import { hand } from './hands.mjs'
import { fill, limb, merge, mirror, outline, solid, stroke } from './ink.mjs'

/** Raised arms of the right half of the picture; the left ones are their mirror. */
const ARMS = {
  greet: { elbow: [778, 968], wrist: [816, 784], hand: [818, 776, 12] },
  cheer: { elbow: [808, 878], wrist: [806, 652], hand: [806, 640, 5] },
  carry: { elbow: [772, 1010], wrist: [690, 960], hand: [690, 960, 0] },
  back: { elbow: [846, 930], wrist: [800, 1090], hand: [798, 1096, 196] },
}
const flip = (shape) => (colour, grow) => mirror(shape(colour, grow))

/**
 * One figure, 1000 wide, the head around (500, 400), the body going on below the picture's edge.
 * A mood has eyes, brows, mouth, blush, and `right` or `left` arms as [arm, hand].
 */
export function figure(key, mood = {}) {
  const look = CAST[key] ?? PEOPLE[key]
  const { skin, cloth, hair, hairColour, shoulder: s, sleeve } = look
  const wear = CLOTHES[look.wear](look)
  const style = HAIR[hair]
  const joint = 500 + s - 62
  const resting = limb(`M${joint} 790C${joint + 42} 870 ${joint + 62} 1000 ${joint + 66} 1480`, sleeve)
  const raised = (arm) => limb(`M${joint} 792L${ARMS[arm].elbow}L${ARMS[arm].wrist}`, sleeve - 2)
  const edge = s - 38
  const torso = outline(
    `M430 668C392 694 ${500 - edge + 70} 706 ${500 - edge} 748L${500 - edge + 6} 1500H${500 + edge - 6}L${500 + edge} 748C${500 + edge - 70} 706 608 694 570 668Z`,
  )
  const body = merge(
    torso,
    mood.right ? raised(mood.right[0]) : resting,
    flip(mood.left ? raised(mood.left[0]) : resting),
  )
  const armLine = stroke(`M${500 + s - 64} 900Q${500 + s - 46} 1000 ${500 + s - 44} 1480`, 8)
  const gesture = (side) => {
    if (!mood[side]) return ''
    return hand(mood[side][1], skin, ...ARMS[mood[side][0]].hand)
  }
  const neck = solid(outline('M450 570V664C450 702 474 716 500 716C526 716 550 702 550 664V570Z'), skin, {
    on: fill('M440 560H560V672Q500 708 440 672Z', '#b5475a', 'opacity=".2"'),
    shade: 0,
  })
  const clothes = `${gesture('right')}${mirror(gesture('left'))}${solid(body, cloth, { on: wear.print ?? '' })}
    ${mood.right ? '' : armLine}${mood.left ? '' : mirror(armLine)}
    ${wear.under ?? ''}${neck}${(wear.over ?? '').replaceAll('var(--skin)', skin)}`
  return `${mood.behind ?? ''}<g transform="translate(-80 -52) scale(1.16)">${style.back?.(hairColour) ?? ''}
    <g transform="translate(0 -40)">${clothes}</g>
    ${face(look, mood)}${overFace(look)}</g>${mood.front ?? ''}`
}

export const overFace = (look) =>
  `${HAIR[look.hair].front(look.hairColour)}${look.hat ? HATS[look.hat] : ''}${look.glasses ? glasses : ''}${look.moustache ? moustache(look.hairColour) : ''}`

const glasses = `${[426, 574].map((x) => `<rect x="${x - 50}" y="400" width="100" height="84" rx="36" fill="#fff" fill-opacity=".1" stroke="#3a2230" stroke-width="9"/>`).join('')}${stroke('M476 432Q500 420 524 432M376 428L344 420M624 428L656 420', 8)}`
const moustache = (colour) =>
  solid(
    outline(
      'M500 498C482 486 458 494 444 510C462 516 486 514 500 506C514 514 538 516 556 510C542 494 518 486 500 498Z',
    ),
    colour,
    { line: 6, shade: 0 },
  )
