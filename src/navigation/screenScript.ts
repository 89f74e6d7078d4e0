import type { RouteNode } from 'expo-router/build/Route'
import { isConnectionFailure } from '@/core/connectionFailure'
import { withTimeLimit } from '@/core/withTimeLimit'
import { scripts } from '@/platform/scripts'

type Loaded = ReturnType<RouteNode['loadRoute']>

export type ScreenScript = {
  /** What is there already, or a promise that waits through failures for the try that succeeds. */
  fetch(): Loaded | Promise<Loaded>
  hasFailed(): boolean
  subscribe(listener: () => void): () => void
  /** Does nothing unless it has failed. */
  retry(): void
  /** The learner's own try also loads the page again where a newer build has replaced this one. */
  retryByHand(): void
}

const FAILED_MS = 15_000
/** Content is left and ended through other screens, so it opens when all of them are there. */
const CONTENT = /\/(lesson-content|video-simulation|review-session|\[episodeId\])\.tsx$/
/** On a slow connection it opens after this, and they follow. */
const ALL_SCREENS_MS = 300

/** The script of a route, and how its fetching goes. */
export function createScreenScript(node: RouteNode): ScreenScript {
  const loadRoute = node.loadRoute.bind(node)
  const listeners = new Set<() => void>()
  const needsAll = CONTENT.test(node.contextKey)
  let hasFailed = false
  let failure: unknown
  let retry = () => {}

  const load = (): Loaded | Promise<Loaded> => {
    const loaded = loadRoute()
    if ('then' in loaded) scripts.opening(loaded as unknown as Promise<Loaded>)
    if (!needsAll || scripts.hasAll()) return loaded
    const all = withTimeLimit(scripts.fetchAll(), ALL_SCREENS_MS).catch(() => {})
    return Promise.all([loaded, all]).then(([screen]) => screen)
  }
  const tell = (failed: boolean) => {
    hasFailed = failed
    for (const listener of listeners) listener()
  }

  return {
    fetch() {
      const first = load()
      if (!('then' in first)) return first
      return new Promise<Loaded>((resolve, reject) => {
        const follow = async (attempt: Loaded | Promise<Loaded>) => {
          const timer = setTimeout(() => tell(true), FAILED_MS)
          try {
            resolve(await attempt)
          } catch (error) {
            failure = error
            if (isConnectionFailure(error)) tell(true)
            // The script is there and has a fault of its own.
            else reject(error)
          } finally {
            clearTimeout(timer)
          }
        }
        retry = () => {
          if (!hasFailed) return
          tell(false)
          void follow(load())
        }
        void follow(first)
      })
    },
    hasFailed: () => hasFailed,
    subscribe(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    retry: () => retry(),
    retryByHand() {
      scripts.renew(failure)
      retry()
    },
  }
}
