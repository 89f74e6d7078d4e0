import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { lesson } from '../screens/lesson'
import { streak } from '../screens/streak'
import { vocabulary } from '../screens/vocabulary'

/** The same moment is exactly one day later in the second place. */
const TODAY = 'Pacific/Honolulu'
const TOMORROW = 'Pacific/Kiritimati'

test.use({ timezoneId: TODAY })

async function finishDay(page: Page, number: number) {
  const { day, finish, leaveLetters } = vocabulary(page)
  await day(number).dblclick({ delay: 40 })
  await lesson(page).play()
  await finish.click()
  await leaveLetters.click()
}

test('the first lesson of a day is celebrated, and the next day again', async ({
  page,
  session,
  baseURL,
  openDevice,
}) => {
  test.slow()
  const moveLearnerTo = async (timezone: string) => {
    const answer = await fetch(`${baseURL}/rest/v1/user_profiles?id=eq.${session?.user.id}`, {
      method: 'PATCH',
      headers: { 'content-type': 'application/json', ...headersOf(session!.access_token) },
      body: JSON.stringify({ timezone }),
    })
    expect(answer.ok).toBe(true)
  }
  await moveLearnerTo(TODAY)
  const first = streak(page)
  await vocabulary(page).open()
  await expect(first.badge).toHaveText('0')
  await finishDay(page, 1)
  await expect(first.number).toHaveAccessibleName('1')

  await first.share.click()
  const download = page.waitForEvent('download')
  await first.shareCard.click()
  const picture = await readFile(await (await download).path())
  expect([picture.readUInt32BE(16), picture.readUInt32BE(20)]).toEqual([1080, 1920])
  await page.keyboard.press('Escape')

  await first.leave.click()
  await expect(page).toHaveURL(/\/library\/tabs\/voca/)
  await expect(first.badge).toHaveText('1')

  await finishDay(page, 2)
  await expect(page).toHaveURL(/\/library\/tabs\/voca/)
  await expect(first.celebration).toHaveCount(0)

  await moveLearnerTo(TOMORROW)
  const storageState = await page.context().storageState()
  await page.close()
  const { page: laterPage } = await openDevice({ storageState, timezoneId: TOMORROW })
  const later = streak(laterPage)
  await vocabulary(laterPage).open()
  await expect(later.badge).toHaveText('1')
  await finishDay(laterPage, 3)
  await expect(later.number).toHaveAccessibleName('2')
  await later.leave.click()
  await expect(later.badge).toHaveText('2')
  await laterPage.getByTestId('library-tabs-back').click()
  await laterPage.getByTestId('tab-me').click()
  await laterPage.getByTestId('streak-card').click()
  await expect(laterPage.getByTestId('streak-detail-number')).toHaveText('2')
})
