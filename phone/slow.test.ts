import { router } from 'expo-router'
import { wait } from '@/core/wait'
import { homeToOpen, launch, openScreens, pathname, signInLearner } from './harness/app'
import { find, press, saying, tap, until } from './harness/screen'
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

test('who taps an hour twice gets that one, though the wheel has turned under the finger', async () => {
  router.navigate('/chat?sessionId=do-min-audition')
  await tap('chat-room-schedule-call-button')
  await tap('chat-call-schedule-day-2')
  await tap('chat-call-schedule-time-input-2')
  const hour = (index: number) => find(`chat-call-schedule-time-picker-hour-item-${index}`)
  const [tapped, next] = [await hour(6), await hour(8)]
  await wait(1000)
  expect(press(tapped)).toBe(true)
  expect(press(next)).toBe(false)
  await tap('chat-call-schedule-time-picker-done')
  await find(saying(/19 : 00/))
})
