import type { ReactNode } from 'react'

export interface SheetLook {
  /** Heights as parts of the screen, or as high as the content. It opens at the first. */
  detents: 'fitToContents' | readonly number[]
  /** Points that the content needs: a small phone gives the sheet a larger part of its screen. */
  minHeight?: number
  /** Whether a downward swipe closes it. The system's back always does. */
  swipeToClose: boolean
  background?: string
}

export interface SheetFrameProps {
  look: SheetLook
  /** The sheet is to leave; `onClosed` follows when it may be taken away. */
  closing: boolean
  onClosed: () => void
  /** The learner wants it gone without an answer. */
  onDismiss: () => void
  children: ReactNode
}

/** A modal without a panel of its own: it fades in over the screen. */
export type FadeFrameProps = Omit<SheetFrameProps, 'look'>
