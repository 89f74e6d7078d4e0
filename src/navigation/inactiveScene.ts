import { Platform, type ViewStyle } from 'react-native'

interface SceneOptions {
  navigation: { getState: () => { index: number; routes: { key: string }[] } }
  route: { key: string }
}

/**
 * Tabs keep their screens while another one is open. A browser must be told that nobody sees them, or the
 * keyboard and screen readers would find them; their place in a list stays.
 */
export function inactiveScene({ navigation, route }: SceneOptions): ViewStyle | undefined {
  if (Platform.OS !== 'web') return undefined
  const { index, routes } = navigation.getState()
  return routes[index]?.key === route.key ? undefined : ({ visibility: 'hidden' } as ViewStyle)
}
