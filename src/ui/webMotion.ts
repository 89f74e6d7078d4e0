import { Platform, type ViewStyle } from 'react-native'

/** The learner has asked the browser for less movement. */
export const prefersStillness = (): boolean =>
  Platform.OS === 'web' && globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches === true

/** A style transition where the platform has them; a phone changes the value at once. */
export function webTransition(property: string, durationMs: number): ViewStyle | undefined {
  if (Platform.OS !== 'web' || prefersStillness()) return undefined
  return { transitionProperty: property, transitionDuration: `${durationMs}ms` } as ViewStyle
}
