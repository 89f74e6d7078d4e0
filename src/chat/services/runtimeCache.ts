import { absent, number, row } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { type ChatSceneRuntime, RuntimeSchema, type Turn, TurnSchema } from '../model/runtime'

const VERSION = 1
const KEPT_MS = 86_400_000
export const CACHE_KEY = 'dede-vu-chat-runtime-v1:'

const CacheSchema = row({
  version: number,
  savedAt: number,
  runtime: RuntimeSchema,
  turn: absent(TurnSchema),
})

/** A room opens on what it showed last. A turn without an answer is kept too: its text isn't lost, nor sent twice. */
export function runtimeCache(userId: string, sessionId: string) {
  const record = storedRecord(CacheSchema, `${CACHE_KEY}${userId}:${sessionId}`)
  return {
    read() {
      const cached = record.read()
      if (!cached || (cached.version === VERSION && Date.now() - cached.savedAt <= KEPT_MS)) return cached
      record.remove()
      return null
    },
    /** Without a turn the stored one stays: another tab may have failed to send it. */
    write: (runtime: ChatSceneRuntime, turn: Turn | null = record.read()?.turn ?? null) =>
      record.write({ version: VERSION, savedAt: Date.now(), runtime, turn: turn ?? undefined }),
    remove: record.remove,
  }
}
