import { confetti, drop, flame, heart, sparkle, star } from './props.mjs'

/** How each of the cast answers what the learner does; the names are those of the picture files. */
export const REACTIONS = {
  start: {
    brows: 'glad',
    mouth: 'smile',
    right: ['greet', 'open'],
    behind: sparkle(150, 250, 1.1) + sparkle(92, 360, 0.6),
  },
  correct: {
    eyes: 'joy',
    brows: 'glad',
    mouth: 'smile',
    right: ['greet', 'ring'],
    behind: sparkle(140, 250, 1.1) + sparkle(880, 250, 0.7) + sparkle(90, 370, 0.6),
  },
  incorrect: { brows: 'worried', mouth: 'sorry', front: drop(792, 300, 0.95) },
  recovery: {
    eyes: 'wink',
    mouth: 'grin',
    right: ['greet', 'thumb'],
    behind: sparkle(866, 290, 1.1) + sparkle(926, 410, 0.6),
  },
  milestone: {
    brows: 'glad',
    mouth: 'laugh',
    right: ['greet', 'point'],
    behind: star(140, 300, 1.35, -12) + sparkle(870, 260, 0.9),
  },
  combo3: {
    eyes: 'wink',
    brows: 'glad',
    mouth: 'smile',
    right: ['greet', 'fist'],
    behind: flame(128, 340, 1.75) + flame(880, 300, 1.75),
  },
  combo5: {
    eyes: 'heart',
    brows: 'glad',
    mouth: 'laugh',
    blush: 0.65,
    behind:
      heart(124, 280, 1.2, -14) +
      heart(884, 240, 1.4, 12) +
      heart(918, 460, 0.8, 8) +
      heart(84, 470, 0.75, -8),
  },
  combo10: {
    eyes: 'joy',
    brows: 'glad',
    mouth: 'laugh',
    blush: 0.65,
    right: ['cheer', 'fist'],
    left: ['cheer', 'fist'],
    behind: flame(112, 250, 1.9) + flame(888, 250, 1.9),
    front: star(240, 90, 0.9, -14) + star(760, 90, 0.9, 14),
  },
  complete: {
    eyes: 'joy',
    brows: 'glad',
    mouth: 'laugh',
    right: ['cheer', 'open'],
    left: ['cheer', 'open'],
    behind: confetti,
  },
}
