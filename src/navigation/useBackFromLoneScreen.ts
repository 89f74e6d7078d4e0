import { useEffect } from 'react'
import { BackHandler } from 'react-native'
import { useLatestRef } from '@/core/useLatestRef'
import { hasScreenBelow, type LegacyNavigation } from './legacyNavigationAdapter'

/**
 * The system's back on a screen that a reload, a link or a sign-up has opened with nothing below it. Left to the
 * tabs, it would show the home tab and keep this screen alive behind it.
 */
export function useBackFromLoneScreen(
  navigation: Pick<LegacyNavigation, 'getState' | 'isFocused'>,
  onBack: (() => void) | null,
): void {
  const latest = useLatestRef({ navigation, onBack })
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      const { navigation, onBack } = latest.current
      if (!onBack || !navigation.isFocused() || hasScreenBelow(navigation)) return false
      onBack()
      return true
    })
    return () => subscription.remove()
  }, [latest])
}
