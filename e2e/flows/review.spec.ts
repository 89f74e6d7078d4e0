import { expectAccessible } from '../accessibility'
import { allScreens, expect, test } from '../fixtures'
import { cardLessonContent } from '../screens/cardLessons'
import { lesson } from '../screens/lesson'
import { me, review, reviewRows, seededWords } from '../screens/review'
import { speaking } from '../screens/speaking'

const words = seededWords.filter(({ media_type }) => media_type === 'word')
const sentences = seededWords.filter(
  ({ media_type, word_kor }) => media_type === 'sentence' && word_kor.split(' ').length === 3,
)

test("a scene's words count today, and are due tomorrow", async ({ page, clock }) => {
  const whole = cardLessonContent.find(({ id }) => id === 'lesson-pets')!
  const payload = {
    lessonId: whole.id,
    sceneId: 'do-min-life-1-knock',
    preloadedLessonData: { ...whole, data: whole.data.slice(0, 1) },
  }
  await page.addInitScript(
    (record) => localStorage.setItem('dede-vu-storage/dede-vu-route-payload:short', `s:${record}`),
    JSON.stringify({ createdAt: Date.now(), payload }),
  )
  await page.goto('/library/lesson-content?payloadId=short')
  const registered = page.waitForResponse(/record_ending/, { timeout: 60_000 })
  await lesson(page).play()
  const count = (await (await registered).json()).words.length

  await page.goto('/me')
  await expect(me(page).card).toContainText('Nothing to review')
  const figures = await Promise.all([me(page).words.innerText(), me(page).phrases.innerText()])
  expect(Number(figures[0]) + Number(figures[1])).toBe(count)
  await expect(me(page).today).toHaveAccessibleName(new RegExp(`Words ${figures[0]}, Phrases ${figures[1]}$`))

  await clock.forward({ days: 1 })
  await page.reload()
  await expect(me(page).card).toContainText(`${count} items to review`)
  await me(page).start.click()
  await expect(review(page).place).toHaveText(`1/${Math.min(count, 10)}`)
})

test('twelve reviews come as ten and two, masked by stage; the end survives without a network', async ({
  page,
  session,
  network,
}) => {
  const rows = reviewRows(page, session!)
  await rows.add([
    [words[0]!, 0],
    [words[1]!, 1],
    [sentences[0]!, 1],
    [sentences[1]!, 2],
    [sentences[2]!, 3],
    ...words.slice(2, 9).map((word): [typeof word, number] => [word, 0]),
  ])
  const run = review(page)
  await speaking(page).say('missing')
  await page.goto('/me')
  await expect(me(page).card).toContainText('12 items to review')
  await me(page).start.click()
  for (const [index, blanks] of [0, 1, 1, 2, 3].entries()) {
    await expect(run.place).toHaveText(`${index + 1}/10`)
    await expect(run.blanks).toHaveCount(blanks)
    if (blanks === 3) {
      await expectAccessible(page)
      await run.blanks.first().click()
      await expect(run.blanks).toHaveCount(2)
    }
    await run.cantSpeak.click()
  }
  await run.skip(6, 10)
  await run.keepGoing.click()
  await expect.poll(rows.stages).toEqual([0, 0, 1, 1, 1, 1, 1, 1, 2, 2, 3, 4])

  await expect(run.place).toHaveText('1/2')
  await network.cut()
  await run.skip(1, 2)
  await expect(page.getByTestId('btn-me-retry')).toBeVisible()
  await expect(me(page).words).toHaveText('9')
  await network.restore()
  await expect(me(page).card).toContainText('Nothing to review')
  await expect.poll(rows.stages).toEqual([1, 1, 1, 1, 1, 1, 1, 1, 2, 2, 3, 4])
})

test.describe("on the day's first practice", () => {
  test.use({ communityCard: true, viewport: { width: 360, height: 640 } })

  test('a failed read is tried again, a pass moves on, and leaving early saves nothing', async ({
    page,
    session,
    network,
  }) => {
    const rows = reviewRows(page, session!)
    await rows.add(words.slice(0, 3).map((word) => [word, 0]))
    const run = review(page)
    await speaking(page).say('right')
    await network.failEach(1, /get_due_reviews/, { status: 500, json: {} })
    await page.goto('/me/review-session')
    await allScreens(page)
    await page.getByTestId('waiting-page-retry').click()
    await expect(page.getByTestId('daily-popup')).toBeVisible()
    // It covers neither the word nor the microphone.
    await speaking(page).sentence.click({ trial: true })
    await run.record.click()
    await expect(page.getByTestId('daily-popup')).toBeHidden()
    await expect(run.place).toHaveText('1/3')

    await run.record.click()
    await expect(run.place).toHaveText('2/3')
    await speaking(page).say('wrong')
    await run.record.click()
    await run.next.click()
    await expect(run.place).toHaveText('3/3')

    await page.goBack()
    await page.getByTestId('confirm-dialog-stay').click()
    await page.getByTestId('btn-review-close').click()
    await page.getByTestId('confirm-dialog-leave').click()
    await expect(me(page).card).toContainText('3 items to review')
    expect(await rows.stages()).toEqual([0, 0, 0])
  })
})
