import { AccessibilityInfo } from 'react-native'
import type { ScreenReader } from './types'

export const { announce, followTo, startKeys }: ScreenReader = {
  announce: (text) => AccessibilityInfo.announceForAccessibility(text),
  followTo: (view) => view && AccessibilityInfo.sendAccessibilityEvent(view, 'focus'),
  startKeys: () => () => {},
}
