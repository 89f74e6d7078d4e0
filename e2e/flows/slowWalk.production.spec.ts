import { test } from '../fixtures'
import { slowDown } from '../slowDevice'
import { walk } from '../walker'

/** For a quiet evening: `WALK_STEPS=150 WALK_SEED=7 npx playwright test slowWalk`. */
const steps = Number(process.env.WALK_STEPS || 6)
const seed = Number(process.env.WALK_SEED || 1)
const starts = ['/home', '/story', '/library/tabs/voca', '/library/tabs/roleplay', '/chat', '/me']

test.use({ touchShield: true, firstCallBanner: true, libraryFirstVisit: true, communityCard: true })

const walkSlowly = (who: 'learner' | 'newcomer', from: string, place: number) =>
  test(`on a slow phone, a ${who}'s presses from ${from} do what they say, once`, async ({ page }) => {
    test.setTimeout(120_000 + steps * 20_000)
    const own = seed * 10 + place
    await slowDown(page, own)
    const trail = await walk(page, { from, seed: own, steps })
    await test.info().attach('trail', { body: trail.join('\n') })
  })

for (const [place, from] of starts.entries()) walkSlowly('learner', from, place)

test.describe(() => {
  test.use({ person: 'stranger' })
  walkSlowly('newcomer', '/', starts.length)
})
