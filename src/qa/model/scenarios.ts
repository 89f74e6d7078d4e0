/*
 * Holds the catalogue of start states that a QA link can name, and finds them by id. Each entry
 * says what session it needs, whether the old one is cleared first, and which screen opens. Shared
 * presets give the session fields and are spread before an entry's own, so that the entry can
 * override them. The list is built once, when the module loads, and then indexed by id; targets
 * are therefore shared between requests and should be copied, as `withTarget` does, rather than
 * changed.
 */
import { newOnboardingSession } from '@/learner/newOnboardingSession'
import {
  buildCharacterOrderingTarget,
  buildFlashCardDevAuthParams,
  buildPronunciationCardTarget,
} from './cardFixtures'
import { courseTarget } from './targets'
import type { QAScenario } from './types'

/** The seeded story that a scenario names when the backend offers no suitable scene. */
const COURSE = 'do-min-life-1'
/**
 * The same text as `COURSE` but used for another field: this one is sent as `videoId`, that one as
 * `courseId`.
 */
const SIMULATION = 'do-min-life-1'
/**
 * Fills both `sourceCourseItemId` and `sceneId` of the completed simulation, which name the same
 * item there.
 */
const SCENE = 'do-min-life-1-knock'

/**
 * The preset beneath the other two. `dev.hangul-tracing` sets `resetSessionBeforeStart` back to
 * false after spreading it; placed before the spread, that line would have no effect.
 */
const signedOut = { requiresAuthenticatedSession: false, resetSessionBeforeStart: true }
/**
 * Cards that bring their own data, so no session is asked for. That also makes `opensInSandbox`
 * true for them with or without the debug surface. `as const` keeps the persona a literal; as a
 * plain string it would not fit `QAPersona`.
 */
const localCards = { ...signedOut, persona: 'learner' } as const
/**
 * Keeps the reset from `signedOut`, so a session already there is not carried over unless an entry
 * says otherwise, as the library alphabet and streak share entries do. `review.session` replaces
 * only the persona.
 */
const learner = { ...localCards, requiresAuthenticatedSession: true }
/**
 * Marks a video simulation as a teaching lesson. One entry spreads it into the screen's own
 * parameters, the other into `simulationParams`, which the completion screen carries along.
 */
const teaching = { sessionEntryKind: 'teaching_prelesson', useTeachingSegments: true }

/**
 * The ids are what links spell out, so renaming one breaks the links that use it. Values named as
 * placeholders hold until something replaces them: `course.roadmap-simulation?course_id=c` opens
 * course `c`, through `applyCourseTargetOverrides`. The three pronunciation entries differ only in
 * the result they pass: none, a score of 100 marked correct, and 42 marked incorrect.
 * `anonymousBootstrap` is created here once, not anew for each start.
 */
const scenarios: QAScenario[] = [
  {
    id: 'smoke.login',
    description: 'Cold start into the login shell',
    ...signedOut,
    target: { name: 'Auth' },
  },
  {
    id: 'onboarding.full',
    description: 'Anonymous user enters the full onboarding flow',
    ...signedOut,
    persona: 'anonymous-new',
    anonymousBootstrap: newOnboardingSession(),
    target: { name: 'EnhancedOnboarding', params: { phase: 'pre_course', startStep: 1 } },
  },
  {
    id: 'onboarding.fresh',
    description: 'Fresh signed-out user starts onboarding from the login landing page',
    ...signedOut,
    target: { name: 'Auth' },
  },
  {
    id: 'dev.hangul-tracing',
    description: 'Open the Hangul tracing development surface directly',
    ...signedOut,
    resetSessionBeforeStart: false,
    target: { name: 'Auth' },
    directHref: '/hangul-tracing-dev?source=library',
  },
  {
    id: 'dev.library-alphabet',
    description: 'Open the Library alphabet tab in the QA sandbox',
    ...learner,
    resetSessionBeforeStart: false,
    target: {
      name: 'Auth',
      params: { screen: 'Library', params: { screen: 'LibraryMain', params: { initialTab: 'cardlesson' } } },
    },
  },
  {
    id: 'review.session',
    description: 'Authenticated review-ready user lands in review session',
    ...learner,
    persona: 'review-ready',
    target: {
      name: 'Auth',
      params: { screen: 'Me', params: { screen: 'ReviewSession', hideTabBar: true, initial: false } },
    },
  },
  {
    id: 'course.overview',
    description:
      'Authenticated user lands on CourseOverview with optional category, character, and auto-start overrides',
    ...learner,
    target: courseTarget('CourseOverview', {}),
  },
  {
    id: 'course.lesson-content',
    description: 'Authenticated user lands directly in lesson content',
    ...learner,
    target: courseTarget('LessonContent', {
      lessonId: 'lesson-cafe',
      lessonNumber: 1,
      talkingStyle: 'polite',
    }),
  },
  {
    id: 'course.flash-card-dev',
    description: 'QA harness opens local flash-card renderer fixtures directly',
    ...localCards,
    target: { name: 'Auth', params: buildFlashCardDevAuthParams() },
  },
  {
    id: 'course.character-ordering-8',
    description: 'QA harness opens an 8-character ordering flash card directly',
    ...localCards,
    target: buildCharacterOrderingTarget(),
  },
  {
    id: 'course.pronunciation-card',
    description: 'QA harness opens the scene flash-card pronunciation assessment screen directly',
    ...localCards,
    target: buildPronunciationCardTarget(),
  },
  {
    id: 'course.pronunciation-card-correct',
    description: 'QA harness opens the scene flash-card pronunciation screen with a correct result state',
    ...localCards,
    target: buildPronunciationCardTarget({ score: 100, isCorrect: true }),
  },
  {
    id: 'course.pronunciation-card-incorrect',
    description: 'QA harness opens the scene flash-card pronunciation screen with an incorrect result state',
    ...localCards,
    target: buildPronunciationCardTarget({ score: 42, isCorrect: false }),
  },
  {
    id: 'course.roadmap-simulation',
    description: 'Authenticated user lands on a course roadmap and auto-starts a simulation entry',
    ...learner,
    target: courseTarget('CourseRoadmap', { courseId: 'placeholder-course-id' }),
  },
  {
    id: 'course.video-simulation',
    description: 'Authenticated user lands directly in a video simulation',
    ...learner,
    target: courseTarget('VideoSimulation', { videoId: SIMULATION, source: 'list' }),
  },
  {
    id: 'course.teaching-session-entry',
    description: 'Authenticated user lands directly in a teaching prelesson start gate',
    ...learner,
    target: courseTarget('VideoSimulation', {
      ...teaching,
      videoId: 'teaching-session-entry-placeholder',
      source: 'course',
      sourceCourseId: 'teaching-course-placeholder',
      sourceCourseItemId: 'teaching-course-item-placeholder',
      sceneId: 'teaching-course-item-placeholder',
      sourceCourseItemDomainType: 'scene',
      teachingSourceRange: { start: 0, end: 0 },
      showTeachingStartScreen: true,
    }),
  },
  {
    id: 'course.teaching-complete',
    description: 'Authenticated user lands on teaching completion and continues into simulation intro',
    ...learner,
    target: courseTarget('TeachingCompletion', {
      courseId: COURSE,
      videoId: SIMULATION,
      characterName: 'Jaewon',
      sceneTitle: 'Hotel Check-in Procedures',
      talkingStyle: 'polite',
      sourceCourseItemId: 'hotel-check-in-procedures-pre-lesson',
      sceneId: 'hotel-check-in-procedures-pre-lesson',
      simulationParams: {
        ...teaching,
        videoId: SIMULATION,
        source: 'list',
        sceneId: 'hotel-check-in-procedures-pre-lesson',
        segmentRange: { start: 0, end: 1 },
        teachingSourceRange: { start: 0, end: 1 },
        newSegmentStart: 0,
        talkingStyle: 'polite',
      },
    }),
  },
  {
    id: 'course.simulation-complete',
    description: 'Authenticated user lands on simulation complete screen',
    ...learner,
    target: courseTarget('SimulationComplete', {
      courseId: COURSE,
      videoId: SIMULATION,
      lessonId: 'lesson-cafe',
      lessonNumber: 1,
      characterName: 'Jaewon',
      sceneTitle: 'New Year Greetings',
      talkingStyle: 'polite',
      sourceCourseItemId: SCENE,
      sceneId: SCENE,
      completedSegments: 2,
      totalSegments: 5,
    }),
  },
  {
    id: 'home.streak-share',
    description: 'Authenticated user sees streak share and returns to Home',
    ...learner,
    requiresNonAnonymousSession: true,
    resetSessionBeforeStart: false,
    target: courseTarget('StreakShare', {
      optimisticCurrentStreak: 3,
      continueTo: { type: 'href', href: '/(tabs)/home' },
    }),
  },
]

/**
 * Ids have to be unique: of two entries with the same id the later one would silently win.
 */
export const QA_SCENARIOS: Readonly<Record<string, QAScenario>> = Object.fromEntries(
  scenarios.map((scenario) => [scenario.id, scenario]),
)

/**
 * The own-property check matters because ids come from links. A bare lookup of `constructor` would
 * find the function inherited from `Object.prototype` and pass it on as a scenario.
 */
export const getQAScenario = (id: string): QAScenario | null =>
  Object.hasOwn(QA_SCENARIOS, id) ? QA_SCENARIOS[id]! : null
