-- Chats with characters, and the calls that characters make.

-- Scene chats --------------------------------------------------------------

create table public.scene_chat_bundles (
  id text primary key default gen_random_uuid()::text,
  slug text not null unique,
  title text not null,
  document jsonb not null
);
alter table public.scene_chat_bundles enable row level security;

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
create trigger touch_updated_at before update on public.scene_chat_entrypoint_cards
  for each row execute function public.touch_updated_at();
alter table public.scene_chat_entrypoint_cards enable row level security;
grant select on public.scene_chat_entrypoint_cards to anon, authenticated;
create policy "everybody reads" on public.scene_chat_entrypoint_cards for select to anon, authenticated using (true);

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
create trigger touch_updated_at before update on public.user_scene_chat_session_state
  for each row execute function public.touch_updated_at();
alter table public.user_scene_chat_session_state enable row level security;
grant select on public.user_scene_chat_session_state to anon, authenticated;
create policy "own rows: select" on public.user_scene_chat_session_state for select to anon, authenticated
  using (user_id = (select auth.uid()));

-- What an operator's language model and voice are asked for ----------------

create table public.user_model_calls (
  user_id uuid primary key references auth.users (id) on delete cascade,
  day date not null,
  calls integer not null
);
alter table public.user_model_calls enable row level security;

-- What learners without an identity and those of the last day have asked for together. It stays when an account goes.
create table public.newcomer_model_calls (
  day date primary key,
  calls integer not null
);
alter table public.newcomer_model_calls enable row level security;

-- Each call costs money. Two hundred are an hour of chatting; somebody without an identity has a tenth of it. Anybody
-- can open accounts, and open one again after deleting it, so newcomers also share a limit. The day is the same for
-- all, since a learner can change their time zone.
create function public.take_model_call(p_user_id uuid) returns boolean
language plpgsql security definer set search_path = '' as $$
declare
  v_day constant date := (now() at time zone 'UTC')::date;
  v_user auth.users;
begin
  select * into v_user from auth.users u where u.id = p_user_id;
  insert into public.user_model_calls as known (user_id, day, calls) values (p_user_id, v_day, 1)
    on conflict (user_id) do update
      set day = excluded.day, calls = case when known.day = excluded.day then known.calls else 0 end + 1
      where known.day <> excluded.day or known.calls < case when v_user.is_anonymous then 20 else 200 end;
  if found and (v_user.is_anonymous or v_user.created_at > now() - interval '1 day') then
    insert into public.newcomer_model_calls as known (day, calls) values (v_day, 1)
      on conflict (day) do update set calls = known.calls + 1 where known.calls < 5000;
  end if;
  return found;
end $$;

-- Characters that learners wish for ----------------------------------------

-- The device names the request, so that one that is sent again is there once. Learners only add; `answered_at` is
-- for whoever answers.
create table public.character_requests (
  user_id uuid not null references auth.users (id) on delete cascade,
  id text not null,
  name text not null default '',
  appearance text not null default '',
  relationship text not null default '',
  greeting text not null default '',
  created_at timestamptz not null default now(),
  answered_at timestamptz,
  primary key (user_id, id),
  constraint text_length check (greatest(char_length(id), char_length(name), char_length(appearance),
    char_length(relationship), char_length(greeting)) <= 500),
  constraint says_something check (concat(name, appearance, relationship, greeting) ~ '\S')
);
select public.limit_storage('character_requests', '1 MB');
alter table public.character_requests enable row level security;
grant insert (user_id, id, name, appearance, relationship, greeting) on public.character_requests
  to anon, authenticated;
create policy "own rows: insert" on public.character_requests for insert to anon, authenticated
  with check (user_id = (select auth.uid()));

-- Practice calls -----------------------------------------------------------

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
alter table public.call_scripts enable row level security;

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
  primary key (user_id, session_id, call_script_id, local_date),
  constraint text_length check (greatest(char_length(session_id), char_length(character_id),
    char_length(call_script_id), char_length(timezone)) <= 500)
);
select public.limit_storage('call_practice_completions', '5 MB');
alter table public.call_practice_completions enable row level security;

-- A session id names an entry card's call, or a card.
create function public.call_session_character(p_session_id text) returns text
language sql stable set search_path = '' as $$
  select character_id from public.scene_chat_entrypoint_cards
  where p_session_id in (call_practice_session_id, id)
  order by call_practice_session_id is not distinct from p_session_id desc, display_order limit 1;
$$;

-- Calls never run out: when each script is done, the one done longest ago comes again.
create function public.get_call_practice_state(p_session_id text, p_timezone text)
returns table (
  can_start_today boolean, completed_today boolean, character_completed_calls integer,
  next_script_id text, next_script_key text, next_dataset_name text, next_storage_bucket text,
  next_storage_path text, next_title text, next_script_order integer,
  all_scripts_completed boolean, last_completed_local_date date)
language plpgsql stable security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
  v_character text := public.call_session_character(p_session_id);
  v_today date := public.learner_today(v_user, p_timezone);
  -- The general scripts are in another voice: they serve only characters who have none of their own.
  v_speaker text := (
    select s.character_id from public.call_scripts s where s.is_active and s.character_id = v_character limit 1);
begin
  perform public.require_caller(v_user);
  return query
    with done as (
      select c.* from public.call_practice_completions c
      where c.user_id = v_user and c.character_id is not distinct from v_character
        and (v_character is not null or c.session_id = p_session_id)
    ), totals as (
      select count(*)::integer as calls, max(d.local_date) as last_day,
        coalesce(bool_or(d.local_date = v_today), false) as today
      from done d
    ), next as (
      select s.*, (select max(d.local_date) from done d where d.call_script_id = s.id) as done_on
      from public.call_scripts s
      where s.is_active and s.character_id is not distinct from v_speaker
      order by done_on nulls first, s.script_order, s.id limit 1
    )
    select not t.today and n.id is not null, t.today, t.calls,
      n.id, n.script_key, n.dataset_name, n.storage_bucket, n.storage_path, n.title, n.script_order,
      n.id is null or n.done_on is not null, t.last_day
    from totals t left join next n on true;
end $$;
grant execute on function public.get_call_practice_state to authenticated;

-- One call a day counts with each character, also when two devices end theirs together: the later one awaits
-- its turn. It counts for the day on which it began.
create function public.complete_call_practice_session(
  p_session_id text, p_call_script_id text, p_completed_sentence_count integer, p_duration_seconds integer,
  p_timezone text)
returns table (
  can_start_today boolean, completed_today boolean, character_completed_calls integer,
  next_script_id text, next_script_key text, next_dataset_name text, next_storage_bucket text,
  next_storage_path text, next_title text, next_script_order integer,
  all_scripts_completed boolean, last_completed_local_date date)
language plpgsql security definer set search_path = '' as $$
declare
  v_zone text := public.learner_zone(auth.uid(), p_timezone);
  v_day date := public.learner_day(
    auth.uid(), public.step_time() - p_duration_seconds * interval '1 second', v_zone);
  v_character text := public.call_session_character(p_session_id);
begin
  perform public.require_caller(auth.uid());
  if not exists (select 1 from public.call_scripts s where s.id = p_call_script_id) then
    raise exception 'Call script not found' using errcode = '22023';
  end if;
  if (p_duration_seconds >= 0 and p_completed_sentence_count >= 0) is not true then
    raise exception 'Seconds and sentences must be zero or more' using errcode = '22023';
  end if;
  -- Before the next statement, which sees only the calls that were stored when it began.
  perform public.await_turn();
  if not public.is_repeated_step('call') and not exists (
    select 1 from public.call_practice_completions c
    where c.user_id = auth.uid() and c.local_date = v_day and c.character_id is not distinct from v_character
      and (v_character is not null or c.session_id = p_session_id)
      -- A booked call that has been taken since counts as well.
      and not exists (
        select 1 from public.episode_chat_call_schedules s
        where s.user_id = c.user_id and s.character_id = c.character_id and s.answered_at > c.created_at)
  ) then
    insert into public.call_practice_completions (
      user_id, session_id, character_id, call_script_id, local_date, timezone,
      completed_sentence_count, duration_seconds)
    values (
      auth.uid(), p_session_id, v_character, p_call_script_id, v_day, v_zone,
      p_completed_sentence_count, p_duration_seconds)
    on conflict do nothing;
  end if;
  return query select * from public.get_call_practice_state(p_session_id, p_timezone);
end $$;
grant execute on function public.complete_call_practice_session to authenticated;

-- Booked calls -------------------------------------------------------------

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
  created_at timestamptz not null default now(),
  constraint text_length check (greatest(char_length(session_id), char_length(character_id),
    char_length(timezone), char_length(native_call_uuid)) <= 500)
);
select public.limit_storage('episode_chat_call_schedules', '5 MB');
create index episode_chat_call_schedules_user_idx on public.episode_chat_call_schedules (user_id, session_id);
-- A character calls once at one moment.
create unique index episode_chat_call_schedules_open_key
  on public.episode_chat_call_schedules (user_id, session_id, scheduled_at) where status in ('scheduled', 'ringing');

-- A call that nobody took stops being open after an hour.
alter table public.episode_chat_call_schedules enable row level security;
grant select on public.episode_chat_call_schedules to anon, authenticated;
create policy "own calls, open ones for an hour" on public.episode_chat_call_schedules
  for select to anon, authenticated
  using (
    user_id = (select auth.uid())
    and (status not in ('scheduled', 'ringing') or scheduled_at > now() - interval '60 minutes')
  );

-- A booking that comes again, after a lost answer or from a second device, gets the call that is there.
create function public.schedule_episode_chat_call(
  p_session_id text, p_scheduled_at timestamptz, p_timezone text, p_native_call_uuid text default null)
returns public.episode_chat_call_schedules
language plpgsql security definer set search_path = '' as $$
declare
  v_character text := public.call_session_character(p_session_id);
  v_row public.episode_chat_call_schedules;
begin
  perform public.require_caller(auth.uid());
  if v_character is null then
    raise exception 'Call session not found';
  end if;
  insert into public.episode_chat_call_schedules as s
    (user_id, session_id, character_id, scheduled_at, timezone, native_call_uuid)
    values (auth.uid(), p_session_id, v_character, p_scheduled_at,
      public.valid_time_zone(p_timezone), nullif(p_native_call_uuid, ''))
    on conflict (user_id, session_id, scheduled_at) where status in ('scheduled', 'ringing') do update set
      timezone = excluded.timezone,
      native_call_uuid = coalesce(excluded.native_call_uuid, s.native_call_uuid)
    returning s.* into v_row;
  return v_row;
end $$;
grant execute on function public.schedule_episode_chat_call to authenticated;

create function public.cancel_episode_chat_call(p_call_id text)
returns public.episode_chat_call_schedules
language plpgsql security definer set search_path = '' as $$
declare
  v_row public.episode_chat_call_schedules;
begin
  perform public.await_turn();
  select s.* into v_row from public.episode_chat_call_schedules s
    where s.id = p_call_id and s.user_id = auth.uid() for update;
  if not found then
    raise exception 'Call not found';
  end if;
  if v_row.status = 'answered' then
    raise exception 'Call already answered';
  end if;
  update public.episode_chat_call_schedules s set status = 'canceled'
    where s.id = p_call_id returning s.* into v_row;
  return v_row;
end $$;
grant execute on function public.cancel_episode_chat_call to authenticated;

create function public.mark_episode_chat_call_answered(p_call_id text) returns public.episode_chat_call_schedules
language plpgsql security definer set search_path = '' as $$
declare
  v_row public.episode_chat_call_schedules;
begin
  perform public.await_turn();
  update public.episode_chat_call_schedules s
    set status = 'answered', answered_at = coalesce(s.answered_at, now())
    where s.id = p_call_id and s.user_id = auth.uid() returning s.* into v_row;
  if not found then
    raise exception 'Call not found';
  end if;
  return v_row;
end $$;
grant execute on function public.mark_episode_chat_call_answered to authenticated;

-- Push tokens of calls -----------------------------------------------------

create table public.episode_chat_voip_push_tokens (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  platform text not null,
  token text not null,
  environment text not null,
  is_active boolean not null default true,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (platform, token),
  constraint text_length check (greatest(char_length(platform), char_length(token), char_length(environment)) <= 500)
);
select public.limit_storage('episode_chat_voip_push_tokens', '1 MB', true);
create index episode_chat_voip_push_tokens_user_idx on public.episode_chat_voip_push_tokens (user_id);
create trigger touch_updated_at before update on public.episode_chat_voip_push_tokens
  for each row execute function public.touch_updated_at();
alter table public.episode_chat_voip_push_tokens enable row level security;
grant select, update on public.episode_chat_voip_push_tokens to anon, authenticated;
create policy "own rows: select" on public.episode_chat_voip_push_tokens for select to anon, authenticated
  using (user_id = (select auth.uid()));
create policy "own rows: update" on public.episode_chat_voip_push_tokens for update to anon, authenticated
  using (user_id = (select auth.uid())) with check (user_id = (select auth.uid()));

create function public.upsert_episode_chat_voip_push_token(p_token text, p_platform text, p_environment text)
returns void
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_caller(auth.uid());
  insert into public.episode_chat_voip_push_tokens (user_id, platform, token, environment)
    values (auth.uid(), p_platform, p_token, p_environment)
    on conflict (platform, token) do update set
      user_id = excluded.user_id, environment = excluded.environment, is_active = true;
end $$;
grant execute on function public.upsert_episode_chat_voip_push_token to authenticated;

-- Also asked for after the end of a session, when there is nothing left to clear.
create function public.clear_episode_chat_voip_push_token(p_token text default null) returns void
language sql security definer set search_path = '' as $$
  update public.episode_chat_voip_push_tokens t set is_active = false
    where t.user_id = auth.uid() and t.token = p_token;
$$;
grant execute on function public.clear_episode_chat_voip_push_token to anon, authenticated;
