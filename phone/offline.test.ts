import { router } from 'expo-router'
import { isConnectionFailure } from '@/core/connectionFailure'
import { SupabaseService } from '@/core/supabaseService'
import { wait } from '@/core/wait'
import { homeToOpen, launch, signInLearner } from './harness/app'
import { closeModal, find, saying, seen, tap, tapUntil, until } from './harness/screen'
import { photograph } from './layout/photographer'
import { connection, setConnected } from './native/network'

/** Far less than a learner would wait for: the app knows that there is nothing to wait for. */
const AT_ONCE = { patience: 0.2 }

test('a start without a connection says so at once, and goes on when there is one', async () => {
  await signInLearner()
  setConnected(false)
  launch()
  await until('the reason', () => seen(saying(/check your connection/)), AT_ONCE)
  setConnected(true)
  await until('the path', () => seen('home-start-button'), AT_ONCE)
})

test('so does a screen that is opened later', async () => {
  await homeToOpen()
  setConnected(false)
  await wait(100)
  router.navigate('/library/lesson')
  await until('the reason', () => seen(saying(/check your connection/)), AT_ONCE)
  setConnected(true)
  await until('the lessons', () => seen(/^lesson-card-/), AT_ONCE)
})

test('whoever speaks without a connection reads what is missing', async () => {
  router.navigate('/library/tabs/clip')
  await find('clip-guide')
  closeModal()
  await tapUntil('btn-pronunciation-record', ['btn-subtitle-speak'])
  setConnected(false)
  await tap('btn-pronunciation-record')
  await until('the reason', () => seen(saying(/needs a connection/)), AT_ONCE)
  await photograph('speaking-offline')
  setConnected(true)
})

test('an answer that breaks off in the middle is a lost connection', async () => {
  connection.breaksOff = true
  const { error } = await SupabaseService.getClient().from('lessons').select('id, title').retry(false)
  connection.breaksOff = false
  expect(isConnectionFailure(error)).toBe(true)
})
