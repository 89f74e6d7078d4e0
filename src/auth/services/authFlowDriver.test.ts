import { registerSignInHandlers } from '@/learner/signInHandlers'
import { analytics, recorded } from '@/platform/analytics/fake'
import { startAuthFlow } from './authFlowDriver'

type User = { id: string; is_anonymous?: boolean }
const mockAuth = { user: null as User | null, tell: (_: object) => {} }
const mockMoves: string[] = []
const mockProfile = jest.fn()

jest.mock('expo-router', () => ({
  router: {
    replace: () => mockMoves.push('replace'),
    dismissTo: () => mockMoves.push('home'),
    canDismiss: () => false,
  },
}))
jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))
jest.mock('@/learner/authStateManager', () => ({
  AuthStateManager: {
    getState: () => ({ user: mockAuth.user, isLoading: false }),
    subscribe: (listener: typeof mockAuth.tell) => {
      mockAuth.tell = listener
      return () => {}
    },
  },
}))
jest.mock('@/core/useAppStore', () => ({
  useAppStore: { getState: () => ({ loadUserProfile: mockProfile }), subscribe: () => () => {} },
}))

const settle = () => jest.advanceTimersByTimeAsync(1000)
async function signIn(user: User | null) {
  mockAuth.user = user
  mockAuth.tell({ user, isLoading: false })
  await settle()
}
const container = { isReady: () => false } as never

beforeEach(() => {
  jest.useFakeTimers()
  localStorage.clear()
  mockMoves.length = 0
  mockProfile.mockResolvedValue({ onboarding_completed: true })
})
afterEach(() => jest.useRealTimers())

test('each learner who reaches the main app is welcomed once, and a sign-out forgets them', async () => {
  const reset = jest.spyOn(analytics, 'reset')
  const welcomed: string[] = []
  const forget = registerSignInHandlers({ onMainApp: async (userId) => void welcomed.push(userId) })
  const flow = startAuthFlow(container, '/login', '')
  await signIn({ id: 'mina' })
  flow.changePath('/home', '')
  await settle()
  expect(welcomed).toEqual(['mina'])
  expect(reset).not.toHaveBeenCalled()
  await signIn(null)
  expect(reset).toHaveBeenCalledTimes(1)
  flow.changePath('/login', '')
  await signIn({ id: 'mina' })
  expect(welcomed).toEqual(['mina', 'mina'])
  expect(recorded.identified.map(({ userId }) => userId)).toEqual(['mina', 'mina'])
  flow.stop()
  forget()
})

test('what waited for the end of a sign-in is told of it, though the learner is who they were', async () => {
  const told: boolean[] = []
  const flow = startAuthFlow(container, '/home', '')
  await signIn({ id: 'mina' })
  const forget = registerSignInHandlers({ onRoutingReady: (isReady) => void told.push(isReady) })
  told.length = 0
  mockAuth.tell({ user: { id: 'mina' }, isLoading: false })
  expect(told).toEqual([true])
  flow.stop()
  forget()
})

test('nobody is moved by an answer that comes after the flow has ended', async () => {
  let answer = (_: object) => {}
  mockProfile.mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const flow = startAuthFlow(container, '/login', '')
  await signIn({ id: 'mina' })
  flow.stop()
  answer({ onboarding_completed: true })
  await settle()
  expect(mockMoves).toEqual([])
})
