import { type Browser, expect } from '@playwright/test'
import { signInLearner } from '../e2e/fixtures'
import { tracing } from '../e2e/screens/tracing'

/** The letter with the most strokes. */
const LETTER = 'ㅃ'
const SCRIPT_EVENTS = ['FunctionCall', 'EventDispatch', 'TimerFire', 'FireAnimationFrame', 'RunMicrotasks']

type TraceEvent = { name: string; dur?: number }

/** The longest piece of script, in milliseconds, that holds up a frame while a letter is traced. */
export async function measureTracing(browser: Browser, port: number): Promise<number> {
  const baseURL = `http://127.0.0.1:${port}`
  const context = await browser.newContext({ baseURL, viewport: { width: 393, height: 852 } })
  const page = await context.newPage()
  await signInLearner(page, baseURL)
  const screen = tracing(page)
  await screen.open()
  await screen.letterCard(LETTER).click()
  // The way in and the first demonstration are over when the finger comes down.
  await page.waitForTimeout(4500)
  await browser.startTracing(page, { categories: ['devtools.timeline'] })
  await screen.write(LETTER)
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
    traceEvents: TraceEvent[]
  }
  await expect(screen.correct).toBeVisible()
  await context.close()
  const scripts = traceEvents.filter((event) => SCRIPT_EVENTS.includes(event.name))
  return Math.max(...scripts.map((event) => event.dur ?? 0)) / 1000
}
