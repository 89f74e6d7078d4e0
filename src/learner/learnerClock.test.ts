import { HIDDEN_ZONES, travelBack, travelTo } from '@/core/testTimeZone'
import { useAppStore } from '@/core/useAppStore'
import { device } from '@/platform/device'
import { learnerDay, noteBackendTime } from './learnerClock'

jest.mock('@/core/supabaseMmkvStorage', () => ({ readStoredSession: () => ({ user: { id: 'ana' } }) }))

afterEach(travelBack)

/** The day as the next start of the app tells it, before it has heard of the backend. */
const dayAfterRestart = () => {
  let day = ''
  jest.isolateModules(() => {
    day = (require('./learnerClock') as typeof import('./learnerClock')).learnerDay()
  })
  return day
}

test('the day is that of the place where the learner is', () => {
  jest.useFakeTimers({ now: Date.parse('2026-03-05T20:00:00Z') })
  travelTo('Asia/Seoul')
  useAppStore.setState({ userProfile: { id: 'ana', timezone: 'America/New_York' } as never })
  expect([learnerDay(), learnerDay(Date.now(), 'America/New_York')]).toEqual(['2026-03-06', '2026-03-05'])
})

test.each(HIDDEN_ZONES)('a browser that hides its time zone as "%s" goes by the last known one', (zone) => {
  travelTo(zone)
  useAppStore.setState({ userProfile: { id: 'ana', timezone: 'America/New_York' } as never })
  expect([device.timeZone(), learnerDay(Date.parse('2026-03-06T04:00:00Z'))]).toEqual(['UTC', '2026-03-05'])
})

test('a start without a connection keeps the calendar of the learner and goes on from the last known time', () => {
  jest.useFakeTimers({ now: Date.parse('2026-03-05T20:00:00Z') })
  travelTo('UTC')
  useAppStore.setState({ userProfile: null })
  expect(dayAfterRestart()).toBe('2026-03-05')
  useAppStore.setState({ userProfile: { id: 'ana', timezone: 'Asia/Seoul' } as never })
  expect(learnerDay()).toBe('2026-03-06')
  expect(dayAfterRestart()).toBe('2026-03-06')

  // This device is three days behind.
  noteBackendTime('2026-03-08T20:00:00Z')
  expect([learnerDay(), dayAfterRestart()]).toEqual(['2026-03-09', '2026-03-09'])
  // Its clock has been set right since.
  jest.setSystemTime(Date.parse('2026-03-10T20:00:00Z'))
  expect(dayAfterRestart()).toBe('2026-03-11')
})
