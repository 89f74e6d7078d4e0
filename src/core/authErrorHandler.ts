import { authEventEmitter } from '@/core/authEvents'
import { LoggerService } from '@/core/loggerService'
import { NoLocalSessionError } from '@/core/responseValidation'
import { asyncStore } from '@/platform/asyncStore'

const CATEGORY = 'AuthErrorHandler'

const USER_GONE = {
  codes: ['PGRST301', 'PGRST116', '23503'],
  fragments: [
    'pgrst301',
    'pgrst116',
    'foreign key constraint',
    'is not present in table "users"',
    'violates foreign key constraint',
    'user_id_fkey',
  ],
}
const TOKEN_EXPIRED = [
  'jwt expired',
  'token expired',
  'expired token',
  'invalid token',
  'unauthorized',
  'access denied',
]
const NOT_AUTHENTICATED = [
  'user not authenticated',
  'not authenticated',
  'authentication required',
  'please log in',
  'session expired',
  'invalid session',
]
const SESSION_KEYS = [
  'sb-auth-token',
  'supabase.auth.token',
  'user_session',
  'auth_session',
  'current_user',
  'biometric_enabled',
]

/** Whoever holds a navigation may have it reset to the sign-in screen. */
export type AuthNavigation = { reset(state: { index: number; routes: { name: string }[] }): void }

type Fields = Record<string, unknown>
const fieldsOf = (error: unknown): Fields | null =>
  typeof error === 'object' && error !== null ? (error as Fields) : null
const lower = (...values: unknown[]) =>
  values.map((value) => (typeof value === 'string' ? value.toLowerCase() : '')).join(' ')
const hasAny = (text: string, fragments: string[]) => fragments.some((fragment) => text.includes(fragment))
const statusIs = (error: Fields, ...statuses: unknown[]) =>
  statuses.includes(error.status) || statuses.includes(error.statusCode)

/** A row that names something else that is gone, such as a character, says nothing about its learner. */
function missesSomethingElse({ details }: Fields): boolean {
  const table = /not present in table "(\w+)"/.exec(String(details))?.[1]
  return table !== undefined && !table.startsWith('user')
}

/** One failure passes several guards on its way up; it signs out once. */
const handled = new WeakSet<object>()

export const AuthErrorHandler = {
  isUserNotFoundError(error: unknown): boolean {
    const fields = fieldsOf(error)
    if (!fields || missesSomethingElse(fields)) return false
    return (
      statusIs(fields, 401) ||
      USER_GONE.codes.includes(fields.code as string) ||
      hasAny(lower(fields.message, fields.details, fields.hint), USER_GONE.fragments)
    )
  },

  isTokenExpiredError(error: unknown): boolean {
    const fields = fieldsOf(error)
    return fields !== null && (statusIs(fields, 401, 403) || hasAny(lower(fields.message), TOKEN_EXPIRED))
  },

  /** Is the learner's authentication gone? "No row" counts too: test for that first where it is an answer. */
  isAuthenticationError(error: unknown): boolean {
    const fields = fieldsOf(error)
    if (!fields || error instanceof NoLocalSessionError || fields.name === 'NoLocalSessionError') return false
    return (
      AuthErrorHandler.isUserNotFoundError(error) ||
      AuthErrorHandler.isTokenExpiredError(error) ||
      hasAny(lower(fields.message, fields.description), NOT_AUTHENTICATED)
    )
  },

  /** The forced logout. Whoever owns the session signs out when it hears "forceLogout". Never fails. */
  async handleAuthenticationError(error: unknown, navigation?: AuthNavigation): Promise<void> {
    const fields = fieldsOf(error)
    if (fields) {
      if (handled.has(fields)) return
      handled.add(fields)
    }
    const toSignIn = () => navigation?.reset({ index: 0, routes: [{ name: 'Auth' }] })
    try {
      LoggerService.info(CATEGORY, 'Authentication error detected', {
        message: fields?.message,
        code: fields?.code,
        status: fields?.status || fields?.statusCode,
        details: fields?.details,
        description: fields?.description,
      })
      LoggerService.info(CATEGORY, 'Performing automatic logout and clearing all session data')
      await AuthErrorHandler.clearAllSessionData()
      authEventEmitter.emit('forceLogout')
      authEventEmitter.emit('userSignedOut', null)
      if (navigation) {
        toSignIn()
        LoggerService.info(CATEGORY, 'Redirected to login screen')
      }
      LoggerService.info(CATEGORY, 'Automatic logout and session clearing completed')
    } catch (failure) {
      LoggerService.error(CATEGORY, 'Error during automatic logout', failure)
      try {
        toSignIn()
      } catch {
        // The navigation has failed before; the events have told everybody else.
      }
    }
  },

  async clearAllSessionData(): Promise<void> {
    LoggerService.info(CATEGORY, 'Clearing all local session data')
    await Promise.all(
      SESSION_KEYS.map((key) =>
        asyncStore.remove(key).catch((error) => {
          LoggerService.warn(CATEGORY, `Failed to remove ${key}`, { err: String(error) })
        }),
      ),
    )
    LoggerService.info(CATEGORY, 'Local session data cleared')
    LoggerService.info(CATEGORY, 'Formal logout will be handled by AuthService via event system')
  },

  async wrapApiCall<T>(operation: () => Promise<T>, navigation?: AuthNavigation): Promise<T> {
    try {
      return await operation()
    } catch (error) {
      if (AuthErrorHandler.isAuthenticationError(error)) {
        LoggerService.info(CATEGORY, 'API call failed with authentication error')
        await AuthErrorHandler.handleAuthenticationError(error, navigation)
      }
      throw error
    }
  },

  parseSupabaseError(error: unknown) {
    const { message, code, details, hint, status, statusCode } = fieldsOf(error) ?? {}
    return {
      message: typeof message === 'string' ? message : 'Unknown error',
      code,
      details,
      hint,
      status: status || statusCode,
    }
  },
}
