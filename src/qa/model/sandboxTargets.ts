/*
 * Translates a scenario's nested target into one screen name and its address, for drawing that
 * screen without the tabs around it. The outer name picks the tab and the inner one is looked up
 * among that tab's paths. An inner name that is not found falls back to the tab's main screen or
 * the course overview; only a target without a screen name gives null.
 */
import { isRecord } from '@/core/isRecord'
import type { RoutePath } from '@/navigation/buildHref'
import { libraryPaths, libraryTabPath, mePaths, pathOf, storyPaths } from '@/navigation/screenPaths'

/** A screen by its name, and the address that it has in its tab. */
export type QASandboxTarget = { name: string; pathname: RoutePath }

/**
 * Without this entry a target that names `DramaDetail` falls back to the course overview.
 */
const { DramaDetail: _drama, ...coursePaths } = storyPaths

const isNestedScreenParams = (value: unknown): value is { screen: string; params?: unknown } =>
  isRecord(value) && typeof value.screen === 'string'

function named(params: unknown, paths: Readonly<Record<string, RoutePath>>): QASandboxTarget | undefined {
  if (!isNestedScreenParams(params)) return undefined
  const pathname = pathOf(paths, params.screen)
  return pathname && { name: params.screen, pathname }
}

const getCourseTarget = (params: unknown): QASandboxTarget =>
  named(params, coursePaths) ?? { name: 'CourseOverview', pathname: storyPaths.CourseOverview }

const getMeTarget = (params: unknown): QASandboxTarget =>
  named(params, mePaths) ?? { name: 'ReviewMain', pathname: mePaths.ReviewMain }

function getLibraryTarget(params: unknown): QASandboxTarget {
  // Parameters without a screen name are taken as the library's own: `{ initialTab: 'cardlesson'
  // }` opens the alphabet tab just as the nested form does.
  const { screen, params: own } = isNestedScreenParams(params) ? params : { screen: 'LibraryMain', params }
  if (screen === 'CourseOverview') return { name: screen, pathname: libraryPaths.CourseOverview }
  if (screen !== 'LibraryMain') return getCourseTarget(params)
  return { name: screen, pathname: libraryTabPath(isRecord(own) ? own.initialTab : undefined) }
}

export function getQASandboxTarget(target: unknown): QASandboxTarget | null {
  if (!isNestedScreenParams(target)) return null
  switch (target.screen) {
    case 'Me':
      return getMeTarget(target.params)
    case 'Library':
      return getLibraryTarget(target.params)
    case 'Explore':
      return { name: 'Explore', pathname: '/(tabs)/explore' }
    case 'Chat':
      return { name: 'Chat', pathname: '/(tabs)/chat' }
    case 'Course':
    case 'Story':
      return getCourseTarget(target.params)
    default:
      return getCourseTarget(undefined)
  }
}
