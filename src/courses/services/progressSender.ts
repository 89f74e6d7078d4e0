import { LoggerService } from '@/core/loggerService'
import type { OutboxEntry, OutboxSender } from '@/core/outboxQueue'
import type { ContentProgress, ContentType } from '@/core/records/progress'
import { applyProgressSteps, type ProgressStep, storedContentId } from '../model/progressRules'
import { type ProgressRowStore, writeProgress } from './writeProgress'

const CATEGORY = 'ContentProgressService'

export type ProgressStepPayload = Omit<ProgressStep, 'at'>

export const toProgressStep = ({ at, payload }: OutboxEntry<ProgressStepPayload>): ProgressStep => ({
  ...payload,
  at,
})

type ProgressSenderOptions = {
  store: ProgressRowStore
  /** The conversation that carries the progress of a piece of content, if any. */
  resolveEpisodeConversation: (contentType: ContentType, contentId: string) => Promise<string | null>
  /** This device's clock. */
  getTime?: () => number
}

/** Takes the waiting steps of one piece of content to its row. */
export const createProgressSender = ({
  store,
  resolveEpisodeConversation,
  getTime = Date.now,
}: ProgressSenderOptions): OutboxSender<ProgressStepPayload, ContentProgress | null> => ({
  takesAll: true,
  async send(entries) {
    const { userId, payload } = entries.at(-1)!
    const identity = {
      userId,
      contentType: payload.contentType,
      contentId: storedContentId(payload),
      sceneId: payload.sceneId ?? null,
      episodeConversationId: await resolveEpisodeConversation(payload.contentType, payload.contentId),
    }
    const { contentType, contentId, sceneId } = identity
    const saved = await writeProgress(store, identity, (stored, now) => {
      if (stored?.status === 'completed' && payload.status !== 'completed') {
        const message = 'Content already completed, keeping completed status while refreshing metadata'
        LoggerService.info(CATEGORY, message, { contentType, contentId })
      }
      // A device's clock may be wrong: the age of a step tells its moment by the backend's.
      const time = getTime()
      const steps = entries.map(({ at, payload }) => {
        const age = Math.max(0, time - Date.parse(at))
        return { ...payload, at: new Date(now - age).toISOString() }
      })
      return applyProgressSteps(stored, steps)
    })
    const { id: savedId, status } = saved ?? {}
    LoggerService.info(CATEGORY, 'saved to DB', { contentType, contentId, sceneId, status, savedId })
    return saved
  },
})
