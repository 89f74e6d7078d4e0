import type { Page } from '@playwright/test'
import { allScreens, expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { willAnswer } from '../notificationPermission'
import { chat } from '../screens/chat'

test.describe.configure({ timeout: 120_000 })

const planned = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const stored = localStorage.getItem('dede-vu-storage/dede-vu-planned-notifications-v1')
    const notifications: { id: string }[] = JSON.parse(stored?.slice(2) ?? '[]')
    return notifications.map(({ id }) => id)
  })
const plannedForChats = async (page: Page) => (await planned(page)).filter((id) => id.startsWith('chat_'))

/** In the chat of which the reminder is the fifth scene. */
async function answer(page: Page, session: { access_token: string }, messages: string[]) {
  for (const message of messages)
    await page.request.post('/functions/v1/scene-chat-turn', {
      headers: headersOf(session.access_token),
      data: { action: 'turn', entrypointId: 'min-ji-weekend', message },
    })
}

test('the gate opens, a reminder takes the place of another chat’s nudge, and its tap leads back', async ({
  page,
  session,
  clock,
}) => {
  await answer(page, session!, ['네', '바다', '네'])
  const room = chat(page)
  await willAnswer(page, 'granted')
  await room.open('do-min-audition')
  await room.rest()
  await page.getByTestId('btn-chat-gate').click()
  await page.getByTestId('btn-chat-gate-allow').click()
  await room.say('아직')
  await expect.poll(() => plannedForChats(page)).toEqual(['chat_nudge_do-min-audition_h16'])
  await room.open('min-ji-weekend')
  await room.rest()
  await room.say('오이')
  await room.rest()
  await page.getByTestId('btn-chat-card-accept').click()
  await expect(room.suggestions).toHaveCount(2, { timeout: 30_000 })
  expect(await plannedForChats(page)).toEqual(['chat_reminder_min-ji-weekend'])

  // It waits for the morning.
  await clock.forward({ hours: 26, minutes: 1 })
  await room.open('do-min-audition')
  await page.getByTestId('notification-banner').getByText('Reply to Zuduz?').click()
  await expect(room.lines.last()).toHaveText('그럼 어디에서 만날까요?')
})

test('a call that was booked on another device rings on this one too', async ({ page, session, clock }) => {
  const answer = await page.request.post('/rest/v1/rpc/schedule_episode_chat_call', {
    headers: headersOf(session!.access_token),
    data: {
      p_session_id: 'do-min-audition',
      p_scheduled_at: new Date(clock.now().getTime() + 3_600_000).toJSON(),
      p_timezone: 'Asia/Seoul',
    },
  })
  const { id } = await answer.json()
  await page.goto('/home')
  await expect.poll(() => planned(page)).toContain(`scheduled_call_${id}`)
  await clock.forward({ hours: 1, minutes: 1 })
  await page.goto('/home')
  await expect(page.getByTestId('notification-banner')).toContainText('Vezid is calling')
})

test('a browser that refuses notifications can still chat; leaving asks once how it was', async ({
  page,
}) => {
  const room = chat(page)
  await willAnswer(page, 'denied')
  await room.open('do-min-audition')
  await room.rest()
  await page.getByTestId('btn-chat-gate').click()
  await page.getByTestId('btn-chat-gate-allow').click()
  await room.say('아직')

  await allScreens(page)
  await room.back.click()
  await page.getByTestId('btn-chat-exit-survey-smile').click()
  // The other question waits for another visit, and the banner for what the list doesn't show.
  await room.section('stories').click()
  await page.getByTestId('chat-list-banner').click()
  await expect(room.lines).toHaveText(['토요일에 시간 있어요?'])
  await room.back.click()
  await expect(room.list).toBeVisible()
})

test('a finished chat reminds nobody, and who closes the gate writes without notifications for good', async ({
  page,
  session,
}) => {
  const room = chat(page)
  await answer(page, session!, ['네', '바다', '네', '오이'])
  await willAnswer(page, 'granted')
  await room.open('min-ji-weekend')
  await room.rest()
  await page.getByTestId('btn-chat-gate').click()
  await page.getByTestId('btn-chat-gate-without').click()
  await expect(room.input).toBeFocused()
  await page.reload()
  await room.rest()
  await expect(page.getByTestId('btn-chat-gate')).toHaveCount(0)

  await page.getByTestId('btn-chat-card-accept').click()
  await expect.poll(() => plannedForChats(page)).toEqual(['chat_reminder_min-ji-weekend'])
  await room.rest()
  await room.say('도서관')
  await expect(room.end).toBeVisible({ timeout: 30_000 })
  expect(await plannedForChats(page)).toEqual([])
})

test.describe('a double tap', () => {
  test.use({ touchShield: true })

  test('on the gate opens no reply that has moved to its place', async ({ page }) => {
    const room = chat(page)
    await page.setViewportSize({ width: 360, height: 640 })
    await willAnswer(page, 'granted')
    await room.open('do-min-audition')
    await room.rest()
    await page.getByTestId('btn-chat-gate').click()
    const allow = page.getByTestId('btn-chat-gate-allow')
    // The card is new, and not yet to be touched.
    await allow.click({ trial: true })
    await allow.dblclick({ delay: 20 })
    await expect(allow).toBeHidden()
    await expect(room.input).toBeFocused()
    await expect(room.mode('writing')).toBeHidden()
  })
})
