import { useQuery } from '@tanstack/react-query'
import { isFinal } from '@/core/connectionFailure'
import { LoggerService } from '@/core/loggerService'
import { queryKeys, STALE_TIME } from '@/core/queryKeys'
import type { UserProfile } from '@/core/recordSchemas'
import { useAppStore } from '@/core/useAppStore'
import { LessonProgressService } from '../lessonProgressService'

const CATEGORY = 'useAllLessonsWithProgress'

/** Asking again doesn't help somebody who isn't signed in. */
export const isAuthenticationError = (failure: unknown): boolean =>
  failure instanceof Error && /authentication|User not authenticated/.test(failure.message)

/** The learner's profile, loaded when it isn't there yet. */
export async function requireLessonQueryUserProfile(
  profile: UserProfile | null,
  loadProfile: () => Promise<UserProfile | null>,
  category: string,
): Promise<UserProfile> {
  let found = profile
  if (!found?.id) {
    try {
      found = await loadProfile()
    } catch (error) {
      LoggerService.error(category, 'Failed to load user profile', error)
    }
  }
  if (!found?.id) throw new Error('User authentication required. Please log in again.')
  return { ...found }
}

/** The library's card lessons with the learner's progress. */
export function useAllLessonsWithProgress() {
  const profile = useAppStore((store) => store.userProfile)
  const isProfileLoading = useAppStore((store) => store.isProfileLoading)
  const loadUserProfile = useAppStore((store) => store.loadUserProfile)
  return useQuery({
    queryKey: [...queryKeys.lessonsWithProgress(profile?.id ?? ''), 'all'],
    queryFn: async () => {
      const { id } = await requireLessonQueryUserProfile(profile, loadUserProfile, CATEGORY)
      return LessonProgressService.getLessonsWithProgress(id)
    },
    enabled: Boolean(profile?.id) && !isProfileLoading,
    staleTime: STALE_TIME.LESSONS,
    refetchOnWindowFocus: true,
    // Without a connection the list says so, instead of waiting for one.
    networkMode: 'always',
    notifyOnChangeProps: ['data', 'error'],
    retry: (failures, error) => !isAuthenticationError(error) && !isFinal(error) && failures < 2,
    retryDelay: (failures) => (failures === 0 ? 2000 : 1000),
  })
}
