import type { Page } from '@playwright/test'
import { expect, newEmail, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { cardLessons } from '../screens/cardLessons'
import { centerOf } from '../screens/clips'
import { home } from '../screens/home'
import { landing } from '../screens/landing'
import { lesson } from '../screens/lesson'
import { me } from '../screens/review'
import { firstLessonDone, signupGate } from '../screens/signupGate'
import { speaking } from '../screens/speaking'
import { vocabulary } from '../screens/vocabulary'
import { tapTwice } from '../tapTwice'

/** What holds for every screen, with a bad connection, a full device and a hurried finger. */

const fillDevice = (page: Page) =>
  page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('The quota has been exceeded', 'QuotaExceededError')
    }
  })

test.describe('at the signup gate', () => {
  test.use({ person: 'stranger' })

  test('"too many requests" for a token that has ended costs the newcomer nothing', async ({
    page,
    clock,
    network,
  }) => {
    const gate = signupGate(page)
    await gate.open()
    const before = await gate.account()
    await network.failEach(1, /grant_type=refresh_token/, { status: 429, json: { message: 'Slow down' } })
    await clock.forward({ hours: 2 })
    await page.reload()
    await gate.link(newEmail())
    await expect(page).toHaveURL(/\/library/)
    expect(await gate.account()).toMatchObject({ userId: before.userId, isAnonymous: false })
  })

  test('an account that is made anew gets the answers, and a full device lets the learner through', async ({
    page,
  }) => {
    const gate = signupGate(page)
    await gate.open({ ...firstLessonDone, displayName: 'Mina', formData: { koreanLevel: 'elementary' } })
    const headers = headersOf((await gate.account()).token)
    const readProfile = async () =>
      (await page.request.get('/rest/v1/user_profiles?select=display_name,korean_level', { headers })).json()
    await expect.poll(readProfile).toEqual([{ display_name: 'Mina', korean_level: 'elementary' }])

    await fillDevice(page)
    await gate.link(newEmail())
    await expect(page).toHaveURL(/\/library/)
  })

  test('what could not be carried into an existing account follows when the network is back', async ({
    page,
  }) => {
    test.slow()
    const gate = signupGate(page)
    const email = newEmail('owner')
    await gate.open()
    await gate.link(email)
    await expect(page).toHaveURL(/\/library/)
    await page.evaluate(() => localStorage.clear())
    await gate.open()
    await gate.progress([{ content_id: 'new', status: 'completed' }])

    await page.route(/user_content_progress/, (route) =>
      route.request().method() === 'POST' ? route.abort() : route.fallback(),
    )
    await gate.link(email)
    await expect(gate.problem).toBeVisible()
    await page.unrouteAll()
    await page.evaluate(() => window.dispatchEvent(new Event('online')))
    await expect.poll(() => gate.progress()).toEqual({ new: 'completed' })
  })

  test('it opens once, however long what is to lie beneath it takes', async ({ page, network }) => {
    await network.slow(2000, /\/_layout-/)
    await signupGate(page).open()
    await expect(signupGate(page).google).toHaveCount(1)
  })

  test('nobody waits for ever for the script that looks for what lay behind it', async ({ page }) => {
    await page.route(/\/findContinuation-/, () => {})
    await signupGate(page).open({ ...firstLessonDone, backgroundContinuation: null })
  })

  test('a continuation that names no place is dropped', async ({ page }) => {
    await signupGate(page).open({
      ...firstLessonDone,
      pendingContinuation: { type: 'auth_route', params: {} },
      backgroundContinuation: { type: 'auth_route', params: {} },
    })
    await expect(page.getByTestId('error-screen')).toHaveCount(0)
  })
})

test('home stands on records that do not fit, and a level is chosen on a full device', async ({
  page,
  session,
}) => {
  await page.addInitScript((userId) => {
    localStorage.setItem('dede-vu-storage/home-learning-path-v1:en', 's:{}')
    localStorage.setItem(`dede-vu-storage/home-completed-episodes-v1:${userId}`, 's:{"story":3}')
    localStorage.setItem(`dede-vu-streak/${userId}`, 's:{"currentStreak":')
  }, session!.user.id)
  await home(page).open()
  await fillDevice(page)
  await home(page).chooseLevel(3)
})

test('without a connection a lesson can be left as soon as it is open', async ({ page, network }) => {
  await cardLessons(page).open()
  await cardLessons(page).card('lesson-pets').click()
  await expect(lesson(page).close).toBeVisible()
  await network.cut()
  await lesson(page).close.click()
  await page.getByTestId('btn-simulation-close-quit').click()
  await expect(page.getByTestId('library-tabs-alphabet')).toBeVisible()
})

test('without a connection a learner can log out', async ({ page, network }) => {
  await page.goto('/me/profile')
  await expect(page.getByTestId('btn-logout')).toBeVisible()
  await network.cut()
  await page.getByTestId('btn-logout').click()
  await page.getByTestId('confirm-dialog-leave').click()
  await expect(landing(page).start).toBeVisible()
})

test('a learner can log out while the dialog that asks hangs on its way', async ({ page }) => {
  await page.route(/\/DialogCard-/, () => {})
  await page.goto('/me/profile')
  page.once('dialog', (dialog) => dialog.accept())
  await page.getByTestId('btn-logout').click()
  await expect(landing(page).start).toBeVisible()
})

test('a token that ends without a connection holds nobody up, neither then nor afterwards', async ({
  page,
  network,
  clock,
}) => {
  await page.goto('/home')
  await network.cut()
  await clock.forward({ hours: 3 })
  await page.getByTestId('tab-me').click()
  await expect(page.getByTestId('btn-me-retry')).toBeVisible({ timeout: 5000 })

  // The client gives up on the token, and remembers that for a minute.
  await clock.forward({ seconds: 30 })
  await page.waitForEvent('requestfailed', (request) => request.url().includes('refresh_token'))
  await page.waitForTimeout(500)
  await network.restore()
  await expect(me(page).card).toContainText('Nothing to review')
})

test('what a busy backend refuses blames no connection, and comes by itself once it is answered', async ({
  page,
}) => {
  const isBusy = (url: URL) => url.pathname.startsWith('/rest/v1/')
  await page.route(isBusy, (route) => route.fulfill({ status: 503, json: { message: 'Overloaded' } }))
  await page.goto('/home')
  const failure = page.getByTestId('home-path-failed')
  await expect(failure).toContainText('Please try again in a moment.')
  await page.unroute(isBusy)
  await expect(home(page).start).toBeVisible()
  await page.getByTestId('tab-chat').click()
  await expect(page.getByTestId('chat-list-error')).toHaveCount(0)
})

test('a screen that cannot be fetched says so, leads back and comes at the next try', async ({ page }) => {
  const scripts = /\/streak-detail-\w+\.js/
  await page.route(scripts, (route) => route.abort())
  await page.goto('/me')
  await page.getByTestId('streak-card').click()
  await expect(page.getByTestId('screen-missing-retry')).toBeVisible()
  await page.getByTestId('screen-missing-back').click()
  await page.getByTestId('streak-card').click()
  await expect(page.getByTestId('screen-missing-retry')).toBeVisible()
  await page.unroute(scripts)
  // The app also tries again by itself, which may come first.
  await expect(async () => {
    await page
      .getByTestId('screen-missing-retry')
      .click({ timeout: 1000 })
      .catch(() => {})
    await expect(page.getByTestId('screen-streak-detail')).toBeVisible({ timeout: 2000 })
  }).toPass()
})

const startPage = { status: 200, contentType: 'text/html', body: '<!doctype html><title>Start</title>' }
for (const [host, answer] of [
  ['says that the old script is gone', { status: 404 }],
  ['answers with the start page', startPage],
  [
    'answers with the start page, which the browser refuses',
    { ...startPage, headers: { 'X-Content-Type-Options': 'nosniff' } },
  ],
] as const) {
  test(`where a newer build has replaced the one in the browser, another try opens the screen from it: the host ${host}`, async ({
    page,
    pageErrors,
  }) => {
    let loads = 0
    page.on('request', (request) => {
      if (request.isNavigationRequest()) loads += 1
    })
    const scripts = /\/streak-detail-\w+\.js/
    await page.route(scripts, (route) => route.fulfill(answer))
    // The navigator around the screen comes after the answer that the screen's own script is gone.
    await page.route(/\/_layout-\w+\.js/, async (route) => {
      await page.waitForTimeout(1000)
      await route.fallback()
    })
    await page.goto('/me/streak-detail')
    const loadedAgain = page.waitForRequest((request) => request.isNavigationRequest())
    await page.getByTestId('screen-missing-retry').click()
    await loadedAgain
    expect(loads, 'loads of the page, of which one was asked for').toBe(2)
    await page.unroute(scripts)
    await expect(page.getByTestId('screen-streak-detail')).toBeVisible()
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    // The start page is no JavaScript, for which there is no stack.
    expect(pageErrors.splice(0).filter((error) => error !== '')).toEqual([])
  })
}

test('a first screen whose script is slow comes all the same', async ({ page }) => {
  await page.route(/\/streak-detail-\w+\.js/, async (route) => {
    await page.waitForTimeout(1500)
    await route.fallback()
  })
  await page.goto('/me/streak-detail')
  await expect(page.getByTestId('screen-streak-detail')).toBeVisible()
})

test('while the backend hangs there is a way back, and the waiting ends with a way to try again', async ({
  page,
}) => {
  await page.route(/\/rpc\/get_user_streak_data/, () => {})
  await page.goto('/me/streak-detail')
  await expect(page.getByTestId('waiting-page-back')).toBeVisible()
  await expect(page.getByTestId('waiting-page-retry')).toBeVisible({ timeout: 25_000 })
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  await page.getByTestId('waiting-page-retry').click()
  await expect(page.getByTestId('streak-detail-number')).toHaveText('0')
})

test('a recording that can’t start says so in its sheet, and back closes the sheet and not the lesson', async ({
  page,
  session,
}) => {
  const cards = speaking(page)
  const sheet = page.getByRole('dialog')
  await cards.say('no start')
  await home(page).reachFirstWords(session!)
  await home(page).start.click()
  await expect(async () => {
    if ((await sheet.count()) === 0) await cards.letterRecord.click({ timeout: 1000 })
    await expect(sheet.first()).toBeVisible({ timeout: 3000 })
  }).toPass()
  await expect(cards.note).toBeVisible()
  await expect(page.getByTestId('confirm-dialog')).toHaveCount(0)

  await page.goBack()
  await expect(sheet).toHaveCount(0)
  await expect(cards.letterRecord).toBeVisible()
})

test('back closes what lies over a page opened by its address, and then leads out of the app', async ({
  page,
}) => {
  const name = page.getByTestId('input-edit-name')
  const question = page.getByTestId('confirm-dialog')
  await page.goto('/backend/health')
  await page.goto('/me/profile')
  for (let time = 0; time < 2; time += 1) {
    await page.getByTestId('btn-edit-name').click()
    await expect(name).toBeVisible()
    await page.goBack()
    await expect(name).toBeHidden()
  }
  await page.getByTestId('btn-delete-account').click()
  await page.getByTestId('confirm-dialog-leave').click()
  await page.getByTestId('btn-delete-account-confirm').click()
  await expect(question).toBeVisible()
  await page.goBack()
  await expect(question).toBeHidden()
  await page.getByTestId('delete-account').getByRole('button', { name: 'Cancel' }).click()
  await expect(page).toHaveURL(/\/me\/profile$/)

  await page.goBack()
  await expect(page).toHaveURL(/\/home$/)
  await page.goBack()
  await expect(page).toHaveURL(/\/backend\/health$/)
})

test('forward to a lesson that was left changes nothing', async ({ page }) => {
  const left = page.getByTestId('library-tabs-alphabet')
  await cardLessons(page).open()
  await cardLessons(page).start('lesson-pets')
  await lesson(page).close.click()
  await page.getByTestId('btn-simulation-close-quit').click()
  await expect(left).toBeVisible()
  await page.evaluate(() => history.forward())
  await page.waitForTimeout(1000)
  await expect(page).toHaveURL(/\/library\/tabs\/alphabet/)
  await expect(page.getByTestId('confirm-dialog')).toHaveCount(0)
})

test.describe('a double tap', () => {
  test.use({ touchShield: true })

  test('on the X of a word lesson opens nothing beneath it', async ({ page }) => {
    await vocabulary(page).open()
    await vocabulary(page).day(1).click()
    await tapTwice(page, 'lesson-close-button', 'library-voca-day-1')
    await vocabulary(page).day(1).click({ timeout: 10_000 })
    await expect(lesson(page).close).toBeVisible()
  })

  test('on a lesson of the path opens its panel and leaves it open', async ({ page }) => {
    await home(page).open()
    const first = page.getByTestId(/^home-path-node-/).first()
    await tapTwice(page, (await first.getAttribute('data-testid'))!, 'home-path-start-popover-button')
    await expect(home(page).startSelected).toBeVisible()
  })

  test.describe('in onboarding', () => {
    test.use({ person: 'stranger' })

    test('answers one question only', async ({ page }) => {
      await page.goto('/onboarding?startStep=5')
      await tapTwice(page, 'option-motivation-kdrama_movie', 'step-korean-level')
      await page.getByTestId('btn-onboarding-back').click()
      await expect(page.getByTestId('step-motivation')).toBeVisible()
    })

    test('on the way to the accounts of Google cancels nothing', async ({ page }) => {
      const gate = signupGate(page)
      await page.clock.install()
      await gate.open()
      await gate.google.click({ trial: true })
      const { x, y } = await centerOf(gate.google)
      // Stands still, so that a busy machine can't part the taps.
      await page.clock.pauseAt(Date.now() + 60_000)
      await page.touchscreen.tap(x, y)
      const accounts = page.frameLocator('iframe[title="Choose a Google account"]')
      await expect(accounts.getByLabel('E-mail')).toBeVisible()
      await page.touchscreen.tap(x, y)
      await page.clock.resume()
      await gate.choose(newEmail())
      await expect(page).toHaveURL(/\/library/)
    })
  })
})
