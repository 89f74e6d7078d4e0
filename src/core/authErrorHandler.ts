import { authEventEmitter } from '@/core/authEvents'
import { LoggerService } from '@/core/loggerService'
import { asyncStore } from '@/platform/asyncStore'

const CATEGORY = 'AuthErrorHandler'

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

/** One failure passes several guards on its way up; it signs out once. */
const handled = new WeakSet<object>()

export const AuthErrorHandler = {
  /**
   * Whether the account doesn't exist any more. One failure alone says so: a row that belongs to the learner finds no
   * such user. A session that has ended is the backend client's matter; a missing row or a refused right says nothing.
   */
  isUserNotFoundError(error: unknown): boolean {
    const fields = fieldsOf(error)
    const named = `${fields?.message} ${fields?.details}`
    return fields?.code === '23503' && /_user_id_fkey|not present in table "users"/.test(named)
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
      if (AuthErrorHandler.isUserNotFoundError(error)) {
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
