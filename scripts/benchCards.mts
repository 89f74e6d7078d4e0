import type { Browser, Page } from '@playwright/test'
import { signInLearner } from '../e2e/fixtures'
import { buildHangulTypingInputSequence } from '../src/hangul/hangulTypingEngine'

const SCRIPT_EVENTS = ['FunctionCall', 'EventDispatch', 'TimerFire', 'FireAnimationFrame', 'RunMicrotasks']
const SYLLABLES = ['가', '나', '다', '라', '마', '바', '사', '아']
/** Each of its keys changes what is written. */
const PHRASE = '나무다리'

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

const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!

async function openLesson(browser: Browser, port: number, data: object[]): Promise<Page> {
  const baseURL = `http://127.0.0.1:${port}`
  const page = await browser.newPage({ baseURL, viewport: { width: 393, height: 852 } })
  await signInLearner(page, baseURL)
  const lesson = { id: 'bench', lesson_number: 1, title: 'Syllables', level: 1, korean_level: 'beginner' }
  await page.addInitScript(
    (payload) => {
      const record = JSON.stringify({ createdAt: Date.now(), payload })
      localStorage.setItem('dede-vu-storage/dede-vu-route-payload:cards', `s:${record}`)
    },
    {
      lessonId: 'bench',
      source: 'lesson_screen',
      preloadedLessonData: { ...lesson, lesson_type: 'card', data },
    },
  )
  await page.goto('/library/lesson-content?payloadId=cards')
  return page
}

/** Script in milliseconds from the press of a button until what it leads to is drawn. */
async function timePress(browser: Browser, page: Page, testId: string, isThere: string): Promise<number> {
  // The press and the wait happen in the page, so that the measurement adds no script of its own.
  await browser.startTracing(page, { categories: ['devtools.timeline', 'blink.user_timing'] })
  await page.evaluate(`new Promise((resolve) => {
    const watcher = new MutationObserver(() => {
      if (!(${isThere})) return
      watcher.disconnect()
      requestAnimationFrame(() => {
        performance.mark('drawn')
        resolve()
      })
    })
    watcher.observe(document.body, { childList: true, subtree: true, characterData: true })
    performance.mark('pressed')
    document.querySelector('[data-testid="${testId}"]').click()
  })`)
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
    traceEvents: TraceEvent[]
  }
  const pressed = traceEvents.find(({ name }) => name === 'pressed')!
  const drawn = traceEvents.find(({ name }) => name === 'drawn')!
  return scriptTime(
    traceEvents.filter(({ ts, tid }) => tid === pressed.tid && ts >= pressed.ts && ts <= drawn.ts),
  )
}

/** From the press that moves on to the next card: the median over a lesson. */
export async function measureNextCard(browser: Browser, port: number): Promise<number> {
  const cards = SYLLABLES.map((symbol) => ({
    screenType: 'letter_pronunciation',
    symbol,
    korean: symbol,
    english: 'syllable',
    pronunciation: '',
  }))
  const page = await openLesson(browser, port, cards)
  const times: number[] = []
  for (const [index, symbol] of SYLLABLES.entries()) {
    await page.getByText(symbol, { exact: true }).first().waitFor()
    const next = SYLLABLES[index + 1]
    if (!next) break
    await page.waitForTimeout(1200)
    times.push(
      await timePress(browser, page, 'btn-lesson-next', `document.body.textContent.includes('${next}')`),
    )
  }
  await page.close()
  return median(times)
}

/** From a key of the Hangul keyboard to its letter: the median over a phrase. */
export async function measureKey(browser: Browser, port: number): Promise<number> {
  const inputSequence = buildHangulTypingInputSequence(PHRASE)
  const card = { screenType: 'Hangul_typing', targetText: PHRASE, inputSequence, answer: 'completed' }
  const page = await openLesson(browser, port, [card])
  const written = page.getByTestId('hangul-typing-display')
  await written.waitFor({ state: 'attached' })
  await page.waitForTimeout(1200)
  const times: number[] = []
  // The last key ends the exercise.
  for (const { key } of inputSequence.slice(0, -1)) {
    const isThere = `document.querySelector('[data-testid="hangul-typing-display"]').textContent !== '${await written.textContent()}'`
    times.push(await timePress(browser, page, `hangul-typing-key-${key}-active`, isThere))
  }
  await page.close()
  return median(times)
}
