import type { TableName } from '@/core/database'
import { i18n } from '@/core/i18n'
import type { KoreanLevel, LessonWithProgress } from '@/core/records/lesson'
import { SupabaseService } from '@/core/supabaseService'
import {
  buildVocaRowsFromLinks,
  readString,
  toLevelWindowRows,
  toNodeRows,
  toUnitRows,
  toVocaItemLinkRows,
  toWordMediaRows,
} from '@/home/homePathRows'
import { readPublishedPath } from '@/home/homePathService'
import { buildHomeVocaLessonContent } from '@/home/homeVocaLessonBuilder'
import type { HomeLevelWindowRow, HomeNodeRow, HomeUnitRow, HomeVocaItemRow } from '@/home/types'
import { buildDramaFlashCardLessonFromEpisodeDefaults } from '@/vocabulary/dramaFlashCardService'

type EpisodeTarget = { dramaId: string; episodeId: string }

/** The first thing a learner does on the home path, ready to be opened. */
export type OnboardingLearningPathEntry = {
  nodeId: string
  lessonOrder: number
  title: string
  level: KoreanLevel
} & (
  | { nodeKind: 'story'; storyTarget: EpisodeTarget }
  | { nodeKind: 'voca'; preloadedLessonData: LessonWithProgress }
  | { nodeKind: 'flash_card'; storyTarget: EpisodeTarget; preloadedLessonData: LessonWithProgress }
)

const table = <Name extends TableName>(name: Name) => SupabaseService.getClient().from(name)

async function readPath() {
  const path = await readPublishedPath()
  if (!path) throw new Error('No published onboarding learning path is available')
  const { nodes, units, levelWindows } = path
  if (nodes.error) throw new Error('Unable to load onboarding learning path nodes')
  const nodeRows = toNodeRows(nodes.data)
  if (nodeRows.length === 0) throw new Error('No onboarding learning path nodes are available')
  return { nodes: nodeRows, units: toUnitRows(units.data), windows: toLevelWindowRows(levelWindows.data) }
}

const inOrder = (nodes: readonly HomeNodeRow[]) => [...nodes].sort((a, b) => a.sort_order - b.sort_order)

export function selectFirstNodeForLevel(
  nodes: readonly HomeNodeRow[],
  units: readonly HomeUnitRow[],
  windows: readonly HomeLevelWindowRow[],
  level: KoreanLevel,
): HomeNodeRow | undefined {
  const window = windows.find((one) => one.korean_level === level)
  const unitOrders = new Map(units.map((unit) => [unit.id, unit.sort_order]))
  return inOrder(nodes).find((node) => {
    const order = unitOrders.get(node.unit_id ?? '') ?? node.sort_order
    return !window || (order >= window.start && order <= (window.end ?? Number.POSITIVE_INFINITY))
  })
}

async function readEpisodeTitle(episodeId: string | null): Promise<string | null> {
  if (!episodeId) return null
  const { data } = await table('drama_episodes').select('id, title').eq('id', episodeId).maybeSingle()
  return readString(data?.title)
}

/** The words of a node; none when they can't be read. */
export async function loadVocaItems(nodeId: string): Promise<HomeVocaItemRow[]> {
  const items = await table('home_learning_path_voca_items')
    .select('node_id, word_media_key, sort_order')
    .eq('node_id', nodeId)
    .order('sort_order', { ascending: true })
  const links = toVocaItemLinkRows(items.data)
  if (links.length === 0) return []
  const media = await table('word_media')
    .select('storage_key, word_kor, roman, meaning_en, meaning_i18n')
    .in('storage_key', [...new Set(links.map((link) => link.word_media_key))])
  return buildVocaRowsFromLinks({ links, words: toWordMediaRows(media.data) })
}

/** The lesson that the home path opens at this node, under the same id: finished here, it is finished there. */
export function buildOnboardingVocaLesson(
  rank: number,
  title: string,
  level: KoreanLevel,
  items: readonly HomeVocaItemRow[],
): LessonWithProgress {
  const lesson = buildHomeVocaLessonContent({
    id: `voca_${rank}`,
    lessonNumber: rank,
    title,
    subtitle: i18n.t('home.set', { rank }),
    words: items.map((item) => ({
      storageKey: item.word_media_key,
      wordKor: item.word_kor,
      roman: item.roman,
      meaningEn: item.meaning_en,
      meaningI18n: item.meaning_i18n,
      mediaVersion: 1,
    })),
  })
  return { ...lesson, korean_level: level }
}

/** Fails with a message for the learner when the path gives nothing to begin with. */
export async function resolveOnboardingLearningPathEntryForLevel(
  level: KoreanLevel,
): Promise<OnboardingLearningPathEntry> {
  const { nodes, units, windows } = await readPath()
  const node = selectFirstNodeForLevel(nodes, units, windows, level)
  if (!node) throw new Error('No onboarding learning path node is available')

  const { id: nodeId, kind, story_drama_id: dramaId, story_episode_id: episodeId } = node
  const rank = nodes.filter((one) => one.kind === kind && one.sort_order <= node.sort_order).length
  const title = (await readEpisodeTitle(episodeId)) ?? i18n.t(`home.lesson.${kind}`, { rank })
  const entry = { nodeId, lessonOrder: node.sort_order, title, level }

  if (kind === 'voca') {
    const preloadedLessonData = buildOnboardingVocaLesson(rank, title, level, await loadVocaItems(nodeId))
    return { ...entry, nodeKind: kind, preloadedLessonData }
  }
  if (!dramaId || !episodeId) {
    const name = kind === 'story' ? 'story' : 'flash-card'
    throw new Error(`The onboarding ${name} node is missing its episode target`)
  }
  const storyTarget = { dramaId, episodeId }
  if (kind === 'story') return { ...entry, nodeKind: kind, storyTarget }

  const preloadedLessonData = await buildDramaFlashCardLessonFromEpisodeDefaults({ episodeId, title })
  if (!preloadedLessonData) throw new Error('Unable to build onboarding flash-card lesson')
  return { ...entry, nodeKind: kind, storyTarget, preloadedLessonData }
}
