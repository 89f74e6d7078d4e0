const WEEKDAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const

type NotificationSlot = { day: (typeof WEEKDAYS)[number]; time: string; enabled: boolean }

/** A reminder for each day of the week, all of them off. */
export const DEFAULT_NOTIFICATION_SCHEDULE: NotificationSlot[] = WEEKDAYS.map((day) => ({
  day,
  time: '09:00',
  enabled: false,
}))
