import { test } from '../fixtures'
import { walk } from '../walker'

/** Long walks: `WALK_STEPS=300 WALK_SEED=7 npx playwright test walk`. */
const steps = Number(process.env.WALK_STEPS || 20)
const seed = Number(process.env.WALK_SEED || 1)
const starts = [
  '/home',
  '/story',
  '/library/tabs/roleplay',
  '/library/tabs/clip',
  '/library/lesson',
  '/chat',
  '/me',
]

test.use({ touchShield: true })

for (const [place, from] of starts.entries()) {
  test(`a random walk from ${from} meets no dead end`, async ({ page }) => {
    test.setTimeout(90_000 + steps * 3000)
    const trail = await walk(page, { from, seed: seed * starts.length + place, steps })
    await test.info().attach('trail', { body: trail.join('\n') })
  })
}
