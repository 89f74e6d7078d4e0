/** @jest-environment node */
import { startTestBackend, type TestBackend } from '@/core/testBackend'

let backend: TestBackend

beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.stop())

test('a learner who signs out takes their token from the device, and a lost connection stops nobody', async () => {
  const { SupabaseService } = require('@/core/supabaseService') as typeof import('@/core/supabaseService')
  const { PushTokenService } = require('./pushTokenService') as typeof import('./pushTokenService')
  const client = SupabaseService.getClient()
  const { data } = await client.auth.signInAnonymously()
  client.auth.stopAutoRefresh()
  const userId = data.user!.id
  const storedToken = async () =>
    (await client.from('user_profiles').select('expo_push_token').eq('id', userId).single()).data
      ?.expo_push_token
  await SupabaseService.saveExpoPushToken('device-1')
  expect(await storedToken()).toBe('device-1')

  const calls = jest.spyOn(client, 'rpc')
  await PushTokenService.clearPushToken(userId)
  expect(await storedToken()).toBeNull()
  expect(calls).toHaveBeenCalledWith('clear_episode_chat_voip_push_token', { p_token: null })

  jest.spyOn(SupabaseService, 'saveExpoPushToken').mockRejectedValueOnce(new Error('Failed to fetch'))
  await expect(PushTokenService.clearPushToken(userId)).resolves.toBeUndefined()
})
