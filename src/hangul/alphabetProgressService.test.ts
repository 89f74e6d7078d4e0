import { type AlphabetProgressUpdate, alphabetProgressEventEmitter } from './alphabetProgressEvents'
import { AlphabetProgressService } from './alphabetProgressService'

const mockRpc = jest.fn()
const mockRows = jest.fn()

jest.mock('@/core/supabaseService', () => ({
  SupabaseService: {
    getClient: () => ({
      rpc: (...call: unknown[]) => ({ setHeader: () => ({ setHeader: () => mockRpc(...call) }) }),
      from: () => ({ select: () => ({ eq: mockRows }) }),
      auth: { getSession: async () => ({ data: { session: { user: { id: 'learner' } } } }) },
    }),
  },
}))

const row = (character: string, after: unknown) => ({
  character,
  before_count: 0,
  after_count: after,
  increment: 1,
  mastered_before: false,
  mastered_after: false,
})

const updates: AlphabetProgressUpdate[] = []
alphabetProgressEventEmitter.onProgressUpdated((update) => updates.push(update))

beforeEach(() => {
  mockRpc.mockReset()
  updates.length = 0
})

test('sends the letters once and in order, and announces what changed', async () => {
  mockRpc.mockResolvedValue({ data: [row('ㅏ', 12.7), row('A', 3), row('ㄱ', null)], error: null })
  const deltas = await AlphabetProgressService.applyProgress('learner', ['ㄱ', 'ㄱ', 'A', 'ㅏ'], 'tracing')
  expect(mockRpc).toHaveBeenCalledWith('increment_user_alphabet_progress', {
    p_characters: ['ㅏ', 'ㄱ'],
    p_source: 'tracing',
  })
  expect(deltas.map((delta) => [delta.character, delta.afterCount])).toEqual([
    ['ㅏ', 10],
    ['ㄱ', 0],
  ])
  expect(updates).toEqual([{ userId: 'learner', source: 'tracing', deltas }])
})

test('sends nothing without letters or without a learner', async () => {
  expect(await AlphabetProgressService.applyProgress('learner', ['A', '가', 'ㄳ'], 'tracing')).toEqual([])
  expect(await AlphabetProgressService.applyProgress(null, ['ㄱ'], 'tracing')).toEqual([])
  expect(mockRpc).not.toHaveBeenCalled()
})

test('a practice that the backend missed arrives later', async () => {
  jest.useFakeTimers()
  mockRpc.mockResolvedValueOnce({ data: null, error: { message: 'unreachable' } })
  mockRpc.mockResolvedValue({ data: [row('ㄱ', 4)], error: null })
  const answer = AlphabetProgressService.applyProgress('learner', ['ㄱ'], 'tracing')
  await jest.advanceTimersByTimeAsync(5000)
  expect(await answer).toHaveLength(1)
  expect(mockRpc).toHaveBeenCalledTimes(2)
  expect(updates).toHaveLength(1)
  jest.useRealTimers()
})

test('reads counts from 0 to 10 of known letters', async () => {
  mockRows.mockResolvedValue({
    data: [
      { character: 'ㄱ', progress_count: 15 },
      { character: 'ㅏ', progress_count: -3 },
      { character: 'ㄴ', progress_count: '7' },
      { character: 'x', progress_count: 2 },
    ],
    error: null,
  })
  const counts = { ㄱ: 10, ㅏ: 0, ㄴ: 0 }
  expect(await AlphabetProgressService.getProgressMap('learner')).toEqual(counts)
  mockRows.mockRejectedValue(new Error('offline'))
  expect(await AlphabetProgressService.getProgressMap('learner')).toEqual(counts)
  expect(await AlphabetProgressService.getProgressMap('another')).toEqual({})

  mockRpc.mockRejectedValue(new Error('offline'))
  void AlphabetProgressService.applyProgress('learner', ['ㄱ', 'ㄴ', 'ㄷ'], 'tracing')
  expect(await AlphabetProgressService.getProgressMap('learner')).toEqual({ ...counts, ㄴ: 1, ㄷ: 1 })
})

test('a start without a connection knows the letters as they were left', async () => {
  mockRows.mockResolvedValueOnce({ data: [{ character: 'ㅗ', progress_count: 3 }], error: null })
  await AlphabetProgressService.getProgressMap('learner')
  mockRpc.mockResolvedValue({ data: [row('ㅗ', 4), row('ㅜ', 1)], error: null })
  await AlphabetProgressService.applyProgress('learner', ['ㅗ', 'ㅜ'], 'flash_card')
  mockRows.mockRejectedValue(new Error('offline'))
  jest.resetModules()
  const { AlphabetProgressService: later } = require('./alphabetProgressService')
  expect(await later.getProgressMap('learner')).toMatchObject({ ㅗ: 4, ㅜ: 1 })
})
