import { useIsFocused } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { useAppStore } from '@/core/useAppStore'
import { useLatestRef } from '@/core/useLatestRef'
import { useOneAtATime } from '@/core/useOneAtATime'
import { waitAtMost } from '@/core/wait'
import { streakDataCacheTtlMs } from '@/learner/streakService'
import { useResolvedAuthUserId } from '@/learner/useResolvedAuthUserId'
import { useStreak } from '@/learner/useStreak'
import { buildReviewSessionHref } from '@/navigation/routerHrefs'
import { useHere } from '@/navigation/useHere'
import { useScreenRouter } from '@/navigation/useScreenRouter'
import { network } from '@/platform/network'
import { ReviewQueueService } from '@/vocabulary/reviewQueueService'
import { useReviewQueue } from '@/vocabulary/useReviewQueue'
import { useReviewStats } from './useReviewStats'

/** After this the session opens and finds out by itself. */
const START_CHECK_MS = 1500

/** What the learner's page shows. It is read again whenever the page, the app or the network comes back. */
export function useMe() {
  const router = useScreenRouter()
  const isFocused = useIsFocused()
  const userId = useResolvedAuthUserId()
  const streak = useStreak(userId)
  const queue = useReviewQueue(userId)
  const stats = useReviewStats(userId, streak.streakData)
  const [isNothingDueShown, setNothingDueShown] = useState(false)
  const { stay } = useHere()

  const refresh = () => {
    // A failure leaves what is shown; the store keeps its cause.
    useAppStore
      .getState()
      .loadUserProfile({ reuseMs: streakDataCacheTtlMs })
      .catch(() => undefined)
    void streak.refreshStreakData({ force: false })
    void stats.refreshStats()
    void queue.refresh()
  }
  const latestRefresh = useLatestRef(refresh)
  useEffect(() => {
    if (!isFocused || !userId) return
    const read = () => latestRefresh.current()
    read()
    return network.onReconnect(read)
  }, [isFocused, userId, latestRefresh])

  // The chart's week follows the streak.
  const week = [streak.streakData?.currentStreak, streak.streakData?.lastActivityDate].join()
  const weekRead = useRef(week)
  const { refreshStats } = stats
  useEffect(() => {
    if (weekRead.current === week) return
    weekRead.current = week
    void refreshStats()
  }, [week, refreshStats])

  /** The reviews on the card may have been done on another device since. */
  const [startReview, isStartingReview] = useOneAtATime(async () => {
    if (!userId) return
    const isWanted = stay()
    const count = await waitAtMost(ReviewQueueService.getDueReviewCount(userId), START_CHECK_MS).catch(
      () => {},
    )
    if (count === 0) await queue.refresh()
    if (!isWanted()) return
    if (count === 0) setNothingDueShown(true)
    else router.push(buildReviewSessionHref())
  }, stay)

  const isStreakComing = !streak.streakData && (streak.isLoading || !userId)
  return {
    streakData: streak.streakData,
    isStreakComing,
    dueCount: queue.dueCount,
    hasQueueFailed: queue.hasFailed,
    figures: stats.figures,
    hasStatsFailed: stats.hasFailed && !stats.figures,
    refresh,
    isStartingReview,
    startReview,
    isNothingDueShown,
    closeNothingDue: () => setNothingDueShown(false),
  }
}
