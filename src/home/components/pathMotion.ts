import type { ViewStyle } from 'react-native'
import { moving, still } from '@/ui/moving'
import { motion } from '@/ui/tokens'

const percent = (ms: number, ofMs: number) => `${Math.round((ms / ofMs) * 1000) / 10}%`

/** Light behind the node that comes next: it rises, falls and rests. */
const GLOW_MS = 2600
export const glowing = still
  ? { opacity: 1 }
  : moving({
      animationName: {
        '0%': { opacity: 0.54, animationTimingFunction: 'ease-out' },
        [percent(900, GLOW_MS)]: { opacity: 1, animationTimingFunction: 'ease-in' },
        [percent(1950, GLOW_MS)]: { opacity: 0.54 },
        '100%': { opacity: 0.54 },
      },
      animationDuration: `${GLOW_MS}ms`,
      animationIterationCount: 'infinite',
    })

export const pausing = { animationPlayState: 'paused' } as ViewStyle

/** The mark of a node that has just been finished. */
const tilted = (scale: number) => ({ transform: [{ rotate: '-8deg' }, { scale }] })
export const stamped = still
  ? {}
  : moving({
      animationName: {
        '0%': { opacity: 0, ...tilted(2.2), animationTimingFunction: 'ease-in' },
        '70%': { opacity: 1, ...tilted(0.92) },
        '100%': { opacity: 1, ...tilted(1) },
      },
      animationDuration: '380ms',
      animationDelay: '250ms',
      animationFillMode: 'both',
    })

/** A band of light that runs over the popover's button and rests. */
const SWEEP_MS = 2550
const at = (translateX: number) => ({ transform: [{ translateX }, { rotate: '14deg' }] })
export const sweeping = still
  ? { opacity: 0 }
  : moving({
      animationName: {
        '0%': { ...at(-120), animationTimingFunction: 'ease-out' },
        [percent(1450, SWEEP_MS)]: at(320),
        '100%': at(320),
      },
      animationDuration: `${SWEEP_MS}ms`,
      animationIterationCount: 'infinite',
    })

/** Places that wait for their content. */
export const breathing = still
  ? { opacity: 0.8 }
  : moving({
      animationName: { from: { opacity: 1 }, to: { opacity: 0.45 } },
      animationDuration: '900ms',
      animationDirection: 'alternate',
      animationIterationCount: 'infinite',
      animationTimingFunction: 'ease-in-out',
    })

/** What appears over the path fades in, from `offset` points away. */
const appearing = (offset: number) =>
  still
    ? {}
    : moving({
        animationName: {
          from: { opacity: 0, transform: [{ translateY: offset }] },
          to: { opacity: 1, transform: [{ translateY: 0 }] },
        },
        animationDuration: `${motion.quick}ms`,
      })
export const fadingIn = appearing(0)
export const droppingIn = appearing(-25)
