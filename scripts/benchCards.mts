import { type Browser, expect } from '@playwright/test'
import { signInLearner } from '../e2e/fixtures'

const SCRIPT_EVENTS = ['FunctionCall', 'EventDispatch', 'TimerFire', 'FireAnimationFrame', 'RunMicrotasks']
const SYLLABLES = ['가', '나', '다', '라', '마', '바', '사', '아']

const lesson = {
  lessonId: 'bench-cards',
  source: 'lesson_screen',
  preloadedLessonData: {
    id: 'bench-cards',
    lesson_number: 1,
    title: 'Syllables',
    level: 1,
    korean_level: 'beginner',
    lesson_type: 'card',
    data: SYLLABLES.map((symbol) => ({
      screenType: 'letter_pronunciation',
      symbol,
      korean: symbol,
      english: 'syllable',
      pronunciation: '',
    })),
  },
}

type TraceEvent = { name: string; ts: number; dur?: number; tid: number }

/** How long script ran in all; what runs inside something else counts once. */
function scriptTime(events: TraceEvent[]): number {
  const spans = events
    .filter(({ name, dur }) => dur && SCRIPT_EVENTS.includes(name))
    .map(({ ts, dur }) => [ts, ts + dur!] as const)
    .sort((a, b) => a[0] - b[0])
  let total = 0
  let end = 0
  for (const [from, to] of spans) {
    total += Math.max(0, to - Math.max(from, end))
    end = Math.max(end, to)
  }
  return total / 1000
}

/** Script in milliseconds from the press that moves on until the next card is drawn: the median over a lesson. */
export async function measureNextCard(browser: Browser, port: number): Promise<number> {
  const baseURL = `http://127.0.0.1:${port}`
  const context = await browser.newContext({ baseURL, viewport: { width: 393, height: 852 } })
  const page = await context.newPage()
  await signInLearner(page, baseURL)
  await page.addInitScript((payload) => {
    const record = JSON.stringify({ createdAt: Date.now(), payload })
    localStorage.setItem('dede-vu-storage/dede-vu-route-payload:cards', `s:${record}`)
  }, lesson)
  await page.goto('/library/lesson-content?payloadId=cards')

  const times: number[] = []
  for (const [index, symbol] of SYLLABLES.entries()) {
    await expect(page.getByText(symbol, { exact: true }).first()).toBeVisible()
    const next = SYLLABLES[index + 1]
    if (!next) break
    await page.waitForTimeout(1200)
    // The press and the wait for the next card happen in the page, so that the measurement adds no script of its own.
    await browser.startTracing(page, { categories: ['devtools.timeline', 'blink.user_timing'] })
    await page.evaluate(
      (text) =>
        new Promise<void>((resolve) => {
          const watcher = new MutationObserver(() => {
            if (!document.body.textContent.includes(text)) return
            watcher.disconnect()
            requestAnimationFrame(() => {
              performance.mark('card-drawn')
              resolve()
            })
          })
          watcher.observe(document.body, { childList: true, subtree: true, characterData: true })
          performance.mark('card-left')
          document.querySelector<HTMLElement>('[data-testid="btn-lesson-next"]')!.click()
        }),
      next,
    )
    const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
      traceEvents: TraceEvent[]
    }
    const left = traceEvents.find(({ name }) => name === 'card-left')!
    const drawn = traceEvents.find(({ name }) => name === 'card-drawn')!
    times.push(
      scriptTime(traceEvents.filter(({ ts, tid }) => tid === left.tid && ts >= left.ts && ts <= drawn.ts)),
    )
  }
  await context.close()
  return times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!
}
