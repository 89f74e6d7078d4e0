import { outbox } from '@/core/outbox'
import { device } from '@/platform/device'
import { CallPracticeProgressService } from './callPracticeProgressService'

let mockLearner = 'mina'
const mockRpc = jest.fn()

jest.mock('@/core/supabaseService', () => ({
  SupabaseService: {
    getClient: () => ({
      rpc: (...call: unknown[]) => mockRpc(...call),
      auth: { getSession: async () => ({ data: { session: null } }), onAuthStateChange: () => {} },
    }),
  },
}))
jest.mock('@/core/supabaseMmkvStorage', () => ({
  readStoredSession: () => ({ user: { id: mockLearner } }),
}))
jest.spyOn(device, 'timeZone').mockReturnValue('Asia/Seoul')

const free = {
  next_script_id: 's2',
  next_dataset_name: 'cafe',
  next_storage_bucket: 'calls',
  next_storage_path: 'two.json',
}
const may = async (sessionId: string, isBooked = false) =>
  (await CallPracticeProgressService.getState({ sessionId, isBooked })).canStartToday

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2027-01-04T14:50:00Z') })
  mockRpc.mockResolvedValue({ data: free, error: null })
})
afterEach(() => jest.useRealTimers())

test('a call that the backend does not have yet is today’s, for its learner and character only', async () => {
  CallPracticeProgressService.completeSession({
    sessionId: 'cafe',
    callScriptId: 's1',
    completedSentenceCount: 3,
    durationSeconds: 60,
    madeAt: Date.now(),
  })
  expect(outbox.waiting('mina', 'call_completed')).toHaveLength(1)
  expect(await may('cafe')).toBe(false)
  expect(await may('cafe', true)).toBe(true)
  expect(await may('park')).toBe(true)
  mockLearner = 'juno'
  expect(await may('cafe')).toBe(true)
  mockLearner = 'mina'
  jest.setSystemTime(new Date('2027-01-04T15:00:00Z'))
  expect(await may('cafe')).toBe(true)
})
