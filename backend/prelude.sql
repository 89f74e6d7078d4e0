-- What a hosted project brings with it before the first migration: roles, accounts, buckets, publication.

create role anon nologin noinherit;
create role authenticated nologin noinherit;
create role service_role nologin noinherit bypassrls;

grant usage on schema public to anon, authenticated, service_role;
alter default privileges in schema public grant all on tables to anon, authenticated, service_role;
alter default privileges in schema public grant all on functions to anon, authenticated, service_role;
alter default privileges in schema public grant all on sequences to anon, authenticated, service_role;

-- Accounts -----------------------------------------------------------------

create schema auth;
grant usage on schema auth to anon, authenticated, service_role;

create table auth.users (
  id uuid primary key default gen_random_uuid(),
  email text,
  is_anonymous boolean not null default false,
  raw_user_meta_data jsonb not null default '{}',
  raw_app_meta_data jsonb not null default '{}',
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  last_sign_in_at timestamptz
);
create unique index users_email_key on auth.users (lower(email)) where email is not null;

create table auth.identities (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  provider text not null,
  provider_id text not null,
  identity_data jsonb not null default '{}',
  email text,
  created_at timestamptz not null default now(),
  updated_at timestamptz not null default now(),
  last_sign_in_at timestamptz default now(),
  unique (provider, provider_id)
);
create index identities_user_idx on auth.identities (user_id);

-- A refresh token names its session and its place in the chain; only the newest one is good.
create table auth.sessions (
  id uuid primary key default gen_random_uuid(),
  user_id uuid not null references auth.users (id) on delete cascade,
  refresh_count integer not null default 0,
  created_at timestamptz not null default now(),
  refreshed_at timestamptz not null default now()
);
create index sessions_user_idx on auth.sessions (user_id);

create function auth.jwt() returns jsonb language sql stable as $$
  select nullif(current_setting('request.jwt.claims', true), '')::jsonb;
$$;
create function auth.uid() returns uuid language sql stable as $$
  select (nullif(current_setting('request.jwt.claims', true), '')::jsonb ->> 'sub')::uuid;
$$;
create function auth.role() returns text language sql stable as $$
  select nullif(current_setting('request.jwt.claims', true), '')::jsonb ->> 'role';
$$;

-- Files and row changes ----------------------------------------------------

create schema storage;
create table storage.buckets (
  id text primary key,
  name text not null unique,
  public boolean not null default false
);

create publication supabase_realtime;

create schema realtime;
create unlogged table realtime.changes (
  id bigint generated always as identity primary key,
  table_name text not null,
  type text not null,
  record jsonb,
  old_record jsonb
);

-- Writes down a change for the transaction that made it; the backend takes the rows out again before the
-- commit. Does nothing while nobody listens.
create function realtime.note_change() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  if coalesce(current_setting('app.watch_changes', true), '') = 'on' then
    insert into realtime.changes (table_name, type, record, old_record) values (
      tg_table_name, tg_op,
      case when tg_op <> 'DELETE' then to_jsonb(new) end,
      case when tg_op <> 'INSERT' then to_jsonb(old) end);
  end if;
  return null;
end $$;

-- The backend's own notes about this data folder.
create schema backend;
create table backend.migrations (name text primary key, hash text not null);
create table backend.seed (only_row boolean primary key default true check (only_row), hash text not null);
