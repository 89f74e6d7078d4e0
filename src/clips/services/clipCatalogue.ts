import { inTime, readRows } from '@/core/readRows'
import { anything } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { CATEGORIES, type CategoryId } from '../model/categories'
import { toVideoSubtitleData, type VideoSubtitleData } from '../model/clipRecord'
import type { CategoryCounts } from '../model/topicCompletion'

const COLUMNS = 'video_id, video_title, video_duration, subtitles_data, channel_url, practice_scenarios'
const TOPIC = 'practice_scenarios->>category_id'

const clips = () => SupabaseService.getClient().from('video_subtitles')

export type ClipFilter = { filterVideoId?: string; filterCategoryId?: CategoryId }
type ClipPage = { items: VideoSubtitleData[]; nextOffset?: number }

/** Newest first. One clip that is asked for and isn't there is an empty page. */
export async function fetchVideoSubtitlesPage({
  offset,
  limit,
  filterVideoId,
  filterCategoryId,
}: ClipFilter & { offset: number; limit: number }): Promise<ClipPage> {
  let query = clips().select(COLUMNS)
  if (filterVideoId) query = query.eq('video_id', filterVideoId)
  else if (filterCategoryId) query = query.filter(TOPIC, 'eq', filterCategoryId)
  const page = query
    .order('created_at', { ascending: false })
    .order('id')
    .range(offset, offset + limit - 1)
  const rows = await readRows(anything, page, 'fetchVideoSubtitlesPage')
  return {
    items: rows.flatMap((row) => toVideoSubtitleData(row) ?? []),
    nextOffset: !filterVideoId && rows.length >= limit ? offset + limit : undefined,
  }
}

async function countClips(topic?: CategoryId): Promise<number> {
  const query = clips().select('id', { count: 'exact', head: true })
  const { count, error } = await inTime(topic ? query.filter(TOPIC, 'eq', topic) : query)
  if (error) throw error
  return count ?? 0
}

export async function fetchCategoryCounts(): Promise<CategoryCounts> {
  const [total, byCategory] = await Promise.all([
    countClips(),
    Promise.all(CATEGORIES.map(async ({ id }) => [id, await countClips(id)] as const)),
  ])
  return { total, byCategory: Object.fromEntries(byCategory) }
}
