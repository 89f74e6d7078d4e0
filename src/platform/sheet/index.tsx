import { useEffect } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { SHEET_HANDLE_HEIGHT, SheetHandle } from '@/ui/SheetHandle'
import { useAppWindow } from '@/ui/useAppWindow'
import { useKeyboardOffset } from '@/ui/useKeyboardOffset'
import { sheetDetents } from './sheetDetents'
import type { FadeFrameProps, SheetFrameProps } from './types'

function useClosed(closing: boolean, onClosed: () => void) {
  useEffect(() => {
    if (closing) onClosed()
  }, [closing, onClosed])
}

export function SheetFrame({ look, closing, onClosed, children }: SheetFrameProps) {
  useClosed(closing, onClosed)
  const { height, fontScale } = useAppWindow()
  const keyboard = useKeyboardOffset()
  const { top, bottom } = useSafeAreaInsets()
  const isIos = Platform.OS === 'ios'
  // Without a limit the system cuts what is higher than the screen, and nothing scrolls.
  const maxHeight = height - top - (isIos ? bottom : 0)
  const detents = sheetDetents(look, height, fontScale)
  // The keyboard covers what the content leaves to the home bar. Android lifts the sheet, as far as there is room.
  const spared = isIos ? bottom : (1 - Math.max(...(detents ?? [1]))) * (height - top)
  const paddingBottom = Math.max(0, keyboard - spared)
  return (
    <View style={detents ? [styles.fill, { paddingBottom }] : [styles.content, { maxHeight }]}>
      {isIos ? <View style={styles.systemHandle} /> : <SheetHandle />}
      {children}
    </View>
  )
}

export function FadeFrame({ closing, onClosed, children }: FadeFrameProps) {
  useClosed(closing, onClosed)
  return <View style={styles.fill}>{children}</View>
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { width: '100%' },
  // An iPhone draws its own over the content.
  systemHandle: { height: SHEET_HANDLE_HEIGHT },
})
