import { phone } from '@/platform/notifications/fake'
import { ReviewReminderNotificationService as Reminder } from './reviewReminderNotificationService'

/** Reviews that are due now, and by the next morning. */
let mockDue = { now: 0, byMorning: 0 }
jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))
jest.mock('./reviewQueueService', () => ({
  ReviewQueueService: {
    getDueReviewCount: async (_userId: string, by = new Date()) =>
      by.getHours() < 8 || by.getHours() > 20 ? mockDue.now : mockDue.byMorning,
  },
}))

const sync =
  (now: number, byMorning = now) =>
  () => {
    mockDue = { now, byMorning }
    return Reminder.syncDueReminder('mina')
  }
const minutes = (count: number) => () => phone.advance(count * 60_000)
const hours = (count: number) => minutes(count * 60)
const withdraw = () => Object.assign(phone, { status: 'denied' })
const allow = () => Object.assign(phone, { status: 'granted' })
const ONE = 'You have 1 review ready.'
const TWELVE = 'You have 12 reviews ready.'

test.each<[string, (() => unknown)[], string[]]>([
  ['one comes after five minutes', [sync(1)], [`21:05 ${ONE}`]],
  ['no second on the same day', [sync(1), minutes(10), sync(12)], [`21:05 ${ONE}`]],
  ['nor from two syncs at once', [() => Promise.all([sync(1)(), sync(1)()])], [`21:05 ${ONE}`]],
  [
    'after midnight the pending one is replaced',
    [minutes(178), sync(1), minutes(3), sync(12)],
    [`08:00 ${TWELVE}`],
  ],
  ['at night it waits, and counts what is due by then', [minutes(56), sync(1, 12)], [`08:00 ${TWELVE}`]],
  [
    'it is the next day’s only one then, and the next night plans the next',
    [hours(2), sync(1), hours(13), sync(12), Reminder.cancelScheduledReminder, sync(12), hours(11), sync(12)],
    [`08:00 ${ONE}`, `08:00 ${TWELVE}`],
  ],
  ['reviewing cancels it for the day', [sync(1), Reminder.cancelScheduledReminder, sync(12)], []],
  ['nothing due cancels it and frees the day', [sync(1), sync(0), minutes(1), sync(12)], [`21:06 ${TWELVE}`]],
  ['so does a sign-out', [sync(1), Reminder.forget, minutes(1), sync(12)], [`21:06 ${TWELVE}`]],
  ['without the permission nothing is touched', [sync(1), withdraw, sync(0), allow], [`21:05 ${ONE}`]],
])('%s', async (_name, steps, expected) => {
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 21) })
  localStorage.clear()
  phone.reset()
  for (const step of steps) await step()
  hours(12)()
  const shown = phone.shown.map(
    ({ deliveredAt, body }) => `${new Date(deliveredAt).toTimeString().slice(0, 5)} ${body}`,
  )
  expect(shown).toEqual(expected)
})
