import type { RefObject } from 'react'
import type { ViewInstance } from 'react-native'

export interface ShareContent {
  text: string
  /** Headline of the sheet, where it has one. */
  title?: string
  url?: string
  /** A picture that `captureView` has made. */
  imageUri?: string
}

/**
 * - "shared": handed over; some systems don't tell whether the learner went through with it
 * - "dismissed": the learner closed the sheet
 * - "saved": there is no sheet here, so the picture was downloaded or the text copied
 */
export type ShareOutcome = 'shared' | 'dismissed' | 'saved'

/** Opens the system's share sheet. Call it from a press: browsers allow it only then. */
export type Share = (content: ShareContent) => Promise<ShareOutcome>

/** A picture of the view as a temporary file (PNG), without what clips the view from outside. */
export type CaptureView = (view: RefObject<ViewInstance | null>) => Promise<string>
