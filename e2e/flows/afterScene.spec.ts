import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { recap, result, summary } from '../screens/afterScene'
import { courses, learnerRows } from '../screens/courses'
import { signupGate } from '../screens/signupGate'
import { FIRST_SIMULATION, simulation } from '../screens/simulation'
import { speaking } from '../screens/speaking'
import { streak } from '../screens/streak'

// Films play in real time.
test.slow()

test('a scene leads from its teaching over the recap and the summary to its cards', async ({
  page,
  session,
}) => {
  const rows = learnerRows(page, session!)
  const metadata = { problemIndex: 8, totalProblems: 8 }
  for (const scene of ['knock', 'treat']) {
    await rows.addScene(`${FIRST_SIMULATION}-${scene}`, { status: 'completed', metadata })
  }
  const stored = () => rows.scene(`${FIRST_SIMULATION}-friends`)
  const run = simulation(page)
  await run.hurry()
  await page.goto('/library/video-simulation-list')
  await page.getByTestId(`simulation-card-${FIRST_SIMULATION}`).click()
  await courses(page).item(3).click()

  await run.meet.click()
  await run.passCard()
  // Two expressions are on the first clip. The second clip has loaded beneath it.
  await run.skipPractice()
  await expect(run.video).toHaveAttribute('src', /friends-teaching-1/)
  await run.skipPractice()
  await expect(run.video).toHaveAttribute('src', /friends-teaching-2/)
  await run.playUntil(recap(page).screen)
  await expect(recap(page).screen).toContainText('You learned 3 expressions')
  await expect(recap(page).listen(2)).toBeVisible()
  await expect.poll(stored).toMatchObject({ status: 'in_progress', metadata: { teachingCompleted: true } })
  await expectAccessible(page)

  await recap(page).start.click()
  await run.passCard()
  // A slow backend leaves the day's celebration to the cards.
  await run.playUntil(streak(page).celebration.or(summary(page).screen))
  if (await streak(page).celebration.isVisible()) await streak(page).leave.click()
  await expect(summary(page).nextScene).toContainText('Full Scene')
  await expect(page.getByTestId('screen-lesson-content').first()).toBeVisible({ timeout: 30_000 })
  await expect.poll(stored).toMatchObject({ status: 'completed' })
})

test('a whole conversation that ends without a backend is graded, heard again and kept', async ({ page }) => {
  const run = simulation(page)
  await run.hurry()
  const opening = new URLSearchParams({
    videoId: FIRST_SIMULATION,
    source: 'course',
    sourceCourseId: FIRST_SIMULATION,
    // The learner knows the replies from the scenes: their Korean is hidden.
    sourceCourseItemId: FIRST_SIMULATION,
    sourceCourseItemDomainType: 'episode_conversation',
    initialSegmentIndex: '21',
    skipSceneIntro: 'true',
  })
  await page.goto(`/library/video-simulation?${opening}`)
  await speaking(page).say('wrong')
  await run.option(1).waitFor({ timeout: 30_000 })
  await page.route(/\/rest\/v1\//, (route) => route.abort('connectionfailed'))
  await run.reply(1, { speaks: true })

  await expect(result(page).grade).toContainText('Keep Trying!', { timeout: 30_000 })
  await expect(result(page).screen).toContainText("you said '")
  await expectAccessible(page)
  await page.evaluate(() => {
    const play = HTMLMediaElement.prototype.play
    HTMLMediaElement.prototype.play = function () {
      Object.assign(window, { heard: this })
      return play.call(this)
    }
  })
  // The character's voice is not in the picture's file.
  await page.route(/\.mp4/, (route) => route.abort())
  await result(page).listen(0).click()
  const hasStoppedAfterLine = () =>
    page.evaluate(() => {
      const sound: HTMLMediaElement | undefined = Reflect.get(window, 'heard')
      return sound?.paused && sound.played.length > 0 && sound.currentTime > 60 && !sound.ended
    })
  await expect.poll(hasStoppedAfterLine, { timeout: 20_000 }).toBe(true)

  await page.unrouteAll()
  await page.reload()
  await result(page).next.click()
  await expect(page.getByTestId('btn-course-item-completion-continue')).toBeVisible()
  await expect.poll(() => signupGate(page).progress()).toEqual({ [FIRST_SIMULATION]: 'completed' })
})

test('the summary says of the next scene what happens in it, and nothing of the one that is over', async ({
  page,
}) => {
  const finished = new URLSearchParams({
    courseId: FIRST_SIMULATION,
    videoId: FIRST_SIMULATION,
    sceneId: `${FIRST_SIMULATION}-knock`,
    sceneTitle: 'A knock at the door',
    talkingStyle: 'polite',
  })
  await page.goto(`/library/simulation-complete?${finished}`)
  await expect(summary(page).nextScene).toHaveText(
    /^His treatThe next morning, at the café on the corner\..*Skip to Next Scene/,
  )
})
