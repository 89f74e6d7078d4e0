import { expect, type Page } from '@playwright/test'
import { newEmail } from '../fixtures'
import { headersOf } from '../headersOf'
import { drama, FIRST_EPISODE } from './drama'
import { home } from './home'
import { landing } from './landing'
import { type Level, onboarding } from './onboarding'
import { signupGate } from './signupGate'

/** Where each level begins on the home path, who is met there, and the cards that follow. */
const BEGINNINGS: Record<Level, { episode: string; lead: string; cards: string }> = {
  absolute_beginner: { episode: FIRST_EPISODE, lead: 'Zuduz', cards: 'flash_card_1' },
  beginner: { episode: 'wrong-suitcase-1', lead: 'Vezid', cards: 'flash_card_12' },
  elementary: { episode: 'bicycle-1', lead: 'Zuduz', cards: 'flash_card_22' },
  intermediate: { episode: 'man-with-plant-1', lead: 'Vezid', cards: 'flash_card_32' },
}

type Road = {
  level: Level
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

async function watchFirstEpisode(page: Page, stand: Stand) {
  const player = drama(page)
  const celebration = page.getByTestId('btn-streak-share-continue')
  await stand('screen-drama-episode')
  await player.playUntil(player.intro)
  await player.playUntil(celebration.or(player.summary).first())
  // A completion that arrives late is not celebrated.
  await expect(async () => {
    if (await celebration.isVisible()) await celebration.click({ timeout: 1000 })
    await expect(player.mainButton).toBeHidden({ timeout: 1000 })
    // On a busy machine, a click that was given up may have counted.
    if (!(await signupGate(page).google.isVisible())) await player.continueStory.click({ timeout: 1000 })
  }).toPass()
}

/** From an empty device to the first content. */
export async function answerOnboarding(page: Page, { level, onScreen }: Road) {
  await drama(page).hurry()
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

  const { episode, lead, cards } = BEGINNINGS[level]
  await answerOnboarding(page, { level, onScreen })
  await expect(page).toHaveURL(new RegExp(`/episode/${episode}`))
  await watchFirstEpisode(page, stand)

  await stand('screen-signup-gate')
  await expect(gate.title).toContainText(lead)
  const { userId } = await gate.account()
  await gate.link(newEmail('newcomer'))
  await expect(page).toHaveURL('/home')
  expect(await gate.account()).toMatchObject({ userId, isAnonymous: false })
  await expect
    .poll(() => readProfile(page))
    .toEqual([{ display_name: 'Mina', korean_level: level, age_group: '20_29', onboarding_completed: true }])
  await expect.poll(() => drama(page).completed()).toEqual({ [episode]: 'next_episode_id' })
  await expect(home(page).node(cards)).toBeEnabled()
  await stand('home-start-button')
}
