import { useEffect, useRef, useState } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useLatestRef } from '@/core/useLatestRef'
import { recordEnding } from '@/learner/endings'
import {
  OPENING,
  type ReviewSessionCommand,
  type ReviewSessionEvent,
  stepReviewSession,
} from '../model/reviewSession'
import { ReviewQueueService } from '../reviewQueueService'
import { ReviewReminderNotificationService } from '../reviewReminderNotificationService'
import { advanceReviews } from '../reviewSteps'
import { useReviewSessionAudio } from './useReviewSessionAudio'

const CATEGORY = 'ReviewSessionScreen'
/** The sound of a right answer comes first. */
const ANSWER_DELAY_MS = 350

const warnOfReminder = (error: unknown) =>
  LoggerService.warn(CATEGORY, 'The review reminder could not be changed', { error: String(error) })

/** Feeds one learner's session and carries out what it asks for. */
export function useReviewSession(userId: string, onExit: () => void) {
  const [state, setState] = useState(OPENING)
  const run = useRef({ state, isOpen: false })
  const exit = useLatestRef(onExit)
  const audio = useReviewSessionAudio()

  function send(event: ReviewSessionEvent) {
    if (!run.current.isOpen) return
    const [next, commands] = stepReviewSession(run.current.state, event)
    run.current.state = next
    setState(next)
    for (const command of commands) void carryOut(command)
  }

  async function carryOut(command: ReviewSessionCommand) {
    switch (command.type) {
      case 'load':
        return ReviewQueueService.getDueReviewQueue(userId).then(
          ({ batch }) => send({ type: 'loaded', batch }),
          (error: unknown) => {
            LoggerService.error(CATEGORY, 'Failed to load review queue', error)
            send({ type: 'loadFailed' })
          },
        )
      case 'sayAnswer':
        await audio.playAudioAndWait(command.unit.audio_url, { delayMs: ANSWER_DELAY_MS })
        return send({ type: 'movedOn', unitId: command.unit.id })
      case 'silence':
        return audio.pauseAudio()
      case 'advance':
        advanceReviews(userId, command.wordMediaKeys)
        return recordEnding(userId)
      case 'count':
        return send({
          type: 'counted',
          dueCount: await ReviewQueueService.getDueReviewCount(userId).catch(() => null),
        })
      case 'syncReminder':
        return ReviewReminderNotificationService.syncDueReminder(userId).catch(warnOfReminder)
      case 'exit':
        return leave()
    }
  }

  /** Nothing of an unfinished batch is saved. */
  function leave() {
    if (!run.current.isOpen) return
    run.current.isOpen = false
    audio.pauseAudio()
    exit.current()
  }

  const load = useLatestRef(() => carryOut({ type: 'load' }))
  useEffect(() => {
    run.current.isOpen = true
    ReviewReminderNotificationService.cancelScheduledReminder().catch(warnOfReminder)
    void load.current()
    return () => {
      run.current.isOpen = false
    }
  }, [load])

  return { state, send, leave, playAnswer: audio.playAudioAndWait }
}
