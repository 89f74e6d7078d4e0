import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { streak } from '../screens/streak'
import { vocabulary } from '../screens/vocabulary'

test('a day of the vocabulary course is played to its end and leads to the next one', async ({ page }) => {
  const screen = vocabulary(page)
  await screen.open()
  await expect(screen.day(1)).toContainText('Start')
  await screen.day(1).dblclick({ delay: 40 })
  for (const word of ['안녕하세요', '감사합니다', '죄송합니다']) {
    await screen.passSpeakingCard(word)
    await screen.typeWord(word)
  }
  for (const sentence of ['선생님', '선생님, 안녕하세요', '선생님, 감사합니다', '선생님, 죄송합니다']) {
    await screen.passSpeakingCard(sentence)
  }
  await screen.finish.click()
  await screen.leaveLetters.click()
  await streak(page).leave.click()
  await expect(screen.day(1)).toContainText('Completed')
  await expect(screen.day(2)).toContainText('Start')
  // Whatever the profile takes to come.
  await page.route(/rest\/v1\/user_profiles/, () => {})
  await page.reload()
  await expect(screen.day(1)).toContainText('Completed')
})

test.describe("on a device's first visit", () => {
  test.use({ libraryFirstVisit: true })

  test('the library asks where to start, once', async ({ page }) => {
    await page.goto('/me')
    await page.getByTestId('tab-library').click()
    await expectAccessible(page)
    await page.getByTestId('library-first-visit-alphabet').click()
    await expect(page).toHaveURL(/library\/tabs\/alphabet/)
    await page.getByTestId('library-tabs-voca').click()
    await vocabulary(page).day(1).click({ trial: true })
    await page.getByTestId('library-tabs-back').click()
    await expect(page).toHaveURL('/me')
  })
})
