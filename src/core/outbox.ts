import { AuthErrorHandler } from '@/core/authErrorHandler'
import { LoggerService } from '@/core/loggerService'
import { OutboxQueue } from '@/core/outboxQueue'
import { SupabaseService } from '@/core/supabaseService'
import { device } from '@/platform/device'
import { openStore } from '@/platform/keyValueStore'
import { network } from '@/platform/network'

/** How long a learner waits at most for the backend to take the end of a piece of content. */
const COMPLETION_LIMIT_MS = 2_000
const OTHER_TABS_MS = 10_000

export const OUTBOX_STORE = 'outbox'

/**
 * Everything that a learner did and the backend doesn't have yet. Features register a sender for each kind of
 * step when their module loads.
 */
export const outbox = new OutboxQueue({
  storage: openStore(OUTBOX_STORE, { encrypted: true }),
  getSignedInUserId: async () => {
    const { data } = await SupabaseService.getClient().auth.getSession()
    return data.session?.user.id ?? null
  },
  now: () => Date.now(),
  getTimeZone: () => device.timeZone(),
  schedule: (task, delayMs) => {
    const timer = setTimeout(task, delayMs)
    return () => clearTimeout(timer)
  },
  onLearnerGone: (error) => void AuthErrorHandler.handleAuthenticationError(error),
  report: (message, details, error) => LoggerService.warn('Outbox', message, { ...details, error }),
})

/** For `whenLanded`: nobody waits for a network that isn't there. */
export const getCompletionLimitMs = () => (network.isOnline() ? COMPLETION_LIMIT_MS : 0)

/**
 * Sends what earlier runs left behind, and again whenever the network, the app or a session comes back. Call it
 * once the features that follow up on landed steps are registered. Returns the way to stop.
 */
export const keepOutboxMoving = (): (() => void) => {
  const wake = () => outbox.wake()
  const { data } = SupabaseService.getClient().auth.onAuthStateChange((_event, session) => {
    // The client answers no other call before this listener has returned.
    if (session) setTimeout(wake, 0)
  })
  const look = device.os === 'web' ? setInterval(() => outbox.adoptLeftBehind(), OTHER_TABS_MS) : undefined
  const stops = [() => clearInterval(look), network.onReconnect(wake), () => data.subscription.unsubscribe()]
  wake()
  return () => {
    for (const stop of stops) stop()
  }
}
