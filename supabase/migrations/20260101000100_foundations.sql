-- What every other file builds on.

-- Rights -------------------------------------------------------------------

-- Tables and functions begin closed, and are opened beside their definition. What has no grant is reached by the
-- service role and from inside the database only. These defaults hold for later migrations too.
alter default privileges in schema public revoke all on tables from anon, authenticated;
alter default privileges in schema public revoke all on functions from anon, authenticated;
alter default privileges revoke execute on functions from public;
alter default privileges in schema public grant all on tables to service_role;
alter default privileges in schema public grant execute on functions to service_role;

-- A function that runs with its owner's rights and takes a learner's id begins with this.
create function public.require_caller(p_user_id uuid) returns void
language plpgsql stable set search_path = '' as $$
begin
  if p_user_id is null or p_user_id is distinct from auth.uid() then
    raise exception 'Not allowed for this user' using errcode = '42501';
  end if;
end $$;

-- Shared helpers -----------------------------------------------------------

create function public.touch_updated_at() returns trigger
language plpgsql set search_path = '' as $$
begin
  new.updated_at := now();
  return new;
end $$;

-- The name of a zone as a device sent it; UTC for one that nobody knows.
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

-- Limits -------------------------------------------------------------------

-- The app's public key opens an account to anybody, so nobody's account may fill the database. Each table says how
-- long the texts ("text_length") and documents ("document_size") are that learners write, and how much one learner
-- can store in it. All of this is far more than ten years of diligent use need. The app cuts texts to the same
-- length before it sends them: `src/core/textLimits.ts`.

-- The code is none of a wrong value, so a device keeps the step and offers it again.
create function public.limit_storage() returns trigger
language plpgsql security definer set search_path = '' as $$
declare
  v_size bigint;
begin
  execute format('select sum(pg_column_size(t.*)) from public.%I t where t.user_id = $1', tg_table_name)
    into v_size using auth.uid();
  if v_size > pg_size_bytes(tg_argv[0]) then
    raise exception 'One learner can store % in "%"', tg_argv[0], tg_table_name using errcode = '54000';
  end if;
  return null;
end $$;

-- Public files -------------------------------------------------------------

insert into storage.buckets (id, name, public) values
  ('video-simulations', 'video-simulations', true),
  ('word-media', 'word-media', true),
  ('audio-files', 'audio-files', true),
  ('call-assets', 'call-assets', true)
on conflict (id) do nothing;
