/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import { clockCookie } from './clock'
import { newLearner, startTestServer, type TestServer } from './testServer'

/** Learners who travel: `src/learner/model/countDays.test.ts` has the same rule for a device without a connection. */

const HOUR_MS = 3_600_000
const [NEW_YORK, SEOUL] = ['America/New_York', 'Asia/Seoul']

let server: TestServer
let client: SupabaseClient
let userId: string

beforeAll(async () => {
  server = await startTestServer({ testMode: true }, { ACCESS_TOKEN_SECONDS: '9999999' })
})
afterAll(() => server?.stop())

beforeEach(async () => {
  ;({ client, userId } = await newLearner(server.url))
})

const zoneOfProfile = async () =>
  (await client.from('user_profiles').select('timezone').single()).data?.timezone

/** Hours are counted from a midnight in UTC: 7 p.m. or 8 p.m. in New York, 9 a.m. in Seoul. */
const midnight = new Date().setUTCHours(24, 0, 0, 0)
const at = (hour: number) => `${clockCookie}=${midnight + hour * HOUR_MS - Date.now()}`

const finish = async (hour: number, zone: string, ageHours = 0) => {
  const { data, error } = await client
    .rpc('record_ending', { p_time_zone: zone })
    .setHeader('cookie', at(hour))
    .setHeader('x-step-age-ms', String(ageHours * HOUR_MS))
  if (error) throw error
  return data.day as string
}
const look = async (hour: number, zone?: string) => {
  const { data, error } = await client
    .rpc('get_user_streak_data', { p_user_id: userId, ...(zone && { p_time_zone: zone }) })
    .setHeader('cookie', at(hour))
  if (error) throw error
  return [data[0].current_streak, data[0].today_has_activity]
}

test('a week that begins in New York, ends in Seoul and leads back keeps its streak', async () => {
  // Practice at noon in New York on three days, the last one before the flight.
  for (const [done, hour] of [17, 41, 65].entries()) {
    expect(await look(hour, NEW_YORK)).toEqual([done, false])
    await finish(hour, NEW_YORK)
    expect(await look(hour, NEW_YORK)).toEqual([done + 1, true])
  }
  // In Seoul the fourth day has come and gone in the air. In the afternoon of the fifth, New York has its fifth too.
  expect(await look(103, SEOUL)).toEqual([3, false])
  await finish(103, SEOUL)
  expect(await look(103, SEOUL)).toEqual([4, true])
  expect(await zoneOfProfile()).toBe(SEOUL)
  // The day turns at midnight there.
  expect([await look(110.9, SEOUL), await look(111.1, SEOUL)]).toEqual([
    [4, true],
    [4, false],
  ])
  await finish(111.1, SEOUL)
  // Back in New York it is the day before again, which takes nothing away, and then this one a second time.
  for (const hour of [124, 130]) {
    expect(await look(hour, NEW_YORK)).toEqual([5, true])
    await finish(hour, NEW_YORK)
    expect(await look(hour, NEW_YORK)).toEqual([5, true])
  }
  expect(await look(154, NEW_YORK)).toEqual([5, false])
  await finish(154, NEW_YORK)
  expect(await look(154, NEW_YORK)).toEqual([6, true])
})

test('a lesson that arrives after the flight counts where it was done, and moves nobody back', async () => {
  const inSeoul = await finish(60, SEOUL)
  const before = await finish(61, NEW_YORK, 20)
  expect((Date.parse(inSeoul) - Date.parse(before)) / HOUR_MS).toBe(24)
  expect(await zoneOfProfile()).toBe(SEOUL)
  expect(await look(62)).toEqual([2, true])
})

test('a device that knows no time zone goes by the newest step, and so does an old app', async () => {
  const [first] = [await finish(14, SEOUL), await finish(14.5, 'UTC'), await finish(14.5, 'Mars/Olympus')]
  expect(await zoneOfProfile()).toBe(SEOUL)
  expect([await look(14.5), await look(15.5), await look(15.5, 'UTC')]).toEqual([
    [1, true],
    [1, false],
    [1, false],
  ])
  const { data } = await client.from('user_daily_activities').select('activity_date, lesson_count')
  expect(data).toEqual([{ activity_date: first, lesson_count: 3 }])
})

test.each<[string, [day: string, zone: string | null][], number]>([
  [
    'a flight east takes a day',
    [
      ['2026-03-03', NEW_YORK],
      ['2026-03-05', SEOUL],
    ],
    2,
  ],
  [
    'it takes one day, not two',
    [
      ['2026-03-03', NEW_YORK],
      ['2026-03-06', SEOUL],
    ],
    1,
  ],
  [
    'a flight west takes none',
    [
      ['2026-03-03', SEOUL],
      ['2026-03-05', NEW_YORK],
    ],
    1,
  ],
  [
    'summer time is no journey',
    [
      ['2026-03-07', NEW_YORK],
      ['2026-03-09', NEW_YORK],
    ],
    1,
  ],
  [
    'of old days nobody knows the place',
    [
      ['2026-03-03', null],
      ['2026-03-05', SEOUL],
    ],
    1,
  ],
])('%s', async (_, days, longest) => {
  const rows = days.map(([activity_date, time_zone]) => ({
    user_id: userId,
    activity_date,
    time_zone,
    lesson_count: 1,
  }))
  expect((await client.from('user_daily_activities').insert(rows)).error).toBeNull()
  const { data } = await client.rpc('get_user_streak_data', { p_user_id: userId })
  expect(data[0]).toMatchObject({ longest_streak: longest })
})
