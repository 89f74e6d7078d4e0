import { isRecord } from '@/core/isRecord'
import { legacyNames, pathOf } from './screenPaths'

/**
 * What a press on a tab would have to undo, read from the tab navigator's state. The tab bar itself goes by
 * addresses and needs none of it.
 */
type Params = Record<string, unknown>
type Route = { name?: unknown; params?: unknown; state?: unknown }
type NavigatorState = { index: number; routes: Route[]; key?: unknown }

const OVERVIEW = 'CourseOverview'
/** Routes with a stack-style name that other tabs have. */
const ELSEWHERE = ['course', 'review-session', 'profile', 'mux-video-dev', 'splash-preview']

export const DEFAULT_COURSE_OVERVIEW_PARAMS = {
  courseId: undefined,
  returnTo: undefined,
  categoryId: undefined,
  talkingStyle: undefined,
  autoStartCourseItemId: undefined,
  autoStartCourseId: undefined,
}

export const COURSE_OVERVIEW_NAVIGATE_PARAMS = {
  screen: OVERVIEW,
  params: DEFAULT_COURSE_OVERVIEW_PARAMS,
  merge: false,
} as const

const withValue = (params: unknown): Params =>
  isRecord(params)
    ? Object.fromEntries(Object.entries(params).filter(([, value]) => value !== undefined))
    : {}

export const getCourseOverviewResetParams = (): Params => withValue(DEFAULT_COURSE_OVERVIEW_PARAMS)

function asState(state: unknown): NavigatorState | undefined {
  if (!isRecord(state) || !Array.isArray(state.routes)) return undefined
  return { index: typeof state.index === 'number' ? state.index : 0, routes: state.routes, key: state.key }
}

const focusedRoute = (state: NavigatorState | undefined) => state?.routes[state.index]

/** The stack-style name of a route of the story stack. */
const storyScreenOf = (name: unknown): string | undefined =>
  typeof name === 'string' && !ELSEWHERE.includes(name) ? pathOf(legacyNames, name) : undefined

export function getCourseTabPressResolution({
  courseRoute,
  nestedCourseRoute,
}: {
  courseRoute: Route | undefined
  /** The focused route of the stack, by its stack-style name. */
  nestedCourseRoute: Route | undefined
}) {
  const requested = isRecord(courseRoute?.params) ? courseRoute.params.screen : undefined
  const requestedCourseScreen = typeof requested === 'string' ? requested : undefined
  const isOverview = nestedCourseRoute?.name === OVERVIEW
  const hasStaleCourseOverviewParams =
    isOverview && Object.keys(withValue(nestedCourseRoute.params)).length > 0
  const key = asState(courseRoute?.state)?.key
  return {
    requestedCourseScreen,
    hasStaleCourseOverviewParams,
    shouldForceCourseOverview:
      !isOverview || (requestedCourseScreen ?? OVERVIEW) !== OVERVIEW || hasStaleCourseOverviewParams,
    nestedCourseStateKey: typeof key === 'string' ? key : undefined,
    navigateParams: COURSE_OVERVIEW_NAVIGATE_PARAMS,
  }
}

/** Takes the state of the tabs, or that of the story stack itself; nothing for any other. */
export function getRouterStoryTabPressResolution(state: unknown) {
  const own = asState(state)
  const focused = focusedRoute(own)
  const tab = own?.routes.find(({ name }) => name === 'story')
  const isStack = !tab && storyScreenOf(focused?.name) !== undefined
  if (!tab && !isStack) return undefined

  const courseRoute: Route = tab ?? { name: 'story', state }
  const stack = asState(courseRoute.state)
  const nested = focusedRoute(stack)
  const resolution = getCourseTabPressResolution({
    courseRoute,
    nestedCourseRoute: { ...nested, name: storyScreenOf(nested?.name) ?? OVERVIEW },
  })
  const isCourseTabActive = isStack || focused === tab
  return {
    ...resolution,
    source: isStack ? ('direct-course-stack' as const) : ('tab' as const),
    isCourseTabActive,
    shouldUseNativeStackReset:
      isCourseTabActive && (stack?.index ?? 0) > 0 && resolution.shouldForceCourseOverview,
  }
}

export function shouldResetRouterLibraryTab(state: unknown): boolean {
  const focused = focusedRoute(asState(state))
  return focused?.name === 'library' && (asState(focused.state)?.index ?? 0) > 0
}
