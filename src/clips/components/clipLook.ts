import { Platform, type ViewStyle } from 'react-native'

export const clipColors = {
  page: '#030712',
  raised: '#1F2937',
  faint: '#9CA3AF',
  glass: 'rgba(0, 0, 0, 0.5)',
  highlight: '#7167FF',
  gold: '#FFD46C',
  chosen: '#3B82F6',
} as const

export const SUBTITLE_PANEL_HEIGHT = 240

/** The browser neither scrolls, zooms nor selects text here. */
export const ownGestures = (
  Platform.OS === 'web' ? { touchAction: 'none', userSelect: 'none' } : {}
) as ViewStyle

/** What is merely hidden, a browser still scrolls to when it gets the focus. */
export const cutOff = { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle
