export interface Biometrics {
  /** The device can read a finger or face, and knows its owner's. */
  isAvailable(): Promise<boolean>
  /** Shows the system's prompt. The device's passcode will do, too. */
  authenticate(texts: { message: string; fallbackLabel: string }): Promise<boolean>
}
