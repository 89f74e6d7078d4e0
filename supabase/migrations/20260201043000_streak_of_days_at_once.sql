-- Days that are written at the same moment, as after a time without a connection, don't see each other. The later
-- one waits for the profile and then counts them all.
create or replace function public.copy_streak_to_profile() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  perform 1 from public.user_profiles p where p.id = new.user_id for update;
  update public.user_profiles p set streak = jsonb_build_object(
      'current', s.current_streak, 'longest', s.longest_streak, 'lastPracticeDate', s.last_activity_date)
    from public.learner_streak(new.user_id) s
    where p.id = new.user_id;
  return null;
end $$;
