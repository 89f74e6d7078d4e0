import { act, render } from '@testing-library/react'
import { i18n, loadTexts } from '@/core/i18n'
import { landIn, travelBack, travelTo } from '@/core/testTimeZone'
import { forgetSignIn, tellSignInHandlers } from '@/learner/signInHandlers'
import { recorded } from '@/platform/analytics/fake'
import { notifications, phone } from '@/platform/notifications/fake'
import { keepNotificationsInStep } from './keepNotificationsInStep'
import { NotificationAnalyticsHandler } from './NotificationAnalyticsHandler'
import { NotificationNavigationHandler } from './NotificationNavigationHandler'
import { isReminderByMorning, NotificationService } from './notificationService'

type Auth = { user: { id: string; is_anonymous?: boolean } | null; isLoading: boolean }
const mockAuth = { state: {} as Auth, listeners: new Set<(state: Auth) => void>() }
const mockRouter = { replace: jest.fn() }
const mockLoadProfile = jest.fn()
const mockKnown: { profile: object | null } = { profile: null }

jest.mock('@/platform/notifications', () => require('@/platform/notifications/fake'))
jest.mock('@/platform/analytics', () => require('@/platform/analytics/fake'))
jest.mock('@/core/useAppStore', () => ({
  useAppStore: { getState: () => ({ loadUserProfile: mockLoadProfile, userProfile: mockKnown.profile }) },
}))
jest.mock('expo-router', () => ({
  router: { replace: (to: unknown) => mockRouter.replace(to) },
  usePathname: () => '/home',
}))
jest.mock('@/platform/appState', () => {
  const listeners = new Set<() => void>()
  return {
    appState: {
      current: () => 'active',
      on: (listener: () => void) => {
        listeners.add(listener)
        return () => listeners.delete(listener)
      },
    },
    listeners,
  }
})
jest.mock('@/learner/authStateManager', () => ({
  AuthStateManager: {
    getState: () => mockAuth.state,
    subscribe: (listener: (state: Auth) => void) => {
      mockAuth.listeners.add(listener)
      listener(mockAuth.state)
      return () => mockAuth.listeners.delete(listener)
    },
  },
}))

const HOUR = 3_600_000
const DAY = 24 * HOUR
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))
const remindedAt = (...times: [day: string, time: string, enabled?: boolean][]) => ({
  notification_schedule: {
    enabled: true,
    times: times.map(([day, time, enabled = true]) => ({ day, time, enabled })),
  },
})
const remindAt = (...times: Parameters<typeof remindedAt>) =>
  mockLoadProfile.mockResolvedValue(remindedAt(...times))
const cutNetwork = () => mockLoadProfile.mockRejectedValue(new Error('Failed to fetch'))
const shownAt = () => phone.shown.map(({ deliveredAt }) => new Date(deliveredAt).toISOString().slice(0, 16))
const eventsOf = (name: string) =>
  recorded.events.filter(({ event }) => event === name).map((one) => one.properties)
const remind = (sessionId: string, delaySeconds?: number) =>
  NotificationService.scheduleChatReminder({ sessionId, chatTitle: 'Min-ji', delaySeconds })
const nudge = (sessionId: string) =>
  NotificationService.scheduleChatNudges({ sessionId, characterName: 'Min-ji' })
const call = (inMs: number) =>
  NotificationService.scheduleScheduledCallFallback({
    sessionId: 'a',
    callId: 'c1',
    chatTitle: 'Min-ji',
    scheduledAt: new Date(Date.now() + inMs),
  })

beforeEach(async () => {
  travelTo('Europe/Berlin')
  // The Friday before summer time begins.
  jest.useFakeTimers({ now: new Date('2027-03-26T12:00:00Z') })
  localStorage.clear()
  phone.reset()
  forgetSignIn()
  recorded.events.length = 0
  mockRouter.replace.mockClear()
  mockAuth.state = { user: { id: 'mina' }, isLoading: false }
  mockKnown.profile = null
  remindAt(['monday', '09:00'])
  await i18n.changeLanguage('en')
  await NotificationService.cancelAll()
  await NotificationService.getPermissionStatus()
})
afterAll(() => {
  travelBack()
})

describe('study reminders', () => {
  test('keep their hour over midnight, summer time and a journey, however often they are planned', async () => {
    remindAt(['saturday', '0:05'], ['monday', '09:00'])
    await NotificationService.scheduleDailyReminders()
    await NotificationService.scheduleDailyReminders()
    phone.advance(7 * DAY)
    travelTo('Asia/Seoul')
    phone.advance(7 * DAY)
    expect(shownAt()).toEqual([
      '2027-03-26T23:05',
      '2027-03-29T07:00',
      '2027-04-02T15:05',
      '2027-04-05T00:00',
    ])
  })

  test.each<[string, () => unknown, boolean, string[]]>([
    ['another day', () => remindAt(['friday', '7:30'], ['sunday', '07:30', false]), true, ['friday']],
    [
      'slots that are no times',
      () => remindAt(['monday', '24:00'], ['Monday', '9:00'], ['tuesday', '7:5'], ['friday', '23:59']),
      true,
      ['friday'],
    ],
    [
      'switched off',
      () => mockLoadProfile.mockResolvedValue({ notification_schedule: { enabled: false } }),
      false,
      [],
    ],
    ['no connection', cutNetwork, false, ['monday']],
    [
      'no connection, but times that are known',
      () => {
        mockKnown.profile = remindedAt(['friday', '7:30'])
        cutNetwork()
      },
      true,
      ['friday'],
    ],
  ])('follow the profile: %s', async (_name, change, result, days) => {
    await NotificationService.scheduleDailyReminders()
    change()
    expect(await NotificationService.scheduleDailyReminders()).toBe(result)
    expect(await notifications.list()).toEqual(days.map((day) => `daily_reminder_${day}`))
  })
})

describe('chats and calls', () => {
  test.each([
    [10, 60],
    [90.7, 90],
  ])('a reminder in %s seconds replaces the last and comes after %i', async (asked, seconds) => {
    const start = Date.now()
    await remind('a', 600)
    await remind('a', asked)
    phone.advance(DAY)
    expect(phone.shown).toMatchObject([{ body: 'Reply to Min-ji?', deliveredAt: start + seconds * 1000 }])
  })

  test.each([
    ['05:59', '21:59'],
    ['06:00', '08:00'],
    ['12:31', '08:00'],
    ['15:59', '08:00'],
    ['16:00', '08:00'],
    ['18:30', '10:30'],
  ])('after a chat at %s nothing calls back at night, but at %s', async (chat, back) => {
    const clockOf = (at: number) => new Date(at).toTimeString().slice(0, 5)
    for (const plan of [nudge, remind]) {
      jest.setSystemTime(new Date(`2027-03-24T${chat}:00+01:00`))
      await plan('a')
      phone.advance(2 * DAY)
      await NotificationService.cancelChatNotifications('a')
    }
    expect(phone.shown.map(({ deliveredAt }) => clockOf(deliveredAt))).toEqual([back, back])
    jest.setSystemTime(new Date(`2027-03-24T${chat}:00+01:00`))
    expect(isReminderByMorning()).toBe(back === '08:00' && chat !== '16:00')
  })

  test('after a flight the night is that of the new place', async () => {
    landIn('Asia/Seoul')
    jest.setSystemTime(new Date('2027-03-24T12:31:00+09:00'))
    await nudge('a')
    phone.advance(2 * DAY)
    travelBack()
    expect(phone.shown).toMatchObject([{ deliveredAt: Date.parse('2027-03-25T08:00+09:00') }])
  })

  test.each([
    [[() => remind('a'), () => remind('b')], ['chat_reminder_a']],
    [[() => remind('a'), () => nudge('a')], ['chat_reminder_a']],
    [[() => nudge('a'), () => remind('a'), () => nudge('b'), () => nudge('a')], ['chat_nudge_a_h16']],
    [
      [() => nudge('a'), () => NotificationService.cancelChatNudges('a'), () => remind('b')],
      ['chat_reminder_b'],
    ],
    [
      [
        () => nudge('a'),
        () => call(HOUR),
        () => NotificationService.cancelAllChatNudges(),
        () => remind('b'),
      ],
      ['scheduled_call_c1', 'chat_reminder_b'],
    ],
    [[() => remind('a'), () => NotificationService.cancelChatNotifications('a')], []],
    [[() => call(HOUR), () => NotificationService.cancelScheduledCallFallback('c1')], []],
    [
      [() => nudge('a'), () => call(HOUR)],
      ['chat_nudge_a_h16', 'scheduled_call_c1'],
    ],
  ])('begun at the same moment, they keep their order and one chat notification (%#)', async (steps, ids) => {
    await Promise.all(steps.map((step) => step()))
    expect(await notifications.list()).toEqual(ids)
  })

  test('a call moves to a later time, but not into the past', async () => {
    await call(HOUR)
    await call(2 * DAY)
    expect([await call(0), await call(Number.NaN)]).toEqual([null, null])
    phone.advance(3 * DAY)
    expect(shownAt()).toEqual(['2027-03-28T12:00'])
  })

  test('all speak the learner’s language', async () => {
    await loadTexts('de', async () => require('@/locales/de'))
    await i18n.changeLanguage('de')
    await Promise.all([call(HOUR), remind('a'), NotificationService.scheduleDailyReminders()])
    const { chat, reminders } = require('@/locales/de/common.json')
    expect(phone.planned.map(({ content }) => content.body)).toEqual([
      chat.notifications.scheduledCallBody,
      chat.notifications.chatReminderBody.replace('{{name}}', 'Min-ji'),
      reminders.study.body,
    ])
  })

  test('refused, nothing is planned; allowed in the settings, it is; withdrawn, nothing shows', async () => {
    Object.assign(phone, { status: 'undetermined', answer: 'denied' })
    expect(await NotificationService.requestPermissions()).toMatchObject({
      granted: false,
      canAskAgain: false,
    })
    const results = [remind('a'), nudge('a'), call(HOUR), NotificationService.scheduleDailyReminders()]
    expect(await Promise.all(results)).toEqual([null, [], null, false])
    phone.status = 'granted'
    expect(await remind('a')).toBe('chat_reminder_a')
    phone.status = 'denied'
    phone.advance(DAY)
    expect(phone.shown).toEqual([])
  })
})

describe('the learner of the device', () => {
  const onLearnerGone = jest.fn(async () => {})
  const onLearnerHere = jest.fn(async () => {})
  let stop = () => {}
  const start = async () => {
    stop()
    onLearnerGone.mockClear()
    onLearnerHere.mockClear()
    stop = keepNotificationsInStep({ onLearnerHere, onLearnerGone })
    await settle()
  }
  const become = async (id: string | null) => {
    mockAuth.state = { user: id ? { id } : null, isLoading: false }
    for (const listener of mockAuth.listeners) listener(mockAuth.state)
    await settle()
  }
  afterEach(() => stop())

  test('keeps their notifications over a restart, and gets the profile’s times on each return', async () => {
    await start()
    await remind('a')
    await settle(6000)
    await start()
    remindAt(['friday', '20:00'])
    expect(onLearnerHere).toHaveBeenCalledTimes(1)
    for (const listener of jest.requireMock('@/platform/appState').listeners) listener('active')
    await settle()
    expect(onLearnerHere).toHaveBeenCalledTimes(2)
    expect(await notifications.list()).toEqual(['chat_reminder_a', 'daily_reminder_friday'])
    expect(onLearnerGone).not.toHaveBeenCalled()
    expect(eventsOf('notification_flow:permission_status')[0]).toMatchObject({
      source: 'app_init',
      is_granted: true,
    })
  })

  test('takes them along when signing out, and the next one gets their own at once', async () => {
    await start()
    await call(HOUR)
    await become(null)
    expect(await notifications.list()).toEqual([])
    expect(onLearnerGone).toHaveBeenCalledTimes(1)
    expect(onLearnerHere).toHaveBeenCalledTimes(1)
    await become('jun')
    expect(await notifications.list()).toEqual(['daily_reminder_monday'])
    expect(onLearnerHere).toHaveBeenCalledTimes(2)
  })

  test.each([
    ['nobody', null, []],
    ['another learner', 'jun', ['daily_reminder_monday']],
  ])('also when %s is there at the next start of the app', async (_, id, left) => {
    await start()
    await remind('a')
    stop()
    await become(id)
    await start()
    expect(await notifications.list()).toEqual(left)
  })

  test('a profile that arrives after the sign-out plans nothing', async () => {
    const profile = await mockLoadProfile()
    mockLoadProfile.mockReturnValue(new Promise((resolve) => setTimeout(resolve, 1000, profile)))
    await start()
    await become(null)
    await settle(1000)
    expect(await notifications.list()).toEqual([])
  })
})

describe('taps', () => {
  const startApp = async (isReady = true) => {
    await tellSignInHandlers('onRoutingReady', isReady)
    const app = render(
      <>
        <NotificationAnalyticsHandler />
        <NotificationNavigationHandler />
      </>,
    )
    await settle()
    return app
  }
  const tapped = (data: Record<string, unknown>) => ({
    id: 'n',
    deliveredAt: Date.now(),
    title: '',
    body: '',
    data,
  })
  const chat = (params: object) => [{ pathname: '/(tabs)/chat', params: expect.objectContaining(params) }]

  test.each([
    [{ type: 'review_reminder' }, [expect.objectContaining({ pathname: '/(tabs)/me/review-session' })]],
    [{ type: 'chat_reminder', sessionId: 'a' }, chat({ sessionId: 'a', notificationId: 'n' })],
    [
      { type: 'scheduled_call', sessionId: 'a', callId: 'c' },
      chat({ mode: 'call', callId: 'c', source: 'scheduled' }),
    ],
    [{ type: 'chat_nudge', sessionId: 7 }, []],
    [{ type: 'daily_reminder' }, []],
  ])('%j is reported, and leads where it says', async (data, targets) => {
    await startApp()
    phone.tap(tapped(data))
    expect(mockRouter.replace.mock.calls.flat()).toEqual(targets)
    expect(eventsOf('notification_flow:opened')).toMatchObject([
      { notification_id: 'n', notification_type: data.type },
    ])
  })

  test('a chat’s second nudge opens it as the first did', async () => {
    await startApp()
    for (const day of [0, 1]) {
      await nudge('a')
      phone.advance(DAY)
      phone.tap(phone.shown[day]!)
      phone.tap(phone.shown[day]!)
    }
    expect(mockRouter.replace).toHaveBeenCalledTimes(2)
    expect(eventsOf('notification_flow:received')).toHaveLength(2)
    expect(eventsOf('chat_message:nudge_tap')).toEqual(Array(2).fill({ session_id: 'a', offset_key: 'h16' }))
  })

  test('one that starts the app waits for the sign-in’s redirect, and is not followed again at the next start', async () => {
    phone.lastTap = tapped({ type: 'review_reminder' })
    const app = await startApp(false)
    expect(mockRouter.replace).not.toHaveBeenCalled()
    await tellSignInHandlers('onRoutingReady', true)
    await settle()
    expect(mockRouter.replace).toHaveBeenCalledTimes(1)
    app.unmount()
    await startApp()
    expect(mockRouter.replace).toHaveBeenCalledTimes(1)
  })

  test('one of a learner who is gone opens nothing for the next', async () => {
    phone.lastTap = tapped({ type: 'chat_reminder', sessionId: 'a' })
    mockAuth.state = { user: null, isLoading: false }
    await startApp(false)
    mockAuth.state = { user: { id: 'jun' }, isLoading: false }
    await tellSignInHandlers('onRoutingReady', true)
    await settle()
    expect(mockRouter.replace).not.toHaveBeenCalled()
  })
})
