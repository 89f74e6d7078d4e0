import { useNavigationState, useRoute } from 'expo-router/react-navigation'
import type { ReactNode } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import type { FramedScreen } from './framedScreen'
import { frameScreen } from './frameScreen'

/** The `screenLayout` of every tab navigator. */
export const frameTab = (screen: FramedScreen) =>
  Platform.OS === 'web' ? <TabScene>{frameScreen(screen)}</TabScene> : frameScreen(screen)

/**
 * Tabs keep their screens while another one is open. A browser must be told that nobody sees them, or the
 * keyboard and screen readers would find them; their place in a list stays.
 */
function TabScene({ children }: { children: ReactNode }) {
  const { key } = useRoute()
  const isOpen = useNavigationState(({ index, routes }) => routes[index]?.key === key)
  return <View style={[styles.scene, !isOpen && hidden]}>{children}</View>
}

const hidden = { visibility: 'hidden' } as ViewStyle
const styles = StyleSheet.create({ scene: { flex: 1 } })
