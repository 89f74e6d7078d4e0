import type { OnboardingContinuation, OnboardingSession } from '@/learner/onboardingTypes'
import type { AuthRouteParams } from '@/navigation/authRouteParams'
import { continuationTarget, shouldResumeSignupContinuation } from './continuationTarget'

/** Where a signed-in learner belongs. */
export type Place =
  | { at: 'undecided' }
  | { at: 'landing' }
  | { at: 'onboarding'; step: number }
  /** The first content; `isOpen` when onboarding has just opened it. */
  | { at: 'content'; target: AuthRouteParams; isOpen?: boolean }
  | { at: 'gate'; background: AuthRouteParams | null }
  /** An account has just been linked: the open gate finishes the sign-up and moves on by itself. */
  | { at: 'gateAtWork' }
  /** The main app, entered at `target` or at home. */
  | { at: 'main'; target?: AuthRouteParams }

/** "unknown": the profile could not be loaded, which says nothing about the learner. */
export type ProfileState = 'onboarded' | 'notOnboarded' | 'unknown'

/** Content that has to be looked up before the learner can be placed. */
export type Search = 'pendingItem' | 'recommendedItem' | 'unfinishedContent' | 'finishedScene'
export type Finding = OnboardingContinuation | 'nothing' | 'failed'

type Facts = {
  isAnonymous: boolean
  session: OnboardingSession
  profile: ProfileState
  /** A signup gate that serves an anonymous learner is on the screen. */
  isGateOpen: boolean
  /** Onboarding has opened the pending content a moment ago, in this run of the app. */
  isContentRunning: boolean
  findings: Partial<Record<Search, Finding>>
}

/** What becomes of the onboarding session once the learner is placed. */
export type SessionChange =
  | { type: 'delete' }
  /** Onboarding is completed at the backend; only then is the session deleted. */
  | { type: 'finish' }
  | { type: 'restart' }
  | { type: 'update'; patch: Partial<OnboardingSession> }

export type Verdict = { search: Search } | { place: Place; change?: SessionChange }

const main: Place = { at: 'main' }

const isContinuation = (finding: Finding): finding is OnboardingContinuation => typeof finding === 'object'

const isCourseOverview = (continuation: OnboardingContinuation) =>
  continuation.type === 'auth_route' &&
  continuation.params.screen === 'Course' &&
  continuation.params.params?.screen === 'CourseOverview'

/** Decides where a signed-in learner belongs, or what must be looked up first. */
export function placeLearner(facts: Facts): Verdict {
  return facts.isAnonymous ? handleAnonymousOnboardingStatus(facts) : placeIdentifiedLearner(facts)
}

function placeIdentifiedLearner({ session, profile, isGateOpen, isContentRunning }: Facts): Verdict {
  if (isGateOpen) return { place: { at: 'gateAtWork' } }
  if (profile === 'unknown') return { place: main }
  if (profile === 'onboarded') return { place: main, change: { type: 'delete' } }

  if (session.phase === 'awaiting_signup') {
    // The gate linked this account but never came to its end. What it left is done here.
    const pending = session.pendingContinuation
    const resumes = pending && shouldResumeSignupContinuation(session)
    return {
      place: resumes ? { at: 'main', target: continuationTarget(pending) } : main,
      change: { type: 'finish' },
    }
  }
  if (session.completeOnboardingAfterLogin) return { place: main, change: { type: 'finish' } }
  if (session.pendingContinuation) {
    const target = continuationTarget(session.pendingContinuation)
    return { place: { at: 'content', target, isOpen: isContentRunning } }
  }
  if (session.preCourseStep > 1) return { place: { at: 'onboarding', step: session.preCourseStep } }
  return { place: { at: 'onboarding', step: 2 }, change: { type: 'restart' } }
}

export function handleAnonymousOnboardingStatus(facts: Facts): Verdict {
  const { session, isContentRunning } = facts
  if (session.phase === 'awaiting_signup') return handleAwaitingSignupRouting(facts)

  const pending = session.pendingContinuation
  if (pending) {
    if (isContentRunning) {
      return { place: { at: 'content', target: continuationTarget(pending), isOpen: true } }
    }
    const restored = restorePending(facts, pending)
    if ('search' in restored) return restored
    if (restored.continuation) {
      const changed = restored.continuation !== pending
      return {
        place: { at: 'content', target: continuationTarget(restored.continuation) },
        change: changed
          ? { type: 'update', patch: { pendingContinuation: restored.continuation } }
          : undefined,
      }
    }
  }
  const place: Place =
    session.preCourseStep <= 1 ? { at: 'landing' } : { at: 'onboarding', step: session.preCourseStep }
  return {
    place,
    change: pending ? { type: 'update', patch: { pendingContinuation: null } } : undefined,
  }
}

/** A course item or a course overview is replaced by the content it leads to today. */
function restorePending(
  { session, findings }: Facts,
  pending: OnboardingContinuation,
): { search: Search } | { continuation: OnboardingContinuation | null } {
  const searches: Search[] = []
  if (pending.type === 'course_item') searches.push('pendingItem')
  if (isCourseOverview(pending)) {
    if (session.recommendedCourseId && session.recommendedCourseItemId) searches.push('recommendedItem')
    searches.push('unfinishedContent')
  }
  if (searches.length === 0) return { continuation: pending }

  for (const search of searches) {
    const finding = findings[search]
    if (finding === undefined) return { search }
    if (finding === 'failed') return { continuation: pending }
    if (isContinuation(finding)) return { continuation: finding }
  }
  return { continuation: null }
}

export function handleAwaitingSignupRouting({ session, isGateOpen, findings }: Facts): Verdict {
  const gate = (background: AuthRouteParams | null): Verdict => ({ place: { at: 'gate', background } })
  if (isGateOpen) return gate(null)

  const background = session.backgroundContinuation
  if (background?.type === 'auth_route') return gate(background.params)
  if (!background) {
    const scene = findings.finishedScene
    if (scene === undefined) return { search: 'finishedScene' }
    if (isContinuation(scene)) return gate(continuationTarget(scene))
  }
  if (session.pendingContinuation || !session.recommendedCourseId || !session.recommendedCourseItemId) {
    return gate(null)
  }
  const item = findings.recommendedItem
  if (item === undefined) return { search: 'recommendedItem' }
  if (!isContinuation(item)) return gate(null)
  return {
    place: { at: 'content', target: continuationTarget(item) },
    change: { type: 'update', patch: { phase: 'pre_course', pendingContinuation: item } },
  }
}
