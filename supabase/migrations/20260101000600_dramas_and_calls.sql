-- Dramas, chats, calls, push tokens and referrals.

create function public.get_published_drama_runtime(p_drama_id text) returns jsonb
language sql stable security definer set search_path = '' as $$
  select d.runtime from public.dramas d where d.id = p_drama_id;
$$;

create function public.get_published_drama_runtime_for_episode(p_episode_id text) returns jsonb
language sql stable security definer set search_path = '' as $$
  select d.runtime from public.drama_episodes e join public.dramas d on d.id = e.drama_id
  where e.id = p_episode_id;
$$;

create function public.get_published_drama_runtime_for_segment(p_drama_id text, p_segment_id text) returns jsonb
language sql stable security definer set search_path = '' as $$
  select d.runtime from public.dramas d
  where d.id = p_drama_id and exists (
    select 1 from jsonb_path_query(d.runtime, '$.segments[*].segmentKey') as k (value)
    where k.value = to_jsonb(p_segment_id));
$$;

create function public.list_available_drama_catalog() returns jsonb
language sql stable security definer set search_path = '' as $$
  with episodes as (
    select e.*, p.episode_id is not null as is_completed, p.updated_at as viewed_at,
      d.availability_status = 'published' and e.availability_status = 'published'
        and (not e.requires_previous_completion
          or coalesce(lag(p.episode_id) over previous is not null, false)
          or row_number() over previous = 1) as is_playable
    from public.drama_episodes e
    join public.dramas d on d.id = e.drama_id
    left join public.user_drama_episode_progress p
      on p.episode_id = e.id and p.user_id = auth.uid() and p.status = 'completed'
    window previous as (partition by e.drama_id order by e.display_order, e.id)
  )
  select coalesce(jsonb_agg(jsonb_build_object(
    'dramaId', d.id,
    'title', d.title,
    'titleI18n', d.title_i18n,
    'description', d.description,
    'descriptionI18n', d.description_i18n,
    'posterUrl', d.poster_url,
    'availabilityStatus', d.availability_status,
    'isStoryVisible', d.is_story_visible,
    'storyCategoryId', d.story_category_id,
    'storyCategoryLabel', d.story_category_label,
    'storyLevel', d.story_level,
    'episodes', coalesce((
      select jsonb_agg(jsonb_build_object(
        'episodeId', e.id,
        'title', e.title,
        'titleI18n', e.title_i18n,
        'description', e.description,
        'descriptionI18n', e.description_i18n,
        'displayOrder', e.display_order,
        'availabilityStatus', e.availability_status,
        'accessStatus', case when e.is_playable then 'playable' else 'locked' end,
        'isPlayable', e.is_playable,
        'requiresPreviousCompletion', e.requires_previous_completion,
        'isCompleted', e.is_completed,
        'lastViewedAt', e.viewed_at,
        'thumbnailUrl', e.thumbnail_url,
        'introThumbnailUrl', e.intro_thumbnail_url,
        'outroThumbnailUrl', e.outro_thumbnail_url
      ) order by e.display_order, e.id)
      from episodes e where e.drama_id = d.id), '[]'::jsonb)
  ) order by d.display_order, d.id), '[]'::jsonb)
  from public.dramas d;
$$;

create function public.is_drama_completed(p_user_id uuid, p_drama_id text) returns boolean
language sql stable set search_path = '' as $$
  select exists (
    select 1 from public.user_drama_episode_progress p join public.drama_episodes e on e.id = p.episode_id
    where p.user_id = p_user_id and e.drama_id = p_drama_id and p.terminal_route_status = 'complete'
  ) or coalesce((
    select bool_and(exists (
      select 1 from public.user_drama_episode_progress p
      where p.user_id = p_user_id and p.episode_id = e.id and p.status = 'completed'))
    from public.drama_episodes e where e.drama_id = p_drama_id and e.availability_status = 'published'
  ), false);
$$;

-- Called up to three times for one episode. The day's lesson activity is counted here, once a day.
create function public.mark_drama_episode_completed(
  p_episode_id text, p_terminal_route_status text default null, p_next_episode_id text default null
) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
  v_today date;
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
  v_today := public.learner_today(v_user);
  insert into public.user_drama_episode_progress as p
    (user_id, episode_id, drama_id, status, terminal_route_status, next_episode_id, completed_at)
    values (v_user, p_episode_id, v_drama, 'completed', p_terminal_route_status, p_next_episode_id, now())
    on conflict (user_id, episode_id) do update set
      status = 'completed',
      drama_id = excluded.drama_id,
      terminal_route_status = coalesce(excluded.terminal_route_status, p.terminal_route_status),
      next_episode_id = case when excluded.terminal_route_status is null
        then p.next_episode_id else excluded.next_episode_id end,
      completed_at = coalesce(p.completed_at, excluded.completed_at)
    returning p.last_activity_date into v_counted;
  if v_counted is distinct from v_today then
    perform public.add_activity(v_user, v_today, 'lesson');
    update public.user_drama_episode_progress p set last_activity_date = v_today
      where p.user_id = v_user and p.episode_id = p_episode_id;
  end if;
  return jsonb_build_object('episodeCompleted', true,
    'dramaCompleted', public.is_drama_completed(v_user, v_drama),
    'dramaId', v_drama, 'episodeId', p_episode_id);
end $$;

create function public.mark_legacy_drama_completed(p_drama_id text) returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_user uuid := auth.uid();
begin
  if not exists (select 1 from public.dramas d where d.id = p_drama_id) then
    raise exception 'Drama not found';
  end if;
  if v_user is not null then
    insert into public.user_drama_progress (user_id, drama_id) values (v_user, p_drama_id)
      on conflict do nothing;
    if found then
      perform public.add_activity(v_user, public.learner_today(v_user), 'lesson');
    end if;
  end if;
  return jsonb_build_object('episodeCompleted', v_user is not null, 'dramaCompleted', v_user is not null,
    'dramaId', p_drama_id, 'episodeId', null);
end $$;

create function public.complete_episode_chat_session(p_session_id text)
returns public.user_episode_chat_session_state
language plpgsql security definer set search_path = '' as $$
declare
  v_row public.user_episode_chat_session_state;
begin
  perform public.require_caller(auth.uid());
  if not exists (select 1 from public.episode_chat_sessions s where s.id = p_session_id) then
    raise exception 'Chat session not found';
  end if;
  insert into public.user_episode_chat_session_state as s (user_id, session_id, opened_at, completed_at)
    values (auth.uid(), p_session_id, now(), now())
    on conflict (user_id, session_id) do update set completed_at = coalesce(s.completed_at, now())
    returning s.* into v_row;
  return v_row;
end $$;

-- Calls --------------------------------------------------------------------

create function public.call_session_character(p_session_id text) returns text
language sql stable set search_path = '' as $$
  select character_id from (
    select c.character_id, 1 as rank, c.display_order from public.scene_chat_entrypoint_cards c
      where c.call_practice_session_id = p_session_id
    union all
    select c.character_id, 2, c.display_order from public.scene_chat_entrypoint_cards c where c.id = p_session_id
    union all
    select s.character_id, 3, s.display_order from public.episode_chat_sessions s where s.id = p_session_id
  ) as found_in order by rank, display_order limit 1;
$$;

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
  v_today date := (now() at time zone public.valid_time_zone(p_timezone))::date;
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
      select s.* from public.call_scripts s
      where s.is_active and (s.character_id is null or s.character_id = v_character)
        and not exists (select 1 from done d where d.call_script_id = s.id)
      order by s.script_order, s.id limit 1
    )
    select not t.today and n.id is not null, t.today, t.calls,
      n.id, n.script_key, n.dataset_name, n.storage_bucket, n.storage_path, n.title, n.script_order,
      n.id is null, t.last_day
    from totals t left join next n on true;
end $$;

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
  v_zone text := public.valid_time_zone(p_timezone);
begin
  perform public.require_caller(auth.uid());
  insert into public.call_practice_completions (
    user_id, session_id, character_id, call_script_id, local_date, timezone,
    completed_sentence_count, duration_seconds)
  values (
    auth.uid(), p_session_id, public.call_session_character(p_session_id), p_call_script_id,
    (now() at time zone v_zone)::date, v_zone, p_completed_sentence_count, p_duration_seconds)
  on conflict do nothing;
  return query select * from public.get_call_practice_state(p_session_id, p_timezone);
end $$;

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
    returning s.* into v_row;
  return v_row;
end $$;

create function public.cancel_episode_chat_call(p_call_id text) returns public.episode_chat_call_schedules
language plpgsql security definer set search_path = '' as $$
declare
  v_row public.episode_chat_call_schedules;
begin
  update public.episode_chat_call_schedules s set status = 'canceled'
    where s.id = p_call_id and s.user_id = auth.uid() returning s.* into v_row;
  if not found then
    raise exception 'Call not found';
  end if;
  return v_row;
end $$;

create function public.mark_episode_chat_call_answered(p_call_id text) returns public.episode_chat_call_schedules
language plpgsql security definer set search_path = '' as $$
declare
  v_row public.episode_chat_call_schedules;
begin
  update public.episode_chat_call_schedules s
    set status = 'answered', answered_at = coalesce(s.answered_at, now())
    where s.id = p_call_id and s.user_id = auth.uid() returning s.* into v_row;
  if not found then
    raise exception 'Call not found';
  end if;
  return v_row;
end $$;

-- Push tokens of calls -----------------------------------------------------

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

create function public.clear_episode_chat_voip_push_token(p_token text default null) returns void
language sql security definer set search_path = '' as $$
  update public.episode_chat_voip_push_tokens t set is_active = false
    where t.user_id = auth.uid() and t.token = p_token;
$$;

-- Referrals ----------------------------------------------------------------

create function public.get_or_create_referral_code(p_user_id uuid) returns table (referral_code text)
language plpgsql security definer set search_path = '' as $$
declare
  v_code text;
begin
  perform public.require_caller(p_user_id);
  loop
    select r.code into v_code from public.referral_codes r where r.user_id = p_user_id;
    exit when v_code is not null;
    insert into public.referral_codes (user_id, code)
      values (p_user_id, upper(left(replace(gen_random_uuid()::text, '-', ''), 8)))
      on conflict do nothing;
  end loop;
  return query select v_code;
end $$;

create function public.process_referral_signup(p_invitee_id uuid, p_referral_code text)
returns table (success boolean, inviter_id uuid, error_message text)
language plpgsql security definer set search_path = '' as $$
#variable_conflict use_column
declare
  v_inviter uuid;
begin
  perform public.require_caller(p_invitee_id);
  select r.user_id into v_inviter from public.referral_codes r where r.code = upper(trim(p_referral_code));
  if v_inviter is null then
    return query select false, null::uuid, 'Referral code not found';
  elsif v_inviter = p_invitee_id then
    return query select false, null::uuid, 'Own referral code';
  else
    insert into public.referral_redemptions (invitee_id, inviter_id, code)
      values (p_invitee_id, v_inviter, upper(trim(p_referral_code)))
      on conflict do nothing;
    if found then
      return query select true, v_inviter, null::text;
    else
      return query select false, null::uuid, 'Referral already used';
    end if;
  end if;
end $$;
