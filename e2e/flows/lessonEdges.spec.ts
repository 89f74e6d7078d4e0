import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { cardLessonContent, cardLessons } from '../screens/cardLessons'
import { cards } from '../screens/cards'

const pets = cardLessonContent.find((one) => one.id === 'lesson-pets')!
const quiz = pets.data[0]!

/** Opens a lesson of these cards from the library's list. */
async function openLesson(page: Page, data: object[]) {
  await page.route(/rest\/v1\/lessons\?.*id=eq/, async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, json: { ...(await response.json()), data } })
  })
  await cardLessons(page).open()
  await cardLessons(page).start(pets.id)
}

test('whoever leaves after the last answer has finished the lesson, and is not pulled back into it', async ({
  page,
  network,
}) => {
  const lesson = cards(page)
  await openLesson(page, [{ ...quiz, options: [] }, quiz])
  await lesson.expectCard(1, 1)
  await network.slow(1500, /user_content_progress/)
  const activity = page.waitForResponse(/record_ending/)
  await lesson.answer(quiz)
  await page.goBack()
  await expect(cardLessons(page).card(pets.id)).toBeVisible()
  await activity
  await expect(cardLessons(page).card(pets.id)).toContainText('Completed')
  await expect(page).toHaveURL(/\/library\/lesson$/)
})

test('a lesson whose cards are lost on their way says so, and begins as soon as there is a connection', async ({
  page,
}) => {
  const isLost = /\/\w+Renderer-/
  await page.route(isLost, (route) => route.abort('connectionfailed'))
  await cardLessons(page).open()
  await cardLessons(page).card(pets.id).click()
  await expect(page.getByTestId('waiting-page')).toContainText("This couldn't be loaded")
  await page.unroute(isLost)
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await cards(page).expectCard(1, pets.data.length)
})

test('back from a lesson leads to its list, also after a reload', async ({ page }) => {
  await openLesson(page, pets.data)
  await cards(page).expectCard(1, pets.data.length)
  await page.reload()
  await cards(page).expectCard(1, pets.data.length)
  await page.goBack()
  await expect(cardLessons(page).card(pets.id)).toBeVisible()
})
