export interface Network {
  /** False only when the device is known to be offline. */
  isOnline(): boolean
  /** Tells each change of `isOnline`. Returns the way to stop. */
  onChange(listener: (isOnline: boolean) => void): () => void
  /** Calls when a connection may be back, so that waiting writes are tried again. Returns the way to stop. */
  onReconnect(listener: () => void): () => void
}
