export type GoogleTokens = { idToken: string | null; accessToken?: string }

export type GoogleSignInProblem = 'cancelled' | 'inProgress' | 'noServices'

/** The failures that a learner can be told about; anything else is thrown as the provider gave it. */
export class GoogleSignInError extends Error {
  name = 'GoogleSignInError'
  constructor(
    readonly problem: GoogleSignInProblem,
    options?: ErrorOptions,
  ) {
    super(problem, options)
  }
}

export interface GoogleSignIn {
  /** False when this build has no way to sign in with Google. */
  configure(): boolean
  /** Lets the learner choose an account. */
  signIn(): Promise<GoogleTokens>
  /** Forgets the choice, so that the next sign-in asks again. */
  signOut(): Promise<void>
}
