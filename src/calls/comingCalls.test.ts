import { act, renderHook } from '@testing-library/react'
import { NotificationService } from '@/notifications/notificationService'
import { notifications, phone } from '@/platform/notifications/fake'
import { useCallInvitation } from './hooks/useCallInvitation'
import { planComingCalls } from './planComingCalls'
import { markCallJustEnded, markPhoneCallCoachmarkSeen } from './services/callFlags'

const HOUR = 3_600_000
const mock = { calls: [] as object[] }
const mockState = () => mock

jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))
jest.mock('expo-router', () => ({ useIsFocused: () => true }))
jest.mock('@/characters/characterListQuery', () => ({
  needCharacterList: async () => [{ id: '1', key: 'do_min', romanName: 'Vezid' }],
}))
jest.mock('./services/episodeChatCallScheduleService', () => ({
  EpisodeChatCallScheduleService: {
    listPendingCalls: async () => mockState().calls,
    listPendingCallsForSession: async () => mockState().calls,
  },
}))

const booked = (id: string, inMs: number) => ({
  id,
  sessionId: 'room',
  characterId: '1',
  scheduledAt: new Date(Date.now() + inMs).toJSON(),
})

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date('2027-01-04T12:00:00Z') })
  phone.reset()
  await NotificationService.getPermissionStatus()
})
afterEach(() => jest.useRealTimers())

test('a device rings for the calls that its learner has booked anywhere, and for no others', async () => {
  mock.calls = [booked('missed', -HOUR), booked('tonight', 8 * HOUR)]
  await notifications.schedule(
    'scheduled_call_cancelled elsewhere',
    { title: '', body: '', data: {}, priority: 'max' },
    { type: 'date', at: Date.now() + HOUR },
  )
  await planComingCalls(() => true)
  await planComingCalls(() => true)
  phone.advance(24 * HOUR)
  expect(phone.shown).toMatchObject([
    {
      id: 'scheduled_call_tonight',
      title: 'Vezid is calling',
      deliveredAt: new Date('2027-01-04T20:00:00Z').getTime(),
      data: { type: 'scheduled_call', sessionId: 'room', callId: 'tonight' },
    },
  ])
})

test('it rings for nobody who has left while their calls were being read', async () => {
  mock.calls = [booked('tonight', 8 * HOUR)]
  await planComingCalls(() => false)
  expect(await notifications.list()).toEqual([])
})

test.each([
  ['granted', 'bookNext'],
  ['undetermined', 'bookNext'],
  ['denied', null],
] as const)('after a call, with notifications "%s", the room invites to %s', async (status, invitation) => {
  phone.status = status
  mock.calls = []
  await markPhoneCallCoachmarkSeen()
  await markCallJustEnded('call')
  const { result } = renderHook(() =>
    useCallInvitation({
      sessionId: 'room',
      callSessionId: 'call',
      offersCalls: true,
      characterKey: 'do_min',
      chatName: 'Vezid',
      runtime: null,
      cameFromCall: true,
      autoStartCall: false,
      onPermissionAsked() {},
    }),
  )
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(result.current.invitation).toBe(invitation)
})
