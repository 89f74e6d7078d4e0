import { limb, merge, outline, place, solid, stroke } from './ink.mjs'

/** A right hand seen from its palm: wrist at 0, 0, fingers pointing up, thumb on the left. */
const palm = outline('M-33 8C-40-24-40-52-34-72H34C40-52 38-20 28 8Z')
const finger = (x, tipX, tipY, width = 23) => limb(`M${x}-66L${tipX} ${tipY}`, width)

export const HANDS = {
  open: (skin) =>
    `${solid(merge(palm, finger(-25, -44, -128), finger(-8, -14, -146), finger(10, 18, -143), finger(25, 47, -122, 21), limb('M-24-24L-70-60', 25)), skin, { shade: 0.09, depth: 9 })}${stroke('M-22-26Q-4-34-2-6', 5)}`,
  ring: (skin) =>
    `${solid(merge(palm, finger(-6, 2, -150), finger(10, 32, -144), finger(25, 58, -120, 21), limb('M-24-66C-34-112-66-114-74-90C-80-66-58-46-28-38', 23)), skin, { shade: 0.09, depth: 9 })}${stroke('M18-28Q6-30 2-12', 5)}`,
  point: (skin) =>
    `${solid(merge(outline('M-34 8C-42-30-42-62-34-78Q0-92 34-76C44-54 40-18 28 8Z'), limb('M-22-70L-26-154', 25)), skin, { shade: 0.09, depth: 9 })}${stroke('M-4-84V-52M15-82V-54M-34-34Q-6-52 12-36Q16-22-4-20', 6)}`,
  thumb: (skin) =>
    `${solid(merge(outline('M-36 4C-44-26-44-58-34-72Q4-84 38-66C46-44 44-14 30 4Z'), limb('M-20-62L-24-122', 28)), skin, { shade: 0.09, depth: 9 })}${stroke('M4-56H38M4-38H41M4-20H38', 6)}`,
  fist: (skin) =>
    `${solid(merge(outline('M-38 4C-46-26-46-62-36-78Q0-94 38-76C48-52 44-14 30 4Z')), skin, { shade: 0.09, depth: 9 })}${stroke('M-17-84V-54M3-87V-54M22-82V-52M-38-34Q-6-50 16-36Q20-20-2-18', 6)}`,
}
export const hand = (name, skin, x, y, turn) => place(x, y, 1.12, HANDS[name](skin), turn)
