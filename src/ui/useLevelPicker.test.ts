import type { User } from '@supabase/supabase-js'
import { act, renderHook } from '@testing-library/react'
import '@/core/i18n'
import { SupabaseService } from '@/core/supabaseService'
import { useAppStore } from '@/core/useAppStore'
import { confirmDialog } from '@/platform/dialog'
import { useLevelPicker } from './useLevelPicker'

jest.mock('@/platform/dialog', () => ({ confirmDialog: jest.fn() }))

const profile = () => useAppStore.getState().userProfile!
const hold = (fields: object) =>
  useAppStore.getState().setUserProfile({ ...profile(), ...fields } as ReturnType<typeof profile>)

test('whoever has no profile yet, after a start without a connection, is told that the level is not saved', async () => {
  const { result } = renderHook(() => useLevelPicker())
  await act(async () => void result.current.levelModal.onSelectLevel('elementary'))
  expect(confirmDialog).toHaveBeenCalledTimes(1)
})

test.each([
  [true, 'elementary'],
  [false, 'beginner'],
])(
  'the level changes at once; saved: %s, it is %s, and a name saved meanwhile stays',
  async (isSaved, level) => {
    useAppStore.getState().setAuthState({ user: { id: 'u' } as User })
    hold({ id: 'u', korean_level: 'beginner', display_name: 'Mina' })
    let settle = () => {}
    jest
      .spyOn(SupabaseService, 'updateUserProfile')
      .mockImplementation(
        () =>
          new Promise(
            (resolve, reject) => (settle = () => (isSaved ? resolve(profile()) : reject(new Error()))),
          ),
      )
    const { result } = renderHook(() => useLevelPicker())
    await act(async () => void result.current.levelModal.onSelectLevel('elementary'))
    expect(result.current.topBar.levelLabel).toBe('Lv.3')
    await act(async () => {
      hold({ display_name: 'Jia' })
      settle()
    })
    expect(profile()).toMatchObject({ korean_level: level, display_name: 'Jia' })
  },
)
