import { Platform, type ViewStyle } from 'react-native'

/** A style transition where the platform has them; a phone changes the value at once. */
export function webTransition(property: string, durationMs: number): ViewStyle | undefined {
  if (Platform.OS !== 'web') return undefined
  return { transitionProperty: property, transitionDuration: `${durationMs}ms` } as ViewStyle
}
