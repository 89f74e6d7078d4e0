import { act, renderHook } from '@testing-library/react'
import { HIDDEN_ZONES, travelBack, travelTo } from '@/core/testTimeZone'
import { NotificationService } from '@/notifications/notificationService'
import { notifications, phone } from '@/platform/notifications/fake'
import { useCallInvitation } from './hooks/useCallInvitation'
import { planComingCalls } from './planComingCalls'
import { markCallJustEnded, markPhoneCallCoachmarkSeen } from './services/callFlags'

const HOUR = 3_600_000
const mock = { calls: [] as { id: string }[] }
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
    async scheduleCall({ sessionId, scheduledAt }: { sessionId: string; scheduledAt: Date }) {
      const call = {
        id: 'new',
        sessionId,
        characterId: '1',
        scheduledAt: scheduledAt.toJSON(),
        timezone: 'UTC',
      }
      mockState().calls.push(call)
      return call
    },
    async cancelCall(id: string) {
      mockState().calls = mockState().calls.filter((call) => call.id !== id)
    },
  },
}))

const booked = (id: string, inMs: number, timezone = 'UTC') => ({
  id,
  sessionId: 'room',
  characterId: '1',
  scheduledAt: new Date(Date.now() + inMs).toJSON(),
  timezone,
})

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date('2027-01-04T12:00:00Z') })
  phone.reset()
  await NotificationService.getPermissionStatus()
})
afterEach(() => jest.useRealTimers())
afterEach(travelBack)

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

test.each([
  ['west', 'Asia/Seoul', 23, '2027-01-05T20:00+01:00'],
  ['east', 'Pacific/Honolulu', 18, '2027-01-04T20:00+01:00'],
  ['east, past that time', 'Pacific/Honolulu', 6, '2027-01-11T08:00+01:00'],
])('after a flight %s, a call rings at the time of day that was chosen', async (_, from, inHours, rings) => {
  travelTo('Europe/Berlin')
  mock.calls = [booked('old', inHours * HOUR, from)]
  await planComingCalls(() => true)
  phone.advance(10 * 24 * HOUR)
  expect(phone.shown).toMatchObject([{ id: 'scheduled_call_new', deliveredAt: Date.parse(rings) }])
})

test.each(HIDDEN_ZONES)('hidden in "%s", a browser leaves the calls where they are', async (zone) => {
  travelTo(zone)
  mock.calls = [booked('tonight', 8 * HOUR, 'Asia/Seoul')]
  await planComingCalls(() => true)
  expect(mock.calls).toMatchObject([{ id: 'tonight' }])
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
