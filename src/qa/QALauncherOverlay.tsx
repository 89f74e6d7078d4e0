/** Will offer the test scenarios as buttons. */
export function QALauncherOverlay(_props: { appRoutingReady: boolean }) {
  return null
}
