import type { AuthChangeEvent, AuthResponse, AuthTokenResponse, Session, User } from '@supabase/supabase-js'
import { authEventEmitter } from '@/core/authEvents'
import { isConnectionFailure, withSecondTry } from '@/core/connectionFailure'
import { getCurrentLanguage } from '@/core/contentTranslation'
import { emptyDevice } from '@/core/emptyDevice'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { outbox } from '@/core/outbox'
import { forgetStoredSession, readStoredSession } from '@/core/supabaseMmkvStorage'
import { SupabaseService } from '@/core/supabaseService'
import { withTimeLimit } from '@/core/withTimeLimit'
import { googleSignIn } from '@/platform/googleSignIn'
import { updates } from '@/platform/updates'
import { isAnonymousAuthUser } from './anonymousUser'
import { type IdentityLinkResult, PROVIDER_NAMES } from './authTypes'
import { isIdentityAlreadyExistsError } from './model/identityErrors'
import { biometricUnlock } from './services/biometricUnlock'
import {
  askApple,
  askAppleForCode,
  askGoogle,
  type IdentityToken,
  isCancelledSignIn,
  reportGoogleFailure,
} from './services/identityTokens'
import { requestAccountDeletion } from './services/requestAccountDeletion'
import { signInHandlers } from './signInHandlers'

const CATEGORY = 'AuthService'
const BEFORE_SIGN_OUT_MS = 2000
const SIGN_OUT_MS = 3000
const ACCOUNT_MS = 15_000

type AnonymousOptions = { onboardingFlowVariant?: string }

/** Everything the app asks of the backend's accounts and of the sign-in providers. */
class AuthServiceClass {
  private newAccount: Promise<AuthResponse['data']> | null = null

  constructor() {
    if (!googleSignIn.configure()) {
      LoggerService.warn(
        CATEGORY,
        'Google Sign-In web client ID is missing; Google auth is disabled for this environment',
      )
    }
    authEventEmitter.on('forceLogout', () => {
      LoggerService.info(CATEGORY, 'Received forced logout event')
      void this.signOut()
    })
  }

  private get auth() {
    return SupabaseService.getClient().auth
  }

  /** The start and the first lesson may both ask for an account in the moment when the connection is back. */
  signInAnonymously(options: AnonymousOptions = {}): Promise<AuthResponse['data']> {
    this.newAccount ??= this.createAnonymousAccount(options).finally(() => {
      this.newAccount = null
    })
    return this.newAccount
  }

  /** The language of the screens goes along: the new profile translates words into it. */
  private async createAnonymousAccount({
    onboardingFlowVariant,
  }: AnonymousOptions): Promise<AuthResponse['data']> {
    const { data, error } = await this.auth.signInAnonymously({
      options: {
        data: {
          native_language: getCurrentLanguage(),
          ...(onboardingFlowVariant && { onboarding_flow_variant: onboardingFlowVariant }),
        },
      },
    })
    if (error) {
      LoggerService.error(CATEGORY, 'Anonymous sign-in failed', error)
      throw error
    }
    LoggerService.info(CATEGORY, 'Anonymous sign-in successful', { userId: data.user?.id })
    return data
  }

  async signInWithGoogle(): Promise<AuthTokenResponse['data']> {
    try {
      return await this.signInWith(await askGoogle())
    } catch (error) {
      reportGoogleFailure(error)
      throw error
    }
  }

  async signInWithApple(): Promise<AuthTokenResponse['data']> {
    try {
      const { identity, fullName } = await askApple()
      const data = await this.signInWith(identity)
      await this.keepAppleName(fullName)
      return data
    } catch (error) {
      LoggerService.error(CATEGORY, 'Apple Sign-In error', error)
      throw error
    }
  }

  async linkIdentityWithGoogle(): Promise<IdentityLinkResult> {
    return this.linkOrSignIn(await askGoogle())
  }

  async linkIdentityWithApple(): Promise<IdentityLinkResult> {
    const { identity, fullName } = await askApple()
    const result = await this.linkOrSignIn(identity)
    await this.keepAppleName(fullName)
    return result
  }

  /** Never fails: whatever happens, this device is signed out afterwards. */
  async signOut(): Promise<void> {
    LoggerService.info(CATEGORY, 'Starting sign out process...')
    const userId = readStoredSession()?.user.id
    if (userId) {
      const work = signInHandlers().map((handlers) => handlers.beforeSignOut?.(userId))
      await this.attempt(
        'Cleaning up before the sign-out',
        withTimeLimit(Promise.all(work), BEFORE_SIGN_OUT_MS),
      )
    }
    await this.attempt('Forgetting the biometric unlock', biometricUnlock.disableBiometricAuth())
    await this.attempt('Google sign-out', googleSignIn.signOut())
    const ended = await this.attempt('Sign-out', withTimeLimit(this.endSession(), SIGN_OUT_MS))
    if (!ended || ended.error) {
      // The backend can't be told. Without its stored session the client signs out by itself.
      forgetStoredSession()
      await this.attempt('Sign-out on this device', this.endSession())
    }
    LoggerService.info(CATEGORY, 'Sign out process completed - local session cleared')
  }

  /** On this device only: the learner stays signed in on others. */
  private endSession() {
    return this.auth.signOut({ scope: 'local' })
  }

  async getSession(): Promise<Session | null> {
    return this.read('Get session error', async () => {
      const { data, error } = await this.auth.getSession()
      if (error) throw error
      return data.session
    })
  }

  async getCurrentUser(): Promise<User | null> {
    return this.read('Get current user error', async () => {
      const { data, error } = await this.auth.getUser()
      if (error) throw error
      return data.user
    })
  }

  async refreshSession(): Promise<Session | null> {
    return this.read('Refresh session error', async () => {
      const { data, error } = await this.auth.refreshSession()
      if (error) throw error
      return data.session
    })
  }

  async setSessionTokens(tokens: { accessToken: string; refreshToken: string }): Promise<Session> {
    const { data, error } = await this.auth.setSession({
      access_token: tokens.accessToken,
      refresh_token: tokens.refreshToken,
    })
    if (error || !data.session) {
      LoggerService.error(CATEGORY, 'Set session tokens error', error)
      throw error ?? new Error('The tokens gave no session')
    }
    return data.session
  }

  onAuthStateChange(callback: (event: AuthChangeEvent, session: Session | null) => void) {
    return this.auth.onAuthStateChange(callback).data
  }

  readonly isBiometricAvailable = biometricUnlock.isBiometricAvailable
  readonly isBiometricEnabled = biometricUnlock.isBiometricEnabled
  readonly authenticateWithBiometrics = biometricUnlock.authenticateWithBiometrics
  readonly enableBiometricAuth = biometricUnlock.enableBiometricAuth
  readonly disableBiometricAuth = biometricUnlock.disableBiometricAuth

  /**
   * For good, with everything that belongs to the learner, also on this device; the app then starts anew. False when
   * the learner has changed their mind at Apple's question.
   */
  async deleteAccount(confirmation: string): Promise<boolean> {
    const session = await this.getSession()
    try {
      if (!session) throw new Error('No active session found')
      const { access_token, user } = session
      const usesApple = user.identities?.some(({ provider }) => provider === 'apple')
      const appleAuthorizationCode = (usesApple && (await askAppleForCode())) || undefined
      LoggerService.info(CATEGORY, 'Initiating account deletion...')
      await requestAccountDeletion(access_token, { confirmation, appleAuthorizationCode }).catch(
        async (error: unknown) => {
          // An answer can get lost after the account has gone.
          if (!(await this.isAccountGone())) throw error
        },
      )
    } catch (error) {
      if (isCancelledSignIn(error)) return false
      LoggerService.error(CATEGORY, 'Delete account error', error)
      throw error
    }
    LoggerService.info(CATEGORY, 'Account deleted successfully')
    // Nothing of it can be sent any more.
    outbox.discard(session.user.id)
    await this.signOut()
    await this.attempt('Emptying the device', emptyDevice(session.user.id))
    // What is still in memory would be stored again.
    await this.attempt('Starting anew', updates.restart())
    return true
  }

  private async isAccountGone(): Promise<boolean> {
    return (await this.auth.getUser()).error?.code === 'user_not_found'
  }

  async getAccountDeletionInfo(): Promise<{ conversations: number; accountCreated: string }> {
    const user = await this.getCurrentUser()
    if (!user) throw new Error('No authenticated user found')
    return { conversations: 0, accountCreated: new Date(user.created_at).toLocaleDateString() }
  }

  handleOAuthRedirect = (): Promise<Session | null> => this.getSession()

  async isAuthenticated(): Promise<boolean> {
    return ((await this.getSession())?.expires_at ?? 0) > Date.now() / 1000
  }

  private async signInWith(
    { provider, token, access_token }: IdentityToken,
    details: { via?: string } = {},
  ): Promise<AuthTokenResponse['data']> {
    const data = await withSecondTry(async () => {
      const answer = await withTimeLimit(this.auth.signInWithIdToken({ provider, token }), ACCOUNT_MS)
      if (answer.error) throw answer.error
      return answer.data
    })
    LoggerService.info(CATEGORY, `${PROVIDER_NAMES[provider]} Sign-In successful`, {
      ...(provider === 'google' && { tokenSource: access_token ? 'getTokens' : 'signIn' }),
      ...details,
    })
    return data
  }

  /** An identity that already has an account leads into that account. */
  private async linkOrSignIn(identity: IdentityToken): Promise<IdentityLinkResult> {
    const name = PROVIDER_NAMES[identity.provider]
    const before = (await this.getSession())?.user.id
    const link = () => withTimeLimit(this.auth.linkIdentity(identity), ACCOUNT_MS)
    let { error } = await link()
    // A lost answer may stand for a link that has succeeded: the second try finds out.
    if (isConnectionFailure(error)) error = (await link()).error
    if (!error) {
      if (isAnonymousAuthUser((await this.getSession())?.user)) await this.refreshSession()
      LoggerService.info(CATEGORY, `${name} identity linked successfully`)
      return 'linked'
    }
    if (!isIdentityAlreadyExistsError(error)) {
      LoggerService.error(CATEGORY, `${name} identity link failed`, error)
      throw error
    }
    LoggerService.warn(
      CATEGORY,
      `${name} identity already belongs to an existing account; signing into existing user instead`,
      { message: error.message, code: error.code },
    )
    const { user } = await this.signInWith(identity, { via: 'existing_account_after_link_conflict' })
    // A link that succeeded earlier, before something after it failed.
    return user?.id === before ? 'linked' : 'signed_in_existing'
  }

  /** Apple tells the name only once, so a failure here costs the name, never the sign-in. */
  private async keepAppleName(name: string): Promise<void> {
    if (!name) return
    const { error } = await this.auth.updateUser({ data: { full_name: name, display_name: name } })
    if (error)
      LoggerService.warn(CATEGORY, 'Failed to update user metadata with Apple name', { code: error.code })
    else LoggerService.info(CATEGORY, 'Apple name saved to user metadata')
    await this.attempt('Saving the Apple name', SupabaseService.updateUserProfile({ display_name: name }))
  }

  private async attempt<T>(step: string, work: Promise<T>): Promise<T | undefined> {
    try {
      return await work
    } catch (error) {
      LoggerService.warn(CATEGORY, `${step} failed`, { problem: messageOf(error) })
      return undefined
    }
  }

  private async read<T>(failure: string, work: () => Promise<T>): Promise<T | null> {
    try {
      return await work()
    } catch (error) {
      LoggerService.error(CATEGORY, failure, error)
      return null
    }
  }
}

export const AuthService = new AuthServiceClass()
