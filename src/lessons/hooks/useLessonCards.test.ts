import { renderHook, waitFor } from '@testing-library/react'
import { getSimulationMetadata } from '@/courses/simulationMetadata'
import { useLessonCards } from './useLessonCards'

jest.mock('@/courses/simulationMetadata', () => ({ getSimulationMetadata: jest.fn() }))
jest.mock('../cards/registry', () => ({ isKnownCardType: () => true, loadCardRenderers: async () => {} }))

const stored = ['letter_pronunciation', 'Conversation_Practice']
const params = {
  preloadedLessonData: {
    lesson_type: 'simulation_card',
    data: { simulationId: 'cafe', cards: stored.map((screenType) => ({ screenType })) },
  },
}

test.each([
  ['is there', () => Promise.resolve({}), [...stored].reverse()],
  ['can’t be asked for', () => Promise.reject(new TypeError('Failed to fetch')), [...stored].reverse()],
  ['is gone', () => Promise.resolve(null), stored],
])('the order of a scene’s cards when its simulation %s', async (_, read, order) => {
  jest.mocked(getSimulationMetadata).mockImplementation(read as never)
  const { result } = renderHook(() => useLessonCards(params as never, {} as never, 'learner'))
  await waitFor(() => expect(result.current.status).toBe('ready'))
  expect(result.current).toMatchObject({ cards: order.map((screenType) => ({ screenType })) })
})
