import { BackHandler } from 'react-native'
import { type BackHandlerCallback, createSystemBack } from './createSystemBack'
import type { BackRouter } from './types'

type WithNavigation = Window & {
  navigation?: { currentEntry?: { index: number } | null; entries(): { sameDocument: boolean }[] }
}

export function startSystemBack(router: BackRouter) {
  if (typeof window === 'undefined') return
  const { history } = window
  const go = history.go.bind(history)
  const pushState = history.pushState.bind(history)
  const replaceState = history.replaceState.bind(history)
  const systemBack = createSystemBack(
    {
      go,
      position: () => (window as WithNavigation).navigation?.currentEntry?.index,
      // The page's own listener calls it (public/index.html). One added here would come after the router's.
      onMove: (listener) => void Object.assign(window, { onFirstPopState: listener }),
    },
    router,
  )
  history.go = (distance) => {
    systemBack.expectMove(distance)
    go(distance)
  }
  history.pushState = (...entry) =>
    systemBack.write(() => {
      pushState(...entry)
      systemBack.entryAdded()
    })
  history.replaceState = (...entry) => systemBack.write(() => replaceState(...entry))
  const addEventListener = (_name: string, handler: BackHandlerCallback) => systemBack.addHandler(handler)
  Object.assign(BackHandler, { addEventListener })
}

/** For what opens without an entry in the history: with none of the app's behind it, back would leave the app. */
export function keepBackInApp() {
  const { navigation, history } = window as WithNavigation
  const index = navigation?.currentEntry?.index
  if (index !== undefined && !navigation?.entries()[index - 1]?.sameDocument)
    history.pushState(history.state, '')
}
