import { act, renderHook, waitFor } from '@testing-library/react'
import { getSimulationMetadata } from '@/courses/simulationMetadata'
import { loadCardRenderers } from '../cards/registry'
import { CourseVocabularyProgressService } from '../services/courseVocabularyProgressService'
import { lessonPositionStore } from '../services/lessonPositionStore'
import { useLessonCards } from './useLessonCards'

jest.mock('@/courses/simulationMetadata', () => ({ getSimulationMetadata: jest.fn() }))
jest.mock('../cards/registry', () => ({
  isKnownCardType: () => true,
  loadCardRenderers: jest.fn(async () => {}),
}))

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
  const { result } = renderHook(() => useLessonCards(params as never, {} as never, 'learner', ''))
  await waitFor(() => expect(result.current.status).toBe('ready'))
  expect(result.current).toMatchObject({ cards: order.map((screenType) => ({ screenType })) })
})

test('a lesson whose cards hang on their way says so, and can be tried again', async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.mocked(loadCardRenderers).mockReturnValueOnce(new Promise(() => {}))
  const { result } = renderHook(() => useLessonCards(params as never, {} as never, undefined, ''))
  await act(() => jest.advanceTimersByTimeAsync(20_000))
  expect(result.current.status).toBe('failed')
  await act(async () => (result.current as { retry: () => void }).retry())
  expect(result.current.status).toBe('ready')
  jest.useRealTimers()
})

test.each([
  ['is new', undefined, undefined, true, 3],
  ['is new while matching is locked', undefined, undefined, false, 2],
  ['was begun before matching was unlocked', 2, undefined, true, 2],
  ['was begun with matching', 3, undefined, false, 3],
  ['is open in a page that was loaded again', undefined, 2, true, 2],
])('the cards of a scene’s deck that %s', async (_, total_problems, open, isUnlocked, count) => {
  if (open) lessonPositionStore.write('payload', { problemIndex: 1, totalProblems: open })
  jest.mocked(getSimulationMetadata).mockResolvedValue({} as never)
  jest.spyOn(CourseVocabularyProgressService, 'canShowWordMatching').mockResolvedValue(isUnlocked)
  const { data, ...lesson } = params.preloadedLessonData
  const cards = [{ screenType: 'Word_matching', pairs: [{}, {}] }, ...data.cards]
  const opened = {
    sourceCourseId: 'course',
    preloadedLessonData: { ...lesson, data: { ...data, cards }, progress: { total_problems } },
  }
  const { result } = renderHook(() => useLessonCards(opened as never, {} as never, 'learner', 'payload'))
  await waitFor(() => expect(result.current).toHaveProperty('cards.length', count))
})
