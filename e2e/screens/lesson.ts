import { expect, type Page } from '@playwright/test'

/** What takes a lesson on, whatever card is on screen. */
const MOVES = [
  '[data-testid^="hangul-typing-key-"][data-testid$="-active"]:not([data-testid*="-label-"])',
  '[data-testid="btn-letter-pronunciation-skip"]',
  '[data-testid="btn-lesson-submit"]:not([aria-disabled="true"])',
  '[data-testid="btn-lesson-continue"]',
  '[data-testid="btn-lesson-pronunciation-decision"]',
  '[data-testid="btn-lesson-next"]',
].join(', ')

export const lesson = (page: Page) => ({
  screen: page.getByTestId('screen-lesson-content').filter({ visible: true }).first(),

  /** Plays card after card until the lesson has given way to what follows it. */
  async play(end: RegExp = /signup-gate|streak-share|course-item-completion/) {
    const move = page.locator(MOVES).filter({ visible: true }).first()
    await expect(async () => {
      if (end.test(page.url())) return
      await move.click({ timeout: 500 })
      throw new Error('The lesson goes on')
    }).toPass({ intervals: [20], timeout: 60_000 })
  },
})
