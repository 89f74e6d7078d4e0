export interface NotificationPermission {
  status: 'granted' | 'denied' | 'undetermined'
  granted: boolean
  canAskAgain: boolean
}

type NotificationData = Record<string, unknown>

/** It comes with the system's usual sound. */
export type NotificationContent = {
  title: string
  body: string
  data: NotificationData
  /** "max" is for what can't wait, like a call. */
  priority: 'high' | 'max'
  /** A PNG file on the device. Android shows none. */
  picture?: { identifier: string; url: string }
}

export type NotificationTrigger =
  /** By the device's own clock, wherever it is. Sunday is 1. */
  | { type: 'weekly'; weekday: number; hour: number; minute: number }
  | { type: 'interval'; seconds: number }
  | { type: 'date'; at: number }

export type DeliveredNotification = {
  id: string
  /** Tells two deliveries under one id apart. */
  deliveredAt: number
  title: string
  body: string
  data: NotificationData
}

export type NotificationListener = (notification: DeliveredNotification) => void

/** What is planned outlasts the app's run, and is shown also while the app is in front. */
export interface NotificationPort {
  permission(): Promise<NotificationPermission>
  /** May show the system's question. */
  ask(): Promise<NotificationPermission>
  /** Sets up Android's channel "default", which pushed messages use as well. */
  prepareChannel(): Promise<void>
  /** Whether notifications come on the minute. Android may hold them back for an hour. */
  hasExactTimes(): Promise<boolean>
  /** Opens the setting for that, and tells on the learner's return whether it is on. */
  allowExactTimes(): Promise<boolean>
  /** Replaces what is planned under the same id. */
  schedule(id: string, content: NotificationContent, trigger: NotificationTrigger): Promise<void>
  cancel(id: string): Promise<void>
  /** Also takes away those that are on show. */
  cancelAll(): Promise<void>
  /** The ids of what is planned. */
  list(): Promise<string[]>
  /** Both return the way to stop listening. */
  onReceived(listener: NotificationListener): () => void
  onTapped(listener: NotificationListener): () => void
  /** The tap that started the app, if one did. It may be told again at a later start. */
  lastTap(): Promise<DeliveredNotification | null>
}
