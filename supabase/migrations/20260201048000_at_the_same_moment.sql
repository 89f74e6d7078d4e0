-- Two writes at the same moment don't see each other. The later one waits, and then counts with the first.

-- One call a day counts with each character, also when two devices end theirs together.
create or replace function public.complete_call_practice_session(
  p_session_id text, p_call_script_id text, p_completed_sentence_count integer, p_duration_seconds integer,
  p_timezone text, p_made_at timestamptz default null)
returns table (
  can_start_today boolean, completed_today boolean, character_completed_calls integer,
  next_script_id text, next_script_key text, next_dataset_name text, next_storage_bucket text,
  next_storage_path text, next_title text, next_script_order integer,
  all_scripts_completed boolean, last_completed_local_date date)
language plpgsql security definer set search_path = '' as $$
declare
  v_zone text := public.valid_time_zone(p_timezone);
  v_day date := (least(p_made_at, now()) at time zone v_zone)::date;
  v_character text := public.call_session_character(p_session_id);
begin
  perform public.require_caller(auth.uid());
  if not exists (select 1 from public.call_scripts s where s.id = p_call_script_id) then
    raise exception 'Call script not found' using errcode = '22023';
  end if;
  if (p_duration_seconds >= 0 and p_completed_sentence_count >= 0) is not true then
    raise exception 'Seconds and sentences must be zero or more' using errcode = '22023';
  end if;
  perform 1 from public.user_profiles p where p.id = auth.uid() for update;
  if not public.is_repeated_step('call') and not exists (
    select 1 from public.call_practice_completions c
    where c.user_id = auth.uid() and c.local_date = v_day and c.character_id is not distinct from v_character
      and (v_character is not null or c.session_id = p_session_id)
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

-- A device that changes hands ends with one learner.
create or replace function public.take_push_token() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform pg_advisory_xact_lock(hashtextextended(new.expo_push_token, 0));
  update public.user_profiles p set expo_push_token = null
    where p.expo_push_token = new.expo_push_token and p.id <> new.id;
  return null;
end $$;
