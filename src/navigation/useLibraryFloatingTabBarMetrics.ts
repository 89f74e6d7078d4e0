import { useState } from 'react'
import { Platform } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

export const LIBRARY_FLOATING_TAB_BAR_HEIGHT = 68
const CONTENT_GAP = 12

/** Points between the screen's lower edge and the bar's. A browser has no system bar to stay clear of. */
export function getLibraryFloatingTabBarBottomOffset(
  bottomInset: number,
  platform: string = 'android',
): number {
  if (platform === 'web') return bottomInset + 12
  return platform === 'android' ? Math.max(bottomInset, 48) + 8 : Math.max(bottomInset - 20, 8) + 4
}

/** Points that content keeps free at its end so as not to run under the bar. */
export const getLibraryFloatingTabBarContentInset = (bottomInset: number, platform?: string): number =>
  getLibraryFloatingTabBarBottomOffset(bottomInset, platform) + LIBRARY_FLOATING_TAB_BAR_HEIGHT + CONTENT_GAP

export function useLibraryFloatingTabBarMetrics() {
  const { bottom } = useSafeAreaInsets()
  const [bottomInset] = useState(bottom)
  return {
    bottomInset,
    bottomOffset: getLibraryFloatingTabBarBottomOffset(bottomInset, Platform.OS),
    contentBottomInset: getLibraryFloatingTabBarContentInset(bottomInset, Platform.OS),
  }
}
