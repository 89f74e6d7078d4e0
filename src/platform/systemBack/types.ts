/** How the app's router goes back. */
export interface BackRouter {
  canGoBack: () => boolean
  back: () => void
}
