import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { drama } from '../screens/drama'
import { home } from '../screens/home'
import { lesson } from '../screens/lesson'
import { me } from '../screens/review'
import { signupGate } from '../screens/signupGate'
import { streak } from '../screens/streak'

const ELEMENTARY = 3

test('a week of the home path: every screen says what the database holds', async ({
  page,
  clock,
  network,
}) => {
  test.setTimeout(600_000)
  await clock.untilMorning()
  let known = { due: 0, words: 0, phrases: 0 }
  const rows = async (address: string) => {
    const { token } = await signupGate(page).account()
    const headers = headersOf(token)
    // biome-ignore lint/suspicious/noExplicitAny: as the backend answers
    return (await page.request.get(`/rest/v1/${address}`, { headers })).json() as Promise<any[]>
  }
  const [path, own, celebration] = [home(page), me(page), streak(page)]
  await drama(page).knowHints()
  await drama(page).hurry()
  await path.open()
  await path.chooseLevel(ELEMENTARY)

  const media = await rows('word_media?select=storage_key,media_type')
  const isWord = new Map(media.map((one) => [one.storage_key, one.media_type === 'word']))

  for (let day = 1; day <= 7; day += 1) {
    await test.step(`day ${day}`, async () => {
      await path.open()
      await path.start.click()
      const player = drama(page)
      await expect(lesson(page).screen.or(player.video)).toBeVisible({ timeout: 30_000 })
      if (await player.video.isVisible()) await player.playUntil(celebration.celebration)
      else {
        await lesson(page).playToEnd()
        await expect(page.getByTestId('completion-words')).toHaveText(/^[1-9]/)
        await expect(page.getByTestId('completion-flames')).toHaveAccessibleName(`${day} / 7`)
        await leaveEnd(page)
      }
      await expect(celebration.number).toHaveAccessibleName(`${day}`)
      await celebration.goOn()

      await expect.poll(() => rows('user_daily_activities?select=lesson_count')).toHaveLength(day)
      const learned = await rows('user_reviews?select=next_review_at,word_media_key')
      const due = learned.filter(({ next_review_at }) => Date.parse(next_review_at) <= +clock.now())
      const words = learned.filter(({ word_media_key }) => isWord.get(word_media_key))
      const count = { due: due.length, words: words.length, phrases: learned.length - words.length }
      expect(await rows('user_profiles?select=streak')).toMatchObject([{ streak: { current: day } }])
      expect(count.due).toBe(known.words + known.phrases)
      // An episode's cards repeat its words.
      expect(count.words).toBeGreaterThanOrEqual(Math.max(1, known.words))

      await path.open()
      await expect(celebration.badge).toHaveText(`${day}`)
      await page.goto('/me')
      await expect(own.words).toHaveText(`${count.words}`)
      await expect(own.phrases).toHaveText(`${count.phrases}`)
      const today = `Words ${count.words - known.words}, Phrases ${count.phrases - known.phrases}`
      await expect(own.today).toHaveAccessibleName(new RegExp(`${today}$`))
      await expect(page.getByTestId('streak-card')).toHaveAccessibleName(new RegExp(`^${day} `))
      const reviews = count.due > 0 ? `${count.due} items to review` : 'Nothing to review'
      await expect(own.card).toContainText(reviews)
      known = count
      await clock.forward({ days: 1 })
    })
  }

  await test.step('after a missed day', async () => {
    await page.reload()
    await expect(page.getByTestId('streak-card')).toHaveAccessibleName(/^7 /)
    await clock.forward({ days: 1 })
    await page.reload()
    await expect(page.getByTestId('streak-card')).toHaveAccessibleName(/^0 /)
  })

  await test.step('the streak begins anew, without a network', async () => {
    await path.open()
    await path.start.click()
    await expect(lesson(page).screen).toBeVisible()
    await network.cut()
    await lesson(page).playToEnd()
    await expect(page.getByTestId('completion-flames')).toHaveAccessibleName('1 / 7')
    await leaveEnd(page)
    await expect(celebration.number).toHaveAccessibleName('1')
    // The first streak has unlocked him for good.
    await page.getByTestId('streak-milestone-3').click()
    await expect(page.getByTestId('streak-milestone-preview')).toContainText('Unlocked!')
    await page.goBack()
    await celebration.goOn()
    await network.restore()

    await expect.poll(() => rows('user_daily_activities?select=lesson_count')).toHaveLength(8)
    expect(await rows('user_profiles?select=streak')).toMatchObject([{ streak: { current: 1, longest: 7 } }])
    await page.goto('/me/streak-detail')
    await expect(page.getByTestId('streak-detail-number')).toHaveText('1')
    const days = await rows('user_daily_activities?select=activity_date&order=activity_date')
    const dates = days.map(({ activity_date }) => activity_date.split('-'))
    const ofMonth = dates.filter(([, month]) => month === dates.at(-1)[1])
    await expect(page.getByRole('img', { name: /, practiced$/ })).toHaveText(
      ofMonth.map(([, , day]) => `${Number(day)}`),
    )
  })
})

/** What was achieved and the letters typed, up to the celebration. */
async function leaveEnd(page: Page) {
  const leave = lesson(page).end.or(page.getByTestId('alphabet-progress-result-continue'))
  await expect(async () => {
    if (await leave.first().isVisible())
      await leave
        .first()
        .click({ timeout: 1000 })
        .catch(() => {})
    await expect(streak(page).celebration).toBeVisible({ timeout: 500 })
  }).toPass({ timeout: 60_000 })
}
