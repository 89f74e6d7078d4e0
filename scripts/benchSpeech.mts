import { type Browser, expect } from '@playwright/test'
import { signInLearner } from '../e2e/fixtures'

/** Thirty words. */
const SENTENCE =
  '저는 오늘 아침에 친구와 같이 한강 공원에서 자전거를 타고 맛있는 김밥과 시원한 커피를 먹고 나서 집에 돌아와 한국어 책을 읽었고 저녁에는 어머니께 전화를 드린 다음에 동생이랑 아주 재미있는 영화도 봤어요'
const HEARD = 'pronunciation-word-correct'

const lesson = {
  lessonId: 'bench-speech',
  source: 'lesson_screen',
  preloadedLessonData: {
    id: 'bench-speech',
    lesson_number: 1,
    title: 'A long sentence',
    level: 1,
    korean_level: 'beginner',
    lesson_type: 'card',
    data: [
      {
        screenType: 'letter_pronunciation',
        symbol: SENTENCE,
        korean: SENTENCE,
        english: 'What a day',
        pronunciation: '',
        mediaType: 'sentence',
      },
    ],
  },
}

/** As a text: the page has none of the helpers that classes are compiled with. */
const RECOGNISER = `window.SpeechRecognition = class {
  start() {
    window.recognition = this
    setTimeout(() => this.onstart(), 20)
  }
  stop() {
    setTimeout(() => this.onend(), 20)
  }
  abort() {}
}`

type Recognition = {
  onresult: (event: { resultIndex: number; results: object[] }) => void
}

/**
 * The time, in milliseconds, from what the recogniser reports to the coloured word on screen: the median over the
 * words of a long sentence. The browser's recogniser is replaced by one that the measurement speaks for.
 */
export async function measureSpeaking(browser: Browser, port: number): Promise<number> {
  const baseURL = `http://127.0.0.1:${port}`
  const context = await browser.newContext({ baseURL, viewport: { width: 393, height: 852 } })
  await context.grantPermissions(['microphone'])
  const page = await context.newPage()
  await signInLearner(page, baseURL)
  await page.addInitScript((payload) => {
    const record = JSON.stringify({ createdAt: Date.now(), payload })
    localStorage.setItem('dede-vu-storage/dede-vu-route-payload:speech', `s:${record}`)
  }, lesson)
  await page.addInitScript(RECOGNISER)
  await page.goto('/library/lesson-content?payloadId=speech')
  await page.getByTestId('btn-letter-pronunciation-record').click()
  await expect(page.getByTestId('pronunciation-listening-waveform')).toBeVisible()

  const times = await page.evaluate(
    async ({ words, heard }) => {
      const { recognition } = window as unknown as { recognition: Recognition }
      const durations: number[] = []
      for (let count = 1; count < words.length; count += 1) {
        const startedAt = performance.now()
        const transcript = words.slice(0, count).join(' ')
        const result = Object.assign([{ transcript }], { isFinal: false })
        recognition.onresult({ resultIndex: 0, results: [result] })
        while (document.querySelectorAll(`[data-testid="${heard}"]`).length < count) {
          if (performance.now() - startedAt > 2000) throw new Error(`Word ${count} was not coloured`)
          await new Promise((resolve) => setTimeout(resolve))
        }
        // A message sent in a frame arrives when that frame has been drawn.
        await new Promise((resolve) =>
          requestAnimationFrame(() => {
            const { port1, port2 } = new MessageChannel()
            port1.onmessage = resolve
            port2.postMessage(null)
          }),
        )
        durations.push(performance.now() - startedAt)
        await new Promise((resolve) => setTimeout(resolve, 120))
      }
      return durations.sort((a, b) => a - b)
    },
    { words: SENTENCE.split(' '), heard: HEARD },
  )
  await context.close()
  return times[Math.floor(times.length / 2)]!
}
