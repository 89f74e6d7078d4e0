import type { ViewInstance } from 'react-native'

export interface ScreenReader {
  /** Says a text without moving the focus. */
  announce(text: string): void
  /** Leads the focus to something that has taken the place of what had it. */
  followTo(view: ViewInstance | null): void
  /** In a browser, leads the focus to the beginning of the screen that has come in the place of what had it. */
  beginScreen(): void
  /**
   * Lets Space choose answers and switches, as it does with a browser's own, and gives the focus back to what was pressed
   * when its screen is in front again. Returns the way to stop.
   */
  startKeys(): () => void
}
