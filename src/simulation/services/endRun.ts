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
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { network } from '@/platform/network'
import { StreakCelebrationService } from '@/streaks/streakCelebrationService'
import {
  countTaughtSegments,
  getWayOutAtEnd,
  isTeachingRun,
  leadsToNextScene,
  type SummaryCards,
  type Visit,
  type WayOut,
  withCelebration,
} from '../model/waysOut'
import { recordCompletion, recordFinishedTeaching } from './runProgress'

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

/** Stores what a finished run has achieved, and says where it leads. Never fails. */
export async function endRun(userId: string | undefined, visit: Visit, canGoBack: boolean): Promise<WayOut> {
  const deadline = Date.now() + EXIT_LIMIT_MS
  const cards = findNextSceneCards(visit)
  if (!userId || isTeachingRun(visit)) {
    if (userId) await recordFinishedTeaching(userId, visit.params, countTaughtSegments(visit))
    return getWayOutAtEnd(visit, canGoBack, await cards)
  }
  // The completion doesn't wait for this answer: it counts for the day only some requests later.
  const streakBefore = network.isOnline() ? StreakCelebrationService.captureBefore(userId) : null
  const completion = recordCompletion(userId, visit)
  const way = getWayOutAtEnd(visit, canGoBack, await cards)
  await completion
  if (!streakBefore || way.step !== 'replace' || way.screen !== 'SimulationComplete') return way

  const before = await streakBefore
  const limitMs = deadline - Date.now()
  if (limitMs <= 0) return way
  const decision = await StreakCelebrationService.decideAfterCompletion({ userId, before, limitMs })
  return decision.shouldShow ? withCelebration(way, decision.optimisticCurrentStreak) : way
}

export function takeWayOut(navigation: LegacyNavigation, way: WayOut): void {
  if (way.step === 'back') navigation.goBack()
  else if (way.step === 'replace') navigation.replace(way.screen, way.params)
  else
    navigation.dispatch({
      type: 'RESET',
      payload: { index: 0, routes: [{ name: way.screen, params: way.params }] },
    })
}
