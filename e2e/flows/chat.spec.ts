import type { Page } from '@playwright/test'
import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { chat } from '../screens/chat'
import { drama, FIRST_DRAMA } from '../screens/drama'
import { speaking } from '../screens/speaking'
import { streak } from '../screens/streak'

const TURN = /scene-chat-turn/

test.describe.configure({ timeout: 120_000 })

test('a chat is written, spoken and filled in to its end', async ({ page }) => {
  const room = chat(page)
  await speaking(page).say('right')
  await room.open('min-ji-first-night')

  await room.pick('네, 괜찮아요.')
  await room.mode('writing').click()
  // Also in half of a phone's screen.
  await page.setViewportSize({ width: 360, height: 330 })
  await room.write('네, 괜찮아요.')
  await page.setViewportSize({ width: 393, height: 852 })
  await expect(page.getByTestId('chat-message-correct')).toHaveCount(1)

  await room.pick('조금 추워요.')
  // By keyboard, a word goes in and out in its place.
  const word = page.getByTestId('chat-writing-chip').first()
  await word.press('Enter')
  await expect(page.getByTestId('chat-writing-picked')).toHaveCount(1)
  await page.keyboard.press('Enter')
  await expect(page.getByTestId('chat-writing-picked')).toHaveCount(0)
  await room.write('추워요. 조금')
  await expect(page.getByTestId('chat-writing-picked')).toHaveText([
    /^조금.*jo-geum$/,
    /^추워요\..*chu-wo-yo\.$/,
  ])
  await expectAccessible(page)
  await page.getByTestId('btn-chat-writing-send').click()

  const wrong = room.clozeWord('배고파요')
  await wrong.press('Enter')
  const sentence = page.getByTestId('chat-cloze-sentence')
  await expect(sentence).toContainText('배고파요')
  await page.keyboard.press('Enter')
  await expect(sentence).toContainText('___')
  await page.keyboard.press('Enter')
  await room.clozeContinue.waitFor()
  await expect(page.locator(':focus')).toHaveText('Continue')
  await page.keyboard.press('Tab')
  await expect(room.clozeContinue).toBeFocused()
  await page.keyboard.press('Enter')

  await page.getByTestId('chat-mode-speaking').click()
  await room.pick('커피 주세요.')
  await expect(room.end).toBeInViewport({ timeout: 30_000 })
  // From the newest message, by way of its sound.
  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  await expect(room.end).toBeFocused()
  await expect(room.ownLines).toHaveText([
    '네, 괜찮아요.',
    '조금 추워요.',
    '할머니, 감사합니다.',
    '커피 주세요.',
  ])
  await expect(page.getByTestId('chat-message-correct')).toHaveCount(1)
  await expect(room.input).toBeHidden()

  const newest = page.getByTestId('story-hero')
  await room.end.click()
  await expect(newest).toBeInViewport()
  await page
    .getByTestId(/^story-shelf-/)
    .last()
    .scrollIntoViewIfNeeded()
  await expect(newest).not.toBeInViewport()
  await room.tab.click()
  await room.section('stories').click()
  await room.card('min-ji-first-night').click()
  await room.end.click()
  await expect(newest).toBeInViewport()
})

test('a turn that fails, or whose answer is lost, loses no text and doubles no message', async ({
  page,
  network,
}) => {
  const room = chat(page)
  await room.open('min-ji-weekend')
  await room.rest()
  await network.cut()
  await room.input.fill('조금 바빠요')
  await room.send.click()
  await expect(room.error).toHaveText('Unable to send that message.')
  await expect(room.input).toHaveValue('조금 바빠요')
  await expect(room.ownLines).toHaveCount(0)

  // The turn arrives, but no answer does; not even to the question what has arrived.
  await page.route(TURN, async (route) => {
    await route.fetch()
    await route.abort()
  })
  await network.restore()
  await Promise.all([
    page.waitForEvent('requestfailed', (request) => !!request.postData()?.includes('바빠요')),
    room.send.click(),
  ])
  await expect(room.input).toHaveValue('조금 바빠요')
  await page.unrouteAll({ behavior: 'wait' })
  await room.input.press('Enter')
  await expect(room.lines.last()).toHaveText('어디에 갈까요?', { timeout: 30_000 })
  await expect(room.lines).toHaveText([
    '토요일에 시간 있어요?',
    '조금 바빠요',
    // Whatever she answers.
    /./,
    '어디에 갈까요?',
  ])
})

test('a message that could not be sent waits in its room, also while a second tab shows that room', async ({
  page,
  network,
}) => {
  const room = chat(page)
  const otherPage = await page.context().newPage()
  const secondTab = chat(otherPage)
  for (const tab of [room, secondTab]) {
    await tab.open('min-ji-weekend')
    await tab.rest()
  }
  await network.cut()
  await room.input.fill('조금 바빠요')
  await room.send.click()
  await expect(room.error).toHaveText('Unable to send that message.')
  await room.back.click()
  await expect(room.list).toBeVisible()

  // Both tabs read what they show as soon as they can.
  const reading = otherPage.waitForResponse(TURN)
  await network.restore()
  await (await reading).finished()
  await room.card('min-ji-weekend').click()
  await room.rest()
  await expect(room.input).toHaveValue('조금 바빠요')
})

test('leaving in the middle of an answer, a reload and a second device show the same', async ({
  page,
  browser,
  baseURL,
  session,
}) => {
  const room = chat(page)
  await page.goto('/chat')
  await expect(room.tab).toContainText('2')
  await expectAccessible(page)
  await room.card('do-min-audition').click()
  await room.rest()
  await expect(room.tab).toBeHidden()
  await room.input.fill('my hovercraft is full of eels')
  await page.getByTestId('btn-chat-translate').click()
  await expect(room.error).toContainText('There is no translation for this yet.')
  await room.input.fill('is something wrong')
  await expect(room.error).toHaveCount(0)
  await page.getByTestId('btn-chat-translate').click()
  await Promise.all([
    page.waitForResponse((response) => !!response.request().postData()?.includes('"turn"')),
    page.getByTestId('btn-chat-translation-send').click(),
  ])
  await page.goBack()
  await expect(room.list).toBeVisible()
  await expect(room.tab).toContainText('1')

  const lines = [
    '아직 안 자요?',
    '무슨 일 있어요?',
    '사실은 너무 떨려요.',
    '내일 오디션이 있어요.',
    '무슨 노래가 좋을까요?',
  ]
  const expectWhole = async (on: Page) => {
    await expect(chat(on).lines).toHaveText(lines)
    await expect(chat(on).suggestions).toHaveText(['빠른 노래가 좋아요.', '느린 노래가 좋아요.'])
    await expect(chat(on).input).toHaveValue('')
  }
  await room.card('do-min-audition').click()
  await expectWhole(page)
  await page.reload()
  await expectWhole(page)

  const other = await browser.newPage({ baseURL })
  await other.addInitScript(
    (stored) => localStorage.setItem('supabase-auth/sb-127-auth-token', stored),
    `s:${JSON.stringify(session)}`,
  )
  await chat(other).open('do-min-audition-call')
  await expectWhole(other)
  await other.close()
})

test('the list finds a Korean name, marks what is finished, and keeps a request made offline', async ({
  page,
  network,
  session,
}) => {
  const room = chat(page)
  const headers = headersOf(session!.access_token)
  for (const message of ['빠른', '빠른', '네', '지하철', '', '파이팅']) {
    const said = message ? { message } : { sceneId: 'news' }
    await page.request.post('/functions/v1/scene-chat-turn', {
      headers,
      data: { action: 'turn', entrypointId: 'do-min-audition', ...said },
    })
  }
  await page.goto('/chat')
  await expect(room.card('do-min-audition')).toContainText('Finished')
  await expect(room.card('min-ji-weekend')).not.toContainText('Finished')
  await page.getByTestId('chat-list-search').fill('민지 Zuduz')
  await expect(room.card('do-min-audition')).toHaveCount(0)
  await expect(room.card('min-ji-weekend')).toBeVisible()

  await network.cut()
  await page.getByTestId('story-request-card').click()
  await page.getByTestId('story-request-name').fill(' Jun ')
  await page.getByTestId('btn-story-request-submit').click()
  await expect(page.getByText("We'll make your character within 2 days.")).toBeVisible()
  const request = page.waitForResponse(/character_requests/)
  await network.restore()
  const added = await request
  expect([added.status(), added.request().postDataJSON()]).toMatchObject([201, { name: 'Jun', greeting: '' }])
})

test('overnight and without a connection the list keeps its chats, and whom a streak has unlocked', async ({
  page,
  clock,
  network,
  session,
}) => {
  const headers = headersOf(session!.access_token)
  const data = [1, 2, 3].map((back) => ({
    user_id: session?.user.id,
    activity_date: new Date(Date.now() - back * 86_400_000).toISOString().slice(0, 10),
    lesson_count: 1,
  }))
  expect((await page.request.post('/rest/v1/user_daily_activities', { headers, data })).status()).toBe(201)

  const { card, tab } = chat(page)
  await page.goto('/chat')
  await expect(card('seoyeon-phone-fear')).toHaveAccessibleName(/, Locked$/)
  await expect(card('rovizura-night-drive')).not.toHaveAccessibleName(/, Locked$/)

  await network.cut()
  await clock.forward({ days: 2 })
  await page.getByTestId('tab-me').click()
  await tab.click()
  await expect(card('seoyeon-phone-fear')).toHaveAccessibleName(/, Locked$/)
  await expect(card('rovizura-night-drive')).not.toHaveAccessibleName(/, Locked$/)
})

test('a question that is answered already is passed by itself, but not to a backend that refuses', async ({
  page,
  session,
}) => {
  const room = chat(page)
  const headers = headersOf(session!.access_token)
  for (const message of ['빠른', '빠른', '네', '지하철']) {
    const data = { action: 'turn', entrypointId: 'do-min-audition', message }
    await page.request.post('/functions/v1/scene-chat-turn', { headers, data })
  }
  await page.addInitScript(() => Object.defineProperty(Notification, 'permission', { get: () => 'granted' }))
  let refused = 0
  await page.route(TURN, (route) => {
    if (!route.request().postData()?.includes('"turn"')) return route.continue()
    refused += 1
    return route.fulfill({ status: 500, json: {} })
  })
  await room.open('do-min-audition')
  await expect(room.error).toHaveText('Unable to continue this chat.')
  const later = page.getByTestId('btn-chat-card-later')
  await expect(later).toBeVisible()
  expect(refused).toBe(1)
  await page.unrouteAll({ behavior: 'wait' })
  await later.click()
  await expect(later).toHaveCount(0)
  await expect(room.error).toHaveCount(0)
})

test('the keyboard covers neither the input nor the newest message', async ({ page }) => {
  const room = chat(page)
  await page.setViewportSize({ width: 360, height: 640 })
  await room.open('do-min-audition')
  await room.rest()
  await page.getByTestId('btn-chat-compose').click()
  await expect(room.input).toBeFocused()
  await room.say('왜요?')
  await page.evaluate(() => {
    Object.defineProperty(visualViewport, 'height', { value: 360 })
    visualViewport?.dispatchEvent(new Event('resize'))
  })
  await expect(room.lines).toHaveCount(5, { timeout: 30_000 })
  await expect(room.lines.last()).toBeInViewport({ ratio: 1 })
  const { y, height } = (await room.input.boundingBox())!
  expect(y + height).toBeLessThanOrEqual(360)
  await expect(room.input).toBeFocused()
})

test('a finished episode opens its chat at once, and the room leads back to the drama', async ({ page }) => {
  const room = chat(page)
  const player = drama(page)
  await player.hurry()
  await player.knowHints()
  await page.goto('/chat')
  await room.section('stories').click()
  await room.card('min-ji-first-night').click()
  await expect(page.getByText('Watch “Moonlight Guesthouse” to open this chat.')).toBeVisible()
  // Whoever reads it first still finds the way there.
  await page.waitForTimeout(3000)
  await page.getByRole('button', { name: 'Play', exact: true }).click()
  await expect(room.tab).toContainText('2')
  await player.upNext.click()
  await player.playUntil(streak(page).leave)
  await expect(room.tab).toContainText('3')

  await page.goto(`/story/drama/${FIRST_DRAMA}`)
  await player.chat.click()
  await expect(room.lines).toHaveText(['휴대폰 이제 괜찮아요?'])
  await room.back.click()
  await expect(player.detail).toBeVisible()
  await expect(player.chat).toHaveText('')
  await expect(room.tab).toContainText('2')
  await expect(page.getByTestId('screen-chat-room')).toHaveCount(0)
})
