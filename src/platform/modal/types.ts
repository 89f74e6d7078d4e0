import type { ReactNode } from 'react'

export interface AppModalProps {
  visible: boolean
  /** The system's back, or Escape in a browser. */
  onRequestClose: () => void
  children: ReactNode
  /** Phones only: whether it reaches under the status bar. */
  statusBarTranslucent?: boolean
  testID?: string
}
