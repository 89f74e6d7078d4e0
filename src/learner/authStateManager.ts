import type { AuthChangeEvent, Session, User } from '@supabase/supabase-js'
import { authEventEmitter } from '@/core/authEvents'
import { isConnectionFailure, OfflineError } from '@/core/connectionFailure'
import { LoggerService } from '@/core/loggerService'
import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { withTimeLimit } from '@/core/withTimeLimit'
import { network } from '@/platform/network'
import { isAnonymousAuthUser } from './anonymousUser'
import { AuthService } from './authService'
import type { AuthState } from './authTypes'
import { forgetLastAccount, rememberLastAccount } from './lastAccount'
import { OnboardingSessionService } from './onboardingSessionService'
import { shouldBootstrapAnonymousSession } from './services/shouldBootstrapAnonymousSession'
import { forgetSignIn, tellSignInHandlers } from './signInHandlers'

const CATEGORY = 'AuthStateManager'
const SESSION_MS = 2500
const BOOTSTRAP_MS = 8000
const REPEAT_MS = { SIGNED_OUT: 500, other: 200 }

type Listener = (state: AuthState) => void
type Processed = { event: AuthChangeEvent; userId: string | undefined; at: number }

const signedOut = { user: null, session: null, isAuthenticated: false, isLoading: false, error: null }

/** Holds the one auth state of the process and does the work that each sign-in and sign-out needs. */
class AuthStateManagerClass {
  private state: AuthState = { ...signedOut, isLoading: true }
  private readonly listeners = new Set<Listener>()
  private subscription: { unsubscribe(): void } | null = null
  private stopWaiting: (() => void) | null = null
  private lastProcessed: Processed | null = null
  private isInitialized = false
  private handling: { user: User; work: Promise<void> } | null = null

  /** Each change makes a new object, so it can be kept and compared. */
  getState = (): Readonly<AuthState> => this.state

  /** Calls the listener at once and on each change. Returns the way to stop. */
  subscribe = (listener: Listener): (() => void) => {
    this.listeners.add(listener)
    if (!this.isInitialized) void this.initialize()
    listener(this.getState())
    return () => {
      this.listeners.delete(listener)
      if (this.listeners.size === 0) this.cleanup()
    }
  }

  setState(change: Partial<AuthState>): void {
    this.state = { ...this.state, ...change }
    for (const listener of [...this.listeners]) listener(this.getState())
  }

  setError(error: string): void {
    this.setState({ error, isLoading: false })
  }

  clearError(): void {
    if (this.state.error) this.setState({ error: null })
  }

  setLoading(isLoading: boolean): void {
    this.setState({ isLoading })
  }

  /** After a sign-in or a link: shows who is signed in now. What else they need follows by itself. */
  async refreshCurrentSession(): Promise<void> {
    const session = await AuthService.getSession()
    this.publish(session)
    if (!session) return
    LoggerService.info(CATEGORY, 'Current session refreshed', {
      userId: session.user.id,
      isAnonymous: isAnonymousAuthUser(session.user),
    })
    void this.handleSignIn(session.user)
  }

  private publish(session: Session | null): void {
    const user = session?.user ?? null
    this.setState({ session, user, isAuthenticated: Boolean(user), isLoading: false, error: null })
  }

  private async initialize(): Promise<void> {
    this.isInitialized = true
    LoggerService.info(CATEGORY, 'Initializing...')
    this.setState({ isLoading: true, error: null })
    try {
      let session = await this.readSession()
      if (!session && (await shouldBootstrapAnonymousSession())) {
        session = await this.bootstrapAnonymousSession()
      }
      // A sign-in during the start is newer than what the start has read.
      if (!this.state.user) this.publish(session)
    } catch (error) {
      if (isConnectionFailure(error)) {
        LoggerService.warn(CATEGORY, 'No account yet: there is no connection', { error })
        this.setLoading(false)
      } else {
        LoggerService.error(CATEGORY, 'AuthStateManager initialization error', error)
        this.setError('Failed to initialize authentication')
      }
      this.tryAgainWhenOnline()
    } finally {
      this.follow()
    }
    const { user, error } = this.state
    if (!error) LoggerService.info(CATEGORY, 'Initialized successfully')
    if (!user) return
    await this.handleSignIn(user)
    await tellSignInHandlers('onSessionRestored')
  }

  /**
   * What is stored says at once who is signed in. Its token may have ended; the client renews it when there is a
   * connection, and reports a sign-out when it can't be renewed any more.
   */
  private readSession(): Session | null | Promise<Session | null> {
    return readStoredSession() ?? withTimeLimit(AuthService.getSession(), SESSION_MS)
  }

  private async bootstrapAnonymousSession(): Promise<Session | null> {
    if (!network.isOnline()) throw new OfflineError()
    LoggerService.info(CATEGORY, 'Recoverable anonymous onboarding state found, creating anonymous session')
    const { session } = await withTimeLimit(AuthService.signInAnonymously(), BOOTSTRAP_MS)
    if (session) void tellSignInHandlers('onAnonymousAccountRenewed', session.user.id)
    return session
  }

  private tryAgainWhenOnline(): void {
    this.stopWaiting?.()
    this.stopWaiting = network.onReconnect(() => {
      this.stopWaiting?.()
      this.stopWaiting = null
      // Somebody may be signing in by now.
      if (!this.state.user && !this.state.isLoading) void this.initialize()
    })
  }

  private follow(): void {
    this.subscription ??= AuthService.onAuthStateChange((event, session) => {
      // The client holds its own lock while it notifies: whatever asks it again must come later.
      setTimeout(() => void this.handleAuthStateChange(event, session), 0)
    }).subscription
  }

  private async handleAuthStateChange(event: AuthChangeEvent, session: Session | null): Promise<void> {
    if (event === 'INITIAL_SESSION') {
      // Without a connection it comes empty too. Only a session that is gone means a sign-out.
      if (this.state.user && !session && !readStoredSession())
        await this.handleAuthStateChange('SIGNED_OUT', null)
      return
    }
    const userId = session?.user.id
    if (this.isRepeat(event, userId)) {
      LoggerService.info(CATEGORY, 'Ignoring duplicate auth event', { event, userId })
      return
    }
    this.lastProcessed = { event, userId, at: Date.now() }
    LoggerService.info(CATEGORY, 'Auth state changed', { event })

    this.publish(session)
    if (event === 'SIGNED_IN' && session) await this.handleSignIn(session.user)
    if (event === 'SIGNED_OUT') await this.handleSignOut()
  }

  private isRepeat(event: AuthChangeEvent, userId: string | undefined): boolean {
    const last = this.lastProcessed
    if (last?.event !== event) return false
    const age = Date.now() - last.at
    return event === 'SIGNED_OUT'
      ? age < REPEAT_MS.SIGNED_OUT
      : last.userId === userId && age < REPEAT_MS.other
  }

  /** A sign-in is reported by its action and by the client: both wait for the same work. */
  private handleSignIn(user: User): Promise<void> {
    const running = this.handling
    if (running?.user.id === user.id && running.user.is_anonymous === user.is_anonymous) return running.work
    const work = this.takeCareOf(user).finally(() => {
      if (this.handling?.work === work) this.handling = null
    })
    this.handling = { user, work }
    return work
  }

  private async takeCareOf(user: User): Promise<void> {
    LoggerService.info(CATEGORY, 'User signed in')
    const isAnonymous = isAnonymousAuthUser(user)
    const isGone = () => this.state.user?.id !== user.id
    if (!isAnonymous) await rememberLastAccount(user.id)
    authEventEmitter.emit('userSignedIn', user.id)

    await this.attempt('Failed to load user profile', () => this.loadProfile(user))
    if (isGone()) return
    await tellSignInHandlers('onProfileLoaded', user.id, isAnonymous)
    if (isGone()) return
    await this.attempt('Device timezone sync skipped', () => this.syncTimezone())
    if (isAnonymous || isGone()) return
    void tellSignInHandlers('onSignIn', user.id)
  }

  /** The backend makes a profile for each new user. One that is missing all the same is made here. */
  private async loadProfile(user: User): Promise<void> {
    const { loadUserProfile } = useAppStore.getState()
    if (await loadUserProfile()) return
    LoggerService.warn(CATEGORY, 'Profile not found, creating it')
    // It may have been made in the meantime, so the last word is another look.
    await this.attempt('Profile was not created', () =>
      SupabaseService.createUserProfileOnSignup(user.id, user.user_metadata),
    )
    await loadUserProfile({ force: true })
  }

  private async syncTimezone(): Promise<void> {
    const { userProfile, loadUserProfile } = useAppStore.getState()
    const timezone = userProfile?.timezone?.trim()
    if (timezone && timezone !== 'UTC') return
    if (await SupabaseService.fixUserTimezone()) await loadUserProfile({ force: true })
  }

  private async handleSignOut(): Promise<void> {
    LoggerService.info(CATEGORY, 'User signed out')
    this.handling = null
    forgetSignIn()
    await OnboardingSessionService.reset()
    await forgetLastAccount()
    useAppStore.getState().clearUserProfile()
    authEventEmitter.emit('userSignedOut', null)
  }

  private async attempt(failure: string, work: () => Promise<unknown>): Promise<void> {
    try {
      await work()
    } catch (error) {
      LoggerService.warn(CATEGORY, failure, { error })
    }
  }

  private cleanup(): void {
    this.subscription?.unsubscribe()
    this.subscription = null
    this.stopWaiting?.()
    this.stopWaiting = null
    this.isInitialized = false
  }
}

export const AuthStateManager = new AuthStateManagerClass()
