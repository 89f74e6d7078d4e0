import { Platform, useWindowDimensions } from 'react-native'

export interface AppWindow {
  width: number
  height: number
  /** The app stands as a column in a wider window. */
  framed: boolean
}

const WIDE_FROM = 600
const COLUMN = { width: 412, height: 892 }
const MARGIN = 24

/** The part of the window that the app fills: all of it on a phone, a phone-shaped column on a wide one. */
export function appWindowIn(width: number, height: number): AppWindow {
  if (width < WIDE_FROM) return { width, height, framed: false }
  const room = height - 2 * MARGIN
  return { width: COLUMN.width, height: room < 560 ? height : Math.min(room, COLUMN.height), framed: true }
}

/** Size of the app's own area, which screens measure in place of the window, and of the learner's texts. */
export function useAppWindow(): AppWindow & { fontScale: number } {
  const { width, height, fontScale } = useWindowDimensions()
  const area = Platform.OS === 'web' ? appWindowIn(width, height) : { width, height, framed: false }
  return { ...area, fontScale }
}
