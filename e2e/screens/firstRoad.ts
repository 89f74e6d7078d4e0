import { expect, type Page } from '@playwright/test'
import { anonKey } from '../../backend/settings'
import { newEmail } from '../fixtures'
import { landing } from './landing'
import { lesson } from './lesson'
import { onboarding } from './onboarding'
import { signupGate } from './signupGate'

export const firstLessons = { absolute_beginner: 'voca_1', beginner: 'library-voca-1' } as const

type Road = {
  level: keyof typeof firstLessons
  /** Called while each screen of the road stands. */
  onScreen?: (testId: string) => Promise<void>
}

async function readProfile(page: Page) {
  const { token } = await signupGate(page).account()
  const columns = 'display_name,korean_level,age_group,onboarding_completed'
  const headers = { apikey: anonKey, authorization: `Bearer ${token}` }
  return (await page.request.get(`/rest/v1/user_profiles?select=${columns}`, { headers })).json()
}

/** From an empty device to an account of one's own, and on to the home tab. */
export async function walkFirstRoad(page: Page, { level, onScreen }: Road) {
  const gate = signupGate(page)
  const celebration = page.getByTestId('btn-streak-share-continue')
  const first = lesson(page)
  const stand = async (testId: string) => {
    await expect(page.getByTestId(testId).filter({ visible: true }).first()).toBeVisible()
    await onScreen?.(testId)
  }

  await landing(page).open()
  await stand('screen-login')
  await landing(page).start.click()
  await onboarding(page).answer(level, onScreen)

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

  await stand('screen-signup-gate')
  const { userId } = await gate.account()
  await gate.link(newEmail('newcomer'))
  await expect(page).toHaveURL(/\/library\/tabs\/voca/)
  expect(await gate.account()).toMatchObject({ userId, isAnonymous: false })
  expect(await gate.progress()).toEqual({ [firstLessons[level]]: 'completed' })
  await expect
    .poll(() => readProfile(page))
    .toEqual([{ display_name: 'Mina', korean_level: level, age_group: '20_29', onboarding_completed: true }])

  await page.getByTestId('library-tabs-back').click()
  await page.getByTestId('tab-home').click()
  await stand('home-start-button')
}
