/*
 * Builds the entrance animations of the summary as constants, staggered by delays from 100 to 1250
 * ms. They are made once, when the module loads, so `still` is read at that moment and a later
 * change has no effect on them.
 */
import { easing, play as playFrames } from '@/ui/keyframes'
import { still } from '@/ui/moving'

const play: typeof playFrames = (frames, delayMs) => (still ? {} : playFrames(frames, delayMs))

/**
 * A negative offset enters from above: `slide(-18, 550, 100)` starts 18 units too high and rests
 * at 0 after 550 ms of movement.
 */
const slide = (offset: number, durationMs: number, delayMs: number) =>
  play(
    {
      0: { opacity: 0, transform: [{ translateY: offset }], animationTimingFunction: easing.quintOut },
      [durationMs]: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    delayMs,
  )

const pop = (delayMs: number) =>
  play(
    {
      0: {
        opacity: 0,
        transform: [{ translateY: 10 }, { scale: 0.8 }],
        animationTimingFunction: easing.backOut,
      },
      500: { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] },
    },
    delayMs,
  )

export const titleEntering = slide(-18, 550, 100)
/**
 * Overshoots at 490 ms, 70 % of the way, and settles by 700 ms.
 */
export const avatarEntering = play(
  {
    0: { opacity: 0, transform: [{ scale: 0.6 }, { rotate: '-15deg' }] },
    490: { opacity: 1, transform: [{ scale: 1.04 }, { rotate: '2deg' }] },
    700: { opacity: 1, transform: [{ scale: 1 }, { rotate: '0deg' }] },
  },
  250,
)
export const progressEntering = slide(24, 500, 450)
/**
 * The three cards follow each other at steps of 120 ms.
 */
export const statCard1Entering = pop(700)
export const statCard2Entering = pop(820)
export const statCard3Entering = pop(940)
export const nextCardEntering = slide(32, 550, 1100)
export const heartBeatEntering = play(
  {
    0: { opacity: 0, transform: [{ scale: 0 }] },
    240: { opacity: 1, transform: [{ scale: 1.35 }] },
    420: { opacity: 1, transform: [{ scale: 0.9 }] },
    600: { opacity: 1, transform: [{ scale: 1 }] },
  },
  1200,
)
export const ctaButtonEntering = slide(16, 600, 1250)
