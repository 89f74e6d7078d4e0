import type { Href } from 'expo-router'
import { isRecord } from '@/core/isRecord'
import { href } from './buildHref'
import { libraryPaths, libraryTabPath } from './screenPaths'

type StackState = { index?: number; routes?: { name?: string; params?: unknown; state?: StackState }[] }

type WayBack = {
  /** For the stack that is left. */
  action?: { type: string; payload?: object }
  /** To be opened after it. */
  href?: Href
  isInOtherTab?: boolean
}

const TABS = ['home', 'story', 'library', 'chat', 'me']

const piecesOf = (path: string) => path.split('/').filter((piece) => piece !== '' && piece !== '(tabs)')
const popTo = (name: string): WayBack => ({ action: { type: 'POP_TO', payload: { name, merge: true } } })

/** The sub-tab that the library shows; the address names it until the learner has changed it. */
function shownSubTab({ state, params }: NonNullable<StackState['routes']>[number]) {
  return state?.routes?.[state.index ?? 0]?.name ?? (isRecord(params) ? params.screen : undefined)
}

/**
 * How a screen at `from` gives way to `target`. A course screen or library tab that lies below is uncovered as it
 * was left, and a stack that is left for another tab keeps none of its finished screens.
 */
export function findWayBack(target: Href, from: string, stack: unknown): WayBack {
  const path = typeof target === 'string' ? target : target.pathname
  const [tab = '', screen, subTab] = piecesOf(path)
  const [ownTab = ''] = piecesOf(from)
  const { routes = [] } = (stack ?? {}) as StackState
  const below = (name: string) => routes.slice(0, -1).find((route) => route.name === name)

  if (tab !== ownTab && TABS.includes(tab) && TABS.includes(ownTab)) {
    const root = routes.length > 1 ? { type: 'POP_TO_TOP' } : undefined
    // A whole state: the stack completes a partial one only when it is seen, and loses what is opened in it before.
    const emptied = { ...(stack as StackState), index: 0, routes: [{ name: 'index' }] }
    const action = ownTab === 'story' && !below('index') ? { type: 'RESET', payload: emptied } : root
    return { action, href: target, isInOtherTab: true }
  }
  if ((screen === 'roadmap' || screen === 'course') && below(screen)) return popTo(screen)
  const tabs = below('tabs')
  // The library's overview is its role-play tab, unless it was opened as a page of its own.
  if (path === libraryPaths.CourseOverview && tabs)
    return findWayBack(href(libraryTabPath('roleplaying')), from, stack)
  if (screen === 'tabs' && tabs && shownSubTab(tabs) === subTab) return popTo('tabs')
  return { href: target }
}
