import { expect, test } from '../fixtures'
import { headersOf } from '../headersOf'
import { kill } from '../kill'
import { lesson } from '../screens/lesson'

const letter = (symbol: string) => ({
  screenType: 'letter_pronunciation',
  symbol,
  korean: symbol,
  english: 'syllable',
  pronunciation: 'ga',
})

/** A lesson of two letters, as the library hands it over to the screen that plays it. */
const opening = {
  lessonId: 'offline-lesson',
  source: 'lesson_screen',
  preloadedLessonData: {
    id: 'offline-lesson',
    lesson_number: 1,
    title: 'First letters',
    level: 1,
    korean_level: 'beginner',
    lesson_type: 'card',
    data: [letter('가'), letter('나')],
  },
}

test('a lesson finished offline is kept when the app is killed, and counts once the network is back', async ({
  page,
  network,
  session,
  baseURL,
}) => {
  await page.addInitScript((payload) => {
    const key = 'dede-vu-storage/dede-vu-route-payload:offline'
    if (!localStorage.getItem(key)) {
      localStorage.setItem(key, `s:${JSON.stringify({ createdAt: Date.now(), payload })}`)
    }
  }, opening)
  await page.goto('/library/lesson-content?payloadId=offline')
  await expect(page.getByText('가', { exact: true }).first()).toBeVisible()

  await network.cut()
  await lesson(page).playToEnd()
  const context = page.context()
  // One that is only closed gets its network back for a moment, and the machine's time zone.
  await kill(page)
  await page.close()

  const ask = async (path: string, body?: object) => {
    const headers = headersOf(session!.access_token)
    const options = body && { method: 'POST', body: JSON.stringify(body) }
    return (await fetch(`${baseURL}/rest/v1/${path}`, { headers, ...options })).json()
  }
  const readRows = () => ask('user_content_progress?select=content_id,status')
  expect(await readRows()).toEqual([])

  await context.setOffline(false)
  const later = await context.newPage()
  await later.goto('/')
  await expect.poll(readRows).toEqual([{ content_id: 'offline-lesson', status: 'completed' }])
  await expect
    .poll(() => ask('rpc/get_user_streak_data', { p_user_id: session?.user.id }))
    .toMatchObject([{ current_streak: 1, today_has_activity: true }])
})
