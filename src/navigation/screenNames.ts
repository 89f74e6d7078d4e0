import type { RawRouteParams } from './routeParamReaders'
import { namesByPath } from './screenPaths'

/** The screens' names by their address without groups, and what only reports name. */
const SCREENS: Readonly<Record<string, string>> = {
  ...Object.fromEntries(
    Object.entries(namesByPath).map(([path, name]) => [path.replace('/(tabs)', ''), name]),
  ),
  '/': 'CourseOverview',
  '/login': 'Auth',
  '/home': 'HomeLearningPath',
  '/home/streak-share': 'StreakShare',
  '/library': 'LibraryMain',
  '/library/tabs/voca': 'voca',
  '/character-select-modal': 'CharacterSelectModal',
  '/clip-bookmark-modal': 'ClipBookmarkModal',
  '/lesson-resume-modal': 'LessonResumeModal',
  '/level-select-modal': 'LevelSelectModal',
  '/nps-modal': 'NpsModal',
  '/pmf-survey-modal': 'PmfSurveyModal',
  '/premium-interview-modal': 'PremiumInterviewModal',
  '/simulation-close-confirm-modal': 'SimulationCloseConfirmModal',
  '/simulation-exit-survey-modal': 'SimulationExitSurveyModal',
}

const EPISODE = /^\/((story|library|home)\/)?drama\/[^/]+\/episode\/[^/]+$/
const DRAMA = /^\/((story|library)\/)?drama\/[^/]+$/

/** The name by which reports know a screen, whichever tab it is open in. */
export function getRouterScreenName(segments: readonly string[]): string {
  const path = `/${segments.filter((segment) => !segment.startsWith('(')).join('/')}`
  if (EPISODE.test(path)) return 'DramaEpisode'
  if (DRAMA.test(path)) return 'DramaDetail'
  if (Object.hasOwn(SCREENS, path)) return SCREENS[path] ?? ''
  if (/^\/course(\/|$)/.test(path)) return 'CourseOverview'
  return segments.at(-1) ?? ''
}

export const getRouterRoutePath = (segments: readonly string[]): string =>
  segments
    .map((segment) => segment.replace(/[()]/g, ''))
    .filter((segment) => segment !== '')
    .join(' > ')

/** What a report of a screen says about the way to it. */
export function buildNavigationScreenProperties({
  routePath,
  previousRouteName,
  routeParams,
}: {
  routePath: string
  previousRouteName?: string
  routeParams: RawRouteParams
}): Record<string, string | boolean> {
  const text = (name: string) => {
    const value = routeParams[name]
    return typeof value === 'string' && value !== '' ? value : undefined
  }
  const sourceCourseId = text('sourceCourseId')
  const domainType = text('sourceCourseItemDomainType')
  const properties = {
    route_path: routePath,
    previous_screen: previousRouteName,
    source_course_id: sourceCourseId,
    source_course_item_id: text('sourceCourseItemId'),
    source_course_item_domain_type: domainType,
    scene_id: domainType === 'scene' ? text('sceneId') : undefined,
    drama_id: text('dramaId'),
    episode_id: text('episodeId'),
    segment_id: text('segmentId'),
    is_from_course: sourceCourseId !== undefined,
  }
  return Object.fromEntries(
    Object.entries(properties).filter((entry): entry is [string, string | boolean] => entry[1] !== undefined),
  )
}

/** A navigator's state, as far as its names go; what a route holds may lie deeper. */
type NavigationState = { index?: unknown; routes?: readonly { name: string; state?: NavigationState }[] }

const activeRouteOf = (state: NavigationState | undefined) =>
  typeof state?.index === 'number' ? state.routes?.[state.index] : undefined

/** The deepest route on screen. */
export function getActiveRouteName(state: NavigationState | undefined): string {
  const route = activeRouteOf(state)
  if (!route) return 'Unknown'
  return route.state ? getActiveRouteName(route.state) : route.name
}

/** The routes on screen, from the root down. */
export function getRoutePathName(state: NavigationState | undefined, trail: readonly string[] = []): string {
  const route = activeRouteOf(state)
  if (!route) return trail.join(' > ')
  return getRoutePathName(route.state, [...trail, route.name])
}
