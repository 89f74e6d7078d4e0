import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { willAnswer } from '../notificationPermission'
import { cardLessonContent } from '../screens/cardLessons'
import { lesson } from '../screens/lesson'

const words: { storage_key: string }[] = JSON.parse(readFileSync('supabase/seed/word_media.json', 'utf8'))

/** The kinds of what is planned, once for each notification. */
const planned = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const stored = localStorage.getItem('dede-vu-storage/dede-vu-planned-notifications-v1')
    return JSON.parse(stored?.slice(2) ?? '[]').map(({ id }: { id: string }) => id.split('_')[0])
  })
const everyDay = Array(7).fill('daily')

/** Opens a scene's lesson of one card. */
async function openShortLesson(page: Page) {
  const whole = cardLessonContent.find(({ id }) => id === 'lesson-pets')!
  const payload = {
    lessonId: whole.id,
    sceneId: 'do-min-career-1-lobby',
    preloadedLessonData: { ...whole, data: whole.data.slice(0, 1) },
  }
  await page.addInitScript(
    (record) => localStorage.setItem('dede-vu-storage/dede-vu-route-payload:short', `s:${record}`),
    JSON.stringify({ createdAt: Date.now(), payload }),
  )
  await page.goto('/library/lesson-content?payloadId=short')
}

test('new words bring one reminder of the reviews that are due, and it leads to them', async ({
  page,
  session,
  clock,
}) => {
  const due = await page.request.post('/rest/v1/user_reviews', {
    headers: headersOf(session!.access_token),
    data: { user_id: session!.user.id, word_media_key: words[0]!.storage_key, next_review_at: '2020-01-01' },
  })
  expect(due.status()).toBe(201)
  await clock.untilMorning()
  await openShortLesson(page)
  await expect.poll(() => planned(page), { timeout: 20_000 }).toEqual(everyDay)
  await lesson(page).play()
  await expect.poll(async () => (await planned(page)).sort()).toEqual([...everyDay, 'review'])

  await page.goto('/home')
  await clock.forward({ minutes: 5 })
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.getByTestId('notification-banner').filter({ hasText: 'You have 1 review ready.' }).click()
  await expect(page).toHaveURL(/\/me\/review-session/)
  await expect.poll(() => planned(page)).toEqual(everyDay)
})

test('the end of a lesson asks for the permission; the study reminders follow, and leave with the learner', async ({
  page,
}) => {
  await willAnswer(page, 'granted')
  await openShortLesson(page)
  await lesson(page).playToEnd()
  const prompt = page.getByTestId('lesson-notification-prompt')
  await expect(prompt).toContainText('only while this page is open')
  expect(await planned(page)).toEqual([])
  await prompt.getByRole('button').last().click()
  await expect.poll(() => planned(page)).toEqual(everyDay)

  await page.goto('/me/profile')
  await page.getByTestId('btn-logout').click()
  await page.getByTestId('confirm-dialog-leave').click()
  await expect.poll(() => planned(page), { timeout: 20_000 }).toEqual([])
})
