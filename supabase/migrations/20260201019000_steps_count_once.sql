-- A step that arrives twice counts once. Its id comes in the header "x-step-id"; a call without one always counts.

create table public.user_counted_steps (
  user_id uuid not null references auth.users (id) on delete cascade,
  counter text not null,
  step_id text not null check (char_length(step_id) <= 200),
  created_at timestamptz not null default now(),
  primary key (user_id, counter, step_id)
);
alter table public.user_counted_steps enable row level security;
revoke all on public.user_counted_steps from anon, authenticated;

-- Notes the step in the caller's transaction: one that fails is not noted. Ask once for each thing that is counted.
create function public.is_repeated_step(p_counter text) returns boolean
language plpgsql set search_path = '' as $$
declare
  v_step text := nullif(current_setting('request.headers', true), '')::jsonb ->> 'x-step-id';
begin
  if v_step is null or auth.uid() is null then
    return false;
  end if;
  insert into public.user_counted_steps (user_id, counter, step_id) values (auth.uid(), p_counter, v_step)
    on conflict do nothing;
  return not found;
end $$;
revoke all on function public.is_repeated_step(text) from public, anon, authenticated;

-- Lessons, spoken attempts and episodes all count through this.
create or replace function public.add_activity(p_user_id uuid, p_date date, p_type text) returns void
language plpgsql set search_path = '' as $$
begin
  if p_type is null or p_type not in ('lesson', 'pronunciation') then
    raise exception 'Unknown activity type' using errcode = '22023';
  end if;
  if public.is_repeated_step('activity') then
    return;
  end if;
  insert into public.user_daily_activities as a (user_id, activity_date, lesson_count, pronunciation_count)
    values (p_user_id, p_date, (p_type = 'lesson')::integer, (p_type = 'pronunciation')::integer)
    on conflict (user_id, activity_date) do update set
      lesson_count = a.lesson_count + excluded.lesson_count,
      pronunciation_count = a.pronunciation_count + excluded.pronunciation_count;
end $$;

create or replace function public.advance_user_reviews_stage_by_word_media(p_word_media_keys text[]) returns void
language plpgsql security definer set search_path = '' as $$
begin
  if public.is_repeated_step('review') then
    return;
  end if;
  update public.user_reviews r set
    srs_stage = r.srs_stage + 1,
    last_reviewed_at = now(),
    next_review_at = now() + make_interval(days => case r.srs_stage + 1
      when 1 then 3 when 2 then 7 when 3 then 14 when 4 then 30 else 60 end)
  where r.user_id = auth.uid() and r.word_media_key = any (p_word_media_keys);
end $$;

create or replace function public.increment_user_alphabet_progress(p_characters text[], p_source text)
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

create or replace function public.complete_call_practice_session(
  p_session_id text, p_call_script_id text, p_completed_sentence_count integer, p_duration_seconds integer,
  p_timezone text)
returns table (
  can_start_today boolean, completed_today boolean, character_completed_calls integer,
  next_script_id text, next_script_key text, next_dataset_name text, next_storage_bucket text,
  next_storage_path text, next_title text, next_script_order integer,
  all_scripts_completed boolean, last_completed_local_date date)
language plpgsql security definer set search_path = '' as $$
declare
  v_zone text := public.valid_time_zone(p_timezone);
begin
  perform public.require_caller(auth.uid());
  if not public.is_repeated_step('call') then
    insert into public.call_practice_completions (
      user_id, session_id, character_id, call_script_id, local_date, timezone,
      completed_sentence_count, duration_seconds)
    values (
      auth.uid(), p_session_id, public.call_session_character(p_session_id), p_call_script_id,
      (now() at time zone v_zone)::date, v_zone, p_completed_sentence_count, p_duration_seconds)
    on conflict do nothing;
  end if;
  return query select * from public.get_call_practice_state(p_session_id, p_timezone);
end $$;
