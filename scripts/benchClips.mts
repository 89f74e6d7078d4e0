import type { Browser } from '@playwright/test'
import { signInLearner } from '../e2e/fixtures'
import { centerOf, clips } from '../e2e/screens/clips'

/** How long a finger rests on the glass in a brisk tap. */
const TAP_MS = 60
/** The feed is finite: the swipes go this far into it and back. */
const LAP = 40

/**
 * As a text: the page has none of the helpers that functions are compiled with. Answers with the time from the
 * next lifted finger until the clip's clock runs, less what it has run by then.
 */
const TIME_NEXT_TAP = `void (window.tapTime = new Promise((resolve) => {
  const video = document.querySelector('[data-testid="clip-current"] video')
  addEventListener('touchend', ({ timeStamp }) => {
    const from = video.currentTime
    const timer = setInterval(() => {
      const played = (video.currentTime - from) * 1000
      if (video.paused || video.seeking || played < 100) return
      clearInterval(timer)
      resolve(performance.now() - timeStamp - played)
    }, 2)
  }, { once: true, capture: true })
}))`

/** `wordMs`: from tapping a word to its sound. `early` and `late`: what the page holds after 5 and 200 swipes. */
export async function measureClips(browser: Browser, port: number, taps = 5) {
  const baseURL = `http://127.0.0.1:${port}`
  const context = await browser.newContext({ baseURL, viewport: { width: 393, height: 852 }, hasTouch: true })
  const page = await context.newPage()
  const feed = clips(page)
  await signInLearner(page, baseURL)
  await feed.skipGuide()
  /** A browser wants a touch first; the clip starts when its speed has been chosen. */
  const allowSound = async () => {
    await page.getByTestId('btn-clip-speed').click()
    await page.getByTestId('clip-speed-1').click()
    await feed.playing()
    await page.getByTestId('touch-shield').waitFor({ state: 'detached' })
  }

  await page.goto('/explore?videoId=iced-coffee')
  await allowSound()
  await feed.standAt(4.6, '아이스')
  const devTools = await context.newCDPSession(page)
  const wordMs: number[] = []
  for (let tap = 0; tap < taps; tap += 1) {
    const touchPoints = [await centerOf(feed.words.nth(tap % 3))]
    await page.evaluate(TIME_NEXT_TAP)
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints })
    await page.waitForTimeout(TAP_MS)
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    wordMs.push(await page.evaluate<number>('tapTime'))
    await feed.silent()
  }

  await page.goto('/explore')
  await allowSound()
  /** Words come and go with the line, so they are left out. Players are counted on the heap, shown or not. */
  const count = async () => {
    await feed.playing()
    await page.waitForFunction(
      `[...document.querySelectorAll('video')].every((video) => video.readyState > 1)`,
    )
    await page.waitForTimeout(500)
    const { result } = await devTools.send('Runtime.evaluate', { expression: 'HTMLVideoElement.prototype' })
    const { objects } = await devTools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! })
    const players = await devTools.send('Runtime.callFunctionOn', {
      objectId: objects.objectId,
      functionDeclaration: `function () { return this.filter((video) => video.hasAttribute('src')).length }`,
    })
    await devTools.send('Runtime.releaseObject', { objectId: objects.objectId! })
    const elements = await page.locator('body *:not(script, [data-testid="clip-subtitles"] *)').count()
    return { players: Number(players.result.value), elements }
  }
  for (let swipe = 0; swipe < 5; swipe += 1) await feed.swipe('next')
  const early = await count()
  for (let swipe = 0; swipe < 195; swipe += 1)
    await feed.swipe(Math.floor(swipe / LAP) % 2 ? 'previous' : 'next')
  const late = await count()
  await context.close()
  return { wordMs, early, late }
}
