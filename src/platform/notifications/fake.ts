import { createSchedule, type PlannedNotification, type ShownNotification } from './createSchedule'
import type { DeliveredNotification, NotificationPermission, NotificationPort } from './types'

type Status = NotificationPermission['status']

const newDevice = () => ({
  status: 'granted' as Status,
  /** What the learner answers to the system's question. */
  answer: 'granted' as Status,
  planned: [] as PlannedNotification[],
  shown: [] as ShownNotification[],
  lastTap: null as DeliveredNotification | null,
})

/**
 * A device for tests: `jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))`.
 * Its clock is that of jest's fake timers.
 */
export const phone = {
  ...newDevice(),
  reset: () => void Object.assign(phone, newDevice()),
  /** Moves the clock on, and shows what falls due on the way. */
  advance(ms: number) {
    const end = Date.now() + ms
    while (schedule.nextDueAt() <= end) {
      jest.setSystemTime(Math.max(schedule.nextDueAt(), Date.now()))
      phone.shown.push(...schedule.deliver(phone.status === 'granted'))
    }
    jest.setSystemTime(end)
  },
  tap(notification: DeliveredNotification) {
    phone.lastTap = notification
    schedule.tap(notification)
  },
}

const schedule = createSchedule({
  read: (): PlannedNotification[] => phone.planned,
  write(planned) {
    phone.planned = planned
  },
})

const permission = async () => ({
  status: phone.status,
  granted: phone.status === 'granted',
  canAskAgain: phone.status !== 'denied',
})

export const notifications: NotificationPort = {
  ...schedule.port,
  permission,
  ask() {
    if (phone.status === 'undetermined') phone.status = phone.answer
    return permission()
  },
  lastTap: async () => phone.lastTap,
}

export const NotificationHost = () => null
