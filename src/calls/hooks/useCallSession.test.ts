import { act, renderHook } from '@testing-library/react'
import { permission } from '@/platform/audioRecording/fake'
import { spoken } from '@/platform/speechRecognition/fake'
import { CallInvitationService } from '../callInvitationService'
import { countUserTurns, FALLBACK_CALL_DEMO_SCRIPT as script } from '../model/callScript'
import { useCallSession } from './useCallSession'

const mockReplace = jest.fn()
const mockEnding = jest.fn()
const mockCompleted = jest.fn()
const mockLoad = jest.fn()
let mockIsFocused = true

jest.mock('expo-router', () => ({
  router: { replace: (to: unknown) => mockReplace(to) },
  useIsFocused: () => mockIsFocused,
}))
jest.mock('@/platform/audio', () => require('@/platform/audio/fake'))
jest.mock('@/platform/audioRecording', () => require('@/platform/audioRecording/fake'))
jest.mock('@/platform/speechRecognition', () => require('@/platform/speechRecognition/fake'))
jest.mock('@/core/supabaseMmkvStorage', () => ({
  ...jest.requireActual('@/core/supabaseMmkvStorage'),
  readStoredSession: () => ({ user: { id: 'mina' } }),
}))
jest.mock('@/learner/endings', () => ({ recordEnding: (userId: string) => mockEnding(userId) }))
jest.mock('../callPracticeProgressService', () => ({
  CallPracticeProgressService: { completeSession: (completion: object) => mockCompleted(completion) },
}))
jest.mock('../services/loadCallPracticeScript', () => ({
  loadCallPracticeScript: (...call: unknown[]) => mockLoad(...call),
}))

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

async function pickUp(callId: string) {
  const call = { sessionId: 'cafe', source: 'direct' as const, callId }
  const hook = renderHook(() => useCallSession(call))
  await pass(0)
  const answer = async () => {
    await pass(10_000)
    act(() => hook.result.current.send({ type: 'choose', index: 0 }))
    act(() => hook.result.current.send({ type: 'skip' }))
  }
  return { ...hook, answer }
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  mockIsFocused = true
  mockLoad.mockResolvedValue({ dailyLimitReached: false, callScriptId: 'script-1', script })
  void CallInvitationService.displayIncomingCall({ sessionId: 'cafe', callerName: 'Min-ji' })
})
afterEach(() => jest.useRealTimers())

test('a whole call counts once, and a reload at its report leads back to the room', async () => {
  const { answer, unmount } = await pickUp('whole')
  for (let turn = countUserTurns(script); turn > 0; turn -= 1) await answer()
  await pass(10_000)
  expect(mockEnding.mock.calls).toEqual([['mina']])
  expect(mockCompleted.mock.calls).toEqual([
    [expect.objectContaining({ sessionId: 'cafe', callScriptId: 'script-1' })],
  ])
  expect(CallInvitationService.getState().status).toBe('ended')
  unmount()

  mockLoad.mockClear()
  await pickUp('whole')
  expect(mockLoad).not.toHaveBeenCalled()
  expect(mockReplace).toHaveBeenCalledTimes(1)
  await pickUp('next')
  expect(mockLoad).toHaveBeenCalledTimes(1)
})

test('another screen in front hangs up: the day counts for what was said, the call does not', async () => {
  const { answer, rerender } = await pickUp('cut')
  await answer()
  mockIsFocused = false
  rerender()
  expect(CallInvitationService.getState().status).toBe('ended')
  expect(mockEnding).toHaveBeenCalledTimes(1)
  expect(mockCompleted).not.toHaveBeenCalled()
})

test('a call that nobody spoke in leaves the day as it was', async () => {
  const { result } = await pickUp('silent')
  act(() => result.current.end())
  expect(mockEnding).not.toHaveBeenCalled()
  expect(mockReplace).not.toHaveBeenCalled()
  act(() => result.current.end())
  expect(mockReplace).toHaveBeenCalledTimes(1)
})

test('says that nothing was heard, until the next answer', async () => {
  permission.now = { status: 'granted', canAskAgain: true }
  spoken.script = [
    { at: 20, event: { type: 'start' } },
    { at: 200, event: { type: 'error', code: 'no-speech', message: '' } },
    { at: 220, event: { type: 'end' } },
  ]
  const { result, answer } = await pickUp('quiet')
  await pass(10_000)
  act(() => result.current.send({ type: 'choose', index: 0 }))
  act(() => result.current.send({ type: 'microphone' }))
  await pass(1000)
  expect(result.current.speechNote).toBe('speech.noSpeech')
  act(() => result.current.send({ type: 'skip' }))
  await answer()
  expect(result.current.speechNote).toBeNull()
  spoken.script = 'right'
})
