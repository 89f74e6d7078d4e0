import type { TableName } from '@/core/database'
import { outbox } from '@/core/outbox'
import { readAllRows, readRow, readRows, readRowsByIds } from '@/core/readRows'
import { anything, row, text } from '@/core/schema'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { SupabaseService } from '@/core/supabaseService'
import { ContentProgressService } from '@/courses/contentProgressService'
import { DRAMA_EPISODE_STEP } from '@/learner/dramaEpisodeCompletion'
import { getDramaEpisodeFlashCardThumbnailUrl } from '@/vocabulary/dramaFlashCardThumbnail'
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
import type { HomeLearningPathContent, HomeVocaItemRow } from './types'

const CATEGORY = 'homePathService'
const HOME_LEARNING_PATH_KEY = 'real-korean-basics'

/** The readers of `homePathRows` check the other fields: a row that is wrong costs only itself. */
const PathRowSchema = row({ id: text })
const EpisodeSchema = row({
  id: text,
  thumbnail_url: anything,
  intro_thumbnail_url: anything,
  outro_thumbnail_url: anything,
})

type Episode = { title: string | null; thumbnailUrl: string | null }

const table = <Name extends TableName>(name: Name) => SupabaseService.getClient().from(name)

const loadEpisodes = async (episodeIds: string[]): Promise<Map<string, Episode>> => {
  const ids = [...new Set(episodeIds)]
  const episodes = new Map<string, Episode>(ids.map((id) => [id, { title: null, thumbnailUrl: null }]))
  const query = () =>
    table('drama_episodes').select(
      'id, title, title_i18n, thumbnail_url, intro_thumbnail_url, outro_thumbnail_url',
    )
  // Without their titles and pictures the episodes can still be opened.
  for (const row of await readRowsByIds(EpisodeSchema, query, 'id', ids, `${CATEGORY}.episodes`).catch(
    () => [],
  )) {
    const image = [row.thumbnail_url, row.intro_thumbnail_url, row.outro_thumbnail_url]
      .map(readString)
      .find(Boolean)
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

/** Fails when a part can't be read: a path whose lessons have no words would lead nowhere. */
export async function loadVocaItems(nodeIds: string[]): Promise<HomeVocaItemRow[]> {
  const query = () =>
    table('home_learning_path_voca_items')
      .select(
        'node_id, word_media_key, sort_order, word:word_media_key(storage_key, media_type, word_kor, roman, meaning_en, meaning_i18n)',
      )
      .order('node_id')
      .order('sort_order')
      .order('word_media_key')
  const rows = await readRowsByIds(
    row({ node_id: text, word: anything }),
    query,
    'node_id',
    nodeIds,
    `${CATEGORY}.vocaItems`,
  )
  return buildVocaRowsFromLinks({
    links: toVocaItemLinkRows(rows),
    words: toWordMediaRows(rows.map(({ word }) => word)),
  })
}

type Path = { id: string }

/** Null without a published path. */
export function findPublishedPath(): Promise<Path | null> {
  const published = table('home_learning_paths')
    .select('id, path_key')
    .eq('path_key', HOME_LEARNING_PATH_KEY)
    .eq('status', 'published')
  return readRow(PathRowSchema, published, `${CATEGORY}.path`)
}

/**
 * The rows of a path. It leads on without its units and level windows, so a failure of those is only told, as
 * `missing`.
 */
export async function readPathRows(path: Path) {
  const nodeQuery = () =>
    table('home_learning_path_nodes')
      .select('id, unit_id, kind, sort_order, tone, story_drama_id, story_episode_id, set_number')
      .eq('path_id', path.id)
      .eq('is_published', true)
      .order('sort_order')
  const unitQuery = () =>
    table('home_learning_path_units')
      .select('id, sort_order, title, title_i18n, tone')
      .eq('path_id', path.id)
      .order('sort_order')
  const windowQuery = table('home_learning_path_level_windows')
    .select('korean_level, start_unit_order, end_unit_order, start_sort_order, end_sort_order')
    .eq('path_id', path.id)
    .order('start_unit_order')
  const failures: unknown[] = []
  const without = (error: unknown) => {
    failures.push(error)
    return []
  }
  const [nodes, units, levelWindows] = await Promise.all([
    readAllRows(PathRowSchema, nodeQuery, `${CATEGORY}.nodes`),
    readAllRows(PathRowSchema, unitQuery, `${CATEGORY}.units`).catch(without),
    readRows(anything, windowQuery, `${CATEGORY}.levelWindows`).catch(without),
  ])
  return {
    nodes: toNodeRows(nodes),
    units: toUnitRows(units),
    levelWindows: toLevelWindowRows(levelWindows),
    missing: failures[0],
  }
}

/**
 * The whole published path; empty when there is none. Without its units and level windows it
 * still leads on, but can put a learner elsewhere: with `isWhole` it then fails.
 */
export const loadHomeLearningPathContent = async ({
  isWhole = false,
} = {}): Promise<HomeLearningPathContent> => {
  const path = await findPublishedPath()
  if (!path) return DEFAULT_HOME_LEARNING_PATH_CONTENT
  const { nodes, units, levelWindows, missing } = await readPathRows(path)
  if (isWhole && missing) throw missing
  if (nodes.length === 0) return DEFAULT_HOME_LEARNING_PATH_CONTENT

  const episodeIds = nodes.flatMap((node) => (node.kind === 'voca' ? [] : (node.story_episode_id ?? [])))
  const vocaNodeIds = nodes.filter((node) => node.kind === 'voca').map((node) => node.id)
  const [episodes, vocaItems] = await Promise.all([loadEpisodes(episodeIds), loadVocaItems(vocaNodeIds)])
  return buildHomeLearningPathContentFromRows({
    units,
    levelWindows,
    vocaItems,
    nodes: nodes.map((node) => {
      const episode = node.kind === 'voca' ? undefined : episodes.get(node.story_episode_id ?? '')
      return { ...node, episodeTitle: episode?.title, episodeThumbnailUrl: episode?.thumbnailUrl }
    }),
  })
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
      const query = () =>
        table('user_drama_episode_progress')
          .select('episode_id')
          .eq('user_id', userId)
          .eq('status', 'completed')
      const rows = await readRowsByIds(
        row({ episode_id: text }),
        query,
        'episode_id',
        episodeIds,
        `${CATEGORY}.completedEpisodes`,
      )
      return rows.map(({ episode_id }) => episode_id)
    },
  )
  const waiting = steps.map((step) => step.payload.episodeId).filter((id) => episodeIds.includes(id))
  return new Set([...result, ...waiting])
}

export const loadCompletedDramaFlashCardEpisodeIds = ({
  userId,
  episodeIds,
}: CompletedRequest): Promise<Set<string>> =>
  ContentProgressService.getCompleted(userId, 'drama_flash_card', episodeIds)

/** What was finished on this device and may not have arrived yet: all that is known of it without a connection. */
export const getWaitingCompletedEpisodes = (userId: string) => ({
  story: outbox
    .waiting<{ episodeId: string }>(userId, DRAMA_EPISODE_STEP)
    .map(({ payload }) => payload.episodeId),
  flashCard: ContentProgressService.getWaitingCompletions(userId, 'drama_flash_card'),
})
