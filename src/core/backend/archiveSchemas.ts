import {
  absent,
  anything,
  boolean,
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

export const ConversationSessionSchema = row({
  id: text,
  user_id: absent(text),
  start_time: absent(text),
  end_time: optional(text),
  scenario_id: optional(text),
  scenario_name: optional(text),
  created_at: optional(text),
  duration_seconds: optional(number),
  session_type: absent(oneOf(['conversation', 'practice', 'review'])),
  metadata: optional(mapOf(anything)),
  transcript: anything,
})

export const OnboardingProgressSchema = row({
  id: text,
  user_id: text,
  step_name: text,
  step_number: number,
  step_data: optional(mapOf(anything)),
  completed: optional(boolean),
  completed_at: optional(text),
  created_at: optional(text),
  updated_at: optional(text),
})

export const NativeReviewerSchema = row({
  id: text,
  display_name: optional(text),
  profile_image_url: optional(text),
  email: optional(text),
})

export const NativeFeedbackRequestSchema = row({
  id: text,
  user_id: text,
  status: text,
  selected_audio_ids: list(text),
  target_reviewer_ids: list(text),
  conversation_session_id: optional(text),
  scenario_name: optional(text),
  expires_at: optional(text),
  created_at: optional(text),
  updated_at: optional(text),
  transcript: anything,
  audio_file_urls: anything,
})

export const NativeFeedbackResponseSchema = row({
  id: text,
  request_id: text,
  reviewer_id: text,
  audio_id: text,
  review_text: text,
  audio_url: optional(text),
  created_at: optional(text),
  reviewer: optional(NativeReviewerSchema),
})

export const UserFeedbackCreditsSchema = row({
  user_id: text,
  credits_remaining: number,
  total_used: number,
  last_reset_date: nullable(text),
})

export const DecrementCreditsResultSchema = row({
  success: boolean,
  error: absent(text),
  balance: absent(number),
  required: absent(number),
})

export const WeeklyLearningStatsSchema = row({
  total_words: number,
  total_phrases: number,
  daily_stats: mapOf(row({ words_count: number, phrases_count: number })),
})

export type ConversationSession = Infer<typeof ConversationSessionSchema>
export type NativeFeedbackRequest = Infer<typeof NativeFeedbackRequestSchema>

/** What names a course item. */
export const CourseItemIdRowSchema = row({
  id: text,
  item_type: text,
  item_id: text,
  is_required: optional(boolean),
})
