import { NavigationContainerRefContext, NavigationRouteContext } from 'expo-router/react-navigation'
import { useContext, useEffect, useMemo } from 'react'
import { isModalPath } from './isModalPath'

type State = { index?: number; routes: { key: string; name: string; state?: object }[] }
type Container = { getRootState(): unknown }

/** Whether the learner sees this screen, or one within it. Sheets over it leave it in its place. */
export function isInFront({ routes, index = routes.length - 1 }: State, key: string): boolean {
  let front = index
  while (front > 0 && isModalPath(routes[front]!.name)) front -= 1
  return routes
    .slice(front, index + 1)
    .some((route) => route.key === key || (route.state !== undefined && isInFront(route.state as State, key)))
}

/** After a swipe back, the learner can touch a screen a moment before the navigator knows that they are there. */
const ARRIVAL_MS = 300

export type Here = {
  /** For what the screen opens: dropped when the learner is elsewhere, or when it has opened something already. */
  openBy(way: () => void): void
  /**
   * For a way out of this screen. The learner may be elsewhere by now: it is taken when they come back, unless they have
   * left by another one. Of several that wait, the last one counts; none outlives the screen.
   */
  leaveBy(way: () => void): void
  /** Whether the learner has taken a way out, until they are back; for good once the screen is gone. */
  hasLeft(): boolean
  /** For what takes its time: says later whether the learner has been on this screen ever since. */
  stay(): () => boolean
}

export function createHere(container: Container | undefined, key: string | undefined) {
  let visit = { hasLeft: false }
  let nextVisit = { hasLeft: false }
  let isAway = false
  let waiting: { way: () => void; until: number } | undefined
  const isHere = () => !container || !key || isInFront(container.getRootState() as State, key)
  const leaveBy = (way: () => void) => {
    if (isHere()) {
      visit.hasLeft = true
      way()
    } else if (!visit.hasLeft) waiting = { way: () => leaveBy(way), until: Number.POSITIVE_INFINITY }
  }
  return {
    openBy(way: () => void) {
      if (isHere()) way()
      else if (waiting?.until !== Number.POSITIVE_INFINITY) waiting = { way, until: Date.now() + ARRIVAL_MS }
    },
    leaveBy,
    hasLeft: () => visit.hasLeft,
    stay() {
      const own = isHere() ? visit : nextVisit
      return () => own === visit && isHere()
    },
    /** To be called with each move. */
    look() {
      if (!isHere()) {
        isAway = true
        return
      }
      if (isAway) {
        visit = nextVisit
        nextVisit = { hasLeft: false }
      }
      isAway = false
      const last = waiting
      waiting = undefined
      if (last && Date.now() < last.until) last.way()
    },
    /** The screen is gone, though a tab may show another one in its place. */
    end() {
      visit = { hasLeft: true }
      isAway = true
    },
  }
}

/** Where the learner is, seen from the screen on which the calling component stands. */
export function useHere(): Here {
  const container = useContext(NavigationContainerRefContext)
  const key = useContext(NavigationRouteContext)?.key
  const here = useMemo(() => createHere(container, key), [container, key])
  useEffect(() => {
    here.look()
    const stopLooking = container?.addListener('state', () => here.look())
    return () => {
      stopLooking?.()
      here.end()
    }
  }, [container, here])
  return here
}
