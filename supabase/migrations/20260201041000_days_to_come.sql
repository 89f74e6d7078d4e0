-- A day after the learner's today comes from a wrong clock. As in the streak, it shows when it has come.

create or replace function public.get_user_streak_data(p_user_id uuid)
returns table (
  current_streak integer, longest_streak integer, last_activity_date date,
  today_has_activity boolean, weekly_activity jsonb)
language plpgsql stable security definer set search_path = '' as $$
#variable_conflict use_column
declare
  v_today date := public.learner_today(p_user_id);
begin
  perform public.require_caller(p_user_id);
  return query
    select s.current_streak, s.longest_streak, s.last_activity_date,
      exists (select 1 from public.user_daily_activities a where a.user_id = p_user_id
        and a.activity_date = v_today and a.lesson_count + a.pronunciation_count > 0),
      coalesce((
        select jsonb_object_agg(a.activity_date, jsonb_build_object(
          'lesson_count', a.lesson_count, 'pronunciation_count', a.pronunciation_count))
        from public.user_daily_activities a
        where a.user_id = p_user_id and a.activity_date > v_today - 14 and a.activity_date <= v_today), '{}'::jsonb)
    from public.learner_streak(p_user_id) s;
end $$;

create or replace function public.get_monthly_activity_calendar(p_user_id uuid, p_year integer, p_month integer)
returns table (activity_date date, lesson_count integer, pronunciation_count integer, has_activity boolean)
language plpgsql stable security definer set search_path = '' as $$
#variable_conflict use_column
begin
  perform public.require_caller(p_user_id);
  return query
    select a.activity_date, a.lesson_count, a.pronunciation_count, true
    from public.user_daily_activities a
    where a.user_id = p_user_id
      and a.activity_date >= make_date(p_year, p_month, 1)
      and a.activity_date < make_date(p_year, p_month, 1) + interval '1 month'
      and a.activity_date <= public.learner_today(p_user_id)
      and a.lesson_count + a.pronunciation_count > 0
    order by a.activity_date;
end $$;
