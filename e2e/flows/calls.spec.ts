import { expectAccessible } from '../accessibility'
import { expect, test } from '../fixtures'
import { willAnswer } from '../notificationPermission'
import { calls } from '../screens/calls'
import { centerOf } from '../screens/clips'
import { speaking } from '../screens/speaking'

const LIMIT = "You've already completed today's call practice."

test('a call from the list: silence, a right and a wrong answer; refused today, another tomorrow', async ({
  page,
  clock,
}) => {
  const call = calls(page)
  await clock.untilMorning()
  await page.goto('/chat')
  await speaking(page).say('nothing heard')
  await page.getByTestId('chat-list-call-do-min-audition').click()
  await expect(call.ringing).toContainText('Vezid')
  await call.accept.click()
  await expect(call.caller).toHaveText('도민 vezid')
  const firstLine = await call.lines.first().innerText()
  await expect(page.getByTestId('screen-chat')).toHaveCount(1)

  await call.choose(0)
  await expectAccessible(page)
  await call.record.click()
  await expect(call.record).toHaveAccessibleName('Speak')
  await expect(call.status).toHaveText(/In call · 0\//)

  await speaking(page).say('right')
  await call.record.click()
  await expect(call.verdicts).toHaveText(['Well said'])
  await speaking(page).say('wrong')
  await call.choose(1)
  await call.record.click()
  await expect(call.verdicts).toHaveText(['Well said', 'Not quite'])

  const recorded = page.waitForResponse(/complete_call_practice_session/, { timeout: 60_000 })
  await call.skipToEnd()
  await expect(page.getByTestId('call-practice-report-sentences')).toHaveText(`${await call.answers.count()}`)
  expect((await recorded).ok()).toBe(true)
  await call.done.click()
  await call.bookNext.click()
  await page.getByTestId('chat-call-schedule-close').click()

  await call.callButton.click()
  await expect(call.alert).toContainText(LIMIT)
  await call.ok.click()
  await clock.forward({ days: 1 })
  await call.callButton.click()
  await call.accept.click()
  await expect(call.lines.first()).toBeVisible()
  expect(await call.lines.first().innerText()).not.toBe(firstLine)
})

test('nothing sounds into the microphone or after the end, and a call that was hung up is not counted', async ({
  page,
}) => {
  const call = calls(page)
  await call.watchSounds()
  await call.openRoom('min-ji-weekend')
  await speaking(page).say('right')
  await call.callButton.click()
  await call.accept.click()
  await expect(call.caller).toHaveText('민지 zuduz')
  await call.choice(0).waitFor()
  expect(await call.soundsStarted()).toBe(1)

  await page.evaluate("speechScript = [{ at: 20, event: { type: 'start' } }]")
  await call.choose(0)
  await expect.poll(call.isSounding).toBe(true)
  await call.record.click()
  expect(await call.isSounding()).toBe(false)
  await expect(call.lines.getByRole('button')).toBeDisabled()

  await page.goBack()
  await expect(call.report).toContainText('Call ended')
  await expect(call.report).not.toContainText('A1')
  await expect(call.record).toHaveAccessibleName('Speak')
  await call.done.click()
  await call.bookNext.click()
  await page.getByTestId('chat-call-schedule-close').click()

  await call.callButton.click()
  await call.accept.click()
  await expect.poll(call.isSounding).toBe(true)
  await call.end.click()
  await expect(call.report).toBeVisible()
  expect(await call.isSounding()).toBe(false)
})

test.describe('on a first visit', () => {
  test.use({ firstCallBanner: true })

  test('the banner rings once; two presses ring once; declined and left ringing lead back', async ({
    page,
  }) => {
    const call = calls(page)
    await page.clock.install()
    await call.openRoom()
    await speaking(page).say('right')
    await page.getByTestId('fake-call-banner-decline').click()
    await call.coachmark.click()

    await call.callButton.evaluate((button: HTMLElement) => {
      button.click()
      button.click()
    })
    await call.decline.click()
    await expect(call.ringing).toHaveCount(0)

    await call.callButton.click()
    await expect(call.accept).toBeVisible()
    await expect(async () => {
      await page.clock.fastForward(30_000)
      await expect(call.ringing).toHaveCount(0, { timeout: 2000 })
    }).toPass()
    await expect(call.room).toBeVisible()

    await page.reload()
    await expect(call.callButton).toBeEnabled()
    await expect(call.banner).toBeHidden()
  })
})

test('a phone rings on after a reload, but not again when it was refused', async ({ page }) => {
  const call = calls(page)
  await call.openRoom()
  await speaking(page).say('right')
  await call.callButton.click()
  await expect(call.accept).toBeVisible()
  await page.goBack()
  await expect(call.room).toBeVisible()
  await page.evaluate(() => history.forward())
  await page.waitForTimeout(1000)
  await expect(call.ringing).toHaveCount(0)

  await call.callButton.click()
  await expect(call.accept).toBeVisible()
  await page.reload()
  await call.accept.click()
  await expect(call.caller).toHaveText('도민 vezid')
})

test('a call that was hung up doesn’t begin anew after a reload, and invites once', async ({ page }) => {
  const call = calls(page)
  await call.openRoom()
  await speaking(page).say('right')
  await call.callButton.click()
  await call.accept.click()
  await call.choice(0).waitFor({ timeout: 30_000 })
  await call.end.click()
  await expect(call.report).toBeVisible()
  await page.reload()
  await call.bookNext.click()
  await page.getByTestId('chat-call-schedule-close').click()

  await page.reload()
  await expect(call.callButton).toBeEnabled()
  await page.waitForTimeout(1000)
  await expect(call.bookNext).toHaveCount(0)
})

test('a call that another one pushes aside counts as far as it went', async ({ page }) => {
  const call = calls(page)
  await call.openRoom()
  await speaking(page).say('right')
  await call.callButton.click()
  await call.accept.click()
  await call.choose(0)
  const counted = page.waitForResponse(/record_ending/)
  await call.skip.click()
  await expect(call.answers).toHaveCount(1)
  // As a tapped notification does.
  await page.evaluate(() => {
    history.pushState(null, '', '/chat?sessionId=min-ji-weekend-call&mode=call&source=scheduled')
    dispatchEvent(new PopStateEvent('popstate'))
  })
  await expect(call.caller).toHaveText('민지 zuduz')
  expect((await counted).ok()).toBe(true)
})

test('a call needs a microphone, a booking needs notifications and a day', async ({ page }) => {
  const call = calls(page)
  await page.addInitScript(() => {
    navigator.permissions.query = async () => ({ state: 'denied' }) as PermissionStatus
  })
  await call.openRoom()
  await call.callButton.click()
  await expect(call.alert).toContainText('Allow microphone for this site')
  await call.ok.click()
  await expect(call.ringing).toHaveCount(0)

  await call.scheduleButton.click()
  await call.save.click()
  await expect(call.sheet.getByRole('alert')).toHaveText('Select at least one day.')
  await call.day(3).click()
  await call.save.click()
  await expect(call.sheet).toBeHidden()
  await call.scheduleButton.click()
  await call.day(3).click()
  await call.save.click()
  await expect(call.alert).toContainText('No more calls are booked.')
})

test('who refuses notifications can call, but not be called', async ({ page }) => {
  const call = calls(page)
  await willAnswer(page, 'denied')
  await call.openRoom()
  await speaking(page).say('right')
  await call.scheduleButton.click()
  await expect(call.alert).toContainText('Allow notifications for this site')
  await call.ok.click()
  await call.callButton.click()
  await call.accept.click()
  await expect(page.getByTestId('call-practice-choose-first')).toBeVisible({ timeout: 30_000 })
})

test('a call that is finished without a connection counts, in the voice of whoever rang', async ({
  page,
  network,
}) => {
  const call = calls(page)
  await page.route(/scripts\/.*\.json/, (route) => route.fulfill({ json: { id: 'x', turns: [{}] } }))
  await call.openRoom()
  await speaking(page).say('right')
  await call.callButton.click()
  await call.accept.click()
  await expect(call.lines.first()).toContainText('오늘 어땠어요?')
  await expect(call.caller).toHaveText('도민 vezid')
  await network.cut()
  await call.skipToEnd()
  await call.done.click()
  await call.callButton.click()
  await expect(call.alert).toContainText(LIMIT)

  const recorded = page.waitForResponse(/complete_call_practice_session/)
  await network.restore()
  await recorded
  await page.goto('/chat?sessionId=do-min-audition-call&mode=call')
  await expect(page.getByTestId('call-practice-daily-limit')).toContainText(LIMIT)
})

test('a booking outlives a failed read and a failed save, and its notification opens the call', async ({
  page,
  network,
  clock,
}) => {
  const call = calls(page)
  await call.openRoom()
  await speaking(page).say('right')
  // Far from today in every time zone.
  const weekday = (clock.now().getDay() + 3) % 7
  await call.scheduleButton.click()
  await call.day(weekday).click()
  await call.time(weekday).click()
  await call.wheelRow('hour', 6).click()
  await call.wheelRow('minute', 2).click()
  await expectAccessible(page)
  await page.keyboard.press('Escape')
  await expect(call.pickerDone).toBeHidden()
  await expect(call.time(weekday)).toBeFocused()
  await call.time(weekday).click()
  await page.goBack()
  await expect(call.pickerDone).toBeHidden()
  const booking = page.waitForResponse(/schedule_episode_chat_call/)
  await call.save.click()
  const bookedAt = Date.parse((await (await booking).json()).scheduled_at)
  await expect(call.sheet).toBeHidden()

  await network.failEach(1, /episode_chat_call_schedules|schedule_episode_chat_call/, {
    status: 400,
    json: {},
  })
  await call.scheduleButton.click()
  await expect(call.alert).toContainText("Couldn't load the call schedule.")
  await call.ok.click()
  await expect(call.sheet).toBeHidden()

  await call.scheduleButton.click()
  await expect(call.time(weekday)).toContainText('19 : 02')
  await call.day(weekday).click()
  await call.day((weekday + 1) % 7).click()
  await call.save.click()
  await expect(call.alert).toContainText("Couldn't save the call schedule.")
  await call.ok.click()
  await expect(call.time((weekday + 1) % 7), 'what was chosen stays for the next try').toBeVisible()

  // The app is closed until the time has come.
  await page.goto('/backend/health')
  await clock.forward({ seconds: (bookedAt - Date.now()) / 1000 })
  await page.goto('/home')
  const answered = page.waitForResponse(/mark_episode_chat_call_answered/)
  await page.getByTestId('notification-banner').getByText('Vezid is calling').click()
  await expect(call.lines.first()).toBeVisible()
  await expect(call.caller).toHaveText('도민 vezid')
  expect(await (await answered).json()).toMatchObject({ status: 'answered' })
})

test.describe('double taps', () => {
  test.use({ touchShield: true })

  test('an hour that is tapped twice is the one that is chosen', async ({ page }) => {
    const call = calls(page)
    await page.clock.install()
    await call.openRoom()
    await call.scheduleButton.click()
    await call.day(2).click()
    await call.time(2).click()
    const hour = call.wheelRow('hour', 6)
    await hour.click({ trial: true })
    const { x, y } = await centerOf(hour)
    // Stands still, so that a busy machine can't part the taps.
    await page.clock.pauseAt(Date.now() + 60_000)
    await page.touchscreen.tap(x, y)
    await expect(hour).toBeChecked()
    await page.touchscreen.tap(x, y)
    await page.clock.resume()
    await expect(call.time(2)).toContainText('19 :')
    await expect(hour).toBeChecked()
  })
})

test('a booked call comes on top of the one made by hand, goes on with the next script, and counts', async ({
  page,
  clock,
}) => {
  const call = calls(page)
  const hoursUntil = (hour: number) => (24 + hour - clock.now().getUTCHours() - 9) % 24 || 24
  await clock.forward({ hours: hoursUntil(9) })
  await call.openRoom()
  await speaking(page).say('right')
  await call.callButton.click()
  await call.accept.click()
  const firstLines = [await call.lines.first().innerText()]
  await call.skipToEnd()
  await call.done.click()

  // The invitation leads to the schedule; today is one of its days, and 20:00 its first time.
  await call.bookNext.click()
  const today = await page.evaluate(() => new Date().getDay())
  await call.day(today).click()
  const booking = page.waitForResponse(/schedule_episode_chat_call/)
  await call.save.click()
  const bookedAt = Date.parse((await (await booking).json()).scheduled_at)
  expect(bookedAt - clock.now().getTime()).toBeLessThan(24 * 3_600_000)
  await expect(call.sheet).toBeHidden()

  await page.goto('/backend/health')
  await clock.forward({ seconds: (bookedAt - clock.now().getTime()) / 1000 + 1 })
  await page.goto('/home')
  await page.getByTestId('notification-banner').getByText('Vezid is calling').click()
  firstLines.push(await call.lines.first().innerText())
  const recorded = page.waitForResponse(/complete_call_practice_session/, { timeout: 60_000 })
  await call.skipToEnd()
  expect(await (await recorded).json()).toMatchObject([{ character_completed_calls: 2 }])
  await call.done.click()

  // The day's own call is over, and so is the booked one.
  await page.getByTestId('call-end-intro-cta').click()
  await page.getByTestId('chat-call-schedule-close').click()
  await call.callButton.click()
  await expect(call.alert).toContainText(LIMIT)
  await call.ok.click()
  await clock.forward({ days: 1 })
  await call.callButton.click()
  await call.accept.click()
  firstLines.push(await call.lines.first().innerText())
  expect(new Set(firstLines).size).toBe(3)
})
