import { isLessonProgressCompleted } from '@/core/lessonSource'
import type { CourseItem } from '@/core/records/course'
import type { UserLessonProgress } from '@/core/records/lesson'
import {
  buildPreLessonData,
  buildSceneConversationContinuationNavigationParams,
  buildSceneConversationContinuationSimulationParams,
  resolveEpisodeSceneCompatibilityCourseItemId,
} from '@/courses/sceneConversation'
import {
  computeSceneResumeModalState,
  getSceneResumeModalSkipReason,
  readSceneSection,
  type SceneResumeModalState,
  type SceneSection,
} from '@/courses/sceneSections'
import { isSegmentLesson, type SegmentLesson } from '@/courses/segmentLesson'
import type {
  CourseItemProgress,
  CourseProgress,
  EpisodeScenePlaybackTriple,
  ScenePhasePlaybackScope,
  SimulationCardLesson,
} from '@/courses/types'
import type { LessonContentParams, VideoSimulationParams } from '@/navigation/routeParamCoercion'

/** The screen that an item is opened from; the ways out of the item lead back there. */
export type PressOrigin = Pick<VideoSimulationParams, 'sourceTab' | 'sourceScreen' | 'talkingStyle'> &
  Pick<LessonContentParams, 'returnTo'>

export type ItemPress = {
  item: CourseItem
  /** As the learner reads it. */
  title: string
  origin: PressOrigin
  /** What the learner chose in the resume sheet. Without it the scene's row decides. */
  section?: SceneSection
  /** The scene's sections, from a screen that can show the resume sheet. */
  triple?: EpisodeScenePlaybackTriple | null
  progress: CourseProgress | null
  /** Missing while nobody has looked; null for a scene without cards. */
  lesson?: SimulationCardLesson | null
  /** Where the conversation plays of a scene whose lesson names no video; missing while nobody has looked. */
  conversation?: ScenePhasePlaybackScope | null
}

export type Destination =
  | { screen: 'VideoSimulation'; params: VideoSimulationParams }
  | { screen: 'LessonContent'; params: LessonContentParams }

export type PressResult =
  | { open: Destination }
  | { ask: SceneResumeModalState }
  | { refuse: 'unknown_item_type' | 'scene_id_missing' | 'lesson_missing' }
/** What has to be read before the press can be decided. */
type PressNeed = { need: 'lesson' | 'conversation' }

type Entry = CourseItemProgress | undefined
type Range = ScenePhasePlaybackScope['segmentRange']

/** Where a press on a course item leads. */
export function decideItemPress(press: ItemPress): PressResult | PressNeed {
  const { item, triple, progress, lesson, conversation } = press
  if (item.itemType === 'simulation') return { open: openEpisodeConversation(press) }
  if (item.itemType !== 'simulation_card') return { refuse: 'unknown_item_type' }
  if (!item.sceneId?.trim()) return { refuse: 'scene_id_missing' }

  if (!press.section && triple && !getSceneResumeModalSkipReason(item, triple, progress)) {
    const state = computeSceneResumeModalState(progress, triple)
    if (state) return { ask: state }
  }
  if (lesson === undefined) return { need: 'lesson' }
  if (!lesson) return { refuse: 'lesson_missing' }

  const entry = progress?.itemProgress.find(
    ({ itemType, itemId }) => itemType === 'simulation_card' && itemId === item.sceneId,
  )
  if (press.section === 'flashcards') return { open: openFlashCards(press, lesson, entry) }
  if (!isSegmentLesson(lesson)) {
    if (conversation === undefined) return { need: 'conversation' }
    return {
      open: conversation
        ? openConversation(press, lesson, conversation, entry)
        : openFlashCards(press, lesson, entry),
    }
  }
  const isTaught = readSceneSection(entry, 'teaching').completed
  const section = press.section ?? (isTaught ? 'conversation' : 'teaching')
  return {
    open:
      section === 'teaching' && lesson.data.segmentPhase !== 'conversation'
        ? openTeaching(press, lesson, isTaught ? undefined : entry)
        : openConversation(press, lesson, scopeOf(lesson), entry),
  }
}

/** The segment that was under way when the learner left: `completedSegments` counts it too. */
export function globalSegmentResumeIndex({ start, end }: Range, completedSegments = 0): number {
  return start + Math.max(0, Math.min(completedSegments - 1, end - start))
}

const scopeOf = ({ data }: SegmentLesson): ScenePhasePlaybackScope => ({
  videoId: data.simulationId,
  segmentRange: { start: data.segmentStart ?? 0, end: data.segmentEnd },
})

const sceneOf = ({ item, title, origin }: ItemPress) => ({
  sourceCourseId: item.courseId,
  sourceCourseItemId: resolveEpisodeSceneCompatibilityCourseItemId({
    sceneId: item.sceneId,
    sourceCourseItemId: item.id,
  }),
  sourceCourseItemTitle: title,
  sceneId: item.sceneId,
  talkingStyle: origin.talkingStyle,
})

const wayBackOf = ({ origin: { sourceTab, sourceScreen } }: ItemPress) => ({ sourceTab, sourceScreen })

function openEpisodeConversation(press: ItemPress): Destination {
  const { item, title } = press
  const id = item.episodeConversationId?.trim() || item.id
  return {
    screen: 'VideoSimulation',
    params: {
      ...wayBackOf(press),
      videoId: item.itemId,
      source: 'course',
      sourceCourseId: item.courseId,
      sourceCourseItemId: id,
      episodeConversationId: id,
      sourceCourseItemDomainType: 'episode_conversation',
      ...(title && { sourceCourseItemTitle: title }),
      talkingStyle: press.origin.talkingStyle,
    },
  }
}

function openTeaching(press: ItemPress, lesson: SegmentLesson, left: Entry): Destination {
  const { videoId, segmentRange } = scopeOf(lesson)
  const { start } = segmentRange
  // A scene may teach more expressions than its conversation has segments; the row knows how many.
  const end = Math.max(segmentRange.end, start + (left?.metadata?.totalSegments ?? 0) - 1)
  return {
    screen: 'VideoSimulation',
    params: {
      ...sceneOf(press),
      ...wayBackOf(press),
      videoId,
      source: 'course',
      sourceCourseItemDomainType: 'scene',
      teachingSourceRange: segmentRange,
      initialSegmentIndex: globalSegmentResumeIndex({ start, end }, left?.metadata?.completedSegments),
      sessionEntryKind: 'teaching_prelesson',
      useTeachingSegments: true,
      showTeachingStartScreen: true,
      newSegmentStart: start,
      preLessonData: buildPreLessonData(lesson),
      ...(press.section && { suppressReadyLoader: true }),
    },
  }
}

function openConversation(
  press: ItemPress,
  lesson: SimulationCardLesson,
  { videoId, segmentRange }: ScenePhasePlaybackScope,
  entry: Entry,
): Destination {
  const { started, completed } = readSceneSection(entry, 'conversation')
  const reached = started && !completed ? entry?.metadata?.completedSegments : 0
  const params = buildSceneConversationContinuationSimulationParams({
    ...sceneOf(press),
    ...wayBackOf(press),
    videoId,
    sceneSegmentRange: segmentRange,
    preloadedLessonData: lesson,
  })
  return {
    screen: 'VideoSimulation',
    params: {
      ...buildSceneConversationContinuationNavigationParams(params),
      initialSegmentIndex: globalSegmentResumeIndex(segmentRange, reached),
    },
  }
}

function toLessonProgress({ item, progress }: ItemPress, entry: Entry): UserLessonProgress | undefined {
  if (!progress || !entry || entry.status === 'not_started') return undefined
  return {
    id: '',
    user_id: progress.userId,
    lesson_id: item.id,
    current_problem_index: entry.metadata?.problemIndex ?? 0,
    total_problems: entry.metadata?.totalProblems ?? 0,
    status: entry.status,
    completed_at: entry.completedAt,
    updated_at: entry.completedAt ?? '',
    ...entry.metadata,
  }
}

/** The same lesson that the scene's summary opens, so that cards go on in the deck they were begun in. */
function openFlashCards(press: ItemPress, lesson: SimulationCardLesson, entry: Entry): Destination {
  const { returnTo, sourceTab, sourceScreen } = press.origin
  const progress = toLessonProgress(press, entry)
  return {
    screen: 'LessonContent',
    params: {
      ...sceneOf(press),
      ...buildPreLessonData({ ...lesson, progress }),
      currentProblemIndex: isLessonProgressCompleted(progress) ? 0 : (progress?.current_problem_index ?? 0),
      sourceCourseItemDomainType: 'scene',
      returnTo,
      ...(sourceTab === 'library' &&
        sourceScreen !== 'CourseRoadmap' && { source: 'lesson_screen', returnLibraryTab: 'roleplaying' }),
    },
  }
}
