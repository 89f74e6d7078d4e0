import type { Page } from '@playwright/test'

/** As a system does it: the app hears nothing, and has no last moment to send anything. */
export async function kill(page: Page) {
  const session = await page.context().newCDPSession(page)
  const gone = page.waitForEvent('crash')
  // A page that is gone doesn't answer.
  session.send('Page.crash').catch(() => {})
  await gone
}
