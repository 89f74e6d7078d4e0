-- How many reviews are due, and the earliest of them with their words: one small answer after any absence.
-- A review whose word is gone could never be shown, so it counts nowhere.
-- `p_except` names words whose review is done and still on its way from the device.
create function public.get_due_reviews(
  p_user_id uuid, p_now timestamptz, p_limit integer, p_except text[] default '{}'
) returns jsonb
language plpgsql stable security definer set search_path = '' as $$
begin
  perform public.require_caller(p_user_id);
  return (
    with due as (
      select r.id, r.word_media_key, r.srs_stage, r.next_review_at
      from public.user_reviews r join public.word_media m on m.storage_key = r.word_media_key
      where r.user_id = p_user_id and r.next_review_at <= p_now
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
revoke all on function public.get_due_reviews(uuid, timestamptz, integer, text[]) from public, anon, authenticated;
grant execute on function public.get_due_reviews(uuid, timestamptz, integer, text[])
  to authenticated, service_role;
