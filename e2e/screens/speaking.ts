import { expect, type Locator, type Page } from '@playwright/test'
import { cardLessons } from './cardLessons'

type Speech = 'right' | 'wrong' | 'missing' | 'nothing heard' | 'no start' | 'endless'

/** What a recogniser tells when nobody speaks, without the wait. */
const NOTHING_HEARD = [
  { at: 20, event: { type: 'start' } },
  { at: 200, event: { type: 'error', code: 'no-speech', message: '' } },
  { at: 220, event: { type: 'end' } },
]

const NO_START = [
  { at: 20, event: { type: 'error', code: 'busy', message: 'busy' } },
  { at: 40, event: { type: 'end' } },
]

/** A room where somebody always talks. */
const ENDLESS = [
  { at: 20, event: { type: 'start' } },
  ...Array.from({ length: 90 }, (_, place) => ({
    at: 300 + place * 500,
    event: { type: 'result', transcript: '소리 '.repeat(place + 1), isFinal: false },
  })),
]

const SCRIPTS = { 'nothing heard': NOTHING_HEARD, 'no start': NO_START, endless: ENDLESS }

const visible = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true })

export const speaking = (page: Page) => ({
  /** A word or sentence as a card of its own. */
  record: visible(page, 'btn-pronunciation-record'),
  cantSpeak: page.getByText("I can't speak now").filter({ visible: true }),
  /** A sentence over a scene's picture. */
  sceneRecord: visible(page, 'scene-pronunciation-record-button'),
  decision: visible(page, 'btn-lesson-pronunciation-decision'),
  note: visible(page, 'pronunciation-note'),
  sentence: visible(page, 'pronunciation-sentence'),
  letterRecord: visible(page, 'btn-letter-pronunciation-record'),

  /** A touch in the first moment of a card counts for the one before it. */
  async skip() {
    await this.cantSpeak.waitFor()
    await page.waitForTimeout(350)
    await this.cantSpeak.click()
  },

  /** What the learner says from now on. */
  async say(speech: Speech) {
    const script = speech in SCRIPTS ? SCRIPTS[speech as keyof typeof SCRIPTS] : speech
    await page.addInitScript((value) => Object.assign(window, { speechScript: value }), script)
    await page.evaluate((value) => Object.assign(window, { speechScript: value }), script)
  },

  /** Presses until there is an outcome: while a card's own sound starts, the button takes no press. */
  async speak(button: Locator, outcome: Locator) {
    await expect(async () => {
      await button.dblclick({ delay: 10 })
      await expect(outcome).toBeVisible({ timeout: 6000 })
    }).toPass()
  },

  /** Opens a lesson of the library with its cards of these types alone; for a scene, over a picture. */
  async openLesson(id: string, types: string[], lessonType = 'card') {
    await page.route(/rest\/v1\/lessons\?.*id=eq/, async (route) => {
      const response = await route.fetch()
      const lesson = await response.json()
      const cards = lesson.data.filter((card: { screenType: string }) => types.includes(card.screenType))
      const thumbnailUrl = new URL('/favicon.png', page.url()).href
      const data = lessonType === 'card' ? cards : { cards: [...cards, ...cards], lessonType, thumbnailUrl }
      await route.fulfill({ response, json: { ...lesson, lesson_type: lessonType, data } })
    })
    await page.goto('/library/lesson')
    await cardLessons(page).start(id)
  },
})

export const dialogue = (page: Page) => ({
  suggestion: visible(page, 'btn-dialogue-reply'),
  pick: (mode: 'writing' | 'speaking') => visible(page, `btn-dialogue-pick-${mode}`),
  switchTo: (mode: 'writing' | 'speaking') => visible(page, `btn-dialogue-mode-${mode}`),
  typed: visible(page, 'dialogue-typed-text'),
  send: visible(page, 'btn-dialogue-send'),
  tutorLines: page.getByTestId('dialogue-tutor-line'),
  ownLines: page.getByTestId('dialogue-learner-line'),
  next: visible(page, 'btn-dialogue-continue'),

  /** Types the reply by following the hints. */
  async typeReply() {
    await page.getByTestId('btn-dialogue-hint').click()
    const litKey = page.locator('[role=button][data-testid^="hangul-typing-key-"][data-testid$="-active"]')
    await expect(async () => {
      if (await this.send.isDisabled()) await litKey.first().click({ timeout: 500 })
      await expect(this.send).toBeEnabled({ timeout: 20 })
    }).toPass({ intervals: [0] })
  },
})
