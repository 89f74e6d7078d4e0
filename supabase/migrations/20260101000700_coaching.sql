-- Help from people: bookings with a coach, and recordings that native speakers review.

-- The one row of settings that the app reads: the address of the coaching's booking page.
create table public.app_settings (
  id integer primary key check (id = 1),
  google_meet_url text
);
alter table public.app_settings enable row level security;
grant select on public.app_settings to anon, authenticated;
create policy "everybody reads" on public.app_settings for select to anon, authenticated using (true);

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
  created_at timestamptz not null default now(),
  constraint text_length check (greatest(char_length(scenario_id), char_length(scenario_name)) <= 500),
  constraint document_size check (greatest(octet_length(metadata::text), octet_length(transcript::text)) <= 20000)
);
select public.limit_storage('conversation_sessions', '1 MB', true);
create index conversation_sessions_user_idx on public.conversation_sessions (user_id);
alter table public.conversation_sessions enable row level security;
grant select, insert, update on public.conversation_sessions to anon, authenticated;
create policy "own rows: select" on public.conversation_sessions for select to anon, authenticated
  using (user_id = (select auth.uid()));
create policy "own rows: insert" on public.conversation_sessions for insert to anon, authenticated
  with check (user_id = (select auth.uid()));
create policy "own rows: update" on public.conversation_sessions for update to anon, authenticated
  using (user_id = (select auth.uid())) with check (user_id = (select auth.uid()));

-- Reviewers are people with an address, which is for identified learners only. Anybody gets an anonymous account by
-- asking, so it is no reason to show it.
create table public.natives (
  id uuid primary key default gen_random_uuid(),
  display_name text not null,
  profile_image_url text,
  email text
);
alter table public.natives enable row level security;
grant select on public.natives to anon, authenticated;
create policy "accounts read" on public.natives for select to authenticated
  using (not coalesce(((select auth.jwt()) ->> 'is_anonymous')::boolean, false));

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
  updated_at timestamptz not null default now(),
  constraint text_length check (greatest(char_length(status), char_length(conversation_session_id),
    char_length(scenario_id), char_length(scenario_name)) <= 500),
  constraint document_size check (greatest(octet_length(selected_audio_ids::text),
    octet_length(target_reviewer_ids::text), octet_length(transcript::text),
    octet_length(audio_file_urls::text)) <= 20000)
);
select public.limit_storage('native_feedback_requests', '1 MB', true);
create index native_feedback_requests_user_idx on public.native_feedback_requests (user_id);
create trigger touch_updated_at before update on public.native_feedback_requests
  for each row execute function public.touch_updated_at();
alter table public.native_feedback_requests enable row level security;
grant select, insert, update on public.native_feedback_requests to anon, authenticated;
create policy "own rows: select" on public.native_feedback_requests for select to anon, authenticated
  using (user_id = (select auth.uid()));
create policy "own rows: insert" on public.native_feedback_requests for insert to anon, authenticated
  with check (user_id = (select auth.uid()));
create policy "own rows: update" on public.native_feedback_requests for update to anon, authenticated
  using (user_id = (select auth.uid())) with check (user_id = (select auth.uid()));

-- A review of a recording is seen by the learner who asked for it and by the reviewer who wrote it.
create table public.native_feedback_responses (
  id uuid primary key default gen_random_uuid(),
  request_id uuid not null references public.native_feedback_requests (id) on delete cascade,
  reviewer_id uuid not null references public.natives (id) on delete cascade,
  audio_id text not null,
  review_text text not null,
  audio_url text,
  created_at timestamptz not null default now(),
  constraint text_length check (char_length(audio_id) <= 500),
  constraint long_text_length check (greatest(char_length(review_text), char_length(audio_url)) <= 5000)
);
create index native_feedback_responses_request_idx on public.native_feedback_responses (request_id);
alter table public.native_feedback_responses enable row level security;
grant select, insert on public.native_feedback_responses to anon, authenticated;
create policy "own requests and own reviews" on public.native_feedback_responses
  for select to anon, authenticated
  using (
    reviewer_id = (select auth.uid())
    or exists (
      select 1 from public.native_feedback_requests r
      where r.id = request_id and r.user_id = (select auth.uid())
    )
  );
-- Whoever is no reviewer is refused here, before a row is written, and not by the key to the reviewers.
create policy "reviewers answer" on public.native_feedback_responses
  for insert to anon, authenticated
  with check (
    reviewer_id = (select auth.uid())
    and exists (select 1 from public.natives n where n.id = reviewer_id)
  );
