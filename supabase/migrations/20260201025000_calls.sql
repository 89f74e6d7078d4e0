-- Calls never run out, count for the day on which they were made, and are spoken by whoever calls.

create or replace function public.get_call_practice_state(p_session_id text, p_timezone text)
returns table (
  can_start_today boolean, completed_today boolean, character_completed_calls integer,
  next_script_id text, next_script_key text, next_dataset_name text, next_storage_bucket text,
  next_storage_path text, next_title text, next_script_order integer,
  all_scripts_completed boolean, last_completed_local_date date)
language plpgsql stable security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
  v_character text := public.call_session_character(p_session_id);
  v_today date := (now() at time zone public.valid_time_zone(p_timezone))::date;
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

drop function public.complete_call_practice_session(text, text, integer, integer, text);

-- One call a day counts with each character.
create function public.complete_call_practice_session(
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
revoke all on function public.complete_call_practice_session(text, text, integer, integer, text, timestamptz)
  from public, anon, authenticated;
grant execute on function public.complete_call_practice_session(text, text, integer, integer, text, timestamptz)
  to authenticated, service_role;

create or replace function public.cancel_episode_chat_call(p_call_id text)
returns public.episode_chat_call_schedules
language plpgsql security definer set search_path = '' as $$
declare
  v_row public.episode_chat_call_schedules;
begin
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
