import type { SheetLook } from './types'

/** The heights at which a sheet rests, as parts of the screen. Larger texts need more of it. */
export function sheetDetents(
  { detents, minHeight = 0 }: SheetLook,
  windowHeight: number,
  fontScale = 1,
): number[] | null {
  if (detents === 'fitToContents') return null
  const needed = (minHeight * Math.max(1, fontScale)) / windowHeight
  return detents.map((part) => Math.min(1, Math.max(part, needed)))
}
