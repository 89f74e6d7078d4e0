import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AFTER_TOUCH_MS, SHIELD_MS } from './types'

let touchedAt = Number.NEGATIVE_INFINITY
let raisedAt = Number.NEGATIVE_INFINITY
let holders = 0

/** The second tap of a double tap must not act on what the first has brought. */
export function raiseTouchShield(): void {
  const now = performance.now()
  if (now - touchedAt < AFTER_TOUCH_MS) raisedAt = now
}

/** Keeps it up for as long as what a tap has set off takes. Returns the way to let it go. */
export function holdTouchShield(): () => void {
  if (performance.now() - touchedAt >= AFTER_TOUCH_MS) return () => {}
  holders += 1
  return () => {
    holders -= 1
    raisedAt = performance.now()
  }
}

const isRaised = () => holders > 0 || performance.now() - raisedAt < SHIELD_MS
const noteTouch = () => {
  if (!isRaised()) touchedAt = performance.now()
}

/** Around the whole app: it is asked about every touch first, also about those on sheets. */
export function TouchShield({ children }: { children: ReactNode }) {
  return (
    <View style={styles.fill} onStartShouldSetResponderCapture={isRaised} onTouchEndCapture={noteTouch}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
