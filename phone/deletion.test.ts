import AsyncStorage from '@react-native-async-storage/async-storage'
import { Directory, File, Paths } from 'expo-file-system'
import { router } from 'expo-router'
import { wait } from '@/core/wait'
import { openStore } from '@/platform/keyValueStore'
import { homeToOpen, launch, session, signInLearner } from './harness/app'
import { tap, tapUntil, until } from './harness/screen'
import { answerDialog } from './native/dialogs'
import { contents } from './native/keyValueStore'
import { fetchModule } from './native/network'
import { planned } from './native/notifications'
import { accountSheet, appleAuthentication } from './native/signIn'
import { restarts } from './native/updates'

const requests = jest.spyOn(fetchModule.NativeRequest.prototype, 'start')
const sent = () =>
  requests.mock.calls
    .filter(([url]) => url.endsWith('/delete-user-account'))
    .map(([, , body]) => JSON.parse(Buffer.from(body!).toString()))

afterAll(() => void Object.assign(globalThis, { __DEV__: true }))

test('a deleted account leaves nothing on the phone, and Apple is asked before it goes', async () => {
  await signInLearner()
  const stored = session()
  const user = { ...stored.user, identities: [{ provider: 'apple' }] }
  const sessions = openStore('supabase-auth', { encrypted: true })
  sessions.set('sb-127-auth-token', JSON.stringify({ ...stored, user }))
  // An earlier run of the app has left these.
  openStore('opened-in-an-earlier-run').set('name', stored.user.id)
  await AsyncStorage.setItem('name', stored.user.id)
  const voice = new File(new Directory(Paths.cache, 'files'), 'voice.wav')
  voice.create({ intermediates: true })

  launch()
  await homeToOpen()
  router.navigate('/me/profile')
  await tapUntil('btn-delete-account-confirm', [() => void answerDialog('Continue'), 'btn-delete-account'])
  const confirm = async () => {
    await tap('btn-delete-account-confirm')
    await until('the last question', () => answerDialog('Delete'))
  }
  // In development invented people stand in for Apple's.
  Object.assign(globalThis, { __DEV__: false })
  if (process.env.EXPO_OS === 'ios') {
    accountSheet.answer = 'cancel'
    const asked = jest.spyOn(appleAuthentication, 'requestAsync')
    await confirm()
    await until("Apple's question", () => asked.mock.calls.length === 1)
    await wait(100)
    expect(sent()).toEqual([])
    accountSheet.answer = 'signIn'
  }
  await confirm()
  await until('the start anew', () => restarts.count === 1)
  expect(sent()).toEqual([
    { confirmation: 'DELETE', ...(process.env.EXPO_OS === 'ios' && { appleAuthorizationCode: 'once' }) },
  ])
  expect(contents().filter((entry) => entry.includes(stored.user.id))).toEqual([])
  expect([await AsyncStorage.getAllKeys(), voice.exists, planned.size]).toEqual([[], false, 0])
})
