import { anonKey } from '../../backend/settings'
import { expectAccessible } from '../accessibility'
import { expect, newEmail, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { me } from '../screens/review'
import { signupGate } from '../screens/signupGate'

test('a name is kept through a failed save and shows at once; deleting ends in its notice', async ({
  page,
}) => {
  const name = page.getByTestId('input-edit-name')
  const save = page.getByTestId('btn-edit-name-save')
  await page.goto('/me')
  await me(page).settings.click()
  await page.getByTestId('btn-edit-name').click()
  await expect(name).toBeFocused()
  await expect(save).toBeDisabled()
  await expectAccessible(page)

  await name.fill('  Ada Kim ')
  await page.route(/user_profiles/, (route) => route.fulfill({ status: 500, json: {} }))
  await save.click()
  await page.getByTestId('confirm-dialog-ok').click()
  await page.unroute(/user_profiles/)
  await name.press('Enter')
  await expect(page.getByTestId('profile-name')).toHaveText('Ada Kim')

  await page.getByTestId('btn-delete-account').click()
  await page.getByTestId('confirm-dialog-leave').click()
  await page.getByTestId('btn-delete-account-confirm').click()
  await page.getByTestId('confirm-dialog-delete').click()
  await expect(page.getByTestId('confirm-dialog')).toContainText('coming soon')
  await page.getByTestId('confirm-dialog-ok').click()
  await expect(page.getByTestId('delete-account')).toBeHidden()
  await page.getByTestId('btn-profile-close').click()
  await expect(page).toHaveURL(/\/me$/)
})

test('the coaching opens one page, and only a web address', async ({ page }) => {
  const opened: string[] = []
  await page.exposeFunction('noteOpened', (url: string) => opened.push(url))
  await page.addInitScript('window.open = (url) => void noteOpened(url)')
  let link = 'tel:+82900'
  await page.route(/app_settings/, (route) => route.fulfill({ json: [{ google_meet_url: link }] }))
  const claim = page.getByTestId('btn-premium-interview-claim')
  await page.goto('/me/profile')
  await page.getByTestId('btn-coaching').click()
  await claim.click()
  await page.getByTestId('confirm-dialog-ok').click()

  link = ' https://book.example/kim '
  await claim.dblclick({ delay: 40 })
  await expect(claim).toBeHidden()
  await page.getByTestId('btn-coaching').click()
  await expect(claim).toBeVisible()
  expect(opened).toEqual(['https://book.example/kim'])
})

test("the code of an invitation's link is redeemed", async ({ page }) => {
  const inviter = await (
    await page.request.post('/auth/v1/signup', { headers: { apikey: anonKey }, data: {} })
  ).json()
  const made = await page.request.post('/rest/v1/rpc/get_or_create_referral_code', {
    headers: headersOf(inviter.access_token),
    data: { p_user_id: inviter.user.id },
  })
  const [{ referral_code }] = await made.json()

  const redeemed = page.waitForResponse(/process_referral_signup/, { timeout: 60_000 })
  await page.goto(`/referral?code=${referral_code}`)
  expect(await (await redeemed).json()).toMatchObject([{ success: true, inviter_id: inviter.user.id }])
})

test.describe('a newcomer', () => {
  test.use({ person: 'stranger' })

  test("keeps an invitation's code until the sign-up", async ({ page }) => {
    const stored = () => page.evaluate(() => JSON.stringify(localStorage))
    await page.goto('/referral?code=WELCOME12')
    await expect.poll(stored).toContain('WELCOME12')
    await signupGate(page).open()
    const redeemed = page.waitForRequest(/process_referral_signup/, { timeout: 60_000 })
    await signupGate(page).link(newEmail())
    expect((await redeemed).postDataJSON()).toMatchObject({ p_referral_code: 'WELCOME12' })
    await expect.poll(stored).not.toContain('WELCOME12')
  })
})
