import { expect, test } from '../fixtures'
import { walkFirstRoad } from '../screens/firstRoad'
import { home } from '../screens/home'
import { lesson } from '../screens/lesson'

test.use({ person: 'stranger' })

test('a newcomer walks the whole first road in the app as it is shipped', async ({ page }) => {
  test.slow()
  await walkFirstRoad(page, { level: 'absolute_beginner' })
  await expect(home(page).node('story_1')).toContainText('Clear')
  await home(page).start.click()
  await expect(lesson(page).screen).toBeVisible()
})
