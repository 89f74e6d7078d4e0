import { expect, newEmail, test } from '../fixtures'
import { landing } from '../screens/landing'
import { signupGate } from '../screens/signupGate'
import { tracing } from '../screens/tracing'

test.use({ person: 'stranger' })

test('signing up after the first lesson keeps the learner and what they have learned', async ({ page }) => {
  const gate = signupGate(page)
  await gate.open()
  const before = await gate.account()
  await gate.progress([{ content_id: 'lesson-1', status: 'completed' }])

  await gate.link()
  await expect(gate.google).toBeEnabled()
  await expect(gate.problem, 'nobody is told what they have just done').toBeHidden()
  await page.goBack()
  await expect(gate.google, 'there is no way past the gate').toBeEnabled()

  await gate.link(newEmail())
  await expect(page).toHaveURL(/\/library/)
  expect(await gate.account()).toMatchObject({ userId: before.userId, isAnonymous: false })
  expect(await gate.progress()).toEqual({ 'lesson-1': 'completed' })

  await page.goto('/')
  await expect(page).toHaveURL(/\/home/)
})

test('an identity that has an account leads into it, and the better progress wins', async ({ page }) => {
  const gate = signupGate(page)
  const email = newEmail('owner')
  await gate.open()
  await gate.link(email)
  await expect(page).toHaveURL(/\/library/)
  const owner = await gate.account()
  await gate.progress([
    { content_id: 'further-before', status: 'completed' },
    { content_id: 'further-now', status: 'in_progress' },
  ])

  await page.evaluate(() => localStorage.clear())
  await gate.open()
  await gate.progress([
    { content_id: 'further-before', status: 'in_progress' },
    { content_id: 'further-now', status: 'completed' },
    { content_id: 'new', status: 'in_progress' },
  ])
  await gate.practise(['ㅏ', 'ㄴ'])
  await gate.link(email)
  await expect(page).toHaveURL(/\/library/)
  expect((await gate.account()).userId).toBe(owner.userId)
  expect(await gate.progress()).toEqual({
    'further-before': 'completed',
    'further-now': 'completed',
    new: 'in_progress',
  })
  await tracing(page).open()
  await expect(tracing(page).progressOf('ㄴ')).toHaveAttribute('style', /width: 10%/)
})

test('a sign-up that breaks off after linking is finished by the next press or the next start', async ({
  page,
}) => {
  const gate = signupGate(page)
  const lastStep = /complete_user_onboarding/
  for (const next of ['press', 'start'] as const) {
    await page.evaluate(() => localStorage.clear()).catch(() => undefined)
    await gate.open()
    await page.route(lastStep, (route) => route.abort())
    await gate.link(newEmail(next))
    await gate.ok.click()
    await page.unroute(lastStep)
    if (next === 'press') await gate.google.click()
    else await page.goto('/')
    await expect(page).toHaveURL(next === 'press' ? /\/library/ : /\/home/)
    await page.goto('/')
    await expect(page).toHaveURL(/\/home/)
  }
})

test('without a connection a learner still gets into the app, and a stranger to the landing', async ({
  page,
  network,
}) => {
  await landing(page).open()
  await network.failEach(Number.POSITIVE_INFINITY)
  await landing(page).open()
  await page.unrouteAll()

  const gate = signupGate(page)
  await gate.open()
  await gate.link(newEmail())
  await expect(page).toHaveURL(/\/library/)
  await network.failEach(Number.POSITIVE_INFINITY)
  await page.goto('/')
  await expect(page).toHaveURL(/\/home/)
})

test('whoever logs out leaves nothing behind', async ({ page }) => {
  const gate = signupGate(page)
  await gate.open()
  await gate.link(newEmail())
  await expect(page).toHaveURL(/\/library/)
  await page.goto('/me/profile')
  await page.getByTestId('btn-logout').click()
  await page.getByTestId('confirm-dialog-leave').click()
  await expect(landing(page).start).toBeVisible()
  await page.goBack()
  await expect(landing(page).start).toBeVisible()
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('@test.example')
})
