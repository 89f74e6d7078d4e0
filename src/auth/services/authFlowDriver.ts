import { type Href, router } from 'expo-router'
import { identifyUserInPostHog, resetAuthPostHogIdentityForTests } from '@/core/analyticsIdentity'
import { isQADebugSurfaceEnabled, isQAHarnessEnabled, shouldDisableNonDeterministicUi } from '@/core/buildEnv'
import { createRun } from '@/core/createRun'
import { LoggerService } from '@/core/loggerService'
import { step } from '@/core/step'
import { useAppStore } from '@/core/useAppStore'
import { withTimeLimit } from '@/core/withTimeLimit'
import { isAnonymousAuthUser } from '@/learner/anonymousUser'
import { AuthStateManager } from '@/learner/authStateManager'
import type { AuthState } from '@/learner/authTypes'
import { readLastAccount, rememberLastAccount } from '@/learner/lastAccount'
import { OnboardingSessionService } from '@/learner/onboardingSessionService'
import { tellSignInHandlers } from '@/learner/signInHandlers'
import { buildHomeHref, buildRootStackTargetHref, openSignupGate } from '@/navigation/routerHrefs'
import { analytics } from '@/platform/analytics'
import {
  type AuthFlow,
  type AuthFlowCommand,
  type Identity,
  initialAuthFlow,
  stepAuthFlow,
  type Target,
} from '../model/authFlow'
import type { Finding, ProfileState, SessionChange } from '../model/placeLearner'
import { type Container, enterAt, enterAtLanding } from './enterAt'
import { finishOnboarding } from './finishOnboarding'
import { logPlace } from './logPlace'
import { signupGatePresence } from './signupGatePresence'

const CATEGORY = 'useAuthFlow'
const PROFILE_MS = 4000
const SEARCH_MS = 4000
const SETTLE_MS = 900

const identityOf = ({ user, isLoading }: Readonly<AuthState>): Identity => {
  if (!user) return { kind: isLoading ? 'loading' : 'signedOut' }
  return { kind: isAnonymousAuthUser(user) ? 'anonymous' : 'identified', userId: user.id }
}

const warn = (message: string) => (error: unknown) => LoggerService.warn(CATEGORY, message, { error })

/** A profile that could not be loaded says nothing about the learner. */
async function readProfileState(userId: string): Promise<ProfileState> {
  const lastAccount = await readLastAccount()
  if (lastAccount?.userId === userId && lastAccount.hasOnboarded) return 'onboarded'
  try {
    const profile = await withTimeLimit(useAppStore.getState().loadUserProfile(), PROFILE_MS)
    if (!profile?.onboarding_completed) return 'notOnboarded'
    await rememberLastAccount(userId, true)
    return 'onboarded'
  } catch (error) {
    warn('Profile could not be loaded; the learner goes on to the main app')(error)
    return 'unknown'
  }
}

async function search(command: Extract<AuthFlowCommand, { type: 'search' }>): Promise<Finding> {
  const find = async () => {
    const { findContinuation } = await import('./findContinuation')
    return findContinuation(command.search, command.session, command.userId)
  }
  try {
    return await withTimeLimit(find(), SEARCH_MS)
  } catch (error) {
    warn('Stored continuation could not be looked up')(error)
    return 'failed'
  }
}

async function changeSession(change: SessionChange): Promise<void> {
  switch (change.type) {
    case 'delete':
      return OnboardingSessionService.reset()
    case 'finish':
      return finishOnboarding()
    case 'restart':
      await OnboardingSessionService.reset()
      await OnboardingSessionService.updateSession({ preCourseStep: 2 })
      return
    case 'update':
      await OnboardingSessionService.updateSession(change.patch)
  }
}

const openOnboarding = (startStep?: number) =>
  router.replace(buildRootStackTargetHref('EnhancedOnboarding', { phase: 'pre_course', startStep }))

/** The first questions need no account, and so no connection: a newcomer goes on where they were. */
async function enterWithoutAccount(container: Container): Promise<void> {
  const { phase, preCourseStep, pendingContinuation } = await OnboardingSessionService.getSession()
  const isAmongQuestions = phase === 'pre_course' && preCourseStep > 1 && !pendingContinuation
  if (!isAmongQuestions || (await readLastAccount())) return enterAtLanding(container)
  AuthStateManager.clearError()
  openOnboarding()
}

function go(to: Target, container: Container, isLeaving: boolean): void {
  switch (to.screen) {
    case 'landing':
      if (isLeaving) enterAtLanding(container)
      else enterWithoutAccount(container).catch(warn('The router was not ready'))
      break
    case 'onboarding':
      openOnboarding(to.step)
      break
    case 'content':
      router.replace(buildRootStackTargetHref('Auth', to.target))
      break
    case 'gate':
      openSignupGate()
      break
    case 'main':
      if (to.path) enterAt(to.path as Href)
      // Back to the tabs where they are open already.
      else router.dismissTo(buildHomeHref())
  }
}

/** Feeds the state machine of accounts with what happens, and carries out what it decides. */
export function startAuthFlow(container: Container, pathname: string, query: string) {
  const state = initialAuthFlow(pathname, isQAHarnessEnabled() || isQADebugSurfaceEnabled(), query)
  const { send, getState, open, close } = createRun(step(state), {
    category: CATEGORY,
    rule: stepAuthFlow,
    carryOut,
    onStep(flow, before) {
      logPlace(CATEGORY, before, flow)
      const { at } = flow.place
      const isReady = at !== 'undecided' && at !== 'onboarding' && !flow.isMoving
      // Also when nothing has changed: what came during a sign-in waits for this word.
      void tellSignInHandlers('onRoutingReady', isReady)
    },
  })
  let timer: ReturnType<typeof setTimeout> | undefined
  let notifiedUserId: string | null = null

  const settleLater = () => {
    clearTimeout(timer)
    timer = setTimeout(() => send({ type: 'settled' }), SETTLE_MS)
  }

  function carryOut(command: AuthFlowCommand, flow: AuthFlow) {
    switch (command.type) {
      case 'gather':
        void gather(command)
        return
      case 'search':
        void search(command).then((finding) =>
          send({ type: 'found', run: command.run, search: command.search, finding }),
        )
        return
      case 'changeSession':
        // What can't be finished now stays in the session and is finished at the next start.
        changeSession(command.change).catch(warn('Onboarding session could not be brought to its end'))
        return
      case 'go':
        settleLater()
        try {
          go(command.to, container, flow.isLeaving)
        } catch (error) {
          warn('The router was not ready')(error)
        }
        return
      case 'enterMain':
        enterMain(command.userId)
        return
      case 'forgetLearner':
        notifiedUserId = null
        resetAuthPostHogIdentityForTests()
        analytics.reset()
    }
  }

  const gather = async ({ run, isAnonymous, userId }: Extract<AuthFlowCommand, { type: 'gather' }>) => {
    const session = await OnboardingSessionService.getSession()
    const profile = isAnonymous ? 'unknown' : await readProfileState(userId)
    const isContentRunning = OnboardingSessionService.isContentRunning()
    send({ type: 'gathered', run, session, profile, isContentRunning })
    const { user } = AuthStateManager.getState()
    if (!isAnonymous && user && !shouldDisableNonDeterministicUi())
      void identifyUserInPostHog(analytics, user)
  }

  const enterMain = (userId: string) => {
    if (notifiedUserId === userId || shouldDisableNonDeterministicUi()) return
    notifiedUserId = userId
    void tellSignInHandlers('onMainApp', userId).then((isDone) => {
      if (!isDone) notifiedUserId = null
    })
  }

  open()
  const stops = [
    AuthStateManager.subscribe((state) => send({ type: 'identity', identity: identityOf(state) })),
    signupGatePresence.subscribe((isOpen) => {
      if (isOpen !== getState().isGateOpen) send({ type: 'gate', isOpen })
    }),
    useAppStore.subscribe(({ userProfile, profileLastUpdated }, before) => {
      if (userProfile && profileLastUpdated !== before.profileLastUpdated) send({ type: 'profileArrived' })
    }),
  ]

  return {
    changePath(pathname: string, query: string) {
      const flow = getState()
      if (pathname !== flow.pathname) settleLater()
      if (pathname !== flow.pathname || query !== flow.query) send({ type: 'path', pathname, query })
    },
    stop() {
      close()
      clearTimeout(timer)
      for (const stop of stops) stop()
    },
  }
}
