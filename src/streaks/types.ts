export type StreakDay = { lesson_count?: number; pronunciation_count?: number }

export type StreakData = {
  currentStreak: number
  longestStreak: number
  /** "2026-03-05" */
  lastActivityDate: string | null
  todayHasActivity: boolean
  /** Date → what was done that day. */
  weeklyActivity: Record<string, StreakDay>
}

export type MonthlyActivityDay = {
  activityDate: string
  lessonCount: number
  pronunciationCount: number
  hasActivity: boolean
}

export type MonthlyActivityCalendar = {
  year: number
  /** 1 to 12. */
  month: number
  activities: MonthlyActivityDay[]
}
