/*
 * Measures how long the app takes to jump to a chosen scene, how long the same seek takes in a
 * bare video element, and how far the film overran the learner's line. The intercepted runtime
 * response supplies both target times and is changed on its way to the app. The app goes first,
 * because the bare run reuses the film address and position read at the decision. One timer in the
 * page serves both jumps, so the two figures can be compared.
 */
import { type Browser, expect } from '@playwright/test'
import { signInLearner } from '../e2e/fixtures'
import { drama, FIRST_DRAMA, FIRST_EPISODE } from '../e2e/screens/drama'

/** What the measurement reads of a runtime. */
type Runtime = {
  episodes: {
    episodeId: string
    rootSegmentKey: string
    segmentTimeline: { segmentKey: string; startMs: number }[]
  }[]
  segments: {
    segmentKey: string
    userTurns: { pauseMs: number }[]
    decisions: { choices: { requiresPractice?: boolean; route: { targetSegmentKey?: string } }[] }[]
  }[]
}

/** Milliseconds. */
export type EpisodeTimes = {
  /** From a choice to the first frame of its scene, and the same jump in a bare video element. */
  jump: number
  bareJump: number
  /** How far the picture ran past the start of the learner's line. */
  overrun: number
}

/** As a text: the page has none of the helpers that functions are compiled with. */
const TIME_JUMP = `window.timeJump = (video, seconds, jump) => new Promise((resolve) => {
  const look = (_, frame) => frame.mediaTime >= seconds - 0.05
    ? resolve(frame.presentationTime - startedAt)
    : video.requestVideoFrameCallback(look)
  video.requestVideoFrameCallback(look)
  const startedAt = performance.now()
  jump()
})`
/**
 * Set on `window` by TIME_JUMP. The target has to lie ahead of the picture: for 30 s, the first
 * new frame at 29.95 or later ends the count.
 */
declare const timeJump: (video: HTMLVideoElement, seconds: number, jump: () => void) => Promise<number>

/** Plays the first episode to its first decision, whose last choice is taken without a practice. */
export async function measureEpisode(browser: Browser, port: number): Promise<EpisodeTimes> {
  const baseURL = `http://127.0.0.1:${port}`
  const context = await browser.newContext({ baseURL, viewport: { width: 393, height: 852 } })
  const page = await context.newPage()
  const player = drama(page)
  await signInLearner(page, baseURL)
  await player.knowHints()
  // Runs in each document loaded from here on, so the bare page has `timeJump` too.
  await page.addInitScript(TIME_JUMP)

  // In seconds of the film. Stays zero until the route below answers, so the route must be set
  // before the page opens.
  let places = { line: 0, scene: 0 }
  await page.route('**/rpc/get_published_drama_runtime_for_episode', async (route) => {
    const runtime: Runtime = await (await route.fetch()).json()
    const { rootSegmentKey, segmentTimeline } = runtime.episodes.find(
      (one) => one.episodeId === FIRST_EPISODE,
    )!
    const startOf = (key?: string) => segmentTimeline.find((entry) => entry.segmentKey === key)!.startMs
    const root = runtime.segments.find(({ segmentKey }) => segmentKey === rootSegmentKey)!
    const choice = root.decisions[0]!.choices.at(-1)!
    choice.requiresPractice = false
    // `pauseMs` counts from the start of its segment: a root at 12000 with a pause at 3500 puts
    // the line at 15.5.
    places = {
      line: (startOf(rootSegmentKey) + root.userTurns[0]!.pauseMs) / 1000,
      scene: startOf(choice.route.targetSegmentKey) / 1000,
    }
    await route.fulfill({ json: runtime })
  })
  await page.goto(`/story/drama/${FIRST_DRAMA}/episode/${FIRST_EPISODE}`)
  const place = () =>
    player.video.evaluate((video: HTMLVideoElement) => ({ at: video.currentTime, src: video.src }))

  await player.playUntil(player.practice)
  const overrun = ((await place()).at - places.line) * 1000
  await player.playUntil(player.choices.last())
  await page.waitForTimeout(800)
  const decision = await place()
  const card = await player.choices.last().elementHandle()
  // The click happens inside the page, after the clock starts, so no round trip to the browser is
  // counted.
  const jump = await player.video.evaluate(
    (video: HTMLVideoElement, given) =>
      timeJump(video, given.scene, () => (given.card as HTMLElement).click()),
    { scene: places.scene, card },
  )

  await page.goto('/backend/health')
  await page.setContent(
    '<body style="margin:0"><video style="width:100vw;height:100vh;object-fit:cover"></video>',
  )
  const bare = page.locator('video')
  await bare.evaluate(
    (video: HTMLVideoElement, src) => Object.assign(video, { src, muted: true }).play(),
    decision.src,
  )
  // The bare film plays up to the decision instead of seeking there: for a decision at 20 s it is
  // paused once past 19.9.
  await expect
    .poll(() => bare.evaluate((video: HTMLVideoElement) => video.currentTime), {
      intervals: [50],
      timeout: 60_000,
    })
    .toBeGreaterThan(decision.at - 0.1)
  await bare.evaluate((video: HTMLVideoElement) => video.pause())
  await page.waitForTimeout(800)
  const bareJump = await bare.evaluate(
    (video: HTMLVideoElement, scene) =>
      timeJump(video, scene, () => {
        video.currentTime = scene
      }),
    places.scene,
  )
  await context.close()
  return { jump, bareJump, overrun }
}
