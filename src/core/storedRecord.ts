import { LoggerService } from '@/core/loggerService'
import type { Schema } from '@/core/schema'
import { openStore } from '@/platform/keyValueStore'
import type { KeyValueStore } from '@/platform/keyValueStore/types'

type StoredRecord<T> = {
  /** Null when there is none. One that doesn't fit (damaged, or of another release) is dropped. */
  read(): T | null
  /** On a full device the record lasts as long as the app runs. */
  write(value: T): void
  remove(): void
}

/** The one way to keep a record on the device, in the app's main store unless another is given. Nothing throws. */
export function storedRecord<T>(
  schema: Schema<T>,
  key: string,
  store: KeyValueStore = openStore('dede-vu-storage', { encrypted: true }),
): StoredRecord<T> {
  return {
    read() {
      const text = store.getString(key)
      if (text === undefined) return null
      const result = schema.safeParse(parseOrNothing(text))
      if (result.success) return result.data
      LoggerService.warn('storedRecord', 'A stored record does not fit and is dropped', {
        key,
        problem: result.error.message,
      })
      store.remove(key)
      return null
    },
    write: (value) => store.set(key, JSON.stringify(value)),
    remove: () => store.remove(key),
  }
}

function parseOrNothing(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
