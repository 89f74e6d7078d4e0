import type { ViewInstance } from 'react-native'

export interface ScreenReader {
  /** Says a text without moving the focus. */
  announce(text: string): void
  /** Leads the focus to something that has taken the place of what had it. */
  followTo(view: ViewInstance | null): void
  /**
   * Lets Space choose answers and switches, as it does with a browser's own, and keeps the focus where the learner is when
   * a control or a screen comes or goes. Returns the way to stop.
   */
  startKeys(): () => void
}
