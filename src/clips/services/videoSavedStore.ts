import { create } from 'zustand'
import { type Infer, number, optional, row, text } from '@/core/schema'
import { createStoredList } from './createStoredList'

const MAX_BOOKMARKS = 1000

const EntrySchema = row({
  videoId: text,
  savedAt: number,
  videoTitle: optional(text),
  categoryId: optional(text),
})
export type SavedClipEntry = Infer<typeof EntrySchema>
export type SavedClipAction = { kind: 'saved' | 'removed'; at: number }
type Details = Pick<SavedClipEntry, 'videoTitle' | 'categoryId'>

type VideoSavedStore = {
  /** Newest first. */
  entries: SavedClipEntry[]
  savedSet: ReadonlySet<string>
  hydrated: boolean
  lastAction: SavedClipAction | null
  hydrate(): Promise<void>
  save(videoId: string, details?: Details): void
  remove(videoId: string): void
  toggle(videoId: string, details?: Details): void
  clear(): void
}

/** The bookmarks. They belong to the installation, not to an account. */
export const useVideoSavedStore = create<VideoSavedStore>((set, get) => {
  const list = createStoredList({
    key: 'clip_saved_v1',
    scope: 'VideoSavedStore',
    schema: EntrySchema,
    show: (entries) => set({ entries, savedSet: new Set(entries.map(({ videoId }) => videoId)) }),
  })
  return {
    entries: [],
    savedSet: new Set(),
    hydrated: false,
    lastAction: null,
    hydrate: () => list.load().then(() => set({ hydrated: true })),
    save(videoId, { videoTitle, categoryId = null } = {}) {
      if (!videoId || get().savedSet.has(videoId)) return
      const entry = { videoId, savedAt: Date.now(), videoTitle, categoryId }
      list.change((entries) =>
        entries.some((one) => one.videoId === videoId)
          ? entries
          : [entry, ...entries].slice(0, MAX_BOOKMARKS),
      )
      set({ lastAction: { kind: 'saved', at: entry.savedAt } })
    },
    remove(videoId) {
      if (get().savedSet.has(videoId)) set({ lastAction: { kind: 'removed', at: Date.now() } })
      list.change((entries) => entries.filter((one) => one.videoId !== videoId))
    },
    toggle: (videoId, details) =>
      get().savedSet.has(videoId) ? get().remove(videoId) : get().save(videoId, details),
    clear() {
      // Only what the learner has seen in the list.
      const { savedSet } = get()
      list.change((entries) => entries.filter(({ videoId }) => !savedSet.has(videoId)))
    },
  }
})
