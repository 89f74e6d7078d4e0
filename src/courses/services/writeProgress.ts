import type { ContentProgress, ContentType } from '@/core/records/progress'
import { mergeProgressRows, type ProgressFields } from '../model/progressRules'

/** What a row of progress belongs to. */
export type ProgressIdentity = {
  userId: string
  contentType: ContentType
  /** As stored: "sim_card:" and the scene id for scenes. */
  contentId: string
  sceneId: string | null
  /** The conversation that carries the progress of a simulation; null when it has none. */
  episodeConversationId: string | null
  /** Only rows that come from another account bring one. */
  courseItemId?: string | null
}

export type ProgressRowStore = {
  /** All rows that stand for the identity, the one that is to be kept first, and the backend's time in milliseconds. */
  find: (identity: ProgressIdentity) => Promise<{ rows: ContentProgress[]; now: number }>
  /** Null when such a row exists already. */
  insert: (identity: ProgressIdentity, fields: ProgressFields) => Promise<ContentProgress | null>
  /** Null when the row is not as it was read any more. */
  update: (
    read: ContentProgress,
    identity: ProgressIdentity,
    fields: ProgressFields,
  ) => Promise<ContentProgress | null>
  /** Leaves a row alone that is not as it was read any more. */
  remove: (read: ContentProgress) => Promise<void>
}

const ATTEMPTS = 10

/**
 * Changes one row, always from its newest state: when anyone else wrote between the read and the write, both are
 * repeated. `decide` returns null to leave the row as it is.
 */
export const writeProgress = async (
  store: ProgressRowStore,
  identity: ProgressIdentity,
  decide: (stored: ContentProgress | null, now: number) => ProgressFields | null,
): Promise<ContentProgress | null> => {
  for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
    const { rows, now } = await store.find(identity)
    const [stored = null, duplicate] = rows
    if (stored && duplicate) {
      const own = {
        ...identity,
        contentId: stored.contentId,
        episodeConversationId: stored.episodeConversationId,
      }
      if (await store.update(stored, own, mergeProgressRows(stored, duplicate))) await store.remove(duplicate)
      continue
    }
    const fields = decide(stored, now)
    if (!fields) return stored
    const saved = stored ? await store.update(stored, identity, fields) : await store.insert(identity, fields)
    if (saved) return saved
  }
  throw new Error('The progress row kept changing while it was written')
}
