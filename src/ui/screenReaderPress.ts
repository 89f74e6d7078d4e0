import { Platform, type ViewProps } from 'react-native'

/**
 * A screen reader's double tap on what a finger moves or holds, and doesn't just press. Android hands it over as an
 * action. An iPhone would offer that only in a menu, and tap by itself.
 */
export const screenReaderPress = (press: () => void): ViewProps =>
  Platform.OS === 'ios'
    ? { onAccessibilityTap: press }
    : { accessibilityActions: [{ name: 'activate' }], onAccessibilityAction: press }
