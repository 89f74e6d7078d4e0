import { act, renderHook } from '@testing-library/react'
import { CallInvitationService } from '../callInvitationService'
import { CallPracticeProgressService } from '../callPracticeProgressService'
import type { ChatRoomCallValues } from '../types'
import { useCallGate } from './useCallGate'
import { useDirectCall } from './useDirectCall'

let mockIsFocused = true
let mockMicrophone = 'granted'
const mockTell = jest.fn()
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused }))
jest.mock('@/platform/dialog', () => ({ confirmDialog: async () => mockTell() }))
jest.mock('../services/callPermissions', () => ({
  ensureCallPracticePermissions: async () => ({
    states: { notification: 'blocked', microphone: mockMicrophone },
    deniedPermissions: [],
    blockedPermissions: ['notification'],
  }),
  showCallPermissionAlert: () => mockTell(),
}))

const ring = jest.spyOn(CallInvitationService, 'startDirectCall')
const read = jest.spyOn(CallPracticeProgressService, 'getState')

function enter(more: Partial<ChatRoomCallValues> = {}) {
  const room = { callSessionId: 'cafe', offersCalls: true, ...more } as ChatRoomCallValues
  return renderHook(() =>
    useDirectCall(
      room,
      useCallGate('cafe', () => {}),
    ),
  )
}

beforeEach(() => {
  mockIsFocused = true
  mockMicrophone = 'granted'
  mockTell.mockClear()
  ring.mockReset().mockResolvedValue()
  read.mockReset().mockResolvedValue({ canStartToday: true } as never)
})

test('a call needs a voice only, and after one that failed the button works again', async () => {
  const { result } = enter()
  const call = () => act(() => result.current())
  mockMicrophone = 'denied'
  await call()
  mockMicrophone = 'granted'
  read.mockRejectedValueOnce(new Error('offline'))
  await call()
  expect([ring.mock.calls.length, mockTell.mock.calls.length]).toEqual([0, 2])
  await call()
  expect([ring.mock.calls.length, mockTell.mock.calls.length]).toEqual([1, 2])
})

test('nobody rings a learner who has left the room meanwhile', async () => {
  let answer = () => {}
  read.mockReturnValue(new Promise((resolve) => (answer = () => resolve({ canStartToday: true } as never))))
  const { result, rerender } = enter()
  await act(async () => void result.current())
  mockIsFocused = false
  rerender()
  await act(async () => answer())
  expect(ring).not.toHaveBeenCalled()
})

test.each([true, false])(
  'the list’s call button lets it ring once, also when that fails: %s',
  async (works) => {
    jest.useFakeTimers()
    if (!works) read.mockRejectedValue(new Error('offline'))
    const onAutoStartCallConsumed = jest.fn()
    enter({ autoStartCall: true, onAutoStartCallConsumed })
    await act(() => jest.advanceTimersByTimeAsync(5000))
    expect(ring).toHaveBeenCalledTimes(works ? 1 : 0)
    expect(onAutoStartCallConsumed).toHaveBeenCalledTimes(1)
    jest.useRealTimers()
  },
)
