import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { kill } from '../kill'
import { summary } from '../screens/afterScene'
import { calls } from '../screens/calls'
import { cardLessonContent, cardLessons } from '../screens/cardLessons'
import { cards } from '../screens/cards'
import { drama, FIRST_DRAMA, FIRST_EPISODE } from '../screens/drama'
import { me, review, reviewRows, seededWords } from '../screens/review'
import { FIRST_SIMULATION, simulation } from '../screens/simulation'
import { speaking } from '../screens/speaking'
import { streak } from '../screens/streak'

/** The moment at which something ends, and what the database holds of it although the app was killed there. */
type Ending = {
  play: (page: Page) => Promise<void>
  stored: [address: string, rows: object[]]
}

const pets = cardLessonContent.find(({ id }) => id === 'lesson-pets')!
const KNOCK = `${FIRST_SIMULATION}-knock`

/** The last turn of the first episode's whole conversation. */
async function playEpisode(page: Page) {
  const run = simulation(page)
  await run.hurry()
  await run.open({
    source: 'course',
    sourceCourseId: FIRST_SIMULATION,
    sourceCourseItemId: FIRST_SIMULATION,
    sourceCourseItemDomainType: 'episode_conversation',
    initialSegmentIndex: 21,
    skipSceneIntro: true,
  })
  await run.reply()
  await expect(run.sceneCard).toBeVisible({ timeout: 30_000 })
}

const episode: Ending['stored'] = [
  'user_content_progress?select=content_id,status',
  [{ content_id: FIRST_SIMULATION, status: 'completed' }],
]

const endings: Record<string, Ending> = {
  'the closing card of an episode': { play: playEpisode, stored: episode },
  'the question after the closing card': {
    async play(page) {
      await playEpisode(page)
      // A touch in the card's first moment doesn't count.
      await expect(async () => {
        await simulation(page).sceneCard.click({ timeout: 1000 })
        await expect(page.getByText('What could be better?')).toBeVisible({ timeout: 1000 })
      }).toPass({ timeout: 30_000 })
    },
    stored: episode,
  },
  'the summary of a scene': {
    async play(page) {
      const run = simulation(page)
      await run.hurry()
      await run.open({
        source: 'course',
        sourceCourseId: FIRST_SIMULATION,
        sourceCourseItemId: KNOCK,
        sourceCourseItemDomainType: 'scene',
        sceneId: KNOCK,
        sessionEntryKind: 'scene_conversation',
        preLessonData: { lessonId: KNOCK, lessonNumber: 1, preloadedLessonData: { id: KNOCK, data: [] } },
        segmentRange: { start: 21, end: 21 },
        newSegmentStart: 21,
        skipSceneIntro: true,
      })
      await run.reply()
      await expect(summary(page).screen.or(streak(page).celebration)).toBeVisible({ timeout: 30_000 })
    },
    stored: ['user_content_progress?select=scene_id,status', [{ scene_id: KNOCK, status: 'completed' }]],
  },
  'the question after a story': {
    async play(page) {
      const player = drama(page)
      await player.hurry()
      await page.goto(`/story/drama/${FIRST_DRAMA}/episode/${FIRST_EPISODE}`)
      await player.playUntil(player.survey)
    },
    stored: ['user_drama_episode_progress?select=episode_id', [{ episode_id: FIRST_EPISODE }]],
  },
  'the verdict on the last card': {
    async play(page) {
      await page.route(/rest\/v1\/lessons\?.*id=eq/, async (route) => {
        const response = await route.fetch()
        await route.fulfill({ response, json: { ...(await response.json()), data: [pets.data[0]] } })
      })
      await cardLessons(page).open()
      await cardLessons(page).start(pets.id)
      await cards(page).answer(pets.data[0]!)
    },
    stored: [
      'user_content_progress?select=content_id,status',
      [{ content_id: pets.id, status: 'completed' }],
    ],
  },
  'the report of a call': {
    async play(page) {
      const call = calls(page)
      await call.openRoom()
      await speaking(page).say('right')
      await call.callButton.click()
      await call.accept.click()
      await call.skipToEnd()
    },
    stored: ['rpc/get_call_practice_state', [{ completed_today: true }]],
  },
}

for (const [moment, { play, stored }] of Object.entries(endings)) {
  test(`an app that is killed at ${moment} has lost nothing`, async ({ page, session }) => {
    test.slow()
    const context = page.context()
    const ask = async (address: string, data?: object) => {
      const headers = headersOf(session!.access_token)
      const url = `/rest/v1/${address}`
      return (
        await (data ? context.request.post(url, { headers, data }) : context.request.get(url, { headers }))
      ).json()
    }
    // Nothing leaves the device before the app is gone.
    await page.route(/\/rpc\/(record_|mark_drama|find_content|complete_call)/, (route) =>
      route.abort('connectionfailed'),
    )
    await play(page)
    await kill(page)
    const [address, rows] = stored
    const call = address.startsWith('rpc')
      ? { p_session_id: 'do-min-audition', p_timezone: 'Asia/Seoul' }
      : undefined
    expect(await ask('user_daily_activities')).toEqual([])

    const later = await context.newPage()
    await later.goto('/home')
    await expect.poll(() => ask(address, call)).toMatchObject(rows)
    await expect.poll(() => ask('user_daily_activities?select=lesson_count')).toEqual([{ lesson_count: 1 }])
    await expect(streak(later).badge).toHaveText('1')
  })
}

test('an episode that is loaded again at its closing card counts once', async ({ page, session }) => {
  test.slow()
  const headers = headersOf(session!.access_token)
  const days = async () =>
    (await page.request.get('/rest/v1/user_daily_activities?select=lesson_count', { headers })).json()
  await playEpisode(page)
  await expect.poll(days).toEqual([{ lesson_count: 1 }])
  // By the second time, what the first one has sent is there.
  for (const _ of ['once', 'twice']) {
    await page.reload()
    await expect(simulation(page).sceneCard).toContainText('Tap anywhere to continue', { timeout: 30_000 })
  }
  expect(await days()).toEqual([{ lesson_count: 1 }])
})

test('a review that is killed at its last word counts', async ({ page, session }) => {
  const rows = reviewRows(page, session!)
  await rows.add([[seededWords.find(({ media_type }) => media_type === 'word')!, 0]])
  await speaking(page).say('missing')
  await page.goto('/me')
  await me(page).start.click()
  await page.route(/\/rpc\/(record_|advance_)/, (route) => route.abort('connectionfailed'))
  await review(page).skip(1, 1)
  await expect(me(page).card).toBeVisible()
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  await page.reload()
  await expect.poll(rows.stages).toEqual([1])
  await expect(page.getByTestId('streak-card')).toHaveAccessibleName(/^1 /)
})
