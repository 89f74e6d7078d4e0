import { act, renderHook } from '@testing-library/react'
import '@/core/i18n'
import { useLogin } from './useLogin'

const mockSignIn = jest.fn()
const mockTell = jest.fn()
jest.mock('expo-router', () => ({ useIsFocused: () => true, useRouter: () => null }))
jest.mock('@/platform/dialog', () => ({ confirmDialog: async () => mockTell() }))
jest.mock('@/learner/useAuth', () => ({ useAuth: () => ({ signInWithGoogle: () => mockSignIn() }) }))

test('after a sign-in that was cancelled or has failed the buttons work again; only a failure is told', async () => {
  const { result } = renderHook(useLogin)
  const signIn = async () => {
    await act(() => result.current.signInWith('google'))
    return [result.current.busyProvider, mockTell.mock.calls.length]
  }
  mockSignIn.mockResolvedValueOnce(false)
  expect(await signIn()).toEqual([null, 0])
  mockSignIn.mockRejectedValueOnce(new Error('offline'))
  expect(await signIn()).toEqual([null, 1])
})
