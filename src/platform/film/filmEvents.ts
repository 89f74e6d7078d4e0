import type { FilmEvent } from './types'

/** The listeners of one film. "playing" and "buffering" are told only when they change. */
export function createFilmEvents() {
  const listeners = new Set<(event: FilmEvent) => void>()
  let told = { isPlaying: false, isBuffering: false }
  const emit = (event: FilmEvent) => {
    for (const listener of [...listeners]) listener(event)
  }
  return {
    emit,
    tellMotion({ isPlaying, isBuffering }: typeof told) {
      const before = told
      told = { isPlaying, isBuffering }
      if (isBuffering !== before.isBuffering) emit({ type: 'buffering', isBuffering })
      if (isPlaying !== before.isPlaying) emit({ type: 'playing', isPlaying })
    },
    on(listener: (event: FilmEvent) => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    clear: () => listeners.clear(),
  }
}

/** The load that is under way, if any: it is answered once. */
export function createPendingLoad() {
  let pending: { resolve: (outcome: 'loaded' | 'replaced') => void; reject: (error: Error) => void } | null =
    null
  const settle = (outcome: 'loaded' | 'replaced' | Error) => {
    if (outcome instanceof Error) pending?.reject(outcome)
    else pending?.resolve(outcome)
    pending = null
  }
  const begin = () =>
    new Promise<'loaded' | 'replaced'>((resolve, reject) => {
      settle('replaced')
      pending = { resolve, reject }
    })
  return { begin, settle }
}

/** A stream's list is told by the ending of its path; a token may follow it. */
export const isHlsUrl = (url: string) => /\.m3u8(\?|#|$)/i.test(url)
