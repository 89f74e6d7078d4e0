import type { SheetLook } from './types'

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
