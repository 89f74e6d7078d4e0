import type {
  DeliveredNotification,
  NotificationContent,
  NotificationListener,
  NotificationTrigger,
} from './types'

const MINUTE_MS = 60_000
const DAY_MS = 86_400_000

export type PlannedNotification = {
  id: string
  content: NotificationContent
  trigger: NotificationTrigger
  /** When it was planned, or was due last. */
  since: number
}

export type ShownNotification = DeliveredNotification & Pick<NotificationContent, 'priority' | 'picture'>

/** A weekly time is worked out anew each time, so it follows summer time and a change of zone. */
function dueAt({ trigger, since }: Pick<PlannedNotification, 'trigger' | 'since'>): number {
  if (trigger.type === 'date') return trigger.at
  if (trigger.type === 'interval') return since + trigger.seconds * 1000
  const from = new Date(since)
  const after = (days: number) =>
    new Date(
      from.getFullYear(),
      from.getMonth(),
      from.getDate() + days,
      trigger.hour,
      trigger.minute,
    ).getTime()
  const days = (trigger.weekday - 1 - from.getDay() + 7) % 7
  return after(days) > since ? after(days) : after(days + 7)
}

/** A call or a study time that was missed is over; a message waits for a day. */
const patienceOf = ({ trigger, content }: PlannedNotification) =>
  trigger.type === 'weekly' || content.priority === 'max' ? 10 * MINUTE_MS : DAY_MS

const listenIn = (listeners: Set<NotificationListener>) => (listener: NotificationListener) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Plans notifications where the system doesn't. The list is read anew each time: several tabs share it. */
export function createSchedule(stored: {
  read(): PlannedNotification[] | null
  write(planned: PlannedNotification[]): void
}) {
  const received = new Set<NotificationListener>()
  const tapped = new Set<NotificationListener>()
  const planned = () => stored.read() ?? []
  const without = (id: string) => planned().filter((one) => one.id !== id)

  return {
    port: {
      prepareChannel: async () => {},
      hasExactTimes: async () => true,
      allowExactTimes: async () => true,
      schedule: async (id: string, content: NotificationContent, trigger: NotificationTrigger) =>
        stored.write([...without(id), { id, content, trigger, since: Date.now() }]),
      cancel: async (id: string) => stored.write(without(id)),
      cancelAll: async () => stored.write([]),
      list: async () => planned().map(({ id }) => id),
      onReceived: listenIn(received),
      onTapped: listenIn(tapped),
    },

    /** Infinite when nothing is planned. */
    nextDueAt: () => Math.min(...planned().map(dueAt)),

    /** Takes what is due off the list and returns what is to be shown. Without the permission it passes unseen. */
    deliver(isAllowed: boolean): ShownNotification[] {
      const now = Date.now()
      const all = planned()
      const due = all.filter((one) => dueAt(one) <= now)
      if (due.length === 0) return []
      const again = due.flatMap((one) => (one.trigger.type === 'weekly' ? { ...one, since: now } : []))
      stored.write([...all.filter((one) => !due.includes(one)), ...again])

      const shown = due
        .filter((one) => isAllowed && now - dueAt(one) <= patienceOf(one))
        .map((one) => ({ ...one.content, id: one.id, deliveredAt: now }))
      for (const one of shown) for (const listener of [...received]) listener(one)
      return shown
    },

    tap(notification: DeliveredNotification) {
      for (const listener of [...tapped]) listener(notification)
    },
  }
}
