import type { RouteNode } from 'expo-router/build/Route'
import { isConnectionFailure } from '@/core/connectionFailure'
import { withTimeLimit } from '@/core/withTimeLimit'
import { scripts } from '@/platform/scripts'

type State = 'coming' | 'slow' | 'failed' | 'there'
type Loaded = ReturnType<RouteNode['loadRoute']>

export type ScreenScript = {
  getState(): State
  subscribe(listener: () => void): () => void
  /** Does nothing unless it has failed. */
  retry(): void
}

const SLOW_MS = 500
const FAILED_MS = 15_000
/** Content is left and ended through other screens, so it opens when all of them are there. */
const CONTENT = /\/(lesson-content|video-simulation|review-session|\[episodeId\])\.tsx$/
/** On a slow connection it opens after this, and they follow. */
const ALL_SCREENS_MS = 300

const known = new WeakMap<RouteNode, ScreenScript>()

/**
 * Fetches the script of a route and tells how that goes. The router would keep a failure for good and throw it at
 * every visit, so it is handed a promise that waits through failures for the try that succeeds.
 */
export function screenScriptOf(node: RouteNode): ScreenScript {
  const script = known.get(node) ?? takeOver(node)
  known.set(node, script)
  return script
}

function takeOver(node: RouteNode): ScreenScript {
  const loadRoute = node.loadRoute.bind(node)
  const listeners = new Set<() => void>()
  const needsAll = CONTENT.test(node.contextKey)
  const load = (): Loaded | Promise<Loaded> => {
    const loaded = loadRoute()
    if ('then' in loaded) scripts.opening(loaded as unknown as Promise<Loaded>)
    if (!needsAll || scripts.hasAll()) return loaded
    const all = withTimeLimit(scripts.fetchAll(), ALL_SCREENS_MS).catch(() => {})
    return Promise.all([loaded, all]).then(([screen]) => screen)
  }

  const first = load()
  let state: State = 'then' in first ? 'coming' : 'there'
  let retry = () => {}
  const become = (next: State) => {
    if (state === 'there') return
    state = next
    for (const listener of listeners) listener()
  }

  if ('then' in first) {
    const patient = new Promise<Loaded>((resolve, reject) => {
      const follow = async (attempt: Loaded | Promise<Loaded>) => {
        const timers = [
          setTimeout(() => become('slow'), SLOW_MS),
          setTimeout(() => become('failed'), FAILED_MS),
        ]
        try {
          resolve(await attempt)
          become('there')
        } catch (error) {
          if (isConnectionFailure(error)) return become('failed')
          // The script is there and has a fault of its own.
          reject(error)
          become('there')
        } finally {
          for (const timer of timers) clearTimeout(timer)
        }
      }
      retry = () => {
        if (state !== 'failed') return
        become('slow')
        void follow(load())
      }
      void follow(first)
    })
    node.loadRoute = () => patient as Loaded
  }

  return {
    getState: () => state,
    subscribe(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    retry: () => retry(),
  }
}
