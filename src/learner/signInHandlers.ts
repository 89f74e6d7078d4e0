/**
 * What other features do when a learner signs in or out. They register it at start-up; accounts know none
 * of them.
 */
export type SignInHandlers = {
  /** After any learner's profile has been loaded. The sign-in waits for it. */
  onProfileLoaded?: (userId: string, isAnonymous: boolean) => Promise<void>
  /** Once at the start, when the stored session has been taken care of. */
  onSessionRestored?: () => Promise<void>
  /** After the profile of an identified learner has been loaded. Runs in the background. */
  onSignIn?: (userId: string) => Promise<void>
  /** While the session still exists, so that rows of the learner can be changed. */
  beforeSignOut?: (userId: string) => Promise<void>
  /** Once for each learner who reaches the main app. */
  onMainApp?: (userId: string) => Promise<void>
  /** Whether screens can be opened without a redirect to come. */
  onRoutingReady?: (isReady: boolean) => void
}

const registered = new Set<SignInHandlers>()

/** Returns the way to take them back. */
export function registerSignInHandlers(handlers: SignInHandlers): () => void {
  registered.add(handlers)
  return () => {
    registered.delete(handlers)
  }
}

export const signInHandlers = (): SignInHandlers[] => [...registered]
