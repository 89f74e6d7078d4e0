-- A character calls once at one moment. A booking that comes again, after a lost answer or from a second device,
-- gets the call that is there. Of those booked twice before, the device knows the later one.
update public.episode_chat_call_schedules c set status = 'canceled'
  where c.status in ('scheduled', 'ringing') and exists (
    select 1 from public.episode_chat_call_schedules other
    where other.user_id = c.user_id and other.session_id = c.session_id and other.scheduled_at = c.scheduled_at
      and other.status in ('scheduled', 'ringing') and (other.created_at, other.id) > (c.created_at, c.id));

create unique index episode_chat_call_schedules_open_key
  on public.episode_chat_call_schedules (user_id, session_id, scheduled_at) where status in ('scheduled', 'ringing');

create or replace function public.schedule_episode_chat_call(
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
