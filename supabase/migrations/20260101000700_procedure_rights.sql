-- Procedures can be called by those named here; helpers and triggers by nobody outside the database.

do $$
declare
  f record;
  callers text;
begin
  for f in
    select p.oid::regprocedure::text as signature, p.proname as name
    from pg_proc p where p.pronamespace = 'public'::regnamespace
  loop
    execute format('revoke all on function %s from public, anon, authenticated', f.signature);
    execute format('grant execute on function %s to service_role', f.signature);
    callers := case
      when f.name in (
        'get_published_drama_runtime', 'get_published_drama_runtime_for_episode',
        'get_published_drama_runtime_for_segment', 'list_available_drama_catalog',
        'get_drama_review_word_media_keys', 'get_drama_episode_review_word_media_keys',
        'mark_drama_episode_completed', 'clear_episode_chat_voip_push_token'
      ) then 'anon, authenticated'
      when f.name in (
        'create_user_profile', 'complete_user_onboarding', 'mark_anonymous_onboarding_started',
        'mark_anonymous_first_simulation_completed', 'update_onboarding_step', 'get_user_streak_data',
        'get_monthly_activity_calendar', 'increment_daily_activity', 'get_total_learning_stats',
        'get_weekly_learning_stats', 'advance_user_reviews_stage_by_word_media',
        'increment_user_alphabet_progress', 'mark_legacy_drama_completed', 'complete_episode_chat_session',
        'get_call_practice_state', 'complete_call_practice_session', 'schedule_episode_chat_call',
        'cancel_episode_chat_call', 'mark_episode_chat_call_answered', 'upsert_episode_chat_voip_push_token',
        'get_or_create_referral_code', 'process_referral_signup'
      ) then 'authenticated'
    end;
    if callers is not null then
      execute format('grant execute on function %s to %s', f.signature, callers);
    end if;
  end loop;
end $$;
