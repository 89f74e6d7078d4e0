import { type Step, step } from '@/core/step'
import type { OnboardingSession } from '@/learner/onboardingTypes'
import type { AuthRouteParams } from '@/navigation/authRouteParams'
import {
  type Finding,
  type Place,
  type ProfileState,
  placeLearner,
  type Search,
  type SessionChange,
} from './placeLearner'
import {
  isForwarding,
  isInTabOf,
  isMainRoute,
  isOwnPath,
  isQaSandboxRoute,
  isStillForwarding,
  normalizePath,
} from './routeClasses'

export type Identity =
  /** Not known yet. */
  { kind: 'loading' } | { kind: 'signedOut' } | { kind: 'anonymous' | 'identified'; userId: string }

/** What was read for one decision. Answers of an older run are dropped. */
type Gathered = { session: OnboardingSession; profile: ProfileState; isContentRunning: boolean }

export type AuthFlow = {
  identity: Identity
  pathname: string
  /** What follows the path in the address, such as "?sessionId=…". */
  query: string
  isGateOpen: boolean
  areQaRoutesAllowed: boolean
  place: Place
  run: number
  gathered: (Gathered & { findings: Partial<Record<Search, Finding>> }) | null
  /** The learner has just signed out and must not stay where they are. */
  isLeaving: boolean
  /** The place has been reached once; from then on the learner moves freely. */
  hasArrived: boolean
  /** A move was asked for and the path has not changed since. */
  isMoving: boolean
  /** The path has stood still for a while. */
  isSettled: boolean
  /** The main screen that a link has asked for before anybody was signed in. */
  wanted: string | null
}

export type AuthFlowEvent =
  | { type: 'identity'; identity: Identity }
  | { type: 'path'; pathname: string; query?: string }
  | { type: 'gate'; isOpen: boolean }
  | ({ type: 'gathered'; run: number } & Gathered)
  | { type: 'found'; run: number; search: Search; finding: Finding }
  /** A profile has arrived after it could not be loaded. */
  | { type: 'profileArrived' }
  /** Time has passed since the last move or change of path. */
  | { type: 'settled' }

export type Target =
  | { screen: 'landing' }
  | { screen: 'onboarding'; step: number }
  | { screen: 'content'; target: AuthRouteParams }
  | { screen: 'gate' }
  | { screen: 'main'; path?: string }

export type AuthFlowCommand =
  | { type: 'gather'; run: number; isAnonymous: boolean; userId: string }
  | { type: 'search'; run: number; search: Search; session: OnboardingSession; userId: string }
  | { type: 'changeSession'; change: SessionChange }
  | { type: 'go'; to: Target }
  | { type: 'enterMain'; userId: string }
  | { type: 'forgetLearner' }

type AuthFlowStep = Step<AuthFlow, AuthFlowCommand>

export const initialAuthFlow = (pathname: string, areQaRoutesAllowed = false, query = ''): AuthFlow => ({
  identity: { kind: 'loading' },
  pathname,
  query,
  isGateOpen: false,
  areQaRoutesAllowed,
  place: { at: 'undecided' },
  run: 0,
  gathered: null,
  isLeaving: false,
  hasArrived: false,
  isMoving: false,
  isSettled: false,
  wanted: null,
})

const isSignedIn = (identity: Identity) => identity.kind === 'anonymous' || identity.kind === 'identified'

/** The one place where sign-in, onboarding, content and the signup gate are brought together. */
export function stepAuthFlow(flow: AuthFlow, event: AuthFlowEvent): AuthFlowStep {
  switch (event.type) {
    case 'identity':
      return changeIdentity(flow, event.identity)
    case 'path':
      return changePath({ ...flow, query: event.query ?? '' }, event.pathname)
    case 'gate': {
      const next = { ...flow, isGateOpen: event.isOpen }
      // It has finished its work, or the browser's back button has led away from it.
      return event.isOpen ? move(next) : decide(next)
    }
    case 'gathered': {
      if (event.run !== flow.run) return step(flow)
      const { session, profile, isContentRunning } = event
      return conclude({ ...flow, gathered: { session, profile, isContentRunning, findings: {} } })
    }
    case 'found': {
      if (event.run !== flow.run || !flow.gathered) return step(flow)
      const findings = { ...flow.gathered.findings, [event.search]: event.finding }
      return conclude({ ...flow, gathered: { ...flow.gathered, findings } })
    }
    case 'profileArrived':
      return flow.place.at === 'main' && flow.gathered?.profile === 'unknown' ? decide(flow) : step(flow)
    case 'settled':
      return move({
        ...flow,
        hasArrived: hasArrivedAt(flow, flow.pathname),
        isMoving: false,
        isSettled: true,
      })
  }
}

/**
 * Content opens through addresses of its own, so any main screen after the move counts. One in another tab belongs to
 * the address that was asked for first and has forwarded meanwhile.
 */
const hasArrivedAt = ({ hasArrived, isMoving, place }: AuthFlow, pathname: string) => {
  if (hasArrived || !isMoving) return hasArrived
  return place.at === 'content' ? isInTabOf(place.target, pathname) : isMainRoute(pathname)
}

/** With an account of their own, a learner has nothing to sign up for. */
const isPointlessGate = ({ identity, isGateOpen, pathname }: AuthFlow) =>
  identity.kind === 'identified' && !isGateOpen && normalizePath(pathname) === '/signup-gate'

function changeIdentity(flow: AuthFlow, identity: Identity): AuthFlowStep {
  const before = flow.identity
  const isSame =
    before.kind === identity.kind &&
    ('userId' in before ? before.userId : '') === ('userId' in identity ? identity.userId : '')
  // A sign-in under way does not change who the learner is.
  if (isSame || identity.kind === 'loading') return step(flow)
  if (identity.kind !== 'signedOut') return decide({ ...flow, identity, place: { at: 'undecided' } })

  const wasSignedIn = isSignedIn(before)
  const { state: next, commands } = move({
    ...flow,
    identity,
    isLeaving: wasSignedIn && normalizePath(flow.pathname) !== '/login',
    place: { at: 'undecided' },
    run: flow.run + 1,
    gathered: null,
    isMoving: false,
  })
  return { state: next, commands: wasSignedIn ? [{ type: 'forgetLearner' }, ...commands] : commands }
}

function changePath(flow: AuthFlow, pathname: string): AuthFlowStep {
  if (pathname === flow.pathname) return step(flow)
  const path = normalizePath(pathname)
  const next: AuthFlow = {
    ...flow,
    pathname,
    hasArrived: hasArrivedAt(flow, pathname),
    isMoving: false,
    isSettled: false,
    isLeaving: flow.isLeaving && path !== '/login',
  }
  // Whoever presses the landing's start button has begun onboarding.
  if (flow.place.at === 'landing' && path === '/onboarding') {
    return move({ ...next, place: { at: 'onboarding', step: 2 }, hasArrived: true, wanted: null })
  }
  // The first content ends at the gate: what it left in the session has to be finished.
  const isOnFirstRoad = flow.place.at === 'onboarding' || flow.place.at === 'content'
  if (isOnFirstRoad && isPointlessGate(next)) return decide(next)
  return move(next)
}

/** Starts a decision; the place held until now stays in force while it runs. */
function decide(flow: AuthFlow): AuthFlowStep {
  const { identity } = flow
  if (identity.kind !== 'anonymous' && identity.kind !== 'identified') return step(flow)
  const run = flow.run + 1
  return {
    state: { ...flow, run, gathered: null },
    commands: [{ type: 'gather', run, isAnonymous: identity.kind === 'anonymous', userId: identity.userId }],
  }
}

function conclude(flow: AuthFlow): AuthFlowStep {
  const { identity, gathered, run } = flow
  if (!gathered || (identity.kind !== 'anonymous' && identity.kind !== 'identified')) {
    return step(flow)
  }
  const verdict = placeLearner({
    ...gathered,
    isAnonymous: identity.kind === 'anonymous',
    isGateOpen: flow.isGateOpen,
  })
  if ('search' in verdict) {
    const { session } = gathered
    return {
      state: flow,
      commands: [{ type: 'search', run, search: verdict.search, session, userId: identity.userId }],
    }
  }
  const { place, change } = verdict
  const isSamePlace = place.at === flow.place.at
  const moved = move({
    ...flow,
    place,
    hasArrived: (place.at === 'content' && place.isOpen === true) || (flow.hasArrived && isSamePlace),
    isMoving: false,
  })
  const commands: AuthFlowCommand[] = change ? [{ type: 'changeSession', change }] : []
  if (place.at === 'main') commands.push({ type: 'enterMain', userId: identity.userId })
  return { state: moved.state, commands: [...commands, ...moved.commands] }
}

/** A link waits on the landing for a sign-in; whoever has just signed out, or begins anew, has none. */
function keepWanted({ wanted, isLeaving, pathname, query }: AuthFlow, to: Target): string | null {
  if (to.screen !== 'landing' || isLeaving) return null
  return isMainRoute(pathname) && normalizePath(pathname) !== '/home' ? pathname + query : wanted
}

function move(flow: AuthFlow): AuthFlowStep {
  if (flow.isMoving) return step(flow)
  const to = resolveRouterAuthRedirect(flow)
  if (to) {
    const { wanted } = flow
    if (to.screen === 'main' && wanted) to.path = wanted
    return {
      state: { ...flow, isMoving: true, wanted: keepWanted(flow, to) },
      commands: [{ type: 'go', to }],
    }
  }
  const hasArrived = flow.hasArrived || (flow.place.at !== 'undecided' && flow.place.at !== 'gate')
  return step({ ...flow, hasArrived })
}

/** Where the learner must be taken from the current path, or null when they may stay. */
export function resolveRouterAuthRedirect(flow: AuthFlow): Target | null {
  const { identity, place, pathname, hasArrived } = flow
  const path = normalizePath(pathname)
  if (flow.areQaRoutesAllowed && isQaSandboxRoute(path)) return null

  if (identity.kind === 'signedOut') {
    const mayStay = path === '/login' || (path === '/onboarding' && !flow.isLeaving)
    return mayStay ? null : { screen: 'landing' }
  }
  const isGate = path === '/signup-gate'
  const isDeadEnd = path === '/' || isPointlessGate(flow)

  switch (place.at) {
    case 'undecided':
    case 'gateAtWork':
      return null
    case 'landing':
      return path === '/login' || isGate ? null : { screen: 'landing' }
    case 'onboarding': {
      const mayStay = hasArrived ? !isDeadEnd : path === '/onboarding'
      return mayStay ? null : { screen: 'onboarding', step: place.step }
    }
    case 'content': {
      const mayStay = hasArrived ? !isDeadEnd : isOwnPath(place.target, path)
      return mayStay ? null : { screen: 'content', target: place.target }
    }
    case 'gate': {
      if (isGate) return null
      const { background } = place
      if (background && !isMainRoute(path)) return { screen: 'content', target: background }
      if (background && isStillForwarding(background, path) && !flow.isSettled) return null
      return { screen: 'gate' }
    }
    case 'main': {
      const isEntry = isDeadEnd || path === '/login' || path === '/onboarding'
      if (!hasArrived && place.target) return { screen: 'content', target: place.target }
      return isEntry || (!hasArrived && !isMainRoute(path) && !isForwarding(path)) ? { screen: 'main' } : null
    }
  }
}
