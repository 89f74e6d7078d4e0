import type { BackRouter } from './types'

export type BackHandlerCallback = () => boolean | null | undefined

export interface BrowserHistory {
  go(distance: number): void
  /** Where the page stands in the tab's history; nothing where the browser doesn't tell. */
  position(): number | undefined
  /** Hears of each move before the router does. */
  onMove(listener: (event: Pick<Event, 'stopImmediatePropagation'>) => void): void
}

/** A move that finds no entry reports nothing: it is no longer expected after this. */
const EXPECTED_MS = 300
/** Where the browser tells that the entry is there, the move will come, however busy the device is. */
const CERTAIN_MS = 5000

/**
 * The browser's back button as the system's back. A browser can't be kept from going back, so it is sent
 * forward again at once, unheard by the router; then the handlers of `BackHandler` are asked, and the router
 * after them. Screens beneath stay as they are, and guards that ask before leaving work as on a phone.
 */
export function createSystemBack(history: BrowserHistory, router: BackRouter) {
  const handlers: BackHandlerCallback[] = []
  let expected = 0
  let timer: ReturnType<typeof setTimeout> | undefined
  let isReturning = false
  let last = history.position()
  /** The router waits only a moment for its move, then writes its address: that must go to the entry it meant. */
  const heldWrites: (() => void)[] = []
  const writeHeld = () => {
    for (const write of heldWrites.splice(0)) write()
  }

  history.onMove((event) => {
    const position = history.position()
    const distance = last === undefined || position === undefined ? 1 : last - position
    last = position
    if (isReturning) {
      isReturning = false
      event.stopImmediatePropagation()
      if (![...handlers].reverse().some((handler) => handler())) router.back()
      return
    }
    if (expected > 0) {
      expected -= 1
      // A router that has stopped waiting would take its own move for the learner's.
      if (heldWrites.length > 0) event.stopImmediatePropagation()
      if (expected === 0) writeHeld()
      return
    }
    // Steps forward and jumps are the router's own business, and so is the way out of the app.
    if (distance !== 1 || !(handlers.length > 0 || router.canGoBack())) return
    event.stopImmediatePropagation()
    isReturning = true
    history.go(1)
  })

  return {
    addHandler(handler: BackHandlerCallback) {
      handlers.push(handler)
      return {
        remove: () => {
          const place = handlers.indexOf(handler)
          if (place >= 0) handlers.splice(place, 1)
        },
      }
    },
    /** The router moves through the history itself. */
    expectMove(distance = -1) {
      expected += 1
      const position = history.position()
      const isCertain = position !== undefined && distance < 0 && position + distance * expected >= 0
      clearTimeout(timer)
      timer = setTimeout(
        () => {
          expected = 0
          writeHeld()
        },
        isCertain ? CERTAIN_MS : EXPECTED_MS,
      )
    },
    /** Changes the history once no move is on its way. */
    write(change: () => void) {
      if (expected > 0) heldWrites.push(change)
      else change()
    },
    /** An entry was added. */
    entryAdded() {
      last = history.position()
    },
  }
}
