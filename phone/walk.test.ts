import { homeToOpen, launch, signInLearner } from './harness/app'
import { walk } from './harness/walker'
import { slowDown } from './native/slowness'

const steps = Number(process.env.WALK_STEPS)
const seed = Number(process.env.WALK_SEED || 1)

test(`a random walk on a slow phone, with seed ${seed}`, async () => {
  await signInLearner()
  launch()
  await homeToOpen()
  slowDown(seed)
  await walk(seed, steps)
}, 3_600_000)
