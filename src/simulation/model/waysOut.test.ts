/*
 * Checks where a run leads at its end and when it is left early, and how its segments and
 * repetitions are counted. Each case is a visit: route params joined with a report of the run. The
 * param sets build on one another from `course` down to `teaching`, so a change to an early one
 * reaches the cases of those below it. Ways out are mostly compared by step and screen name alone,
 * and one test looks into the params.
 */
import type { LessonWithProgress } from '@/core/records/lesson'
import { transformSegmentsToMeta } from '@/courses/simulationTransform'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { getCarriedCount, getRepetitionCount } from './progressIdentity'
import {
  countSegments,
  countTaughtSegments,
  getWayOutAtEnd,
  getWayOutOnLeave,
  type RunReport,
  type Visit,
  type WayOut,
} from './waysOut'

type Params = Partial<VideoSimulationParams>

/**
 * All segments share the same second, since these cases turn on the number and kind of segments
 * and not on their times.
 */
const film = (count: number, kind?: string) =>
  transformSegmentsToMeta(Array.from({ length: count }, () => ({ startTime: 0, endTime: 1, kind })))
/**
 * By default an ordinary film of twelve segments that stands at its first, with nothing chosen.
 * Both spreads come last, so a field passed as undefined is really taken away.
 */
const visit = (params: Params, run: Partial<RunReport> = {}): Visit => ({
  params: { videoId: 'cafe', ...params },
  run: {
    metadata: film(12),
    history: [],
    videoUrl: 'film',
    separatedAudioUrl: 'sound',
    currentSegmentIndex: 0,
    selectedTeachingIndexes: [],
    ...run,
  },
})
/**
 * The cast lets a case give only the lesson fields it needs, so the compiler won't notice a
 * misspelt or missing one.
 */
const cards = (data: object) => ({
  lessonId: 'scene-2',
  lessonNumber: 1,
  preloadedLessonData: { data: { cards: [], ...data } } as unknown as LessonWithProgress,
})

const course: Params = { source: 'course', sourceCourseId: 'episode', sourceCourseItemId: 'item' }
const whole: Params = { ...course, sourceCourseItemDomainType: 'episode_conversation' }
const scene: Params = {
  ...course,
  sourceCourseItemDomainType: 'scene',
  sceneId: 'scene-2',
  sourceTab: 'course',
}
/**
 * Both ends count: 4 to 7 is four lines, the number that the counting tests expect.
 */
const preLessonData = cards({ lessonType: 'segment', simulationId: 'cafe', segmentStart: 4, segmentEnd: 7 })
const conversation: Params = { ...scene, sessionEntryKind: 'scene_conversation', preLessonData }
/**
 * Keeps the conversation's cards, from which the run after the teaching can be made. Its source
 * range covers the same lines, 4 to 7.
 */
const teaching: Params = {
  ...conversation,
  sessionEntryKind: 'teaching_prelesson',
  teachingSourceRange: { start: 4, end: 7 },
}
/**
 * Three expressions with the first and last chosen. Cases empty the choice to make a skipped
 * teaching.
 */
const taught = { metadata: film(3, 'teaching'), selectedTeachingIndexes: [0, 2] }
/**
 * Going back has no screen to name, so it is told apart first.
 */
const named = (way: WayOut) => (way.step === 'back' ? 'back' : `${way.step} ${way.screen}`)

// The params alone don't settle the end. The same `teaching` params lead to three different
// screens, depending on whether the film holds teaching segments and whether any were chosen.
test.each<[string, Visit, string]>([
  ['a free run', visit({ source: 'list' }), 'back'],
  ['a whole episode', visit(whole), 'replace SimulationResult'],
  ['a scene’s conversation', visit(conversation), 'replace SimulationComplete'],
  [
    'one that has lost its cards',
    visit({ ...conversation, preLessonData: undefined }),
    'replace CourseItemCompletion',
  ],
  [
    'one that has lost its scene',
    visit({ ...conversation, sceneId: undefined }),
    'replace CourseItemCompletion',
  ],
  ['a scene by itself with none after it', visit(scene), 'replace CourseItemCompletion'],
  ['a teaching', visit(teaching, taught), 'replace TeachingCompletion'],
  [
    'a skipped teaching',
    visit(teaching, { ...taught, selectedTeachingIndexes: [] }),
    'replace VideoSimulation',
  ],
  ['a teaching that was played as the conversation', visit(teaching), 'replace SimulationComplete'],
  [
    'a teaching whose cards name no conversation',
    visit({ ...teaching, preLessonData: cards({ lessonType: 'vocabulary_template' }) }, taught),
    'replace SimulationComplete',
  ],
])('the end of %s', (_, ended, expected) => {
  expect(named(getWayOutAtEnd(ended, true))).toBe(expected)
})

test('the conversation after a teaching plays the scene’s range, in the tab that opened it', () => {
  // The start index is given here only to show that it isn't handed on: the next run has to begin
  // at the start of its own range.
  const way = getWayOutAtEnd(
    visit({ ...teaching, initialSegmentIndex: 5 }, { metadata: taught.metadata }),
    true,
  )
  expect(way).toMatchObject({
    params: {
      segmentRange: { start: 4, end: 7 },
      sessionEntryKind: 'scene_conversation',
      sourceTab: 'course',
    },
  })
  expect(way).not.toHaveProperty('params.initialSegmentIndex')
  expect(way).not.toHaveProperty('params.teachingSourceRange')
})

test.each<[string, Params, string, string]>([
  ['a free run', {}, 'back', 'reset VideoSimulationList'],
  ['a scene of a roadmap', { ...scene, sourceScreen: 'CourseRoadmap' }, 'back', 'replace CourseRoadmap'],
  ['a scene of the story tab', scene, 'reset CourseOverview', 'reset CourseOverview'],
  ['a scene of the library', { ...scene, sourceTab: 'library' }, 'reset Library', 'reset Library'],
  ['a whole episode', whole, 'back', 'reset CourseOverview'],
  [
    'onboarding',
    { ...scene, onboardingExitTarget: { startStep: 3 } },
    'reset EnhancedOnboarding',
    'reset EnhancedOnboarding',
  ],
])('leaving %s, with and without a screen below', (_, params, below, alone) => {
  // Each case is asked twice, first with a screen below to go back to and then without one, in the
  // order of the two expected columns.
  const ways = [true, false].map((canGoBack) => named(getWayOutOnLeave(visit(params).params, canGoBack)))
  expect(ways).toEqual([below, alone])
})

test.each([
  [2, 0],
  [8, 1],
  [10, 3],
  [11, 4],
])('segment %i of an uncut film counts within the scene', (currentSegmentIndex, completedSegments) => {
  // The range runs past the film, whose last index is 11, so 8 to 11 makes four. Segment 8 counts
  // as 1 and segment 10 as 3, while segment 2 lies before the range and gives 0.
  const playing = visit({ ...conversation, segmentRange: { start: 8, end: 20 } }, { currentSegmentIndex })
  expect(countSegments(playing)).toEqual({ completedSegments, totalSegments: 4 })
})

test('a taught scene counts the lines that it prepares for, a skipped teaching its own', () => {
  // With a choice made, the four lines of the source range count; with none, the three segments of
  // the teaching's own film.
  const chosen = [taught, { ...taught, selectedTeachingIndexes: [] }].map((run) => visit(teaching, run))
  expect(chosen.map(countTaughtSegments)).toEqual([4, 3])
})

test.each<[string, Params, number]>([
  ['a free run', {}, 0],
  ['a scene', { ...conversation, newSegmentStart: 4 }, 0],
  ['the whole episode', whole, 3],
  ['a guided run before its new lines', { sessionEntryKind: 'scene_conversation', newSegmentStart: 4 }, 2],
])('how often the learner has met a line of %s', (_, params, count) => {
  // The film and the last argument are the same for every row, so the params alone make the
  // difference.
  expect(getRepetitionCount(visit(params).params, film(6), 2)).toBe(count)
})

// Fractions are cut off, 2.9 to 2, and the result stays between 0 and the four segments. A count
// stored with either teaching mark carries nothing over.
test.each([
  [{ completedSegments: 7.6 }, 4],
  [{ completedSegments: 2.9 }, 2],
  [{ completedSegments: -2 }, 0],
  [{ completedSegments: 3, teachingCompletedOnly: true }, 0],
  [{ completedSegments: 3, teachingInProgress: true }, 0],
])('a free run of four segments carries %j on as %i', (stored, count) => {
  expect(getCarriedCount(stored, 4)).toBe(count)
})
