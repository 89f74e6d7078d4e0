import type { ViewStyle } from 'react-native'
import { curve, moving } from './moving'

export const easing = {
  quadIn: curve(0.55, 0.085, 0.68, 0.53),
  quadOut: curve(0.25, 0.46, 0.45, 0.94),
  quadInOut: curve(0.455, 0.03, 0.515, 0.955),
  cubicOut: curve(0.215, 0.61, 0.355, 1),
  quintOut: curve(0.22, 1, 0.36, 1),
  backOut: curve(0.34, 1.56, 0.64, 1),
  roll: curve(0.1, 0.7, 0.1, 1),
  springy: curve(0.2, 1.4, 0.4, 1),
}

type Frame = ViewStyle & { animationTimingFunction?: never }

/** One run through frames that are named by their moment in milliseconds. The first one holds until `delayMs`. */
export function play(frames: Record<number, Frame>, delayMs = 0): ViewStyle {
  const moments = Object.keys(frames).map(Number)
  const durationMs = Math.max(...moments)
  return moving({
    animationName: Object.fromEntries(
      moments.map((ms) => [`${Math.round((ms / durationMs) * 10_000) / 100}%`, frames[ms] ?? {}]),
    ),
    animationDuration: `${durationMs}ms`,
    animationDelay: `${delayMs}ms`,
    animationFillMode: 'both',
    animationTimingFunction: 'linear',
  })
}
