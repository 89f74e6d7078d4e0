import { LoggerService } from '@/core/loggerService'
import type { CourseItem, CourseWithItems } from '@/core/records/course'
import { withTimeLimit } from '@/core/withTimeLimit'
import { ContentProgressService } from './contentProgressService'
import { CourseProgressService } from './courseProgressService'
import {
  buildEpisodeScenePlaybackBundles,
  resolveEpisodeScenePlaybackBundle,
  toEpisodeSceneConversationRuntimeOverride,
  toEpisodeScenePlaybackTriple,
} from './episodeScenePlayback'
import { EpisodeSceneReadService } from './episodeSceneReadService'
import type {
  CourseProgress,
  EpisodeSceneConversationRuntimeOverride,
  EpisodeScenePlaybackBundle,
  EpisodeScenePlaybackIssue,
  EpisodeScenePlaybackTriple,
  EpisodeSceneShadowData,
} from './types'

const CATEGORY = 'useEpisodeSceneLessonResumeFlow'
/** After this the progress that the screen shows decides. */
const PROGRESS_LIMIT_MS = 2500

/** A pressed item's course, and the learner's progress in it. */
export type ResumeContext = { course: CourseWithItems; progress: CourseProgress | null }

export type EpisodeScenePlaybackResolution = {
  triple: EpisodeScenePlaybackTriple | null
  source: 'shadow'
  fallbackReason: 'shadow_data_unavailable' | 'shadow_issues' | 'shadow_bundle_missing' | null
  shadowIssues: EpisodeScenePlaybackIssue[]
  shadowBundle: EpisodeScenePlaybackBundle | null
}

export type ResumeTripleResolution = {
  triple: EpisodeScenePlaybackTriple | null
  conversationRuntimeOverride: EpisodeSceneConversationRuntimeOverride | null
  shadowBundle: EpisodeScenePlaybackBundle | null
}

/** The sections of one scene. What is wrong with other scenes of the episode doesn't touch it. */
export function resolveEpisodeScenePlaybackFromShadow({
  courseItems,
  sourceItemId,
  shadowData,
}: {
  courseItems: CourseItem[] | null | undefined
  sourceItemId: string
  shadowData: EpisodeSceneShadowData | null | undefined
}): EpisodeScenePlaybackResolution {
  const none = { triple: null, source: 'shadow' as const, shadowIssues: [], shadowBundle: null }
  if (!shadowData) return { ...none, fallbackReason: 'shadow_data_unavailable' }
  const { bundles, issues } = buildEpisodeScenePlaybackBundles({ items: courseItems ?? [], shadowData })
  const shadowBundle = resolveEpisodeScenePlaybackBundle(bundles, sourceItemId)
  if (shadowBundle)
    return { ...none, triple: toEpisodeScenePlaybackTriple(shadowBundle), fallbackReason: null, shadowBundle }
  return issues.length > 0
    ? { ...none, fallbackReason: 'shadow_issues', shadowIssues: issues }
    : { ...none, fallbackReason: 'shadow_bundle_missing' }
}

/** Never fails: without a triple the scene is faulty, or its episode could not be read. */
export async function resolveTripleForResumeItem({
  ctx: { course },
  item,
}: {
  ctx: ResumeContext
  item: CourseItem
}): Promise<ResumeTripleResolution> {
  const place = { courseId: course.id, sourceItemId: item.sceneId ?? item.id }
  const read = () => EpisodeSceneReadService.getEpisodeSceneShadowData(course.id)
  const shadowData = await read()
    .catch((error: unknown) => {
      const message = 'Failed cached episode scene shadow read; retrying with a fresh load'
      LoggerService.warn(CATEGORY, message, { ...place, error })
      return read()
    })
    .catch(() => null)
  const { triple, shadowBundle, fallbackReason } = resolveEpisodeScenePlaybackFromShadow({
    courseItems: course.items,
    sourceItemId: place.sourceItemId,
    shadowData,
  })
  if (!triple)
    LoggerService.warn(CATEGORY, 'Scene triple could not be resolved', { ...place, fallbackReason })
  return {
    triple,
    shadowBundle,
    conversationRuntimeOverride: shadowBundle && toEpisodeSceneConversationRuntimeOverride(shadowBundle),
  }
}

/**
 * The course's progress with the scene's row as it stands now, steps that wait on the device included: what a
 * screen holds may be from before the section that has just been left. Never fails.
 */
export async function resolveLatestSceneProgress({
  item,
  progress,
  userId,
}: {
  item: CourseItem
  progress: CourseProgress | null | undefined
  userId: string
}): Promise<CourseProgress | null> {
  const { courseId, itemId, sceneId } = item
  try {
    const scene = { contentType: 'simulation_card', contentId: itemId, sceneId } as const
    const read = ContentProgressService.getProgress(userId, scene)
    const row = await withTimeLimit(read, PROGRESS_LIMIT_MS)
    const others = progress?.itemProgress.filter((entry) => entry.itemId !== sceneId) ?? []
    return {
      ...(progress ?? { id: '', userId, courseId, status: row ? 'in_progress' : 'not_started' }),
      itemProgress: row ? [...others, CourseProgressService.toCourseItemProgress(row)] : others,
    }
  } catch (error) {
    LoggerService.warn(CATEGORY, 'Failed to refresh course progress before resume decision', {
      courseId,
      error,
    })
    return progress ?? null
  }
}
