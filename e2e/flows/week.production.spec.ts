import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { recap, summary } from '../screens/afterScene'
import { calls } from '../screens/calls'
import { chat } from '../screens/chat'
import { clips } from '../screens/clips'
import { courses } from '../screens/courses'
import { drama, FIRST_EPISODE } from '../screens/drama'
import { walkFirstRoad } from '../screens/firstRoad'
import { home } from '../screens/home'
import { landing } from '../screens/landing'
import { lesson } from '../screens/lesson'
import { me, review } from '../screens/review'
import { signupGate } from '../screens/signupGate'
import { FIRST_SIMULATION, simulation } from '../screens/simulation'
import { speaking } from '../screens/speaking'
import { streak } from '../screens/streak'
import { vocabulary } from '../screens/vocabulary'

test.use({ person: 'stranger', actionTimeout: 30_000 })

/** What the database holds of the learner on this page. */
async function rows(page: Page, address: string): Promise<Record<string, unknown>[]> {
  const { token } = await signupGate(page).account()
  const headers = headersOf(token)
  return (await page.request.get(`/rest/v1/${address}`, { headers })).json()
}

async function expectStreak(page: Page, days: number) {
  await expect
    .poll(() => rows(page, 'user_profiles?select=streak'))
    .toMatchObject([{ streak: { current: days } }])
  await home(page).open()
  await expect(streak(page).badge).toHaveText(`${days}`)
}

test("a learner's first days", async ({ page, clock, network, openDevice }) => {
  test.setTimeout(600_000)
  await clock.untilMorning()
  const [run, room, call, cards] = [simulation(page), chat(page), calls(page), lesson(page)]
  await clips(page).skipGuide()
  await run.hurry()

  await test.step('day 1: the first episode, and an account', async () => {
    await walkFirstRoad(page, { level: 'absolute_beginner' })
    await expectStreak(page, 1)
  })

  await test.step('a scene in its three sections', async () => {
    await courses(page).open()
    await courses(page).item(1, FIRST_SIMULATION).click()
    await run.meet.click()
    await run.passCard()
    await run.playUntil(recap(page).screen)
    await recap(page).start.click()
    await run.passCard()
    await run.playUntil(summary(page).screen.or(run.sceneCard))
    await expect(async () => {
      if (await run.sceneCard.isVisible()) await run.sceneCard.click({ timeout: 1000 })
      await expect(cards.screen).toBeVisible({ timeout: 1000 })
    }).toPass({ timeout: 30_000 })
    await cards.play()
    await expect
      .poll(() =>
        rows(page, `user_content_progress?select=status,metadata&scene_id=eq.${FIRST_SIMULATION}-knock`),
      )
      .toMatchObject([{ status: 'completed', metadata: { teachingCompleted: true } }])
  })

  await test.step('the chat that the episode opened', async () => {
    await page.goto('/chat')
    await page
      .getByTestId(/^chat-format-survey-/)
      .first()
      .click()
    await page.getByTestId('chat-format-survey-confirm').click()
    await room.section('stories').click()
    await room.card('min-ji-first-night').click()
    await room.rest()
    await room.say('네, 괜찮아요.')
    await room.rest()
  })

  await test.step('a call, and one booked', async () => {
    await call.openRoom()
    await speaking(page).say('right')
    await call.callButton.click()
    await call.accept.click()
    await call.skipToEnd()
    await call.done.click()
    await call.bookNext.click()
    await call.day(3).click()
    await call.save.click()
    await expect.poll(() => rows(page, 'episode_chat_call_schedules?status=eq.scheduled')).not.toEqual([])
  })

  await test.step('clips', async () => {
    await page.goto('/library/tabs/clip')
    await expect(clips(page).words.first()).toBeVisible()
  })

  await test.step('day 2: a review, and a lesson without a network', async () => {
    await clock.forward({ days: 1, minutes: 30 })
    await page.goto('/me')
    await expect(me(page).card).toContainText('items to review')
    const due = (await rows(page, `user_reviews?next_review_at=lte.${clock.now().toISOString()}`)).length
    await expect(me(page).card).toContainText(`${due} items to review`)
    await speaking(page).say('missing')
    await me(page).start.click()
    const batch = Math.min(due, 10)
    await review(page).skip(1, batch)
    await expect.poll(() => rows(page, 'user_reviews?srs_stage=eq.1')).toHaveLength(batch)
    const left = due - batch
    if (left > 0) await review(page).done.click()
    // The review leads back by itself; that must not cross the way to the next page.
    await expect(me(page).card).toContainText(left > 0 ? `${left} item` : 'Nothing to review')

    await vocabulary(page).open()
    await vocabulary(page).day(1).click()
    await expect(page.getByTestId('hangul-tracing-surface')).toBeVisible()
    await network.cut()
    await cards.play()
    await network.restore()
    await expect.poll(() => signupGate(page).progress()).toMatchObject({ 'library-voca-1': 'completed' })
    await expectStreak(page, 2)
  })

  await test.step('day 3: a new character', async () => {
    await clock.forward({ days: 1 })
    await vocabulary(page).open()
    await vocabulary(page).day(2).click()
    await cards.play()
    await vocabulary(page).finish.click()
    await vocabulary(page).leaveLetters.click()
    await expect(page.getByTestId('streak-new-tutor').getByRole('button')).toBeVisible()
    await expectStreak(page, 3)

    await page.goto('/chat')
    await expect(page.getByTestId('chat-list-unread-rovizura-night-drive')).toBeVisible()
    await expect(room.card('seoyeon-phone-fear')).toHaveAccessibleName(/, Locked$/)
    await room.card('rovizura-night-drive').click()
    await room.rest()
    await call.callButton.click()
    await call.accept.click()
    await expect(call.caller).toHaveText('한결 rovizura')
  })

  await test.step('a second device shows the same', async () => {
    const { email } = await signupGate(page).account()
    await page.goto('/me')
    await expect(me(page).words).toHaveText(/^[1-9]/)
    const words = await me(page).words.innerText()

    const { page: other, clock: otherClock } = await openDevice()
    await otherClock.forward({ seconds: (clock.now().getTime() - Date.now()) / 1000 })
    const errors: Error[] = []
    other.on('pageerror', (error) => errors.push(error))
    await landing(other).open()
    await landing(other).signInLink.click()
    await landing(other).google.click()
    await signupGate(other).choose(email)
    await expect(streak(other).badge).toHaveText('3')
    await expect(home(other).node('flash_card_1')).toBeEnabled()
    expect(Object.keys(await drama(other).completed())).toEqual([FIRST_EPISODE])
    await other.goto('/me')
    await expect(me(other).words).toHaveText(words)
    await chat(other).open('min-ji-first-night')
    await expect(chat(other).ownLines).toHaveText(['네, 괜찮아요.'])
    expect(errors).toEqual([])
  })
})
