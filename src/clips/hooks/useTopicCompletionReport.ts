import { useEffect, useState } from 'react'
import { VideoEvents } from '@/core/analyticsEvents'
import { useAppStore } from '@/core/useAppStore'
import { captureEvent } from '@/core/usePostHogCapture'
import type { CategoryId } from '../model/categories'
import { describeCompletion } from '../model/topicCompletion'
import { useVideoWatchHistoryStore } from '../services/videoWatchHistoryStore'
import { useVideoCategoryCounts } from './useCatalogue'

/** Reports a topic whose clips have all been watched, once in a visit. */
export function useTopicCompletionReport(topic: CategoryId | null, isEnabled: boolean) {
  const { entries, hydrated } = useVideoWatchHistoryStore()
  const counts = useVideoCategoryCounts().data
  const userId = useAppStore((state) => state.userProfile?.id ?? null)
  const [reported] = useState(() => new Set<CategoryId | null>())

  useEffect(() => {
    if (!isEnabled || !hydrated || !counts || reported.has(topic)) return
    const completion = describeCompletion(entries, counts, topic)
    if (!completion) return
    reported.add(topic)
    captureEvent(VideoEvents.CLIP_CATEGORY_COMPLETE, {
      ...completion,
      user_id: userId,
      completed_at: new Date().toISOString(),
    })
  }, [isEnabled, hydrated, counts, reported, topic, entries, userId])
}
