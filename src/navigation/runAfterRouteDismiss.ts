/** How long a modal takes to leave the screen. */
const DISMISS_MS = 350

/** Runs once the closing modal is gone, also when whoever asked is gone by then. */
export function runAfterRouteDismiss(callback: () => void) {
  setTimeout(callback, DISMISS_MS)
}
