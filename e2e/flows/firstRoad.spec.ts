import { expect, test } from '../fixtures'
import { walkFirstRoad } from '../screens/firstRoad'

test.use({ person: 'stranger' })

test('a newcomer learns the first words of the home path and keeps them under a name', async ({ page }) => {
  await walkFirstRoad(page, { level: 'absolute_beginner' })
})

test('whoever knows some Korean begins with the first day lesson', async ({ page }) => {
  await walkFirstRoad(page, { level: 'beginner' })
})

test('the same road, loaded again at every step', async ({ page }) => {
  test.slow()
  await walkFirstRoad(page, {
    level: 'absolute_beginner',
    onScreen: async (testId) => {
      await page.reload()
      await expect(page.getByTestId(testId).filter({ visible: true }).first()).toBeVisible()
    },
  })
})

test('the same road, with every call to the backend failing once', async ({ page, network }) => {
  test.slow()
  await network.failEach()
  await walkFirstRoad(page, { level: 'absolute_beginner' })
})

test.describe('in Japanese', () => {
  test.use({ locale: 'ja-JP' })
  test('the same road in another language', async ({ page }) => {
    await walkFirstRoad(page, { level: 'absolute_beginner' })
  })
})
