import type { AuthRouteParams } from '@/navigation/authRouteParams'
import type { storyPaths } from '@/navigation/screenPaths'
import type { QAScenarioRequest, QAScenarioTarget } from './types'

type Params = Record<string, unknown>

export const courseParams = (screen: keyof typeof storyPaths, params: Params): AuthRouteParams => ({
  screen: 'Course',
  params: { screen, params },
})

export const courseTarget = (screen: keyof typeof storyPaths, params: Params): QAScenarioTarget => ({
  name: 'Auth',
  params: courseParams(screen, params),
})

export const withTarget = (request: QAScenarioRequest, target: QAScenarioTarget): QAScenarioRequest => ({
  ...request,
  scenario: { ...request.scenario, target },
})

/** Without the fields that have no value. Null is a value. */
export const given = <T extends object>(fields: T) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Partial<T>

const courseScreenOf = (target: QAScenarioTarget) =>
  target.name === 'Auth' && target.params?.screen === 'Course' ? target.params.params : undefined

/** The link's course choices hold for the overview and the roadmap only. */
export function applyCourseTargetOverrides(request: QAScenarioRequest): QAScenarioRequest {
  const inner = courseScreenOf(request.scenario.target)
  if (!request.overrides || !inner) return request
  const { categoryId, talkingStyle, autoStartCourseId, autoStartCourseItemId, courseId } = request.overrides
  const merge = (screen: 'CourseOverview' | 'CourseRoadmap', fields: Params) =>
    withTarget(request, courseTarget(screen, { ...inner.params, ...given(fields) }))

  if (inner.screen === 'CourseOverview')
    return merge(inner.screen, { categoryId, talkingStyle, autoStartCourseId, autoStartCourseItemId })
  if (inner.screen === 'CourseRoadmap' && courseId)
    return merge(inner.screen, { courseId, talkingStyle, autoStartCourseItemId })
  return request
}

/** Whether the screen is drawn on its own rather than inside the tabs. */
export function opensInSandbox(
  { scenario, accessToken, refreshToken }: QAScenarioRequest,
  hasDebugSurface: boolean,
): boolean {
  const { target, requiresAuthenticatedSession } = scenario
  if (target.name !== 'Auth' || !target.params) return false
  // The tabs turn away whoever is signed out, and show the dramas in the overview's place.
  if (!requiresAuthenticatedSession || courseScreenOf(target)?.screen === 'CourseOverview') return true
  return hasDebugSurface && !accessToken && !refreshToken
}
