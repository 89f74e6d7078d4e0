import { useMutation, useQueryClient } from '@tanstack/react-query'
import type { ContentProgress } from '@/core/records/progress'
import { CourseProgressService } from './courseProgressService'
import { courseQueryKeys } from './courseQueryKeys'
import { progressQueryKeys } from './progressQueryKeys'
import type { ItemProgressUpdateRequest } from './types'
import { upsertUserProgressCache } from './upsertUserProgressCache'

const toProgress = (request: ItemProgressUpdateRequest): ContentProgress => {
  const now = new Date().toISOString()
  const isScene = request.itemType === 'simulation_card'
  return {
    id: '',
    userId: request.userId,
    contentType: request.itemType,
    contentId: request.itemId,
    courseItemId: null,
    sceneId: isScene ? (request.sceneId ?? request.itemId) : null,
    episodeConversationId: null,
    status: request.status,
    metadata: request.metadata ?? {},
    startedAt: null,
    completedAt: request.status === 'completed' ? now : null,
    createdAt: now,
    updatedAt: now,
  }
}

/** Writes the progress of one course item and shows it at once. Works offline: the step waits on the device. */
export const useUpdateItemProgress = () => {
  const queryClient = useQueryClient()
  return useMutation({
    networkMode: 'always',
    retry: false,
    mutationFn: (request: ItemProgressUpdateRequest) => CourseProgressService.updateItemProgress(request),
    onMutate: (request) => {
      if (request.itemType === 'simulation_card' && !request.sceneId) return
      upsertUserProgressCache({ queryClient, userId: request.userId, progress: toProgress(request) })
    },
    onSuccess: (_result, { userId, courseId }) => {
      for (const queryKey of [
        progressQueryKeys.user(userId),
        courseQueryKeys.progress(courseId, userId),
        courseQueryKeys.withItems(),
      ]) {
        void queryClient.invalidateQueries({ queryKey })
      }
    },
  })
}
