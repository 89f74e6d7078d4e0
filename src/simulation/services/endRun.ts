import { LoggerService } from '@/core/loggerService'
import { withTimeLimit } from '@/core/withTimeLimit'
import { CourseService } from '@/courses/courseService'
import {
  buildEpisodeScenePlaybackBundles,
  resolveNextEpisodeScenePlaybackBundle,
} from '@/courses/episodeScenePlayback'
import { EpisodeSceneReadService } from '@/courses/episodeSceneReadService'
import {
  buildSimulationCardLesson,
  serializeLessonWithProgressForNavigation,
} from '@/courses/simulationCardLesson'
import type { StreakData } from '@/learner/streakTypes'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { resetTo } from '@/navigation/resetTo'
import { StreakCelebrationService } from '@/streaks/streakCelebrationService'
import {
  getWayOutAtEnd,
  leadsToNextScene,
  type SummaryCards,
  type Visit,
  type WayOut,
  withCelebration,
} from '../model/waysOut'

/** All that happens between the last frame and the next screen shares this time. */
export const EXIT_LIMIT_MS = 2000

async function loadNextSceneCards({ params }: Visit): Promise<SummaryCards | null> {
  const { sourceCourseId = '', sourceCourseItemId = '' } = params
  const [course, shadowData] = await Promise.all([
    CourseService.getCourseWithItems(sourceCourseId),
    EpisodeSceneReadService.getEpisodeSceneShadowData(sourceCourseId),
  ])
  const { bundles } = buildEpisodeScenePlaybackBundles({ items: course?.items ?? [], shadowData })
  const next = resolveNextEpisodeScenePlaybackBundle(bundles, sourceCourseItemId)
  const lesson = next && (await buildSimulationCardLesson(next.sceneItem))
  if (!next || !lesson) return null
  return {
    lessonId: lesson.id,
    lessonNumber: lesson.lesson_number ?? 1,
    preloadedLessonData: serializeLessonWithProgressForNavigation(lesson),
    lessonScene: { sceneId: next.scene.id, title: next.sceneItem.title },
  }
}

function findNextSceneCards(visit: Visit): Promise<SummaryCards | null> | null {
  if (!leadsToNextScene(visit)) return null
  return withTimeLimit(loadNextSceneCards(visit), EXIT_LIMIT_MS).catch((error: unknown) => {
    LoggerService.warn('SimulationCompleteAfterConversation', 'Failed to resolve next scene', { error })
    return null
  })
}

/** Says where a run leads that is over; what it has achieved is stored by then. Never fails. */
export async function endRun(
  userId: string | undefined,
  visit: Visit,
  canGoBack: boolean,
  streakBefore: StreakData | null,
): Promise<WayOut> {
  const deadline = Date.now() + EXIT_LIMIT_MS
  const way = getWayOutAtEnd(visit, canGoBack, await findNextSceneCards(visit))
  if (!userId || way.step !== 'replace' || way.screen !== 'SimulationComplete') return way

  const limitMs = Math.max(0, deadline - Date.now())
  const decision = await StreakCelebrationService.decideAfterCompletion({
    userId,
    before: streakBefore,
    limitMs,
  })
  return decision.shouldShow ? withCelebration(way, decision.optimisticCurrentStreak) : way
}

export function takeWayOut(navigation: LegacyNavigation, way: WayOut): void {
  if (way.step === 'back') navigation.goBack()
  else if (way.step === 'replace') navigation.replace(way.screen, way.params)
  else navigation.dispatch(resetTo(way.screen, way.params))
}
