import type { BackRouter, IsOver } from './types'

export type BackHandlerCallback = () => boolean | null | undefined

/** Where the page stands in the tab's history. */
export interface HistoryEntry {
  /** How many of the app's own entries lie below. */
  depth: number
  /** The entry lies below the first screen only so that back is heard there, too. */
  isDoorstep?: boolean
  state: unknown
  url: string
}

interface BrowserHistory {
  go(distance: number): void
  current(): HistoryEntry
  replace(entry: HistoryEntry): void
  push(entry: HistoryEntry): void
  /** Hears of each move before the router does. */
  onMove(listener: (event: Pick<Event, 'stopImmediatePropagation'>) => void): void
}

/** A move that finds no entry reports nothing: it is no longer expected after this. */
const EXPECTED_MS = 300
/** Where the entry is known to be there, the move will come, however busy the device is. */
const CERTAIN_MS = 5000

/**
 * The browser's back button as the system's back. A browser can't be kept from going back, so it is sent
 * forward again at once, unheard by the router; then the handlers of `BackHandler` are asked, and the router
 * after them. Screens beneath stay as they are, and guards that ask before leaving work as on a phone.
 *
 * In the same way "forward" is taken back when it leads to what is over: the learner stays where they are.
 *
 * A browser tells nothing of the way out of the page. So a page with none of the app's entries below gets one as soon
 * as somebody can take back: the doorstep. Whoever presses back when nobody takes it goes over it and out.
 */
export function createSystemBack(history: BrowserHistory, router: BackRouter, isOver: IsOver) {
  const handlers: BackHandlerCallback[] = []
  let expected = 0
  let timer: ReturnType<typeof setTimeout> | undefined
  let returningFrom: 'back' | 'forward' | null = null
  let isGivenBack = false
  let last = history.current()
  /** The router waits only a moment for its move, then writes its address: that must go to the entry it meant. */
  const heldWrites: (() => void)[] = []

  const isMoving = () => expected > 0 || returningFrom !== null || isGivenBack

  const keepBackInApp = () => {
    const here = history.current()
    if (here.depth > 0 || isMoving()) return
    history.replace({ ...here, isDoorstep: true })
    history.push({ ...here, depth: 1 })
    last = history.current()
  }

  const writeHeld = () => {
    for (const write of heldWrites.splice(0)) write()
  }

  const settle = () => {
    writeHeld()
    if (handlers.length > 0) keepBackInApp()
  }

  const takeBack = () => {
    if ([...handlers].reverse().some((handler) => handler())) return
    if (router.canGoBack()) return router.back()
    isGivenBack = true
    history.go(-1)
  }

  history.onMove((event) => {
    const left = last
    last = history.current()
    const sendBack = (from: 'back' | 'forward') => {
      event.stopImmediatePropagation()
      returningFrom = from
      history.go(from === 'back' ? 1 : -1)
    }
    if (returningFrom) {
      const isBack = returningFrom === 'back'
      returningFrom = null
      event.stopImmediatePropagation()
      settle()
      if (isBack) takeBack()
      return
    }
    if (expected > 0) {
      expected -= 1
      // A router that has stopped waiting would take its own move for the learner's.
      if (heldWrites.length > 0) event.stopImmediatePropagation()
      if (expected === 0) settle()
      return
    }
    const isRefused = isGivenBack
    isGivenBack = false
    if (last.depth - left.depth === 1 && isOver(last.url)) return sendBack('forward')
    // Other steps forward and jumps are the router's own business.
    if (left.depth - last.depth !== 1) return writeHeld()
    if (!isRefused && (handlers.length > 0 || router.canGoBack())) return sendBack('back')
    if (last.isDoorstep) {
      event.stopImmediatePropagation()
      // Where nothing lies behind the app, the learner stays: the address must be that of the screen.
      history.replace({ ...left, depth: 0 })
      last = history.current()
      history.go(-1)
    }
    writeHeld()
  })

  return {
    addHandler(handler: BackHandlerCallback) {
      handlers.push(handler)
      keepBackInApp()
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
      const isCertain = distance < 0 && history.current().depth + distance * expected >= 0
      clearTimeout(timer)
      timer = setTimeout(
        () => {
          expected = 0
          settle()
        },
        isCertain ? CERTAIN_MS : EXPECTED_MS,
      )
    },
    /** Changes the history once no move is on its way. */
    write(change: () => void) {
      const writeNow = () => {
        const { url } = last
        change()
        last = history.current()
        // One tab can replace another that was opened by its address, and yet back leads to the first one.
        if (last.url !== url && router.canGoBack()) keepBackInApp()
      }
      if (isMoving()) heldWrites.push(writeNow)
      else writeNow()
    },
  }
}
