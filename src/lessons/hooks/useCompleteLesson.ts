import { useMutation } from '@tanstack/react-query'
import { invalidateQueries, optimisticUpdates, queryClient } from '@/core/queryClient'
import { queryKeys } from '@/core/queryKeys'
import type { UserLessonProgress } from '@/core/records/lesson'
import { useAppStore } from '@/core/useAppStore'
import { LessonProgressService } from '../lessonProgressService'

/** Right after a start the session is known before the profile is. */
function getUserId(): string | undefined {
  const { userProfile, user } = useAppStore.getState()
  return userProfile?.id ?? user?.id
}

/** Completes a card lesson and shows it as completed at once. */
export const useCompleteLesson = () =>
  useMutation({
    // The write is kept on the device first, so it needs no connection.
    networkMode: 'always',
    mutationFn: ({ lessonId, totalProblems }: { lessonId: string; totalProblems?: number }) => {
      const userId = getUserId()
      if (!userId) throw new Error('User not authenticated')
      return LessonProgressService.completeLesson(userId, lessonId, totalProblems)
    },
    onMutate: async ({ lessonId }) => {
      const userId = getUserId()
      if (!userId) return undefined
      const queryKey = queryKeys.lessonProgress(userId, lessonId)
      await queryClient.cancelQueries({ queryKey })
      const before = queryClient.getQueryData<UserLessonProgress>(queryKey)
      const now = new Date().toISOString()
      optimisticUpdates.updateLessonProgress(
        userId,
        lessonId,
        (progress) => progress && { ...progress, status: 'completed', completed_at: now, updated_at: now },
      )
      return before && { userId, before }
    },
    onSuccess: (written) => {
      optimisticUpdates.updateLessonProgress(written.user_id, written.lesson_id, () => written)
      void invalidateQueries.invalidateLessonProgress(written.user_id, written.lesson_id)
    },
    onError: (_error, { lessonId }, held) => {
      if (held) optimisticUpdates.updateLessonProgress(held.userId, lessonId, () => held.before)
    },
  })
