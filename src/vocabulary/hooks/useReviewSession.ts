import { useEffect } from 'react'
import { LoggerService } from '@/core/loggerService'
import { useRun } from '@/core/useRun'
import { recordEnding } from '@/learner/endings'
import { openReview, stepReviewSession } from '../model/reviewSession'
import { ReviewQueueService } from '../reviewQueueService'
import { ReviewReminderNotificationService } from '../reviewReminderNotificationService'
import { advanceReviews } from '../reviewSteps'
import { useReviewSessionAudio } from './useReviewSessionAudio'

const CATEGORY = 'ReviewSessionScreen'
/** The sound of a right answer comes first. */
const ANSWER_DELAY_MS = 350

const warnOfReminder = (error: unknown) =>
  LoggerService.warn(CATEGORY, 'The review reminder could not be changed', { error })

/** Feeds one learner's session and carries out what it asks for. */
export function useReviewSession(userId: string, onExit: () => void) {
  const audio = useReviewSessionAudio()
  const { state, send, close } = useRun({
    category: CATEGORY,
    start: openReview,
    rule: stepReviewSession,
    async carryOut(command) {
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
    },
  })

  /** Nothing of an unfinished batch is saved. */
  function leave() {
    if (!close()) return
    audio.pauseAudio()
    onExit()
  }

  useEffect(() => {
    ReviewReminderNotificationService.cancelScheduledReminder().catch(warnOfReminder)
  }, [])

  return { state, send, leave, playAnswer: audio.playAudioAndWait }
}
