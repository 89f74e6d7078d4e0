import type { Href } from 'expo-router'
import type { SimulationCompleteParams } from '@/navigation/routeParamCoercion'

export type StreakDay = {
  lesson_count?: number
  pronunciation_count?: number
  /** Where the learner was. */
  time_zone?: string | null
}

export type StreakData = {
  currentStreak: number
  longestStreak: number
  /** "2026-03-05" */
  lastActivityDate: string | null
  todayHasActivity: boolean
  /** Date → what was done that day. */
  weeklyActivity: Record<string, StreakDay>
  /** Days of the streak that a flight east has taken: those around them are neighbours. */
  skippedDays?: readonly string[]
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

export type StreakCelebrationDecision =
  | { shouldShow: false }
  | { shouldShow: true; optimisticCurrentStreak: number /** "2026-03-05" */; activityDate: string }

/** Where the celebration leads on. */
export type StreakContinueTarget =
  | { type: 'href'; href: Href }
  | { type: 'signup_gate' | 'course_overview_reset' | 'go_back' }
  | { type: 'library_lesson_reset'; initialTab?: string }

export type StreakShareParams = {
  /** The streak once today counts. */
  optimisticCurrentStreak?: number
  continueTo?: StreakContinueTarget
  /** The summary of a scene conversation, which comes next. */
  simulationCompleteParams?: SimulationCompleteParams
}
