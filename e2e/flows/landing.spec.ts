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
