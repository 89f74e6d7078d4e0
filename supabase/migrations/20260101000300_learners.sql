-- Learners: their profiles, which follow their accounts, and what belongs to the account as a whole.
--
-- This holds for every learner's table, here and in later files. Rows go with their account. They refer to no
-- content: a vanished lesson must never stop a learner's step from being stored. Both client roles hold the table
-- rights, so that clean-up which arrives after the end of a session changes nothing instead of failing.

-- Profiles -----------------------------------------------------------------

create table public.user_profiles (
  id uuid primary key references auth.users (id) on delete cascade,
  display_name text,
  native_language text not null default 'en'
    check (native_language in ('en', 'es', 'fr', 'de', 'ja', 'zh', 'pt', 'it', 'ru')),
  acquisition_channel text check (acquisition_channel in (
    'tiktok', 'instagram', 'youtube', 'hellotalk', 'threads', 'facebook', 'app_store', 'google_search',
    'friend', 'other')),
  motivation text check (motivation in (
    'traveling', 'personal_interest', 'kpop', 'kdrama_movie', 'career', 'other')),
  learning_barrier text check (learning_barrier in (
    'native_speed', 'fear_of_speaking', 'complex_grammar', 'unnatural_pronunciation', 'staying_motivated')),
  age_group text check (age_group in ('under_19', '20_29', '30_39', '40_49', 'prefer_not_to_say')),
  korean_level text not null default 'beginner' check (korean_level in (
    'absolute_beginner', 'beginner', 'elementary', 'intermediate', 'survival', 'conversational',
    'proficient', 'fluent', 'advanced')),
  learning_goals text[],
  preferred_session_length integer,
  conversation_time_limit_seconds integer,
  target_language text default 'ko'
    check (target_language in ('ko', 'en', 'es', 'fr', 'de', 'ja', 'zh', 'pt', 'it', 'ru')),
  preferred_voice text check (preferred_voice in ('echo', 'coral', 'sage', 'verse')),
  timezone text default 'UTC',
  -- The moment of the newest step that named it.
  timezone_at timestamptz not null default now(),
  notification_preferences jsonb default
    '{"dailyReminders": true, "weeklyProgress": true, "achievementNotifications": true}',
  notification_schedule jsonb default '{
    "enabled": true,
    "frequency": "daily",
    "days_of_week": ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"],
    "times": [
      {"day": "monday", "time": "09:00", "enabled": true},
      {"day": "tuesday", "time": "09:00", "enabled": true},
      {"day": "wednesday", "time": "09:00", "enabled": true},
      {"day": "thursday", "time": "09:00", "enabled": true},
      {"day": "friday", "time": "09:00", "enabled": true},
      {"day": "saturday", "time": "09:00", "enabled": true},
      {"day": "sunday", "time": "09:00", "enabled": true}
    ]
  }',
  streak jsonb default '{"current": 0, "longest": 0, "lastPracticeDate": null}',
  credits_remaining integer default 0,
  credits_last_reset_date timestamptz,
  credits_total_used integer default 0,
  onboarding_completed boolean default false,
  onboarding_completed_at timestamptz,
  auth_is_anonymous boolean,
  started_anonymous boolean,
  anonymous_started_at timestamptz,
  signup_completed_at timestamptz,
  first_simulation_started_at timestamptz,
  first_simulation_completed_at timestamptz,
  onboarding_flow_variant text,
  onboarding_step integer,
  tutorial_completed boolean default false,
  tutorial_completed_at timestamptz,
  selected_character_id text references public.characters (id) on delete set null,
  expo_push_token text,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  constraint text_length check (greatest(char_length(display_name), char_length(timezone),
    char_length(onboarding_flow_variant), char_length(expo_push_token)) <= 500),
  constraint document_size check (greatest(octet_length(learning_goals::text),
    octet_length(notification_preferences::text), octet_length(notification_schedule::text)) <= 20000)
);
create index user_profiles_push_token_idx on public.user_profiles (expo_push_token);
create trigger touch_updated_at before update on public.user_profiles
  for each row execute function public.touch_updated_at();
alter table public.user_profiles enable row level security;
grant select, update on public.user_profiles to anon, authenticated;
create policy "own rows: select" on public.user_profiles for select to anon, authenticated
  using (id = (select auth.uid()));
create policy "own rows: update" on public.user_profiles for update to anon, authenticated
  using (id = (select auth.uid())) with check (id = (select auth.uid()));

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

-- A changed row needs its place until the database clears up, so long lists and documents change at most five times in
-- a second.
create function public.limit_profile_changes() returns trigger
language plpgsql set search_path = '' as $$
begin
  raise exception 'This is more than one learner can change at once' using errcode = '54000';
end $$;
create trigger limit_changes before update of learning_goals, notification_preferences, notification_schedule
  on public.user_profiles for each row when (
    old.updated_at > now() - interval '0.2 seconds' and octet_length(
      concat(new.learning_goals::text, new.notification_preferences::text, new.notification_schedule::text)) > 2000)
  execute function public.limit_profile_changes();

-- A streak unlocks characters, so it is earned in test mode too.
create function public.keep_streak() returns trigger
language plpgsql set search_path = '' as $$
begin
  if current_user in ('anon', 'authenticated') then
    new.streak := old.streak;
  end if;
  return new;
end $$;
create trigger keep_streak before update of streak on public.user_profiles
  for each row execute function public.keep_streak();

-- A push token names a device, and a device has one learner at a time. Who takes one over clears it in another
-- profile, and waits a moment when that is being written. Not for longer: two who take each other's at once would wait
-- for ever, and then there is nothing left to clear.
create function public.take_push_token() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform pg_advisory_xact_lock(hashtextextended(new.expo_push_token, 0));
  for try in 1..5 loop
    update public.user_profiles p set expo_push_token = null where p.id in (
      select o.id from public.user_profiles o where o.expo_push_token = new.expo_push_token and o.id <> new.id
      for update skip locked);
    exit when not exists (
      select from public.user_profiles o where o.expo_push_token = new.expo_push_token and o.id <> new.id);
    perform pg_sleep(0.05);
  end loop;
  return null;
end $$;
create trigger take_push_token after update of expo_push_token on public.user_profiles
  for each row when (new.expo_push_token is not null and old.expo_push_token is distinct from new.expo_push_token)
  execute function public.take_push_token();

-- The learner's calendar ---------------------------------------------------

-- A day is that of the place where the learner is: every step and every question names the device's time zone. A
-- device that knows none says UTC, and an older one says nothing: then the zone of the newest step holds.
create function public.learner_zone(p_user_id uuid, p_time_zone text default null) returns text
language sql stable set search_path = '' as $$
  select coalesce(nullif(public.valid_time_zone(p_time_zone), 'UTC'), public.valid_time_zone(
    (select p.timezone from public.user_profiles p where p.id = p_user_id)));
$$;

-- The learner's day at a moment. Nothing is finished in the future.
create function public.learner_day(p_user_id uuid, p_at timestamptz, p_time_zone text default null) returns date
language sql stable set search_path = '' as $$
  select (least(p_at, now()) at time zone public.learner_zone(p_user_id, p_time_zone))::date;
$$;

create function public.learner_today(p_user_id uuid, p_time_zone text default null) returns date
language sql stable set search_path = '' as $$
  select public.learner_day(p_user_id, now(), p_time_zone);
$$;

-- Whether a journey has put the learner's clock forward. Summer time moves both clocks, and is none.
create function public.went_east(p_from text, p_to text, p_day date) returns boolean
language sql stable set search_path = '' as $$
  select p_from is not null and p_to is not null
    and (noon at time zone public.valid_time_zone(p_to)) > (noon at time zone public.valid_time_zone(p_from))
  from (select (p_day + time '12:00') at time zone 'UTC' as noon) as n;
$$;

-- Profiles follow their accounts -------------------------------------------

create function public.native_language_code(p_value text) returns text
language sql immutable set search_path = '' as $$
  select case when code in ('en', 'es', 'fr', 'de', 'ja', 'zh', 'pt', 'it', 'ru') then code else 'en' end
  from (select split_part(replace(lower(trim(coalesce(p_value, ''))), '_', '-'), '-', 1) as code) as c;
$$;

create function public.metadata_name(p_metadata jsonb) returns text
language sql immutable set search_path = '' as $$
  select left(coalesce(
    nullif(trim(p_metadata ->> 'display_name'), ''),
    nullif(trim(p_metadata ->> 'full_name'), ''),
    nullif(trim(p_metadata ->> 'name'), '')), 500);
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
    left(nullif(trim(p_metadata ->> 'onboarding_flow_variant'), ''), 500),
    p_is_anonymous, p_is_anonymous,
    case when p_is_anonymous then now() end,
    case when not p_is_anonymous then now() end)
  returning *;
$$;

-- What a sign-up brings along is stored before there is a learner.
create function public.refuse_large_metadata() returns trigger
language plpgsql set search_path = '' as $$
begin
  raise exception 'The data of an account can take 20000 bytes' using errcode = '23514';
end $$;
create trigger limit_metadata before insert or update of raw_user_meta_data on auth.users
  for each row when (octet_length(new.raw_user_meta_data::text) > 20000)
  execute function public.refuse_large_metadata();

create function public.create_profile_of_new_user() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform public.insert_profile(
    new.id, coalesce(new.raw_user_meta_data, '{}'::jsonb), coalesce(new.is_anonymous, false));
  return null;
end $$;
create trigger create_profile after insert on auth.users
  for each row execute function public.create_profile_of_new_user();

-- Whoever links an identity to an anonymous account keeps the account's own data. The name stands with the identity.
create function public.mark_profile_identified() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  update public.user_profiles p set
    auth_is_anonymous = false,
    signup_completed_at = coalesce(p.signup_completed_at, now()),
    display_name = coalesce(p.display_name, public.metadata_name(new.raw_user_meta_data), (
      select public.metadata_name(i.identity_data) from auth.identities i
      where i.user_id = new.id order by i.created_at limit 1))
  where p.id = new.id;
  return null;
end $$;
create trigger mark_identified after update on auth.users
  for each row when (old.is_anonymous and not new.is_anonymous)
  execute function public.mark_profile_identified();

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
grant execute on function public.create_user_profile to authenticated;

-- Onboarding ---------------------------------------------------------------

create table public.onboarding_progress (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  step_name text not null,
  step_number integer not null,
  step_data jsonb,
  completed boolean not null default true,
  completed_at timestamptz,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  unique (user_id, step_number),
  constraint text_length check (char_length(step_name) <= 500),
  constraint document_size check (octet_length(step_data::text) <= 20000)
);
select public.limit_storage('onboarding_progress', '1 MB', true);
create trigger touch_updated_at before update on public.onboarding_progress
  for each row execute function public.touch_updated_at();
alter table public.onboarding_progress enable row level security;
grant select on public.onboarding_progress to anon, authenticated;
create policy "own rows: select" on public.onboarding_progress for select to anon, authenticated
  using (user_id = (select auth.uid()));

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
grant execute on function public.update_onboarding_step to authenticated;

-- For an account that is gone nothing can be completed: the new profile's key to it says so.
create function public.complete_user_onboarding(user_id_param uuid) returns jsonb
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_caller(user_id_param);
  if not exists (select 1 from public.user_profiles p where p.id = user_id_param) then
    perform public.insert_profile(
        user_id_param, coalesce(u.raw_user_meta_data, '{}'::jsonb), coalesce(u.is_anonymous, false))
      from (select user_id_param as id) as caller left join auth.users u on u.id = caller.id;
  end if;
  update public.user_profiles p set
    onboarding_completed = true,
    onboarding_completed_at = coalesce(p.onboarding_completed_at, now())
  where p.id = user_id_param;
  return jsonb_build_object('onboarding_completed', true);
end $$;
grant execute on function public.complete_user_onboarding to authenticated;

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
grant execute on function public.mark_anonymous_onboarding_started to authenticated;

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
grant execute on function public.mark_anonymous_first_simulation_completed to authenticated;

-- Credits ------------------------------------------------------------------

-- Only the server changes them.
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

-- Characters that a learner was given --------------------------------------

-- Characters are unlocked by what a learner has done, never by what a client writes.
create table public.user_character_unlock_grants (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  character_id text not null,
  source_type text not null,
  granted_at timestamptz not null default now(),
  starts_at timestamptz,
  expires_at timestamptz,
  revoked_at timestamptz,
  metadata jsonb
);
create index user_character_unlock_grants_user_idx on public.user_character_unlock_grants (user_id);
alter table public.user_character_unlock_grants enable row level security;
grant select on public.user_character_unlock_grants to anon, authenticated;
create policy "own rows: select" on public.user_character_unlock_grants for select to anon, authenticated
  using (user_id = (select auth.uid()));

-- Referrals ----------------------------------------------------------------

create table public.referral_codes (
  user_id uuid primary key references auth.users (id) on delete cascade,
  code text not null unique
);
alter table public.referral_codes enable row level security;

create table public.referral_redemptions (
  invitee_id uuid primary key references auth.users (id) on delete cascade,
  inviter_id uuid not null references auth.users (id) on delete cascade,
  code text not null,
  created_at timestamptz not null default now()
);
create index referral_redemptions_inviter_idx on public.referral_redemptions (inviter_id);
alter table public.referral_redemptions enable row level security;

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
grant execute on function public.get_or_create_referral_code to authenticated;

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
grant execute on function public.process_referral_signup to authenticated;
