import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { cardLessonContent, cardLessons } from '../screens/cardLessons'
import { cards } from '../screens/cards'
import { drama } from '../screens/drama'
import { answerOnboarding } from '../screens/firstRoad'
import { home } from '../screens/home'
import { landing } from '../screens/landing'
import { lesson } from '../screens/lesson'
import { me } from '../screens/review'
import { signupGate } from '../screens/signupGate'
import { streak } from '../screens/streak'

const DAY_MS = 86_400_000

test.describe('a newcomer', () => {
  test.use({ person: 'stranger' })

  test('keeps the answers through a backend that restarts and then is slow', async ({ page }) => {
    test.slow()
    const failures = [503, 504]
    await page.route(/\/rest\/v1\/user_profiles/, (route) => {
      const status = route.request().method() === 'PATCH' ? failures.shift() : undefined
      if (!status) return route.fallback()
      return route.fulfill({ status, json: { code: '57P03', message: 'the database system is starting up' } })
    })
    await answerOnboarding(page, { level: 'absolute_beginner' })
    await expect(drama(page).video).toBeAttached({ timeout: 30_000 })
    const { token } = await signupGate(page).account()
    const columns = 'display_name,motivation,korean_level,age_group'
    const stored = async () =>
      (
        await page.request.get(`/rest/v1/user_profiles?select=${columns}`, { headers: headersOf(token) })
      ).json()
    await expect.poll(stored, { timeout: 30_000 }).toEqual([
      {
        display_name: 'Mina',
        motivation: 'kdrama_movie',
        korean_level: 'absolute_beginner',
        age_group: '20_29',
      },
    ])
    expect(failures).toEqual([])
  })
})

test('of two devices the one that was in a lesson last knows the place, whichever was offline', async ({
  page: tablet,
  clock,
  session,
  openDevice,
}) => {
  test.slow()
  const { id, data } = cardLessonContent.find((one) => one.id === 'lesson-pets')!
  const place = async () => {
    const address = '/rest/v1/user_content_progress?select=metadata'
    const answer = await tablet.request.get(address, { headers: headersOf(session!.access_token) })
    return (await answer.json())[0]?.metadata.problemIndex
  }
  const open = async (page: Page) => {
    await cardLessons(page).open()
    await cardLessons(page).start(id)
  }
  const goTo = async (page: Page, card: number) => {
    const bar = cards(page).screen.getByRole('progressbar')
    await expect(async () => {
      if (Number(await bar.getAttribute('aria-valuenow')) >= Math.round((card / data.length) * 100)) return
      await lesson(page).takeTurn()
      throw new Error('An earlier card is on screen')
    }).toPass({ intervals: [50], timeout: 60_000 })
  }

  await open(tablet)
  await goTo(tablet, 2)
  await expect.poll(place).toBe(1)
  const storageState = await tablet.context().storageState()
  const { page: phone, clock: otherClock } = await openDevice({ storageState })
  const pass = async (minutes: number) => {
    for (const own of [clock, otherClock]) await own.forward({ minutes })
  }

  await tablet.context().setOffline(true)
  await goTo(tablet, 3)
  await pass(5)
  await open(phone)
  await cards(phone).expectCard(2, data.length)
  await goTo(phone, 5)
  await expect.poll(place).toBe(4)
  const late = tablet.waitForResponse(/find_content_progress/)
  await tablet.context().setOffline(false)
  await (await late).finished()
  await tablet.waitForTimeout(500)
  expect(await place()).toBe(4)

  await phone.context().setOffline(true)
  await goTo(phone, 6)
  await pass(5)
  await tablet.goto('/library/lesson')
  await open(tablet)
  await cards(tablet).expectCard(5, data.length)
  await phone.context().setOffline(false)
  await expect.poll(place).toBe(5)
})

test('home goes on from what another device has done when the learner comes back to the page', async ({
  page,
  session,
}) => {
  await home(page).open()
  await home(page).chooseLevel(1)
  await expect(home(page).start).toContainText('Story')
  await home(page).finishFirstFilm(session!)
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(home(page).start).toContainText('Voca')
})

test('a device whose clock is two days behind counts today, and so do its screens', async ({
  page,
  session,
}) => {
  await page.addInitScript((ms) => {
    const real = Date.now
    Date.now = () => real() - ms
    window.Date = new Proxy(Date, {
      construct: (date, given, target) =>
        Reflect.construct(date, given.length > 0 ? given : [Date.now()], target),
    })
  }, 2 * DAY_MS)
  await home(page).reachFirstWords(session!)
  await home(page).start.click()
  await lesson(page).play(/completion/)
  await expect(page.getByTestId('completion-flames')).toHaveAccessibleName('1 / 7')
  await lesson(page).leaveEnd()
  await page.goto('/me')
  await expect(page.getByTestId('streak-card')).toHaveAccessibleName(/^1 /)
  await expect(me(page).today).toHaveAccessibleName(/Words [1-9]/)
})

test('without a network the day is celebrated and counted, and nothing changes once it is back', async ({
  page,
  network,
  session,
}) => {
  await home(page).reachFirstWords(session!)
  await page.getByTestId('tab-me').click()
  await expect(me(page).words).toHaveText('0')
  await page.getByTestId('tab-home').click()
  await home(page).start.click()
  await expect(lesson(page).screen).toBeVisible()
  await network.cut()
  await lesson(page).playToEnd()
  await expect(page.getByTestId('completion-flames')).toHaveAccessibleName('1 / 7')
  await lesson(page).end.click()
  await page.getByTestId('alphabet-progress-result-continue').or(streak(page).celebration).first().waitFor()
  await expect(streak(page).number).toHaveAccessibleName('1')
  await streak(page).leave.click()
  await expect(streak(page).badge).toHaveText('1')
  await page.getByTestId('tab-me').click()
  const words = await me(page).words.innerText()
  expect(Number(words)).toBeGreaterThan(0)
  await network.restore()
  await page.reload()
  await expect(me(page).words).toHaveText(words)
  await expect(page.getByTestId('streak-card')).toHaveAccessibleName(/^1 /)
})

test('an account that was deleted elsewhere ends within the next screens', async ({ page, session }) => {
  await home(page).open()
  const gone = await page.request.post('/functions/v1/delete-user-account', {
    headers: headersOf(session!.access_token),
    data: { confirmation: 'DELETE' },
  })
  expect(gone.ok()).toBe(true)
  await expect(async () => {
    for (const tab of ['tab-me', 'tab-home']) {
      if (await landing(page).signInLink.isVisible()) return
      await page
        .getByTestId(tab)
        .click({ timeout: 1000 })
        .catch(() => {})
    }
    await expect(landing(page).signInLink).toBeVisible({ timeout: 2000 })
  }).toPass({ timeout: 30_000 })
})
