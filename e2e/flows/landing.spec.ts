import { expect, test } from '../fixtures'
import { landing } from '../screens/landing'

test.use({ person: 'stranger' })

test('a stranger lands on the landing screen and begins a story, however often the button is pressed', async ({
  page,
}) => {
  const screen = landing(page)
  await screen.open()
  await screen.start.dblclick()
  await expect(page).toHaveURL(/\/onboarding/)
  await page.goBack()
  await expect(screen.start).toBeVisible()
})

test('the sign-in sheet opens, and closes at a touch beside it', async ({ page }) => {
  const screen = landing(page)
  await screen.open()
  await screen.signInLink.click()
  await expect(screen.google).toBeVisible()
  await page.mouse.click(196, 60)
  await expect(screen.google).toBeHidden()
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
