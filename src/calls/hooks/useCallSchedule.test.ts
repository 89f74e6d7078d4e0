import { act, renderHook } from '@testing-library/react'
import type { ChatRoomCallValues } from '../types'
import type { CallGate } from './useCallGate'
import { useCallSchedule } from './useCallSchedule'

const mockRead = jest.fn()
const mockTell = jest.fn()
const mockReplace = jest.fn()
jest.mock('@/platform/dialog', () => ({ confirmDialog: () => mockTell() }))
jest.mock('../services/episodeChatCallScheduleService', () => ({
  EpisodeChatCallScheduleService: { listPendingCallsForSession: () => mockRead() },
}))
jest.mock('../services/replaceSchedule', () => ({
  replaceSchedule: (_: object, dates: Date[]) => mockReplace(dates),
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

test('after a failure the chosen days stay, and calls that may have been booked can be taken back', async () => {
  mockRead.mockResolvedValue([])
  const { result } = renderHook(() => useCallSchedule(room, gate))
  const sheet = () => result.current.sheet
  await act(() => result.current.openCallScheduleSheet('header_button'))
  act(() => sheet().onToggleDay(3))
  mockReplace.mockRejectedValueOnce(new Error('Too many requests'))
  await act(async () => void (await sheet().onSubmit()))
  expect(sheet()).toMatchObject({ visible: true, selections: [{ weekday: 3 }] })

  act(() => sheet().onToggleDay(3))
  await act(async () => void (await sheet().onSubmit()))
  expect(mockReplace).toHaveBeenLastCalledWith([])
  expect(sheet().visible).toBe(false)
})
