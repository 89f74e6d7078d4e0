import { ChatEvents } from '@/core/analyticsEvents'
import { captureEvent } from '@/core/usePostHogCapture'
import { isAnonymousAuthUser } from '@/learner/anonymousUser'
import { AuthStateManager } from '@/learner/authStateManager'
import { registerSignInHandlers } from '@/learner/signInHandlers'
import { goToChatCall, goToChatSession, goToReviewSession } from '@/navigation/routerHrefs'
import { openStore } from '@/platform/keyValueStore'
import { type TapTarget, tapKey, targetOfTap } from '../model/taps'
import { listenToTaps } from './listenToTaps'

const LAST_TAP_KEY = 'last_processed_notification_id'
/** After this the learner is busy with something else. */
const PATIENCE_MS = 20_000

function go(target: TapTarget, notificationId: string): void {
  if (target.to === 'review') goToReviewSession()
  else if (target.to === 'call') {
    goToChatCall({ sessionId: target.sessionId, callId: target.callId, source: 'scheduled', notificationId })
  } else {
    const { sessionId, nudge } = target
    if (nudge) captureEvent(ChatEvents.NUDGE_TAP, { session_id: sessionId, offset_key: nudge.offsetKey })
    goToChatSession({ sessionId, notificationId })
  }
}

/**
 * Opens what a tapped notification is about, once, also over restarts. A tap waits until the sign-in has placed
 * the learner, whose redirect would undo it, and is dropped for somebody without an account. Returns the way to stop.
 */
export function routeTaps(): () => void {
  const store = openStore('notification-navigation')
  let isReady = false
  let waiting: { target: TapTarget; id: string; at: number } | null = null
  let timer: ReturnType<typeof setTimeout> | undefined

  const open = () => {
    const { user, isLoading } = AuthStateManager.getState()
    if (!waiting || isLoading) return
    const { target, id, at } = waiting
    const isWanted = user && !isAnonymousAuthUser(user) && Date.now() - at < PATIENCE_MS
    if (isWanted && !isReady) return
    waiting = null
    if (!isWanted) return
    go(target, id)
  }

  const stops = [
    registerSignInHandlers({
      onRoutingReady(ready) {
        isReady = ready
        // Not from within the sign-in's own step, which may be followed by a move.
        clearTimeout(timer)
        if (waiting) timer = setTimeout(open)
      },
    }),
    listenToTaps((tap) => {
      const target = targetOfTap(tap)
      if (!target || store.getString(LAST_TAP_KEY) === tapKey(tap)) return
      store.set(LAST_TAP_KEY, tapKey(tap))
      waiting = { target, id: tap.id, at: Date.now() }
      open()
    }),
  ]
  return () => {
    clearTimeout(timer)
    for (const stop of stops) stop()
  }
}
