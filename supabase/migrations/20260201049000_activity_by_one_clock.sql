-- Nothing is finished in the future: an activity from a clock that is ahead counts for the learner's today. Until a
-- new profile has taken over the device's time zone, its day may be that of any zone.
create or replace function public.increment_daily_activity(p_user_id uuid, p_activity_date date, p_activity_type text)
returns void
language plpgsql security definer set search_path = '' as $$
declare
  v_zone text := public.valid_time_zone(
    (select p.timezone from public.user_profiles p where p.id = p_user_id));
  v_last date := (now() at time zone case v_zone when 'UTC' then 'Pacific/Kiritimati' else v_zone end)::date;
begin
  perform public.require_caller(p_user_id);
  perform public.add_activity(
    p_user_id,
    case when p_activity_date > v_last then public.learner_today(p_user_id) else p_activity_date end,
    p_activity_type);
end $$;
