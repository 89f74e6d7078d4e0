import { Platform } from 'react-native'
import { buildEnv } from '@/core/buildEnv'
import { LoggerService } from '@/core/loggerService'
import { messageOf } from '@/core/messageOf'
import { appleSignIn } from '@/platform/appleSignIn'
import { crash } from '@/platform/crash'
import { googleSignIn } from '@/platform/googleSignIn'
import { GoogleSignInError } from '@/platform/googleSignIn/types'
import type { SignInProvider } from '../authTypes'

const CATEGORY = 'AuthService'

const GOOGLE_CANCELLED = 'Google Sign-In was cancelled'
const APPLE_CANCELLED = 'Apple Sign-In was cancelled'
const NO_GOOGLE_TOKEN = 'No ID token received from Google Sign-In'

const googleMessages = {
  cancelled: GOOGLE_CANCELLED,
  inProgress: 'Google Sign-In is already in progress',
  noServices: 'Google Play Services not available',
} as const

/** Where a sign-in stopped, for the crash report. */
const GOOGLE_STAGES: Record<string, string> = {
  [googleMessages.noServices]: 'play-services',
  [NO_GOOGLE_TOKEN]: 'missing-id-token',
}

const GOOGLE_WARNINGS: Record<string, string> = {
  [GOOGLE_CANCELLED]: GOOGLE_CANCELLED,
  [googleMessages.inProgress]: 'Google Sign-In already in progress',
  [googleMessages.noServices]: googleMessages.noServices,
}

/** The learner has closed the provider's prompt. */
export const isCancelledSignIn = (error: unknown): boolean =>
  [GOOGLE_CANCELLED, APPLE_CANCELLED].includes(messageOf(error))

export const lacksPlayServices = (error: unknown): boolean => messageOf(error) === googleMessages.noServices

/** By the code, analytics tell why a sign-up ended. */
const failure = (message: string, code: string, cause: unknown) =>
  Object.assign(new Error(message, { cause }), { code })

export type IdentityToken = { provider: SignInProvider; token: string; access_token?: string }

/** Lets the learner choose a Google account. */
export async function askGoogle(): Promise<IdentityToken> {
  if (!googleSignIn.configure()) throw new Error('Google Sign-In is not configured for this environment')
  try {
    const { idToken, accessToken } = await googleSignIn.signIn()
    if (!idToken) {
      LoggerService.warn(CATEGORY, 'Google Sign-In missing ID token')
      throw new Error(NO_GOOGLE_TOKEN)
    }
    return { provider: 'google', token: idToken, access_token: accessToken }
  } catch (error) {
    if (error instanceof GoogleSignInError) throw failure(googleMessages[error.problem], error.problem, error)
    throw error
  }
}

/** A learner who changed their mind is no failure to report. */
export function reportGoogleFailure(error: unknown): void {
  const message = messageOf(error)
  const known = GOOGLE_WARNINGS[message]
  const errorCode = (error as { code?: unknown } | null)?.code
  const stage = GOOGLE_STAGES[message] ?? 'token-exchange'
  LoggerService.warn(
    CATEGORY,
    known ?? 'Google Sign-In error',
    known ? undefined : { errorCode, errorMessage: message, stage },
  )
  if (message === GOOGLE_CANCELLED || message === googleMessages.inProgress) return
  crash.captureError(error instanceof Error ? error : new Error(message), {
    service: CATEGORY,
    tags: { flow: 'google-signin', stage },
    details: {
      errorCode,
      errorMessage: message,
      hasWebClientId: Boolean(buildEnv.googleWebClientId),
      hasIosClientId: Boolean(buildEnv.googleIosClientId),
      platform: Platform.OS,
    },
  })
}

const isCancelled = (error: unknown) => (error as { code?: unknown } | null)?.code === 'ERR_REQUEST_CANCELED'

export async function askApple(): Promise<{ identity: IdentityToken; fullName: string }> {
  if (!appleSignIn.isOffered) throw new Error('Apple Sign-In is only available on iOS devices')
  if (!(await appleSignIn.isAvailable())) throw new Error('Apple Sign-In is not available on this device')
  try {
    const { idToken, fullName } = await appleSignIn.signIn()
    if (!idToken) throw new Error('No identity token received from Apple Sign-In')
    return { identity: { provider: 'apple', token: idToken }, fullName }
  } catch (error) {
    if (isCancelled(error)) throw failure(APPLE_CANCELLED, 'cancelled', error)
    if ((error as { code?: unknown } | null)?.code === 'ERR_INVALID_RESPONSE')
      throw new Error('Invalid response from Apple Sign-In', { cause: error })
    throw error
  }
}

/**
 * For the end of an account that signs in with Apple: whoever wants to take the app off Apple's list has to show that
 * the learner is there. Null where that can't be asked. A learner who says no has changed their mind.
 */
export async function askAppleForCode(): Promise<string | null> {
  if (!appleSignIn.isOffered) return null
  try {
    return await appleSignIn.getCode()
  } catch (error) {
    if (isCancelled(error)) throw new Error(APPLE_CANCELLED, { cause: error })
    LoggerService.warn(CATEGORY, 'Apple gave no code', { problem: messageOf(error) })
    return null
  }
}
