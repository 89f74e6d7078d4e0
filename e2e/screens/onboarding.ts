import { expect, type Page } from '@playwright/test'

export type Level = 'absolute_beginner' | 'beginner' | 'elementary' | 'intermediate'

/** The questions in their order; the tutor speaks before the first, between them, and after the level. */
export const onboarding = (page: Page) => {
  const speech = page.getByTestId('step-tutor-speech')
  const press = (testId: string) => page.getByTestId(testId).click()

  return {
    screen: page.getByTestId('screen-onboarding'),
    speech,
    name: page.getByTestId('input-name'),
    back: page.getByTestId('btn-onboarding-back'),
    problem: page.getByTestId('confirm-dialog'),

    /** Listens to the tutor, impatiently, until the next question stands. */
    async listen(next: string) {
      await expect(async () => {
        if (!(await page.getByTestId(next).isVisible())) {
          await speech.click({ timeout: 500 })
          throw new Error('The tutor is still speaking')
        }
      }).toPass({ intervals: [50] })
    },

    /** Each step's screen with what takes the learner on from it. */
    steps(level: Level, name = 'Mina'): [testId: string, goOn: () => Promise<void>][] {
      return [
        ['step-tutor-speech', () => this.listen('step-name')],
        [
          'step-name',
          async () => {
            await this.name.fill(name)
            await this.name.press('Enter')
          },
        ],
        ['step-tutor-speech', () => this.listen('step-motivation')],
        ['step-motivation', () => press('option-motivation-kdrama_movie')],
        ['step-korean-level', () => press(`option-korean-level-${level}`)],
        ['step-tutor-speech', () => this.listen('step-age-group')],
        ['step-age-group', () => press('option-age-group-20_29')],
        ['step-acquisition-channel', () => press('option-acquisition-friend')],
        ['step-study-context', () => press('option-study-context-commute')],
        ['step-daily-study-minutes', () => press('option-daily-study-minutes-5')],
      ]
    },

    /** Answers everything; `before` is called while a step stands. */
    async answer(level: Level, before?: (testId: string) => Promise<void>) {
      for (const [testId, goOn] of this.steps(level)) {
        await expect(page.getByTestId(testId)).toBeVisible()
        await before?.(testId)
        await goOn()
      }
    },
  }
}

/** As if a newcomer's questions had led to this screen of a course, from which the app was closed. */
export async function openFromOnboarding(page: Page, screen: string, about: object) {
  const onboardingExitTarget = { screen: 'EnhancedOnboarding', startStep: 4, phase: 'pre_course' }
  const params = { ...about, onboardingExitTarget }
  await page.goto('/backend/health')
  await page.evaluate(
    (pendingContinuation) => {
      const key = 'dede-vu-storage/auth-onboarding-session-v2'
      const session = JSON.parse(localStorage.getItem(key)!.slice(2))
      localStorage.setItem(key, `s:${JSON.stringify({ ...session, pendingContinuation })}`)
    },
    { type: 'auth_route', params: { screen: 'Course', params: { screen, params } } },
  )
  await page.goto('/')
}
