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

-- The name of a zone as a device sent it; UTC for one that nobody knows. The database also takes rules for a zone, as
-- "XYZ+3", and keeps each that it has met in memory: thousands of them fill it.
create function public.valid_time_zone(p_name text) returns text
language plpgsql stable set search_path = '' as $$
begin
  if (trim(p_name) ~* '^([a-z_/-]+|etc/gmt[+-]\d\d?|(est5e|cst6c|mst7m|pst8p)dt)$') is not true then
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
-- can store in it (`limit_storage`): far more than ten years of diligent use need, and a tenth of that for somebody
-- without an identity. The app cuts texts to the same length before it sends them: `src/core/textLimits.ts`.

-- What each learner has in each table, as text, and has written there in the latest minute. Every write adds its own
-- part, so none has to look at the others.
create table public.user_storage (
  user_id uuid not null references auth.users (id) on delete cascade,
  table_name text not null,
  bytes bigint not null,
  written bigint not null default 0,
  minute timestamptz not null default date_trunc('minute', now()),
  primary key (user_id, table_name)
);
alter table public.user_storage enable row level security;

create function public.storage_room(p_user_id uuid, p_table text, p_limit text) returns bigint
language sql stable set search_path = '' as $$
  select pg_size_bytes(p_limit) / case when u.is_anonymous then 10 else 1 end - coalesce(s.bytes, 0)
  from auth.users u left join public.user_storage s on s.user_id = u.id and s.table_name = p_table
  where u.id = p_user_id;
$$;

-- Writes of one learner take turns at the account, before they hold anything else. They may touch the same rows in
-- another order, and so does the account's deletion, which begins there as well. Once it is gone its token still opens
-- the tables for a while, but writes nothing. The accounts belong to the host: where it doesn't let this schema see and
-- lock them, the profile serves for the turn, and says nothing about the account.
create function public.await_turn() returns void
language plpgsql set search_path = '' as $$
begin
  if row_security_active('auth.users') or not has_any_column_privilege('auth.users', 'update') then
    perform from public.user_profiles p where p.id = auth.uid() for no key update;
    return;
  end if;
  perform from auth.users u where u.id = auth.uid() for no key update;
  if not found and auth.uid() is not null then
    raise exception 'This account is not present in table "users"' using errcode = '23503';
  end if;
end $$;

-- A single write gets up to 2 MB. Without turns, many at once would each find the same room. A row that is changed or
-- deleted needs its place until the database clears up, so a minute's writes have the table's limit as well.
create function public.find_room() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform public.await_turn();
  if tg_op = 'DELETE' then
    return null;
  end if;
  if exists (
    select from public.user_storage s
    where s.user_id = auth.uid() and s.table_name = tg_table_name and s.minute = date_trunc('minute', now())
      and s.written > public.storage_room(auth.uid(), null, tg_argv[0])
  ) then
    raise exception 'This is more than one learner can write to "%" in a minute', tg_table_name using errcode = '54000';
  end if;
  perform set_config('app.room', least(
    public.storage_room(auth.uid(), tg_table_name, tg_argv[0]),
    public.storage_room(auth.uid(), null, '2 MB'))::text, true);
  return null;
end $$;

-- A row that doesn't fit is refused before it is written: rows that are taken back need room as well, until the
-- database clears up. The code is none of a wrong value, so a device keeps the step and offers it again: there is more
-- room after the sign-up. Whoever sends one long text for many rows would write far more than they send, so after the
-- first row a request changes up to 20,000 bytes.
create function public.take_room() returns trigger
language plpgsql set search_path = '' set timezone = 'UTC' as $$
declare
  -- The server's own writes have no learner, and no limit.
  v_room bigint := nullif(current_setting('app.room', true), '')::bigint;
  v_growth bigint := octet_length(new::text);
  v_changed bigint := coalesce(nullif(current_setting('app.changed', true), '')::bigint, 0);
begin
  if tg_op = 'UPDATE' and old.user_id = new.user_id then
    if v_room is not null and v_changed > 0 and v_changed + v_growth > 20000 then
      raise exception 'This changes too much of "%" at once', tg_table_name using errcode = '54000';
    end if;
    perform set_config('app.changed', (v_changed + v_growth)::text, true);
    v_growth := v_growth - octet_length(old::text);
  end if;
  -- A row of more than 200,000 bytes breaks a limit of its own, which says better what is wrong.
  if v_growth > v_room and v_growth between 1 and 200000 then
    raise exception 'This is more than one learner can store in "%"', tg_table_name using errcode = '54000';
  end if;
  perform set_config('app.room', (v_room - v_growth)::text, true);
  return new;
end $$;

create function public.add_storage(p_user_id uuid, p_table text, p_bytes bigint, p_written bigint) returns void
language sql set search_path = '' as $$
  insert into public.user_storage as s (user_id, table_name, bytes, written)
    values (p_user_id, p_table, p_bytes, p_written)
    on conflict (user_id, table_name) do update set
      bytes = s.bytes + excluded.bytes,
      written = excluded.written + case when s.minute = excluded.minute then s.written else 0 end,
      minute = excluded.minute;
$$;

-- A row's text has another length in another time zone, and a request may choose its own.
create function public.count_storage() returns trigger
language plpgsql security definer set search_path = '' set timezone = 'UTC' as $$
begin
  if tg_op = 'INSERT' then
    perform public.add_storage(c.user_id, tg_table_name, c.bytes, c.bytes) from (
      select a.user_id, sum(octet_length(a::text)) as bytes from added a group by a.user_id order by a.user_id) as c;
  elsif tg_op = 'UPDATE' then
    perform public.add_storage(c.user_id, tg_table_name, c.bytes, c.written) from (
      select b.user_id, sum(b.bytes) as bytes, sum(greatest(b.bytes, 0)) as written from (
        select a.user_id, octet_length(a::text) as bytes from added a
        union all
        select r.user_id, -octet_length(r::text) from removed r
      ) as b group by b.user_id order by b.user_id) as c;
  else
    update public.user_storage s set bytes = s.bytes - r.bytes
      from (select r.user_id, sum(octet_length(r::text)) as bytes from removed r group by r.user_id) as r
      where s.user_id = r.user_id and s.table_name = tg_table_name;
  end if;
  return null;
end $$;

-- Said once for each table that learners write. Updates are refused only where they can bring long texts. Without a
-- limit the table makes room itself.
create function public.limit_storage(p_table text, p_limit text, p_grows_by_updates boolean default false)
returns void
language plpgsql set search_path = '' as $$
declare
  v_writes text := case when p_grows_by_updates then 'insert or update' else 'insert' end;
begin
  if p_limit is not null then
    execute format('create trigger find_room before %s or delete on public.%I
      for each statement execute function public.find_room(%L)', v_writes, p_table, p_limit);
    execute format('create trigger take_room before %s on public.%I
      for each row execute function public.take_room()', v_writes, p_table);
  end if;
  execute format('create trigger count_inserted after insert on public.%I referencing new table as added
    for each statement execute function public.count_storage()', p_table);
  execute format('create trigger count_updated after update on public.%I
    referencing old table as removed new table as added
    for each statement execute function public.count_storage()', p_table);
  execute format('create trigger count_deleted after delete on public.%I referencing old table as removed
    for each statement execute function public.count_storage()', p_table);
end $$;

-- A call names what it means one by one, and nobody means more at once.
create function public.require_short_list(p_keys text[]) returns void
language plpgsql immutable set search_path = '' as $$
begin
  if cardinality(p_keys) > 1000 then
    raise exception 'A list can have up to 1000 keys' using errcode = '22023';
  end if;
end $$;

-- Public files -------------------------------------------------------------

insert into storage.buckets (id, name, public) values
  ('video-simulations', 'video-simulations', true),
  ('word-media', 'word-media', true),
  ('audio-files', 'audio-files', true),
  ('call-assets', 'call-assets', true)
on conflict (id) do nothing;
