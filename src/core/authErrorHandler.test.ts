import { AuthErrorHandler } from './authErrorHandler'
import { authEventEmitter } from './authEvents'
import { NoLocalSessionError } from './responseValidation'

test.each([
  [true, { code: 'PGRST116' }],
  [true, { code: '23503' }],
  [true, { status: 401 }],
  [true, { statusCode: 403 }],
  [true, { message: 'JWT EXPIRED' }],
  [true, { message: 'PGRST116: no row' }],
  [true, { details: 'Key is not present in table "users".' }],
  [true, { description: 'Your session expired' }],
  [true, new Error('Unauthorized')],
  [false, { code: '23503', details: 'Key (character_id)=(x) is not present in table "characters".' }],
  [false, { code: 'pgrst116' }],
  [false, { description: 'Key is not present in table "users".' }],
  [false, { hint: 'session expired' }],
  [false, { code: '42501', message: 'permission denied for table lessons' }],
  [false, new NoLocalSessionError()],
  [false, 'unauthorized'],
  [false, null],
])('authentication is gone: %s for %j', (isGone, error) => {
  expect(AuthErrorHandler.isAuthenticationError(error)).toBe(isGone)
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
  const gone = { status: 401 }
  const refused = { code: '23505' }
  const failWith = (error: unknown) => () => Promise.reject(error)

  const twice = () => AuthErrorHandler.wrapApiCall(failWith(gone))
  await expect(AuthErrorHandler.wrapApiCall(twice)).rejects.toBe(gone)
  await expect(AuthErrorHandler.wrapApiCall(failWith(refused))).rejects.toBe(refused)
  expect(events).toEqual(['forceLogout', 'userSignedOut null'])
  for (const stop of stops) stop()
})
