import { useMemo, useSyncExternalStore } from 'react'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { useAppStore } from '@/core/useAppStore'
import { isCurrentAnonymousUser } from './anonymousUser'
import { AuthService } from './authService'
import { AuthStateManager } from './authStateManager'
import type { Auth, IdentityLinkResult } from './authTypes'
import { isCancelledSignIn } from './services/identityTokens'

const CATEGORY = 'useAuth'

/** True once somebody is signed in, false when the prompt was cancelled. `explainSignInFailure` has words for the rest. */
async function signIn(ask: () => Promise<unknown>, fallback: string): Promise<boolean> {
  AuthStateManager.clearError()
  AuthStateManager.setLoading(true)
  try {
    await ask()
    await AuthStateManager.refreshCurrentSession()
    return true
  } catch (error) {
    AuthStateManager.setLoading(false)
    if (isCancelledSignIn(error)) {
      LoggerService.warn(CATEGORY, fallback.replace('failed', 'was cancelled'))
      return false
    }
    LoggerService.warn(CATEGORY, fallback, { message: messageOf(error, fallback) })
    throw error
  }
}

async function link(
  provider: 'Google' | 'Apple',
  ask: () => Promise<IdentityLinkResult>,
): Promise<IdentityLinkResult> {
  AuthStateManager.clearError()
  AuthStateManager.setLoading(true)
  try {
    const result = await ask()
    await AuthStateManager.refreshCurrentSession()
    return result
  } catch (error) {
    if (isCancelledSignIn(error)) LoggerService.warn(CATEGORY, `${provider} identity link was cancelled`)
    else LoggerService.error(CATEGORY, `${provider} identity link error`, error)
    throw error
  } finally {
    AuthStateManager.setLoading(false)
  }
}

/** A failure becomes the shared error. */
async function changeUnlock(change: () => Promise<void>, fallback: string): Promise<void> {
  try {
    await change()
  } catch (error) {
    AuthStateManager.setError(messageOf(error, fallback))
  }
}

const actions = {
  signInWithGoogle: () => signIn(() => AuthService.signInWithGoogle(), 'Google sign-in failed'),
  signInWithApple: () => signIn(() => AuthService.signInWithApple(), 'Apple sign-in failed'),
  linkIdentityWithGoogle: () => link('Google', () => AuthService.linkIdentityWithGoogle()),
  linkIdentityWithApple: () => link('Apple', () => AuthService.linkIdentityWithApple()),
  signOut: async () => {
    AuthStateManager.clearError()
    AuthStateManager.setLoading(true)
    await AuthService.signOut()
    AuthStateManager.setLoading(false)
  },
  refreshSession: async () => {
    AuthStateManager.clearError()
    AuthStateManager.setLoading(true)
    await AuthService.refreshSession()
    AuthStateManager.setLoading(false)
  },
  isBiometricAvailable: () => AuthService.isBiometricAvailable(),
  isBiometricEnabled: () => AuthService.isBiometricEnabled(),
  authenticateWithBiometrics: async () => {
    const isOwner = await AuthService.authenticateWithBiometrics()
    if (!isOwner) AuthStateManager.setError('Biometric authentication failed')
    return isOwner
  },
  enableBiometricAuth: () =>
    changeUnlock(() => AuthService.enableBiometricAuth(), 'Failed to enable biometric authentication'),
  disableBiometricAuth: () =>
    changeUnlock(() => AuthService.disableBiometricAuth(), 'Failed to disable biometric authentication'),
  clearError: () => AuthStateManager.clearError(),
}

/** Who is signed in, and the ways to change that. */
export function useAuth(): Auth {
  const state = useSyncExternalStore(AuthStateManager.subscribe, AuthStateManager.getState)
  const userProfile = useAppStore((store) => store.userProfile)
  const isAnonymous = isCurrentAnonymousUser({ session: state.session, userProfile })
  return useMemo(() => ({ ...state, ...actions, isAnonymous }), [state, isAnonymous])
}

export const useCurrentAnonymousUser = (): boolean => useAuth().isAnonymous
