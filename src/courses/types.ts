import type { OutboxEntry } from '@/core/outboxQueue'
import type { CourseItem, CourseSurfaceType, CourseWithItems } from '@/core/records/course'
import type { CardLessonData, LessonWithProgress } from '@/core/records/lesson'
import type {
  ContentProgress,
  ContentProgressMetadata,
  ContentProgressStatus,
  ContentType,
} from '@/core/records/progress'
import type { ActiveDay } from '@/learner/activeDays'
import type { CompletedEpisode } from '@/learner/dramaEpisodeCompletion'
import type { CarriedReview } from '@/vocabulary/reviewSteps'

/** Names one piece of content. `sceneId` counts for a "simulation_card" only, which needs it. */
export type ContentProgressLookup = {
  contentType: ContentType
  contentId: string
  sceneId?: string | null
}

/** Progress key ("card:<lesson id>", "simulation_card:<scene id>" …) → row. */
export type ContentProgressMap = Map<string, ContentProgress>

export type CourseProgressSummary = {
  courseId: string
  status: ContentProgressStatus
  completedCount: number
  totalCount: number
  requiredCompletedCount: number
  requiredTotalCount: number
  itemProgress: ContentProgressMap
}

export type CourseItemProgress = {
  itemType: ContentType
  /** Scene id of a scene row, else the row's content id. */
  itemId: string
  status: ContentProgressStatus
  completedAt?: string | null
  metadata?: ContentProgressMetadata
}

export type CourseProgress = {
  id: string
  userId: string
  courseId: string
  status: ContentProgressStatus
  itemProgress: CourseItemProgress[]
}

export type CourseWithProgress = CourseWithItems & { progress: CourseProgress | null }

export type ItemProgressUpdateRequest = {
  userId: string
  courseId: string
  itemType: ContentType
  itemId: string
  status: ContentProgressStatus
  metadata?: ContentProgressMetadata
  sceneId?: string
}

export type ItemProgressUpdateResult = {
  progress: CourseProgress
  courseCompleted: boolean
  courseId: string
  courseTitle?: string
  /** The row as it stands after this write. */
  row: ContentProgress
}

export type CourseFilters = {
  categoryId?: string | null
  characterId?: string | null
  accessibleCharacterIds?: string[]
  difficulty?: string | null
  surfaceType?: CourseSurfaceType | null
}

/** Which characters the caller may use; without it nothing is hidden. */
export type CourseAccessOptions = { accessibleCharacterIds?: string[] }

/** The screen, item and course the learner is playing right now. */
export type CourseItemSession = {
  itemType: ContentType
  itemId: string
  courseId: string
  courseTitle?: string
  itemTitle: string
  screenName: 'LessonContent' | 'VideoSimulation'
  /** ISO text. */
  startedAt: string
}

export type EpisodeConversationShadow = {
  id: string
  /** Equals the course id. */
  episodeId: string
  sourceCourseItemId: string | null
  simulationId: string
}

export type SceneShadow = {
  id: string
  episodeId: string
  sourceCourseItemId: string | null
  displayOrder: number
  title: string | null
  titleI18n?: Record<string, string | null | undefined> | null
  introImageUrl: string | null
  introText: string | null
  introTextI18n: Record<string, string | null | undefined> | null
  outroImageUrl: string | null
  outroText: string | null
  outroTextI18n: Record<string, string | null | undefined> | null
  chatPreviewText: string | null
  chatPreviewTextI18n: Record<string, string | null | undefined> | null
  chatReleaseDelayMinutes: number
}

export type ScenePhaseShadow = {
  id: string
  sceneId: string
  phaseType: string
  displayOrder: number
  sourceCourseItemId: string | null
  sourceContentType: string
  sourceContentId: string
  segmentStart: number | null
  segmentEnd: number | null
  metadata: Record<string, unknown>
}

/** Conversation, scenes and scene phases of one episode, as stored. */
export type EpisodeSceneShadowData = {
  episodeConversation: EpisodeConversationShadow | null
  scenes: SceneShadow[]
  scenePhases: ScenePhaseShadow[]
}

/** One playable scene with the course items that play it. */
export type EpisodeScenePlaybackBundle = {
  scene: SceneShadow
  sceneItem: CourseItem
  teachingPhase: ScenePhaseShadow | null
  conversationPhase: ScenePhaseShadow
  episodeConversation: EpisodeConversationShadow
  episodeConversationItem: CourseItem
}

export type EpisodeScenePlaybackIssue = {
  code:
    | 'episode_conversation_missing'
    | 'episode_conversation_item_missing'
    | 'scene_item_missing'
    | 'conversation_phase_missing'
    | 'conversation_phase_duplicate'
    | 'conversation_phase_invalid_source'
    | 'teaching_phase_duplicate'
    | 'teaching_phase_invalid_source'
  message: string
  episodeId?: string
  courseItemId?: string
  sceneId?: string
}

export type EpisodeScenePlaybackBuildResult = {
  bundles: EpisodeScenePlaybackBundle[]
  issues: EpisodeScenePlaybackIssue[]
}

/** The three sections of a scene as course items. */
export type EpisodeScenePlaybackTriple = {
  teaching: CourseItem | null
  conversation: CourseItem
  flash: CourseItem
}

/** Where a scene's conversation plays on the episode's video. */
export type EpisodeSceneConversationRuntimeOverride = {
  videoId: string
  segmentRange: { start: number; end: number } | null
}

/** A scene's flash cards; their data may also name the range of the video that the scene covers. */
export type SimulationCardLesson = LessonWithProgress & {
  lesson_type: 'simulation_card'
  data: CardLessonData
}

/** Where one phase of a scene plays. */
export type ScenePhasePlaybackScope = { videoId: string; segmentRange: { start: number; end: number } }

/** A learner's rows, read before the account changes, to be carried into the next one. */
export type AnonymousLearningState = {
  sourceUserId: string
  progressRows: AnonymousProgressRow[]
  activeDays?: ActiveDay[]
  completedEpisodes?: CompletedEpisode[]
  reviews?: CarriedReview[]
  /** Steps that the rows may not hold yet, and those that stand for the practised letters. */
  waitingSteps: OutboxEntry[]
}

export type AnonymousProgressRow = {
  content_type: string
  content_id: string
  course_item_id: string | null
  scene_id: string | null
  episode_conversation_id: string | null
  status: string
  metadata: Record<string, unknown> | null
  placed_at?: string | null
  started_at: string | null
  completed_at: string | null
  created_at: string | null
  updated_at: string | null
}

/** Where a scene's cards belong in the video of its episode's conversation. */
export type SimulationInfo = {
  simulationId: string | null
  segmentStart: number | null
  /** Inclusive. */
  segmentEnd: number | null
  segmentPhase?: 'teaching' | 'conversation'
}

/** The scene that the conversation of an episode plays first. */
export type ScopedSceneItem = {
  sceneCourseItemId: string
  /** Both ends inclusive. */
  segmentRange: { start: number; end: number }
  sceneTitle: string | null
}
