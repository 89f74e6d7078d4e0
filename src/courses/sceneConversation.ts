import type { LessonWithProgress } from '@/core/records/lesson'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'

type Id = string | null | undefined

type SceneConversationInput = Pick<
  VideoSimulationParams,
  | 'videoId'
  | 'sourceCourseId'
  | 'sourceCourseItemId'
  | 'sourceCourseItemTitle'
  | 'sceneId'
  | 'talkingStyle'
  | 'sourceTab'
  | 'sourceScreen'
> & { sceneSegmentRange: { start: number; end: number }; preloadedLessonData: LessonWithProgress }

/** The flash cards that travel through a scene's teaching and conversation. */
export const buildPreLessonData = (lesson: LessonWithProgress) => ({
  lessonId: lesson.id,
  lessonNumber: lesson.lesson_number || 1,
  preloadedLessonData: lesson,
})

export const buildSceneConversationContinuationSimulationParams = ({
  sceneSegmentRange,
  preloadedLessonData,
  ...scene
}: SceneConversationInput): VideoSimulationParams => ({
  ...scene,
  source: 'course',
  sourceCourseItemDomainType: 'scene',
  segmentRange: sceneSegmentRange,
  newSegmentStart: sceneSegmentRange.start,
  sessionEntryKind: 'scene_conversation',
  preLessonData: buildPreLessonData(preloadedLessonData),
})

export const buildSceneConversationContinuationBootPreloadOptions = (params: VideoSimulationParams) => ({
  videoId: params.videoId,
  sceneId: params.sceneId ?? null,
  courseItemId: params.sourceCourseItemId ?? params.sceneId ?? null,
  sourceCourseId: params.sourceCourseId ?? null,
  sourceCourseItemDomainType: params.sourceCourseItemDomainType ?? null,
  segmentRange: params.segmentRange,
  teachingSourceRange: null,
  sessionEntryKind: 'scene_conversation' as const,
  useTeachingSegments: false,
})

/** Also turns the parameters of a scene's teaching into those of its conversation. */
export const buildSceneConversationContinuationNavigationParams = (
  { teachingSourceRange: _teaching, ...params }: VideoSimulationParams,
  bootData?: VideoSimulationParams['preloadedSimulationBootData'] | null,
): VideoSimulationParams => ({
  ...params,
  sourceCourseItemId: params.sourceCourseItemId ?? params.sceneId,
  sessionEntryKind: 'scene_conversation',
  useTeachingSegments: false,
  showTeachingStartScreen: false,
  ...(bootData && { preloadedSimulationBootData: bootData, suppressReadyLoader: true }),
})

/** What routes carry as a scene's `sourceCourseItemId`. */
export const resolveEpisodeSceneCompatibilityCourseItemId = (scene: {
  sceneId?: Id
  sourceCourseItemId?: Id
}): string | undefined => scene.sourceCourseItemId?.trim() || scene.sceneId?.trim() || undefined

/** What names a scene in logs and events. */
export const resolveEpisodeSceneTrackingItemId = (scene: {
  sceneId?: Id
  sourceCourseItemId?: Id
  videoId?: string
}): string | undefined => scene.sceneId?.trim() || scene.sourceCourseItemId?.trim() || scene.videoId
