import type { TableName } from '@/core/database'
import { isRecord } from '@/core/isRecord'
import { outbox } from '@/core/outbox'
import { listFilterValues } from '@/core/quoteFilterValue'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { SupabaseService } from '@/core/supabaseService'
import { ContentProgressService } from '@/courses/contentProgressService'
import { DRAMA_EPISODE_STEP } from '@/learner/dramaEpisodeCompletion'
import { getDramaEpisodeFlashCardThumbnailUrl } from '@/vocabulary/dramaFlashCardThumbnail'
import { LibraryVocaProgressService } from '@/vocabulary/libraryVocaProgressService'
import { buildHomeLearningPathContentFromRows, DEFAULT_HOME_LEARNING_PATH_CONTENT } from './homeLearningPath'
import {
  buildVocaRowsFromLinks,
  readString,
  readTitle,
  toLevelWindowRows,
  toNodeRows,
  toUnitRows,
  toVocaItemLinkRows,
  toWordMediaRows,
} from './homePathRows'
import type { HomeLearningPathContent, HomeNodeRow, HomeVocaItemRow } from './types'

const HOME_LEARNING_PATH_KEY = 'real-korean-basics'

type Episode = { title: string | null; thumbnailUrl: string | null }

const table = <Name extends TableName>(name: Name) => SupabaseService.getClient().from(name)

const loadEpisodes = async (episodeIds: string[]): Promise<Map<string, Episode>> => {
  const ids = [...new Set(episodeIds)]
  const episodes = new Map<string, Episode>(ids.map((id) => [id, { title: null, thumbnailUrl: null }]))
  if (ids.length === 0) return episodes
  const { data } = await table('drama_episodes')
    .select('id, title, title_i18n, thumbnail_url, intro_thumbnail_url, outro_thumbnail_url')
    .filter('id', 'in', listFilterValues(ids))
  for (const row of Array.isArray(data) ? data : []) {
    const image = [row.thumbnail_url, row.intro_thumbnail_url, row.outro_thumbnail_url].find(readString)
    const thumbnailUrl = resolvePublicStorageAssetUrl(image, 'video-simulations')
    episodes.set(row.id, { title: readTitle(row), thumbnailUrl })
  }
  const withoutImage = [...episodes].filter(([, episode]) => !episode.thumbnailUrl)
  await Promise.all(
    withoutImage.map(async ([id, episode]) => {
      episode.thumbnailUrl = await getDramaEpisodeFlashCardThumbnailUrl(id).catch(() => null)
    }),
  )
  return episodes
}

/** Node ids of one request: its address stays short enough for every server on the way. */
const NODES_PER_READ = 100

/** Fails when a part can't be read: a path whose lessons have no words would lead nowhere. */
const loadVocaItems = async (nodes: HomeNodeRow[]): Promise<HomeVocaItemRow[]> => {
  const nodeIds = nodes.filter((node) => node.kind === 'voca').map((node) => node.id)
  const reads = Array.from({ length: Math.ceil(nodeIds.length / NODES_PER_READ) }, async (_, part) => {
    const { data, error } = await table('home_learning_path_voca_items')
      .select(
        'node_id, word_media_key, sort_order, word:word_media_key(storage_key, word_kor, roman, meaning_en, meaning_i18n)',
      )
      .filter(
        'node_id',
        'in',
        listFilterValues(nodeIds.slice(part * NODES_PER_READ, (part + 1) * NODES_PER_READ)),
      )
      .order('sort_order', { ascending: true })
    if (error) throw error
    return buildVocaRowsFromLinks({
      links: toVocaItemLinkRows(data),
      words: toWordMediaRows(data.map(({ word }) => word)),
    })
  })
  return (await Promise.all(reads)).flat()
}

/** The rows of the published path as the backend answers them; null without such a path. */
export async function readPublishedPath() {
  const path = await table('home_learning_paths')
    .select('id, path_key')
    .eq('path_key', HOME_LEARNING_PATH_KEY)
    .eq('status', 'published')
    .maybeSingle()
  const pathId = !path.error && isRecord(path.data) ? readString(path.data.id) : null
  if (!pathId) return null
  const [nodes, units, levelWindows] = await Promise.all([
    table('home_learning_path_nodes')
      .select('id, unit_id, kind, sort_order, tone, story_drama_id, story_episode_id')
      .eq('path_id', pathId)
      .eq('is_published', true)
      .order('sort_order', { ascending: true }),
    table('home_learning_path_units')
      .select('id, sort_order, title, title_i18n, tone')
      .eq('path_id', pathId)
      .order('sort_order', { ascending: true }),
    table('home_learning_path_level_windows')
      .select('korean_level, start_unit_order, end_unit_order, start_sort_order, end_sort_order')
      .eq('path_id', pathId)
      .order('start_unit_order', { ascending: true }),
  ])
  return { nodes, units, levelWindows }
}

/**
 * The whole published path; empty when there is none or it can't be read. Without its units and level windows it
 * still leads on, but can put a learner elsewhere: with `isWhole` it then fails.
 */
export const loadHomeLearningPathContent = async ({
  isWhole = false,
} = {}): Promise<HomeLearningPathContent> => {
  const path = await readPublishedPath()
  if (!path) return DEFAULT_HOME_LEARNING_PATH_CONTENT
  const { nodes: nodeReply, units, levelWindows } = path
  const missing = units.error ?? levelWindows.error
  if (isWhole && missing) throw missing
  const nodes = toNodeRows(nodeReply.data)
  if (nodeReply.error || nodes.length === 0) return DEFAULT_HOME_LEARNING_PATH_CONTENT

  const episodeIds = nodes.flatMap((node) => (node.kind === 'voca' ? [] : (node.story_episode_id ?? [])))
  const [episodes, vocaItems] = await Promise.all([loadEpisodes(episodeIds), loadVocaItems(nodes)])
  return buildHomeLearningPathContentFromRows({
    units: toUnitRows(units.data),
    levelWindows: toLevelWindowRows(levelWindows.data),
    vocaItems,
    nodes: nodes.map((node) => {
      const episode = node.kind === 'voca' ? undefined : episodes.get(node.story_episode_id ?? '')
      return { ...node, episodeTitle: episode?.title, episodeThumbnailUrl: episode?.thumbnailUrl }
    }),
  })
}

/**
 * The device keeps which word lessons are finished. On a new one, what the backend knows is taken over, or the
 * learner would stand at the beginning again.
 */
export const restoreCompletedVocaLessons = async (userId: string): Promise<void> => {
  const { data, error } = await table('user_content_progress')
    .select('content_id')
    .eq('user_id', userId)
    .eq('content_type', 'card')
    .eq('status', 'completed')
    .like('content_id', '%voca%')
  if (error) throw error
  for (const { content_id } of data) LibraryVocaProgressService.markLessonCompleted(userId, content_id)
}

type CompletedRequest = { userId: string; episodeIds: string[] }

/** Both reads count what was finished a moment ago, even when the backend hasn't heard of it yet. */
export const loadCompletedDramaEpisodeIds = async ({
  userId,
  episodeIds,
}: CompletedRequest): Promise<Set<string>> => {
  if (episodeIds.length === 0) return new Set()
  const { result, steps } = await outbox.readAlongside<{ episodeId: string }, string[]>(
    userId,
    DRAMA_EPISODE_STEP,
    async () => {
      const { data, error } = await table('user_drama_episode_progress')
        .select('episode_id')
        .eq('user_id', userId)
        .eq('status', 'completed')
        .filter('episode_id', 'in', listFilterValues(new Set(episodeIds)))
      if (error) throw error
      return data.flatMap((row) => readString(row.episode_id) ?? [])
    },
  )
  const waiting = steps.map((step) => step.payload.episodeId).filter((id) => episodeIds.includes(id))
  return new Set([...result, ...waiting])
}

export const loadCompletedDramaFlashCardEpisodeIds = async ({
  userId,
  episodeIds,
}: CompletedRequest): Promise<Set<string>> => {
  const ids = [...new Set(episodeIds)]
  const progress = await ContentProgressService.getProgressBatch(
    userId,
    ids.map((contentId) => ({ contentType: 'drama_flash_card', contentId })),
  )
  return new Set(ids.filter((id) => progress.get(`drama_flash_card:${id}`)?.status === 'completed'))
}
