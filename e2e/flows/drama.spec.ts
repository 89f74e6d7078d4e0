import type { Page } from '@playwright/test'
import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { drama, FIRST_DRAMA, FIRST_EPISODE, SIGNED_DRAMA } from '../screens/drama'
import { home } from '../screens/home'
import { lesson } from '../screens/lesson'
import { speaking } from '../screens/speaking'
import { streak } from '../screens/streak'

const STORY_EPISODE = `/story/drama/${FIRST_DRAMA}/episode/${FIRST_EPISODE}`

const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate(
    (value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    },
    isHidden ? 'hidden' : 'visible',
  )

// Films take their time.
test.beforeEach(() => test.slow())

test('from the story tab through an episode to its flash cards, and back to its drama', async ({ page }) => {
  const player = drama(page)
  await player.hurry()
  await page.goto('/story')
  await expect(player.hero).toBeVisible()
  await expectAccessible(page)
  await player.hero.click()
  await expect(player.progress).toHaveText('0% · 0/4')
  await expectAccessible(page)
  await player.chat.click()
  await expect(page.getByText('Finish Ep1 first')).toBeVisible()
  await player.upNext.click()

  await player.playUntil(streak(page).leave, 'last')
  await streak(page).leave.click()
  await expect(player.summary).toBeVisible()
  expect(await player.completed()).toEqual({ [FIRST_EPISODE]: 'next_episode_id' })

  await player.mainButton.dblclick({ delay: 40 })
  await expect(page.getByTestId('screen-lesson-content')).toHaveCount(1)
  await page.getByTestId('lesson-close-button').click()
  await page.getByTestId('btn-simulation-close-quit').click()
  await expect(player.progress).toHaveText('25% · 1/4')
  await expect(player.upNext).toContainText('EP 02')
  await expect(player.chat).toHaveText('1')
  await expect(player.episode('seoul-first-night-3')).toHaveAccessibleName(/, Locked$/)

  await player.episode(FIRST_EPISODE).click()
  await page.getByTestId('completed-episode-watch-again').click()
  await player.practice.waitFor()
})

test('an episode that the backend has not heard of yet is finished on its page, and opens the next', async ({
  page,
}) => {
  const player = drama(page)
  await player.knowHints()
  await player.hurry()
  await page.goto(`/story/drama/${FIRST_DRAMA}`)
  await expect(player.progress).toHaveText('0% · 0/4')
  await page.route(/rpc\/(mark_drama|record_ending|list_available)/, (route) =>
    route.abort('connectionfailed'),
  )
  await player.upNext.click()
  await player.playUntil(streak(page).leave.or(player.summary).first())
  if (await streak(page).leave.isVisible()) await streak(page).goOn()
  await page.getByTestId('btn-drama-completion-close').click()
  await expect(player.progress).toHaveText('25% · 1/4')
  await expect(player.upNext).toContainText('EP 02')
  await player.upNext.click()
  await expect(player.video).toBeVisible({ timeout: 30_000 })
})

test('flash cards that were left go on with the same card, from the home path and from their drama', async ({
  page,
}) => {
  const player = drama(page)
  const cards = lesson(page)
  const path = home(page)
  await page.goto(`/story/drama/${FIRST_DRAMA}`)
  await player.completeYesterday(FIRST_EPISODE)
  await path.open()
  await path.chooseLevel(1)
  const openFromPath = async () => {
    await path.node('flash_card_1').click()
    await path.startSelected.click()
    await expect(cards.screen).toBeVisible()
  }
  const leave = async () => {
    await cards.close.click()
    await page.getByTestId('btn-simulation-close-quit').click()
    // The browser's own steps back go with it: they would end a visit that begins sooner.
    await expect(page).toHaveURL(/\/home$/)
  }

  await openFromPath()
  const place = cards.screen.getByRole('progressbar')
  const first = await place.getAttribute('aria-valuenow')
  await expect(async () => {
    await cards.takeTurn()
    await expect(place).not.toHaveAttribute('aria-valuenow', first!, { timeout: 20 })
  }).toPass({ intervals: [0] })
  const second = (await place.getAttribute('aria-valuenow'))!
  const choices = await cards.screen.getByRole('radio').allTextContents()
  await leave()
  await openFromPath()
  await expect(place).toHaveAttribute('aria-valuenow', second)
  await leave()

  await page.goto(`/story/drama/${FIRST_DRAMA}`)
  await player.episode(FIRST_EPISODE).click()
  await page.getByTestId('completed-episode-flash-cards').click()
  await expect(place).toHaveAttribute('aria-valuenow', second)
  await expect(cards.screen.getByRole('radio')).toHaveText(choices)
})

test('study mode holds each line for its notes and replays; the learner’s line is spoken', async ({
  page,
}) => {
  const player = drama(page)
  await speaking(page).say('right')
  await player.hurry(0.5)
  await page.goto(STORY_EPISODE)
  await player.studyCoach.waitFor()
  await expect(player.studyCoach).toBeFocused()
  await player.studyMode.click()
  await player.hold.waitFor()
  await expect(player.meaning).toHaveText('Hello!')
  await expectAccessible(page)

  const notes = page.getByTestId('drama-line-notes-sheet')
  await page.getByTestId('drama-karaoke-notes-button').click()
  await expect(notes).toContainText('an-nyeong-ha-se-yo')
  await page.getByTestId('drama-line-notes-tab-grammar').click()
  await expectAccessible(page)
  await page.getByTestId('drama-line-notes-close').click()
  await player.exit.click()
  await page.getByTestId('btn-simulation-close-keep-going').click()
  await player.hold.click({ trial: true })
  expect(await player.isPlaying()).toBe(false)

  await player.hold.click()
  await player.slowCoach.click({ position: { x: 20, y: 20 } })
  await page.getByTestId('drama-player-settings-button').click()
  await page.getByTestId('playback-settings-roman').click()
  await page.keyboard.press('Escape')
  await player.record.click()
  await player.hold.waitFor()
  await expect(player.meaning).toHaveText('Are you all right?')
  await page.getByTestId('drama-karaoke-notes-button').click()
  await expect(notes).toContainText('Are you all right?')
  await expect(notes).not.toContainText('gwaen-cha-na-yo')
  await page.getByTestId('drama-line-notes-close').click()
  await player.hold.click()
  await expect(player.choices).toHaveText(["Yes, I'm fine.", 'Please help me.'])
  await expect(player.meaning).toHaveText('Are you all right?')
})

test('on a low screen the practice leaves the face free; without a microphone it goes on', async ({
  page,
}) => {
  const player = drama(page)
  const refusal = page.getByTestId('pronunciation-permission-card')
  await page.setViewportSize({ width: 360, height: 640 })
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('', 'NotAllowedError'))
  })
  await player.knowHints()
  await player.hurry()
  await page.goto(STORY_EPISODE)
  await player.cantSpeak.waitFor()
  const card = page.getByTestId('simulation-pronunciation-card')
  expect((await card.boundingBox())!.y).toBeGreaterThan(275)
  await page.setViewportSize({ width: 740, height: 360 })
  const controls = (await player.studyMode.boundingBox())!
  await expect.poll(async () => (await card.boundingBox())!.y).toBeGreaterThan(controls.y + controls.height)
  await page.setViewportSize({ width: 360, height: 640 })

  await expect(async () => {
    if (!(await refusal.isVisible())) await player.record.click({ timeout: 1000 })
    await expect(refusal).toBeVisible({ timeout: 3000 })
  }).toPass()
  await page.keyboard.press('Escape')
  await expect(refusal).toBeHidden()
  await player.cantSpeak.click()
  await expect(player.choices).toHaveCount(2)
})

test('on a low screen the longest question with three replies leaves the mouth free', async ({ page }) => {
  const player = drama(page)
  await page.setViewportSize({ width: 360, height: 640 })
  await player.knowHints()
  await player.hurry()
  await page.goto('/library/drama/debut-night/episode/debut-night-1?locale=de')
  await player.playUntil(player.choices.nth(2))
  await expect.poll(async () => (await player.caption.boundingBox())!.y).toBeGreaterThan(255)
})

test.describe('on the narrowest phone in German', () => {
  test.use({ locale: 'de', viewport: { width: 320, height: 568 } })

  test('the way past a failed attempt stands beside the microphone', async ({ page }) => {
    const player = drama(page)
    await speaking(page).say('wrong')
    await player.knowHints()
    await player.hurry()
    await page.goto(STORY_EPISODE)
    await speaking(page).speak(player.record, player.skipAttempt)
    const microphone = (await player.record.boundingBox())!
    expect((await player.skipAttempt.boundingBox())!.x).toBeGreaterThan(microphone.x + microphone.width)
  })
})

test('an episode waits while the app is hidden, and the play button says so', async ({ page }) => {
  const player = drama(page)
  await player.knowHints()
  await player.hurry(0.1)
  await page.goto(`/library/drama/${FIRST_DRAMA}`)
  await player.surface.waitFor()
  await expect.poll(() => player.isPlaying()).toBe(true)
  await setHidden(page, true)
  await setHidden(page, false)
  await expect(player.play).toBeVisible()
  expect(await player.isPlaying()).toBe(false)
  await player.play.click()
  await expect.poll(() => player.isPlaying()).toBe(true)
})

test('signed videos play scene by scene, also when an address has expired', async ({ page, network }) => {
  const player = drama(page)
  await player.hurry()
  await network.failEach(1, /\.m3u8/, { status: 403, json: {} })
  await page.goto(`/library/drama/${SIGNED_DRAMA}/episode/${SIGNED_DRAMA}-1`)
  await player.playUntil(streak(page).leave)
  expect(await player.completed()).toEqual({ [`${SIGNED_DRAMA}-1`]: 'next_episode_id' })
})

test('when the next episode is still to come, the story tab’s first screen follows, and not twice', async ({
  page,
}) => {
  const player = drama(page)
  await player.hurry()
  await player.holdBack(`${SIGNED_DRAMA}-3`)
  await page.goto('/story')
  await expect(player.hero).toBeVisible()
  await player.completeYesterday(`${SIGNED_DRAMA}-1`)
  await player.card(SIGNED_DRAMA).click()
  await expect(player.upNext).toContainText('EP 02')
  await player.upNext.click()
  await player.playUntil(streak(page).leave)
  await streak(page).leave.click()
  await expect(player.hero).toBeVisible()
  await expect(page.getByTestId('screen-story')).toHaveCount(1)
  await expect(page.getByTestId('screen-drama-detail')).toHaveCount(0)
})

test('what can’t be loaded says so, and has a way back and a way on', async ({ page, network }) => {
  const player = drama(page)
  await player.knowHints()
  await network.failEach(1, /get_published_drama_runtime/, { status: 500, json: {} })
  await home(page).open()
  await home(page).chooseLevel(1)
  await home(page).start.click()
  await expect(page.getByTestId('drama-route-error')).toBeVisible()
  await player.back.click()

  await page.route(/\.m3u8/, (route) => route.fulfill({ status: 404 }))
  await home(page).start.click()
  await expect(page.getByTestId('drama-player-error')).toBeVisible()
  await page.unroute(/\.m3u8/)
  await player.retry.click()
  await player.practice.waitFor()

  await page.goto(`/story/drama/${FIRST_DRAMA}/episode/no-such-episode`)
  await expect(page.getByTestId('drama-route-error')).toContainText("This episode can't be played")
  await player.back.click()
  await expect(player.hero).toBeVisible()
  expect(await player.completed()).toEqual({})
})

test('a completion that the backend doesn’t answer locks nobody in and is not lost', async ({ page }) => {
  const player = drama(page)
  await player.hurry()
  await page.route(/mark_drama_episode_completed|record_ending/, () => {})
  await home(page).open()
  await home(page).chooseLevel(1)
  await home(page).start.click()
  // The device knows what it did today.
  await player.playUntil(streak(page).leave)
  await streak(page).leave.click()
  await expect(home(page).node('story_1')).toContainText('Clear')
  await expect(page.locator('video')).toHaveCount(0)

  await page.unroute(/mark_drama_episode_completed|record_ending/)
  await page.reload()
  await expect.poll(() => player.completed()).toEqual({ [FIRST_EPISODE]: 'next_episode_id' })
})

test('the microphone waits for no sample that doesn’t come, and listens no longer than its ring', async ({
  page,
}) => {
  const player = drama(page)
  const verdict = page.getByTestId('simulation-pronunciation-result')
  await player.knowHints()
  await player.hurry()
  await speaking(page).say('endless')
  await page.route(/audio-files\/dramas\//, () => {})
  await page.goto(STORY_EPISODE)
  await player.playUntil(player.practice)
  await expect(page.getByText('Tap to speak')).toBeVisible({ timeout: 8000 })

  await player.record.click()
  await expect(verdict).toContainText('Try it again', { timeout: 25_000 })
  // Once for a new try, once to speak, and once to stop.
  await player.record.click()
  await player.record.click()
  await expect(player.record).toHaveAccessibleName('Stop recording')
  await page.waitForTimeout(1500)
  await player.record.click()
  await expect(verdict).toContainText('Try it again', { timeout: 5000 })
})

for (const locale of ['de', 'es', 'ja'])
  test.describe(`on a small phone in "${locale}"`, () => {
    test.use({ locale, viewport: { width: 375, height: 667 } })

    test('the verdict on what was said stands in one line with its score', async ({ page }) => {
      const player = drama(page)
      const texts = page.getByTestId('simulation-pronunciation-result').getByText(/\p{L}/u)
      await speaking(page).say('wrong')
      await player.knowHints()
      await player.hurry()
      await page.goto(STORY_EPISODE)
      await player.record.click()
      await expect(texts).toHaveCount(2)
      const lines = await texts.evaluateAll((all) => all.map(({ clientHeight }) => clientHeight < 30))
      expect(lines).toEqual([true, true])
    })
  })
