import { act, renderHook } from '@testing-library/react'
import { createLegacyNavigationAdapter } from '@/navigation/legacyNavigationAdapter'
import { createHere } from '@/navigation/useHere'
import { useTeachingCompletion } from './useTeachingCompletion'

let mockAnswer = (_: null) => {}
jest.mock('../services/simulationBoot', () => ({
  getSimulationBootData: () => new Promise((_, reject) => (mockAnswer = reject)),
}))
jest.mock('@/navigation/useBackFromLoneScreen', () => ({ useBackFromLoneScreen: () => {} }))

function open() {
  const moves: string[] = []
  let front = 'recap'
  const leave = (way: string) => {
    moves.push(way)
    front = 'elsewhere'
  }
  const container = { getRootState: () => ({ routes: [{ key: front, name: front }] }) }
  const navigation = createLegacyNavigationAdapter({
    navigation: {
      getState: () => ({ routes: [{}, {}] }),
      canGoBack: () => true,
      goBack: () => leave('back'),
    },
    pathname: '/story',
    router: { replace: () => leave('replace') } as never,
    here: createHere(container, 'recap'),
  })
  const params = { videoId: 'cafe', simulationParams: { videoId: 'cafe' } }
  return { moves, leave, ...renderHook(() => useTeachingCompletion(navigation, params as never)) }
}
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

test('the conversation starts without its film when that takes long, and once', async () => {
  const { moves, result } = open()
  act(() => void result.current.startConversation())
  act(() => void result.current.startConversation())
  await settle(1900)
  expect(moves).toEqual([])
  await settle(200)
  expect(moves).toEqual(['replace'])
})

test.each(['goes back', 'is taken elsewhere'])('no conversation opens for a learner who %s', async (way) => {
  const { moves, leave, result } = open()
  act(() => void result.current.startConversation())
  if (way === 'goes back') act(() => result.current.goBack())
  else leave('a notification')
  const before = moves.length
  mockAnswer(null)
  await settle(5000)
  expect(moves).toHaveLength(before)
})
