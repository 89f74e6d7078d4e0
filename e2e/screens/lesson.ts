import { expect, type Locator, type Page } from '@playwright/test'

/**
 * Plays any lesson as a learner does: looks at what is on screen and answers it. Speaking cards are skipped.
 * Where the answer can't be seen, one is picked: lessons go on after a wrong one too.
 */
export const lesson = (page: Page) => {
  const id = (testId: string) => page.getByTestId(testId)
  const screen = id('screen-lesson-content').filter({ visible: true }).first()
  const end = id('btn-course-item-completion-continue')
  const goOn = id('btn-lesson-next').or(id('btn-lesson-continue')).or(id('btn-lesson-pronunciation-decision'))
  const submit = id('btn-lesson-submit')
  const litKey = page.locator('[role=button][data-testid^="hangul-typing-key-"][data-testid$="-active"]')
  const left = page.locator('[role=button][data-testid^="matching-left-"]')
  const right = page.locator('[role=button][data-testid^="matching-right-"]')
  const chip = page.locator('[role=button]:not([aria-label$=", used"])')
  let turns = 0

  const matchAPair = async () => {
    await left.first().click()
    await right.nth(turns % (await right.count())).click()
  }

  /** What a card can show, and what a learner then does. The first that is there comes first. */
  const moves: [what: Locator, act: (what: Locator) => Promise<void>][] = [
    [goOn, (button) => button.click()],
    [litKey, (key) => key.first().click()],
    [id('btn-letter-pronunciation-skip'), (skip) => skip.click()],
    [left, matchAPair],
    [page.getByRole('radio', { checked: true }), () => submit.click()],
    [page.getByRole('radio'), (options) => options.first().click()],
    [chip.and(id('character-ordering-chip')), (chips) => chips.first().click()],
    [chip.and(id('sentence-ordering-token')), (chips) => chips.first().click()],
    [submit, (button) => button.click()],
  ]

  return {
    screen,
    end,
    close: id('lesson-close-button'),

    /** Does one thing on the card that is on screen. */
    async takeTurn() {
      turns += 1
      for (const [what, act] of moves) {
        if (!(await what.first().isVisible())) continue
        // What was seen may be gone by the time it is touched: then the next look decides.
        return act(what).catch(() => {})
      }
    },

    /** Until the lesson has given way to what follows it. */
    async play(next: RegExp = /signup-gate|streak-share|course-item-completion/) {
      await expect(async () => {
        if (next.test(page.url())) return
        await this.takeTurn()
        throw new Error('The lesson goes on')
      }).toPass({ intervals: [20], timeout: 60_000 })
    },

    /** Until the page that celebrates the end. */
    async playToEnd() {
      await expect(screen).toBeVisible()
      await expect(async () => {
        await this.takeTurn()
        await expect(end).toBeVisible({ timeout: 20 })
      }).toPass({ intervals: [0], timeout: 50_000 })
    },

    /** Leaves the pages that follow a finished lesson: what was achieved, and the letters that were typed. */
    async leaveEnd() {
      await end.click()
      const letters = id('alphabet-progress-result-continue')
      await expect(async () => {
        if (await letters.isVisible()) await letters.click()
        await expect(page).not.toHaveURL(/completion/, { timeout: 200 })
      }).toPass({ intervals: [0] })
    },
  }
}
