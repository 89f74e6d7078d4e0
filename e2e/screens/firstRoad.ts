import { expect, type Page } from '@playwright/test'
import { newEmail } from '../fixtures'
import { headersOf } from '../headersOf'
import { drama, FIRST_EPISODE } from './drama'
import { home } from './home'
import { landing } from './landing'
import { lesson } from './lesson'
import { onboarding } from './onboarding'
import { signupGate } from './signupGate'

type Road = {
  /** An absolute beginner starts with the first episode, a beginner with the first day lesson. */
  level: 'absolute_beginner' | 'beginner'
  /** Called while each screen of the road stands. */
  onScreen?: (testId: string) => Promise<void>
}

type Stand = (testId: string) => Promise<void>

async function readProfile(page: Page) {
  const { token } = await signupGate(page).account()
  const columns = 'display_name,korean_level,age_group,onboarding_completed'
  const headers = headersOf(token)
  return (await page.request.get(`/rest/v1/user_profiles?select=${columns}`, { headers })).json()
}

async function playFirstLesson(page: Page, stand: Stand) {
  const gate = signupGate(page)
  const celebration = page.getByTestId('btn-streak-share-continue')
  const first = lesson(page)
  await stand('screen-lesson-content')
  // A touch in the first moment of a card counts for the one before it.
  const typing = page.getByTestId('hangul-typing-target-frame').filter({ visible: true }).first()
  while (!(await typing.isVisible())) {
    await first.takeTurn()
    await typing.waitFor({ timeout: 1500 }).catch(() => {})
  }
  await stand('hangul-typing-target-frame')
  // The gate covers the last card, so a press there would wait for ever.
  const end = gate.google.or(celebration).first()
  while (!(await end.isVisible())) await Promise.race([first.takeTurn(), end.waitFor()])
  if (await celebration.isVisible()) {
    await stand('screen-streak-share')
    // Loaded again, it has the gate over it already.
    await expect(async () => {
      if (!(await gate.google.isVisible())) await celebration.click({ timeout: 500 })
      await expect(gate.google).toBeVisible({ timeout: 1000 })
    }).toPass()
  }
}

async function watchFirstEpisode(page: Page, stand: Stand) {
  const player = drama(page)
  const celebration = page.getByTestId('btn-streak-share-continue')
  await stand('screen-drama-episode')
  await player.playUntil(player.intro)
  await player.playUntil(celebration.or(player.summary).first())
  // A completion that arrives late is not celebrated.
  if (/streak-share/.test(page.url())) await celebration.click()
  await expect(player.mainButton).toBeHidden()
  await player.continueStory.click()
}

/** From an empty device to the first content. */
export async function answerOnboarding(page: Page, { level, onScreen }: Road) {
  if (level === 'absolute_beginner') await drama(page).hurry()
  await landing(page).open()
  await onScreen?.('screen-login')
  await landing(page).start.click()
  await onboarding(page).answer(level, onScreen)
}

/** From an empty device to an account of one's own, and on to the home tab. */
export async function walkFirstRoad(page: Page, { level, onScreen }: Road) {
  const gate = signupGate(page)
  const stand: Stand = async (testId) => {
    await expect(page.getByTestId(testId).filter({ visible: true }).first()).toBeVisible()
    await onScreen?.(testId)
  }

  await answerOnboarding(page, { level, onScreen })
  await (level === 'beginner' ? playFirstLesson : watchFirstEpisode)(page, stand)

  await stand('screen-signup-gate')
  const { userId } = await gate.account()
  await gate.link(newEmail('newcomer'))
  await expect(page).toHaveURL(level === 'beginner' ? /\/library\/tabs\/voca/ : '/home')
  expect(await gate.account()).toMatchObject({ userId, isAnonymous: false })
  await expect
    .poll(() => readProfile(page))
    .toEqual([{ display_name: 'Mina', korean_level: level, age_group: '20_29', onboarding_completed: true }])

  if (level === 'beginner') {
    expect(await gate.progress()).toEqual({ 'library-voca-1': 'completed' })
    await page.getByTestId('library-tabs-back').click()
    await page.getByTestId('tab-home').click()
  } else {
    await expect.poll(() => drama(page).completed()).toEqual({ [FIRST_EPISODE]: 'next_episode_id' })
    await expect(home(page).node('flash_card_1')).toBeEnabled()
  }
  await stand('home-start-button')
}
