-- Content: everything the app shows and nobody but the owner of the project writes.

create function public.touch_updated_at() returns trigger
language plpgsql set search_path = '' as $$
begin
  new.updated_at := now();
  return new;
end $$;

-- Characters ---------------------------------------------------------------

create table public.characters (
  id text primary key default gen_random_uuid()::text,
  key text not null unique,
  korean_name text not null,
  roman_name text,
  age integer,
  description text,
  quote text,
  onboarding_description text,
  onboarding_description_i18n jsonb,
  tags text[] not null default '{}',
  thumbnail_background_color text,
  image_url text,
  unlock_policy jsonb,
  unlock_streak_days integer,
  display_order integer not null,
  is_active boolean not null default true,
  is_onboarding_visible boolean not null default true,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

-- Courses ------------------------------------------------------------------

create table public.course_categories (
  id text primary key default gen_random_uuid()::text,
  name text not null,
  name_i18n jsonb,
  emoji text,
  display_order integer not null,
  is_legacy boolean not null default false,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.course_subcategories (
  id text primary key default gen_random_uuid()::text,
  category_id text not null references public.course_categories (id) on delete cascade,
  name text not null,
  name_i18n jsonb,
  emoji text,
  display_order integer not null,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.tags (
  id text primary key default gen_random_uuid()::text,
  name text not null,
  name_i18n jsonb,
  color text not null
);

create table public.video_simulations (
  id text primary key default gen_random_uuid()::text,
  data jsonb,
  title text,
  description text,
  goal text,
  ai_role text,
  user_role text,
  goal_i18n jsonb,
  ai_role_i18n jsonb,
  user_role_i18n jsonb,
  video_filename text,
  duration numeric,
  is_active boolean not null default true,
  is_new boolean,
  category_id text references public.course_categories (id) on delete set null,
  subcategory_id text references public.course_subcategories (id) on delete set null,
  difficulty text,
  display_order integer,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.courses (
  id text primary key default gen_random_uuid()::text,
  title text not null,
  title_i18n jsonb,
  subtitle_i18n jsonb,
  description_i18n jsonb,
  subtitle text,
  description text,
  day_range text,
  emoji text,
  unlock_date text,
  thumbnail_url text,
  display_order integer not null,
  character_id text references public.characters (id) on delete set null,
  category_id text references public.course_categories (id) on delete set null,
  course_type text check (course_type in ('legacy', 'simulation', 'course')),
  surface_type text check (surface_type in ('legacy', 'standalone', 'course')),
  difficulty text,
  talking_style text check (talking_style in ('polite', 'casual', 'honorifics')),
  is_new boolean default false,
  is_locked boolean default false,
  is_sequential boolean default false,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.episode_conversations (
  id text primary key default gen_random_uuid()::text,
  episode_id text not null unique references public.courses (id) on delete cascade,
  simulation_id text not null references public.video_simulations (id) on delete cascade,
  source_course_item_id text unique,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index episode_conversations_simulation_idx on public.episode_conversations (simulation_id);

create table public.scenes (
  id text primary key default gen_random_uuid()::text,
  episode_id text not null references public.courses (id) on delete cascade,
  source_course_item_id text unique,
  display_order integer not null,
  title text,
  intro_image_url text,
  intro_text text,
  intro_text_i18n jsonb,
  outro_image_url text,
  outro_text text,
  outro_text_i18n jsonb,
  chat_preview_text text,
  chat_preview_text_i18n jsonb,
  chat_release_delay_minutes integer default 0,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index scenes_episode_idx on public.scenes (episode_id);

create table public.scene_phases (
  id text primary key default gen_random_uuid()::text,
  scene_id text not null references public.scenes (id) on delete cascade,
  phase_type text not null check (phase_type in ('teaching', 'conversation')),
  display_order integer not null,
  source_course_item_id text,
  source_content_type text not null,
  source_content_id text,
  segment_start integer,
  segment_end integer,
  metadata jsonb,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (scene_id, phase_type)
);

-- Vocabulary ---------------------------------------------------------------

create table public.word_media (
  storage_key text primary key,
  word_kor text not null,
  roman text not null,
  meaning_en text not null,
  meaning_i18n jsonb,
  media_type text not null check (media_type in ('word', 'sentence')),
  has_overlay boolean not null default false,
  has_image boolean not null default false,
  has_audio boolean not null default false,
  updated_at timestamptz default now()
);
create index word_media_roman_idx on public.word_media (roman);
create index word_media_word_kor_idx on public.word_media (word_kor);

create table public.course_item_vocabulary (
  course_item_id text,
  scene_id text not null references public.scenes (id) on delete cascade,
  word_media_key text not null references public.word_media (storage_key) on delete cascade,
  role text not null check (role in ('target', 'option', 'distractor')),
  display_order integer not null,
  source_segment_index integer,
  source_option_index integer,
  primary key (scene_id, word_media_key, role)
);

-- Clips and lessons --------------------------------------------------------

create table public.video_subtitles (
  id text primary key default gen_random_uuid()::text,
  video_id text not null unique,
  video_title text default '',
  video_duration numeric,
  subtitles_data jsonb not null,
  channel_url text,
  practice_scenarios jsonb,
  created_at timestamptz not null default now()
);

create table public.lessons (
  id text primary key default gen_random_uuid()::text,
  lesson_number integer not null,
  title text not null,
  title_i18n jsonb,
  subtitle text,
  subtitle_i18n jsonb,
  level integer not null,
  korean_level text not null,
  lesson_type text not null default 'card',
  is_new boolean not null default false,
  emoji text,
  difficulty text,
  tags text[],
  category_id text references public.tags (id) on delete set null,
  data jsonb,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.lesson_videos (
  id text primary key default gen_random_uuid()::text,
  lesson_id text not null references public.lessons (id) on delete cascade,
  video_id text not null references public.video_subtitles (id) on delete cascade,
  display_order integer not null,
  exposure_start_time numeric not null,
  exposure_end_time numeric not null
);
create index lesson_videos_lesson_idx on public.lesson_videos (lesson_id);

-- Dramas -------------------------------------------------------------------

create table public.dramas (
  id text primary key default gen_random_uuid()::text,
  title text not null,
  title_i18n jsonb not null default '{}',
  description text,
  description_i18n jsonb not null default '{}',
  poster_url text,
  availability_status text not null,
  is_story_visible boolean not null default true,
  story_category_id text,
  story_category_label text,
  story_level integer,
  display_order integer not null,
  runtime jsonb,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.drama_episodes (
  id text primary key default gen_random_uuid()::text,
  drama_id text not null references public.dramas (id) on delete cascade,
  title text,
  title_i18n jsonb not null default '{}',
  description text,
  description_i18n jsonb not null default '{}',
  display_order integer not null,
  availability_status text not null,
  requires_previous_completion boolean not null default false,
  thumbnail_url text,
  intro_thumbnail_url text,
  outro_thumbnail_url text,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);
create index drama_episodes_drama_idx on public.drama_episodes (drama_id, display_order);

create table public.drama_episode_learning_items (
  id text primary key default gen_random_uuid()::text,
  episode_id text not null references public.drama_episodes (id) on delete cascade,
  learning_item_id text not null,
  word_media_key text,
  status text not null default 'approved',
  created_at timestamptz not null default now()
);
create index drama_episode_learning_items_item_idx on public.drama_episode_learning_items (learning_item_id);
create index drama_episode_learning_items_episode_idx on public.drama_episode_learning_items (episode_id);

-- Home learning path -------------------------------------------------------

create table public.home_learning_paths (
  id text primary key default gen_random_uuid()::text,
  path_key text not null,
  status text not null default 'draft' check (status in ('published', 'draft'))
);
create unique index home_learning_paths_published_idx
  on public.home_learning_paths (path_key) where status = 'published';

create table public.home_learning_path_units (
  id text primary key default gen_random_uuid()::text,
  path_id text not null references public.home_learning_paths (id) on delete cascade,
  sort_order integer not null check (sort_order > 0),
  title text,
  title_i18n jsonb,
  tone text check (tone in ('coral', 'teal', 'gold', 'pink', 'purple', 'gray')),
  unique (path_id, sort_order) deferrable initially immediate
);

create table public.home_learning_path_nodes (
  id text primary key default gen_random_uuid()::text,
  path_id text not null references public.home_learning_paths (id) on delete cascade,
  unit_id text references public.home_learning_path_units (id) on delete cascade,
  kind text not null check (kind in ('story', 'voca', 'flash_card')),
  sort_order integer not null,
  tone text check (tone in ('coral', 'teal', 'gold', 'pink', 'purple', 'gray')),
  story_drama_id text,
  story_episode_id text,
  is_published boolean not null default true,
  unique (path_id, sort_order) deferrable initially immediate
);

create table public.home_learning_path_level_windows (
  path_id text not null references public.home_learning_paths (id) on delete cascade,
  korean_level text not null
    check (korean_level in ('absolute_beginner', 'beginner', 'elementary', 'intermediate')),
  start_unit_order integer,
  end_unit_order integer,
  start_sort_order integer,
  end_sort_order integer,
  primary key (path_id, korean_level)
);

create table public.home_learning_path_voca_items (
  node_id text not null references public.home_learning_path_nodes (id) on delete cascade,
  word_media_key text not null references public.word_media (storage_key) on delete cascade,
  sort_order integer not null,
  primary key (node_id, word_media_key)
);

-- Chats and calls ----------------------------------------------------------

create table public.scene_chat_bundles (
  id text primary key default gen_random_uuid()::text,
  slug text not null unique,
  title text not null,
  document jsonb not null
);

create table public.scene_chat_entrypoint_cards (
  id text primary key default gen_random_uuid()::text,
  character_id text not null references public.characters (id) on delete cascade,
  character_key text not null,
  character_roman_name text,
  bundle_id text not null references public.scene_chat_bundles (id) on delete cascade,
  bundle_slug text not null,
  initial_scene_id text not null,
  availability_type text not null check (availability_type in ('always_available', 'episode_completed')),
  drama_episode_id text,
  title text,
  title_i18n jsonb,
  preview_text text,
  preview_text_i18n jsonb,
  section text not null default 'characters' check (section in ('characters', 'stories')),
  image_url text,
  call_practice_session_id text,
  display_order integer not null,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.episode_chat_sessions (
  id text primary key default gen_random_uuid()::text,
  character_id text not null references public.characters (id) on delete cascade,
  drama_episode_id text,
  title text not null,
  title_i18n jsonb,
  preview_text text,
  preview_text_i18n jsonb,
  display_order integer not null,
  is_published boolean not null default true,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now()
);

create table public.episode_chat_session_events (
  id text primary key default gen_random_uuid()::text,
  session_id text not null references public.episode_chat_sessions (id) on delete cascade,
  display_order integer not null,
  event_type text not null check (event_type in ('message', 'choice', 'cloze', 'permission', 'reminder')),
  payload jsonb not null default '{}'
);
create index episode_chat_session_events_session_idx on public.episode_chat_session_events (session_id);

create table public.episode_chat_session_event_locales (
  event_id text not null references public.episode_chat_session_events (id) on delete cascade,
  locale text not null,
  payload jsonb not null default '{}',
  primary key (event_id, locale)
);

create table public.call_scripts (
  id text primary key default gen_random_uuid()::text,
  character_id text references public.characters (id) on delete cascade,
  script_key text,
  dataset_name text not null,
  storage_bucket text not null,
  storage_path text not null,
  title text,
  script_order integer not null,
  is_active boolean not null default true
);

-- Settings and reviewers ---------------------------------------------------

create table public.app_settings (
  id integer primary key check (id = 1),
  google_meet_url text
);

create table public.natives (
  id uuid primary key default gen_random_uuid(),
  display_name text not null,
  profile_image_url text,
  email text
);

-- An entry card repeats the names of its character and its bundle, so that one read draws the list.
create function public.copy_chat_card_names() returns trigger
language plpgsql set search_path = '' as $$
begin
  select c.key, coalesce(c.roman_name, c.key) into new.character_key, new.character_roman_name
    from public.characters c where c.id = new.character_id;
  select b.slug into new.bundle_slug from public.scene_chat_bundles b where b.id = new.bundle_id;
  return new;
end $$;
create trigger copy_names before insert or update on public.scene_chat_entrypoint_cards
  for each row execute function public.copy_chat_card_names();

create function public.refresh_chat_card_names() returns trigger
language plpgsql set search_path = '' as $$
begin
  update public.scene_chat_entrypoint_cards set character_id = new.id where character_id = new.id;
  return null;
end $$;
create trigger refresh_chat_cards after update of key, roman_name on public.characters
  for each row when (old.key is distinct from new.key or old.roman_name is distinct from new.roman_name)
  execute function public.refresh_chat_card_names();
