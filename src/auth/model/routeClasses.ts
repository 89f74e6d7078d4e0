import type { AuthRouteParams } from '@/navigation/authRouteParams'
import { isModalPath } from '@/navigation/isModalPath'

/** The last one covers the tab bar, but can be loaded again by itself. */
const MAIN_SCREENS = ['story', 'home', 'library', 'chat', 'explore', 'me', 'hangul-tracing-dev']
const QA_ROUTES = ['/qa-sandbox', '/hangul-tracing-dev']

/** The path as the router reports it, without the tab group and a closing slash. */
export function normalizePath(pathname: string): string {
  const path = pathname.replace(/^\/\(tabs\)/, '')
  return (path.length > 1 ? path.replace(/\/$/, '') : path) || '/'
}

/** A screen of the tab bar or one of its stacks. */
export function isMainRoute(pathname: string): boolean {
  return MAIN_SCREENS.includes(normalizePath(pathname).split('/')[1] ?? '')
}

/** Addresses that lead on by themselves: a modal's after a reload at once, a ringing phone's with the answer. */
export function isForwarding(pathname: string): boolean {
  const path = normalizePath(pathname)
  const screen = path.split('/')[1] ?? ''
  return isModalPath(path) || ['course', 'referral', 'callkit-dev', 'fake-incoming-call'].includes(screen)
}

export function isQaSandboxRoute(pathname: string): boolean {
  const path = normalizePath(pathname)
  return QA_ROUTES.includes(path) || path.startsWith('/qa/')
}

/** Whether a path lies in the tab in which a continuation opens. */
export function isInTabOf(target: AuthRouteParams, pathname: string): boolean {
  const tab = target.screen === 'DramaEpisode' ? (target.params.tab ?? 'story') : target.screen.toLowerCase()
  return normalizePath(pathname).split('/')[1] === (tab === 'course' ? 'story' : tab)
}

/** Whether the learner already stands on the episode that a continuation names. */
export function isOwnPath(target: AuthRouteParams, pathname: string): boolean {
  if (target.screen !== 'DramaEpisode') return false
  const { dramaId, episodeId, tab = 'story' } = target.params
  const drama = `/${tab}/drama/${encodeURIComponent(dramaId)}`
  const own = episodeId ? `${drama}/episode/${encodeURIComponent(episodeId)}` : drama
  return normalizePath(pathname) === own
}

/** Course screens and the library's parts are opened through the root of their tab, which forwards to them. */
export function isStillForwarding(target: AuthRouteParams, pathname: string): boolean {
  const path = normalizePath(pathname)
  if (target.screen === 'Library') return path === '/library'
  const isCourse = target.screen === 'Course' || target.screen === 'Story'
  return isCourse && path === '/story' && target.params?.screen !== 'CourseOverview'
}
