import type { QueryClient } from '@tanstack/react-query'
import type { ContentProgress } from '@/core/records/progress'
import { applyProgressSteps, getContentProgressKey } from './model/progressRules'
import { progressQueryKeys } from './progressQueryKeys'
import type { ContentProgressMap } from './types'

/**
 * Shows a written row on every screen at once. What the map knows as done stays so: the row can come from
 * before the backend's answer.
 */
export const upsertUserProgressCache = ({
  queryClient,
  userId,
  progress,
}: {
  queryClient: QueryClient
  userId: string
  progress: ContentProgress
}): void => {
  const key = getContentProgressKey(progress)
  const queryKey = progressQueryKeys.user(userId)
  const cached = queryClient.getQueryData<ContentProgressMap>(queryKey)
  // The first load brings the row along. Alone in a map, it would pass for all that the learner has done.
  if (!key || !cached) return
  const known = cached.get(key)
  const row = known ? { ...progress, id: known.id, ...applyTo(known, progress) } : progress
  queryClient.setQueryData<ContentProgressMap>(queryKey, new Map(cached).set(key, row))
}

const applyTo = (known: ContentProgress, { status, metadata, updatedAt }: ContentProgress) =>
  applyProgressSteps({ ...known, placedAt: null }, [{ status, metadata, at: updatedAt }])
