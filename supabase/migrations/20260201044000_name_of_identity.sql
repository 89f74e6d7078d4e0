-- Whoever links an identity to an anonymous account keeps the account's own data. The name stands with the identity.
create or replace function public.mark_profile_identified() returns trigger
language plpgsql security definer set search_path = '' as $$
begin
  update public.user_profiles p set
    auth_is_anonymous = false,
    signup_completed_at = coalesce(p.signup_completed_at, now()),
    display_name = coalesce(p.display_name, public.metadata_name(new.raw_user_meta_data), (
      select public.metadata_name(i.identity_data) from auth.identities i
      where i.user_id = new.id order by i.created_at limit 1))
  where p.id = new.id;
  return null;
end $$;
