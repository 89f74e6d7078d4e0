import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { home } from '../screens/home'
import { lesson } from '../screens/lesson'

test('a lesson of the path is played to its end, and the next one is ready', async ({ page, session }) => {
  const path = home(page)
  const player = lesson(page)
  await path.reachFirstWords(session!)
  await expect(path.node('voca_1')).toBeEnabled()
  await expect(path.node('story_2')).toBeDisabled()
  await path.start.dblclick({ delay: 40 })
  await player.playToEnd()
  await player.leaveEnd()
  await expect(page).toHaveURL('/home')
  await expect(path.node('voca_1')).toContainText('Clear')
  await expect(path.node('story_2')).toBeEnabled()
})

test('a lesson that was left goes on where it stood, and still comes to its end', async ({
  page,
  session,
}) => {
  const path = home(page)
  const player = lesson(page)
  await path.reachFirstWords(session!)
  await path.start.click()
  await player.screen.getByTestId('btn-letter-pronunciation-skip').click()
  await player.close.click()
  await page.getByTestId('btn-simulation-close-quit').click()
  await expect(page).toHaveURL('/home')
  await path.start.click()
  await player.playToEnd()
  await player.leaveEnd()
  await expect(page).toHaveURL('/home')
  await expect(path.node('story_2')).toBeEnabled()
})

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 640 } })

  test('the button that starts a lesson comes into view with the panel it stands on', async ({
    page,
    session,
  }) => {
    const path = home(page)
    await path.reachFirstWords(session!)
    await page.getByTestId('home-path').evaluate((view) => view.scrollTo({ top: 0, behavior: 'instant' }))
    await path.node('flash_card_1').click()
    await expect(path.startSelected).toBeInViewport({ ratio: 1 })
  })
})

test('the library leads back to the tab it was opened from, whichever of its own tabs is open', async ({
  page,
}) => {
  await page.goto('/me')
  await page.getByTestId('tab-library').click()
  await page.getByTestId('library-tabs-alphabet').click()
  await page.getByTestId('library-tabs-back').click()
  await expect(page).toHaveURL('/me')
})

test('who goes from home to the role plays gets back home, whatever was open in the library before', async ({
  page,
}) => {
  const rolePlays = page.getByTestId('home-roleplay-nudge').first()
  const atRolePlays = /library\/tabs\/roleplay/
  await page.goto('/home')
  await page.getByTestId('tab-library').click()
  await page.getByTestId('library-tabs-alphabet').click()
  await expect(page).toHaveURL(/alphabet/)
  await page.goBack()
  await expect(page).toHaveURL(/voca/)
  await page.getByTestId('library-tabs-back').click()
  for (const goBack of [() => page.goBack(), () => page.getByTestId('library-tabs-back').click()]) {
    await rolePlays.click()
    await expect(page).toHaveURL(atRolePlays)
    await goBack()
    await expect(page).toHaveURL('/home')
  }
})

test("the browser's back leads from a lesson of the path home, though the story tab was open before", async ({
  page,
  session,
}) => {
  const path = home(page)
  await path.reachFirstWords(session!)
  await page.getByTestId('tab-story').click()
  await expect(page).toHaveURL('/story')
  await page.getByTestId('tab-home').click()
  await path.start.click()
  await expect(lesson(page).screen).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/home')
  await page.getByTestId('tab-story').click()
  await expect(page).toHaveURL('/story')
  await page.goBack()
  await expect(page).toHaveURL('/home')
})

test("the browser's back leads home also in the moment in which a lesson of the path appears", async ({
  page,
  session,
}) => {
  const path = home(page)
  await path.reachFirstWords(session!)
  await page.getByTestId('tab-story').click()
  await expect(page).toHaveURL('/story')
  await page.getByTestId('tab-home').click()
  await expect(page).toHaveURL('/home')
  const pressed = page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        new MutationObserver((_, observer) => {
          if (!document.querySelector('[data-testid="screen-lesson-content"]')) return
          observer.disconnect()
          history.back()
          resolve()
        }).observe(document.body, { childList: true, subtree: true })
      }),
  )
  await path.start.click()
  await pressed
  await expect(lesson(page).screen).toBeHidden()
  await expect(path.start).toBeVisible()
  await expect(page).toHaveURL('/home')
})

test('of two levels chosen in a row the last one counts, however slow the first is to save', async ({
  page,
}) => {
  await home(page).open()
  let release = () => {}
  const first = new Promise<void>((resolve) => {
    release = resolve
  })
  let saves = 0
  await page.route(/user_profiles/, async (route) => {
    if (route.request().method() === 'PATCH' && saves++ === 0) await first
    await route.fallback()
  })
  const saved = (level: string) =>
    page.waitForResponse((answer) => answer.request().postData()?.includes(`"${level}"`) === true)
  const all = Promise.all([saved('beginner'), saved('elementary')])
  await home(page).chooseLevel(2)
  await home(page).chooseLevel(3)
  await page.waitForTimeout(1000)
  release()
  await all
  await page.reload()
  await expect(home(page).level).toContainText('Lv.3')
})

/** Before the app reads it: until the page is gone, an answer may still be remembered. */
const forgetLearner = (page: Page) =>
  page.addInitScript(() => {
    for (const key of Object.keys(localStorage))
      if (/home-completed-episodes|last-korean-level/.test(key)) localStorage.removeItem(key)
  })

for (const [what, read] of [
  ['how far the learner is', /user_drama_episode_progress/],
  ['at which level the learner is', /user_profiles/],
] as const)
  test(`on a new device "Start" waits until it is known ${what}`, async ({ page, session }) => {
    const path = home(page)
    await path.reachFirstWords(session!)
    await forgetLearner(page)
    let answer = () => {}
    const answered = new Promise<void>((resolve) => {
      answer = resolve
    })
    await page.route(read, async (route) => {
      await answered
      await route.continue()
    })
    await page.reload()
    await expect(page.getByText('Lessons are loading')).toBeVisible()
    await page.waitForTimeout(1500)
    await expect(path.node('story_1')).toBeHidden()
    answer()
    await expect(path.start).toContainText('Voca')
  })

test('what is known of the learner counts on a new device, though another read has failed', async ({
  page,
  session,
}) => {
  const path = home(page)
  await path.reachFirstWords(session!)
  await forgetLearner(page)
  await page.route(/user_profiles/, (route) => route.fulfill({ status: 500, json: {} }))
  await page.reload()
  await expect(path.start).toContainText('Voca')
})

for (const locale of ['de', 'es', 'fr', 'ja'])
  test.describe(`on the narrowest phone in "${locale}"`, () => {
    test.use({ locale, viewport: { width: 320, height: 568 } })

    test('the names of all tabs can be read', async ({ page }) => {
      for (const [address, tabs, count] of [
        ['/home', /^tab-/, 5],
        ['/library/tabs/voca', /^library-tabs-/, 4],
      ] as const) {
        await page.goto(address)
        const names = page.getByTestId(tabs).getByText(/\p{L}/u)
        await expect(names).toHaveCount(count)
        const cut = await names.evaluateAll((all) =>
          all
            .filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth)
            .map((name) => name.textContent),
        )
        expect(cut).toEqual([])
      }
    })
  })
