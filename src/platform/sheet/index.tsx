import { useEffect } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { SheetGrabber } from './SheetGrabber'
import type { FadeFrameProps, SheetFrameProps, SheetLook } from './types'

/** Options of a stack screen that is shown as a sheet. */
export function sheetOptions({ detents, swipeToClose, background = '#FFFFFF' }: SheetLook) {
  return {
    presentation: 'formSheet',
    animation: 'slide_from_bottom',
    gestureEnabled: swipeToClose,
    gestureDirection: 'vertical',
    sheetAllowedDetents: detents === 'fitToContents' ? detents : [...detents],
    sheetInitialDetentIndex: 0,
    sheetExpandsWhenScrolledToEdge: true,
    sheetGrabberVisible: true,
    contentStyle: { backgroundColor: background },
  } as const
}

function useClosed(closing: boolean, onClosed: () => void) {
  useEffect(() => {
    if (closing) onClosed()
  }, [closing, onClosed])
}

export function SheetFrame({ look, closing, onClosed, children }: SheetFrameProps) {
  useClosed(closing, onClosed)
  return (
    <View style={look.detents === 'fitToContents' ? styles.content : styles.fill}>
      {Platform.OS === 'android' && <SheetGrabber />}
      {children}
    </View>
  )
}

export function FadeFrame({ closing, onClosed, children }: FadeFrameProps) {
  useClosed(closing, onClosed)
  return <View style={styles.fill}>{children}</View>
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { width: '100%' } })
