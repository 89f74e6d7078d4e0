import { notifications, phone } from './fake'
import type { NotificationContent, NotificationTrigger } from './types'

const HOUR = 3_600_000
const inAnHour: NotificationTrigger = { type: 'interval', seconds: 3600 }
const mondayAtNine: NotificationTrigger = { type: 'weekly', weekday: 2, hour: 9, minute: 0 }

test.each<[string, NotificationTrigger, NotificationContent['priority'], number, number, string[]]>([
  ['a message of this morning shows', inAnHour, 'high', 5, 1, []],
  ['one of last week does not', inAnHour, 'high', 170, 0, []],
  ['a missed call does not ring', inAnHour, 'max', 5, 0, []],
  ['missed study times wait for the next', mondayAtNine, 'high', 400, 0, ['n']],
])('after the page was closed, %s', async (_name, trigger, priority, hoursClosed, shown, left) => {
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 8) })
  phone.reset()
  await notifications.schedule('n', { title: '', body: '', data: {}, priority }, trigger)
  jest.setSystemTime(Date.now() + hoursClosed * HOUR)
  phone.advance(0)
  expect(phone.shown).toHaveLength(shown)
  expect(await notifications.list()).toEqual(left)
})
