import { homeToOpen, launch, signInLearner } from './harness/app'
import { find } from './harness/screen'
import { walk } from './harness/walker'
import { slowDown } from './native/slowness'

const { WALK_STEPS, WALK_SEED = '1', WALK_AS = 'learner' } = process.env

test(`a ${WALK_AS}'s random walk on a slow phone, with seed ${WALK_SEED}`, async () => {
  const isNewcomer = WALK_AS === 'newcomer'
  if (!isNewcomer) await signInLearner()
  launch()
  await (isNewcomer ? find('btn-onboarding-start') : homeToOpen())
  slowDown(Number(WALK_SEED))
  expect(await walk(Number(WALK_SEED), Number(WALK_STEPS))).toEqual([])
}, 3_600_000)
