/** Will open what a tapped notification is about. */
export function NotificationNavigationHandler() {
  return null
}
