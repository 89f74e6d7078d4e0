import { useEffect } from 'react'
import { create } from 'zustand'
import { absent, anything, either, list, mapOf, number, oneOf, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { appState } from '@/platform/appState'
import { createSchedule, type ShownNotification } from './createSchedule'
import { NotificationBanner } from './NotificationBanner'
import type { NotificationPermission, NotificationPort } from './types'

/** A device sleeps, its clock is set, another tab plans something: no timer is trusted for longer. */
const LOOK_AGAIN_MS = 30_000
/** Of several tabs, the one in view goes first. */
const HIDDEN_LAG_MS = 2000

const PlannedSchema = row({
  id: text,
  since: number,
  content: row({
    title: text,
    body: text,
    data: mapOf(anything),
    priority: oneOf(['high', 'max']),
    picture: absent(row({ identifier: text, url: text })),
  }),
  trigger: either(
    row({ type: oneOf(['weekly']), weekday: number, hour: number, minute: number }),
    either(row({ type: oneOf(['interval']), seconds: number }), row({ type: oneOf(['date']), at: number })),
  ),
})

const schedule = createSchedule(storedRecord(list(PlannedSchema), 'dede-vu-planned-notifications-v1'))
const useBanners = create<{ banners: ShownNotification[] }>(() => ({ banners: [] }))
const onShow = new Set<Notification>()
let lookAgain: (() => void) | undefined

/** A browser without notifications of its own needs no permission: they show in the page. */
function readPermission(): NotificationPermission {
  const answer = globalThis.Notification?.permission ?? 'granted'
  const status = answer === 'default' ? 'undetermined' : answer
  return { status, granted: status === 'granted', canAskAgain: status !== 'denied' }
}

const otherBanners = (id: string) => useBanners.getState().banners.filter((banner) => banner.id !== id)

function showOutside(notification: ShownNotification): boolean {
  const { id, title, body, picture, priority } = notification
  try {
    const shown = new Notification(title, {
      body,
      tag: id,
      icon: picture?.url,
      requireInteraction: priority === 'max',
    })
    onShow.add(shown)
    shown.onclose = () => onShow.delete(shown)
    shown.onclick = () => {
      window.focus()
      shown.close()
      schedule.tap(notification)
    }
    return true
  } catch {
    // The browsers of phones let no page do this. The banner waits for the learner's return.
    return false
  }
}

function show(notification: ShownNotification) {
  if (appState.current() !== 'active' && showOutside(notification)) return
  useBanners.setState({ banners: [...otherBanners(notification.id), notification] })
}

/** Shows what falls due for as long as the page lives. Returns the way to stop. */
function watchSchedule(): () => void {
  let timer: ReturnType<typeof setTimeout>
  const look = () => {
    clearTimeout(timer)
    for (const notification of schedule.deliver(readPermission().granted)) show(notification)
    const lag = appState.current() === 'active' ? 0 : HIDDEN_LAG_MS
    timer = setTimeout(look, Math.min(schedule.nextDueAt() - Date.now() + lag, LOOK_AGAIN_MS))
  }
  lookAgain = look
  look()
  // Not when it is hidden: a page that is being closed would take what is due along.
  const stopListening = appState.on((state) => state === 'active' && look())
  return () => {
    lookAgain = undefined
    clearTimeout(timer)
    stopListening()
  }
}

export const notifications: NotificationPort = {
  ...schedule.port,
  permission: async () => readPermission(),
  async ask() {
    await globalThis.Notification?.requestPermission()
    return readPermission()
  },
  async schedule(id, content, trigger) {
    await schedule.port.schedule(id, content, trigger)
    lookAgain?.()
  },
  async cancelAll() {
    useBanners.setState({ banners: [] })
    for (const shown of onShow) shown.close()
    await schedule.port.cancelAll()
  },
  /** A closed page shows nothing, so no tap can have opened it. */
  lastTap: async () => null,
}

/** Delivers the notifications of a browser and draws those for the page. Mounted once, after their listeners. */
export function NotificationHost() {
  useEffect(watchSchedule, [])
  const banner = useBanners(({ banners }) => banners.at(-1))
  if (!banner) return null
  const close = () => useBanners.setState({ banners: otherBanners(banner.id) })
  return (
    <NotificationBanner
      key={`${banner.id}@${banner.deliveredAt}`}
      notification={banner}
      onClose={close}
      onOpen={() => {
        close()
        schedule.tap(banner)
      }}
    />
  )
}
