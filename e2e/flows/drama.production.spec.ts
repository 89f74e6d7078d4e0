import { expect, test } from '../fixtures'
import { drama, FIRST_EPISODE } from '../screens/drama'
import { answerOnboarding } from '../screens/firstRoad'
import { signupGate } from '../screens/signupGate'

test.use({ viewport: { width: 360, height: 640 } })

test('a reload goes on where the episode stood, also in its question and its summary, and not in the next entry', async ({
  page,
}) => {
  test.slow()
  const player = drama(page)
  await player.knowHints()
  await player.hurry()
  await page.goto('/story')
  await player.hero.click()
  await player.upNext.click()
  await player.playUntil(player.choices.first())
  const choices = await player.choices.allTextContents()
  await page.reload()
  await expect(player.choices).toHaveText(choices)

  await player.playUntil(player.survey)
  await page.reload()
  await expect(player.summary).toContainText(/\d\+\dWords\d\+\dPhrases\dStreak/)
  const summary = await player.summary.textContent()
  await page.reload()
  await expect(player.summary).toHaveText(summary!)
  expect(await player.completed()).toEqual({ [FIRST_EPISODE]: 'next_episode_id' })

  await page.getByTestId('btn-drama-completion-close').click()
  await player.hero.click()
  await expect(player.progress).toHaveText('25% · 1/4')
  await player.episode(FIRST_EPISODE).click()
  await page.getByTestId('completed-episode-watch-again').click()
  await player.practice.waitFor()
})

test.describe('a newcomer', () => {
  test.use({ person: 'stranger' })

  test('finds the first episode where it stood, and its summary behind the gate', async ({ page }) => {
    test.slow()
    const player = drama(page)
    await answerOnboarding(page, { level: 'absolute_beginner' })
    await player.playUntil(player.intro)
    // It is the only way on, also in half of a phone's screen.
    await page.setViewportSize({ width: 360, height: 300 })
    await page.mouse.move(180, 150)
    await page.mouse.wheel(0, 300)
    await expect(player.intro).toBeInViewport({ ratio: 1 })
    await page.setViewportSize({ width: 393, height: 852 })
    await player.swipeIntro()
    await page.reload()
    await expect(player.choices).toHaveCount(2)

    await player.playUntil(player.survey)
    await page.reload()
    await expect(signupGate(page).google).toBeVisible()
    await expect(player.summary).toBeVisible()
  })
})
