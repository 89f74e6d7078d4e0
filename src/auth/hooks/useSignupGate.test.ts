import { act, renderHook } from '@testing-library/react'
import '@/core/i18n'
import { useSignupGate } from './useSignupGate'

const guest = { id: 'guest', is_anonymous: true }
const mockLearner = { user: guest }
const mockClaim = jest.fn()
const mockLink = jest.fn()
jest.mock('expo-router', () => ({ useFocusEffect: () => {} }))
jest.mock('@/learner/authStateManager', () => ({ AuthStateManager: { getState: () => mockLearner } }))
jest.mock('@/learner/useAuth', () => ({
  useAuth: () => ({
    user: mockLearner.user,
    isAnonymous: true,
    linkIdentityWithGoogle: mockLink,
    clearError() {},
  }),
}))
jest.mock('@/courses/anonymousLearningState', () => ({
  captureAnonymousLearningState: async () => `lessons of ${mockLearner.user.id}`,
  claimAnonymousLearningState: async (state: string) => mockClaim(state),
}))
jest.mock('../services/finishOnboarding', () => ({ finishOnboarding: async () => {} }))

test('whoever turns out to have an account takes along into it what they have learned as a guest', async () => {
  mockLink.mockImplementation(async () => {
    mockLearner.user = { id: 'mina', is_anonymous: false }
  })
  const leaveTo = jest.fn()
  const { result } = renderHook(() => useSignupGate(leaveTo))
  await act(() => result.current.linkWith('google'))
  expect(mockClaim.mock.calls).toEqual([['lessons of guest']])
  expect(leaveTo).toHaveBeenCalledTimes(1)
})
