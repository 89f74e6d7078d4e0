import { KOREAN_LEVELS } from '@/core/records/lesson'
import {
  absent,
  anything,
  boolean,
  either,
  type Infer,
  list,
  mapOf,
  nullable,
  number,
  oneOf,
  optional,
  row,
  text,
} from '@/core/schema'

const ACQUISITION_CHANNELS = [
  'tiktok',
  'instagram',
  'youtube',
  'hellotalk',
  'threads',
  'facebook',
  'app_store',
  'google_search',
  'friend',
  'other',
] as const
const MOTIVATIONS = ['traveling', 'personal_interest', 'kpop', 'kdrama_movie', 'career', 'other'] as const
const LEARNING_BARRIERS = [
  'native_speed',
  'fear_of_speaking',
  'complex_grammar',
  'unnatural_pronunciation',
  'staying_motivated',
] as const
const AGE_GROUPS = ['under_19', '20_29', '30_39', '40_49', 'prefer_not_to_say'] as const
const TARGET_LANGUAGES = ['ko', 'en', 'es', 'fr', 'de', 'ja', 'zh', 'pt', 'it', 'ru'] as const
const PREFERRED_VOICES = ['echo', 'coral', 'sage', 'verse'] as const
const WEEKDAYS = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const

export type AcquisitionChannel = (typeof ACQUISITION_CHANNELS)[number]
export type Motivation = (typeof MOTIVATIONS)[number]
export type LearningBarrier = (typeof LEARNING_BARRIERS)[number]
export type AgeGroup = (typeof AGE_GROUPS)[number]
export type TargetLanguage = (typeof TARGET_LANGUAGES)[number]
export type PreferredVoice = (typeof PREFERRED_VOICES)[number]

const NotificationPreferencesSchema = row({
  dailyReminders: boolean,
  weeklyProgress: boolean,
  achievementNotifications: boolean,
})
const NotificationScheduleSchema = row({
  enabled: boolean,
  frequency: oneOf(['daily', 'weekly']),
  days_of_week: list(text),
  times: list(row({ day: oneOf(WEEKDAYS), time: text, enabled: boolean })),
})
const StreakSummarySchema = row({ current: number, longest: number, lastPracticeDate: nullable(text) })

export type NotificationPreferences = Infer<typeof NotificationPreferencesSchema>
export type NotificationSchedule = Infer<typeof NotificationScheduleSchema>

export const UserProfileSchema = row({
  id: text,
  display_name: optional(text),
  native_language: text,
  acquisition_channel: optional(oneOf(ACQUISITION_CHANNELS)),
  motivation: optional(oneOf(MOTIVATIONS)),
  learning_barrier: optional(oneOf(LEARNING_BARRIERS)),
  age_group: optional(oneOf(AGE_GROUPS)),
  korean_level: oneOf(KOREAN_LEVELS),
  learning_goals: optional(list(text)),
  preferred_session_length: optional(number),
  conversation_time_limit_seconds: optional(number),
  target_language: optional(oneOf(TARGET_LANGUAGES)),
  preferred_voice: optional(oneOf(PREFERRED_VOICES)),
  timezone: optional(text),
  notification_preferences: optional(NotificationPreferencesSchema),
  notification_schedule: optional(NotificationScheduleSchema),
  streak: optional(either(StreakSummarySchema, number)),
  credits_remaining: optional(number),
  credits_last_reset_date: optional(text),
  credits_total_used: optional(number),
  onboarding_completed: optional(boolean),
  onboarding_completed_at: optional(text),
  auth_is_anonymous: optional(boolean),
  started_anonymous: optional(boolean),
  anonymous_started_at: optional(text),
  signup_completed_at: optional(text),
  first_simulation_started_at: optional(text),
  first_simulation_completed_at: optional(text),
  onboarding_flow_variant: optional(text),
  onboarding_step: optional(number),
  tutorial_completed: optional(boolean),
  tutorial_completed_at: optional(text),
  selected_character_id: optional(text),
  expo_push_token: optional(text),
  created_at: optional(text),
  updated_at: optional(text),
})
export type UserProfile = Infer<typeof UserProfileSchema>

export const UserContentProgressRowSchema = row({
  id: text,
  user_id: text,
  content_type: text,
  content_id: text,
  status: text,
  course_item_id: optional(text),
  scene_id: optional(text),
  episode_conversation_id: optional(text),
  metadata: anything,
  placed_at: optional(text),
  started_at: optional(text),
  completed_at: optional(text),
  created_at: text,
  updated_at: text,
})

/** A text in other languages, by language. */
export const TranslationsSchema = optional(mapOf(optional(text)))

export const CourseCategoryRowSchema = row({
  id: text,
  name: text,
  display_order: number,
  name_i18n: TranslationsSchema,
  emoji: optional(text),
  is_legacy: optional(boolean),
})

export const CourseSubcategoryRowSchema = row({
  id: text,
  category_id: text,
  name: text,
  display_order: number,
  name_i18n: TranslationsSchema,
  emoji: optional(text),
})

export const CourseItemRowSchema = row({
  id: text,
  course_id: text,
  item_type: text,
  item_id: text,
  display_order: number,
  created_at: text,
  is_required: optional(boolean),
  title: optional(text),
  title_i18n: TranslationsSchema,
  thumbnail_url: optional(text),
  emoji: optional(text),
  duration_minutes: optional(number),
})

export const CourseRowSchema = row({
  id: text,
  title: text,
  display_order: number,
  created_at: text,
  updated_at: text,
  character_id: nullable(text),
  title_i18n: TranslationsSchema,
  subtitle_i18n: TranslationsSchema,
  description_i18n: TranslationsSchema,
  subtitle: optional(text),
  description: optional(text),
  day_range: optional(text),
  emoji: optional(text),
  thumbnail_url: optional(text),
  unlock_date: optional(text),
  course_type: optional(text),
  surface_type: optional(text),
  difficulty: optional(text),
  talking_style: optional(text),
  is_new: optional(boolean),
  is_locked: optional(boolean),
  is_sequential: optional(boolean),
  course_categories: optional(CourseCategoryRowSchema),
  course_items: absent(list(CourseItemRowSchema)),
})

export const StreakDataRowSchema = row({
  current_streak: optional(number),
  longest_streak: optional(number),
  last_activity_date: optional(text),
  today_has_activity: optional(boolean),
  weekly_activity: optional(mapOf(anything)),
  server_time: optional(text),
})

export const MonthlyActivityRowSchema = row({
  activity_date: text,
  lesson_count: number,
  pronunciation_count: number,
  has_activity: boolean,
})

export type UserContentProgressRow = Infer<typeof UserContentProgressRowSchema>
export type CourseCategoryRow = Infer<typeof CourseCategoryRowSchema>
export type CourseSubcategoryRow = Infer<typeof CourseSubcategoryRowSchema>
export type CourseRow = Infer<typeof CourseRowSchema>
