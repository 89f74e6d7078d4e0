-- Rows are found by their learner, at every sign-out and when an account goes with all that belongs to it.
create index episode_chat_voip_push_tokens_user_idx on public.episode_chat_voip_push_tokens (user_id);
create index referral_redemptions_inviter_idx on public.referral_redemptions (inviter_id);
create index conversation_sessions_user_idx on public.conversation_sessions (user_id);
create index native_feedback_requests_user_idx on public.native_feedback_requests (user_id);
create index native_feedback_responses_request_idx on public.native_feedback_responses (request_id);

-- For an account that is gone nothing can be completed: the new profile's key to it says so.
create or replace function public.complete_user_onboarding(user_id_param uuid) returns jsonb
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
