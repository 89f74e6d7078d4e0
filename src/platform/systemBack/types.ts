/** How the app's router goes back. */
export interface BackRouter {
  canGoBack: () => boolean
  back: () => void
}

/** Whether nothing is left of what an address of the app has shown. */
export type IsOver = (url: string) => boolean
