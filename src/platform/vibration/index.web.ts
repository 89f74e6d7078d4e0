import type { StartVibration } from './types'

function vibrate(pattern: number[]) {
  // A browser refuses, and complains, before the first touch.
  if (navigator.userActivation?.hasBeenActive !== false) navigator.vibrate?.(pattern)
}

/** A browser's pattern begins with a buzz and plays once. */
export const startVibration: StartVibration = (pattern) => {
  const once = () => vibrate([0, ...pattern])
  const timer = setInterval(
    once,
    pattern.reduce((total, ms) => total + ms, 0),
  )
  once()
  return () => {
    clearInterval(timer)
    vibrate([])
  }
}
