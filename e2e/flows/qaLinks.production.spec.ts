import { allScreens, expect, learnerSession, test } from '../fixtures'
import { shown, withTokens } from '../screens/qaLinks'

test('a QA link leads into the app and changes nothing', async ({ page, baseURL, session }) => {
  const stranger = await learnerSession(baseURL!)
  for (const link of ['/qa/smoke.login', '/qa/onboarding.full', withTokens('review.session', stranger)]) {
    await page.goto(link)
    await expect(shown(page, 'screen-home')).toBeVisible()
    const stored = await page.evaluate(() => JSON.stringify(localStorage))
    expect(stored).toContain(session!.refresh_token)
    expect(stored).not.toContain(stranger.user.id)
  }
})

test('the test tools are fetched only when one is opened', async ({ page }) => {
  const scripts: Promise<string>[] = []
  page.on('response', (answer) => answer.url().endsWith('.js') && scripts.push(answer.text().catch(() => '')))
  const fetched = async (mark: RegExp) => (await Promise.all(scripts)).some((code) => mark.test(code))
  await page.goto('/home')
  await allScreens(page)
  expect(await fetched(/qa-course|Card Type Tester|MuxVideoDevScreen|Loading QA|CallKitDevRoute/)).toBe(false)

  await page.goto('/story/screen-types')
  await shown(page, 'card-type-Word_quiz').click()
  await shown(page, 'card-type-scene').click()
  await expect(shown(page, 'screen-lesson-content', /[가-힣]/)).toBeVisible()
})

test('a link starts a call, at once or after its delay', async ({ page }) => {
  for (const delay of ['', '&delayMs=500']) {
    await page.goto(`/callkit-dev?auto=incoming&sessionId=do-min-audition${delay}`)
    await expect(shown(page, 'screen-call-practice')).toBeVisible()
  }
})
