import { LoggerService } from '@/core/loggerService'
import { inTime, readRows } from '@/core/readRows'
import { MonthlyActivityRowSchema, StreakDataRowSchema } from '@/core/recordSchemas'
import { parseResponse } from '@/core/responseValidation'
import { SupabaseService } from '@/core/supabaseService'
import { device } from '@/platform/device'
import { finishedLately, onEnding, recordEnding } from './endings'
import { noteBackendTime } from './learnerClock'
import { getStreak, getWatchedLearners, hasBegunIdle, publishStreakData } from './services/sharedStreaks'
import { reportStreakFetchFailure, wasStreakFetchFailureReported } from './services/streakFetchFailures'
import type { MonthlyActivityCalendar, StreakData } from './streakTypes'

const CATEGORY = 'StreakService'
/** Whoever goes from screen to screen doesn't ask again at every step. */
export const streakDataCacheTtlMs = 15_000

const NO_STREAK: StreakData = {
  currentStreak: 0,
  longestStreak: 0,
  lastActivityDate: null,
  todayHasActivity: false,
  weeklyActivity: {},
}

export class StreakService {
  private static instance: StreakService | undefined
  static getInstance(): StreakService {
    StreakService.instance ??= new StreakService()
    return StreakService.instance
  }

  private readonly client = SupabaseService.getClient()
  private readonly pending = new Map<string, Promise<StreakData>>()
  private readonly fetchedAt = new Map<string, number>()
  /** Of two reads the one that began later counts. */
  private readonly latest = new Map<string, number>()
  private reads = 0

  /** With what was finished on this device and may not have arrived. */
  async getUserStreakData(userId: string, { force = false } = {}): Promise<StreakData> {
    if (!force) {
      const known = getStreak(userId)
      const age = Date.now() - (this.fetchedAt.get(userId) ?? Number.NEGATIVE_INFINITY)
      if (known && age >= 0 && age < streakDataCacheTtlMs) return known
      const pending = this.pending.get(userId)
      if (pending) return pending
    }
    const read = this.readCurrent(userId).finally(() => {
      if (this.pending.get(userId) === read) this.pending.delete(userId)
    })
    this.pending.set(userId, read)
    return read
  }

  private async readCurrent(userId: string): Promise<StreakData> {
    this.reads += 1
    const number = this.reads
    const data = await this.fetchUserStreakData(userId)
    if ((this.latest.get(userId) ?? 0) < number) {
      this.latest.set(userId, number)
      this.fetchedAt.set(userId, Date.now())
      publishStreakData(userId, data)
    }
    return getStreak(userId) ?? data
  }

  /** What this device knows without asking; null where only the backend can know. */
  getKnownStreak = getStreak

  hasBegunIdle = hasBegunIdle

  invalidateUserStreakData(userId: string): void {
    this.fetchedAt.delete(userId)
    this.pending.delete(userId)
  }

  async fetchUserStreakData(userId: string): Promise<StreakData> {
    try {
      const { data, error, status } = await inTime(
        this.client.rpc('get_user_streak_data', { p_user_id: userId, p_time_zone: device.timeZone() }),
      )
      if (error) {
        reportStreakFetchFailure(error, status)
        throw error
      }
      if (!Array.isArray(data) || data.length === 0) return NO_STREAK
      const row = parseResponse(StreakDataRowSchema, data[0], `${CATEGORY}.getUserStreakData`)
      if (row.server_time) noteBackendTime(row.server_time)
      return {
        currentStreak: row.current_streak ?? 0,
        longestStreak: row.longest_streak ?? 0,
        lastActivityDate: row.last_activity_date ?? null,
        todayHasActivity: row.today_has_activity ?? false,
        weeklyActivity: (row.weekly_activity ?? {}) as StreakData['weeklyActivity'],
      }
    } catch (error) {
      if (!wasStreakFetchFailureReported(error)) reportStreakFetchFailure(error)
      throw error
    }
  }

  async getMonthlyActivityCalendar(
    userId: string,
    year: number,
    month: number,
  ): Promise<MonthlyActivityCalendar> {
    try {
      const call = this.client.rpc('get_monthly_activity_calendar', {
        p_user_id: userId,
        p_year: year,
        p_month: month,
      })
      const context = `${CATEGORY}.getMonthlyActivityCalendar`
      const activities = (await readRows(MonthlyActivityRowSchema, call, context)).map((row) => ({
        activityDate: row.activity_date,
        lessonCount: row.lesson_count,
        pronunciationCount: row.pronunciation_count,
        hasActivity: row.has_activity,
      }))
      const isNew = (day: string) => !activities.some(({ activityDate }) => activityDate === day)
      const monthName = `${year}-${String(month).padStart(2, '0')}-`
      for (const activityDate of finishedLately(userId).days.keys()) {
        if (activityDate.startsWith(monthName) && isNew(activityDate))
          activities.push({ activityDate, lessonCount: 1, pronunciationCount: 0, hasActivity: true })
      }
      return { year, month, activities }
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error fetching monthly activity calendar', error)
      throw error
    }
  }

  /** An attempt makes the day active. It is on the device when this returns. */
  async recordPronunciationActivity(userId: string): Promise<void> {
    recordEnding(userId, { activityType: 'pronunciation' })
  }
}

// Another device may have done something as well: the answer says what counts now.
onEnding((userId, taught) => {
  if (!taught) return
  const service = StreakService.getInstance()
  service.invalidateUserStreakData(userId)
  if (getWatchedLearners().includes(userId)) service.getUserStreakData(userId).catch(() => {})
})
