import type { Session, User } from '@supabase/supabase-js'
import type { UserProfile } from '@/core/recordSchemas'

export const isAnonymousAuthUser = (user: Pick<User, 'is_anonymous'> | null | undefined): boolean =>
  user?.is_anonymous === true

/** The session's user decides; without one the profile that was loaded last. */
export function isCurrentAnonymousUser({
  session,
  userProfile,
}: {
  session: Pick<Session, 'user'> | null
  userProfile: Pick<UserProfile, 'auth_is_anonymous'> | null
}): boolean {
  return session?.user ? isAnonymousAuthUser(session.user) : userProfile?.auth_is_anonymous === true
}
