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
  if (!key) return
  const queryKey = progressQueryKeys.user(userId)
  const cached = queryClient.getQueryData<ContentProgressMap>(queryKey)
  const known = cached?.get(key)
  const row = known ? { ...progress, id: known.id, ...applyTo(known, progress) } : progress
  queryClient.setQueryData<ContentProgressMap>(queryKey, new Map(cached).set(key, row))
  // A map that was never loaded holds this row only, and is loaded by the next screen that needs it.
  if (!cached) void queryClient.invalidateQueries({ queryKey, exact: true, refetchType: 'none' })
}

const applyTo = (known: ContentProgress, { status, metadata, updatedAt }: ContentProgress) =>
  applyProgressSteps({ ...known, placedAt: null }, [{ status, metadata, at: updatedAt }])
