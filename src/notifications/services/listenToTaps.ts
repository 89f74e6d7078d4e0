import { notifications } from '@/platform/notifications'
import type { NotificationListener } from '@/platform/notifications/types'
import { tapKey } from '../model/taps'

/** Tells of each tap once, the one that started the app included. Returns the way to stop. */
export function listenToTaps(listener: NotificationListener): () => void {
  const told = new Set<string>()
  let isListening = true
  const tell: NotificationListener = (tap) => {
    if (!isListening || told.has(tapKey(tap))) return
    told.add(tapKey(tap))
    listener(tap)
  }
  const stop = notifications.onTapped(tell)
  notifications.lastTap().then(
    (tap) => tap && tell(tap),
    () => {},
  )
  return () => {
    isListening = false
    stop()
  }
}
