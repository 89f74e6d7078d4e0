import type { Session, User } from '@supabase/supabase-js'

/** The process-wide auth state; each change makes a new one. */
export type AuthState = {
  user: User | null
  session: Session | null
  /** True until the first check has ended and while an action runs. */
  isLoading: boolean
  isAuthenticated: boolean
  /** What went wrong last outside of a sign-in, in words for the log. */
  error: string | null
}

export const PROVIDER_NAMES = { google: 'Google', apple: 'Apple' } as const
export type SignInProvider = keyof typeof PROVIDER_NAMES

/**
 * "linked": the identity was added to the current user, who keeps id and progress.
 * "signed_in_existing": the identity belonged to another account, which is now signed in.
 */
export type IdentityLinkResult = 'linked' | 'signed_in_existing'

/** What `useAuth()` returns. */
export type Auth = AuthState & {
  isAnonymous: boolean
  signInWithGoogle: () => Promise<boolean>
  signInWithApple: () => Promise<boolean>
  linkIdentityWithGoogle: () => Promise<IdentityLinkResult>
  linkIdentityWithApple: () => Promise<IdentityLinkResult>
  signOut: () => Promise<void>
  refreshSession: () => Promise<void>
  isBiometricAvailable: () => Promise<boolean>
  isBiometricEnabled: () => Promise<boolean>
  authenticateWithBiometrics: () => Promise<boolean>
  enableBiometricAuth: () => Promise<void>
  disableBiometricAuth: () => Promise<void>
  clearError: () => void
}

/** What an opener of the signup gate may hand over: the screen the learner has just left. */
export type SignupGateParams = {
  background?: { avatarUrl?: string; sceneTitle?: string; characterName?: string }
}
