import type { ContentProgressStatus, ContentType } from '@/core/records/progress'

type Progress = { status: ContentProgressStatus } | null | undefined

/** Done for the purpose of moving on. The same for every type of item. */
export const isCourseItemProgressionSatisfied = (_itemType: ContentType, progress: Progress): boolean =>
  progress?.status === 'completed'

/** Undefined for an item that was never touched. */
export const getCourseItemDisplayStatus = (
  _itemType: ContentType,
  progress: Progress,
): ContentProgressStatus | undefined => progress?.status
