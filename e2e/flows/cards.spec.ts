import { LESSON_SCREEN_TYPES } from '@/core/records/lesson'
import { expect, test } from '../fixtures'
import { cardLessonContent, cardLessons } from '../screens/cardLessons'
import { cards } from '../screens/cards'
import { speaking } from '../screens/speaking'
import { tapTwice } from '../tapTwice'

test('the lessons hold every card type', () => {
  const types = new Set(cardLessonContent.flatMap(({ data }) => data.map(({ screenType }) => screenType)))
  expect([...types].sort()).toEqual([...LESSON_SCREEN_TYPES].sort())
})

for (const { id, title, data } of cardLessonContent) {
  test(`"${title}" is played to its end`, async ({ page }) => {
    test.slow()
    const list = cardLessons(page)
    const lesson = cards(page)
    await list.open()
    await expect(list.card(id)).toContainText('Not Started')
    await list.start(id)
    for (const [place, card] of data.entries()) {
      await test.step(`${place + 1}: ${card.screenType}`, async () => {
        await lesson.expectCard(place + 1, data.length)
        // A touch in the first moment of a card counts for the one before it.
        await page.waitForTimeout(350)
        await lesson.answer(card)
      })
    }
    await expect(page.getByTestId('completion-words')).toHaveText(/[1-9]/)
    await list.open()
    await expect(list.card(id)).toContainText('Completed')
  })
}

test.describe('double taps', () => {
  test.use({ touchShield: true })

  test('a wrong answer shows the right one; a hurried learner skips nothing, also without a connection', async ({
    page,
    network,
  }) => {
    const list = cardLessons(page)
    const lesson = cards(page)
    const { id, data } = cardLessonContent.find((one) => one.id === 'lesson-pets')!
    await list.open()
    await list.card(id).dblclick({ delay: 40 })
    await lesson.expectCard(1, data.length)
    await expect(lesson.submit).toBeDisabled()
    await network.cut()

    await lesson.option('고양이').dblclick({ delay: 40 })
    await tapTwice(page, 'btn-lesson-submit', 'btn-lesson-continue')
    await expect(lesson.wrong).toBeVisible()
    await expect(lesson.right).toBeVisible()
    await lesson.expectCard(1, data.length)
    await tapTwice(page, 'btn-lesson-continue', 'btn-lesson-submit')
    await lesson.expectCard(2, data.length)
    await expect(lesson.submit).toBeDisabled()
    await lesson.answer(data[1]!)
    await expect(lesson.right).toHaveCount(1)
    await lesson.expectCard(3, data.length)
  })
})

test('the chosen category is remembered', async ({ page }) => {
  const list = cardLessons(page)
  await list.open()
  await expect(list.cards).toHaveCount(cardLessonContent.length)
  await list.category('category-food').click()
  await expect(list.cards).toHaveCount(1)
  await page.reload()
  await expect(list.cards).toHaveCount(1)
  await list.category('all').click()
  await expect(list.cards).toHaveCount(cardLessonContent.length)
})

test('a card whose pictures and sound are gone says so and can be answered', async ({ page }) => {
  const lesson = cards(page)
  await page.route(/storage\/v1\//, (route) => route.fulfill({ status: 404, json: {} }))
  await speaking(page).openLesson('lesson-cafe', ['Voice_quiz'])
  await expect(page.getByTestId('picture-placeholder')).toHaveCount(4)
  await expect(async () => {
    await page.getByTestId('btn-card-sound').click()
    await expect(page.getByTestId('lesson-sound-missing')).toBeVisible({ timeout: 3000 })
  }).toPass()
  await lesson.option('우유').click()
  await lesson.submit.click()
  await expect(page).toHaveURL(/completion|streak/)
})

test.describe('on the smallest phone', () => {
  test.use({ viewport: { width: 320, height: 568 } })

  test('a card begins at its top, however far the one before was scrolled', async ({ page }) => {
    const lesson = cards(page)
    await speaking(page).openLesson('lesson-cafe', ['Voice_quiz', 'Word_matching'])
    await lesson.screen.getByRole('radio').last().scrollIntoViewIfNeeded()
    await lesson.option('우유').click()
    await lesson.submit.click()
    await lesson.expectCard(2, 2)
    await expect(page.getByText('Match the words with their meanings')).toBeInViewport({ ratio: 1 })
  })
})
