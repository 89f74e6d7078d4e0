import type { SheetLook } from './types'

/** The heights at which a sheet rests, as parts of the screen. */
export function sheetDetents({ detents, minHeight = 0 }: SheetLook, windowHeight: number): number[] | null {
  if (detents === 'fitToContents') return null
  return detents.map((part) => Math.min(1, Math.max(part, minHeight / windowHeight)))
}
