import { expect, type Locator, type Page } from '@playwright/test'

const visible = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true })

/** The film of the first course, with its three scenes. */
export const FIRST_SIMULATION = 'do-min-life-1'

/** A line of the film may take this long, also on a busy machine. */
const FILM = { timeout: 30_000 }

/** The playing screen of a simulation. */
export const simulation = (page: Page) => ({
  screen: visible(page, 'screen-video-simulation'),
  /** The card before a scene, and the one after it. */
  sceneCard: visible(page, 'overlay-simulation-scene'),
  preparation: visible(page, 'simulation-session-prep-layout'),
  expression: (index: number) => visible(page, `teaching-setup-expr-${index}`),
  meet: visible(page, 'btn-teaching-setup-meet'),
  skipTeaching: visible(page, 'btn-teaching-setup-skip'),
  teachingStart: visible(page, 'teaching-start-loading-screen'),

  video: page.getByTestId('video-view').locator('video'),
  caption: visible(page, 'simulation-caption'),
  replay: visible(page, 'btn-simulation-replay'),
  option: (number: number) => visible(page, `btn-simulation-option-${number}`),
  practice: visible(page, 'modal-simulation-pronunciation'),
  record: visible(page, 'btn-simulation-pronunciation-record'),
  verdict: visible(page, 'simulation-pronunciation-result'),
  next: visible(page, 'btn-simulation-pronunciation-next'),
  cantSpeak: visible(page, 'btn-simulation-pronunciation-skip'),

  notice: visible(page, 'simulation-notice'),
  trouble: visible(page, 'simulation-trouble'),
  retry: visible(page, 'btn-simulation-retry'),
  leave: visible(page, 'btn-simulation-leave'),
  settings: visible(page, 'btn-simulation-settings'),
  close: visible(page, 'btn-simulation-close'),
  keepGoing: visible(page, 'btn-simulation-close-keep-going'),
  quitButton: visible(page, 'btn-simulation-close-quit'),
  survey: visible(page, 'simulation-exit-survey-inline-sheet'),

  /** Opens the first simulation, with parameters that no address can hold. */
  async open(params: object = {}) {
    const record = JSON.stringify({
      createdAt: Date.now(),
      payload: { videoId: FIRST_SIMULATION, ...params },
    })
    const key = 'dede-vu-storage/dede-vu-route-payload:run'
    await page.addInitScript(([name, value]) => localStorage.setItem(name!, `s:${value}`), [key, record])
    await page.goto('/library/video-simulation?payloadId=run')
  },

  /** Before the page is opened: films run at one and a half times their speed, or at another. */
  async hurry(speed = 1.5) {
    const key = 'dede-vu-learning-playback-preferences/playback_speed'
    await page.addInitScript(([name, value]) => localStorage.setItem(name!, value!), [key, `s:${speed}`])
  },

  /** Seconds of the film on screen. */
  time() {
    return this.video.evaluate((video: HTMLVideoElement) => video.currentTime)
  },

  /** Taps through the card or the preparation that stands before a film, or the card after it. */
  async passCard() {
    const card = this.sceneCard.or(this.preparation).or(this.teachingStart)
    await expect(visible(page, 'scene-overlay-cta').or(visible(page, 'teaching-prep-tap-cta'))).toBeVisible(
      FILM,
    )
    await card.click()
  },

  /** Leaves the open practice without speaking. */
  async skipPractice() {
    const practice = await this.practice.elementHandle(FILM)
    await this.cantSpeak.click()
    await practice!.waitForElementState('hidden', FILM)
  },

  /** Speaks in the open practice, with what `speaking(page).say` has set, and goes on whatever the verdict. */
  async speak() {
    const practice = await this.practice.elementHandle(FILM)
    await this.record.click(FILM)
    // A good attempt goes on by itself.
    await expect(async () => {
      if (await practice!.isVisible()) await this.next.click({ timeout: 1000 })
    }).toPass(FILM)
    await practice!.waitForElementState('hidden', FILM)
  },

  async reply(number = 1, { speaks = false } = {}) {
    await this.option(number).click(FILM)
    await (speaks ? this.speak() : this.skipPractice())
  },

  /** Gives the first reply at every turn, or passes every expression, until `end` is on screen. */
  async playUntil(end: Locator, { speaks = false } = {}) {
    // What was seen at one look may be gone at the next: a practice that closes is there for a moment longer.
    const turn = this.option(1).or(this.cantSpeak)
    for (;;) {
      await expect(end.or(turn).first()).toBeVisible(FILM)
      if (await end.first().isVisible()) return
      if (await this.option(1).isVisible()) await this.reply(1, { speaks })
      else if (await this.cantSpeak.isVisible()) await (speaks ? this.speak() : this.skipPractice())
    }
  },

  /** Leaves in the middle, past the question and the survey. */
  async quit() {
    await this.close.click()
    await this.quitButton.click()
    await this.survey.getByRole('button', { name: 'Skip' }).click()
  },
})
