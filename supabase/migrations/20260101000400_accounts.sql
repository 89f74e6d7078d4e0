-- Profiles follow their accounts.

create function public.valid_time_zone(p_name text) returns text
language plpgsql stable set search_path = '' as $$
begin
  if coalesce(trim(p_name), '') = '' then
    return 'UTC';
  end if;
  perform now() at time zone trim(p_name);
  return trim(p_name);
exception when others then
  return 'UTC';
end $$;

-- The date on the learner's calendar.
create function public.learner_today(p_user_id uuid) returns date
language sql stable set search_path = '' as $$
  select (now() at time zone public.valid_time_zone(
    (select p.timezone from public.user_profiles p where p.id = p_user_id)))::date;
$$;

create function public.native_language_code(p_value text) returns text
language sql immutable set search_path = '' as $$
  select case when code in ('en', 'es', 'fr', 'de', 'ja', 'zh', 'pt', 'it', 'ru') then code else 'en' end
  from (select split_part(replace(lower(trim(coalesce(p_value, ''))), '_', '-'), '-', 1) as code) as c;
$$;

create function public.require_caller(p_user_id uuid) returns void
language plpgsql stable set search_path = '' as $$
begin
  if p_user_id is null or p_user_id is distinct from auth.uid() then
    raise exception 'Not allowed for this user' using errcode = '42501';
  end if;
end $$;

create function public.metadata_name(p_metadata jsonb) returns text
language sql immutable set search_path = '' as $$
  select coalesce(
    nullif(trim(p_metadata ->> 'display_name'), ''),
    nullif(trim(p_metadata ->> 'full_name'), ''),
    nullif(trim(p_metadata ->> 'name'), ''));
$$;

create function public.insert_profile(p_user_id uuid, p_metadata jsonb, p_is_anonymous boolean)
returns public.user_profiles
language sql set search_path = '' as $$
  insert into public.user_profiles (
    id, display_name, native_language, timezone, onboarding_flow_variant,
    auth_is_anonymous, started_anonymous, anonymous_started_at, signup_completed_at)
  values (
    p_user_id,
    public.metadata_name(p_metadata),
    public.native_language_code(p_metadata ->> 'native_language'),
    public.valid_time_zone(p_metadata ->> 'timezone'),
    nullif(trim(p_metadata ->> 'onboarding_flow_variant'), ''),
    p_is_anonymous, p_is_anonymous,
    case when p_is_anonymous then now() end,
    case when not p_is_anonymous then now() end)
  returning *;
$$;

create function public.create_profile_of_new_user() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform public.insert_profile(
    new.id, coalesce(new.raw_user_meta_data, '{}'::jsonb), coalesce(new.is_anonymous, false));
  return null;
end $$;
create trigger create_profile after insert on auth.users
  for each row execute function public.create_profile_of_new_user();

create function public.mark_profile_identified() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  update public.user_profiles p set
    auth_is_anonymous = false,
    signup_completed_at = coalesce(p.signup_completed_at, now()),
    display_name = coalesce(p.display_name, public.metadata_name(new.raw_user_meta_data))
  where p.id = new.id;
  return null;
end $$;
create trigger mark_identified after update on auth.users
  for each row when (old.is_anonymous and not new.is_anonymous)
  execute function public.mark_profile_identified();

-- What only procedures may change keeps its value whatever a learner sends. A test backend switches this
-- off for each request with app.test_mode, which no client can set.
create function public.keep_managed_profile_fields() returns trigger
language plpgsql set search_path = '' as $$
begin
  if current_user in ('anon', 'authenticated')
    and coalesce(current_setting('app.test_mode', true), '') <> 'on' then
    new.credits_remaining := old.credits_remaining;
    new.credits_last_reset_date := old.credits_last_reset_date;
    new.credits_total_used := old.credits_total_used;
    new.onboarding_completed := old.onboarding_completed;
    new.onboarding_completed_at := old.onboarding_completed_at;
    new.auth_is_anonymous := old.auth_is_anonymous;
    new.started_anonymous := old.started_anonymous;
    new.anonymous_started_at := old.anonymous_started_at;
    new.signup_completed_at := old.signup_completed_at;
    new.first_simulation_started_at := old.first_simulation_started_at;
    new.first_simulation_completed_at := old.first_simulation_completed_at;
    new.onboarding_flow_variant := old.onboarding_flow_variant;
    new.onboarding_step := old.onboarding_step;
    new.tutorial_completed := old.tutorial_completed;
    new.tutorial_completed_at := old.tutorial_completed_at;
  end if;
  return new;
end $$;
create trigger keep_managed_fields before update on public.user_profiles
  for each row execute function public.keep_managed_profile_fields();

-- A push token names a device, and a device has one learner at a time.
create function public.take_push_token() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  update public.user_profiles p set expo_push_token = null
    where p.expo_push_token = new.expo_push_token and p.id <> new.id;
  return null;
end $$;
create trigger take_push_token after update of expo_push_token on public.user_profiles
  for each row when (new.expo_push_token is not null and old.expo_push_token is distinct from new.expo_push_token)
  execute function public.take_push_token();

-- A finished lesson stays finished, however late an older step arrives.
create function public.keep_completed_status() returns trigger
language plpgsql set search_path = '' as $$
begin
  if old.status = 'completed' then
    new.status := 'completed';
    new.completed_at := coalesce(new.completed_at, old.completed_at);
  end if;
  return new;
end $$;
create trigger keep_completed before update on public.user_content_progress
  for each row execute function public.keep_completed_status();

-- Procedures ---------------------------------------------------------------

create function public.create_user_profile(user_id uuid, user_metadata jsonb) returns public.user_profiles
language plpgsql security definer set search_path = '' as $$
#variable_conflict use_column
declare
  v_anonymous boolean;
  v_profile public.user_profiles;
begin
  perform public.require_caller(create_user_profile.user_id);
  select coalesce(u.is_anonymous, false) into v_anonymous
    from auth.users u where u.id = create_user_profile.user_id;
  v_profile := public.insert_profile(
    create_user_profile.user_id, coalesce(create_user_profile.user_metadata, '{}'::jsonb), v_anonymous);
  return v_profile;
end $$;

create function public.complete_user_onboarding(user_id_param uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_caller(user_id_param);
  if not exists (select 1 from public.user_profiles p where p.id = user_id_param) then
    perform public.insert_profile(u.id, coalesce(u.raw_user_meta_data, '{}'::jsonb), coalesce(u.is_anonymous, false))
      from auth.users u where u.id = user_id_param;
  end if;
  update public.user_profiles p set
    onboarding_completed = true,
    onboarding_completed_at = coalesce(p.onboarding_completed_at, now())
  where p.id = user_id_param;
  return jsonb_build_object('onboarding_completed', true);
end $$;

create function public.mark_anonymous_onboarding_started() returns void
language plpgsql security definer set search_path = '' as $$
begin
  if not exists (select 1 from public.user_profiles p where p.id = auth.uid()) then
    raise exception 'User profile not found';
  end if;
  update public.user_profiles p set
    started_anonymous = true,
    anonymous_started_at = coalesce(p.anonymous_started_at, now()),
    first_simulation_started_at = coalesce(p.first_simulation_started_at, now())
  where p.id = auth.uid() and p.auth_is_anonymous;
end $$;

create function public.mark_anonymous_first_simulation_completed() returns void
language plpgsql security definer set search_path = '' as $$
begin
  update public.user_profiles p set
    first_simulation_completed_at = coalesce(p.first_simulation_completed_at, now())
  where p.id = auth.uid();
  if not found then
    raise exception 'User profile not found';
  end if;
end $$;

create function public.update_onboarding_step(
  user_id_param uuid, step_number_param integer, step_name_param text, step_data_param jsonb default '{}'
) returns void
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_caller(user_id_param);
  insert into public.onboarding_progress as o (user_id, step_number, step_name, step_data, completed_at)
    values (user_id_param, step_number_param, step_name_param, coalesce(step_data_param, '{}'::jsonb), now())
    on conflict (user_id, step_number) do update
      set step_name = excluded.step_name, step_data = excluded.step_data, completed_at = now();
  update public.user_profiles p set onboarding_step = step_number_param where p.id = user_id_param;
end $$;

create function public.decrement_credits(target_user_id uuid, credits_to_deduct integer, reason text)
returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_balance integer;
begin
  if credits_to_deduct is null or credits_to_deduct <= 0 then
    raise exception 'Credits to deduct must be above zero';
  end if;
  select coalesce(p.credits_remaining, 0) into v_balance
    from public.user_profiles p where p.id = target_user_id for update;
  if coalesce(v_balance, 0) < credits_to_deduct then
    return jsonb_build_object('success', false, 'error', 'insufficient_credits',
      'balance', coalesce(v_balance, 0), 'required', credits_to_deduct);
  end if;
  update public.user_profiles p set
    credits_remaining = v_balance - credits_to_deduct,
    credits_total_used = coalesce(p.credits_total_used, 0) + credits_to_deduct
  where p.id = target_user_id;
  return jsonb_build_object('success', true, 'balance', v_balance - credits_to_deduct);
end $$;

create function public.add_user_credits(target_user_id uuid, credits_to_add integer, reason text)
returns jsonb
language plpgsql security definer set search_path = '' as $$
declare
  v_balance integer;
begin
  if credits_to_add is null or credits_to_add <= 0 then
    raise exception 'Credits to add must be above zero';
  end if;
  update public.user_profiles p set credits_remaining = coalesce(p.credits_remaining, 0) + credits_to_add
    where p.id = target_user_id returning p.credits_remaining into v_balance;
  return jsonb_build_object('success', found, 'balance', v_balance);
end $$;
