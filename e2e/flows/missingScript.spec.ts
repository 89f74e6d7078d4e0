import { readFileSync } from 'node:fs'
import type { Page, Route } from '@playwright/test'
import { expect, test } from '../fixtures'

/** What stands there when the app's own script fails or is slow to come. */

/** The browser gives no stack for a syntax error. */
const MISSING = /^$|^AsyncRequireError/
const ENTRY = /\/entry-\w+\.js/
const REST = /\/(_layout|__shared)-/

const offer = (page: Page) => page.getByRole('alert')
const hasStarted = async (page: Page) => {
  await expect(page.getByTestId('tab-me')).toBeVisible()
  await expect(page.locator('#splash')).toHaveCount(0)
}

for (const [what, scripts, answer] of [
  ['that fails', ENTRY, (route: Route) => route.abort()],
  ['that fails after the first one', REST, (route: Route) => route.abort()],
  [
    'for which the host sends its start page',
    ENTRY,
    (route: Route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }),
  ],
] as const) {
  test(`a script ${what} is told at once, and another try starts the app`, async ({ page, pageErrors }) => {
    await page.route(scripts, answer)
    await page.goto('/home')
    const retry = page.getByRole('button', { name: 'Try again' })
    await expect(retry).toBeInViewport({ ratio: 1 })
    expect((await retry.boundingBox())!.height).toBeGreaterThanOrEqual(44)
    await page.unroute(scripts)
    await retry.click()
    await hasStarted(page)
    expect(pageErrors.splice(0).filter((error) => !MISSING.test(error))).toEqual([])
  })
}

test("it is told in the app's own words, in the language of the browser", async ({ browser, baseURL }) => {
  for (const [locale, language] of [
    ['ko-KR', 'en'],
    ['ja-JP', 'ja'],
    ['es-MX', 'es'],
    ['zh-HK', 'zh-TW'],
    ['de', 'de'],
    ['fr-CA', 'fr'],
  ] as const) {
    const { waiting } = JSON.parse(readFileSync(`src/locales/${language}/common.json`, 'utf8'))
    const page = await browser.newPage({ baseURL, locale })
    await page.route(ENTRY, (route) => route.abort())
    await page.goto('/home')
    await expect(offer(page)).toHaveText(waiting.advice + waiting.retry)
    await page.close()
  }
})

test('a script that is only slow is waited for half a minute, and starts the app all the same', async ({
  page,
}) => {
  let send = () => {}
  const sent = new Promise<void>((resolve) => {
    send = resolve
  })
  await page.clock.install()
  await page.route(ENTRY, async (route) => {
    await sent
    await route.fallback()
  })
  await page.goto('/home', { waitUntil: 'commit' })
  await expect(page.locator('#splash img')).toBeVisible()
  await page.clock.runFor(25_000)
  await expect(offer(page)).toBeEmpty()
  await page.clock.runFor(10_000)
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible()
  send()
  await hasStarted(page)
})
