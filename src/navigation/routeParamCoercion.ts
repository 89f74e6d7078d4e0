/*
 * Declares for each screen which parameters it reads from its address, with what reader and what
 * default. Each `coercer` call works twice: while the module loads it records the screen's field
 * names in `addressFields`, and it returns the function that later yields either the payload's
 * parameters or the fields read. `readsFromAddress` answers from that record, so both sides follow
 * one table. The exported parameter types are derived from the coercers and change with them.
 */
import type { LessonWithProgress } from '@/core/records/lesson'
import {
  getPayloadRouteParams,
  type RawParam,
  type RawRouteParams,
  readBooleanParam,
  readNumberParam,
  readRoutePayload,
  readStringParam,
} from './routeParamReaders'
import type { ScreenName } from './screenPaths'

/**
 * Turns the texts of an address into a screen's parameters. A payload comes first and is handed over as
 * it was registered; fields that can't be written as text exist only there.
 */
type Reader<T> = (value: RawParam) => T
/**
 * The key is both the name in the address and the name in the result.
 */
type Fields = Record<string, Reader<unknown>>
type Read<F extends Fields> = { [Name in keyof F]: ReturnType<F[Name]> }
/** Fields without a default may be missing. */
type Params<F extends Fields> = {
  /**
   * Splits the fields by what their reader can return. `numberOr(1)` never gives undefined, so
   * `lessonNumber` is required; `text` may, so `sceneId` goes to the optional half below. Null
   * isn't undefined: a field with `textOr(null)` is required.
   */
  [Name in keyof F as undefined extends ReturnType<F[Name]> ? never : Name]: ReturnType<F[Name]>
} & {
  [Name in keyof F as undefined extends ReturnType<F[Name]> ? Name : never]?: ReturnType<F[Name]>
}

const text = readStringParam
const number = readNumberParam
const flag = readBooleanParam
/**
 * `??` replaces only null and undefined; an empty text that was read stays empty.
 */
const textOr =
  <D extends string | null>(missing: D): Reader<string | D> =>
  (value) =>
    readStringParam(value) ?? missing
/**
 * A 0 that was read is kept. With the default 1, 'abc' gives 1 but an empty text gives 0.
 */
const numberOr =
  (missing: number): Reader<number> =>
  (value) =>
    readNumberParam(value) ?? missing
/**
 * For fields that no address text can express. It ignores the text and calls `make` at each read,
 * so two screens never share one array.
 */
const always =
  <T>(make: () => T): Reader<T> =>
  () =>
    make()
/**
 * Matches exactly, case included. An unlisted text gives undefined, the same as a missing one, so
 * a stale or mistyped address can't bring a screen a value outside its type.
 */
const oneOf =
  <const T extends string>(...allowed: T[]): Reader<T | undefined> =>
  (value) => {
    const read = readStringParam(value)
    return allowed.find((one) => one === read)
  }

const talkingStyle = oneOf('casual', 'polite', 'honorifics')
const sourceScreen = oneOf('CourseOverview', 'CourseRoadmap')

/**
 * The screen name is needed to find the parameters in a payload that wraps them in `{ screen,
 * params }`. Undefined means that there are none, and the address counts.
 */
const fromPayload = (raw: RawRouteParams, screenName: string) =>
  getPayloadRouteParams(readRoutePayload(raw.payloadId), screenName)

/**
 * Each declared field gets a key, even when its value is undefined; address parameters outside the
 * table are dropped.
 */
function readFields<F extends Fields>(raw: RawRouteParams, fields: F): Read<F> {
  return Object.fromEntries(Object.entries(fields).map(([name, read]) => [name, read(raw[name])])) as Read<F>
}

/** What each screen reads from its address. */
const addressFields = new Map<string, ReadonlySet<string>>()

/** Whether the screen would find all these parameters in its address; otherwise they need a payload. */
export function readsFromAddress(screenName: string | undefined, names: readonly string[]): boolean {
  // A screen without a table counts as reading everything. For LessonMain, 'difficulty' alone
  // gives true, but one more unknown name gives false for the whole set.
  const fields = addressFields.get(screenName ?? '')
  return fields === undefined || names.every((name) => fields.has(name))
}

/** `Extra` are the fields that only a payload can carry. */
const coercer =
  <Extra extends object = object>() =>
  <F extends Fields>(screenName: ScreenName, fields: F) => {
    // Keyed by screen name, so a second coercer for the same screen overwrites the first entry.
    // CourseOverview has two; both must keep the same field names, or the answer would depend on
    // their order. `payloadId` is added because every coercer reads it.
    addressFields.set(screenName, new Set([...Object.keys(fields), 'payloadId']))
    return (raw: RawRouteParams): Params<F> & Partial<Extra> => {
      const payload = fromPayload(raw, screenName)
      // All or nothing: a payload isn't merged with the address, and neither readers nor defaults
      // run on it. The cast hides this, so whoever registers a payload must supply the required
      // fields.
      return (payload === undefined ? readFields(raw, fields) : payload) as Params<F> & Partial<Extra>
    }
  }

const courseOverviewFields = {
  courseId: text,
  returnTo: oneOf('VideoSimulationList'),
  categoryId: textOr(null),
  talkingStyle,
  autoStartCourseItemId: text,
  autoStartCourseId: text,
}

/**
 * The empty first call sets `Extra`. TypeScript can't infer the field types in a call that names
 * another type argument, hence the two steps.
 */
export const coerceCourseOverviewParams = coercer()('CourseOverview', courseOverviewFields)
/**
 * The override must follow the spread to win. Here a missing course id becomes an empty text, so
 * the field is a plain string.
 */
export const coerceLibraryCourseOverviewParams = coercer()('CourseOverview', {
  ...courseOverviewFields,
  courseId: textOr(''),
})

export const coerceCourseItemLauncherParams = coercer()('CourseItemLauncher', {
  courseId: textOr(''),
  courseItemId: textOr(''),
  categoryId: textOr(null),
})

export const coerceCourseRoadmapParams = coercer()('CourseRoadmap', {
  courseId: textOr(''),
  returnTo: oneOf('VideoSimulationList'),
  autoStartCourseItemId: text,
  talkingStyle,
})

export const coerceLessonMainParams = coercer()('LessonMain', { difficulty: text })

/**
 * Data that the opener has already loaded. It has no reader below, so a screen opened by its
 * address alone must do without it.
 */
interface PreloadedLessonParams {
  preloadedLessonData: LessonWithProgress
  /** Picture source or voice key → what the opener has loaded already. */
  preloadedImageUrls: Record<string, unknown>
  preloadedAudioUrls: Record<string, unknown>
}

interface OnboardingExit {
  /** Where onboarding goes on when the learner quits. */
  onboardingExitTarget: Record<string, unknown>
}

/**
 * The type argument lists what only a payload brings; the table lists what survives in an address.
 * A field moved between them changes what `readsFromAddress` says and so when a payload is needed.
 */
export const coerceLessonContentParams = coercer<
  PreloadedLessonParams &
    OnboardingExit & { returnLibraryTab: string; qaPronunciationMockResult: Record<string, unknown> }
>()('LessonContent', {
  lessonId: textOr(''),
  lessonNumber: numberOr(1),
  currentProblemIndex: number,
  sourceCourseId: text,
  sourceCourseItemDomainType: oneOf('scene'),
  sourceCourseItemId: text,
  sourceCourseItemTitle: text,
  sceneId: text,
  returnTo: oneOf(
    'VideoSimulationList',
    'HomeLearningPath',
    'HomeRoadmap',
    'StoryHome',
    'StoryDramaDetail',
    'CourseOverview',
    'CourseRoadmap',
  ),
  returnDramaId: text,
  source: oneOf('lesson_screen', 'course'),
  talkingStyle: text,
  allowExitSurveyOnOnboarding: flag,
  hideCloseButtonOnOnboarding: flag,
  disableHardwareBackOnOnboarding: flag,
})

export const coerceVideoSimulationSubcategoryParams = coercer()('VideoSimulationSubcategoryDetail', {
  subcategoryId: textOr(null),
  subcategoryName: textOr(''),
  categoryId: textOr(null),
  standaloneOnly: flag,
})

interface SegmentRange {
  start: number
  end: number
}

/**
 * Only `videoId` has a default. The other fields stay undefined when missing, so the screen can
 * tell an absent flag from a false one.
 */
export const coerceVideoSimulationParams = coercer<
  OnboardingExit & {
    segmentRange: SegmentRange
    teachingSourceRange: SegmentRange
    sessionEntryKind: 'default' | 'teaching_prelesson' | 'scene_conversation'
    preLessonData: { lessonId: string; lessonNumber: number } & Partial<PreloadedLessonParams>
    preloadedSimulationBootData: Record<string, unknown>
  }
>()('VideoSimulation', {
  videoId: textOr(''),
  source: oneOf('course', 'list'),
  sourceTab: oneOf('course', 'library'),
  sourceCourseId: text,
  sourceCourseItemId: text,
  episodeConversationId: text,
  sourceCourseItemDomainType: text,
  sourceCourseItemTitle: text,
  sceneId: text,
  talkingStyle: text,
  sourceScreen,
  hideCloseButtonOnAnonymousOnboarding: flag,
  allowExitSurveyOnOnboarding: flag,
  useTeachingSegments: flag,
  newSegmentStart: number,
  suppressReadyLoader: flag,
  showTeachingStartScreen: flag,
  skipSceneIntro: flag,
  initialSegmentIndex: number,
  forceConversationRestart: flag,
})

export type VideoSimulationParams = ReturnType<typeof coerceVideoSimulationParams>

/**
 * Reads the flat fields only; `coerceTeachingCompletionParams` adds the nested `simulationParams`.
 * Use that one in screens.
 */
const coerceTeachingCompletionTexts = coercer<{
  simulationParams: VideoSimulationParams
  teachingSourceRange: SegmentRange
  selectedTeachingIndexes: number[]
}>()('TeachingCompletion', {
  courseId: textOr(''),
  videoId: textOr(''),
  characterName: text,
  sceneTitle: text,
  talkingStyle: text,
  sourceScreen,
  sourceCourseItemId: text,
  episodeConversationId: text,
  sceneId: textOr(''),
})

export function coerceTeachingCompletionParams(raw: RawRouteParams) {
  const params = coerceTeachingCompletionTexts(raw)
  // A payload is returned as it is, the same object. Only an address lacks the nested object and
  // needs it built.
  if (fromPayload(raw, 'TeachingCompletion') !== undefined) return params
  const { videoId, sceneId } = params
  // The simulation's fields are read from the same address, so shared ones such as `talkingStyle`
  // carry over. The two ids come last to win: a missing `sceneId` is an empty text in both places,
  // where the simulation's own reader would leave it undefined.
  return { ...params, simulationParams: { ...coerceVideoSimulationParams(raw), videoId, sceneId } }
}

/**
 * `history` is a list of records and comes only by payload; from an address the screen gets an
 * empty one.
 */
export const coerceSimulationResultParams = coercer()('SimulationResult', {
  history: always((): Record<string, unknown>[] => []),
  videoId: textOr(''),
  videoUrl: textOr(''),
  separatedAudioUrl: text,
  courseId: textOr(''),
  courseTitle: text,
  isCourseCompleted: flag,
  itemType: textOr(''),
  itemId: textOr(''),
  itemTitle: textOr(''),
  sourceCourseItemTitle: text,
  sceneId: text,
  characterName: text,
  talkingStyle: text,
})

/** The completion screen knows what else a payload may bring it. */
export const coerceCourseItemCompletionParams = coercer<Record<string, unknown>>()('CourseItemCompletion', {
  courseId: text,
  courseTitle: text,
  isCourseCompleted: flag,
  itemType: textOr(''),
  itemId: textOr(''),
  itemTitle: textOr(''),
  sceneId: text,
  returnTo: oneOf('StoryDramaDetail', 'HomeLearningPath', 'HomeRoadmap'),
  returnDramaId: text,
  source: oneOf('lesson_screen', 'course'),
  talkingStyle: text,
  hasMistakes: flag,
  debugForceStreakShare: flag,
})

export const coerceSimulationCompleteParams = coercer<
  PreloadedLessonParams &
    OnboardingExit & {
      /** The scene that the cards belong to, when it isn't the finished one. */
      lessonScene: { sceneId: string; title?: string }
    }
>()('SimulationComplete', {
  courseId: textOr(''),
  videoId: textOr(''),
  characterName: text,
  sceneTitle: text,
  talkingStyle: text,
  sourceScreen,
  sourceCourseItemId: text,
  episodeConversationId: text,
  sceneId: textOr(''),
  completedSegments: number,
  totalSegments: number,
  lessonId: textOr(''),
  lessonNumber: numberOr(1),
  sourceTab: oneOf('course', 'library'),
  sourceCourseId: text,
  sourceCourseItemDomainType: text,
  sourceCourseItemTitle: text,
  hideCloseButtonOnAnonymousOnboarding: flag,
  allowExitSurveyOnOnboarding: flag,
})

export const coerceScreenTypeItemsParams = coercer()('ScreenTypeItems', {
  screenType: textOr(''),
  name: textOr(''),
})

/**
 * The three names are empty texts when missing and `tags` is an empty list, so they can be used
 * without a check; all the rest may be undefined.
 */
export const coerceTutorDetailParams = coercer()('TutorDetail', {
  characterKey: textOr(''),
  koreanName: textOr(''),
  romanName: textOr(''),
  age: text,
  description: text,
  descriptionKey: text,
  quote: text,
  tags: always((): string[] => []),
  backgroundColor: text,
  isLocked: flag,
  level: text,
  lessonCount: number,
  rating: number,
  isSelected: flag,
})

/**
 * Where to go on afterwards is a record and needs a payload; without one the screen gets no
 * `continueTo`.
 */
export const coerceStreakShareParams = coercer<{ continueTo: Record<string, unknown> }>()('StreakShare', {
  optimisticCurrentStreak: number,
})

export const coerceExploreParams = coercer()('Explore', { videoId: text, showFreeTutoringModal: flag })

/**
 * Derived types: to change one, change its field table or `Extra` above.
 */
export type CourseOverviewParams = ReturnType<typeof coerceCourseOverviewParams>
export type LessonMainParams = ReturnType<typeof coerceLessonMainParams>
export type LessonContentParams = ReturnType<typeof coerceLessonContentParams>
export type VideoSimulationSubcategoryParams = ReturnType<typeof coerceVideoSimulationSubcategoryParams>
export type TeachingCompletionParams = ReturnType<typeof coerceTeachingCompletionParams>
export type SimulationResultParams = ReturnType<typeof coerceSimulationResultParams>
export type CourseItemCompletionParams = ReturnType<typeof coerceCourseItemCompletionParams>
export type SimulationCompleteParams = ReturnType<typeof coerceSimulationCompleteParams>
export type TutorDetailParams = ReturnType<typeof coerceTutorDetailParams>
export type StreakShareParams = ReturnType<typeof coerceStreakShareParams>
export type ExploreParams = ReturnType<typeof coerceExploreParams>
