/** Will bind incoming calls of characters to the phone. Without calls there is nothing to do. */
export function CallKeepBootstrap() {
  return null
}
