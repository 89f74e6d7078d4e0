/** Will track notifications that were received and opened. */
export function NotificationAnalyticsHandler() {
  return null
}
