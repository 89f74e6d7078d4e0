import { readStoredSession } from '@/core/supabaseMmkvStorage'
import { useAuth } from './useAuth'

/** A user id for screens that need one in their first frame, before the auth state has arrived. */
export function useResolvedAuthUserId(fallbackId?: string | null): string | undefined {
  const { user, isLoading } = useAuth()
  return user?.id ?? (isLoading ? readStoredSession()?.user.id : undefined) ?? fallbackId ?? undefined
}
