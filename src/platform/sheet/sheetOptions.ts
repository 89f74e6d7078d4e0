import { sheetDetents } from './sheetDetents'
import type { SheetLook } from './types'

/** Options of a stack screen that is shown as a sheet. */
export function sheetOptions(look: SheetLook, windowHeight: number, fontScale: number) {
  const { swipeToClose, background = '#FFFFFF' } = look
  return {
    presentation: 'formSheet',
    animation: 'slide_from_bottom',
    gestureEnabled: swipeToClose,
    gestureDirection: 'vertical',
    sheetAllowedDetents: sheetDetents(look, windowHeight, fontScale) ?? 'fitToContents',
    sheetInitialDetentIndex: 0,
    sheetExpandsWhenScrolledToEdge: true,
    sheetGrabberVisible: true,
    contentStyle: { backgroundColor: background },
  } as const
}
