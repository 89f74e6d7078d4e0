-- Characters are unlocked by what a learner has done, never by what a client writes.

revoke insert on public.user_character_unlock_grants from anon, authenticated;
drop policy "own rows: insert" on public.user_character_unlock_grants;

create function public.keep_streak() returns trigger
language plpgsql set search_path = '' as $$
begin
  if current_user in ('anon', 'authenticated') then
    new.streak := old.streak;
  end if;
  return new;
end $$;
revoke all on function public.keep_streak() from public, anon, authenticated;
create trigger keep_streak before update of streak on public.user_profiles
  for each row execute function public.keep_streak();

-- A day after the learner's today comes from a wrong clock. It counts when it has come.
create or replace function public.learner_streak(p_user_id uuid)
returns table (current_streak integer, longest_streak integer, last_activity_date date)
language sql stable set search_path = '' as $$
  with today as (select public.learner_today(p_user_id) as day),
  runs as (
    select count(*)::integer as days, max(activity_date) as last_day
    from (
      select a.activity_date,
        a.activity_date - (row_number() over (order by a.activity_date))::integer as run
      from public.user_daily_activities a
      where a.user_id = p_user_id and a.lesson_count + a.pronunciation_count > 0
        and a.activity_date <= (select day from today)
    ) as active
    group by run
  )
  select
    coalesce((select r.days from runs r where r.last_day >= (select day from today) - 1
      order by r.last_day desc limit 1), 0),
    coalesce((select max(r.days) from runs r), 0),
    (select max(r.last_day) from runs r);
$$;

-- Anybody gets an anonymous account by asking, so it is no reason to show the reviewers' addresses.
alter policy "accounts read" on public.natives
  using (not coalesce(((select auth.jwt()) ->> 'is_anonymous')::boolean, false));
