/** Screens by the names that stack-style screens use for them, and where each tab shows them. */
export const storyPaths = {
  CourseOverview: '/(tabs)/story',
  CourseItemLauncher: '/(tabs)/story/launcher',
  CourseRoadmap: '/(tabs)/story/roadmap',
  LessonMain: '/(tabs)/story/lesson',
  LessonContent: '/(tabs)/story/lesson-content',
  VideoSimulationList: '/(tabs)/story/video-simulation-list',
  VideoSimulationSubcategoryDetail: '/(tabs)/story/video-simulation-subcategory',
  VideoSimulation: '/(tabs)/story/video-simulation',
  TeachingCompletion: '/(tabs)/story/teaching-completion',
  SimulationResult: '/(tabs)/story/simulation-result',
  CourseItemCompletion: '/(tabs)/story/course-item-completion',
  DramaDetail: '/(tabs)/story/drama/[dramaId]',
  SimulationComplete: '/(tabs)/story/simulation-complete',
  ScreenTypeList: '/(tabs)/story/screen-types',
  ScreenTypeItems: '/(tabs)/story/screen-type-items',
  TutorDetail: '/(tabs)/story/tutor-detail',
  NpcReactionDev: '/(tabs)/story/npc-reaction-dev',
  StreakDetailScreen: '/(tabs)/story/streak-detail',
  StreakShare: '/(tabs)/story/streak-share',
} as const

export const libraryPaths = {
  LibraryMain: '/(tabs)/library/tabs/voca',
  CourseOverview: '/(tabs)/library/course',
  CourseRoadmap: '/(tabs)/library/roadmap',
  LessonMain: '/(tabs)/library/lesson',
  LessonContent: '/(tabs)/library/lesson-content',
  VideoSimulationList: '/(tabs)/library/video-simulation-list',
  VideoSimulationSubcategoryDetail: '/(tabs)/library/video-simulation-subcategory',
  VideoSimulation: '/(tabs)/library/video-simulation',
  TeachingCompletion: '/(tabs)/library/teaching-completion',
  SimulationResult: '/(tabs)/library/simulation-result',
  CourseItemCompletion: '/(tabs)/library/course-item-completion',
  SimulationComplete: '/(tabs)/library/simulation-complete',
  StreakShare: '/(tabs)/library/streak-share',
} as const

export const mePaths = {
  ReviewMain: '/(tabs)/me',
  ReviewSession: '/(tabs)/me/review-session',
  StreakDetailScreen: '/(tabs)/me/streak-detail',
  StreakShare: '/(tabs)/me/streak-share',
  ProfileMain: '/(tabs)/me/profile',
  MuxVideoDev: '/(tabs)/me/mux-video-dev',
  SplashPreview: '/(tabs)/me/splash-preview',
} as const

export const rootPaths = {
  Auth: '/',
  EnhancedOnboarding: '/onboarding',
  SignupGate: '/signup-gate',
  QASandbox: '/qa-sandbox',
  Explore: '/(tabs)/explore',
  Library: '/(tabs)/library/tabs/voca',
  Me: '/(tabs)/me',
  Course: '/(tabs)/story',
  Story: '/(tabs)/story',
} as const

/** What `navigation.navigate` and its kin take. */
export type ScreenName =
  keyof typeof storyPaths | keyof typeof libraryPaths | keyof typeof mePaths | keyof typeof rootPaths

/** Every screen by its address. Of two names for one address, that of the stack holds. */
export const namesByPath: Readonly<Record<string, ScreenName>> = Object.fromEntries(
  [rootPaths, mePaths, libraryPaths, storyPaths].flatMap((paths) =>
    Object.entries(paths).map(([name, path]) => [path, name as ScreenName]),
  ),
)

/** The name of a screen that stands alone in its tab's stack, by its file there. */
export const legacyNames: Readonly<Record<string, ScreenName>> = Object.fromEntries(
  [mePaths, libraryPaths, storyPaths].flatMap((paths) =>
    Object.entries(paths).flatMap(([name, path]) => {
      const [, , file = 'index', ...deeper] = path.slice(1).split('/')
      return deeper.length > 0 ? [] : [[file, name as ScreenName]]
    }),
  ),
)

/** A name that comes from outside may be any text, "constructor" included. */
export function pathOf<Path>(paths: Readonly<Record<string, Path>>, name: string): Path | undefined {
  return Object.hasOwn(paths, name) ? paths[name] : undefined
}

/** Library sub-tabs by the names that screens use for them. */
export function libraryTabPath(initialTab: unknown) {
  switch (initialTab) {
    case 'cardlesson':
      return '/(tabs)/library/tabs/alphabet'
    case 'roleplaying':
      return '/(tabs)/library/tabs/roleplay'
    case 'clip':
      return '/(tabs)/library/tabs/clip'
    default:
      return '/(tabs)/library/tabs/voca'
  }
}
