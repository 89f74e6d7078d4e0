import { expect, learnerSession, test } from '../fixtures'
import { chat } from '../screens/chat'
import { landing } from '../screens/landing'
import { signupGate } from '../screens/signupGate'

test.use({ person: 'stranger' })

test('a stranger lands on the landing screen and begins a story, however often the button is pressed', async ({
  page,
}) => {
  const screen = landing(page)
  await screen.open()
  await screen.start.dblclick({ delay: 40 })
  await expect(page).toHaveURL(/\/onboarding/)
  await page.goBack()
  await expect(screen.start).toBeVisible()
})

test('a touch beside the sign-in sheet closes it, and so does back, after the accounts above it', async ({
  page,
}) => {
  const screen = landing(page)
  const accounts = page.getByTestId('google-account-chooser')
  await screen.open()
  await screen.signInLink.click()
  await expect(screen.google).toBeVisible()
  await page.mouse.click(196, 60)
  await expect(screen.google).toBeHidden()

  await screen.signInLink.click()
  await screen.google.click()
  await expect(accounts).toBeVisible()
  await page.goBack()
  await expect(accounts).toBeHidden()
  await expect(screen.google).toBeEnabled()
  await page.goBack()
  await expect(screen.google).toBeHidden()
  await expect(screen.start).toBeVisible()
})

test('without a connection the sign-in says what to do', async ({ page, network }) => {
  const screen = landing(page)
  await screen.open()
  await screen.signInLink.click()
  await network.failEach(1, /test-identity/)
  await screen.google.click()
  await expect(page.getByTestId('confirm-dialog')).toContainText('check your internet connection')
  await page.getByTestId('confirm-dialog-ok').click()
  await expect(screen.google).toBeEnabled()
})

test('what a sign-in agrees to can be read', async ({ page, context }) => {
  await context.route(/zuvo\.example/, (route) => route.fulfill({ body: 'The page' }))
  const screen = landing(page)
  await screen.open()
  await screen.signInLink.click()
  for (const [name, path] of [
    ['Privacy Policy', 'privacy'],
    ['Terms of Service', 'terms'],
  ] as const) {
    const opened = context.waitForEvent('page')
    await page.getByRole('link', { name }).click()
    await expect(await opened).toHaveURL(`https://zuvo.example/${path}`)
  }
})

test('a link to a chat waits for the sign-in', async ({ page, baseURL }) => {
  const { user } = await learnerSession(baseURL!)
  await chat(page).open('min-ji-weekend')
  await landing(page).signInLink.click()
  await landing(page).google.click()
  await signupGate(page).choose(user.email)
  await expect(chat(page).room).toBeVisible()
})
