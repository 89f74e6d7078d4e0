type AppleCredential = { idToken: string | null; fullName: string }

export interface AppleSignIn {
  /** Whether this platform offers it at all. */
  readonly isOffered: boolean
  isAvailable(): Promise<boolean>
  /** Apple tells the name the first time only. A cancelled prompt fails with code "ERR_REQUEST_CANCELED". */
  signIn(): Promise<AppleCredential>
  /** The code of a fresh sign-in, with which a server can ask Apple for more. It serves once, within five minutes. */
  getCode(): Promise<string | null>
}
