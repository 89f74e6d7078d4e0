import type { BrowserContext } from '@playwright/test'
import { clockCookie } from '../backend/clock'

type Span = { days?: number; hours?: number; minutes?: number; seconds?: number }

/** Runs in the page. Only the date moves: timers and films keep their pace. */
function followCookie(name: string) {
  const realNow = Date.now
  const page = Object.assign(window, {
    clockAheadMs: Number(new RegExp(`${name}=(\\d+)`).exec(document.cookie)?.[1] ?? 0),
  })
  Date.now = () => realNow() + page.clockAheadMs
  window.Date = new Proxy(Date, {
    construct: (real, given, target) =>
      Reflect.construct(real, given.length > 0 ? given : [Date.now()], target),
  })
}

/** The time of one test: of its pages and of the backend that answers them, the database's `now()` included. */
export class Clock {
  private aheadMs = 0

  constructor(
    private readonly context: BrowserContext,
    private readonly baseURL: string,
  ) {}

  install = () => this.context.addInitScript(followCookie, clockCookie)

  now = () => new Date(Date.now() + this.aheadMs)

  /** For requests that the test makes itself. */
  headers = () => ({ cookie: `${clockCookie}=${this.aheadMs}` })

  /** Ten in Seoul, where the tests' browsers are: no day ends by itself, and no reminder waits for the night to pass. */
  untilMorning = () => this.forward({ hours: (25 - this.now().getUTCHours()) % 24 })

  /** No timer fires for it: reload, or open a screen, as a learner who comes back does. */
  async forward({ days = 0, hours = 0, minutes = 0, seconds = 0 }: Span) {
    this.aheadMs += Math.round((((days * 24 + hours) * 60 + minutes) * 60 + seconds) * 1000)
    await this.context.addCookies([{ name: clockCookie, value: String(this.aheadMs), url: this.baseURL }])
    for (const page of this.context.pages()) {
      await page.evaluate((clockAheadMs) => void Object.assign(window, { clockAheadMs }), this.aheadMs)
    }
  }
}
