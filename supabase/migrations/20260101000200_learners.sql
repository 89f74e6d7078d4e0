-- What belongs to a learner. Rows go with their account, and none of them depends on a content row:
-- a vanished lesson must never stop a learner's step from being stored.

create table public.user_profiles (
  id uuid primary key references auth.users (id) on delete cascade,
  display_name text,
  native_language text not null default 'en'
    check (native_language in ('en', 'es', 'fr', 'de', 'ja', 'zh', 'pt', 'it', 'ru')),
  acquisition_channel text check (acquisition_channel in (
    'tiktok', 'instagram', 'youtube', 'hellotalk', 'threads', 'facebook', 'app_store', 'google_search',
    'friend', 'other')),
  motivation text check (motivation in (
    'traveling', 'personal_interest', 'kpop', 'kdrama_movie', 'career', 'other')),
  learning_barrier text check (learning_barrier in (
    'native_speed', 'fear_of_speaking', 'complex_grammar', 'unnatural_pronunciation', 'staying_motivated')),
  age_group text check (age_group in ('under_19', '20_29', '30_39', '40_49', 'prefer_not_to_say')),
  korean_level text not null default 'beginner' check (korean_level in (
    'absolute_beginner', 'beginner', 'elementary', 'intermediate', 'survival', 'conversational',
    'proficient', 'fluent', 'advanced')),
  learning_goals text[],
  preferred_session_length integer,
  conversation_time_limit_seconds integer,
  target_language text default 'ko'
    check (target_language in ('ko', 'en', 'es', 'fr', 'de', 'ja', 'zh', 'pt', 'it', 'ru')),
  preferred_voice text check (preferred_voice in ('echo', 'coral', 'sage', 'verse')),
  timezone text default 'UTC',
  notification_preferences jsonb default
    '{"dailyReminders": true, "weeklyProgress": true, "achievementNotifications": true}',
  notification_schedule jsonb default '{
    "enabled": true,
    "frequency": "daily",
    "days_of_week": ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"],
    "times": [
      {"day": "monday", "time": "09:00", "enabled": true},
      {"day": "tuesday", "time": "09:00", "enabled": true},
      {"day": "wednesday", "time": "09:00", "enabled": true},
      {"day": "thursday", "time": "09:00", "enabled": true},
      {"day": "friday", "time": "09:00", "enabled": true},
      {"day": "saturday", "time": "09:00", "enabled": true},
      {"day": "sunday", "time": "09:00", "enabled": true}
    ]
  }',
  streak jsonb default '{"current": 0, "longest": 0, "lastPracticeDate": null}',
  credits_remaining integer default 0,
  credits_last_reset_date timestamptz,
  credits_total_used integer default 0,
  onboarding_completed boolean default false,
  onboarding_completed_at timestamptz,
  auth_is_anonymous boolean,
  started_anonymous boolean,
  anonymous_started_at timestamptz,
  signup_completed_at timestamptz,
  first_simulation_started_at timestamptz,
  first_simulation_completed_at timestamptz,
  onboarding_flow_variant text,
  onboarding_step integer,
  tutorial_completed boolean default false,
  tutorial_completed_at timestamptz,
  selected_character_id text references public.characters (id) on delete set null,
  expo_push_token text,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index user_profiles_push_token_idx on public.user_profiles (expo_push_token);

create table public.user_character_unlock_grants (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  character_id text not null,
  source_type text not null,
  granted_at timestamptz not null default now(),
  starts_at timestamptz,
  expires_at timestamptz,
  revoked_at timestamptz,
  metadata jsonb
);
create index user_character_unlock_grants_user_idx on public.user_character_unlock_grants (user_id);

create table public.user_scene_chat_session_state (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  entrypoint_id text not null,
  character_id text not null,
  current_scene_id text,
  opened_at timestamptz,
  turn_count integer not null default 0,
  transcript_payload jsonb not null default '[]',
  completed_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (user_id, entrypoint_id)
);

create table public.user_episode_chat_session_state (
  user_id uuid not null references auth.users (id) on delete cascade,
  session_id text not null,
  opened_at timestamptz,
  completed_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  primary key (user_id, session_id)
);

-- The three unique keys are the three identities of a progress row; each is the target of an upsert.
create table public.user_content_progress (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  content_type text not null check (content_type in (
    'card', 'simulation_card', 'video', 'conversation', 'simulation', 'drama_flash_card')),
  content_id text not null,
  course_item_id text,
  scene_id text,
  episode_conversation_id text,
  status text not null check (status in ('not_started', 'in_progress', 'completed')),
  metadata jsonb,
  started_at timestamptz,
  completed_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (user_id, content_type, content_id),
  unique (user_id, content_type, scene_id),
  unique (user_id, content_type, episode_conversation_id)
);

create table public.user_drama_episode_progress (
  user_id uuid not null references auth.users (id) on delete cascade,
  episode_id text not null,
  drama_id text,
  status text not null,
  terminal_route_status text,
  next_episode_id text,
  last_activity_date date,
  completed_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  primary key (user_id, episode_id)
);

create table public.user_drama_progress (
  user_id uuid not null references auth.users (id) on delete cascade,
  drama_id text not null,
  completed_at timestamptz not null default now(),
  primary key (user_id, drama_id)
);

create table public.user_reviews (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  content_id text,
  word_media_key text,
  srs_stage integer not null default 0,
  next_review_at timestamptz not null,
  last_reviewed_at timestamptz,
  status text not null default 'due',
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (user_id, word_media_key)
);

create table public.user_alphabet_progress (
  user_id uuid not null references auth.users (id) on delete cascade,
  "character" text not null,
  progress_count integer not null default 0 check (progress_count between 0 and 10),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  primary key (user_id, "character")
);

create table public.episode_chat_call_schedules (
  id text primary key default gen_random_uuid()::text,
  user_id uuid not null references auth.users (id) on delete cascade,
  session_id text not null,
  character_id text not null,
  scheduled_at timestamptz not null,
  timezone text not null,
  status text not null default 'scheduled'
    check (status in ('scheduled', 'ringing', 'answered', 'declined', 'canceled', 'expired')),
  native_call_uuid text,
  answered_at timestamptz,
  declined_at timestamptz,
  expired_at timestamptz,
  created_at timestamptz not null default now()
);
create index episode_chat_call_schedules_user_idx on public.episode_chat_call_schedules (user_id, session_id);

create table public.call_practice_completions (
  user_id uuid not null references auth.users (id) on delete cascade,
  session_id text not null,
  character_id text,
  call_script_id text not null,
  local_date date not null,
  timezone text not null,
  completed_sentence_count integer not null,
  duration_seconds integer not null,
  created_at timestamptz not null default now(),
  unique (user_id, session_id, call_script_id, local_date)
);

create table public.user_daily_activities (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  activity_date date not null,
  lesson_count integer not null default 0 check (lesson_count >= 0),
  pronunciation_count integer not null default 0 check (pronunciation_count >= 0),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (user_id, activity_date)
);

create table public.episode_chat_voip_push_tokens (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  platform text not null,
  token text not null,
  environment text not null,
  is_active boolean not null default true,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (platform, token)
);

create table public.referral_codes (
  user_id uuid primary key references auth.users (id) on delete cascade,
  code text not null unique
);

create table public.referral_redemptions (
  invitee_id uuid primary key references auth.users (id) on delete cascade,
  inviter_id uuid not null references auth.users (id) on delete cascade,
  code text not null,
  created_at timestamptz not null default now()
);

create table public.conversation_sessions (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  start_time timestamptz not null default now(),
  end_time timestamptz,
  duration_seconds integer,
  session_type text not null default 'conversation'
    check (session_type in ('conversation', 'practice', 'review')),
  metadata jsonb,
  transcript jsonb,
  scenario_id text,
  scenario_name text,
  created_at timestamptz not null default now()
);

create table public.onboarding_progress (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  step_name text not null,
  step_number integer not null,
  step_data jsonb,
  completed boolean not null default true,
  completed_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (user_id, step_number)
);

create table public.native_feedback_requests (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  status text not null default 'pending',
  selected_audio_ids text[] not null default '{}',
  target_reviewer_ids text[],
  conversation_session_id text,
  scenario_id text,
  scenario_name text,
  transcript jsonb,
  audio_file_urls jsonb not null default '{}',
  expires_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.native_feedback_responses (
  id uuid primary key default gen_random_uuid(),
  request_id uuid not null references public.native_feedback_requests (id) on delete cascade,
  reviewer_id uuid not null references public.natives (id) on delete cascade,
  audio_id text not null,
  review_text text not null,
  audio_url text,
  created_at timestamptz not null default now()
);
