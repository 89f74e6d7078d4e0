import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { recap, summary } from '../screens/afterScene'
import { cardLessons } from '../screens/cardLessons'
import { courses } from '../screens/courses'
import { drama } from '../screens/drama'
import { home } from '../screens/home'
import { lesson } from '../screens/lesson'
import { me } from '../screens/review'
import { FIRST_SIMULATION, simulation } from '../screens/simulation'
import { streak } from '../screens/streak'
import { vocabulary } from '../screens/vocabulary'

test.slow()

type Session = { access_token: string; user: { id: string } }
type Totals = { words: number; phrases: number }

/** Where a lesson is celebrated: on the page after cards, or on the summary of a scene or an episode. */
const shownAt = (page: Page, place: 'completion' | 'summary') => ({
  words: page.getByTestId(`${place}-words`),
  phrases: page.getByTestId(`${place}-phrases`),
  added: {
    words: page.getByTestId(`${place}-words-added`),
    phrases: page.getByTestId(`${place}-phrases-added`),
  },
})

type Check = (place: 'completion' | 'summary') => Promise<void>

/** Each kind of lesson, with a look at every place that celebrates it. */
const lessons: Record<string, (page: Page, check: Check, session: Session) => Promise<void>> = {
  'a day of the vocabulary course': async (page, check) => {
    await vocabulary(page).open()
    await vocabulary(page).day(1).click()
    await lesson(page).playToEnd()
    await check('completion')
  },
  'a set of the home path': async (page, check, session) => {
    await home(page).reachFirstWords(session)
    await home(page).start.click()
    await lesson(page).playToEnd()
    await check('completion')
    await expect(page.getByTestId('completion-phrases-added')).toHaveText('+1')
  },
  'cards of the library': async (page, check) => {
    await cardLessons(page).open()
    await cardLessons(page).start('lesson-pets')
    await lesson(page).playToEnd()
    await check('completion')
  },
  'an episode, and its cards': async (page, check) => {
    const player = drama(page)
    await page.goto('/story')
    await player.hero.click()
    await player.upNext.click()
    await player.playUntil(streak(page).leave.or(player.summary).first())
    if (await streak(page).leave.isVisible()) await streak(page).goOn()
    await check('summary')
    await player.mainButton.click()
    await lesson(page).playToEnd()
    await check('completion')
  },
  'a scene, and its cards': async (page, check) => {
    const run = simulation(page)
    await page.goto('/library/video-simulation-list')
    await page.getByTestId(`simulation-card-${FIRST_SIMULATION}`).click()
    await courses(page).item(1).click()
    await run.meet.click()
    await run.passCard()
    await run.playUntil(recap(page).screen)
    await recap(page).start.click()
    await run.passCard()
    await run.playUntil(summary(page).screen.or(run.sceneCard).or(streak(page).celebration))
    await expect(async () => {
      if (await run.sceneCard.isVisible()) await run.sceneCard.click({ timeout: 1000 })
      if (await streak(page).celebration.isVisible()) await streak(page).goOn()
      await expect(summary(page).screen.or(lesson(page).screen)).toBeVisible({ timeout: 1000 })
    }).toPass({ timeout: 30_000 })
    if (await summary(page).screen.isVisible()) await check('summary')
    await lesson(page).playToEnd()
    await check('completion')
  },
}

for (const [name, play] of Object.entries(lessons)) {
  test(`after ${name}, celebration, own page and database count the same`, async ({ page, session }) => {
    const headers = headersOf(session!.access_token)
    const count = async (): Promise<Totals> => {
      const address = '/rest/v1/user_reviews?select=word_media_key'
      const learned: { word_media_key: string }[] = await (
        await page.request.get(address, { headers })
      ).json()
      const words = learned.filter(({ word_media_key }) => wordKeys.has(word_media_key)).length
      return { words, phrases: learned.length - words }
    }
    const media = '/rest/v1/word_media?select=storage_key&media_type=eq.word'
    const known: { storage_key: string }[] = await (await page.request.get(media, { headers })).json()
    const wordKeys = new Set(known.map(({ storage_key }) => storage_key))
    await drama(page).knowHints()
    await drama(page).hurry()
    await simulation(page).hurry()
    let before: Totals = { words: 0, phrases: 0 }
    const check: Check = async (place) => {
      const shown = shownAt(page, place)
      await expect(shown.words).toHaveText(/^\d+$/)
      await expect(async () => {
        const now = await count()
        for (const kind of ['words', 'phrases'] as const) {
          await expect(shown[kind]).toHaveText(`${now[kind]}`, { timeout: 100 })
          const added = now[kind] - before[kind]
          if (added > 0) await expect(shown.added[kind]).toHaveText(`+${added}`, { timeout: 100 })
          else await expect(shown.added[kind]).toBeHidden({ timeout: 100 })
        }
        before = now
      }).toPass({ timeout: 8000 })
    }
    await play(page, check, session!)
    expect(before.words).toBeGreaterThan(0)

    await home(page).open()
    await page.goto('/me')
    await expect(me(page).words).toHaveText(`${before.words}`)
    await expect(me(page).phrases).toHaveText(`${before.phrases}`)
  })
}
