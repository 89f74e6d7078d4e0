import type { OutboxEntry, OutboxSender } from '@/core/createOutbox'
import { LoggerService } from '@/core/loggerService'
import type { ContentProgress, ContentType } from '@/core/records/progress'
import { applyProgressSteps, type ProgressStep, storedContentId } from '../model/progressRules'
import { type ProgressRowStore, writeProgress } from './writeProgress'

const CATEGORY = 'ContentProgressService'

export type ProgressStepPayload = Omit<ProgressStep, 'at'>

export const toProgressStep = (entry: OutboxEntry<ProgressStepPayload>): ProgressStep => ({
  ...entry.payload,
  at: entry.at,
})

type ProgressSenderOptions = {
  store: ProgressRowStore
  /** The conversation that carries the progress of a piece of content, if any. */
  resolveEpisodeConversation: (contentType: ContentType, contentId: string) => Promise<string | null>
  onContentCompleted: (userId: string, completedAt: string) => Promise<void> | void
}

/** Takes the waiting steps of one piece of content to its row. */
export const createProgressSender = ({
  store,
  resolveEpisodeConversation,
  onContentCompleted,
}: ProgressSenderOptions): OutboxSender<ProgressStepPayload, ContentProgress | null> => ({
  async send(entries) {
    const steps = entries.map(toProgressStep)
    const { userId, payload } = entries.at(-1)!
    const identity = {
      userId,
      contentType: payload.contentType,
      contentId: storedContentId(payload),
      sceneId: payload.sceneId ?? null,
      episodeConversationId: await resolveEpisodeConversation(payload.contentType, payload.contentId),
    }
    const { contentType, contentId, sceneId } = identity
    const saved = await writeProgress(store, identity, (stored) => {
      if (stored?.status === 'completed' && payload.status !== 'completed') {
        const message = 'Content already completed, keeping completed status while refreshing metadata'
        LoggerService.info(CATEGORY, message, { contentType, contentId })
      }
      return applyProgressSteps(stored, steps)
    })
    const { id: savedId, status } = saved ?? {}
    LoggerService.info(CATEGORY, 'saved to DB', { contentType, contentId, sceneId, status, savedId })
    return saved
  },

  // The row keeps the moment of its first completion, so it tells whether that was one of these steps, also when
  // the answer to an earlier attempt was lost.
  landed(entries, row) {
    const completedAt = Date.parse(row?.completedAt ?? '')
    const first = entries.find(
      (entry) => entry.payload.status === 'completed' && Date.parse(entry.at) === completedAt,
    )
    if (first) return onContentCompleted(first.userId, first.at)
  },
})
