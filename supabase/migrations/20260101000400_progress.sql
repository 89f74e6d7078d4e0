-- Progress: finished lessons, active days and streaks, reviews of words, letters of the alphabet.

-- Steps that count once ----------------------------------------------------

-- A step that arrives twice counts once. Its id comes in the header "x-step-id"; a call without one always counts.
create table public.user_counted_steps (
  user_id uuid not null references auth.users (id) on delete cascade,
  counter text not null,
  step_id text not null,
  created_at timestamptz not null default now(),
  primary key (user_id, counter, step_id),
  constraint text_length check (greatest(char_length(counter), char_length(step_id)) <= 500)
);
create index user_counted_steps_age_idx on public.user_counted_steps (user_id, created_at);
-- Every step writes here, and rows are small: now and then is often enough.
select public.limit_storage('user_counted_steps', null);
alter table public.user_counted_steps enable row level security;

-- Notes the step in the caller's transaction: one that fails is not noted. Ask once for each thing that is counted.
-- A step can come again as long as the device that sent it hasn't heard the answer. After two months nobody waits.
-- Ids that another write is just taking out are left to it: two writes that waited for each other would fail.
-- Whoever sends more than there is room for loses the oldest ids, never a step.
create function public.is_repeated_step(p_counter text) returns boolean
language plpgsql set search_path = '' as $$
declare
  v_step text := nullif(current_setting('request.headers', true), '')::jsonb ->> 'x-step-id';
  v_kept_since timestamptz := now() - interval '60 days';
begin
  perform public.await_turn();
  if v_step is null or auth.uid() is null then
    return false;
  end if;
  if public.storage_room(auth.uid(), 'user_counted_steps', '5 MB') < 0 then
    select greatest(v_kept_since, o.created_at) into v_kept_since from public.user_counted_steps o
      where o.user_id = auth.uid() order by o.created_at offset 100 limit 1;
  end if;
  delete from public.user_counted_steps s
    using (
      select o.counter, o.step_id from public.user_counted_steps o
      where o.user_id = auth.uid() and o.created_at < v_kept_since and o.step_id <> v_step
      for update skip locked
    ) as old
    where s.user_id = auth.uid() and s.counter = old.counter and s.step_id = old.step_id;
  insert into public.user_counted_steps (user_id, counter, step_id) values (auth.uid(), p_counter, v_step)
    on conflict do nothing;
  return not found;
end $$;

-- When the learner took the step that this call brings. Its age comes in the header "x-step-age-ms", so no device's
-- clock matters; nothing is done in the future. A call without one brings what is done now.
create function public.step_time() returns timestamptz
language sql stable set search_path = '' as $$
  select now() - greatest(0, coalesce(
    (nullif(current_setting('request.headers', true), '')::jsonb ->> 'x-step-age-ms')::bigint, 0)
  ) * interval '1 millisecond';
$$;

-- Lessons and conversations ------------------------------------------------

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
  -- When the learner was at the place that the metadata names.
  placed_at timestamptz,
  started_at timestamptz,
  completed_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (user_id, content_type, content_id),
  unique (user_id, content_type, scene_id),
  unique (user_id, content_type, episode_conversation_id),
  constraint text_length check (greatest(char_length(content_id), char_length(course_item_id),
    char_length(scene_id), char_length(episode_conversation_id)) <= 500),
  constraint document_size check (octet_length(metadata::text) <= 20000)
);
select public.limit_storage('user_content_progress', '5 MB', true);
create trigger touch_updated_at before update on public.user_content_progress
  for each row execute function public.touch_updated_at();
alter table public.user_content_progress enable row level security;
grant select, insert, update, delete on public.user_content_progress to anon, authenticated;
create policy "own rows: select" on public.user_content_progress for select to anon, authenticated
  using (user_id = (select auth.uid()));
create policy "own rows: insert" on public.user_content_progress for insert to anon, authenticated
  with check (user_id = (select auth.uid()));
create policy "own rows: update" on public.user_content_progress for update to anon, authenticated
  using (user_id = (select auth.uid())) with check (user_id = (select auth.uid()));
create policy "own rows: delete" on public.user_content_progress for delete to anon, authenticated
  using (user_id = (select auth.uid()));

-- A status never falls, however late an older step arrives: not from "completed", and not from "in_progress".
create function public.keep_completed_status() returns trigger
language plpgsql set search_path = '' as $$
declare
  v_order constant text[] := array['not_started', 'in_progress', 'completed'];
begin
  if array_position(v_order, new.status) < array_position(v_order, old.status) then
    new.status := old.status;
  end if;
  if old.status = 'completed' then
    new.completed_at := coalesce(new.completed_at, old.completed_at);
  end if;
  return new;
end $$;
create trigger keep_completed before update on public.user_content_progress
  for each row execute function public.keep_completed_status();

-- What a device reads before it changes a row: all rows that stand for a piece of content, and the time by which it
-- reckons its own steps.
create function public.find_content_progress(
  p_content_type text, p_content_id text, p_scene_id text default null, p_episode_conversation_id text default null
) returns jsonb
language sql stable set search_path = '' as $$
  select jsonb_build_object('now', now(), 'rows', coalesce(jsonb_agg(to_jsonb(p)), '[]'))
  from public.user_content_progress p
  where p.user_id = auth.uid() and p.content_type = p_content_type and case when p_scene_id is null
    then p.content_id = p_content_id or p.episode_conversation_id = p_episode_conversation_id
    else p.scene_id = p_scene_id end;
$$;
grant execute on function public.find_content_progress to authenticated;

-- The app watches its changes.
alter publication supabase_realtime add table public.user_content_progress;

-- Active days and streaks --------------------------------------------------

create table public.user_daily_activities (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  activity_date date not null,
  lesson_count integer not null default 0 check (lesson_count >= 0),
  pronunciation_count integer not null default 0 check (pronunciation_count >= 0),
  -- Where the learner was; null for a day that a client has reckoned.
  time_zone text,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  -- A learner's days lie far apart on the disk, so the key brings all that a streak asks for.
  unique (user_id, activity_date) include (lesson_count, pronunciation_count, time_zone),
  constraint text_length check (char_length(time_zone) <= 500)
);
select public.limit_storage('user_daily_activities', '2 MB');
create trigger touch_updated_at before update on public.user_daily_activities
  for each row execute function public.touch_updated_at();
alter table public.user_daily_activities enable row level security;
grant select, insert on public.user_daily_activities to anon, authenticated;
create policy "own rows: select" on public.user_daily_activities for select to anon, authenticated
  using (user_id = (select auth.uid()));
create policy "own rows: insert" on public.user_daily_activities for insert to anon, authenticated
  with check (user_id = (select auth.uid()));

-- The days that have come. One after the learner's today comes from a wrong clock, or from a place further east.
create function public.active_days(p_user_id uuid, p_today date)
returns table (activity_date date, lesson_count integer, pronunciation_count integer, time_zone text)
language sql stable set search_path = '' as $$
  select a.activity_date, a.lesson_count, a.pronunciation_count, a.time_zone from public.user_daily_activities a
  where a.user_id = p_user_id and a.lesson_count + a.pronunciation_count > 0
    and a.activity_date <= p_today + (a.time_zone is not null)::integer;
$$;

-- The current streak is the run of days that today belongs to or would continue. A flight east can take a whole day:
-- active days with one empty day between them are neighbours where the learner went east between them.
create function public.learner_streak(p_user_id uuid, p_time_zone text default null)
returns table (current_streak integer, longest_streak integer, last_activity_date date)
language sql stable set search_path = '' as $$
  with today as (
    select public.learner_today(p_user_id, p_time_zone) as day, public.learner_zone(p_user_id, p_time_zone) as zone
  ), days as (
    select a.activity_date as day, a.time_zone as zone, 1 as active
      from today t, lateral public.active_days(p_user_id, t.day) a
    union all select t.day, t.zone, 0 from today t
  ), steps as (
    select d.*, case d.day - lag(d.day) over previous
        when 0 then 0 when 1 then 0
        when 2 then (not public.went_east(lag(d.zone) over previous, d.zone, d.day))::integer
        else 1 end as begins
      from days d window previous as (order by d.day, d.active desc)
  ), runs as (
    select sum(r.active)::integer as days, bool_or(r.active = 0) as is_current
      from (select s.*, sum(s.begins) over (order by s.day, s.active desc) as run from steps s) as r group by r.run
  )
  select (select r.days from runs r where r.is_current), (select max(r.days) from runs r),
    (select max(d.day) from days d where d.active = 1);
$$;

-- Days that are written at the same moment, as after a time without a connection, don't see each other. The later
-- one waits for the profile and then counts them all, once for however many days a statement writes.
create function public.copy_streak_to_profiles() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform 1 from public.user_profiles p where p.id in (select d.user_id from days d) order by p.id for update;
  update public.user_profiles p set streak = jsonb_build_object(
      'current', s.current_streak, 'longest', s.longest_streak, 'lastPracticeDate', s.last_activity_date)
    from (select distinct d.user_id from days d) as l, lateral public.learner_streak(l.user_id) s
    where p.id = l.user_id;
  return null;
end $$;
create trigger copy_streak after insert on public.user_daily_activities
  referencing new table as days for each statement execute function public.copy_streak_to_profiles();
create trigger copy_changed_streak after update on public.user_daily_activities
  referencing new table as days for each statement execute function public.copy_streak_to_profiles();

-- Lessons, spoken attempts and episodes all count through this.
create function public.add_activity(p_user_id uuid, p_date date, p_type text, p_time_zone text) returns void
language plpgsql set search_path = '' as $$
begin
  if p_type is null or p_type not in ('lesson', 'pronunciation') then
    raise exception 'Unknown activity type' using errcode = '22023';
  end if;
  if public.is_repeated_step('activity') then
    return;
  end if;
  insert into public.user_daily_activities as a (
    user_id, activity_date, lesson_count, pronunciation_count, time_zone)
    values (p_user_id, p_date, (p_type = 'lesson')::integer, (p_type = 'pronunciation')::integer, p_time_zone)
    on conflict (user_id, activity_date) do update set
      time_zone = coalesce(a.time_zone, excluded.time_zone),
      lesson_count = a.lesson_count + excluded.lesson_count,
      pronunciation_count = a.pronunciation_count + excluded.pronunciation_count;
end $$;

create function public.increment_daily_activity(p_user_id uuid, p_activity_date date, p_activity_type text)
returns void
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_caller(p_user_id);
  perform public.add_activity(p_user_id, least(p_activity_date, public.learner_today(p_user_id)), p_activity_type,
    public.learner_zone(p_user_id));
end $$;
grant execute on function public.increment_daily_activity to authenticated;

create function public.get_user_streak_data(p_user_id uuid, p_time_zone text default null)
returns table (
  current_streak integer, longest_streak integer, last_activity_date date,
  today_has_activity boolean, weekly_activity jsonb, server_time timestamptz)
language plpgsql stable security definer set search_path = '' as $$
#variable_conflict use_column
declare
  v_today date := public.learner_today(p_user_id, p_time_zone);
begin
  perform public.require_caller(p_user_id);
  return query
    select s.current_streak, s.longest_streak, s.last_activity_date,
      exists (select 1 from public.active_days(p_user_id, v_today) a where a.activity_date = v_today),
      coalesce((
        select jsonb_object_agg(a.activity_date, jsonb_build_object(
          'lesson_count', a.lesson_count, 'pronunciation_count', a.pronunciation_count, 'time_zone', a.time_zone))
        from public.active_days(p_user_id, v_today) a where a.activity_date > v_today - 14), '{}'::jsonb),
      now()
    from public.learner_streak(p_user_id, p_time_zone) s;
end $$;
grant execute on function public.get_user_streak_data to authenticated;

create function public.get_monthly_activity_calendar(p_user_id uuid, p_year integer, p_month integer)
returns table (activity_date date, lesson_count integer, pronunciation_count integer, has_activity boolean)
language plpgsql stable security definer set search_path = '' as $$
#variable_conflict use_column
begin
  perform public.require_caller(p_user_id);
  return query
    select a.activity_date, a.lesson_count, a.pronunciation_count, true
    from public.active_days(p_user_id, public.learner_today(p_user_id)) a
    where a.activity_date >= make_date(p_year, p_month, 1)
      and a.activity_date < make_date(p_year, p_month, 1) + interval '1 month'
    order by a.activity_date;
end $$;
grant execute on function public.get_monthly_activity_calendar to authenticated;

-- Reviews of words ---------------------------------------------------------

create table public.user_reviews (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  content_id text,
  word_media_key text,
  srs_stage integer not null default 0,
  next_review_at timestamptz not null,
  last_reviewed_at timestamptz,
  status text not null default 'due',
  -- The learner's day; where it is missing, it follows from the creation.
  learned_on date,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (user_id, word_media_key),
  constraint text_length check (greatest(char_length(content_id), char_length(word_media_key),
    char_length(status)) <= 500)
);
select public.limit_storage('user_reviews', '5 MB');
create trigger touch_updated_at before update on public.user_reviews
  for each row execute function public.touch_updated_at();
alter table public.user_reviews enable row level security;
grant select, insert, delete on public.user_reviews to anon, authenticated;
create policy "own rows: select" on public.user_reviews for select to anon, authenticated
  using (user_id = (select auth.uid()));
create policy "own rows: insert" on public.user_reviews for insert to anon, authenticated
  with check (user_id = (select auth.uid()));
create policy "own rows: delete" on public.user_reviews for delete to anon, authenticated
  using (user_id = (select auth.uid()));

create function public.review_interval(p_stage integer) returns interval
language sql immutable set search_path = '' as $$
  select make_interval(days => case p_stage
    when 0 then 1 when 1 then 3 when 2 then 7 when 3 then 14 when 4 then 30 else 60 end);
$$;

-- A device's clock can be days ahead. The time between reviews goes by the backend's: a new word isn't put off,
-- and a reviewed one isn't due again at once.
create function public.limit_review_times() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  new.next_review_at := least(new.next_review_at, now() + public.review_interval(new.srs_stage));
  new.created_at := least(new.created_at, now());
  return new;
end $$;
create trigger limit_times before insert on public.user_reviews
  for each row execute function public.limit_review_times();

-- Whatever a learner finishes counts through this, all at once: the day, and the words that it taught, which come up
-- for review a day later. `p_taught` names them, or the learning items of an episode; those of a scene follow from it.
-- Answers both, and which of the words the learner hadn't met before. The day is that of the place where it was done,
-- and the profile takes the zone of the newest step. The day also counts when there is no room for the words.
create function public.record_ending(
  p_time_zone text, p_activity_type text default 'lesson', p_taught text[] default '{}', p_scene_id text default null
) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
  v_at timestamptz := public.step_time();
  v_zone text;
  v_day date;
  v_keys text[];
  v_words jsonb;
  -- Words that were learned before. A step that arrives again finds its own.
  v_known_before timestamptz := 'infinity';
begin
  perform public.require_caller(v_user);
  perform public.require_short_list(p_taught);
  if public.is_repeated_step('ending') then
    v_known_before := v_at - interval '1 minute';
  end if;
  v_zone := public.learner_zone(v_user, p_time_zone);
  v_day := public.learner_day(v_user, v_at, v_zone);
  update public.user_profiles p set timezone = v_zone, timezone_at = greatest(p.timezone_at, v_at)
    where p.id = v_user and public.valid_time_zone(p_time_zone) <> 'UTC'
      and (p.timezone_at <= v_at or public.valid_time_zone(p.timezone) = 'UTC');
  perform public.add_activity(v_user, v_day, p_activity_type, v_zone);
  select array_agg(m.storage_key),
      jsonb_agg(jsonb_build_object('key', m.storage_key, 'isWord', m.media_type = 'word', 'isNew', not exists (
        select from public.user_reviews r
        where r.user_id = v_user and r.word_media_key = m.storage_key and r.created_at < v_known_before)))
    into v_keys, v_words from public.word_media m
    where m.storage_key = any (p_taught)
      or m.storage_key in (select k.word_media_key from public.get_drama_review_word_media_keys(p_taught) k)
      or m.storage_key in (select v.word_media_key from public.course_item_vocabulary v where v.scene_id = p_scene_id);
  begin
    insert into public.user_reviews (user_id, word_media_key, next_review_at, learned_on, created_at)
      select v_user, taught, v_at + public.review_interval(0), v_day, v_at from unnest(v_keys) as taught
      on conflict (user_id, word_media_key) do nothing;
  exception when program_limit_exceeded then
    v_words := null;
  end;
  return jsonb_build_object('day', v_day, 'words', coalesce(v_words, '[]'));
end $$;
grant execute on function public.record_ending to authenticated;

-- A word that was reviewed on two devices moves one stage: it must have been due when the learner reviewed it.
create function public.advance_user_reviews_stage_by_word_media(p_word_media_keys text[]) returns void
language plpgsql security definer set search_path = '' as $$
declare
  v_at timestamptz := public.step_time();
begin
  perform public.require_short_list(p_word_media_keys);
  if public.is_repeated_step('review') then
    return;
  end if;
  update public.user_reviews r set
    srs_stage = r.srs_stage + 1,
    last_reviewed_at = v_at,
    next_review_at = v_at + public.review_interval(r.srs_stage + 1)
  where r.user_id = auth.uid() and r.word_media_key = any (p_word_media_keys) and r.next_review_at <= v_at;
end $$;
grant execute on function public.advance_user_reviews_stage_by_word_media to authenticated;

-- How many reviews are due, and the earliest of them with their words: one small answer after any absence.
-- A review whose word is gone could never be shown, so it counts nowhere.
-- `p_except` names words whose review is done and still on its way from the device.
-- The count alone may look ahead, for a reminder that comes later. What is reviewed is due by the backend's own clock.
create function public.get_due_reviews(
  p_user_id uuid, p_now timestamptz, p_limit integer, p_except text[] default '{}'
) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_caller(p_user_id);
  perform public.require_short_list(p_except);
  return (
    with due as (
      select r.id, r.word_media_key, r.srs_stage, r.next_review_at
      from public.user_reviews r join public.word_media m on m.storage_key = r.word_media_key
      where r.user_id = p_user_id and r.next_review_at <= case when p_limit = 0 then coalesce(p_now, now()) else least(p_now, now()) end
        and r.word_media_key <> all (coalesce(p_except, '{}'))
    ), earliest as (
      select * from due order by next_review_at, word_media_key limit least(p_limit, 100)
    )
    select jsonb_build_object(
      'due_count', (select count(*) from due),
      'reviews', coalesce(
        jsonb_agg(to_jsonb(e) || jsonb_build_object('word_media', jsonb_build_object(
          'storage_key', m.storage_key, 'word_kor', m.word_kor, 'roman', m.roman, 'meaning_en', m.meaning_en,
          'meaning_i18n', m.meaning_i18n, 'media_type', m.media_type, 'has_overlay', m.has_overlay,
          'has_image', m.has_image, 'has_audio', m.has_audio, 'updated_at', m.updated_at))
          order by e.next_review_at, e.word_media_key),
        '[]'::jsonb))
    from earliest e join public.word_media m on m.storage_key = e.word_media_key
  );
end $$;
grant execute on function public.get_due_reviews to authenticated;

-- Both also name the words, so that a device can tell whether a lesson that is still on its way brings new ones.
create function public.get_total_learning_stats(p_user_id uuid)
returns table (total_words integer, total_phrases integer, word_media_keys text[])
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_caller(p_user_id);
  return query
    select (count(*) filter (where m.media_type = 'word'))::integer,
      (count(*) filter (where m.media_type = 'sentence'))::integer,
      coalesce(array_agg(m.storage_key), '{}')
    from public.user_reviews r join public.word_media m on m.storage_key = r.word_media_key
    where r.user_id = p_user_id;
end $$;
grant execute on function public.get_total_learning_stats to authenticated;

-- The card that draws these days scales itself by every day it is given, so it gets its own window only.
create function public.get_weekly_learning_stats(
  p_user_id uuid, p_current_streak integer default null, p_last_activity_date date default null,
  p_time_zone text default null)
returns table (total_words integer, total_phrases integer, daily_stats jsonb, word_media_keys text[])
language plpgsql stable security definer set search_path = '' as $$
declare
  v_zone text := public.learner_zone(p_user_id, p_time_zone);
  v_today date := public.learner_today(p_user_id, v_zone);
  v_anchor date := coalesce(p_last_activity_date, v_today - 1);
  v_first date;
begin
  perform public.require_caller(p_user_id);
  v_first := case
    when p_current_streak is null then v_today - 6
    when p_current_streak <= 0 then v_today
    when p_current_streak < 7 then v_anchor - (p_current_streak - 1)
    else v_anchor - 5
  end;
  return query
    with learned as (
      select m.storage_key, m.media_type,
        coalesce(r.learned_on, (r.created_at at time zone v_zone)::date) as day
      from public.user_reviews r join public.word_media m on m.storage_key = r.word_media_key
      where r.user_id = p_user_id
    ), days as (
      select l.day, count(*) filter (where l.media_type = 'word') as words,
        count(*) filter (where l.media_type = 'sentence') as phrases
      from learned l where l.day between v_first and v_first + 6 group by l.day
    )
    select (count(*) filter (where l.media_type = 'word'))::integer,
      (count(*) filter (where l.media_type = 'sentence'))::integer,
      coalesce((select jsonb_object_agg(d.day, jsonb_build_object(
        'words_count', d.words, 'phrases_count', d.phrases)) from days d), '{}'::jsonb),
      coalesce(array_agg(l.storage_key), '{}')
    from learned l;
end $$;
grant execute on function public.get_weekly_learning_stats to authenticated;

-- Letters of the alphabet --------------------------------------------------

create table public.user_alphabet_progress (
  user_id uuid not null references auth.users (id) on delete cascade,
  "character" text not null,
  progress_count integer not null default 0 check (progress_count between 0 and 10),
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  primary key (user_id, "character"),
  constraint text_length check (char_length("character") <= 500)
);
create trigger touch_updated_at before update on public.user_alphabet_progress
  for each row execute function public.touch_updated_at();
alter table public.user_alphabet_progress enable row level security;
grant select on public.user_alphabet_progress to anon, authenticated;
create policy "own rows: select" on public.user_alphabet_progress for select to anon, authenticated
  using (user_id = (select auth.uid()));

create function public.increment_user_alphabet_progress(p_characters text[], p_source text)
returns table (
  "character" text, before_count integer, after_count integer, increment integer,
  mastered_before boolean, mastered_after boolean)
language plpgsql security definer set search_path = '' as $$
#variable_conflict use_column
declare
  v_user uuid := auth.uid();
begin
  perform public.require_caller(v_user);
  if p_source is null or p_source not in ('flash_card', 'tracing') then
    raise exception 'Unknown source of alphabet progress' using errcode = '22023';
  end if;
  if coalesce(cardinality(p_characters), 0) not between 1 and 40 or exists (
    select 1 from unnest(p_characters) as c where c is null or char_length(c) <> 1
      or strpos('ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎㅏㅐㅑㅒㅓㅔㅕㅖㅗㅘㅙㅚㅛㅜㅝㅞㅟㅠㅡㅢㅣ', c) = 0
  ) then
    raise exception 'Expected 1 to 40 letters of the alphabet' using errcode = '22023';
  end if;
  if public.is_repeated_step('letters') then
    return query
      select p."character", p.progress_count, p.progress_count, 0, p.progress_count >= 10, p.progress_count >= 10
      from public.user_alphabet_progress p
      where p.user_id = v_user and p."character" = any (p_characters)
      order by array_position(p_characters, p."character");
    return;
  end if;
  return query
    with sent as (
      select s.letter, min(s.place) as place
      from unnest(p_characters) with ordinality as s (letter, place) group by s.letter
    ), before as (
      select s.letter, s.place, coalesce(p.progress_count, 0) as n
      from sent s left join public.user_alphabet_progress p on p.user_id = v_user and p."character" = s.letter
    ), written as (
      insert into public.user_alphabet_progress as p (user_id, "character", progress_count)
      select v_user, s.letter, 1 from sent s
      on conflict (user_id, "character") do update set progress_count = least(p.progress_count + 1, 10)
      returning p."character" as letter, p.progress_count as n
    )
    select b.letter, b.n, w.n, w.n - b.n, b.n >= 10, w.n >= 10
    from before b join written w on w.letter = b.letter order by b.place;
end $$;
grant execute on function public.increment_user_alphabet_progress to authenticated;
