import { asyncStore } from '@/platform/asyncStore'
import { hasStoredSession, SupabaseMmkvStorage } from './supabaseMmkvStorage'

test('the first read waits until the session of an older release is there, and never replaces a newer one', async () => {
  await asyncStore.set('sb-localhost-auth-token', 'old session')
  await asyncStore.set('sb-127-auth-token', 'old session')
  SupabaseMmkvStorage.setItem('sb-127-auth-token', 'new session')

  expect(await SupabaseMmkvStorage.getItem('sb-localhost-auth-token')).toBe('old session')
  expect(SupabaseMmkvStorage.getItem('sb-127-auth-token')).toBe('new session')
  expect(await asyncStore.get('sb-localhost-auth-token')).toBeNull()

  SupabaseMmkvStorage.removeItem('sb-127-auth-token')
  SupabaseMmkvStorage.removeItem('sb-localhost-auth-token')
  await asyncStore.set('sb-localhost-auth-token', 'left behind later')
  expect(SupabaseMmkvStorage.getItem('sb-localhost-auth-token')).toBeNull()
  expect(hasStoredSession()).toBe(false)
})
