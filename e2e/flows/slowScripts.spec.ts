import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { home } from '../screens/home'

/** What stands on the screen while the scripts of the next one are on their way. */

const pathOf = (page: Page) => new URL(page.url()).pathname

/** Holds the scripts back until they are let through. */
async function hold(page: Page, scripts: RegExp) {
  let letThrough = () => {}
  const passed = new Promise<void>((resolve) => {
    letThrough = resolve
  })
  await page.route(scripts, async (route) => {
    await passed
    await route.fallback()
  })
  return letThrough
}

for (const [what, from, control, scripts, arrived] of [
  ['a tab', '/home', 'tab-me', /\/(_layout|index)-\w+\.js/, 'screen-review'],
  ['a screen over a tab', '/me', 'streak-card', /\/streak-detail-\w+\.js/, 'screen-streak-detail'],
  ['a sheet', '/home', 'learning-status-level', /\/level-select-modal-\w+\.js/, 'level-4'],
] as const) {
  test(`${what} opens at once, and until it stands there is a sign of waiting`, async ({ page }) => {
    const waiting = page.getByTestId('screen-missing')
    await page.goto(from)
    await expect(page.getByTestId(control)).toBeVisible()
    // The tabs stand before the first screen in them does.
    await expect(waiting).toHaveCount(0)
    const letThrough = await hold(page, scripts)
    await page.getByTestId(control).click()
    await expect(waiting).toBeVisible()
    const wasBlank = page.evaluate(
      (ids) =>
        new Promise<boolean>((resolve) => {
          const [waiting, arrived] = ids.map((id) => `[data-testid="${id}"]`) as [string, string]
          new MutationObserver((_, observer) => {
            const hasArrived = document.querySelector(arrived) !== null
            if (!hasArrived && document.querySelector(waiting)) return
            observer.disconnect()
            resolve(!hasArrived)
          }).observe(document.body, { childList: true, subtree: true })
        }),
      ['screen-missing', arrived],
    )
    letThrough()
    expect(await wasBlank).toBe(false)
    await expect(page.getByTestId(arrived)).toBeVisible()
  })
}

test.describe('back from a screen whose script never comes', () => {
  const back = (page: Page) => page.getByTestId('screen-missing-back')
  const neverSend = (page: Page, script: string) => page.route(new RegExp(`/${script}-\\w+\\.js`), () => {})

  test('leads to the tab that had opened it, by its arrow and by the browser', async ({ page }) => {
    await page.goto('/me')
    await expect(page.getByTestId('streak-card')).toBeVisible()
    await neverSend(page, '_layout')
    for (const leave of [() => back(page).click(), () => page.goBack()]) {
      await page.getByTestId('tab-library').click()
      await expect(back(page)).toBeVisible()
      await leave()
      await expect(page.getByTestId('streak-card')).toBeVisible()
      await expect.poll(() => pathOf(page)).toBe('/me')
    }
  })

  test('leads from a lesson of the path home, though the story tab was open before', async ({
    page,
    session,
  }) => {
    const path = home(page)
    await neverSend(page, 'lesson-content')
    await path.reachFirstWords(session!)
    await page.getByTestId('tab-story').click()
    await expect(page.getByTestId('screen-story')).toBeVisible()
    await page.getByTestId('tab-home').click()
    for (const leave of [() => back(page).click(), () => page.goBack()]) {
      await path.start.click()
      await expect(back(page)).toBeVisible()
      await leave()
      await expect(path.start).toBeVisible()
      await expect.poll(() => pathOf(page)).toBe('/home')
    }
    await page.getByTestId('tab-story').click()
    await expect(page.getByTestId('screen-story')).toBeVisible()
  })

  test('leads to its tab when it was opened by its address', async ({ page }) => {
    await neverSend(page, 'roadmap')
    await page.goto('/story/roadmap')
    await back(page).click()
    await expect(page.getByTestId('screen-story')).toBeVisible()
  })

  test('needs no arrow where the tabs stay in view', async ({ page }) => {
    await page.goto('/me')
    await expect(page.getByTestId('streak-card')).toBeVisible()
    await neverSend(page, 'index')
    await page.getByTestId('tab-chat').click()
    await expect(page.getByTestId('screen-missing')).toBeVisible()
    await expect(back(page)).toHaveCount(0)
    await page.getByTestId('tab-me').click()
    await expect(page.getByTestId('streak-card')).toBeVisible()
  })
})
