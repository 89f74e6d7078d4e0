import { File, Paths } from 'expo-file-system'
import * as Notifications from 'expo-notifications'
import { Linking, Platform } from 'react-native'
import { LoggerService } from '@/core/loggerService'
import type {
  DeliveredNotification,
  NotificationContent,
  NotificationPermission,
  NotificationPort,
  NotificationTrigger,
} from './types'

const channelId = 'default'
const { SchedulableTriggerInputTypes: Trigger, AndroidNotificationPriority: Priority } = Notifications

Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
})

const permissionOf = ({
  status,
  canAskAgain,
}: Notifications.NotificationPermissionsStatus): NotificationPermission => ({
  status,
  granted: status === 'granted',
  canAskAgain: canAskAgain ?? status !== 'denied',
})

const delivered = ({ date, request }: Notifications.Notification): DeliveredNotification => ({
  id: request.identifier,
  deliveredAt: date,
  title: request.content.title ?? '',
  body: request.content.body ?? '',
  data: request.content.data ?? {},
})

function triggerOf(trigger: NotificationTrigger): Notifications.NotificationTriggerInput {
  switch (trigger.type) {
    case 'weekly':
      return { ...trigger, type: Trigger.WEEKLY, channelId }
    case 'interval':
      return { type: Trigger.TIME_INTERVAL, seconds: trigger.seconds, repeats: false, channelId }
    case 'date':
      return { type: Trigger.DATE, date: trigger.at, channelId }
  }
}

let copies = 0

/** iOS takes the file away for itself, so it gets a copy of its own. It knows a picture by the end of its name. */
async function attachmentsOf(picture: NotificationContent['picture']) {
  if (!picture || Platform.OS !== 'ios') return undefined
  copies += 1
  const copy = new File(Paths.cache, `notification-${Date.now()}-${copies}.png`)
  try {
    await new File(picture.url).copy(copy)
    return [{ identifier: picture.identifier, url: copy.uri, type: 'public.png' }]
  } catch (error) {
    LoggerService.warn('notifications', 'A notification goes without its picture', { error })
    return undefined
  }
}

async function prepareChannel(): Promise<void> {
  if (Platform.OS !== 'android') return
  await Notifications.setNotificationChannelAsync(channelId, {
    name: 'Default',
    importance: Notifications.AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
    lightColor: '#4F46E5',
  })
}

export const notifications: NotificationPort = {
  prepareChannel,
  hasExactTimes: async () => (await Notifications.getExactAlarmPermissionsAsync()).granted,
  async allowExactTimes() {
    try {
      return (await Notifications.requestExactAlarmPermissionsAsync()).granted
    } catch {
      // Not every phone has a page for it.
      await Linking.openSettings()
      return false
    }
  },
  permission: async () => permissionOf(await Notifications.getPermissionsAsync()),
  async ask() {
    // Android doesn't show its question for an app without a channel.
    await prepareChannel()
    const ios = { allowAlert: true, allowBadge: true, allowSound: true, provideAppNotificationSettings: true }
    return permissionOf(await Notifications.requestPermissionsAsync({ ios }))
  },
  async schedule(identifier, { title, body, data, priority, picture }, trigger) {
    await prepareChannel()
    const attachments = await attachmentsOf(picture)
    await Notifications.scheduleNotificationAsync({
      identifier,
      content: {
        title,
        body,
        data,
        sound: 'default',
        priority: priority === 'max' ? Priority.MAX : Priority.HIGH,
        ...(attachments && { attachments }),
      },
      trigger: triggerOf(trigger),
    })
  },
  cancel: (id) => Notifications.cancelScheduledNotificationAsync(id),
  async cancelAll() {
    await Notifications.cancelAllScheduledNotificationsAsync()
    await Notifications.dismissAllNotificationsAsync()
  },
  list: async () =>
    (await Notifications.getAllScheduledNotificationsAsync()).map(({ identifier }) => identifier),
  onReceived(listener) {
    const subscription = Notifications.addNotificationReceivedListener((one) => listener(delivered(one)))
    return () => subscription.remove()
  },
  onTapped(listener) {
    const subscription = Notifications.addNotificationResponseReceivedListener(({ notification }) =>
      listener(delivered(notification)),
    )
    return () => subscription.remove()
  },
  async lastTap() {
    const response = Notifications.getLastNotificationResponse()
    return response && delivered(response.notification)
  },
}

/** A phone shows its notifications itself. */
export function NotificationHost() {
  return null
}
