import { permission } from '@/platform/audioRecording/fake'
import { CallInvitationService } from '../callInvitationService'
import { ensureCallPracticePermissions, showCallPermissionAlert } from './callPermissions'
import { replaceSchedule } from './replaceSchedule'

const mock = {
  booked: new Set<string>(),
  notified: new Set<string>(),
  failing: '',
  notifications: { status: 'granted', canAskAgain: true },
  dialog: jest.fn(),
  goToChatCall: jest.fn(),
}
const mockState = () => mock

jest.mock('@/platform/audioRecording', () => require('@/platform/audioRecording/fake'))
jest.mock('@/platform/dialog', () => ({ confirmDialog: (request: object) => mockState().dialog(request) }))
jest.mock('@/navigation/routerHrefs', () => ({
  goToChatCall: (call: object) => mockState().goToChatCall(call),
}))
jest.mock('@/notifications/notificationService', () => ({
  NotificationService: {
    getPermissionStatus: async () => ({ granted: true }),
    requestPermissions: async () => mockState().notifications,
    scheduleScheduledCallFallback: async ({ callId }: { callId: string }) => mockState().notified.add(callId),
    cancelScheduledCallFallback: async (callId: string) => mockState().notified.delete(callId),
  },
}))
jest.mock('./episodeChatCallScheduleService', () => {
  const attempt = (id: string) => {
    if (id === mockState().failing) throw new Error('no connection')
    return id
  }
  return {
    EpisodeChatCallScheduleService: {
      listPendingCallsForSession: async () => [...mockState().booked].map((id) => ({ id })),
      cancelCall: async (id: string) => mockState().booked.delete(attempt(id)),
      scheduleCall: async ({ scheduledAt }: { scheduledAt: Date }) => {
        const id = attempt(`new${scheduledAt.getTime()}`)
        mockState().booked.add(id)
        return { id }
      },
    },
  }
})

test.each([
  ['all goes well', '', [1, 2], ['new1', 'new2']],
  ['no day is chosen', '', [], []],
  ['one booking fails', 'new1', [1, 2], ['old1', 'old2']],
  ['one call cannot be cancelled', 'old1', [1, 2], ['old1', 'new1', 'new2']],
])('saving a schedule when %s: exactly the booked calls ring', async (_, failing, times, left) => {
  Object.assign(mock, { failing, booked: new Set(['old1', 'old2']), notified: new Set(['old1', 'old2']) })
  const caller = { sessionId: 'call', characterKey: 'do_min', name: 'Vezid' }
  const dates = times.map((time) => new Date(time))
  expect(await replaceSchedule(caller, dates).catch(() => 'failed')).toBe(failing ? 'failed' : 2)
  expect([[...mock.booked], [...mock.notified]]).toEqual([left, left])
})

test.each([
  ['stays when the schedule is saved again', '', ['new1', 'new2']],
  ['stays when another day cannot be booked', 'new2', ['new1']],
])('a call at an unchanged time %s', async (_, failing, left) => {
  Object.assign(mock, { failing, booked: new Set(['new1']), notified: new Set(['new1']) })
  const caller = { sessionId: 'call', characterKey: 'do_min', name: 'Vezid' }
  await replaceSchedule(caller, [new Date(1), new Date(2)]).catch(() => {})
  expect([[...mock.booked], [...mock.notified]]).toEqual([left, left])
})

test.each([
  ['notification', true, 'Please allow notifications to'],
  ['notification', false, 'Allow notifications for'],
  ['microphone', true, 'Please allow microphone to'],
  ['microphone', false, 'Allow microphone for'],
] as const)('%s refused, and may be asked again (%s): "%s"', async (name, canAskAgain, text) => {
  mock.notifications = { status: 'denied', canAskAgain: canAskAgain === (name === 'notification') }
  permission.now = permission.answer = {
    status: 'denied',
    canAskAgain: canAskAgain === (name !== 'notification'),
  }
  await showCallPermissionAlert(name, await ensureCallPracticePermissions())
  expect(mock.dialog.mock.lastCall[0].text).toContain(text)
})

test('an answered call opens once, when the sign-in has placed the learner', async () => {
  jest.useFakeTimers()
  await CallInvitationService.displayIncomingCall({ sessionId: 'call', callId: 'c', callerName: 'Vezid' })
  jest.runAllTimers()
  expect(mock.goToChatCall).not.toHaveBeenCalled()
  CallInvitationService.setAuthRoutingReady(true)
  CallInvitationService.setAuthRoutingReady(true)
  jest.runAllTimers()
  expect(mock.goToChatCall.mock.calls).toEqual([
    [{ sessionId: 'call', callId: 'c', source: 'scheduled', entryPoint: 'scheduled_call' }],
  ])
})
