import type { SheetLook } from './types'

/** A browser has no sheets: the screen below stays in view and `SheetFrame` draws the panel. */
export function sheetOptions(_look: SheetLook, _windowHeight: number, _fontScale: number) {
  return {
    presentation: 'transparentModal',
    animation: 'none',
    contentStyle: { backgroundColor: 'transparent' },
  } as const
}
