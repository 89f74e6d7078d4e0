import { type Href, router, useNavigation } from 'expo-router'

/** Leaves a developer screen. Opened by a link, it has nothing beneath it in its stack and gives way to `otherwise`. */
export function useWayBack(otherwise: Href) {
  const navigation = useNavigation()
  return () => (navigation.getState()?.index ? navigation.goBack() : router.replace(otherwise))
}
