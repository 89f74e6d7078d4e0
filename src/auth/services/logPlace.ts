import { LoggerService } from '@/core/loggerService'
import type { AuthFlow } from '../model/authFlow'

const PLACES: Partial<Record<AuthFlow['place']['at'], string>> = {
  gateAtWork: 'Waiting for SignupGate to resolve pending continuation',
  onboarding: 'Authenticated user requires first-story onboarding',
  main: 'User completed onboarding, proceeding to main app',
}

const isAnonymous = ({ identity }: AuthFlow) => identity.kind === 'anonymous'
const isSignedIn = ({ identity }: AuthFlow) => 'userId' in identity

/** Notes who the learner has become and where they belong now, for the next crash report. */
export function logPlace(category: string, before: AuthFlow, after: AuthFlow): void {
  const log = (message: string, data?: Record<string, unknown>) => LoggerService.info(category, message, data)
  if (before.identity !== after.identity && isSignedIn(before)) {
    if (isSignedIn(after))
      log('Auth identity changed, resetting post-auth gate checks', {
        nextIsAnonymous: isAnonymous(after),
        previousWasAnonymous: isAnonymous(before),
      })
    else log('User logged out, forcing navigation reset')
  }
  const { at } = after.place
  if (at === before.place.at || at === 'undecided') return
  if (isAnonymous(after))
    log('Anonymous user requires onboarding flow', { phase: after.gathered?.session.phase, at })
  else if (PLACES[at]) log(PLACES[at])
}
