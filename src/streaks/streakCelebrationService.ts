import { LoggerService } from '@/core/loggerService'
import { getCompletionLimitMs, outbox } from '@/core/outbox'
import { withTimeLimit } from '@/core/withTimeLimit'
import { learnerDay } from '@/learner/learnerClock'
import { StreakService } from '@/learner/streakService'
import type { StreakCelebrationDecision, StreakData } from '@/learner/streakTypes'
import { openStore } from '@/platform/keyValueStore'

const CATEGORY = 'StreakCelebrationService'
const CAPTURE_LIMIT_MS = 2_000
/** Completion flows wait a little longer than this. */
const DECISION_LIMIT_MS = 3_500

const notDue: StreakCelebrationDecision = { shouldShow: false }

/** What the log may hold of a streak. */
function summarizeStreakData(data: StreakData | null) {
  if (!data) return { hasData: false }
  const { currentStreak, longestStreak, lastActivityDate, todayHasActivity } = data
  return { hasData: true, currentStreak, longestStreak, lastActivityDate, todayHasActivity }
}

/** Decides whether a completion is celebrated: the first one of the learner's day, once on this device. */
class StreakCelebrationServiceClass {
  private readonly markers = openStore('dede-vu-streak-celebration')
  private readonly streaks = StreakService.getInstance()

  /** Asked before a completion is written. Never fails. */
  async captureBefore(userId: string): Promise<StreakData | null> {
    if (!userId) {
      LoggerService.info(CATEGORY, 'Skipping streak state capture without user')
      return null
    }
    try {
      const read = this.streaks.getUserStreakData(userId, { force: true })
      const before = await withTimeLimit(read, CAPTURE_LIMIT_MS)
      LoggerService.info(CATEGORY, 'Captured streak state before completion', summarizeStreakData(before))
      return before
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Failed to capture streak state before completion', { error })
      return null
    }
  }

  /** Asked after a completion was written. Never fails; an answer to show is given once a day. */
  async decideAfterCompletion({
    userId,
    before,
    limitMs = DECISION_LIMIT_MS,
  }: {
    userId: string
    before: StreakData | null
    /** How long the caller waits. */
    limitMs?: number
  }): Promise<StreakCelebrationDecision> {
    const summary = { before: summarizeStreakData(before) }
    if (!userId) {
      LoggerService.info(CATEGORY, 'Skipping streak celebration decision without user', summary)
      return notDue
    }
    const streak = await withTimeLimit(this.readWithToday(userId), limitMs).catch((error) => {
      LoggerService.warn(CATEGORY, 'Failed to refresh streak state after completion', { error })
      // Without a connection the device often knows what the backend will say.
      return this.streaks.getKnownStreak(userId)
    })
    if (!streak) return notDue
    const after = summarizeStreakData(streak)
    const skip = (reason: string, details: object = { ...summary, after }) => {
      LoggerService.info(CATEGORY, `Skipping streak celebration because ${reason}`, { ...details })
      return notDue
    }
    LoggerService.info(CATEGORY, 'Refreshed streak state after completion', { ...summary, after })
    if (!streak.todayHasActivity) return skip('today has no activity after completion')
    // A review, a call or a scene's teaching counts without a celebration, and leaves it to what follows.
    if (before?.todayHasActivity && !this.streaks.hasBegunIdle(userId))
      return skip('today was already active before completion')

    const activityDate = streak.lastActivityDate ?? learnerDay()
    const marker = this.getMarkerKey(userId, activityDate)
    if (this.markers.getBoolean(marker))
      return skip('it was already shown for the activity date', { activityDate, after })
    try {
      this.markers.set(marker, true)
    } catch {
      return skip('the device has no room to remember it')
    }
    const optimisticCurrentStreak = Math.max(1, streak.currentStreak)
    LoggerService.info(CATEGORY, 'Streak celebration should be shown after completion', {
      activityDate,
      optimisticCurrentStreak,
      ...summary,
      after,
    })
    return { shouldShow: true, optimisticCurrentStreak, activityDate }
  }

  getMarkerKey(userId: string, activityDate: string): string {
    return `shown:${userId}:${activityDate}`
  }

  /** True the first time only: a learner who reaches the same day again knows the character. */
  claimIntroduction(userId: string, characterKey: string): boolean {
    const marker = `introduced:${userId}:${characterKey}`
    if (this.markers.getBoolean(marker)) return false
    this.markers.set(marker, true)
    return true
  }

  /** The streak once the completion's activity has arrived, so that the backend counts today. */
  private async readWithToday(userId: string): Promise<StreakData> {
    await outbox.flush(userId, getCompletionLimitMs())
    return this.streaks.getUserStreakData(userId, { force: true })
  }
}

export const StreakCelebrationService = new StreakCelebrationServiceClass()
