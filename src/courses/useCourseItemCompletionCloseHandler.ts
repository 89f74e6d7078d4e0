import { useQueryClient } from '@tanstack/react-query'
import { LoggerService } from '@/core/loggerService'
import { useOneAtATime } from '@/core/useOneAtATime'
import { waitAtMost } from '@/core/wait'
import type { LegacyNavigation } from '@/navigation/legacyNavigationAdapter'
import { buildDramaEpisodeHref, buildHomeHref } from '@/navigation/routerHrefs'
import { takeExit } from '@/navigation/takeExit'
import { getCompletionHandlers } from './completionHandlers'
import { courseQueryKeys } from './courseQueryKeys'
import type { StackRoute } from './findCourseReturnScreen'
import {
  type CompletionOrigin,
  getCompletionReturn,
  getStreakContinueTarget,
  type StreakContinueTarget,
} from './model/completionReturn'

const DECISION_LIMIT_MS = 4000

function toRouteTarget(target: StreakContinueTarget) {
  if (target.type !== 'href') return target
  return {
    type: 'href',
    href:
      target.target === 'home'
        ? buildHomeHref()
        : buildDramaEpisodeHref({ dramaId: target.dramaId, backTarget: 'story', tab: 'story' }),
  }
}

/** Nobody waits long for a celebration; without an answer there is none. */
async function decideStreakCelebration(userId: string | undefined) {
  const decide = getCompletionHandlers().decideStreakCelebration
  if (!userId || !decide) return null
  try {
    return await waitAtMost(decide(userId), DECISION_LIMIT_MS, null)
  } catch (error) {
    LoggerService.warn('CourseItemCompletionScreen', 'Streak decision failed', { error })
    return null
  }
}

/** What "Continue" does: the day's celebration when it is due, else the way back. */
export function useCourseItemCompletionCloseHandler({
  navigation,
  userId,
  ...origin
}: CompletionOrigin & { navigation: LegacyNavigation; userId?: string }): () => Promise<void> {
  const queryClient = useQueryClient()
  const { courseId } = origin

  const [close] = useOneAtATime(async () => {
    const streak = await decideStreakCelebration(userId)
    const { routes = [] } = (navigation.getState() ?? {}) as { routes?: StackRoute[] }
    const refreshProgress = () => {
      if (!courseId) return
      for (const key of [courseQueryKeys.detail(courseId), courseQueryKeys.withItems()])
        void queryClient.invalidateQueries({ queryKey: [...key, 'progress'] })
    }

    if (streak?.shouldShow) {
      refreshProgress()
      const { optimisticCurrentStreak } = streak
      navigation.replace('StreakShare', {
        ...(optimisticCurrentStreak !== undefined && { optimisticCurrentStreak }),
        continueTo: toRouteTarget(getStreakContinueTarget(origin, routes)),
      })
      return
    }
    const exit = getCompletionReturn(origin, routes)
    if (exit.to === 'back') refreshProgress()
    takeExit(navigation, exit)
  })
  return close
}
