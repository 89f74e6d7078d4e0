import { LoggerService } from '@/core/loggerService'

export type AuthEvents = {
  /** The signed-in user's id, before the profile is loaded. */
  userSignedIn: string
  /** After the handling of a sign-out, and by a forced logout. */
  userSignedOut: null
  /** Authentication is gone: whoever owns the session signs out. */
  forceLogout: undefined
}

type Listener<E extends keyof AuthEvents> = (payload: AuthEvents[E]) => void

const listeners = new Map<keyof AuthEvents, Set<Listener<never>>>()

/** Process-wide. A listener that fails stops neither the others nor whoever emits. */
export const authEventEmitter = {
  /** Returns the way to stop listening. */
  on<E extends keyof AuthEvents>(event: E, listener: Listener<E>): () => void {
    const of = listeners.get(event) ?? new Set()
    listeners.set(event, of.add(listener as Listener<never>))
    return () => authEventEmitter.off(event, listener)
  },
  off<E extends keyof AuthEvents>(event: E, listener: Listener<E>): void {
    listeners.get(event)?.delete(listener as Listener<never>)
  },
  emit<E extends keyof AuthEvents>(
    event: E,
    ...[payload]: undefined extends AuthEvents[E] ? [] : [AuthEvents[E]]
  ): void {
    for (const listener of [...(listeners.get(event) ?? [])]) {
      try {
        ;(listener as Listener<E>)(payload as AuthEvents[E])
      } catch (error) {
        LoggerService.warn('authEventEmitter', 'Listener failed', { event, error })
      }
    }
  },
}
