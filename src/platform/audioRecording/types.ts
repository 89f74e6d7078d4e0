export type MicrophonePermission = {
  status: 'granted' | 'undetermined' | 'denied'
  /** False: only the system's settings can change it. */
  canAskAgain: boolean
}

export interface Microphone {
  /** Both may reject. */
  get(): Promise<MicrophonePermission>
  /** Shows the system's question where it still can be shown. */
  ask(): Promise<MicrophonePermission>
}

/** The content of a recording; null when there is no such file any more. */
export type ReadRecording = (uri: string) => Promise<Uint8Array | null>
