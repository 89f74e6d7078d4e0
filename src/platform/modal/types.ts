import type { ReactNode } from 'react'

export interface AppModalProps {
  visible: boolean
  /** The system's back, or Escape in a browser. */
  onRequestClose: () => void
  children: ReactNode
  /** What a screen reader calls it; without one, its heading or its first words. */
  label?: string
  /** Phones only: whether it reaches under the status bar. */
  statusBarTranslucent?: boolean
  testID?: string
}
