import { NotificationService } from '@/notifications/notificationService'
import {
  type EpisodeChatCallSchedule,
  EpisodeChatCallScheduleService,
} from './episodeChatCallScheduleService'

type Caller = { sessionId: string; characterKey: string; name: string }

async function cancel({ id }: EpisodeChatCallSchedule) {
  await EpisodeChatCallScheduleService.cancelCall(id)
  await NotificationService.cancelScheduledCallFallback(id)
}

/** Unlike `Promise.all` it waits for the rest when one fails, so that nothing lands behind the caller's back. */
async function allToTheEnd(tasks: Promise<unknown>[]) {
  for (const outcome of await Promise.allSettled(tasks))
    if (outcome.status === 'rejected') throw outcome.reason
}

/**
 * Books the dates in place of what was booked, and answers how many calls that were. The old ones go only when all
 * new ones are there; when one of those fails, the others are taken back. A call at an unchanged time is the old one.
 */
export async function replaceSchedule(
  { sessionId, characterKey, name }: Caller,
  dates: Date[],
): Promise<number> {
  const previous = await EpisodeChatCallScheduleService.listPendingCallsForSession(sessionId)
  const { granted } = await NotificationService.getPermissionStatus()
  const booked: EpisodeChatCallSchedule[] = []
  const cancelAllBut = (kept: EpisodeChatCallSchedule[], calls: EpisodeChatCallSchedule[]) =>
    calls.filter(({ id }) => !kept.some((call) => call.id === id)).map(cancel)
  const book = async (scheduledAt: Date) => {
    const call = await EpisodeChatCallScheduleService.scheduleCall({ sessionId, scheduledAt })
    booked.push(call)
    if (!granted) return
    await NotificationService.scheduleScheduledCallFallback({
      sessionId,
      callId: call.id,
      chatTitle: name,
      scheduledAt,
      characterKey,
    })
  }
  try {
    await allToTheEnd(dates.map(book))
  } catch (error) {
    await Promise.allSettled(cancelAllBut(previous, booked))
    throw error
  }
  await allToTheEnd(cancelAllBut(booked, previous))
  return previous.length
}
