import type { ReactNode } from 'react'
import { View } from 'react-native'

/** Gestures need no root in a browser, so the first screen loads without their library. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return <View style={{ flex: 1 }}>{children}</View>
}
