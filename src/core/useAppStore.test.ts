import type { User } from '@supabase/supabase-js'
import type { UserProfile } from './recordSchemas'
import { SupabaseService } from './supabaseService'
import { selectLearnerId, useAppStore } from './useAppStore'

type Answer = { resolve: (profile: UserProfile | null) => void; reject: (error: unknown) => void }
const mockReads: Answer[] = []

jest.mock('./supabaseService', () => {
  const mockClient = { auth: { onAuthStateChange: jest.fn() } }
  return {
    SupabaseService: {
      getClient: () => mockClient,
      getUserProfile: () => new Promise((resolve, reject) => mockReads.push({ resolve, reject })),
      updateUserProfile: async () => ({}),
    },
  }
})

const profileOf = (id: string, name: string): UserProfile => ({
  id,
  display_name: name,
  native_language: 'en',
  korean_level: 'beginner',
})
const user = (id: string) => ({ id }) as User
const store = () => useAppStore.getState()
const heldName = () => store().userProfile?.display_name
const answer = (index: number, profile: UserProfile | null) => mockReads[index]?.resolve(profile)

beforeEach(() => {
  store().clearAuthState()
  mockReads.length = 0
  store().setAuthState({ user: user('a') })
})

test('calls together share one read, and a fresh profile is served without one', async () => {
  const both = [store().loadUserProfile(), store().loadUserProfile()]
  answer(0, profileOf('a', 'one'))
  expect((await Promise.all(both)).map((profile) => profile?.display_name)).toEqual(['one', 'one'])
  await store().loadUserProfile()
  expect(mockReads).toHaveLength(1)

  jest.useFakeTimers({ now: Date.now() + 3001 })
  await store().loadUserProfile({ reuseMs: 15_000 })
  expect(mockReads).toHaveLength(1)
  void store().loadUserProfile()
  jest.useRealTimers()
  expect(mockReads).toHaveLength(2)
})

test.each([
  ['the older read ends first', [0, 1]],
  ['the older read ends last', [1, 0]],
])('two reads overtake each other, the newer one stays: %s', async (_name, order) => {
  const older = store().loadUserProfile()
  const newer = store().loadUserProfile({ force: true })
  for (const index of order) {
    answer(index, profileOf('a', index === 0 ? 'old' : 'new'))
    await Promise.resolve()
  }
  await older
  expect((await newer)?.display_name).toBe('new')
  expect(heldName()).toBe('new')
  expect(store().isProfileLoading).toBe(false)
})

test('a profile that was set while a read ran stays, and the waiting ends', async () => {
  const load = store().loadUserProfile()
  store().setUserProfile(profileOf('a', 'edited'))
  answer(0, profileOf('a', 'old'))
  expect((await load)?.display_name).toBe('edited')
  expect(store().isProfileLoading).toBe(false)
})

test('nothing of one account reaches another, or comes back after a sign-out', async () => {
  store().setUserProfile(profileOf('a', 'A'))
  const late = store().loadUserProfile({ force: true })
  store().setAuthState({ user: user('b') })
  expect(store().userProfile).toBeNull()

  const own = store().loadUserProfile()
  answer(0, profileOf('a', 'A'))
  await expect(late).rejects.toThrow(/account changed/)
  store().setUserProfile(profileOf('a', 'A'))
  expect(store().userProfile).toBeNull()
  answer(1, profileOf('b', 'B'))
  expect((await own)?.display_name).toBe('B')

  const atSignOut = store().loadUserProfile({ force: true })
  store().clearUserProfile()
  answer(2, profileOf('b', 'B'))
  await expect(atSignOut).rejects.toThrow()
  expect(store().userProfile).toBeNull()
  expect(store().isProfileLoading).toBe(false)
})

test('a failed read keeps the profile and says why', async () => {
  store().setUserProfile(profileOf('a', 'A'))
  const load = store().loadUserProfile({ force: true })
  mockReads[0]?.reject(new Error('no connection'))
  await expect(load).rejects.toThrow('no connection')
  expect(heldName()).toBe('A')
  expect(store().profileError).toBe('no connection')
})

test('a start without a connection knows who is signed in; a sign-out ends that', () => {
  const [report] = jest.mocked(SupabaseService.getClient().auth.onAuthStateChange).mock.calls[0]!
  store().clearAuthState()
  store().setAuthLoading(true)
  localStorage.setItem('supabase-auth/sb-localhost-auth-token', `s:${JSON.stringify({ user: user('a') })}`)
  expect(selectLearnerId(store())).toBe('a')
  report('INITIAL_SESSION', null)
  expect(store()).toMatchObject({ user: { id: 'a' }, isAuthenticated: true, isAuthLoading: false })
  report('SIGNED_OUT', null)
  // An answer that was still on its way.
  store().setUserProfile(profileOf('a', 'A'))
  expect(selectLearnerId(store())).toBeUndefined()
  expect(store()).toMatchObject({ user: null, isAuthenticated: false })
})
