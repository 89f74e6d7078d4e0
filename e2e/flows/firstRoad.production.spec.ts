import { test } from '../fixtures'
import { walkFirstRoad } from '../screens/firstRoad'

test.use({ person: 'stranger' })

test('a newcomer walks the whole first road in the app as it is shipped', async ({ page }) => {
  await walkFirstRoad(page, { level: 'absolute_beginner' })
})
