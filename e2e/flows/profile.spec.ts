import { anonKey } from '../../backend/settings'
import { expectAccessible } from '../accessibility'
import { allScreens, expect, newEmail, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { landing } from '../screens/landing'
import { me } from '../screens/review'
import { signupGate } from '../screens/signupGate'

test('a name is kept through a failed save and shows at once', async ({ page }) => {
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
})

test('a deleted account leaves nothing on the device, and a failed deletion changes nothing', async ({
  page,
  session,
}) => {
  const confirm = async (...dialogs: string[]) => {
    for (const id of dialogs) await page.getByTestId(id).click()
  }
  const stored = () =>
    page.evaluate(async () => {
      const files = (await caches.keys()).filter((name) => name.startsWith('files-'))
      const databases = (await indexedDB.databases()).map(({ name }) => name)
      return { entries: { ...localStorage, ...sessionStorage }, files, databases }
    })
  const remove = /delete-user-account/
  const modal = page.getByTestId('delete-account')
  for (const address of ['/library/tabs/voca', '/chat', '/home']) {
    await page.goto(address)
    await allScreens(page)
  }
  await page.evaluate(async () =>
    (await caches.open('files-user-recordings')).put('/voice', new Response('')),
  )
  await page.goto('/me/profile')

  await page.route(remove, (route) => route.fulfill({ status: 500, json: { error: 'Internal error' } }))
  await confirm('btn-delete-account', 'confirm-dialog-leave')
  await confirm('btn-delete-account-confirm', 'confirm-dialog-delete')
  await expect(page.getByTestId('confirm-dialog')).toContainText("couldn't delete")
  await confirm('confirm-dialog-ok')
  await expect(modal).toBeVisible()
  expect(JSON.stringify(await stored())).toContain(session!.user.id)

  await page.unroute(remove)
  let answer = () => {}
  const isAsked = new Promise<void>((resolve) =>
    page.route(remove, async (route) => {
      resolve()
      await new Promise<void>((goOn) => {
        answer = goOn
      })
      await route.continue()
    }),
  )
  await confirm('btn-delete-account-confirm', 'confirm-dialog-delete')
  await isAsked
  await expect(modal.getByRole('button', { disabled: true })).toHaveCount(3)
  await expectAccessible(page)
  const isNew = page.waitForEvent('load')
  answer()
  await isNew
  await expect(landing(page).start).toBeVisible()
  await page.waitForLoadState('networkidle')
  const left = await stored()
  await page.evaluate(() => {
    localStorage.clear()
    localStorage.setItem('test-device-prepared', 'yes')
  })
  await landing(page).open()
  await expect.poll(stored, 'as after the install').toEqual(left)
  const account = await page.request.get('/auth/v1/user', { headers: headersOf(session!.access_token) })
  expect(await account.json()).toMatchObject({ error_code: 'user_not_found' })
  await page.goBack()
  await expect(landing(page).start).toBeVisible()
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
