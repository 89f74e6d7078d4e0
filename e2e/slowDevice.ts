import type { Page } from '@playwright/test'
import { wait } from '../src/core/wait'
import { chanceOf } from './chanceOf'

const LONGEST_MS = 3000
const SLOWER = 6

/**
 * An old phone on a bad line: whatever the page asks for is held back, each thing for a while of its own that the seed
 * decides, and the processor is slow.
 */
export async function slowDown(page: Page, seed: number) {
  const asked = new Map<string, number>()
  await page.route('**/*', async (route) => {
    const { pathname } = new URL(route.request().url())
    const times = (asked.get(pathname) ?? 0) + 1
    asked.set(pathname, times)
    await wait(LONGEST_MS * chanceOf(`${seed} ${pathname} ${times}`))
    // The page may have gone meanwhile.
    await route.fallback().catch(() => {})
  })
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER })
}
