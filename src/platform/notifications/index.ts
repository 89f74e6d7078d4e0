import type { NotificationPermission } from './types'

/**
 * The app sends no notifications yet. It reads as "granted", so that nobody is asked: the system shows its
 * question only once.
 */
const granted: NotificationPermission = { status: 'granted', granted: true, canAskAgain: false }

export const notifications = {
  permission: async (): Promise<NotificationPermission> => granted,
  ask: async (): Promise<NotificationPermission> => granted,
}
