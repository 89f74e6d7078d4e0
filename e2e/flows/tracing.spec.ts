import { expect, test } from '../fixtures'
import { tracing } from '../screens/tracing'

const groups = [
  'ㅏㅑㅓㅕㅗㅛㅜㅠㅡㅣ',
  'ㅐㅒㅔㅖㅘㅝㅙㅞㅚㅟㅢ',
  'ㄱㄷㅈㅂㅇㄴㅅㅁㅎㄹ',
  'ㅋㅌㅊㅍㄲㄸㅉㅃㅆ',
]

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
