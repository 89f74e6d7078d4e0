import { selectLearnerId, useAppStore } from '@/core/useAppStore'

/** Who is learning. Outside of components, `selectLearnerId(useAppStore.getState())` says so. */
export const useResolvedAuthUserId = (): string | undefined => useAppStore(selectLearnerId)
