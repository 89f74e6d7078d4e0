import type { ViewProps } from 'react-native'

export type FingerAreaProps = Pick<ViewProps, 'style' | 'onLayout'> & {
  isEnabled: boolean
  /** A finger comes down. `onMove` follows with the same place. */
  onDown: () => void
  /** Where the finger is, measured from the area's corner. A second finger isn't heard. */
  onMove: (x: number, y: number) => void
}
