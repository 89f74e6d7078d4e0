/** Will track when the app leaves and enters the screen. */
export function AppLifecycleTracker() {
  return null
}
