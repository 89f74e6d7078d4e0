import { expectAccessible } from '../accessibility'
import { expect, newEmail, test } from '../fixtures'
import { courses, learnerRows } from '../screens/courses'
import { home } from '../screens/home'
import { lesson } from '../screens/lesson'
import { firstLessonDone, signupGate } from '../screens/signupGate'
import { simulation } from '../screens/simulation'

const COURSE = 'do-min-life-1'
const [KNOCK, TREAT] = [`${COURSE}-knock`, `${COURSE}-treat`]
const conversationDone = { status: 'completed', metadata: { completedSegments: 9, totalSegments: 9 } }

// Films play in real time.
test.slow()

test.describe('a learner', () => {
  test.beforeEach(({ page, session }) =>
    learnerRows(page, session!).changeProfile({ korean_level: 'absolute_beginner', motivation: 'kpop' }),
  )

  test('goes on in a teaching and in a conversation where they left them', async ({ page, session }) => {
    const [course, run] = [courses(page), simulation(page)]
    const rows = learnerRows(page, session!)
    await rows.addScene(KNOCK, {
      status: 'in_progress',
      metadata: { completedSegments: 3, totalSegments: 3, teachingInProgress: true },
    })
    await run.hurry()
    await course.open()
    await course.item(1, COURSE).click()
    await run.meet.click()
    await expect(run.practice).toContainText('Yes, I like them.', { timeout: 30_000 })
    await run.skipPractice()
    await page.getByTestId('btn-teaching-completion-back').click()

    await course.item(1, COURSE).click()
    await expect(course.section('flashcards')).toBeDisabled()
    await course.section('conversation').click()
    await run.passCard()
    await run.reply(1)
    await expect(run.option(1)).toContainText('Yes, there is.', { timeout: 30_000 })
    await run.quit()

    await course.item(1, COURSE).click()
    await expect(course.section('teaching')).toContainText('Done')
    await expect(course.section('conversation')).toContainText('Resume')
    expect((await rows.scene(KNOCK))?.metadata).toMatchObject({ teachingCompleted: true, totalSegments: 9 })
  })

  test('leaves the cards of a scene and goes on at the same card, with the list where it was', async ({
    page,
    session,
  }) => {
    const [course, cards] = [courses(page), lesson(page)]
    const rows = learnerRows(page, session!)
    await rows.addScene(KNOCK, conversationDone)
    await page.setViewportSize({ width: 360, height: 640 })
    await page.goto('/home')
    await page.getByTestId('home-roleplay-nudge').first().click()
    await expect(course.item(2, COURSE)).toContainText('Start Lesson', { timeout: 30_000 })
    await expect(course.item(3, COURSE)).toBeDisabled()
    await expectAccessible(page)

    await course.list.evaluate((list) => {
      list.scrollTop = 40
    })
    await course.item(1, COURSE).click()
    await expect(course.section('conversation')).toContainText('Done')
    await course.section('flashcards').click()
    await expect(async () => {
      await cards.takeTurn()
      expect((await rows.scene(KNOCK))?.metadata.problemIndex).toBeGreaterThan(0)
    }).toPass({ intervals: [100] })
    await cards.close.click()
    const progress = page
      .getByTestId('screen-lesson-content')
      .getByRole('progressbar', { includeHidden: true })
    await expect(page.getByTestId('btn-simulation-close-quit')).toBeVisible()
    const reached = await progress.getAttribute('aria-valuenow')
    await page.getByTestId('btn-simulation-close-quit').click()

    await expect(page).toHaveURL(/library\/tabs\/roleplay/)
    await expect.poll(() => course.list.evaluate((list) => list.scrollTop)).toBe(40)
    await course.item(1, COURSE).click()
    await expect(course.section('flashcards')).toContainText('Resume')
    await course.section('flashcards').click()
    await expect(progress).toHaveAttribute('aria-valuenow', reached!)
  })

  test('sees the course of their category, character and level', async ({ page }) => {
    const course = courses(page)
    await course.open()
    await course.item(1, 'do-min-life-2').click()
    await expect(page.getByText('Complete Ep. 1 to unlock')).toBeVisible()
    await course.tab('Travel').click()
    await expect(course.chapter('do-min-travel-1')).toBeVisible()
    await page.getByTestId('character-avatar').click()
    await page.getByTestId('option-character-min_ji').click()
    await expect(course.chapter('min-ji-travel-1')).toBeVisible()

    await home(page).chooseLevel(2)
    await expect(course.chapter('min-ji-travel-1-beginner')).toBeVisible()
    await course.tab('Career').click()
    await expect(course.chapter('min-ji-career-1')).toBeVisible()
  })

  test('sees what they finish on another device, at once or on coming back from a scene', async ({
    page,
    session,
  }) => {
    const [course, rows] = [courses(page), learnerRows(page, session!)]
    const opened = page.waitForEvent('websocket')
    const says =
      (text: string) =>
      ({ payload }: { payload: string | Buffer }) =>
        `${payload}`.includes(text)
    const listening = opened.then((socket) => socket.waitForEvent('framereceived', says('postgres_changes')))
    await course.open()
    await expect(course.item(2, COURSE)).toBeDisabled()
    await listening
    await rows.addScene(KNOCK, conversationDone)
    await expect(course.item(2, COURSE)).toContainText('Start Lesson')
    await expect(course.item(1, COURSE)).toContainText('Review')

    const leaving = (await opened).waitForEvent('framesent', says('phx_leave'))
    await course.item(2, COURSE).click()
    await leaving
    await rows.addScene(`${COURSE}-friends`, conversationDone)
    await page.goBack()
    await expect(course.item(3, COURSE)).toContainText('Review')
  })

  test('gives up on a scene that is slow to open by going back: it keeps nobody waiting and opens at no later time', async ({
    page,
    network,
  }) => {
    const [course, run] = [courses(page), simulation(page)]
    await page.goto('/library/tabs/voca')
    const openList = () => page.getByTestId('library-tabs-roleplay').click()
    await openList()
    await expect(course.item(1, COURSE)).toBeEnabled()
    await network.slow(5000, /find_content_progress/)
    const answer = page.waitForResponse(/find_content_progress/)
    await course.item(1, COURSE).click()
    const loader = page.getByRole('progressbar', { name: 'Loading' })
    await expect(loader).toBeVisible()
    await page.goBack()
    await expect(loader).toBeHidden({ timeout: 1000 })
    await openList()
    await answer
    await page.waitForTimeout(1000)
    await expect(course.list).toBeVisible()
    await course.item(1, COURSE).click()
    await expect(run.meet).toBeVisible({ timeout: 30_000 })
  })

  test('keeps the talking style of a link', async ({ page }) => {
    const course = courses(page)
    // Two courses in one place are one course in two styles.
    await page.route(/rest\/v1\/courses/, async (route) => {
      const response = await route.fetch()
      const rows: { id: string }[] = await response.json()
      const casual = { talking_style: 'casual', display_order: 1 }
      const json = rows.map((row) => (row.id === 'do-min-life-2' ? { ...row, ...casual } : row))
      await route.fulfill({ response, json })
    })
    await page.goto('/library/course?talkingStyle=casual')
    await expect(course.chapter('do-min-life-2')).toBeVisible({ timeout: 30_000 })
    await course.open()
    await expect(course.chapter('do-min-life-2')).toBeVisible()
    await expect(course.chapter(COURSE)).toBeHidden()
  })

  test('is told of a read and of a press that fail, and tries again', async ({ page, network }) => {
    const course = courses(page)
    const table = /rest\/v1\/courses/
    await page.route(table, (route) => route.fulfill({ status: 500, json: { message: 'Out of order' } }))
    await page.goto(`/story/roadmap?courseId=${COURSE}`)
    const retry = page.getByTestId('course-waiting-retry')
    await expect(retry).toBeVisible({ timeout: 20_000 })
    await page.unroute(table)
    await retry.click()
    await expect(course.item(1)).toBeVisible()

    await network.cut()
    await course.item(1).click()
    await expect(page.getByTestId('confirm-dialog')).toContainText("This scene couldn't be opened")
    await network.restore()
    await page.getByTestId('confirm-dialog-retry').click()
    await expect(page).toHaveURL(/story\/video-simulation/)
  })

  test('finds the roadmap behind a link to a scene that is gone', async ({ page }) => {
    await page.goto(`/story/launcher?courseId=${COURSE}&courseItemId=gone`)
    await page.getByTestId('confirm-dialog-ok').click()
    await expect(courses(page).item(1)).toContainText('A knock at the door')
  })
})

test.describe('a newcomer', () => {
  test.use({ person: 'stranger' })

  test('who skipped ahead lands in the next scene after the sign-up, and the finished one counts', async ({
    page,
  }) => {
    const gate = signupGate(page)
    const deferredProgressUpdate = {
      contentType: 'simulation_card',
      contentId: COURSE,
      sceneId: KNOCK,
      ...conversationDone,
    }
    await gate.open({
      ...firstLessonDone,
      pendingContinuation: {
        type: 'course_item',
        params: { courseId: COURSE, courseItemId: TREAT, deferredProgressUpdate },
      },
    })
    let writes = 0
    await page.route(/user_content_progress/, (route) =>
      route.request().method() === 'POST' && writes++ === 0 ? route.abort() : route.fallback(),
    )
    await gate.link(newEmail())
    await expect(page).toHaveURL(/story\/video-simulation/, { timeout: 20_000 })
    await expect
      .poll(() => gate.progress(), { timeout: 20_000 })
      .toMatchObject({ [`sim_card:${KNOCK}`]: 'completed', [`sim_card:${TREAT}`]: 'in_progress' })
  })
})
