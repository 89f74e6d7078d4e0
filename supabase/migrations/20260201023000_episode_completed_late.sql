-- An episode that was finished without a connection counts for the day on which it was finished.

-- The learner's day at a moment. Nothing is finished in the future.
create function public.learner_day(p_user_id uuid, p_at timestamptz) returns date
language sql stable set search_path = '' as $$
  select (least(p_at, now()) at time zone public.valid_time_zone(
    (select p.timezone from public.user_profiles p where p.id = p_user_id)))::date;
$$;
revoke all on function public.learner_day(uuid, timestamptz) from public, anon, authenticated;

drop function public.mark_drama_episode_completed(text, text, text);

-- Called at an episode's end and after its flash cards. It counts as one lesson a day.
create function public.mark_drama_episode_completed(
  p_episode_id text, p_terminal_route_status text default null, p_next_episode_id text default null,
  p_completed_at timestamptz default null
) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
  v_day date;
  v_drama text;
  v_counted date;
begin
  select e.drama_id into v_drama from public.drama_episodes e where e.id = p_episode_id;
  if not found then
    raise exception 'Drama episode not found';
  end if;
  if v_user is null then
    return jsonb_build_object('episodeCompleted', false, 'dramaCompleted', false,
      'dramaId', v_drama, 'episodeId', p_episode_id);
  end if;
  v_day := public.learner_day(v_user, p_completed_at);
  insert into public.user_drama_episode_progress as p
    (user_id, episode_id, drama_id, status, terminal_route_status, next_episode_id, completed_at)
    values (v_user, p_episode_id, v_drama, 'completed', p_terminal_route_status, p_next_episode_id,
      least(p_completed_at, now()))
    on conflict (user_id, episode_id) do update set
      status = 'completed',
      drama_id = excluded.drama_id,
      terminal_route_status = coalesce(excluded.terminal_route_status, p.terminal_route_status),
      next_episode_id = case when excluded.terminal_route_status is null
        then p.next_episode_id else excluded.next_episode_id end,
      completed_at = least(p.completed_at, excluded.completed_at)
    returning p.last_activity_date into v_counted;
  if v_counted is distinct from v_day then
    perform public.add_activity(v_user, v_day, 'lesson');
    update public.user_drama_episode_progress p set last_activity_date = greatest(v_counted, v_day)
      where p.user_id = v_user and p.episode_id = p_episode_id;
  end if;
  return jsonb_build_object('episodeCompleted', true,
    'dramaCompleted', public.is_drama_completed(v_user, v_drama),
    'dramaId', v_drama, 'episodeId', p_episode_id);
end $$;
revoke all on function public.mark_drama_episode_completed(text, text, text, timestamptz)
  from public, anon, authenticated;
grant execute on function public.mark_drama_episode_completed(text, text, text, timestamptz)
  to anon, authenticated, service_role;

drop function public.mark_legacy_drama_completed(text);

create function public.mark_legacy_drama_completed(p_drama_id text, p_completed_at timestamptz default null)
returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
begin
  if not exists (select 1 from public.dramas d where d.id = p_drama_id) then
    raise exception 'Drama not found';
  end if;
  if v_user is not null then
    insert into public.user_drama_progress (user_id, drama_id, completed_at)
      values (v_user, p_drama_id, least(p_completed_at, now()))
      on conflict do nothing;
    if found then
      perform public.add_activity(v_user, public.learner_day(v_user, p_completed_at), 'lesson');
    end if;
  end if;
  return jsonb_build_object('episodeCompleted', v_user is not null, 'dramaCompleted', v_user is not null,
    'dramaId', p_drama_id, 'episodeId', null);
end $$;
revoke all on function public.mark_legacy_drama_completed(text, timestamptz) from public, anon, authenticated;
grant execute on function public.mark_legacy_drama_completed(text, timestamptz) to authenticated, service_role;
