import * as Notifications from 'expo-notifications'
import { Platform } from 'react-native'
import type {
  DeliveredNotification,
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
  permission: async () => permissionOf(await Notifications.getPermissionsAsync()),
  async ask() {
    // Android doesn't show its question for an app without a channel.
    await prepareChannel()
    const ios = { allowAlert: true, allowBadge: true, allowSound: true, provideAppNotificationSettings: true }
    return permissionOf(await Notifications.requestPermissionsAsync({ ios }))
  },
  async schedule(identifier, { title, body, data, priority, picture }, trigger) {
    await prepareChannel()
    await Notifications.scheduleNotificationAsync({
      identifier,
      content: {
        title,
        body,
        data,
        sound: 'default',
        priority: priority === 'max' ? Priority.MAX : Priority.HIGH,
        ...(picture && { attachments: [{ ...picture, type: 'public.image' }] }),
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
