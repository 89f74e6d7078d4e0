import { expect, newEmail, test } from '../fixtures'
import { cardLessonContent } from '../screens/cardLessons'
import { drama, FIRST_EPISODE } from '../screens/drama'
import { answerOnboarding, walkFirstRoad } from '../screens/firstRoad'
import { home } from '../screens/home'
import { lesson } from '../screens/lesson'
import { onboarding, openFromOnboarding } from '../screens/onboarding'
import { signupGate } from '../screens/signupGate'
import { streak } from '../screens/streak'

test.use({ person: 'stranger' })

for (const [level, locale, label] of [
  ['beginner', 'en-US', 'Lv.2'],
  ['elementary', 'ja-JP', 'Lv.3'],
  ['intermediate', 'en-US', 'Lv.4'],
] as const) {
  test.describe(`${level}, ${locale}`, () => {
    test.use({ locale })
    test('begins with an episode of that level, and goes on from there the next day', async ({
      page,
      clock,
    }) => {
      test.slow()
      await walkFirstRoad(page, { level })
      await clock.forward({ days: 1 })
      await home(page).open()
      await expect(home(page).level).toContainText(label)
      await home(page).start.click()
      await expect(lesson(page).screen).toBeVisible()
    })
  })
}

test('the same road, loaded again at every step', async ({ page }) => {
  test.slow()
  await walkFirstRoad(page, {
    level: 'beginner',
    onScreen: async (testId) => {
      await page.reload()
      await expect(page.getByTestId(testId).filter({ visible: true }).first()).toBeVisible()
    },
  })
})

test('the same road, with every call to the backend failing once', async ({ page, network }) => {
  test.slow()
  await network.failEach()
  const { retry, video } = drama(page)
  await walkFirstRoad(page, {
    level: 'beginner',
    onScreen: async (testId) => {
      if (testId !== 'screen-drama-episode') return
      await expect(async () => {
        if (await retry.isVisible()) await retry.click()
        await expect(video).toBeVisible({ timeout: 1000 })
      }).toPass()
    },
  })
})

test('who comes back without a connection goes on with the questions', async ({ page, network }) => {
  await answerOnboarding(page, {
    level: 'elementary',
    onScreen: async (testId) => {
      if (testId !== 'step-age-group') return
      await network.failEach(Number.POSITIVE_INFINITY)
      await page.goto('/')
      await expect(page.getByTestId(testId)).toBeVisible()
      await expect(onboarding(page).problem).toBeHidden()
      await page.unrouteAll()
    },
  })
  await expect(page).toHaveURL(/\/episode\/bicycle-1/)
})

test('a newcomer whose first content hangs on its way is told so', async ({ page }) => {
  await page.route(/\/startFirstContent-/, () => {})
  await answerOnboarding(page, { level: 'beginner' })
  await expect(page.getByTestId('confirm-dialog')).toBeVisible({ timeout: 20_000 })
})

test.describe('sent to a word lesson by an experiment', () => {
  test.use({ person: 'midway' })
  test('back from its celebration leads to the sign-up, never past it', async ({ page }) => {
    const first = cardLessonContent.find(({ id }) => id === 'lesson-pets')!
    await openFromOnboarding(page, 'LessonContent', {
      lessonId: 'library-voca-1',
      preloadedLessonData: { ...first, id: 'library-voca-1' },
      source: 'lesson_screen',
      allowExitSurveyOnOnboarding: true,
      hideCloseButtonOnOnboarding: true,
      disableHardwareBackOnOnboarding: true,
    })
    await lesson(page).play(/streak-share/)
    await expect(streak(page).celebration).toBeVisible()
    await page.evaluate(() => history.back())
    await expect(signupGate(page).google).toBeVisible()
    await page.evaluate(() => history.back())
    await signupGate(page).link(newEmail('back'))
    await expect(page).toHaveURL(/\/library\/tabs\/voca/)
  })
})

test.describe('in Japanese', () => {
  test.use({ locale: 'ja-JP' })
  test('a newcomer begins with the first episode', async ({ page }) => {
    test.slow()
    await walkFirstRoad(page, {
      level: 'absolute_beginner',
      onScreen: async (testId) => {
        if (testId !== 'screen-drama-episode') return
        await drama(page).playUntil(drama(page).intro)
        await expect(drama(page).choices.first()).toHaveText('はい、大丈夫です。')
      },
    })
  })
})

test('the first episode is not watched twice: not after a reload, nor in an account that was there before', async ({
  page,
}) => {
  test.slow()
  const player = drama(page)
  const gate = signupGate(page)
  const email = newEmail('returning')
  await gate.open()
  await gate.link(email)
  await expect(page).toHaveURL(/\/library/)
  const { userId } = await gate.account()
  await page.evaluate(() => localStorage.clear())

  await answerOnboarding(page, { level: 'absolute_beginner' })
  await player.playUntil(streak(page).leave.or(player.summary).first())
  await page.reload()
  await gate.link(email)
  await expect(page).toHaveURL('/home')
  await home(page).chooseLevel(1)
  await expect(home(page).node('story_1')).toContainText('Clear')
  expect(await gate.account()).toMatchObject({ userId })
  await expect.poll(() => player.completed()).toEqual({ [FIRST_EPISODE]: 'next_episode_id' })
})

test('whoever quits the first episode is asked to sign up, also by going back', async ({ page }) => {
  test.slow()
  const player = drama(page)
  await answerOnboarding(page, { level: 'absolute_beginner' })
  await player.playUntil(player.practice)
  await player.exit.click()
  await page.getByTestId('btn-simulation-close-keep-going').click()
  await player.practice.waitFor()
  await expect(page).toHaveURL(/episode/)
  await page.evaluate(() => history.back())
  await page.getByTestId('btn-simulation-close-quit').click()
  await signupGate(page).link(newEmail('quitter'))
  await expect(home(page).start).toBeEnabled()
  await expect(page.locator('video')).toHaveCount(0)
  expect(await player.completed()).toEqual({})
})
