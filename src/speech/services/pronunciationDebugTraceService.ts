import { LoggerService } from '@/core/loggerService'
import { openStore } from '@/platform/keyValueStore'

const CATEGORY = 'PronunciationDebugTraceService'

export type PronunciationDebugTraceEntry = {
  id?: string
  /** Milliseconds since 1970. */
  at: number
  scope: string
  event: string
  data: object
}

function isTraceEntry(value: unknown): value is PronunciationDebugTraceEntry {
  if (typeof value !== 'object' || value === null) return false
  const { id, at, scope, event, data } = value as Record<string, unknown>
  return (
    (id === undefined || typeof id === 'string') &&
    typeof at === 'number' &&
    typeof scope === 'string' &&
    typeof event === 'string' &&
    typeof data === 'object' &&
    data !== null
  )
}

/** Where the steps of spoken attempts are reported. It keeps none of them; entries of older versions can be read. */
export const PronunciationDebugTraceService = {
  append(_scope: string, _event: string, _data?: object): void {},
  getRecentEntries: (_limit?: number): Required<PronunciationDebugTraceEntry>[] => [],
  clear(): void {},

  readEntries(): Required<PronunciationDebugTraceEntry>[] {
    try {
      const stored: unknown = JSON.parse(openStore('pronunciation-debug-trace').getString('entries') || '[]')
      if (!Array.isArray(stored)) return []
      return stored.flatMap((entry, index) => {
        if (!isTraceEntry(entry)) return []
        const { at, scope, event } = entry
        return { id: [at, scope, event, index].join('-'), ...entry }
      })
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Failed to read debug trace entries', { errorMessage: String(error) })
      return []
    }
  },
}
