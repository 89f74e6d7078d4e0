import { needCharacterList } from '@/characters/characterListQuery'
import { createTurns } from '@/core/createTurns'
import { NotificationService } from '@/notifications/notificationService'
import {
  getComingCalls,
  getNextScheduledDates,
  getScheduleSelectionsFromSchedules,
  isOffItsTime,
} from './model/schedule'
import {
  type EpisodeChatCallSchedule,
  EpisodeChatCallScheduleService,
} from './services/episodeChatCallScheduleService'
import { replaceSchedule } from './services/replaceSchedule'
import { warnAs } from './services/warn'

async function findCaller(characterId: string) {
  const character = (await needCharacterList()).find((one) => one.id === characterId)
  return { characterKey: character?.key ?? '', name: character?.romanName || character?.key || '' }
}

async function readCalls() {
  const planned = await NotificationService.listScheduledCalls()
  const pending = await EpisodeChatCallScheduleService.listPendingCalls()
  return { planned, pending, coming: getComingCalls(pending, new Date()) }
}

/** Whoever has booked a call for the evening gets it in the evening, also after a flight. */
async function keepChosenTimes(coming: EpisodeChatCallSchedule[], isStillHere: () => boolean): Promise<void> {
  for (const sessionId of new Set(coming.filter(isOffItsTime).map((call) => call.sessionId))) {
    const calls = coming.filter((call) => call.sessionId === sessionId)
    const caller = await findCaller(calls[0]!.characterId)
    const dates = getNextScheduledDates(getScheduleSelectionsFromSchedules(calls), new Date())
    if (dates && isStillHere()) await replaceSchedule({ sessionId, ...caller }, dates)
  }
}

async function plan(isStillHere: () => boolean): Promise<void> {
  try {
    let calls = await readCalls()
    if (calls.coming.some(isOffItsTime)) {
      await keepChosenTimes(calls.coming, isStillHere)
      calls = await readCalls()
    }
    const { planned, pending, coming } = calls
    const missing = coming.filter(({ id }) => !planned.includes(id))
    const callers = await Promise.all(missing.map(({ characterId }) => findCaller(characterId)))
    if (!isStillHere()) return
    await Promise.all([
      ...planned
        .filter((callId) => !pending.some(({ id }) => id === callId))
        .map((callId) => NotificationService.cancelScheduledCallFallback(callId)),
      ...missing.map(({ id, sessionId, scheduledAt }, place) =>
        NotificationService.scheduleScheduledCallFallback({
          sessionId,
          callId: id,
          chatTitle: callers[place]!.name,
          characterKey: callers[place]!.characterKey,
          scheduledAt: new Date(scheduledAt),
        }),
      ),
    ])
  } catch (error) {
    warnAs('planComingCalls')('Failed to plan the booked calls', error)
  }
}

const inTurn = createTurns()

/**
 * Lets this device ring for the calls that the learner has booked, on whichever device, and for no others. Never
 * fails; nothing is planned for a learner who has left meanwhile.
 */
export const planComingCalls = (isStillHere: () => boolean): Promise<void> => inTurn(() => plan(isStillHere))
