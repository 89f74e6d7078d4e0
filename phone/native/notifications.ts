import { File } from 'expo-file-system'
import { NativeModule } from 'expo-modules-core'
import { wait } from '@/core/wait'
import { leaveApp, returnToApp } from './lifecycle'
import { createPermission, owner } from './permissions'

type Trigger =
  | { type: 'date'; timestamp: number }
  | { type: 'timeInterval'; seconds: number }
  | { type: 'weekly'; weekday: number; hour: number; minute: number }
type Attachment = { identifier: string; url: string }
type Content = {
  title?: string
  body?: string
  data?: Record<string, unknown>
  attachments?: Attachment[]
}
type Planned = {
  identifier: string
  content: Content
  trigger: Trigger
  timer: ReturnType<typeof setTimeout>
}

const isIos = process.env.EXPO_OS === 'ios'
const LONGEST_TIMER_MS = 2 ** 31 - 1

/** What the system has been asked to show later. */
export const planned = new Map<string, Planned>()
/** What it has shown. */
export const delivered: Content[] = []
let lastResponse: object | null = null

export const emitter = Object.assign(new NativeModule<Record<string, (event: object) => void>>(), {
  // By this the library knows a module that sends its own events.
  __expo_module_name__: 'ExpoNotificationsEmitter',
  getLastNotificationResponse: () => lastResponse,
  clearLastNotificationResponse() {
    lastResponse = null
  },
})

/** Asks the app whether a notification shows while it is open. */
export const handler = new NativeModule()

/** Android hands data over as a text. */
const notificationOf = (identifier: string, { data, ...content }: Content) => ({
  date: Date.now(),
  request: {
    identifier,
    content: isIos ? { ...content, data } : { ...content, dataString: JSON.stringify(data ?? {}) },
    trigger: null,
  },
})

function dueIn(trigger: Trigger): number {
  if (trigger.type === 'timeInterval') return trigger.seconds * 1000
  if (trigger.type === 'date') {
    const at = isIos ? Math.floor(trigger.timestamp / 1000) * 1000 : trigger.timestamp
    return at - Date.now()
  }
  const due = new Date()
  due.setHours(trigger.hour, trigger.minute, 0, 0)
  due.setDate(due.getDate() + ((trigger.weekday - 1 - due.getDay() + 7) % 7))
  if (due.getTime() <= Date.now()) due.setDate(due.getDate() + 7)
  return due.getTime() - Date.now()
}

/** iOS knows a picture by its name and looks into it. It takes the file along, and leaves out what it can't use. */
function takeAlong({ url }: Attachment): boolean {
  const file = new File(url)
  const kinds = { png: /^\x89PNG/, jpg: /^\xff\xd8\xff/, gif: /^GIF8/ }
  const kind = kinds[url.split('.').pop() as keyof typeof kinds]
  if (!file.exists || !kind?.test(Buffer.from(file.bytesSync()).toString('latin1'))) return false
  file.delete()
  return true
}

function plan(identifier: string, content: Content, trigger: Trigger) {
  const wait = dueIn(trigger)
  const deliver = () => {
    planned.delete(identifier)
    delivered.push(content)
    emitter.emit('onDidReceiveNotification', notificationOf(identifier, content))
    if (trigger.type === 'weekly') plan(identifier, content, trigger)
  }
  const timer = setTimeout(() => wait <= LONGEST_TIMER_MS && deliver(), Math.min(wait, LONGEST_TIMER_MS))
  planned.set(identifier, { identifier, content, trigger, timer })
}

function drop(identifier: string) {
  clearTimeout(planned.get(identifier)?.timer)
  planned.delete(identifier)
}

export const scheduler = {
  async scheduleNotificationAsync(identifier: string, content: Content, trigger: Trigger) {
    const isOver = dueIn(trigger) <= 0
    if (isIos && isOver)
      throw new Error('Failed to schedule notification, time interval must be greater than 0')
    const attachments = isIos ? content.attachments?.filter(takeAlong) : undefined
    drop(identifier)
    // Android says nothing of it.
    if (!isOver) plan(identifier, { ...content, attachments }, trigger)
    return identifier
  },
  getAllScheduledNotificationsAsync: async () =>
    [...planned.values()].map(({ identifier, content }) => notificationOf(identifier, content).request),
  cancelScheduledNotificationAsync: async (identifier: string) => drop(identifier),
  async cancelAllScheduledNotificationsAsync() {
    for (const identifier of [...planned.keys()]) drop(identifier)
  },
}

const channelIds = new Set<string>()
export const channels = {
  async setNotificationChannelAsync(id: string, channel: object) {
    channelIds.add(id)
    return { id, ...channel }
  },
}

/** Not given on a new phone. Android has no question for an app without a channel. */
export const notificationPermission = createPermission(() => isIos || channelIds.size > 0)
type Answer = Awaited<ReturnType<typeof notificationPermission.get>>
/** NotificationPermissionsModule.kt:145: what isn't allowed yet is "denied", also when nobody was asked. */
const told = (answer: Answer): Answer => (isIos || answer.granted ? answer : { ...answer, status: 'denied' })

/** From Android 14 on no new app may wake the phone on the minute. */
let hasExactTimes = false
const exactTimes = async () => ({ granted: hasExactTimes })

export const permissions = {
  getPermissionsAsync: async () => told(await notificationPermission.get()),
  requestPermissionsAsync: async () => told(await notificationPermission.ask()),
  getExactAlarmPermissionsAsync: exactTimes,
  /** The settings take the app's place until the owner returns. */
  async requestExactAlarmPermissionsAsync() {
    if (hasExactTimes) return exactTimes()
    leaveApp()
    await wait(60)
    hasExactTimes = owner.allows
    returnToApp()
    return exactTimes()
  },
}

/** The learner taps a notification. An app that isn't running hears no event, and has to ask. */
export function tapNotification(identifier: string, data: Content['data']) {
  lastResponse = {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: notificationOf(identifier, { data }),
  }
  emitter.emit('onDidReceiveNotificationResponse', lastResponse)
}
