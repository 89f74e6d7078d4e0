import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { signupGate } from '../screens/signupGate'
import { tracing } from '../screens/tracing'

const groups = [
  'ㅏㅑㅓㅕㅗㅛㅜㅠㅡㅣ',
  'ㅐㅒㅔㅖㅘㅝㅙㅞㅚㅟㅢ',
  'ㄱㄷㅈㅂㅇㄴㅅㅁㅎㄹ',
  'ㅋㅌㅊㅍㄲㄸㅉㅃㅆ',
]

test('a letter whose script is lost on its way says so, and can be traced after another try', async ({
  page,
}) => {
  const screen = tracing(page)
  const isLate = /\/HangulTracingExercise-/
  await page.route(isLate, (route) => route.abort('connectionfailed'))
  await screen.open()
  await screen.letterCard('ㅏ').click()
  await expect(page.getByTestId('waiting-page')).toContainText("This couldn't be loaded")
  await page.unroute(isLate)
  await page.getByTestId('waiting-page-retry').click()
  await screen.write('ㅏ')
  await expect(screen.correct).toBeVisible()
})

test('letters are traced without a connection, too', async ({ page, network }) => {
  const screen = tracing(page)
  await screen.open()
  await network.cut()
  await screen.letterCard('ㅏ').click()
  await screen.write('ㅏ')
  await expect(screen.correct).toBeVisible()
})

test('a letter counts for its day, also before the script of the background has come', async ({
  page,
  session,
}) => {
  await page.route(/\/AppBackground-/, (route) => route.abort('connectionfailed'))
  const screen = tracing(page)
  await screen.open()
  await screen.letterCard('ㅏ').click()
  await screen.write('ㅏ')
  await expect(screen.correct).toBeVisible()
  const headers = headersOf(session!.access_token)
  const readDays = async () =>
    (await page.request.get('/rest/v1/user_daily_activities?select=lesson_count', { headers })).json()
  await expect.poll(readDays).toEqual([{ lesson_count: 1 }])
})

test('a start shows how far the letters are before the backend has answered', async ({ page }) => {
  const screen = tracing(page)
  await screen.open()
  await screen.letterCard('ㅏ').waitFor()
  await signupGate(page).practise(['ㅏ'])
  await page.reload()
  await expect(screen.progressOf('ㅏ')).toHaveAttribute('style', /width: 10%/)
  await page.route(/user_alphabet_progress/, () => {})
  await page.reload()
  await screen.letterCard('ㅏ').waitFor()
  // After fifteen seconds the app would give up waiting.
  await expect(screen.progressOf('ㅏ')).toHaveAttribute('style', /width: 10%/, { timeout: 3000 })
})

for (const letters of groups) {
  test(`${letters} are traced in their own direction only, and each counts as practice`, async ({ page }) => {
    test.slow()
    const screen = tracing(page)
    await screen.open()
    for (const letter of letters) {
      await screen.letterCard(letter).click()
      await screen.write(letter, { backwards: true })
      await expect(screen.correct, `${letter} written backwards`).toBeHidden()
      await screen.replay.click()
      await screen.write(letter)
      await expect(screen.correct, `${letter} written`).toBeVisible()
      await screen.correct.click()
      await expect(screen.progressOf(letter)).toHaveAttribute('style', /width: 10%/)
    }
  })
}
