import { withKoreanName } from '@/characters/withKoreanName'
import { createTurns } from '@/core/createTurns'
import { i18n } from '@/core/i18n'
import { LoggerService } from '@/core/loggerService'
import { useAppStore } from '@/core/useAppStore'
import { asyncStore } from '@/platform/asyncStore'
import { device } from '@/platform/device'
import { notifications } from '@/platform/notifications'
import type { NotificationPermission } from '@/platform/notifications/types'
import { parseDailyReminderSlot, type ReminderSlot } from './model/studyReminders'
import { outsideTheNight } from './quietHours'
import { buildCharacterAvatarAttachment } from './services/notificationAvatar'

const CATEGORY = 'NotificationService'
const STORAGE_KEY = 'notification_permissions'
const INITIALIZE_CACHE_MS = 5000

const DAILY = 'daily_reminder_'
const REMINDER = 'chat_reminder_'
const NUDGE = 'chat_nudge_'
const CALL = 'scheduled_call_'

const REMINDER_SECONDS = { usual: 57_600, least: 60 }
const NUDGE_OFFSETS = [{ key: 'h16', seconds: 57_600 }]

/** So many seconds, or more when that would be at night. */
const secondsByDay = (seconds: number) =>
  Math.ceil((outsideTheNight(Date.now() + seconds * 1000) - Date.now()) / 1000)

/** Whether a chat's reminder that was asked for now would wait for the morning. */
export const isReminderByMorning = () => secondsByDay(REMINDER_SECONDS.usual) > REMINDER_SECONDS.usual

const nudgeId = (sessionId: string, key: string) => `${NUDGE}${sessionId}_${key}`
const nudgesOf = (sessionId: string) => NUDGE_OFFSETS.map(({ key }) => nudgeId(sessionId, key))

export type NotificationPermissionStatus = NotificationPermission

/** A page can't open the browser's settings: after a refusal for good, no button there leads anywhere. */
export const canStillBeAllowed = ({ granted, canAskAgain }: NotificationPermissionStatus) =>
  !granted && (canAskAgain || device.os !== 'web')

type Initialized = { hasPermissions: boolean; permissionStatus: NotificationPermissionStatus | null }
type Chat = { sessionId: string; characterKey?: string | null }

/**
 * The permission to notify, and the notifications of studying, chats and calls. What is planned is kept by the
 * platform. Changes take turns, so a cancelling never overtakes the planning before it.
 */
class NotificationServiceClass {
  private permissionGranted = false
  private initialization: { result: Promise<Initialized>; endedAt?: number } | undefined
  private dailyRun: Promise<boolean> | undefined
  /** Grows when the learner leaves. */
  private era = 0
  private readonly inTurn = createTurns()

  /** Plans the study reminders where that is allowed; asks for nothing. Never fails. */
  initialize(): Promise<Initialized> {
    const last = this.initialization
    if (last && (last.endedAt === undefined || Date.now() - last.endedAt < INITIALIZE_CACHE_MS))
      return last.result
    const run: NonNullable<typeof last> = {
      result: this.runInitialize().finally(() => {
        run.endedAt = Date.now()
      }),
    }
    this.initialization = run
    return run.result
  }

  async getPermissionStatus(): Promise<NotificationPermissionStatus> {
    const permission = await notifications.permission()
    this.permissionGranted = permission.granted
    return permission
  }

  /** Asks the learner unless it is allowed already. Never fails. */
  async requestPermissions(): Promise<NotificationPermissionStatus> {
    try {
      const known = await this.getPermissionStatus()
      const permission = known.granted ? known : await notifications.ask()
      this.permissionGranted = permission.granted
      await asyncStore
        .set(STORAGE_KEY, JSON.stringify({ granted: permission.granted }))
        .catch((error: unknown) => LoggerService.error(CATEGORY, 'Failed to save permission status', error))
      return permission
    } catch (error) {
      LoggerService.error(CATEGORY, 'Permission request failed', error)
      return { granted: false, canAskAgain: false, status: 'denied' }
    }
  }

  /** Null without the permission, and while a nudge (this chat's too) or another chat's reminder is pending. */
  scheduleChatReminder({
    sessionId,
    chatTitle,
    delaySeconds,
    characterKey,
  }: Chat & { chatTitle: string; delaySeconds?: number }): Promise<string | null> {
    return this.inTurn(async () => {
      if (!(await this.maySchedule('chat reminder'))) return null
      const id = REMINDER + sessionId
      const seconds =
        delaySeconds === undefined
          ? secondsByDay(REMINDER_SECONDS.usual)
          : Math.max(REMINDER_SECONDS.least, Math.floor(delaySeconds) || 0)
      await notifications.cancel(id)
      if (await this.hasPendingChatNotification()) {
        LoggerService.info(CATEGORY, 'Skipping chat reminder - daily chat-notification cap reached', {
          sessionId,
        })
        return null
      }
      await notifications.schedule(
        id,
        {
          title: i18n.t('chat.notifications.chatReminderTitle'),
          body: i18n.t('chat.notifications.chatReminderBody', { name: chatTitle }),
          data: { type: 'chat_reminder', sessionId },
          priority: 'high',
          picture: await buildCharacterAvatarAttachment(characterKey),
        },
        { type: 'interval', seconds },
      )
      LoggerService.info(CATEGORY, 'Scheduled chat reminder', { sessionId, seconds })
      return id
    })
  }

  /** None without the permission, and while a reminder (this chat's too) or another chat's nudge is pending. */
  scheduleChatNudges({
    sessionId,
    characterName,
    characterKey,
  }: Chat & { characterName: string }): Promise<string[]> {
    return this.inTurn(async () => {
      if (!(await this.maySchedule('chat nudges'))) return []
      await this.cancelEach(nudgesOf(sessionId))
      if (await this.hasPendingChatNotification()) {
        LoggerService.info(CATEGORY, 'Skipping chat nudges - daily chat-notification cap reached', {
          sessionId,
        })
        return []
      }
      const picture = await buildCharacterAvatarAttachment(characterKey)
      const nudges = NUDGE_OFFSETS.map(({ key, seconds }) => ({ key, seconds: secondsByDay(seconds) }))
      const ids = await Promise.all(
        nudges.map(async ({ key, seconds }) => {
          const id = nudgeId(sessionId, key)
          await notifications.schedule(
            id,
            {
              title: withKoreanName(characterName),
              body: i18n.t(`chat.notifications.nudge.${key}`),
              data: { type: 'chat_nudge', sessionId, offsetKey: key },
              priority: 'high',
              picture,
            },
            { type: 'interval', seconds },
          )
          return id
        }),
      )
      const delays = nudges.map(({ seconds }) => seconds)
      LoggerService.info(CATEGORY, 'Scheduled chat nudges', { sessionId, delays })
      return ids
    })
  }

  /** Never fails. */
  cancelChatNudges(sessionId: string): Promise<void> {
    return this.inTurn(() => this.cancelEach(nudgesOf(sessionId)))
  }

  /** Nudges and the reminder. Never fails. */
  cancelChatNotifications(sessionId: string): Promise<void> {
    return this.inTurn(() => this.cancelEach([REMINDER + sessionId, ...nudgesOf(sessionId)]))
  }

  /** Makes room for a reminder: what the learner asks for goes before what any chat has planned by itself. */
  async cancelAllChatNudges(): Promise<void> {
    await this.inTurn(() => this.cancelKind(NUDGE))
  }

  /** Null without the permission, and for a time that is over: what was planned for the call then stays. */
  scheduleScheduledCallFallback({
    sessionId,
    callId,
    chatTitle,
    scheduledAt,
    characterKey,
  }: Chat & { callId: string; chatTitle: string; scheduledAt: Date }): Promise<string | null> {
    return this.inTurn(async () => {
      if (!(await this.maySchedule('call notification'))) return null
      const at = scheduledAt.getTime()
      const details = { sessionId, callId, scheduledAt: scheduledAt.toJSON() }
      if (!(at > Date.now())) {
        LoggerService.warn(CATEGORY, 'Cannot schedule call in the past', details)
        return null
      }
      const id = CALL + callId
      const [picture] = await Promise.all([
        buildCharacterAvatarAttachment(characterKey),
        notifications.cancel(id),
      ])
      await notifications.schedule(
        id,
        {
          title: i18n.t('chat.notifications.scheduledCallTitle', { name: chatTitle }),
          body: i18n.t('chat.notifications.scheduledCallBody'),
          data: { type: 'scheduled_call', sessionId, callId },
          priority: 'max',
          picture,
        },
        { type: 'date', at },
      )
      LoggerService.info(CATEGORY, 'Scheduled call fallback notification', details)
      return id
    })
  }

  /** The calls that ring on this device. */
  async listScheduledCalls(): Promise<string[]> {
    const ids = await notifications.list()
    return ids.filter((id) => id.startsWith(CALL)).map((id) => id.slice(CALL.length))
  }

  /** Never fails. */
  async cancelScheduledCallFallback(callId: string): Promise<void> {
    try {
      await this.inTurn(() => notifications.cancel(CALL + callId))
      LoggerService.info(CATEGORY, 'Cancelled call fallback notification', { callId })
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to cancel call fallback notification', error)
    }
  }

  /**
   * Replaces the study reminders by those of the profile; true when all are planned. It goes by the permission
   * as it was last asked for. Never fails.
   */
  async scheduleDailyReminders(): Promise<boolean> {
    if (!this.permissionGranted) {
      LoggerService.warn(CATEGORY, 'Cannot schedule - no permissions')
      return false
    }
    if (this.dailyRun) return this.dailyRun
    const run = this.runScheduleDailyReminders().finally(() => {
      if (this.dailyRun === run) this.dailyRun = undefined
    })
    this.dailyRun = run
    return run
  }

  /** The learner has left: none of the app's notifications may reach the next one. */
  cancelAll(): Promise<void> {
    this.era += 1
    this.initialization = undefined
    this.dailyRun = undefined
    return this.inTurn(() => notifications.cancelAll())
  }

  private async runInitialize(): Promise<Initialized> {
    try {
      const permissionStatus = await this.getPermissionStatus()
      if (permissionStatus.granted) {
        LoggerService.info(CATEGORY, 'Initialized successfully')
        await this.scheduleDailyReminders()
      }
      return { hasPermissions: this.permissionGranted, permissionStatus }
    } catch (error) {
      LoggerService.error(CATEGORY, 'Initialization failed', error)
      return { hasPermissions: false, permissionStatus: null }
    }
  }

  private async maySchedule(what: string): Promise<boolean> {
    if (this.permissionGranted || (await this.getPermissionStatus()).granted) return true
    LoggerService.warn(CATEGORY, `Cannot schedule ${what} - no permissions`)
    return false
  }

  /** Of all chats together, one notification is pending at most. */
  private async hasPendingChatNotification(): Promise<boolean> {
    try {
      return (await notifications.list()).some((id) => id.startsWith(REMINDER) || id.startsWith(NUDGE))
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Failed to inspect scheduled notifications', { error })
      return false
    }
  }

  /** Tells how many there were. */
  private async cancelKind(prefix: string): Promise<number> {
    const ids = (await notifications.list()).filter((id) => id.startsWith(prefix))
    await Promise.all(ids.map((id) => notifications.cancel(id)))
    return ids.length
  }

  private async cancelEach(ids: string[]): Promise<void> {
    await Promise.all(
      ids.map((id) =>
        notifications
          .cancel(id)
          .catch((error: unknown) => LoggerService.warn(CATEGORY, 'Failed to cancel nudge', { id, error })),
      ),
    )
  }

  private async runScheduleDailyReminders(): Promise<boolean> {
    const { era } = this
    try {
      const { userProfile: known, loadUserProfile } = useAppStore.getState()
      // Without a connection the times are those known already. Where none are, the reminders stay as they are.
      const profile = await loadUserProfile().catch((error: unknown) => {
        if (known) return known
        throw error
      })
      const schedule = profile?.notification_schedule
      if (era !== this.era) return false
      return await this.inTurn(async () => {
        await this.cancelDailyReminders()
        if (!schedule?.enabled) {
          LoggerService.info(CATEGORY, 'Notifications disabled in user profile')
          return false
        }
        const slots = schedule.times.flatMap((entry) => {
          const slot = parseDailyReminderSlot(entry)
          if (slot === 'invalid') LoggerService.warn(CATEGORY, 'Skipping invalid daily reminder slot', entry)
          return typeof slot === 'string' ? [] : slot
        })
        const results = await Promise.all(slots.map((slot) => this.scheduleDailyReminder(slot)))
        const count = results.filter(Boolean).length
        LoggerService.info(CATEGORY, 'Scheduled daily reminders', { count })
        return count === slots.length
      })
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to schedule daily reminders', error)
      return false
    }
  }

  private async scheduleDailyReminder({ day, time, ...when }: ReminderSlot): Promise<boolean> {
    try {
      await notifications.schedule(
        DAILY + day,
        {
          title: i18n.t('reminders.study.title'),
          body: i18n.t('reminders.study.body'),
          data: { type: 'daily_reminder' },
          priority: 'high',
        },
        { type: 'weekly', ...when },
      )
      return true
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to schedule daily reminder', error, { day, time })
      return false
    }
  }

  private async cancelDailyReminders(): Promise<void> {
    try {
      LoggerService.info(CATEGORY, 'Cancelled daily reminders', { count: await this.cancelKind(DAILY) })
    } catch (error) {
      LoggerService.error(CATEGORY, 'Failed to cancel daily reminders', error)
    }
  }
}

export const NotificationService = new NotificationServiceClass()
