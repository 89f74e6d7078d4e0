import type { ViewProps } from 'react-native'

export interface AppearProps extends ViewProps {
  /** Its place among things that appear one after another. */
  place?: number
}

export const RISE = 14
export const PAUSE_MS = 35
