import { Platform, type ViewStyle } from 'react-native'

/**
 * Tabs keep their screens while another one is open. A browser must be told that nobody sees them, or the
 * keyboard and screen readers would find them; their place in a list stays.
 */
export const inactiveScene = (navigation: { isFocused: () => boolean }): ViewStyle | undefined =>
  Platform.OS === 'web' && !navigation.isFocused() ? ({ visibility: 'hidden' } as ViewStyle) : undefined
