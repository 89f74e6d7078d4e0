import { act, renderHook } from '@testing-library/react'
import { OfflineError } from '@/core/connectionFailure'
import type { HomeLearningPathContent, HomeLearningPathDisplayNode } from '../types'
import { useOpenNode } from './useOpenNode'

let mockIsHere = true
let mockFinish = () => {}
let mockFail = (_reason: Error) => {}
const mockOpen = jest.fn()
jest.mock('@/navigation/useScreenRouter', () => ({ useScreenRouter: () => null }))
jest.mock('@/navigation/useHere', () => ({ useHere: () => ({ stay: () => () => mockIsHere }) }))
jest.mock('@/navigation/routerHrefs', () => ({ goToLessonContent: () => mockOpen() }))
jest.mock('@/drama/episodeFlashCards', () => ({
  buildEpisodeFlashCards: () =>
    new Promise<void>((resolve, reject) => {
      mockFinish = resolve
      mockFail = reject
    }),
  buildFlashCardLessonParams: () => ({}),
}))

const node = { kind: 'flash_card', baseId: 'cafe' } as HomeLearningPathDisplayNode
const path = { flashCardTargetsByNodeId: { cafe: {} } } as unknown as HomeLearningPathContent

test.each([true, false])(
  'cards open once they are ready, if the learner is still there: %s',
  async (isThere) => {
    mockIsHere = true
    mockOpen.mockClear()
    const { result } = renderHook(() => useOpenNode(path, () => {}))
    act(() => void result.current.openNode(node))
    expect(result.current.isPreparing).toBe(true)
    mockIsHere = isThere
    await act(async () => mockFinish())
    expect([mockOpen.mock.calls.length, result.current.isPreparing]).toEqual([isThere ? 1 : 0, false])
  },
)

test.each([
  ['a lost connection', new OfflineError(), true],
  ['a missing word', new Error('Drama flash cards did not produce a lesson'), false],
])(
  'whether the connection is to blame for cards that do not open: %s',
  async (_, reason, isConnectionLost) => {
    mockIsHere = true
    const onNothing = jest.fn()
    const { result } = renderHook(() => useOpenNode(path, onNothing))
    act(() => void result.current.openNode(node))
    await act(async () => mockFail(reason))
    expect(onNothing.mock.calls).toEqual([[isConnectionLost]])
  },
)
