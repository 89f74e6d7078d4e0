import { expect, type Locator, type Page } from '@playwright/test'
import { headersOf } from '../headersOf'
import { signupGate } from './signupGate'

/** One public video for each episode; the home path begins with it. */
export const FIRST_DRAMA = 'seoul-first-night'
export const FIRST_EPISODE = 'seoul-first-night-1'
/** A signed video for each segment. */
export const SIGNED_DRAMA = 'yellow-umbrella'

const HINTS = {
  'drama-first-episode-coach-slow-seen-v1': 'true',
  'drama-first-episode-coach-study-seen-v1': 'true',
}

export const drama = (page: Page) => {
  const shown = (testId: string) => page.getByTestId(testId).filter({ visible: true })
  return {
    hero: shown('story-hero'),
    card: (dramaId: string) => shown(`story-card-${dramaId}`).first(),
    detail: shown('screen-drama-detail'),
    progress: shown('drama-detail-progress'),
    upNext: shown('drama-detail-sticky-play'),
    chat: shown('drama-detail-sticky-chat'),
    episode: (episodeId: string) => shown(`drama-detail-episode-${episodeId}`),

    video: shown('drama-video-view').locator('video'),
    surface: shown('drama-video-tap-surface'),
    caption: shown('drama-karaoke-text'),
    meaning: shown('drama-karaoke-meaning'),
    exit: shown('drama-player-exit-button'),
    play: shown('drama-player-play-button'),
    pause: shown('drama-player-pause-button'),
    studyMode: shown('drama-player-listening-mode-button'),
    hold: shown('drama-ai-continue-prompt-pill'),
    studyCoach: shown('drama-study-mode-coach'),
    slowCoach: shown('simulation-pronunciation-coach-dismiss-layer'),
    intro: shown('story-choice-intro-swipe'),
    choices: page.locator('[data-testid^="drama-choice-card-"]').filter({ visible: true }),
    practice: shown('modal-simulation-pronunciation'),
    record: shown('btn-simulation-pronunciation-record'),
    cantSpeak: shown('btn-simulation-pronunciation-skip'),
    slowReplay: shown('btn-simulation-pronunciation-reference-slow-replay'),
    notes: shown('btn-simulation-pronunciation-notes'),
    skipAttempt: shown('btn-simulation-pronunciation-next'),
    back: shown('drama-back'),
    retry: shown('drama-retry'),

    survey: shown('btn-drama-completion-survey-smile'),
    summary: shown('screen-simulation-complete'),
    mainButton: shown('btn-simulation-complete-start-review'),
    continueStory: shown('btn-simulation-complete-next-episode'),

    /** From the next load on, the films and recordings of episodes run this many times as fast. */
    hurry: (rate = 8) =>
      page.addInitScript((playbackRate) => {
        const { play } = HTMLMediaElement.prototype
        HTMLMediaElement.prototype.play = function () {
          if (location.pathname.includes('/episode/')) this.playbackRate = playbackRate
          return play.call(this)
        }
      }, rate),

    /** The learner has seen the hints of a first episode. */
    knowHints: () =>
      page.addInitScript((hints) => {
        for (const [key, value] of Object.entries(hints))
          localStorage.setItem(`dede-vu-storage/${key}`, `s:${value}`)
      }, HINTS),

    isPlaying() {
      return this.video.evaluate((video: HTMLVideoElement) => !video.paused)
    },

    async swipeIntro() {
      await this.intro.hover({ position: { x: 30, y: 30 }, timeout: 2000 })
      const box = (await this.intro.boundingBox())!
      await page.mouse.down()
      await page.mouse.move(box.x + box.width, box.y + 30, { steps: 4 })
      await page.mouse.up()
      await expect(this.intro).toBeHidden({ timeout: 2000 })
    },

    /** Plays on until `goal` shows: takes the first or the last reply, and doesn't speak. */
    async playUntil(goal: Locator, reply: 'first' | 'last' = 'first') {
      const ways = [
        this.studyCoach,
        this.slowCoach,
        this.hold,
        this.cantSpeak,
        this.choices[reply](),
        this.play,
        this.survey,
      ]
      await expect(async () => {
        if (await goal.isVisible()) return
        // The intro may be the goal, and may have come since the last look.
        if ((await this.intro.isVisible()) && !(await goal.isVisible())) await this.swipeIntro()
        for (const way of ways) {
          if (!(await way.isVisible()) || (await goal.isVisible())) continue
          await way.click({ timeout: 1000, ...(way === this.slowCoach && { position: { x: 20, y: 20 } }) })
          break
        }
        throw new Error('The episode is still playing')
      }).toPass({ intervals: [50] })
    },

    /** As if the episode were still to come. */
    holdBack: (episodeId: string) =>
      page.route(/get_published_drama_runtime|rest\/v1\/drama_episodes/, async (route) => {
        const response = await route.fetch()
        const coming = { availabilityStatus: 'coming_soon', availability_status: 'coming_soon' }
        const json = JSON.parse(await response.text(), (_key, value) =>
          [value?.episodeId, value?.id].includes(episodeId) ? { ...value, ...coming } : value,
        )
        await route.fulfill({ response, json })
      }),

    /** As if the learner had completed it the day before. */
    async completeYesterday(episodeId: string) {
      const { token } = await signupGate(page).account()
      const answer = await page.request.post('/rest/v1/rpc/mark_drama_episode_completed', {
        headers: { ...headersOf(token), 'x-step-age-ms': '86400000' },
        data: { p_episode_id: episodeId },
      })
      expect(answer.ok()).toBe(true)
    },

    /** The episodes that the backend knows as completed, each with how it ended. */
    async completed(): Promise<Record<string, string | null>> {
      const { token } = await signupGate(page).account()
      const headers = headersOf(token)
      const address = '/rest/v1/user_drama_episode_progress?select=episode_id,terminal_route_status'
      const rows: { episode_id: string; terminal_route_status: string | null }[] = await (
        await page.request.get(address, { headers })
      ).json()
      return Object.fromEntries(rows.map((row) => [row.episode_id, row.terminal_route_status]))
    },
  }
}
