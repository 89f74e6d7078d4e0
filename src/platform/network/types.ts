export interface Network {
  /** False only when the device is known to be offline. */
  isOnline(): boolean
  /** Tells each change of `isOnline`. Returns the way to stop. */
  onChange(listener: (isOnline: boolean) => void): () => void
  /**
   * Calls when a connection may be back, and whenever the learner comes back to the app: what waits is tried again, and
   * what is shown is read again. Returns the way to stop.
   */
  onReconnect(listener: () => void): () => void
  /** For whoever finds out by itself that a connection is back: tells all who listen. */
  tellReconnect(): void
}
