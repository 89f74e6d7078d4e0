import { LoggerService } from '@/core/loggerService'

/**
 * What other features do when a learner signs in or out. They register it at start-up; accounts know none
 * of them. Whoever registers late hears at once what has happened since the last sign-out.
 */
type SignInHandlers = {
  /** After any learner's profile has been loaded. The sign-in waits for it. */
  onProfileLoaded?: (userId: string, isAnonymous: boolean) => Promise<void>
  /** Once at the start, when the stored session has been taken care of. */
  onSessionRestored?: () => Promise<void>
  /** A newcomer's account was gone at the start, and an empty one has taken its place. */
  onAnonymousAccountRenewed?: (userId: string) => Promise<void>
  /** After the profile of an identified learner has been loaded. Runs in the background. */
  onSignIn?: (userId: string) => Promise<void>
  /** While the session still exists, so that rows of the learner can be changed. */
  beforeSignOut?: (userId: string) => Promise<void>
  /** Once for each learner who reaches the main app. */
  onMainApp?: (userId: string) => Promise<void>
  /** Whether screens can be opened without a redirect to come. */
  onRoutingReady?: (isReady: boolean) => void
}

type Moment = Exclude<keyof SignInHandlers, 'beforeSignOut'>

const registered = new Set<SignInHandlers>()
/** The latest of each, in the order in which they came. */
const happened = new Map<Moment, unknown[]>()

async function tell(handlers: SignInHandlers, moment: Moment, details: unknown[]): Promise<boolean> {
  try {
    await (handlers[moment] as ((...details: unknown[]) => unknown) | undefined)?.(...details)
    return true
  } catch (error) {
    LoggerService.warn('signInHandlers', 'Follow-up of the sign-in failed', { moment, error })
    return false
  }
}

/** Returns the way to take them back. */
export function registerSignInHandlers(handlers: SignInHandlers): () => void {
  registered.add(handlers)
  for (const [moment, details] of [...happened]) void tell(handlers, moment, details)
  return () => {
    registered.delete(handlers)
  }
}

/** Never fails. True when every handler has done its work. */
export async function tellSignInHandlers<M extends Moment>(
  moment: M,
  ...details: Parameters<Required<SignInHandlers>[M]>
): Promise<boolean> {
  happened.delete(moment)
  happened.set(moment, details)
  return (await Promise.all([...registered].map((handlers) => tell(handlers, moment, details)))).every(
    Boolean,
  )
}

/** Nobody hears later of a learner who has signed out. */
export function forgetSignIn(): void {
  for (const moment of happened.keys()) if (moment !== 'onRoutingReady') happened.delete(moment)
}

export const signInHandlers = (): SignInHandlers[] => [...registered]
