import type { Page } from '@playwright/test'
import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { cardLessonContent } from '../screens/cardLessons'
import { lesson } from '../screens/lesson'
import { openFromOnboarding } from '../screens/onboarding'

test.use({ person: 'midway', viewport: { width: 360, height: 640 } })

const KEYBOARD = 300

/** A newcomer's first lesson, of the kind that can be left. */
async function quitFirstLesson(page: Page) {
  const first = cardLessonContent.find(({ id }) => id === 'lesson-pets')!
  await openFromOnboarding(page, 'LessonContent', {
    lessonId: first.id,
    preloadedLessonData: first,
    source: 'lesson_screen',
    allowExitSurveyOnOnboarding: true,
  })
  await lesson(page).close.click()
  await page.getByTestId('btn-simulation-close-quit').click()
  await expect(page.getByText('Why are you leaving?')).toBeVisible()
}

test('a newcomer who quits says why, above the keyboard, and gets out', async ({ page }) => {
  await quitFirstLesson(page)
  await expectAccessible(page)
  await page.getByTestId('btn-simulation-exit-reason-4').click()
  const field = page.getByTestId('input-simulation-exit-other')
  await expect(field).toBeFocused()
  await page.evaluate((covered) => {
    Object.defineProperty(visualViewport, 'height', { value: innerHeight - covered })
    visualViewport!.dispatchEvent(new Event('resize'))
  }, KEYBOARD)
  await field.fill('Too fast')

  const confirm = page.getByTestId('btn-simulation-exit-confirm')
  await expect(field).toBeInViewport({ ratio: 1 })
  await expect
    .poll(() => confirm.evaluate((button) => innerHeight - button.getBoundingClientRect().bottom))
    .toBeGreaterThan(KEYBOARD)
  await confirm.click()
  await expect(lesson(page).screen).toBeHidden()
})

test('going back skips the question', async ({ page }) => {
  await quitFirstLesson(page)
  await page.evaluate(() => history.back())
  await expect(lesson(page).screen).toBeHidden()
})
