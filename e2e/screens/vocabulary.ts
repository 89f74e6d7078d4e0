import { expect, type Page } from '@playwright/test'

export const vocabulary = (page: Page) => ({
  day: (number: number) => page.getByTestId(`library-voca-day-${number}`),
  word: page.getByTestId('qa-pronunciation-card-screen'),
  finish: page.getByTestId('btn-course-item-completion-continue'),
  leaveLetters: page.getByTestId('alphabet-progress-result-continue'),

  async open() {
    await page.goto('/library/tabs/voca')
    await expect(this.day(1)).toBeVisible()
  },

  /** Leaves a speaking card without speaking. */
  async passSpeakingCard(text: string) {
    await expect(this.word).toContainText(text)
    // A press in the first moment of a card counts for the one before it.
    await page.waitForTimeout(400)
    await page.getByTestId('btn-letter-pronunciation-skip').click()
  },

  /** Types a word by following the lit keys. */
  async typeWord(text: string) {
    const isDone = page.getByTestId('btn-lesson-next').or(page.getByTestId('btn-lesson-continue'))
    const litKey = page.locator('[role=button][data-testid^="hangul-typing-key-"][data-testid$="-active"]')
    await expect(page.getByTestId('hangul-typing-target-frame')).toContainText(text)
    await expect(async () => {
      if (await isDone.isHidden()) await litKey.first().click({ timeout: 500 })
      await expect(isDone).toBeVisible({ timeout: 20 })
    }).toPass({ intervals: [0] })
    // The card also goes on by itself, and may be quicker.
    await expect(async () => {
      if (await isDone.isVisible()) await isDone.click({ timeout: 500 })
    }).toPass()
  },
})
