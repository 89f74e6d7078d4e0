import type { ViewStyle } from 'react-native'
import { type CSSStyle, cubicBezier, useReducedMotion } from 'react-native-reanimated'

type Motion = CSSStyle<ViewStyle>

/** Goes a little too far and comes back. The style types of the web know timing functions by name only. */
export const springy = cubicBezier(0.2, 1.3, 0.4, 1) as never
const STAGGER_MS = 45

/** Comes in from below, one piece after the other. It can be pressed from the start. */
export const rise = (place: number): Motion => ({
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 18 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: '320ms',
  animationDelay: `${place * STAGGER_MS}ms`,
  animationTimingFunction: springy,
  animationFillMode: 'backwards',
})

export const pop: Motion = {
  animationName: { from: { transform: [{ scale: 0 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: '300ms',
  animationTimingFunction: springy,
}

/** Right: it jumps. */
export const jump: Motion = {
  animationName: {
    '0%': { transform: [{ translateY: 0 }, { scale: 1 }] },
    '35%': { transform: [{ translateY: -8 }, { scale: 1.04 }] },
    '70%': { transform: [{ translateY: 1 }, { scale: 0.99 }] },
    '100%': { transform: [{ translateY: 0 }, { scale: 1 }] },
  },
  animationDuration: '420ms',
  animationTimingFunction: 'ease-out',
}

/** Wrong: it shakes its head. The same movement twice in a row starts again only in the other direction. */
export const shake = (direction: 1 | -1 = 1): Motion => {
  const at = (translateX: number) => ({ transform: [{ translateX: translateX * direction }] })
  return {
    animationName: { '0%': at(0), '25%': at(10), '50%': at(-10), '75%': at(10), '100%': at(0) },
    animationDuration: '200ms',
    animationTimingFunction: 'linear',
  }
}

/** The motion, or none for learners who have asked for stillness. */
export function useMotion(motion: Motion | undefined): Motion | undefined {
  return useReducedMotion() ? undefined : motion
}
