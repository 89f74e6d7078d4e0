-- Daily activity, streaks, reviews and statistics.

create function public.learner_streak(p_user_id uuid)
returns table (current_streak integer, longest_streak integer, last_activity_date date)
language sql stable set search_path = '' as $$
  with runs as (
    select count(*)::integer as days, max(activity_date) as last_day
    from (
      select a.activity_date,
        a.activity_date - (row_number() over (order by a.activity_date))::integer as run
      from public.user_daily_activities a
      where a.user_id = p_user_id and a.lesson_count + a.pronunciation_count > 0
    ) as active
    group by run
  )
  select
    coalesce((select r.days from runs r where r.last_day >= public.learner_today(p_user_id) - 1
      order by r.last_day desc limit 1), 0),
    coalesce((select max(r.days) from runs r), 0),
    (select max(r.last_day) from runs r);
$$;

create function public.copy_streak_to_profile() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  update public.user_profiles p set streak = jsonb_build_object(
      'current', s.current_streak, 'longest', s.longest_streak, 'lastPracticeDate', s.last_activity_date)
    from public.learner_streak(new.user_id) s
    where p.id = new.user_id;
  return null;
end $$;
create trigger copy_streak after insert or update on public.user_daily_activities
  for each row execute function public.copy_streak_to_profile();

create function public.add_activity(p_user_id uuid, p_date date, p_type text) returns void
language plpgsql set search_path = '' as $$
begin
  if p_type is null or p_type not in ('lesson', 'pronunciation') then
    raise exception 'Unknown activity type' using errcode = '22023';
  end if;
  insert into public.user_daily_activities as a (user_id, activity_date, lesson_count, pronunciation_count)
    values (p_user_id, p_date, (p_type = 'lesson')::integer, (p_type = 'pronunciation')::integer)
    on conflict (user_id, activity_date) do update set
      lesson_count = a.lesson_count + excluded.lesson_count,
      pronunciation_count = a.pronunciation_count + excluded.pronunciation_count;
end $$;

create function public.increment_daily_activity(p_user_id uuid, p_activity_date date, p_activity_type text)
returns void
language plpgsql security definer set search_path = '' as $$
begin
  perform public.require_caller(p_user_id);
  perform public.add_activity(p_user_id, p_activity_date, p_activity_type);
end $$;

create function public.get_user_streak_data(p_user_id uuid)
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
        where a.user_id = p_user_id and a.activity_date > v_today - 14), '{}'::jsonb)
    from public.learner_streak(p_user_id) s;
end $$;

create function public.get_monthly_activity_calendar(p_user_id uuid, p_year integer, p_month integer)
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
      and a.lesson_count + a.pronunciation_count > 0
    order by a.activity_date;
end $$;

create function public.get_total_learning_stats(p_user_id uuid)
returns table (total_words integer, total_phrases integer)
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_caller(p_user_id);
  return query
    select (count(*) filter (where m.media_type = 'word'))::integer,
      (count(*) filter (where m.media_type = 'sentence'))::integer
    from public.user_reviews r join public.word_media m on m.storage_key = r.word_media_key
    where r.user_id = p_user_id;
end $$;

-- The card that draws these days scales itself by every day it is given, so it gets its own window only.
create function public.get_weekly_learning_stats(
  p_user_id uuid, p_current_streak integer default null, p_last_activity_date date default null)
returns table (total_words integer, total_phrases integer, daily_stats jsonb)
language plpgsql stable security definer set search_path = '' as $$
declare
  v_today date := public.learner_today(p_user_id);
  v_zone text := public.valid_time_zone(
    (select p.timezone from public.user_profiles p where p.id = p_user_id));
  v_anchor date := coalesce(p_last_activity_date, v_today - 1);
  v_first date;
begin
  perform public.require_caller(p_user_id);
  v_first := case
    when p_current_streak is null then v_today - 6
    when p_current_streak <= 0 then v_today
    when p_current_streak < 7 then v_anchor - (p_current_streak - 1)
    else v_anchor - 5
  end;
  return query
    with learned as (
      select m.media_type, (r.created_at at time zone v_zone)::date as day
      from public.user_reviews r join public.word_media m on m.storage_key = r.word_media_key
      where r.user_id = p_user_id
    ), days as (
      select l.day, count(*) filter (where l.media_type = 'word') as words,
        count(*) filter (where l.media_type = 'sentence') as phrases
      from learned l where l.day between v_first and v_first + 6 group by l.day
    )
    select (count(*) filter (where l.media_type = 'word'))::integer,
      (count(*) filter (where l.media_type = 'sentence'))::integer,
      coalesce((select jsonb_object_agg(d.day, jsonb_build_object(
        'words_count', d.words, 'phrases_count', d.phrases)) from days d), '{}'::jsonb)
    from learned l;
end $$;

create function public.advance_user_reviews_stage_by_word_media(p_word_media_keys text[]) returns void
language sql security definer set search_path = '' as $$
  update public.user_reviews r set
    srs_stage = r.srs_stage + 1,
    last_reviewed_at = now(),
    next_review_at = now() + make_interval(days => case r.srs_stage + 1
      when 1 then 3 when 2 then 7 when 3 then 14 when 4 then 30 else 60 end)
  where r.user_id = auth.uid() and r.word_media_key = any (p_word_media_keys);
$$;

create function public.increment_user_alphabet_progress(p_characters text[], p_source text)
returns table (
  "character" text, before_count integer, after_count integer, increment integer,
  mastered_before boolean, mastered_after boolean)
language plpgsql security definer set search_path = '' as $$
#variable_conflict use_column
declare
  v_user uuid := auth.uid();
begin
  perform public.require_caller(v_user);
  if p_source is null or p_source not in ('flash_card', 'tracing') then
    raise exception 'Unknown source of alphabet progress' using errcode = '22023';
  end if;
  if coalesce(cardinality(p_characters), 0) not between 1 and 40 or exists (
    select 1 from unnest(p_characters) as c where c is null or char_length(c) <> 1
      or strpos('ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎㅏㅐㅑㅒㅓㅔㅕㅖㅗㅘㅙㅚㅛㅜㅝㅞㅟㅠㅡㅢㅣ', c) = 0
  ) then
    raise exception 'Expected 1 to 40 letters of the alphabet' using errcode = '22023';
  end if;
  return query
    with sent as (
      select s.letter, min(s.place) as place
      from unnest(p_characters) with ordinality as s (letter, place) group by s.letter
    ), before as (
      select s.letter, s.place, coalesce(p.progress_count, 0) as n
      from sent s left join public.user_alphabet_progress p on p.user_id = v_user and p."character" = s.letter
    ), written as (
      insert into public.user_alphabet_progress as p (user_id, "character", progress_count)
      select v_user, s.letter, 1 from sent s
      on conflict (user_id, "character") do update set progress_count = least(p.progress_count + 1, 10)
      returning p."character" as letter, p.progress_count as n
    )
    select b.letter, b.n, w.n, w.n - b.n, b.n >= 10, w.n >= 10
    from before b join written w on w.letter = b.letter order by b.place;
end $$;

create function public.get_drama_review_word_media_keys(p_learning_item_ids text[])
returns table (word_media_key text)
language sql stable security definer set search_path = '' as $$
  select i.word_media_key
  from unnest(p_learning_item_ids) with ordinality as asked (id, place)
  join public.drama_episode_learning_items i on i.learning_item_id = asked.id
  where i.status <> 'rejected' and i.word_media_key is not null
  group by i.word_media_key
  order by min(asked.place), i.word_media_key;
$$;

create function public.get_drama_episode_review_word_media_keys(p_episode_id text)
returns table (word_media_key text)
language sql stable security definer set search_path = '' as $$
  select i.word_media_key from public.drama_episode_learning_items i
  where i.episode_id = p_episode_id and i.status <> 'rejected' and i.word_media_key is not null
  order by i.created_at, i.id;
$$;
