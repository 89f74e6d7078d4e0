import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { lesson } from '../screens/lesson'
import { streak } from '../screens/streak'
import { vocabulary } from '../screens/vocabulary'

const [NEW_YORK, SEOUL] = ['America/New_York', 'Asia/Seoul']
const HOUR_MS = 3_600_000
const DAY_MS = 24 * HOUR_MS

// None from the start: it changes while the app is open.
test.use({ timezoneId: '' })

async function finishDay(page: Page, number: number) {
  await vocabulary(page).day(number).click()
  await lesson(page).play()
  await lesson(page).leaveEnd()
}

test('a week that begins in New York, ends in Seoul and leads back keeps its streak', async ({
  page,
  network,
  clock,
  session,
  baseURL,
}) => {
  test.slow()
  const system = await page.context().newCDPSession(page)
  const travelTo = (timezoneId: string) => system.send('Emulation.setTimezoneOverride', { timezoneId })
  const ask = async (path: string, options: { method?: string; headers?: object; body?: string } = {}) => {
    const headers = {
      ...headersOf(session!.access_token),
      'content-type': 'application/json',
      ...options.headers,
    }
    const answer = await fetch(`${baseURL}/rest/v1/${path}`, { ...options, headers })
    expect(answer.ok).toBe(true)
    return answer.json()
  }
  const activeDays = async () => {
    const days: { activity_date: string }[] = await ask(
      'user_daily_activities?select=activity_date&order=activity_date',
    )
    return days.map(({ activity_date }) => Date.parse(activity_date) / DAY_MS)
  }
  const expectStreak = async (days: number, { isDoneToday }: { isDoneToday: boolean }) => {
    await page.goto('/me')
    const card = page.getByTestId('streak-card')
    await expect(card).toHaveAccessibleName(new RegExp(`^${days} `))
    await expect(card.locator('img').first()).toHaveAttribute('src', isDoneToday ? /flame\./ : /flame-gray/)
  }

  // Noon in New York, or an hour later in summer.
  const hours = (41 - new Date().getUTCHours()) % 24
  const today = Math.floor((Date.now() + hours * HOUR_MS) / DAY_MS)
  for (const daysAgo of [2, 1]) {
    const age = daysAgo * DAY_MS - hours * HOUR_MS
    await ask('rpc/record_ending', {
      method: 'POST',
      headers: { 'x-step-age-ms': String(age) },
      body: JSON.stringify({ p_time_zone: NEW_YORK }),
    })
  }
  await clock.forward({ hours })
  await travelTo(NEW_YORK)
  await expectStreak(2, { isDoneToday: false })

  // The last lesson before the flight is done without a connection.
  await vocabulary(page).open()
  await vocabulary(page).day(1).click()
  await expect(lesson(page).screen).toBeVisible()
  await network.cut()
  await lesson(page).play()
  await lesson(page).leaveEnd()
  await expect(streak(page).badge).toHaveText('3')

  // It arrives in the afternoon of the day after next: the flight took the one between.
  await clock.forward({ hours: 38 })
  await travelTo(SEOUL)
  await network.restore()
  await expect.poll(activeDays).toEqual([today - 2, today - 1, today])
  await expectStreak(3, { isDoneToday: false })
  await vocabulary(page).open()
  await finishDay(page, 2)
  await expectStreak(4, { isDoneToday: true })
  await expect.poll(activeDays).toEqual([today - 2, today - 1, today, today + 2])

  // The evening of the same day, once more.
  await clock.forward({ hours: 20 })
  await travelTo(NEW_YORK)
  await expectStreak(4, { isDoneToday: true })
  await clock.forward({ hours: 14 })
  await expectStreak(4, { isDoneToday: false })
  await vocabulary(page).open()
  await finishDay(page, 3)
  await expectStreak(5, { isDoneToday: true })
  await page.getByTestId('streak-card').click()
  await expect(page.getByTestId('streak-detail-number')).toHaveText('5')
})
