/** @jest-environment node */
import { startTestBackend, type TestBackend } from '@/core/testBackend'
import { phone } from '@/platform/notifications/fake'

jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))
jest.mock('@/platform/device', () => ({
  device: { ...jest.requireActual('@/platform/device').device, os: 'android' },
}))
jest.mock('@/platform/pushTokens', () => ({
  pushTokens: { isSupported: true, product: async () => 'product-1', device: async () => 'device-1' },
}))

let backend: TestBackend

beforeAll(async () => {
  process.env.EXPO_PUBLIC_PUSH_PROJECT_ID = 'project-1'
  backend = await startTestBackend()
})
afterAll(() => backend.stop())
beforeEach(phone.reset)

async function signIn() {
  const { SupabaseService } = require('@/core/supabaseService') as typeof import('@/core/supabaseService')
  const { PushTokenService } = require('./pushTokenService') as typeof import('./pushTokenService')
  const client = SupabaseService.getClient()
  const { data } = await client.auth.signInAnonymously()
  client.auth.stopAutoRefresh()
  const userId = data.user!.id
  return {
    client,
    failNextWrite: () =>
      jest.spyOn(SupabaseService, 'saveExpoPushToken').mockRejectedValueOnce(new Error('Failed to fetch')),
    register: () => PushTokenService.registerPushToken(userId),
    clear: () => PushTokenService.clearPushToken(userId),
    async stored() {
      const profile = await client.from('user_profiles').select('expo_push_token').eq('id', userId).single()
      const calls = await client.from('episode_chat_voip_push_tokens').select('token').eq('is_active', true)
      return [profile.data?.expo_push_token, ...calls.data!.map(({ token }) => token)]
    },
  }
}

test('tokens are registered with the permission, the one for calls once, and leave with the learner', async () => {
  const learner = await signIn()
  phone.status = 'denied'
  expect(await learner.register()).toEqual({ token: null, error: 'Push notification permission not granted' })
  expect(await learner.stored()).toEqual([null])

  phone.status = 'granted'
  const calls = jest.spyOn(learner.client, 'rpc')
  expect(await learner.register()).toEqual({ token: 'product-1', error: null })
  await learner.register()
  expect(calls).toHaveBeenCalledTimes(1)
  expect(await learner.stored()).toEqual(['product-1', 'device-1'])

  await learner.clear()
  expect(await learner.stored()).toEqual([null])
})

test.each(['failed', 'never happened'])(
  'the next learner gets the tokens after a clearing that %s',
  async (how) => {
    const first = await signIn()
    await first.register()
    if (how === 'failed') {
      first.failNextWrite()
      await first.clear()
    }
    const next = await signIn()
    await next.register()
    expect(await next.stored()).toEqual(['product-1', 'device-1'])
  },
)
