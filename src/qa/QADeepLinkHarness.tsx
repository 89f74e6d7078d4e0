/** Will run the test scenario that a link names. */
export function QADeepLinkHarness(_props: { appRoutingReady: boolean }) {
  return null
}
