import { isRecord } from '@/core/isRecord'
import { LoggerService } from '@/core/loggerService'
import { SupabaseService } from '@/core/supabaseService'
import { withTimeLimit } from '@/core/withTimeLimit'
import type { CourseStackTarget } from '@/navigation/authRouteParams'
import type { OnboardingContinuation } from '../onboardingTypes'

/**
 * Older releases named a scene in a stored continuation by the course item it was made from. Today its
 * own id serves as both.
 */
type Pair = { sceneId?: string; courseItemId?: string }

const LOOKUP_MS = 3000
const known = new Map<string, string | null>()

const filled = (value: unknown) => (typeof value === 'string' ? value.trim() || undefined : undefined)

async function findScene(column: 'id' | 'source_course_item_id', value: string | undefined) {
  if (!value) return null
  const query = SupabaseService.getClient()
    .from('scenes')
    .select('id, source_course_item_id')
    .eq(column, value)
    .maybeSingle()
  const { data, error } = await withTimeLimit(query, LOOKUP_MS)
  if (error) throw error
  return data ? String(data.id) : null
}

/** The scene that a pair stands for, or null when it needs no change. */
async function findChangedScene({ sceneId, courseItemId }: Pair): Promise<string | null> {
  if (!courseItemId) return null
  const key = `${sceneId ?? ''}|${courseItemId}`
  let scene = known.get(key)
  if (scene === undefined) {
    try {
      scene = (await findScene('id', sceneId)) ?? (await findScene('source_course_item_id', courseItemId))
      known.set(key, scene)
    } catch (error) {
      LoggerService.warn(
        'OnboardingSessionService',
        'Failed to normalize legacy scene identity in onboarding session',
        { sceneId, courseItemId, error },
      )
      return null
    }
  }
  return scene && (scene !== sceneId || scene !== courseItemId) ? scene : null
}

async function migrateScreen(target: CourseStackTarget): Promise<CourseStackTarget> {
  const params = target.params ?? {}
  const namesScene =
    target.screen === 'SimulationComplete' ||
    target.screen === 'TeachingCompletion' ||
    (target.screen === 'VideoSimulation' && params.sourceCourseItemDomainType === 'scene')
  if (!namesScene) return target

  const scene = await findChangedScene({
    sceneId: filled(params.sceneId),
    courseItemId: filled(params.sourceCourseItemId),
  })
  if (!scene) return target
  const identity = { sceneId: scene, sourceCourseItemId: scene }
  const simulation =
    target.screen === 'TeachingCompletion' && isRecord(params.simulationParams)
      ? { simulationParams: { ...params.simulationParams, ...identity } }
      : {}
  return { ...target, params: { ...params, ...identity, ...simulation } }
}

/** The same continuation when nothing had to change. */
export async function migrateSceneIdentity(
  continuation: OnboardingContinuation | null,
): Promise<OnboardingContinuation | null> {
  if (continuation?.type === 'auth_route' && continuation.params.screen === 'Course') {
    const before = continuation.params.params
    const after = before && (await migrateScreen(before))
    return after === before ? continuation : { ...continuation, params: { screen: 'Course', params: after } }
  }
  if (continuation?.type === 'course_item') {
    const { params } = continuation
    const update = params.deferredProgressUpdate
    // A skip leads to the scene after the finished one, which its update names.
    if (filled(update?.sceneId) && (filled(update?.courseItemId) ?? update?.sceneId) === update?.sceneId)
      return continuation
    const scene = await findChangedScene({
      sceneId: filled(update?.sceneId),
      courseItemId: filled(update?.courseItemId) ?? filled(params.courseItemId),
    })
    if (!scene) return continuation
    const deferred = update && { ...update, sceneId: scene, courseItemId: scene }
    return {
      ...continuation,
      params: { ...params, courseItemId: scene, deferredProgressUpdate: deferred },
    }
  }
  return continuation
}
