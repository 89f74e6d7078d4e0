import { BackHandler } from 'react-native'
import { type BackHandlerCallback, createSystemBack, type HistoryEntry } from './createSystemBack'
import type { BackRouter, IsOver } from './types'

export function startSystemBack(router: BackRouter, isOver: IsOver) {
  if (typeof window === 'undefined') return
  const { history, location } = window
  const go = history.go.bind(history)
  const pushState = history.pushState.bind(history)
  const replaceState = history.replaceState.bind(history)
  /** A reload and a restored tab keep the entries' states, and so their places. */
  const current = (): HistoryEntry => {
    const { depth = 0, isDoorstep, ...state } = history.state ?? {}
    return { depth, isDoorstep, state, url: location.href }
  }
  const stateOf = ({ depth, isDoorstep, state }: HistoryEntry) => ({ ...Object(state), depth, isDoorstep })

  const systemBack = createSystemBack(
    {
      go,
      current,
      replace: (entry) => replaceState(stateOf(entry), '', entry.url),
      push: (entry) => pushState(stateOf(entry), '', entry.url),
      // The page's own listener calls it (public/index.html). One added here would come after the router's.
      onMove: (listener) => void Object.assign(window, { onFirstPopState: listener }),
    },
    router,
    isOver,
  )
  history.go = (distance) => {
    systemBack.expectMove(distance)
    go(distance)
  }
  history.pushState = (state, ...entry) =>
    systemBack.write(() => pushState({ ...state, depth: current().depth + 1 }, ...entry))
  history.replaceState = (state, ...entry) =>
    systemBack.write(() => replaceState({ ...state, depth: current().depth }, ...entry))
  const addEventListener = (_name: string, handler: BackHandlerCallback) => systemBack.addHandler(handler)
  Object.assign(BackHandler, { addEventListener })
}
