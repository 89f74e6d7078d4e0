/** Will track each change of screen. */
export function RouterScreenTracker() {
  return null
}
