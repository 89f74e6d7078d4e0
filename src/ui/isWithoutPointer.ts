import type { GestureResponderEvent } from 'react-native'

/** In a browser, a press by a key or a screen reader counts no clicks. */
export const isWithoutPointer = ({ nativeEvent }: GestureResponderEvent) =>
  (nativeEvent as { detail?: number }).detail === 0
