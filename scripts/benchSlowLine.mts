import type { Browser, Page } from '@playwright/test'
import { allScreens, learnerSession, signInLearner } from '../e2e/fixtures'
import { drama, FIRST_DRAMA } from '../e2e/screens/drama'
import { home } from '../e2e/screens/home'

const viewport = { width: 393, height: 852 }
/** A poor mobile line: 1.6 Mbit/s. */
const LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 200_000 }
/** A cheap phone. */
const SLOWER = { rate: 4 }

async function slowDown(page: Page) {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Network.emulateNetworkConditions', LINE)
  await devTools.send('Emulation.setCPUThrottlingRate', SLOWER)
}

/** As a text: the page has none of the helpers that functions are compiled with. */
const timeUntil = (isThere: string, act: string) =>
  `new Promise((resolve, reject) => {
    const startedAt = performance.now()
    const look = () => {
      const ms = performance.now() - startedAt
      if (${isThere}) resolve(ms)
      else if (ms > 60000) reject(new Error('It took more than a minute'))
      else setTimeout(look, 10)
    }
    ${act}
    look()
  })`

async function timePress(page: Page, testId: string, isThere: string) {
  const button = `[data-testid="${testId}"]`
  await page.waitForSelector(`${button}:not([disabled])`, { timeout: 60_000 })
  return page.evaluate<number>(timeUntil(isThere, `document.querySelector('${button}').click()`))
}

async function timeFirstCard(page: Page) {
  await page.goto('/home')
  await home(page).start.filter({ hasText: 'Voca' }).waitFor({ timeout: 60_000 })
  const card = `document.querySelector('[data-testid="btn-letter-pronunciation-skip"]')?.checkVisibility()`
  return timePress(page, 'home-start-button', card)
}

/** Milliseconds, and what they are compared with. */
export type SlowTimes = { own: number; other: number }

/** From "Start" to the first card on a device that is new to the app, and the same once more. */
export async function measureFirstCard(browser: Browser, port: number): Promise<SlowTimes> {
  const baseURL = `http://127.0.0.1:${port}`
  const session = await learnerSession(baseURL)
  const otherDevice = await browser.newPage({ baseURL, viewport })
  await signInLearner(otherDevice, baseURL, session)
  await home(otherDevice).reachFirstWords(session)
  await otherDevice.close()

  const page = await browser.newPage({ baseURL, viewport })
  await signInLearner(page, baseURL, session)
  await slowDown(page)
  const own = await timeFirstCard(page)
  await allScreens(page)
  const other = await timeFirstCard(page)
  await page.close()
  return { own, other }
}

const MOVES = `[...document.querySelectorAll('video')].some((video) => video.currentTime > 0)`

/** From the press on an episode until its film moves, and until the same film does on an empty page. */
export async function measureEpisodeStart(browser: Browser, port: number): Promise<SlowTimes> {
  const baseURL = `http://127.0.0.1:${port}`
  const page = await browser.newPage({ baseURL, viewport })
  await signInLearner(page, baseURL)
  await drama(page).knowHints()
  await page.goto(`/story/drama/${FIRST_DRAMA}`)
  await allScreens(page)
  await slowDown(page)
  const own = await timePress(page, 'drama-detail-sticky-play', MOVES)
  const film = await page.evaluate<string>(
    `[...document.querySelectorAll('video')].find((video) => video.currentTime > 0).currentSrc`,
  )
  await page.close()

  const empty = await browser.newPage({ baseURL, viewport })
  await empty.goto('/backend/health')
  await slowDown(empty)
  const other = await empty.evaluate<number>(
    timeUntil(
      MOVES,
      `document.body.innerHTML = '<video muted autoplay src="${film}" style="width: 100%"></video>'`,
    ),
  )
  await empty.close()
  return { own, other }
}
