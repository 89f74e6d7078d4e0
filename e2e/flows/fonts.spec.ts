import { allScreens, expect, test } from '../fixtures'
import { cardLessons } from '../screens/cardLessons'
import { lesson } from '../screens/lesson'

test('letters come as they are needed: Latin ones ahead, Korean ones with their words', async ({ page }) => {
  const sizes = new Map<string, number>()
  page.on('response', async (answer) => {
    if (!answer.url().includes('.woff2')) return
    // A busy browser may have dropped it by then.
    const body = await answer.body().catch(() => '')
    sizes.set(answer.url(), body.length)
  })
  const loaded = () => [...sizes.values()].reduce((sum, size) => sum + size, 0)
  const isDrawn = (text: string) =>
    page.evaluate(
      (letters) =>
        ['Regular', 'Medium', 'SemiBold', 'Bold'].some((weight) =>
          document.fonts.check(`16px Poppins-${weight}`, letters),
        ),
      text,
    )

  await cardLessons(page).open()
  await allScreens(page)
  await expect.poll(() => isDrawn('abc')).toBe(true)
  expect(loaded()).toBeLessThan(100_000)
  expect(await isDrawn('고양이')).toBe(false)

  await cardLessons(page).start('lesson-pets')
  await expect(lesson(page).screen).toContainText('고양이')
  await expect.poll(() => isDrawn('고양이')).toBe(true)
  expect(loaded()).toBeLessThan(300_000)
})

test('letters that were missed without a connection come with it', async ({ page, network }) => {
  const isDrawn = () => page.evaluate(() => document.fonts.check('16px Poppins-Regular', '괜찮'))
  await page.goto('/home')
  await network.cut()
  await page.evaluate(() => {
    const text = Object.assign(document.createElement('p'), { textContent: '괜찮' })
    text.style.fontFamily = 'Poppins-Regular'
    document.body.append(text)
  })
  await expect
    .poll(() => page.evaluate(() => [...document.fonts].some(({ status }) => status === 'error')))
    .toBe(true)
  expect(await isDrawn()).toBe(false)
  await network.restore()
  await expect.poll(isDrawn).toBe(true)
})
