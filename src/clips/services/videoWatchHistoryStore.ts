import { create } from 'zustand'
import { number, optional, row, text } from '@/core/schema'
import type { WatchHistoryEntry } from '../model/topicCompletion'
import { createStoredList } from './createStoredList'

const MAX_ENTRIES = 500

type VideoWatchHistoryStore = {
  /** Newest first. */
  entries: WatchHistoryEntry[]
  hydrated: boolean
  hydrate(): Promise<void>
  markWatched(videoId: string, categoryId?: string | null): void
}

export const useVideoWatchHistoryStore = create<VideoWatchHistoryStore>((set) => {
  const list = createStoredList<WatchHistoryEntry>({
    key: 'clip_watch_history_v1',
    scope: 'VideoWatchHistoryStore',
    schema: row({ videoId: text, watchedAt: number, categoryId: optional(text) }),
    show: (entries) => set({ entries }),
  })
  return {
    entries: [],
    hydrated: false,
    hydrate: () => list.load().then(() => set({ hydrated: true })),
    markWatched(videoId, categoryId = null) {
      if (!videoId) return
      const entry = { videoId, categoryId, watchedAt: Date.now() }
      list.change((entries) =>
        entries.some((one) => one.videoId === videoId && (one.categoryId ?? null) === categoryId)
          ? entries
          : [entry, ...entries.filter((one) => one.videoId !== videoId)].slice(0, MAX_ENTRIES),
      )
    },
  }
})
