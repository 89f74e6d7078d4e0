import { useEffect, useState } from 'react'

const BATCH = 3
/** Openers wait no longer than this; what is missing then comes from its remote address. */
const WAIT_LIMIT_MS = 6000

export type PreloadState<Entry> = {
  entries: Record<string, Entry>
  /** 0 to 1. */
  progress: number
  /** Everything has been tried. */
  isDone: boolean
  /** The first ones are there, or took too long: a lesson can open. */
  canOpen: boolean
}

const emptyState = (isDone: boolean): PreloadState<never> => ({
  entries: {},
  progress: isDone ? 1 : 0,
  isDone,
  canOpen: isDone,
})

type PreloadOptions<Request, Entry> = {
  /** Says when two lists are the same. */
  listKey: string
  requests: readonly Request[]
  keyOf: (request: Request) => string
  /** Resolves for every request, also when nothing could be loaded. */
  fetchOne: (request: Request) => Promise<Entry>
  /** How many of them must be there before a lesson opens. */
  needed?: number
}

/** Loads a list three at a time, in its order. A new list replaces the one under way. */
export function usePreload<Request, Entry>(options: PreloadOptions<Request, Entry>): PreloadState<Entry> {
  const { listKey, requests } = options
  const [held, setHeld] = useState<{ listKey: string; state: PreloadState<Entry> } | null>(null)
  const [latest, setLatest] = useState(options)
  if (latest.listKey !== listKey) setLatest(options)

  useEffect(() => {
    const { keyOf, fetchOne, requests: list } = latest
    if (list.length === 0) return
    let isCurrent = true
    const update = (change: (state: PreloadState<Entry>) => PreloadState<Entry>) => {
      if (!isCurrent) return
      setHeld((before) => ({
        listKey: latest.listKey,
        state: change(before?.listKey === latest.listKey ? before.state : emptyState(false)),
      }))
    }
    const limit = setTimeout(() => update((state) => ({ ...state, canOpen: true })), WAIT_LIMIT_MS)
    const run = async () => {
      let done = 0
      for (let start = 0; start < list.length && isCurrent; start += BATCH) {
        await Promise.all(
          list.slice(start, start + BATCH).map(async (request) => {
            const entry = await fetchOne(request)
            done += 1
            const progress = done / list.length
            update((state) => ({
              ...state,
              entries: { ...state.entries, [keyOf(request)]: entry },
              progress,
            }))
          }),
        )
        if (start + BATCH >= (latest.needed ?? list.length)) update((state) => ({ ...state, canOpen: true }))
      }
      clearTimeout(limit)
      update((state) => ({ ...state, isDone: true, canOpen: true }))
    }
    void run()
    return () => {
      isCurrent = false
      clearTimeout(limit)
    }
  }, [latest])

  if (requests.length === 0) return emptyState(true)
  return held?.listKey === listKey ? held.state : emptyState(false)
}
