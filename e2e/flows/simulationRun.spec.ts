import type { Locator, Page } from '@playwright/test'
import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { courses, learnerRows } from '../screens/courses'
import { openFromOnboarding } from '../screens/onboarding'
import { FIRST_SIMULATION, simulation } from '../screens/simulation'
import { speaking } from '../screens/speaking'

const FILM = /main\.mp4/
const SOUND = /main_audio\.m4a/
const long = { timeout: 30_000 }

// Films take their own time, whatever else the machine has to do.
test.slow()

/** How often scripts touch what stands on screen. A picture that the browser moves by itself needs none of it. */
const countChanges = (part: Locator) =>
  part.evaluate(
    (element) =>
      new Promise<number>((resolve) => {
        let count = 0
        new MutationObserver((records) => {
          count += records.length
        }).observe(element, { attributes: true, childList: true, subtree: true })
        setTimeout(() => resolve(count), 1000)
      }),
  )

const setVisibility = (page: Page, value: 'hidden' | 'visible') =>
  page.evaluate((state) => {
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, value)

test('the film waits for the learner, and the story follows what they say', async ({ page }) => {
  const run = simulation(page)
  await run.hurry()
  await speaking(page).say('wrong')
  await run.open({ sceneId: 'do-min-life-1-friends', segmentRange: { start: 19, end: 24 } })
  await expect(run.sceneCard).toBeVisible(long)
  await expectAccessible(page)
  expect(await countChanges(page.getByTestId('scene-overlay-cta'))).toBe(0)
  await run.passCard()

  await expect(page.getByText('Choose your reply')).toBeVisible(long)
  await run.option(1).click()
  await run.record.click(long)
  await expect(run.verdict).toContainText('Try it again', long)
  await expectAccessible(page)
  await run.next.click()

  // The second turn in a row shows the answer to the first.
  await expect(run.option(1)).toBeVisible(long)
  await expect(run.caption).toContainText('또요?')
  await expectAccessible(page)
  await speaking(page).say('right')
  await run.reply(1, { speaks: true })

  await expect(run.caption).toContainText('우리도 친구 할까요?', long)
  await expect(run.option(1)).toBeVisible(long)
  await speaking(page).say('nothing heard')
  await run.reply(1, { speaks: true })
  await expect(run.sceneCard).toBeVisible(long)
  expect(await run.time(), 'the first reply leads past the other ending').toBeGreaterThan(100)
  await run.passCard()
  await expect(run.screen).toBeHidden(long)
})

test('only the chosen expressions are taught, and each is said after the character', async ({ page }) => {
  const run = simulation(page)
  await speaking(page).say('right')
  await run.open({
    useTeachingSegments: true,
    teachingSourceRange: { start: 0, end: 8 },
    showTeachingStartScreen: true,
  })
  await run.expression(1).click()
  await expectAccessible(page)
  await run.meet.click()
  await run.passCard()

  await expect(run.practice).toContainText('안녕하세요')
  await expect(page.getByTestId('npc-reaction')).toBeVisible(long)
  await expect(run.video).toHaveJSProperty('paused', true)
  await run.speak()
  await expect(run.practice).toContainText('좋아해요')
  await run.skipPractice()
  await expect(run.screen).toBeHidden(long)
})

test('the film stands still behind the question to quit and while the app is hidden', async ({ page }) => {
  const run = simulation(page)
  await run.hurry(0.5)
  await run.open({ skipSceneIntro: true, initialSegmentIndex: 15 })
  await expect(run.video).toHaveJSProperty('paused', false, long)

  for (const [stop, goOn] of [
    [() => run.close.click(), () => run.keepGoing.click()],
    [() => setVisibility(page, 'hidden'), () => setVisibility(page, 'visible')],
  ]) {
    await stop!()
    await expect(run.video).toHaveJSProperty('paused', true)
    const stoppedAt = await run.time()
    await goOn!()
    await expect.poll(() => run.time()).toBeGreaterThan(stoppedAt)
  }
  await run.quit()
  await expect(run.screen).toBeHidden(long)
})

test('a device that stood still takes no place back when it is closed', async ({
  page,
  clock,
  session,
  openDevice,
}) => {
  const place = async () => {
    const address = '/rest/v1/user_content_progress?select=metadata'
    const answer = await page.request.get(address, { headers: headersOf(session!.access_token) })
    return (await answer.json())[0]?.metadata.completedSegments
  }
  const idle = simulation(page)
  await idle.hurry()
  await idle.open({ skipSceneIntro: true, initialSegmentIndex: 19 })
  await expect(idle.option(1)).toBeVisible(long)

  const storageState = await page.context().storageState()
  const { page: otherPage, clock: otherClock } = await openDevice({ storageState })
  await otherClock.forward({ minutes: 5 })
  const other = simulation(otherPage)
  await other.hurry()
  await other.open({ skipSceneIntro: true, initialSegmentIndex: 19 })
  await other.reply(1)
  await expect(other.caption).toContainText('또요?', long)
  await other.quit()
  await expect.poll(place).toBe(20)
  await otherPage.close()

  await clock.forward({ minutes: 10 })
  const sent = page.waitForResponse(/user_content_progress/)
  await idle.quit()
  await (await sent).finished()
  expect(await place()).toBe(20)
})

test('what fails to load says so, and the run goes on with what there is', async ({ page }) => {
  const run = simulation(page)
  const row = /rest\/v1\/video_simulations/
  for (const address of [row, FILM, SOUND])
    await page.route(address, (route) => route.fulfill({ status: 404 }))
  await run.open({ skipSceneIntro: true, suppressReadyLoader: true })
  await expect(run.trouble).toContainText('Failed to load the simulation', long)
  await expect(run.leave).toBeVisible()
  await page.unroute(row)
  await run.retry.click()

  await expect(run.trouble).toContainText('Video file not available', long)
  await page.unroute(FILM)
  await run.retry.click()
  await expect(run.notice).toContainText('The sound is missing', long)
  await expect(run.option(1)).toBeVisible(long)

  await page.unroute(SOUND)
  await run.reply(2)
  await expect(run.notice).toBeHidden(long)
})

test('a reload goes on at the same turn, and a run that a link has opened is left to the list', async ({
  page,
}) => {
  const run = simulation(page)
  await run.hurry()
  await run.open({ skipSceneIntro: true, initialSegmentIndex: 19 })
  await run.reply(1)
  await expect(run.caption).toContainText('또요?', long)
  await expect(run.option(1)).toBeVisible(long)
  const replies = await run.option(1).innerText()

  await page.reload()
  await expect(run.option(1)).toHaveText(replies, { ...long, useInnerText: true })
  await expect(run.caption).toContainText('또요?')
  await run.quit()
  await expect(page.getByTestId('screen-video-simulation-list')).toBeVisible(long)
})

test('back closes the question for the microphone first, and finds the course also after a reload', async ({
  page,
  session,
}) => {
  const [run, course, rows] = [simulation(page), courses(page), learnerRows(page, session!)]
  const back = () => page.evaluate(() => history.back())
  await rows.changeProfile({ korean_level: 'absolute_beginner', motivation: 'kpop' })
  await run.hurry()
  await course.open()
  await course.item(1, FIRST_SIMULATION).click()
  await run.meet.click()
  await run.passCard()
  await run.skipPractice()
  await expect(run.practice).toContainText('네, 있어요', long)

  // The app may be ended while it is hidden.
  await setVisibility(page, 'hidden')
  const stored = () => rows.scene(`${FIRST_SIMULATION}-knock`)
  await expect.poll(stored).toMatchObject({ metadata: { completedSegments: 2 } })
  await page.reload()
  await run.passCard()
  await expect(run.practice).toContainText('네, 있어요', long)

  const question = page.getByTestId('pronunciation-permission-card')
  await run.record.click(long)
  await expect(question).toBeVisible(long)
  await back()
  await expect(question).toBeHidden()
  await expect(run.screen).toContainText('Tap to speak')
  await back()
  await expect(course.list).toBeVisible(long)
})

test.describe('a newcomer', () => {
  test.use({ person: 'midway' })

  test('who quits their first run is not led into it again', async ({ page }) => {
    await openFromOnboarding(page, 'VideoSimulation', { videoId: FIRST_SIMULATION, skipSceneIntro: true })
    await expect(simulation(page).caption).toBeVisible(long)
    await simulation(page).quit()
    await expect(page.getByTestId('screen-onboarding').getByRole('button').first()).toBeVisible(long)
  })
})
