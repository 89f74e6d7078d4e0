import { NativeModule } from 'expo-modules-core'
import { granted } from './audio'

type Content = { title?: string; body?: string; data?: Record<string, unknown> }
type Request = { identifier: string; content: Content; trigger: object | null }

/** What the system has been asked to show later. */
export const planned = new Map<string, Request>()
let lastResponse: object | null = null

export const emitter = Object.assign(new NativeModule<Record<string, (event: object) => void>>(), {
  // By this the library knows a module that sends its own events.
  __expo_module_name__: 'ExpoNotificationsEmitter',
  getLastNotificationResponse: () => lastResponse,
  clearLastNotificationResponse() {
    lastResponse = null
  },
})

export const scheduler = {
  async scheduleNotificationAsync(identifier: string, content: Content, trigger: object | null) {
    planned.set(identifier, { identifier, content, trigger })
    return identifier
  },
  getAllScheduledNotificationsAsync: async () => [...planned.values()],
  cancelScheduledNotificationAsync: async (identifier: string) => void planned.delete(identifier),
  cancelAllScheduledNotificationsAsync: async () => planned.clear(),
}

export const channels = {
  setNotificationChannelAsync: async (id: string, channel: object) => ({ id, ...channel }),
}

export const permissions = { getPermissionsAsync: granted, requestPermissionsAsync: granted }

/** The learner taps a notification. An app that isn't running hears no event, and has to ask. */
export function tapNotification(identifier: string, data: Content['data']) {
  lastResponse = {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: { date: Date.now(), request: { identifier, content: { data }, trigger: null } },
  }
  emitter.emit('onDidReceiveNotificationResponse', lastResponse)
}
