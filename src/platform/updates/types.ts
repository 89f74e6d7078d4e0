export interface UpdateState {
  isUpdateAvailable: boolean
  isDownloading: boolean
  isUpdatePending: boolean
}

export interface Updates {
  /** Whether this build can be updated over the air. */
  enabled: boolean
  /** Whether the running script came over the air, not with the app. */
  isUpdate: boolean
  useState(): UpdateState
  check(): Promise<void>
  fetch(): Promise<void>
  /** Starts the app anew, with the newest script that is on the device. Rejects when it can't. */
  restart(): Promise<void>
}
