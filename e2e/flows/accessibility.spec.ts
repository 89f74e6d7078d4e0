import type { Locator } from '@playwright/test'
import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { cardLessonContent, cardLessons } from '../screens/cardLessons'
import { cards } from '../screens/cards'
import { drama, FIRST_DRAMA, FIRST_EPISODE } from '../screens/drama'
import { home } from '../screens/home'
import { landing } from '../screens/landing'
import { onboarding } from '../screens/onboarding'
import { signupGate } from '../screens/signupGate'
import { speaking } from '../screens/speaking'
import { tracing } from '../screens/tracing'

for (const [address, testId] of [
  ['/library/tabs/voca', 'library-voca-day-1'],
  ['/library/tabs/alphabet', 'library-tabs-alphabet'],
  ['/library/lesson', 'lesson-card-lesson-pets'],
  ['/me', 'streak-card'],
  ['/me/profile', 'btn-logout'],
  ['/me/streak-detail', 'streak-calendar-title'],
  ['/library/streak-share?optimisticCurrentStreak=1', 'btn-streak-share-share'],
] as const) {
  test(`a screen reader can use ${address}`, async ({ page }) => {
    await page.goto(address)
    await expect(page.getByTestId(testId)).toBeVisible({ timeout: 20_000 })
    await expectAccessible(page)
  })
}

test('a screen reader can use home, the levels and a word lesson with its settings', async ({
  page,
  session,
}) => {
  const path = home(page)
  await path.reachFirstWords(session!)
  await expectAccessible(page)
  await path.level.click()
  await expect(page.getByTestId('level-1')).toBeVisible()
  await expectAccessible(page)
  await page.getByTestId('level-1').click()
  await path.start.click()
  await expect(page.getByTestId('btn-letter-pronunciation-skip')).toBeVisible()
  await expectAccessible(page)
  await page.getByTestId('lesson-settings-button').click()
  await expect(page.getByRole('switch')).toBeVisible()
  await expectAccessible(page, 'the settings of a lesson')
  await page.keyboard.press('Tab')
  await expect(page.locator(':focus')).toHaveAccessibleName('Close')
})

test('Space chooses an answer, the verdict is said, and the focus goes on to the next card', async ({
  page,
}) => {
  const lesson = cards(page)
  const { id, data } = cardLessonContent.find((one) => one.id === 'lesson-pets')!
  await cardLessons(page).open()
  await cardLessons(page).card(id).click()
  await lesson.expectCard(1, data.length)
  await expectAccessible(page, 'a quiz card')

  await lesson.option('고양이').press('Space')
  await expect(lesson.option('고양이')).toBeChecked()
  await lesson.submit.press('Enter')
  await expect(page.getByTestId('announcements')).toHaveText(/incorrect|wrong/i)
  await expect(async () => {
    if (await lesson.goOn.isVisible()) await lesson.goOn.press('Enter', { timeout: 1000 })
    await expect(lesson.submit).toBeVisible({ timeout: 1000 })
  }).toPass()
  await expect(lesson.screen.locator(':focus')).toHaveCount(1)
})

test('keys scroll what was clicked, also after a sheet', async ({ page }) => {
  await home(page).open()
  await home(page).chooseLevel(1)
  const path = page.getByTestId('home-path')
  await path.click({ position: { x: 5, y: 300 } })
  await page.keyboard.press('PageDown')
  await expect.poll(() => path.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(200)
})

test('whoever can’t draw traces a letter with a key', async ({ page }) => {
  await tracing(page).open()
  await tracing(page).letterCard('ㄱ').press('Enter')
  await page.getByTestId('hangul-tracing-surface').press('Enter')
  await expect(tracing(page).correct).toBeVisible()
})

test('what Tab reaches is never under the library’s bar', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 })
  await tracing(page).open()
  await tracing(page).letterCard('ㅏ').focus()
  for (let letter = 0; letter < 30; letter++) {
    await page.keyboard.press('Tab')
    const isInFront = await page.locator(':focus').evaluate((element) => {
      const { x, y, width, height } = element.getBoundingClientRect()
      return element.contains(document.elementFromPoint(x + width / 2, y + height / 2))
    })
    expect(isInFront, `after ${letter + 1} steps`).toBe(true)
  }
})

test.describe('on a page that is shown twice as large', () => {
  test.use({ viewport: { width: 196, height: 426 } })

  test('a letter can be traced', async ({ page }) => {
    const screen = tracing(page)
    await screen.open()
    await screen.letterCard('ㅏ').click()
    const room = await page.getByTestId('hangul-tracing-surface').boundingBox()
    expect(room!.width, 'room for a finger').toBeGreaterThan(120)
    await screen.write('ㅏ')
    await expect(screen.correct).toBeVisible()
  })

  test('nothing lies on the microphone of a speaking card, nor under it', async ({ page }) => {
    await page.goto('/library/tabs/voca')
    await page.getByTestId('library-voca-day-1').click()
    const boxOf = async (name: string) => {
      const button = page.getByTestId(`btn-letter-pronunciation-${name}`)
      await button.waitFor()
      return (await button.boundingBox())!
    }
    const [replay, record, skip] = [await boxOf('replay'), await boxOf('record'), await boxOf('skip')]
    expect(replay.x + replay.width).toBeLessThanOrEqual(record.x)
    expect(record.x + record.width).toBeLessThanOrEqual(skip.x)
  })

  test('an episode’s practice shows its buttons and the score whole, also after silence', async ({
    page,
  }) => {
    const player = drama(page)
    const expectWhole = async (...parts: Locator[]) => {
      for (const part of parts) {
        await expect
          .poll(() =>
            part.evaluate((element) => {
              const { left, right, top, bottom } = element.getBoundingClientRect()
              return [left + 2, right - 2].every((x) =>
                element.contains(document.elementFromPoint(x, (top + bottom) / 2)),
              )
            }),
          )
          .toBe(true)
      }
    }
    await speaking(page).say('nothing heard')
    await player.hurry()
    await page.goto(`/story/drama/${FIRST_DRAMA}/episode/${FIRST_EPISODE}`)
    await player.playUntil(player.slowCoach)
    await expectWhole(player.slowReplay, player.notes)
    await player.slowCoach.click({ position: { x: 5, y: 5 } })
    await expectWhole(player.cantSpeak, player.notes)
    await player.record.click()
    await expect(player.skipAttempt).toBeVisible()
    await expectWhole(player.record, player.skipAttempt)
    await player.record.click()
    await speaking(page).say('wrong')
    await player.record.click()
    await expectWhole(page.getByText('score: 0'), player.record, player.skipAttempt)
  })
})

test('in colours of high contrast, the chosen tab stands out', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active' })
  await page.goto('/me')
  const groundOf = (tab: string) =>
    page.getByTestId(tab).evaluate((element) => getComputedStyle(element).backgroundColor)
  expect(await groundOf('tab-me')).not.toBe(await groundOf('tab-home'))
})

test.describe('a newcomer', () => {
  test.use({ person: 'stranger' })

  test('can use the landing and the first questions with a screen reader', async ({ page }) => {
    await landing(page).open()
    await expectAccessible(page)
    await landing(page).start.click()
    for (const [testId, goOn] of onboarding(page).steps('beginner').slice(0, 5)) {
      await expect(page.getByTestId(testId)).toBeVisible()
      await expectAccessible(page, testId)
      await goOn()
    }
  })

  test('can use the signup gate with a screen reader', async ({ page }) => {
    await signupGate(page).open()
    await expectAccessible(page)
  })
})
