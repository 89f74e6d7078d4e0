import type { DramaEpisodeHrefInput } from './dramaEpisodeHrefInput'

type Params = Record<string, unknown>

/** A screen of the course stack, such as "LessonContent" or "VideoSimulation", with its parameters. */
export type CourseStackTarget = { screen: string; params?: Params }

/** A place in the main app: where a learner is taken after signing in or when content is resumed. */
export type AuthRouteParams =
  | { screen: 'Course' | 'Story'; params?: CourseStackTarget }
  | { screen: 'DramaEpisode'; params: DramaEpisodeHrefInput }
  | { screen: 'Me'; params?: Params }
  | { screen: 'Library'; params?: Params }
  | { screen: 'Explore'; params?: Params }
  | { screen: 'Chat'; params?: Params }
