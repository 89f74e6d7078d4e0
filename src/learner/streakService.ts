import { asStep } from '@/core/asStep'
import { dateInTimeZone } from '@/core/localDate'
import { LoggerService } from '@/core/loggerService'
import { getCompletionLimitMs, outbox } from '@/core/outbox'
import { inTime, readRows } from '@/core/readRows'
import { MonthlyActivityRowSchema, StreakDataRowSchema } from '@/core/recordSchemas'
import { parseResponse } from '@/core/responseValidation'
import { SupabaseService } from '@/core/supabaseService'
import { device } from '@/platform/device'
import { getWatchedLearners, publishStreakData } from './services/sharedStreaks'
import { reportStreakFetchFailure, wasStreakFetchFailureReported } from './services/streakFetchFailures'
import type { MonthlyActivityCalendar, StreakData } from './streakTypes'

const CATEGORY = 'StreakService'
const ACTIVITY_STEP = 'daily_activity'
const streakDataCacheTtlMs = 15_000
/** A learner who finishes several things at once could outrun a read for ever. */
const MAX_READS = 3

type Activity = 'lesson' | 'pronunciation'
type ActivityStep = { activity: Activity }
type Held = { data: StreakData; fetchedAt: number; number: number }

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
  private readonly held = new Map<string, Held>()
  private readonly pending = new Map<string, Promise<StreakData>>()
  /** Grows with every recorded activity of a learner: what was read before it is out of date. */
  private readonly writes = new Map<string, number>()
  private reads = 0

  async getUserStreakData(userId: string, { force = false } = {}): Promise<StreakData> {
    if (!force) {
      const held = this.held.get(userId)
      if (held && Date.now() - held.fetchedAt < streakDataCacheTtlMs) return held.data
      const pending = this.pending.get(userId)
      if (pending) return pending
    }
    const read = this.readCurrent(userId).finally(() => {
      if (this.pending.get(userId) === read) this.pending.delete(userId)
    })
    this.pending.set(userId, read)
    return read
  }

  /** Reads again when something was recorded meanwhile; of two reads the one that began later counts. */
  private async readCurrent(userId: string): Promise<StreakData> {
    for (let attempt = 1; ; attempt += 1) {
      this.reads += 1
      const number = this.reads
      const writes = this.writes.get(userId)
      const data = await this.fetchUserStreakData(userId)
      if (this.writes.get(userId) !== writes && attempt < MAX_READS) continue
      const held = this.held.get(userId)
      if (held && held.number > number) return held.data
      this.held.set(userId, { data, fetchedAt: Date.now(), number })
      publishStreakData(userId, data)
      return data
    }
  }

  invalidateUserStreakData(userId: string): void {
    this.writes.set(userId, (this.writes.get(userId) ?? 0) + 1)
    this.held.delete(userId)
    this.pending.delete(userId)
  }

  async fetchUserStreakData(userId: string): Promise<StreakData> {
    try {
      const { data, error, status } = await inTime(
        this.client.rpc('get_user_streak_data', { p_user_id: userId }),
      )
      if (error) {
        reportStreakFetchFailure(error, status)
        throw error
      }
      if (!Array.isArray(data) || data.length === 0) return NO_STREAK
      const row = parseResponse(StreakDataRowSchema, data[0], `${CATEGORY}.getUserStreakData`)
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
      return { year, month, activities }
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error fetching monthly activity calendar', error)
      throw error
    }
  }

  /** `finishedAt`: when the learner was done, which may be earlier than now after a time offline. */
  recordLessonActivity(userId: string, finishedAt?: Date): Promise<void> {
    return this.record(userId, 'lesson', finishedAt)
  }

  recordPronunciationActivity(userId: string, finishedAt?: Date): Promise<void> {
    return this.record(userId, 'pronunciation', finishedAt)
  }

  /** The activity is on the device before the first wait, and stays there until the backend has it. */
  private async record(userId: string, activity: Activity, finishedAt?: Date): Promise<void> {
    // Without one the outbox gives the moment, and never the same one twice.
    const at = finishedAt?.toISOString()
    // Each activity counts by itself, so each is a record of its own.
    const record = `${activity} ${at ?? Date.now()}`
    const entry = outbox.add<ActivityStep>({ kind: ACTIVITY_STEP, userId, record, at, payload: { activity } })
    await outbox.whenLanded(entry, getCompletionLimitMs())
  }

  async sendActivity(userId: string, activity: Activity, finishedAt: Date): Promise<void> {
    try {
      const date = dateInTimeZone(await this.getUserTimezone(userId), finishedAt)
      const count = this.client.rpc('increment_daily_activity', {
        p_user_id: userId,
        p_activity_date: date,
        p_activity_type: activity,
      })
      // Named by its moment, not by its entry: two tabs that see one lesson arrive each make an entry for it.
      const { error } = await asStep(`${activity} ${finishedAt.toISOString()}`, count)
      if (error) throw error
      this.invalidateUserStreakData(userId)
      if (getWatchedLearners().includes(userId)) this.getUserStreakData(userId).catch(() => {})
    } catch (error) {
      LoggerService.error(CATEGORY, `Failed to record ${activity} activity`, error)
      throw error
    }
  }

  /** Fails when it can't be read: the activity waits for it rather than counting on the wrong day. */
  async getUserTimezone(userId: string): Promise<string> {
    const { data, error } = await this.client
      .from('user_profiles')
      .select('timezone')
      .eq('id', userId)
      .maybeSingle()
    if (error) throw error
    const timezone = data?.timezone?.trim()
    // A new profile is about to take the device's zone; what is finished before that counts on the same calendar.
    return timezone && timezone !== 'UTC' ? timezone : device.timeZone()
  }

  getTodayInTimezone(timeZone: string): string {
    return dateInTimeZone(timeZone)
  }
}

outbox.register<ActivityStep, void>(ACTIVITY_STEP, {
  send: async (entries) => {
    for (const { userId, at, payload } of entries) {
      await StreakService.getInstance().sendActivity(userId, payload.activity, new Date(at))
    }
  },
})
