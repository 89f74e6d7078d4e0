import { LoggerService } from '@/core/loggerService'
import type { Schema } from '@/core/schema'
import { asyncStore } from '@/platform/asyncStore'

/** Must do no harm when it is applied twice. */
type Change<Entry> = (entries: Entry[]) => Entry[]

type StoredListOptions<Entry> = {
  key: string
  /** Its name in the log. */
  scope: string
  schema: Schema<Entry>
  show: (entries: Entry[]) => void
}

/**
 * A list on the device. A change shows at once, and is applied to what is stored when that has been read: so
 * neither an early change nor a failed read costs an entry.
 */
export function createStoredList<Entry>({ key, scope, schema, show }: StoredListOptions<Entry>) {
  let shown: Entry[] = []
  const unwritten: Change<Entry>[] = []
  let turn = Promise.resolve()
  const warn = (message: string, error: unknown) => LoggerService.warn(scope, message, { error })

  function parse(text: string | null): Entry[] {
    try {
      const stored: unknown = JSON.parse(text ?? '[]')
      return Array.isArray(stored) ? stored.filter((entry) => schema.safeParse(entry).success) : []
    } catch (error) {
      warn('hydrate failed', error)
      return []
    }
  }

  async function merge() {
    const text = await asyncStore.get(key)
    const count = unwritten.length
    shown = unwritten.reduce((entries, change) => change(entries), parse(text))
    show(shown)
    if (count === 0) return
    await asyncStore.set(key, JSON.stringify(shown)).then(
      () => unwritten.splice(0, count),
      (error) => warn('persist failed', error),
    )
  }

  function load(): Promise<void> {
    turn = turn.then(merge).catch((error) => warn('hydrate failed', error))
    return turn
  }

  return {
    load,
    change(change: Change<Entry>) {
      unwritten.push(change)
      shown = change(shown)
      show(shown)
      void load()
    },
  }
}
