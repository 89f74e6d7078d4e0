import type { Browser, Page } from '@playwright/test'
import { signInLearner } from '../e2e/fixtures'
import { FIRST_SIMULATION, simulation } from '../e2e/screens/simulation'

const viewport = { width: 393, height: 852 }

/**
 * As a text: the page has none of the helpers that functions are compiled with. `timeStart(video, act)` does what
 * starts a film and answers with the place where the film stood, the place where it began, and the time until it
 * showed a frame behind that one.
 */
const PROBE = `
  const { play } = HTMLMediaElement.prototype
  const started = new Map()
  HTMLMediaElement.prototype.play = function () {
    if (this.paused) started.set(this, this.currentTime)
    return play.call(this)
  }
  window.timeStart = (video, act) => new Promise((resolve) => {
    const stood = video.currentTime
    const since = performance.now()
    started.clear()
    const watch = (now, frame) => {
      const began = started.get(video)
      if (began === undefined || frame.mediaTime <= began || frame.mediaTime > began + 1) {
        return video.requestVideoFrameCallback(watch)
      }
      const ms = frame.presentationTime - since
      setTimeout(() => {
        const sound = [...started.keys()].find((media) => media !== video && !media.paused)
        const gapMs = sound ? Math.abs(video.currentTime - sound.currentTime) * 1000 : null
        resolve({ stood, began, ms, gapMs })
      }, since + 1000 - performance.now())
    }
    video.requestVideoFrameCallback(watch)
    act()
  })`

type Start = { stood: number; began: number; ms: number; gapMs: number | null }

const pressAndTime = (page: Page, testId: string) =>
  page.evaluate<Start>(`timeStart(
    document.querySelector('[data-testid="video-view"] video'),
    () => document.querySelector('[data-testid="${testId}"]').click(),
  )`)

/** The same moves on a page that holds nothing but the film. */
async function timeBareStarts(page: Page, src: string, starts: Start[]) {
  await page.goto('/backend/health')
  await page.evaluate(`new Promise((resolve) => {
    document.body.innerHTML = '<video muted style="position: fixed; inset: 0; width: 100%; height: 100%; object-fit: cover">'
    Object.assign(document.querySelector('video'), { preload: 'auto', oncanplaythrough: resolve, src: '${src}' })
  })`)
  const times: number[] = []
  for (const { stood, began } of starts) {
    const start = await page.evaluate<Start>(`(async () => {
      const video = document.querySelector('video')
      const seek = (to) => new Promise((onseeked) => Object.assign(video, { onseeked, currentTime: to }))
      video.pause()
      await seek(${stood})
      await new Promise((resolve) => setTimeout(resolve, 500))
      return timeStart(video, async () => {
        if (${stood !== began}) await seek(${began})
        video.play()
      })
    })()`)
    times.push(start.ms)
  }
  return times
}

/**
 * Plays a conversation, and times each start that a press gives: a line once more, and the next line after a
 * reply. `own` and `bare` are milliseconds from the press to the first moving frame; `gaps` is how far sound and
 * picture are apart one second after it.
 */
export async function measureFilmStarts(browser: Browser, port: number, turns = 4) {
  const baseURL = `http://127.0.0.1:${port}`
  const context = await browser.newContext({ baseURL, viewport })
  await context.addInitScript(PROBE)
  const page = await context.newPage()
  const run = simulation(page)
  await signInLearner(page, baseURL)
  await page.goto(`/library/video-simulation?videoId=${FIRST_SIMULATION}`)
  await run.passCard()

  const starts: Start[] = []
  const standsStill = async () => {
    await run.option(1).waitFor()
    await page.waitForFunction(`document.querySelector('[data-testid="video-view"] video').paused`)
  }
  for (let turn = 0; turn < turns; turn += 1) {
    await standsStill()
    if (await run.replay.isVisible()) {
      starts.push(await pressAndTime(page, 'btn-simulation-replay'))
      await standsStill()
    }
    await run.option(2).click()
    await run.record.click({ trial: true })
    starts.push(await pressAndTime(page, 'btn-simulation-pronunciation-skip'))
  }
  const src = await run.video.evaluate((video: HTMLVideoElement) => video.currentSrc)
  const bare = await timeBareStarts(page, src, starts)
  await context.close()
  return { own: starts.map(({ ms }) => ms), bare, gaps: starts.map(({ gapMs }) => gapMs ?? Infinity) }
}
