import { act, renderHook } from '@testing-library/react'
import type { HomeLearningPathContent, HomeLearningPathDisplayNode } from '../types'
import { useOpenNode } from './useOpenNode'

let mockIsHere = true
let mockFinish = () => {}
const mockOpen = jest.fn()
jest.mock('expo-router', () => ({
  useRouter: () => null,
  useNavigation: () => ({ isFocused: () => mockIsHere }),
}))
jest.mock('@/navigation/routerHrefs', () => ({ goToLessonContent: () => mockOpen() }))
jest.mock('@/drama/episodeFlashCards', () => ({
  buildEpisodeFlashCards: () => new Promise<void>((resolve) => (mockFinish = resolve)),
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
