import { readdirSync, readFileSync } from 'node:fs'
import { expect, type Locator, type Page } from '@playwright/test'
import { tracing } from './tracing'

/** How the label of a chip in use ends, in every language. */
const usedEndings = readdirSync('src/locales', { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => JSON.parse(readFileSync(`src/locales/${name}/lessons.json`, 'utf8')))
  .map((texts): string => texts.answer.used.replace('{{text}}', ''))

/**
 * Plays any lesson as a learner does: looks at what is on screen and answers it. Speaking cards are skipped.
 * Where the answer can't be seen, one is picked: lessons go on after a wrong one too.
 */
export const lesson = (page: Page) => {
  const id = (testId: string) => page.getByTestId(testId)
  const screen = id('screen-lesson-content').filter({ visible: true }).first()
  const end = id('btn-course-item-completion-continue')
  const goOn = id('btn-lesson-next').or(id('btn-lesson-continue')).or(id('btn-lesson-pronunciation-decision'))
  const litKey = page.locator('[role=button][data-testid^="hangul-typing-key-"][data-testid$="-active"]')
  const left = page.locator('[role=button][data-testid^="matching-left-"]')
  const right = page.locator('[role=button][data-testid^="matching-right-"]')
  const chip = page.locator(
    `[role=button]${usedEndings.map((end) => `:not([aria-label$="${end}"])`).join('')}`,
  )
  let turns = 0

  /** What was seen may be gone by the time it is touched: then the next look decides. */
  const touch = (what: Locator) => what.first().click({ timeout: 1000 })
  const matchAPair = async () => {
    await touch(left)
    await touch(right.nth(turns % (await right.count())))
  }

  const traceLetter = async () => {
    const task = await id('hangul-tracing-surface').getAttribute('aria-label')
    await tracing(page).write(task!.match(/[ㄱ-ㅣ가-힣]/)![0])
  }

  /** What a card can show, and what a learner then does. The first that is there comes first. */
  const moves: [what: Locator, act: (what: Locator) => Promise<void>][] = [
    [goOn, touch],
    [litKey, touch],
    [id('btn-letter-pronunciation-skip'), touch],
    [id('btn-pronunciation-card-skip').or(id('btn-dialogue-skip')), touch],
    [left, matchAPair],
    [chip.and(id('sentence-ordering-token')), touch],
    [page.locator('[data-testid="btn-lesson-submit"]:enabled'), touch],
    [page.getByRole('radio'), touch],
    [chip.and(id('character-ordering-chip')), touch],
    [id('hangul-tracing-surface'), traceLetter],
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
      await expect(screen).toBeVisible({ timeout: 20_000 })
      await expect(async () => {
        await this.takeTurn()
        await expect(end).toBeVisible({ timeout: 20 })
      }).toPass({ intervals: [0], timeout: 50_000 })
    },

    /** Leaves the pages that follow a finished lesson: what was achieved, the letters typed, the streak. */
    async leaveEnd() {
      const leave = end.or(id('alphabet-progress-result-continue')).or(id('btn-streak-share-continue'))
      await expect(async () => {
        if (await leave.first().isVisible()) await touch(leave).catch(() => {})
        await expect(page).not.toHaveURL(/completion|streak-share/, { timeout: 200 })
      }).toPass({ intervals: [0] })
    },
  }
}
