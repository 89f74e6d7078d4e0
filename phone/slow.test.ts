import { wait } from '@/core/wait'
import { homeToOpen, launch, openScreens, pathname, signInLearner } from './harness/app'
import { find, press, until } from './harness/screen'
import { slowDown } from './native/slowness'

test('who taps twice while the next screen takes seconds to open gets one', async () => {
  await signInLearner()
  launch()
  await homeToOpen()
  slowDown(1)
  press(await find('tab-me'))
  const card = await find('streak-card')
  // Long enough that this is no second tap.
  await wait(1000)
  for (const _tap of [1, 2]) {
    press(card)
    // The phone is busy with the new screen meanwhile, and the finger finds the old one.
    await wait(20)
  }
  await until('the streak', () => pathname() === '/me/streak-detail')
  await wait(300)
  expect(openScreens('me')).toEqual(['index', 'streak-detail'])
})
