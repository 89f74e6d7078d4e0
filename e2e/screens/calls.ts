import { expect, type Page } from '@playwright/test'

/** Long enough for a character's line and the dots before it. */
const LINE = { timeout: 30_000 }

type Sounds = { sounds: HTMLMediaElement[] }

function collectSounds() {
  const { sounds } = Object.assign(window, { sounds: [] } as Sounds)
  const play = HTMLMediaElement.prototype.play
  HTMLMediaElement.prototype.play = function () {
    sounds.push(this)
    this.loop = true
    return play.call(this)
  }
}

export function calls(page: Page) {
  const shown = (testId: string) => page.getByTestId(testId).filter({ visible: true })
  return {
    room: shown('screen-chat-room'),
    callButton: shown('chat-room-call-button'),
    banner: shown('fake-incoming-call-banner'),
    coachmark: shown('phone-call-coachmark'),
    alert: shown('confirm-dialog'),
    ok: shown('confirm-dialog-ok'),

    ringing: page.getByTestId('screen-fake-incoming-call'),
    accept: shown('fake-incoming-accept'),
    decline: shown('fake-incoming-decline'),

    caller: shown('call-practice-caller'),
    status: shown('call-practice-status'),
    lines: shown('call-practice-ai-message'),
    answers: shown('call-practice-user-message'),
    verdicts: shown('call-practice-verdict'),
    choice: (index: number) => shown(`call-practice-choice-${index}`),
    record: shown('call-practice-record-button'),
    skip: shown('call-practice-skip'),
    end: shown('call-practice-end'),
    report: shown('call-practice-report'),
    done: shown('call-practice-done'),
    bookNext: shown('call-end-intro-cta'),

    scheduleButton: shown('chat-room-schedule-call-button'),
    sheet: shown('chat-call-schedule'),
    day: (weekday: number) => shown(`chat-call-schedule-day-${weekday}`),
    time: (weekday: number) => shown(`chat-call-schedule-time-input-${weekday}`),
    wheelRow: (wheel: 'hour' | 'minute' | 'period', index: number) =>
      shown(`chat-call-schedule-time-picker-${wheel}-item-${index}`),
    pickerDone: shown('chat-call-schedule-time-picker-done'),
    save: shown('chat-call-schedule-submit'),

    openRoom: (sessionId = 'do-min-audition') => page.goto(`/chat?sessionId=${sessionId}`),

    /** Before the page is opened. Every sound then goes on until the app stops it. */
    watchSounds: () => page.addInitScript(collectSounds),
    soundsStarted: () => page.evaluate(() => (window as unknown as Sounds).sounds.length),
    isSounding: () =>
      page.evaluate(() => (window as unknown as Sounds).sounds.some((sound) => !sound.paused)),

    async choose(index: number) {
      await this.choice(index).click(LINE)
    },

    /** Answers every turn that is left without speaking. */
    async skipToEnd() {
      while (true) {
        await expect(this.choice(0).or(this.report)).toBeVisible(LINE)
        if (await this.report.isVisible()) return
        await this.choose(0)
        await this.skip.click()
        await expect(this.skip).toBeHidden()
      }
    },
  }
}
