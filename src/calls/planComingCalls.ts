import { needCharacterList } from '@/characters/characterListQuery'
import { NotificationService } from '@/notifications/notificationService'
import { getComingCalls } from './model/schedule'
import { EpisodeChatCallScheduleService } from './services/episodeChatCallScheduleService'
import { warnAs } from './services/warn'

/**
 * Lets this device ring for the calls that the learner has booked, on whichever device, and for no others. Never
 * fails; nothing is planned for a learner who has left meanwhile.
 */
export async function planComingCalls(isStillHere: () => boolean): Promise<void> {
  try {
    const planned = await NotificationService.listScheduledCalls()
    const pending = await EpisodeChatCallScheduleService.listPendingCalls()
    const missing = getComingCalls(pending, new Date()).filter(({ id }) => !planned.includes(id))
    const characters = missing.length > 0 ? await needCharacterList() : []
    if (!isStillHere()) return
    await Promise.all([
      ...planned
        .filter((callId) => !pending.some(({ id }) => id === callId))
        .map((callId) => NotificationService.cancelScheduledCallFallback(callId)),
      ...missing.map(({ id, sessionId, characterId, scheduledAt }) => {
        const character = characters.find((one) => one.id === characterId)
        return NotificationService.scheduleScheduledCallFallback({
          sessionId,
          callId: id,
          chatTitle: character?.romanName || character?.key || '',
          characterKey: character?.key,
          scheduledAt: new Date(scheduledAt),
        })
      }),
    ])
  } catch (error) {
    warnAs('planComingCalls')('Failed to plan the booked calls', error)
  }
}
