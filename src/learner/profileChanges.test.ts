import { outbox } from '@/core/outbox'
import { saveProfileChanges, waitingProfileChanges } from './profileChanges'

const mockUpdate = jest.fn(async (_: object) => {})
jest.mock('@/core/supabaseService', () => ({
  SupabaseService: {
    getClient: () => ({
      auth: {
        getSession: async () => ({ data: { session: { user: { id: 'mina' } } } }),
        onAuthStateChange: () => {},
      },
    }),
    updateUserProfile: (changes: object) => mockUpdate(changes),
  },
}))

test('a guest who turns out to have an account leaves its profile as it is', async () => {
  saveProfileChanges('guest', { native_language: 'ja' })
  outbox.move('guest', 'mina')
  saveProfileChanges('mina', { display_name: 'Mina' })
  expect(waitingProfileChanges('mina')).toEqual({ display_name: 'Mina' })
  expect(await outbox.flush('mina', 1000)).toBe(true)
  expect(mockUpdate.mock.calls).toEqual([[{ display_name: 'Mina' }]])
})
