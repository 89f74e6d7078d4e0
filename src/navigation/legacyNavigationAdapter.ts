/*
 * Lets screens that name one another run on a router that knows only addresses. An adapter wraps
 * one route's navigation object: a screen name goes through `resolveLegacyHref`, which prefers the
 * path table of the tab in the pathname, and the address found goes to the router. A name or
 * action without an address falls through to the wrapped object, which also answers questions
 * about the stack. Moves run inside `openBy` or `leaveBy` of `here`, which decide whether they
 * take place. The adapter keeps no navigation state; it reads the stack anew at each call.
 */
import type { Href } from 'expo-router'
import { isRecord } from '@/core/isRecord'
import { buildHref, href, type RoutePath, type TextParams } from './buildHref'
import { findWayBack } from './findWayBack'
import { registerRoutePayload } from './routePayloadRegistry'
import {
  legacyNames,
  libraryPaths,
  libraryTabPath,
  mePaths,
  pathOf,
  rootPaths,
  type ScreenName,
  storyPaths,
} from './screenPaths'
import type { Here } from './useHere'

type LegacyNamespace = 'story' | 'library' | 'me' | 'explore'
type Params = Record<string, unknown>
type Operation = (...args: never[]) => unknown

export interface LegacyRouter {
  push: (href: Href) => void
  replace: (href: Href) => void
  back: () => void
  setParams: (params: Record<string, string | number | undefined>) => void
  /**
   * Optional: resets fall back to `replace` where the router has no such method.
   */
  dismissTo?: (href: Href) => void
}

/** What screens written for a stack call on their `navigation`: screens by name, not by address. */
export interface LegacyNavigation {
  navigate(name: ScreenName, params?: object): void
  replace(name: ScreenName, params?: object): void
  push(name: ScreenName, params?: object): void
  setParams(params: object): void
  dispatch(action: unknown): void
  getParent(): LegacyNavigation | undefined
  getState(): unknown
  canGoBack(): boolean
  goBack(): void
  /** Leaves for a place outside: nothing of what is finished stays in this tab. */
  leaveFor(target: Href): void
  addListener(event: string, callback: (event: unknown) => void): () => void
  setOptions(options: object): void
  isFocused(): boolean
}

/** The route record such a screen gets. */
export interface LegacyRoute<P = Params> {
  key: string
  name: string
  params: P
}

/**
 * The count of a POP comes from an untyped payload and drives a synchronous loop of `back` calls,
 * so it needs a ceiling.
 */
const POP_LIMIT = 50

const namespacePaths = { story: storyPaths, library: libraryPaths, me: mePaths, explore: rootPaths }
/**
 * Container names that may wrap a screen as `{ screen, params }`. The container alone picks the
 * table here; the current tab has no say.
 */
const nestedPaths: Record<string, Readonly<Record<string, RoutePath>>> = {
  Course: storyPaths,
  Story: storyPaths,
  Library: libraryPaths,
  Me: mePaths,
  Explore: rootPaths,
}

/**
 * '/(tabs)/library/drama/d1' leaves library, drama, d1 and gives 'library'. Any other first piece,
 * and an empty path too, counts as 'story'.
 */
export function namespaceOf(pathname: string): LegacyNamespace {
  const [first] = pathname.split('/').filter((piece) => piece !== '' && piece !== '(tabs)')
  return first === 'library' || first === 'me' || first === 'explore' ? first : 'story'
}

/**
 * Parameters that are no record count as no chosen tab.
 */
export const getLibraryMainPathname = (params: unknown) =>
  libraryTabPath(isRecord(params) ? params.initialTab : undefined)

/**
 * Undefined means that the name has no address, and callers rely on it to hand the call to the
 * wrapped navigation instead. Example: 'Library' with `{ screen: 'LibraryMain', params: {
 * initialTab: 'voca' } }` gives the path of the voca tab, read from the inner parameters.
 */
export function resolveLegacyHref(
  name: string,
  params: unknown,
  namespace: LegacyNamespace,
): Href | undefined {
  // `hasOwn` keeps inherited names such as 'toString' out of the lookup. A container name without
  // a `screen` text goes on below as a plain screen name.
  if (Object.hasOwn(nestedPaths, name) && isRecord(params) && typeof params.screen === 'string') {
    const path = pathOf(nestedPaths[name]!, params.screen)
    // An unknown inner screen ends the search; the other tables aren't tried.
    if (path === undefined) return undefined
    if (name === 'Library' && params.screen === 'LibraryMain')
      return href(getLibraryMainPathname(params.params))
    return buildHref(path, params.params)
  }
  if (name === 'LibraryMain') return href(getLibraryMainPathname(params))
  // The order matters for a name that several tables hold: the current tab wins, so the learner
  // stays in it, then the root, then story.
  const path =
    pathOf<RoutePath>(namespacePaths[namespace], name) ?? pathOf(rootPaths, name) ?? pathOf(storyPaths, name)
  return path === undefined ? undefined : buildHref(path, params)
}

/**
 * At least one step, at most the limit: 2.7 gives 2, 80 gives 50, and 0, NaN or a missing count
 * gives 1.
 */
function popCount(payload: Params | undefined): number {
  const count = payload?.count
  if (typeof count !== 'number' || !Number.isFinite(count) || count < 1) return 1
  return Math.min(Math.floor(count), POP_LIMIT)
}

/** Carries out a stack action on the router. False when it is none that has an address here. */
export function handleLegacyDispatch(
  action: unknown,
  namespace: LegacyNamespace,
  router: LegacyRouter,
  resetTo: (target: Href) => void = router.dismissTo ?? router.replace,
): boolean {
  if (!isRecord(action)) return false
  const payload = isRecord(action.payload) ? action.payload : undefined
  // Takes a `{ name, params }` record, the shape shared by a NAVIGATE payload and a route in a
  // RESET.
  const resolve = (target: unknown) =>
    isRecord(target) && typeof target.name === 'string'
      ? resolveLegacyHref(target.name, target.params, namespace)
      : undefined
  switch (action.type) {
    case 'NAVIGATE': {
      const target = resolve(payload)
      if (target) router.push(target)
      return target !== undefined
    }
    case 'RESET': {
      if (!payload) return false
      const routes = Array.isArray(payload.routes) ? payload.routes : []
      // Only the route that would be in front is opened; the others in the list are dropped. With
      // index 1 and routes A and B, B opens. An index outside the list finds nothing, so the
      // result is false and the caller can pass the action on.
      const target = resolve(routes[typeof payload.index === 'number' ? payload.index : 0])
      if (target) resetTo(target)
      return target !== undefined
    }
    case 'POP':
      // Goes back one step at a time and reports success without looking at how many screens there
      // were.
      for (let left = popCount(payload); left > 0; left -= 1) router.back()
      return true
    case 'GO_BACK':
      router.back()
      return true
    default:
      return false
  }
}

/** New values for the current route's parameters. A field without a value leaves the address. */
export function serializeSetParams(params: object): Record<string, string | number | undefined> {
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => {
      // An undefined value must stay in the result as a key, for that is what removes the
      // parameter.
      if (value === undefined || typeof value === 'string' || typeof value === 'number') return [name, value]
      // Booleans become 'true' or 'false'. Objects, arrays and null can't stand in an address, so
      // they are registered and the reference takes their place.
      return [name, typeof value === 'boolean' ? String(value) : registerRoutePayload(value)]
    }),
  ) as TextParams
}

/**
 * Translates route names at every depth of a navigation state. It builds copies, since the state
 * belongs to the navigator and must not be changed; names without a translation stay.
 */
function withLegacyNames(state: unknown): unknown {
  if (!isRecord(state) || !Array.isArray(state.routes)) return state
  const routes = state.routes.map((route: unknown) => {
    if (!isRecord(route)) return route
    const named =
      typeof route.name === 'string'
        ? { ...route, name: pathOf(legacyNames, route.name) ?? route.name }
        : route
    // The `state` key is carried over only where the route had one, so a route without a nested
    // state doesn't seem to have one.
    return 'state' in route ? { ...named, state: withLegacyNames(route.state) } : { ...named }
  })
  return { ...state, routes }
}

/**
 * When one of these replaces a screen, a way back to it is looked for first; other screens are
 * replaced directly.
 */
const isCourseScreen = (name: string) => name === 'CourseOverview' || name === 'CourseRoadmap'

interface LegacyNavigationInput {
  /** The navigation object of the hosting route or of a parent. */
  navigation: unknown
  pathname: string
  router: LegacyRouter
  here?: Pick<Here, 'openBy' | 'leaveBy'>
}

/**
 * Without a guard from the caller, each move runs at once.
 */
const alwaysHere: Pick<Here, 'openBy' | 'leaveBy'> = { openBy: (way) => way(), leaveBy: (way) => way() }

/** The stack-style navigation object of one route. Only the screen in front leads on, as with `useScreenRouter`. */
export function createLegacyNavigationAdapter({
  navigation,
  pathname,
  router,
  here = alwaysHere,
}: LegacyNavigationInput): LegacyNavigation {
  // Anything but an object becomes an empty record, so that `callRaw` finds no methods and the
  // router does the work alone.
  const raw = (typeof navigation === 'object' && navigation !== null ? navigation : {}) as Record<
    string,
    Operation | undefined
  >
  const namespace = namespaceOf(pathname)
  // Called as a member of `raw`, so the method keeps its `this`. A missing method gives undefined,
  // just like one that returns nothing; where the difference matters, as in `goBack`, the caller
  // must check first.
  const callRaw = (operation: string, ...args: unknown[]) =>
    typeof raw[operation] === 'function' ? raw[operation](...(args as never[])) : undefined
  /** Leaves this screen for one that should lie below it; `otherwise` opens it when it doesn't. */
  const returnTo = (target: Href, otherwise: (target: Href) => void) => {
    const stack = callRaw('getState')
    const way = findWayBack(target, pathname, stack)
    // Without its name, the action would go on to the stacks above when there is nothing left to do in this one.
    if (way.action) callRaw('dispatch', { ...way.action, target: isRecord(stack) ? stack.key : undefined })
    // Runs after the action, as a way back may need both. A target in another tab always replaces,
    // whatever `otherwise` says.
    if (way.href) (way.isInOtherTab ? router.replace : otherwise)(way.href)
  }
  const resetTo = (target: Href) => returnTo(target, router.dismissTo ?? router.replace)
  // With an address both operations push; they differ only in which method of the wrapped object
  // gets a name without one.
  const open = (operation: 'navigate' | 'push', name: string, params?: object) =>
    here.openBy(() => {
      const target = resolveLegacyHref(name, params, namespace)
      if (target) router.push(target)
      else callRaw(operation, name, params)
    })
  const giveWay = (name: string, params?: object) => {
    const target = resolveLegacyHref(name, params, namespace)
    if (!target) callRaw('replace', name, params)
    else if (isCourseScreen(name)) returnTo(target, router.replace)
    else router.replace(target)
  }
  // Strict comparison, so a missing method reads as false.
  const canGoBack = () => callRaw('canGoBack') === true

  return {
    navigate: (name, params) => open('navigate', name, params),
    push: (name, params) => open('push', name, params),
    replace: (name, params) => here.leaveBy(() => giveWay(name, params)),
    setParams: (params) => router.setParams(serializeSetParams(params)),
    dispatch: (action) =>
      here.leaveBy(() => {
        // Passes its own `resetTo`, so a RESET looks for a way back in the stack rather than using
        // the plain router default.
        if (!handleLegacyDispatch(action, namespace, router, resetTo)) callRaw('dispatch', action)
      }),
    getParent: () => {
      // The parent's adapter shares pathname, router and guard, so names resolve to the same
      // addresses; only the wrapped object differs. Each call makes a new adapter, so don't
      // compare them by identity.
      const parent = callRaw('getParent')
      return parent
        ? createLegacyNavigationAdapter({ navigation: parent, pathname, router, here })
        : undefined
    },
    getState: () => withLegacyNames(callRaw('getState')),
    canGoBack,
    goBack: () =>
      here.leaveBy(() => {
        if (canGoBack() && typeof raw.goBack === 'function') callRaw('goBack')
        else router.back()
      }),
    leaveFor: (target) => here.leaveBy(() => returnTo(target, router.replace)),
    // Falls back to an empty function, so callers can always call the result to unsubscribe.
    addListener: (event, callback) =>
      (callRaw('addListener', event, callback) as (() => void) | undefined) ?? (() => {}),
    setOptions: (options) => {
      callRaw('setOptions', options)
    },
    // A wrapped object that can't tell counts as focused.
    isFocused: () => (typeof raw.isFocused === 'function' ? callRaw('isFocused') === true : true),
  }
}

/** Unlike `canGoBack`, which also holds where back would only lead from a tab's one screen to the first tab. */
export function hasScreenBelow(navigation: Pick<LegacyNavigation, 'getState'>): boolean {
  const state = navigation.getState()
  return isRecord(state) && Array.isArray(state.routes) && state.routes.length > 1
}
