-- A device's clock can be days ahead. The time between reviews goes by the backend's: a new word isn't put off,
-- and a reviewed one isn't due again at once.

create function public.review_interval(p_stage integer) returns interval
language sql immutable set search_path = '' as $$
  select make_interval(days => case p_stage
    when 0 then 1 when 1 then 3 when 2 then 7 when 3 then 14 when 4 then 30 else 60 end);
$$;
revoke all on function public.review_interval(integer) from public, anon, authenticated;

create function public.limit_review_times() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  new.next_review_at := least(new.next_review_at, now() + public.review_interval(new.srs_stage));
  new.created_at := least(new.created_at, now());
  return new;
end $$;
revoke all on function public.limit_review_times() from public, anon, authenticated;
create trigger limit_times before insert on public.user_reviews
  for each row execute function public.limit_review_times();

create or replace function public.advance_user_reviews_stage_by_word_media(p_word_media_keys text[]) returns void
language plpgsql security definer set search_path = '' as $$
begin
  if public.is_repeated_step('review') then
    return;
  end if;
  update public.user_reviews r set
    srs_stage = r.srs_stage + 1,
    last_reviewed_at = now(),
    next_review_at = now() + public.review_interval(r.srs_stage + 1)
  where r.user_id = auth.uid() and r.word_media_key = any (p_word_media_keys);
end $$;

create or replace function public.get_due_reviews(
  p_user_id uuid, p_now timestamptz, p_limit integer, p_except text[] default '{}'
) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_caller(p_user_id);
  return (
    with due as (
      select r.id, r.word_media_key, r.srs_stage, r.next_review_at
      from public.user_reviews r join public.word_media m on m.storage_key = r.word_media_key
      where r.user_id = p_user_id and r.next_review_at <= least(p_now, now())
        and r.word_media_key <> all (coalesce(p_except, '{}'))
    ), earliest as (
      select * from due order by next_review_at, word_media_key limit least(p_limit, 100)
    )
    select jsonb_build_object(
      'due_count', (select count(*) from due),
      'reviews', coalesce(
        jsonb_agg(to_jsonb(e) || jsonb_build_object('word_media', jsonb_build_object(
          'storage_key', m.storage_key, 'word_kor', m.word_kor, 'roman', m.roman, 'meaning_en', m.meaning_en,
          'meaning_i18n', m.meaning_i18n, 'media_type', m.media_type, 'has_overlay', m.has_overlay,
          'has_image', m.has_image, 'has_audio', m.has_audio, 'updated_at', m.updated_at))
          order by e.next_review_at, e.word_media_key),
        '[]'::jsonb))
    from earliest e join public.word_media m on m.storage_key = e.word_media_key
  );
end $$;
