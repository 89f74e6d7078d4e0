/** @jest-environment node */
import { openStore } from '@/platform/keyValueStore'
import { useOutage } from './outage'

test('a token that could not be renewed is renewed soon after the backend is back, not a minute later', async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const answer = [{ id: 'a' }]
  let isDown = true
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input) => {
    if (isDown) return new Response('{"message":"restarting"}', { status: 503 })
    const session = { access_token: 'new', refresh_token: 's', expires_in: 3600, user: { id: 'mina' } }
    return Response.json(String(input).includes('/auth/') ? session : answer)
  })
  const session = { access_token: 'old', refresh_token: 'r', expires_at: 1, user: { id: 'mina' } }
  openStore('supabase-auth').set('sb-127-auth-token', JSON.stringify(session))
  const { BackendSession } = require('./session') as typeof import('./session')
  const client = new BackendSession().getClient()
  const read = async (ms: number) => {
    const answered = jest.fn()
    void client.from('tags').select().then(answered)
    await jest.advanceTimersByTimeAsync(ms)
    return answered.mock.calls[0]?.[0].data
  }
  expect(await read(35_000)).not.toEqual(answer)
  expect(useOutage.getState().isRefused).toBe(true)
  isDown = false
  expect(await read(15_000)).toEqual(answer)
  await client.auth.stopAutoRefresh()
  jest.useRealTimers()
})
