import { createTurns } from '@/core/createTurns'
import { i18n } from '@/core/i18n'
import { timeHere } from '@/core/localDate'
import { outsideTheNight } from '@/notifications/quietHours'
import { asyncStore } from '@/platform/asyncStore'
import { notifications } from '@/platform/notifications'
import { ReviewQueueService } from './reviewQueueService'

const ID_KEY = '@review_due_reminder:scheduled_id'
/** The day on which it comes. */
const DATE_KEY = '@review_due_reminder:last_scheduled_date'
const DELAY_MS = 300_000

const inTurn = createTurns()

async function cancel(): Promise<void> {
  const id = await asyncStore.get(ID_KEY)
  if (!id) return
  await notifications.cancel(id).catch(() => {})
  await asyncStore.remove(ID_KEY)
}

async function clear(): Promise<void> {
  await cancel()
  await asyncStore.remove(DATE_KEY)
}

async function sync(userId: string): Promise<void> {
  if (!(await notifications.permission()).granted) return
  const [due, lastId, lastDay] = await Promise.all([
    ReviewQueueService.getDueReviewCount(userId),
    asyncStore.get(ID_KEY),
    asyncStore.get(DATE_KEY),
  ])
  if (due <= 0) return clear()
  const at = outsideTheNight(Date.now() + DELAY_MS)
  const id = `review_due_reminder_${at}`
  const day = timeHere(new Date(at)).slice(0, 10)
  // One that waits for the morning is planned again: by then there may be more.
  if (lastDay === day && lastId !== id) return
  const count = await ReviewQueueService.getDueReviewCount(userId, new Date(at))
  await cancel()
  await notifications.schedule(
    id,
    {
      title: i18n.t('reminders.review.title'),
      body: count === 1 ? i18n.t('reminders.review.one') : i18n.t('reminders.review.several', { count }),
      data: { type: 'review_reminder', screen_target: 'ReviewSession' },
      priority: 'high',
    },
    { type: 'date', at },
  )
  await asyncStore.set(ID_KEY, id)
  await asyncStore.set(DATE_KEY, day)
}

/** Tells the learner that reviews wait, once a day at most. */
export const ReviewReminderNotificationService = {
  /** The first sync that finds reviews due plans the day's reminder; one that finds none makes room for the next. */
  syncDueReminder: (userId: string): Promise<void> => inTurn(() => sync(userId)),
  /** The learner is reviewing. No other reminder follows that day while reviews stay due. */
  cancelScheduledReminder: (): Promise<void> => inTurn(cancel),
  /** The learner has left: the next one's day begins anew. */
  forget: (): Promise<void> => inTurn(clear),
}
