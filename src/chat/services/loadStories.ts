import { readRows } from '@/core/readRows'
import { boolean, list, mapOf, optional, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'

const StoryRow = row({
  dramaId: text,
  title: text,
  titleI18n: optional(mapOf(text)),
  isStoryVisible: optional(boolean),
  episodes: list(row({ episodeId: text })),
})

/** The stories that a learner can open, with their episodes: one of these may open a chat. */
export async function loadStories() {
  const request = SupabaseService.getClient().rpc('list_available_drama_catalog')
  const stories = await readRows(StoryRow, request, 'loadStories')
  return stories.filter((story) => story.isStoryVisible !== false)
}

export type Story = Awaited<ReturnType<typeof loadStories>>[number]
