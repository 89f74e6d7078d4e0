/** @jest-environment node */
import { landIn, travelBack, travelTo } from '@/core/testTimeZone'
import {
  formatScheduleTimeFromWheelParts,
  getComingCalls,
  getNextScheduledDates,
  getScheduleSelectionsFromSchedules,
  getScheduleTimeWheelParts,
  toggleScheduleDay,
} from './schedule'

afterEach(travelBack)

const [SUN, MON, TUE, WED, , FRI] = [0, 1, 2, 3, 4, 5] as const

// biome-ignore format: a table
test.each([
  ['61 seconds ahead', 'Asia/Seoul', '2026-03-02T19:58:59+09:00', MON, '20:00', '2026-03-02T20:00+09:00'],
  ['60 seconds ahead', 'Asia/Seoul', '2026-03-02T19:59:00+09:00', MON, '20:00', '2026-03-09T20:00+09:00'],
  ['just past midnight', 'Asia/Seoul', '2026-03-02T23:58:00+09:00', TUE, '00:00', '2026-03-03T00:00+09:00'],
  ['too close to midnight', 'Asia/Seoul', '2026-03-02T23:59:30+09:00', TUE, '00:00', '2026-03-10T00:00+09:00'],
  ['into the new year', 'Europe/Paris', '2026-12-31T23:00:00+01:00', FRI, '00:05', '2027-01-01T00:05+01:00'],
  ['into summer time', 'Europe/Berlin', '2026-03-23T21:00:00+01:00', MON, '20:00', '2026-03-30T20:00+02:00'],
  ['out of summer time', 'America/New_York', '2026-10-30T12:00:00-04:00', MON, '07:30', '2026-11-02T07:30-05:00'],
  ['an hour that is left out', 'Europe/Berlin', '2026-03-28T12:00:00+01:00', SUN, '02:30', '2026-03-29T03:30+02:00'],
  ['a week after that hour', 'Europe/Berlin', '2026-03-29T12:00:00+02:00', SUN, '02:30', '2026-04-05T02:30+02:00'],
  ['an hour that comes twice', 'Europe/Berlin', '2026-10-24T12:00:00+02:00', SUN, '02:30', '2026-10-25T02:30+02:00'],
  ['already Monday', 'Pacific/Kiritimati', '2026-03-01T11:00:00Z', MON, '08:00', '2026-03-02T08:00+14:00'],
  ['still Sunday', 'Pacific/Honolulu', '2026-03-02T03:00:00Z', SUN, '20:00', '2026-03-01T20:00-10:00'],
  ['an offset of 45 minutes', 'Asia/Kathmandu', '2026-03-02T00:00:00Z', WED, '09:00', '2026-03-04T09:00+05:45'],
])('a booking: %s', (_, zone, now, weekday, timeText, booked) => {
  for (const land of [travelTo, landIn]) {
    travelBack()
    land(zone)
    expect(getNextScheduledDates([{ weekday, timeText }], new Date(now))).toEqual([new Date(booked)])
  }
})

test('nothing is booked when one time is none', () => {
  const selections = [
    { weekday: MON, timeText: '20:00' },
    { weekday: TUE, timeText: '24:00' },
  ]
  expect(getNextScheduledDates(selections, new Date())).toBeNull()
})

test.each([
  ['at home', 'Asia/Seoul'],
  ['after a flight', 'America/Los_Angeles'],
])(
  '%s, bookings are shown as chosen, Monday first and one a day; a new day takes the first time',
  (_, zone) => {
    travelTo(zone)
    const booked = ['2026-03-08T12:00Z', '2026-03-04T01:00Z', '2026-03-03T22:30Z']
    const shown = getScheduleSelectionsFromSchedules(
      booked.map((scheduledAt) => ({ scheduledAt, timezone: 'Asia/Seoul' })),
    )
    expect(toggleScheduleDay(shown, FRI)).toEqual([
      { weekday: WED, timeText: '07:30' },
      { weekday: FRI, timeText: '07:30' },
      { weekday: SUN, timeText: '21:00' },
    ])
  },
)

test.each([
  ['00:05', { hour12: 12, minute: 5, period: 'AM' }],
  ['12:05', { hour12: 12, minute: 5, period: 'PM' }],
  ['19:30', { hour12: 7, minute: 30, period: 'PM' }],
] as const)('%s on the wheels', (timeText, parts) => {
  expect(getScheduleTimeWheelParts(timeText)).toEqual(parts)
  expect(formatScheduleTimeFromWheelParts(parts)).toBe(timeText)
})

test('a missed call no longer counts as booked', () => {
  const [missed, coming] = [
    { scheduledAt: '2026-03-02T20:00:00+09:00' },
    { scheduledAt: '2026-03-02T12:00:00Z' },
  ]
  expect(getComingCalls([missed, coming], new Date('2026-03-02T11:30:00Z'))).toEqual([coming])
})
