import { expect, test } from '../fixtures'
import { home } from '../screens/home'
import { lesson } from '../screens/lesson'

test('a lesson of the path is played to its end, and the next one is ready', async ({ page }) => {
  const path = home(page)
  const player = lesson(page)
  await path.open()
  await path.chooseLevel(3)
  await expect(path.node('voca_13')).toBeEnabled()
  await expect(path.node('voca_14')).toBeDisabled()
  await path.start.dblclick()
  await player.playToEnd()
  await player.leaveEnd()
  await expect(page).toHaveURL('/home')
  await expect(path.node('voca_13')).toContainText('Clear')
  await expect(path.node('voca_14')).toBeEnabled()
})
