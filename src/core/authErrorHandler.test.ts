import { AuthErrorHandler } from './authErrorHandler'
import { authEventEmitter } from './authEvents'

test.each([
  [true, { code: '23503', details: 'Key (user_id)=(a) is not present in table "users".' }],
  [true, { code: '23503', message: 'violates foreign key constraint "user_reviews_user_id_fkey"' }],
  [false, { code: '23503', details: 'Key (character_id)=(x) is not present in table "characters".' }],
  [false, { code: 'PGRST116', message: 'no row' }],
  [false, { code: 'PGRST301', message: 'JWT expired' }],
  [false, { status: 401 }],
  [false, { code: '42501', message: 'permission denied for table lessons' }],
  [false, new Error('Unauthorized')],
  [false, null],
])('the account is gone: %s for %j', (isGone, error) => {
  expect(AuthErrorHandler.isUserNotFoundError(error)).toBe(isGone)
})

test('one failure signs out once, however many guards it passes, and always comes through', async () => {
  const events: string[] = []
  const stops = [
    authEventEmitter.on('forceLogout', () => {
      events.push('forceLogout')
      throw new Error('a listener fails')
    }),
    authEventEmitter.on('userSignedOut', (user) => events.push(`userSignedOut ${user}`)),
  ]
  const gone = { code: '23503', details: 'Key (user_id)=(a) is not present in table "users".' }
  const refused = { code: '23505' }
  const failWith = (error: unknown) => () => Promise.reject(error)

  const twice = () => AuthErrorHandler.wrapApiCall(failWith(gone))
  await expect(AuthErrorHandler.wrapApiCall(twice)).rejects.toBe(gone)
  await expect(AuthErrorHandler.wrapApiCall(failWith(refused))).rejects.toBe(refused)
  expect(events).toEqual(['forceLogout', 'userSignedOut null'])
  for (const stop of stops) stop()
})
