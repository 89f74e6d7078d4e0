import type { ViewStyle } from 'react-native'
import { curve, moving, still } from '@/ui/moving'

/** Goes a little too far and comes back. */
export const springy = curve(0.2, 1.3, 0.4, 1)
const STAGGER_MS = 45

/** The motion, or none for learners who have asked for stillness. Make it once, outside the component. */
export const unlessStill = (motion: Parameters<typeof moving>[0]) => (still ? undefined : moving(motion))

const rises: (ViewStyle | undefined)[] = []

/** Comes in from below, one piece after the other. It can be pressed from the start. */
export const rise = (place: number) => {
  rises[place] ??= unlessStill({
    animationName: {
      from: { opacity: 0, transform: [{ translateY: 18 }] },
      to: { opacity: 1, transform: [{ translateY: 0 }] },
    },
    animationDuration: '320ms',
    animationDelay: `${place * STAGGER_MS}ms`,
    animationTimingFunction: springy,
    animationFillMode: 'backwards',
  })
  return rises[place]
}

export const pop = unlessStill({
  animationName: { from: { transform: [{ scale: 0 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: '300ms',
  animationTimingFunction: springy,
})

/** Right: it jumps. */
export const jump = unlessStill({
  animationName: {
    '0%': { transform: [{ translateY: 0 }, { scale: 1 }] },
    '35%': { transform: [{ translateY: -8 }, { scale: 1.04 }] },
    '70%': { transform: [{ translateY: 1 }, { scale: 0.99 }] },
    '100%': { transform: [{ translateY: 0 }, { scale: 1 }] },
  },
  animationDuration: '420ms',
  animationTimingFunction: 'ease-out',
})

/**
 * Wrong: it shakes its head. The same movement twice in a row starts again only in the other direction, so there are
 * two to take turns.
 */
export const shakes = [1, -1].map((direction) => {
  const at = (translateX: number) => ({ transform: [{ translateX: translateX * direction }] })
  return unlessStill({
    animationName: { '0%': at(0), '25%': at(10), '50%': at(-10), '75%': at(10), '100%': at(0) },
    animationDuration: '200ms',
    animationTimingFunction: 'linear',
  })
})
