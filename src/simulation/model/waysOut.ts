/*
 * Works out which screen follows a simulation run and returns it as plain data, a `WayOut`; the
 * navigating itself is left to the caller. A finished run goes through `getWayOutAtEnd`, which
 * weighs the entry kind, the cards, the scene and the course in that order, and its answer can
 * then pass through `withCelebration`. A run that is quit goes through `getWayOutOnLeave`, which
 * needs the parameters alone. The small builders between them turn a `Visit` into route parameters
 * and share `sceneOf`, `countSegments` and `onboardingFlags`, so the next screens are told the
 * same things about the scene.
 */
import { TALKING_STYLES } from '@/core/records/course'
import type { SimulationMetadata } from '@/courses/simulationRecords'
import { normalizeSegmentRange } from '@/courses/simulationTransform'
import type {
  SimulationCompleteParams,
  SimulationResultParams,
  TeachingCompletionParams,
  VideoSimulationParams,
} from '@/navigation/routeParamCoercion'
import { resolveSimulationSessionEntryKind } from '../sessionEntry'
import type { SimulationHistoryEntry } from './historyEntry'
import { calculateCompletedSegments, getSegmentRangeInfo, isTeachingLikeScope } from './progressIdentity'

/** What the ways out need to know of a run. */
export type RunReport = {
  metadata: SimulationMetadata | null
  history: SimulationHistoryEntry[]
  videoUrl: string
  separatedAudioUrl: string | null
  currentSegmentIndex: number
  /**
   * An empty list is read as a skipped teaching, both by `countTaughtSegments` and by
   * `afterTeaching`.
   */
  selectedTeachingIndexes: readonly number[]
}

/** A run with the parameters that opened it; their `sceneId` is the one that the boot has found. */
export type Visit = { params: VideoSimulationParams; run: RunReport }
/**
 * Counting needs just this much, so a caller can count without a history or any media address.
 */
export type CountedVisit = Pick<Visit, 'params'> & {
  run: Pick<RunReport, 'metadata' | 'currentSegmentIndex'>
}

/** Nothing is ever put on top of a run that is over. */
export type WayOut =
  | { step: 'back' }
  | {
      step: 'reset'
      screen: 'VideoSimulationList' | 'CourseOverview' | 'Library' | 'EnhancedOnboarding'
      params?: object
    }
  | { step: 'replace'; screen: 'CourseRoadmap' | 'CourseItemCompletion' | 'StreakShare'; params: object }
  | { step: 'replace'; screen: 'VideoSimulation'; params: VideoSimulationParams }
  | { step: 'replace'; screen: 'SimulationResult'; params: SimulationResultParams }
  | { step: 'replace'; screen: 'TeachingCompletion'; params: TeachingCompletionParams }
  | { step: 'replace'; screen: 'SimulationComplete'; params: SimulationCompleteParams }

/** The flash cards that a summary leads to. */
export type SummaryCards = Pick<
  SimulationCompleteParams,
  'lessonId' | 'lessonNumber' | 'preloadedLessonData' | 'lessonScene'
>

/**
 * Without a range the total is 0, so a caller that divides by it has to allow for that.
 */
export function countSegments({ params, run }: CountedVisit) {
  const range = getSegmentRangeInfo(params, run.metadata)
  return {
    completedSegments: calculateCompletedSegments(run.currentSegmentIndex, range),
    totalSegments: range?.rangeLength ?? 0,
  }
}

/** A teaching that was asked for and not found is played as the conversation. */
export const isTeachingRun = ({ params, run }: CountedVisit): boolean =>
  resolveSimulationSessionEntryKind(params) === 'teaching_prelesson' &&
  Boolean(params.teachingSourceRange) &&
  isTeachingLikeScope(run.metadata)

/**
 * How much a finished teaching counts. Where expressions were taught, that is the stretch of the conversation that
 * they prepare for; a teaching that was skipped counts its own segments.
 */
export function countTaughtSegments(visit: Visit): number {
  // Both ends belong to the range, hence the + 1: a normalized range from 4 to 6 with one
  // expression taught counts 6 - 4 + 1 = 3. If nothing was taught, or the range is unusable, the
  // run's own total is taken.
  const range = normalizeSegmentRange(visit.params.teachingSourceRange)
  const hasTaught = visit.run.selectedTeachingIndexes.length > 0
  return hasTaught && range ? range.end - range.start + 1 : countSegments(visit).totalSegments
}

/**
 * An empty course id fails this test too, so a run marked as `course` without an id is handled as
 * one outside a course.
 */
const isInCourse = (params: VideoSimulationParams) =>
  params.source === 'course' && Boolean(params.sourceCourseId)

/** A scene's conversation that was played by itself leads on to the cards of the scene after it. */
export const leadsToNextScene = ({ params }: Visit): boolean =>
  resolveSimulationSessionEntryKind(params) === 'default' &&
  isInCourse(params) &&
  params.sourceCourseItemDomainType === 'scene' &&
  Boolean(params.sceneId && params.sourceCourseItemId)

/**
 * Each key is spread in only when its value is set, so an unset flag leaves no key at all in the
 * new parameters, not even one holding `false` or `undefined`.
 */
const onboardingFlags = (params: VideoSimulationParams) => ({
  ...(params.hideCloseButtonOnAnonymousOnboarding === true && { hideCloseButtonOnAnonymousOnboarding: true }),
  ...(params.allowExitSurveyOnOnboarding === true && { allowExitSurveyOnOnboarding: true }),
  ...(params.onboardingExitTarget && { onboardingExitTarget: params.onboardingExitTarget }),
})

/**
 * Missing ids become empty strings, while the title uses `||`, so that an empty item title also
 * gives way to the title in the metadata.
 */
const sceneOf = ({ params, run }: Visit) => ({
  courseId: params.sourceCourseId ?? '',
  videoId: params.videoId,
  characterName: run.metadata?.characterName,
  sceneTitle: params.sourceCourseItemTitle || run.metadata?.title,
  talkingStyle: params.talkingStyle,
  sourceScreen: params.sourceScreen,
  sourceCourseItemId: params.sourceCourseItemId,
  sceneId: params.sceneId ?? '',
})

/**
 * Any item type other than `scene` is dropped to `undefined`.
 */
const toSummary = (visit: Visit, cards: SummaryCards): WayOut => ({
  step: 'replace',
  screen: 'SimulationComplete',
  params: {
    ...sceneOf(visit),
    ...countSegments(visit),
    ...cards,
    ...onboardingFlags(visit.params),
    sourceTab: visit.params.sourceTab,
    sourceCourseId: visit.params.sourceCourseId,
    sourceCourseItemTitle: visit.params.sourceCourseItemTitle,
    sourceCourseItemDomainType: visit.params.sourceCourseItemDomainType === 'scene' ? 'scene' : undefined,
  },
})

/**
 * The title is looked for in the course item first, then in the metadata, and ends in a fixed word
 * so that it is not left empty. The id falls back to the video's in the same way.
 */
const toItemCompletion = ({ params, run }: Visit): WayOut => ({
  step: 'replace',
  screen: 'CourseItemCompletion',
  params: {
    courseId: params.sourceCourseId,
    isCourseCompleted: false,
    itemType: 'simulation_card',
    itemId: params.sourceCourseItemId || params.videoId,
    itemTitle: params.sourceCourseItemTitle || run.metadata?.title || 'Simulation',
    sceneId: params.sceneId,
    talkingStyle: params.talkingStyle,
  },
})

/**
 * The history travels whole, because the result screen draws its grade from it and redirects home
 * when it is empty. `itemTitle` is the simulation's own title here; the course item's title goes
 * beside it, and the result screen prefers that one when it moves on.
 */
const toResult = ({ params, run }: Visit): WayOut => ({
  step: 'replace',
  screen: 'SimulationResult',
  params: {
    history: run.history,
    videoId: params.videoId,
    videoUrl: run.videoUrl,
    separatedAudioUrl: run.separatedAudioUrl ?? undefined,
    courseId: params.sourceCourseId ?? '',
    isCourseCompleted: false,
    itemType: 'simulation',
    itemId: params.sourceCourseItemId || params.videoId,
    itemTitle: run.metadata?.title || 'Simulation',
    sourceCourseItemTitle: params.sourceCourseItemTitle,
    sceneId: params.sceneId,
    talkingStyle: params.talkingStyle,
    characterName: run.metadata?.characterName,
  },
})

/** The conversation that a teaching prepares for, as its cards name it. */
function getConversationParams(params: VideoSimulationParams): VideoSimulationParams | null {
  // A conversation can be built only from a single lesson of type `segment` that has a simulation
  // id and a numeric end. Otherwise the answer is null and `getWayOutAtEnd` takes the summary
  // instead. The end is tested by type, so an end of 0 still passes.
  const lesson = params.preLessonData?.preloadedLessonData?.data
  if (!lesson || Array.isArray(lesson) || lesson.lessonType !== 'segment') return null
  if (!lesson.simulationId || typeof lesson.segmentEnd !== 'number') return null
  // A lesson with an end of 5 and no start gives the range 0 to 5, and `newSegmentStart` is 0 as
  // well.
  const start = lesson.segmentStart ?? 0
  // The pre-lesson data goes along because `getWayOutAtEnd` looks for it again when the
  // conversation itself is over; without it that run could not reach its summary by way of the
  // cards.
  return {
    videoId: lesson.simulationId,
    source: 'course',
    sourceTab: params.sourceTab,
    sourceScreen: params.sourceScreen,
    sourceCourseId: params.sourceCourseId,
    sourceCourseItemId: params.sourceCourseItemId,
    sourceCourseItemTitle: params.sourceCourseItemTitle,
    sourceCourseItemDomainType: 'scene',
    sceneId: params.sceneId,
    talkingStyle: params.talkingStyle,
    ...onboardingFlags(params),
    segmentRange: { start, end: lesson.segmentEnd },
    newSegmentStart: start,
    sessionEntryKind: 'scene_conversation',
    preLessonData: params.preLessonData,
  }
}

/**
 * With nothing taught there is nothing to hear again, so the conversation opens directly.
 * Otherwise the completion screen comes first and carries `simulationParams`, with which it opens
 * the conversation later.
 */
function afterTeaching(visit: Visit, simulationParams: VideoSimulationParams): WayOut {
  const selectedTeachingIndexes = [...visit.run.selectedTeachingIndexes]
  if (selectedTeachingIndexes.length === 0) {
    // These are spread last, so they win over the same keys in `simulationParams`.
    const opening = { showTeachingStartScreen: false, skipSceneIntro: false, suppressReadyLoader: true }
    return { step: 'replace', screen: 'VideoSimulation', params: { ...simulationParams, ...opening } }
  }
  const { teachingSourceRange } = visit.params
  return {
    step: 'replace',
    screen: 'TeachingCompletion',
    params: { ...sceneOf(visit), teachingSourceRange, selectedTeachingIndexes, simulationParams },
  }
}

/**
 * The fallback serves a run that has no screen beneath it to return to.
 */
const backOr = (canGoBack: boolean, otherwise: WayOut): WayOut => (canGoBack ? { step: 'back' } : otherwise)
const TO_LIST: WayOut = { step: 'reset', screen: 'VideoSimulationList' }

/** Where a run that has reached its end leads. `nextCards` belong to a run that `leadsToNextScene`. */
export function getWayOutAtEnd(visit: Visit, canGoBack: boolean, nextCards?: SummaryCards | null): WayOut {
  const { params } = visit
  // A run of the `default` kind gets no cards here, even if its parameters hold pre-lesson data.
  const cards = resolveSimulationSessionEntryKind(params) !== 'default' && params.preLessonData
  if (cards && params.sceneId) {
    // A teaching leads to its conversation. A run that is no teaching, or a teaching whose lesson
    // yields no conversation, falls through to the summary.
    const conversation = isTeachingRun(visit) && getConversationParams(params)
    if (conversation) return afterTeaching(visit, conversation)
    const { lessonId, lessonNumber, preloadedLessonData } = cards
    return toSummary(visit, { lessonId, lessonNumber, preloadedLessonData })
  }
  // From here on the run has no cards or no scene id, and outside a course there is no item to
  // complete either.
  if (!isInCourse(params)) return backOr(canGoBack, TO_LIST)
  if (!cards && params.sourceCourseItemDomainType !== 'scene') return toResult(visit)
  // `nextCards` are taken as given, so the caller must ask `leadsToNextScene` first. Null and
  // undefined both end at the item completion.
  return nextCards ? toSummary(visit, nextCards) : toItemCompletion(visit)
}

/** The day's celebration stands before a summary, and before nothing else. */
export function withCelebration(way: WayOut, optimisticCurrentStreak: number | undefined): WayOut {
  // Any other way is handed back untouched. The summary's parameters are nested whole under one
  // key, so the celebration holds what it takes to open the summary after it.
  if (way.step !== 'replace' || way.screen !== 'SimulationComplete') return way
  const params = { simulationCompleteParams: way.params, optimisticCurrentStreak }
  return { step: 'replace', screen: 'StreakShare', params }
}

/** Where a learner who quits is taken: to the place that opened the run. */
export function getWayOutOnLeave(params: VideoSimulationParams, canGoBack: boolean): WayOut {
  const { onboardingExitTarget, sourceCourseId: courseId, sourceTab } = params
  // The onboarding target comes before all else, even when going back is possible.
  if (onboardingExitTarget)
    return { step: 'reset', screen: 'EnhancedOnboarding', params: onboardingExitTarget }
  if (!courseId || !params.sourceCourseItemId) return backOr(canGoBack, TO_LIST)

  // A style that is not in `TALKING_STYLES` is left out of the course parameters instead of being
  // passed on.
  const talkingStyle = TALKING_STYLES.find((style) => style === params.talkingStyle)
  const course = { courseId, ...(talkingStyle && { talkingStyle }) }
  if (params.sourceScreen === 'CourseRoadmap') {
    return backOr(canGoBack, { step: 'replace', screen: 'CourseRoadmap', params: course })
  }
  const isScene = params.sourceCourseItemDomainType === 'scene'
  // The library is chosen for the `library` tab, or for a scene that names no tab. A scene with
  // some other tab, or an ordinary item without one, gets the course overview.
  const overview: WayOut =
    sourceTab === 'library' || (!sourceTab && isScene)
      ? {
          step: 'reset',
          screen: 'Library',
          params: { screen: 'LibraryMain', params: { initialTab: 'roleplaying' } },
        }
      : { step: 'reset', screen: 'CourseOverview', params: course }
  // A scene resets even when there is a screen to go back to; other items use the overview only
  // when there is none.
  return isScene ? overview : backOr(canGoBack, overview)
}
