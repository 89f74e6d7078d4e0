import { act, renderHook } from '@testing-library/react'
import { markCallJustEnded } from '../services/callFlags'
import type { ChatRoomCallValues } from '../types'
import { useCallInvitation } from './useCallInvitation'

let mockPending: object[] = []
jest.mock('expo-router', () => ({ useIsFocused: () => true }))
jest.mock('../services/episodeChatCallScheduleService', () => ({
  EpisodeChatCallScheduleService: { listPendingCallsForSession: async () => mockPending },
}))

async function visit(room: Partial<ChatRoomCallValues> = {}) {
  const values = { callSessionId: 'cafe', offersCalls: true, runtime: {}, ...room } as ChatRoomCallValues
  const { result, unmount } = renderHook(() => useCallInvitation(values))
  await act(async () => {
    await new Promise((resolve) => setTimeout(resolve, 0))
  })
  const { invitation } = result.current
  unmount()
  return invitation
}

test('a device is invited to its first call once', async () => {
  expect(await visit({ autoStartCall: true })).toBeNull()
  expect(await visit()).toBe('banner')
  expect(await visit()).toBeNull()
})

test('after a call its own room offers to book the next, once, and not when one is booked', async () => {
  await markCallJustEnded('cafe')
  expect(await visit({ callSessionId: 'park' })).toBeNull()
  expect(await visit()).toBe('bookNext')
  expect(await visit()).toBeNull()

  await markCallJustEnded('cafe')
  mockPending = [{ id: 'c1', scheduledAt: new Date(Date.now() + 60_000).toISOString() }]
  expect(await visit()).toBeNull()
})
