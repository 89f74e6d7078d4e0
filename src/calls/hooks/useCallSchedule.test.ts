import { act, renderHook } from '@testing-library/react'
import type { ChatRoomCallValues } from '../types'
import type { CallGate } from './useCallGate'
import { useCallSchedule } from './useCallSchedule'

const mockRead = jest.fn()
const mockTell = jest.fn()
jest.mock('@/platform/dialog', () => ({ confirmDialog: () => mockTell() }))
jest.mock('../services/episodeChatCallScheduleService', () => ({
  EpisodeChatCallScheduleService: { listPendingCallsForSession: () => mockRead() },
}))

const room = { callSessionId: 'cafe' } as ChatRoomCallValues
const gate = { pass: (_, task) => task(), isInFront: () => true } as CallGate
const tomorrow = new Date(Date.now() + 86_400_000).toISOString()

test.each<[string, () => Promise<object[]>, object]>([
  ['without a call', async () => [], { visible: true, selections: [] }],
  ['with one', async () => [{ scheduledAt: tomorrow }], { visible: true, selections: [expect.anything()] }],
  ['that can’t be read', () => Promise.reject(new Error('offline')), { visible: false }],
])('calls are booked in the schedule that there is: %s', async (_, read, sheet) => {
  mockRead.mockImplementation(read)
  mockTell.mockClear()
  const { result } = renderHook(() => useCallSchedule(room, gate))
  await act(() => result.current.openCallScheduleSheet('header_button'))
  expect(result.current.sheet).toMatchObject(sheet)
  expect(mockTell).toHaveBeenCalledTimes(result.current.sheet.visible ? 0 : 1)
})
