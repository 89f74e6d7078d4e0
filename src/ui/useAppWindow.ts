import { Platform, useWindowDimensions } from 'react-native'
import { largestText } from './textSize'
import { column } from './tokens'

export interface AppWindow {
  width: number
  height: number
  /** The app stands as a column in a wider window. */
  framed: boolean
}

const WIDE_FROM = 600
const COLUMN = { width: 412, height: 892 }
const MARGIN = 24

/** Below it, as on small phones, everything moves closer together, so that nothing needs scrolling. */
const LOW = 740
/** Below it, as in a flat window, controls stand beside what they belong to. */
const FLAT = 480
/** Below it the longest words need the room of the pictures beside them. */
const NARROW = 340
/** Below it, as on a page that is shown half as large again, a microphone has only signs beside it. */
const TIGHT = 280

/** The part of the window that the app fills: all of it on a phone, a phone-shaped column on a wide one. */
export function appWindowIn(width: number, height: number): AppWindow {
  if (width < WIDE_FROM) return { width, height, framed: false }
  const room = height - 2 * MARGIN
  return { width: COLUMN.width, height: room < 560 ? height : Math.min(room, COLUMN.height), framed: true }
}

interface Measures extends AppWindow {
  /** With what a browser's keyboard covers: the app goes on beneath it. */
  fullHeight: number
  /** Of a `column` in it. */
  columnWidth: number
  isLow: boolean
  isFlat: boolean
  isNarrow: boolean
  isTight: boolean
  /** How much larger than usual the texts are. */
  fontScale: number
  /** How much larger the phone's owner wants them. */
  wantedFontScale: number
}

/** The app's own area, which screens measure in place of the window. */
export function useAppWindow(): Measures {
  const { width, height, fontScale } = useWindowDimensions()
  const pageHeight = Platform.OS === 'web' ? innerHeight : height
  const full = Platform.OS === 'web' ? appWindowIn(width, pageHeight) : { width, height, framed: false }
  const area = { ...full, height: full.height - (pageHeight - height) }
  return {
    ...area,
    fullHeight: full.height,
    columnWidth: Math.min(area.width, column.maxWidth),
    isLow: area.height < LOW,
    isFlat: area.height < FLAT,
    isNarrow: area.width < NARROW,
    isTight: area.width < TIGHT,
    fontScale: Math.min(fontScale, largestText),
    wantedFontScale: fontScale,
  }
}
