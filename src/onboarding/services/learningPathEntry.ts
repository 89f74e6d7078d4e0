import { isConnectionFailure } from '@/core/connectionFailure'
import { i18n } from '@/core/i18n'
import { readRow } from '@/core/readRows'
import type { KoreanLevel, LessonWithProgress } from '@/core/records/lesson'
import { nullable, row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { buildEpisodeFlashCards } from '@/drama/episodeFlashCards'
import { nodeIdOf, toHomeVocaWord } from '@/home/homeLearningPath'
import { readString } from '@/home/homePathRows'
import { findPublishedPath, loadVocaItems, readPathRows } from '@/home/homePathService'
import { buildHomeVocaLessonContent } from '@/home/homeVocaLessonBuilder'
import type { HomeLevelWindowRow, HomeNodeRow, HomeUnitRow, HomeVocaItemRow } from '@/home/types'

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

const NO_PATH = 'No published onboarding learning path is available'

/** A lost connection stays what it is: it has a message of its own. */
const failWith = (message: string) => (cause: unknown) => {
  throw isConnectionFailure(cause) ? cause : new Error(message, { cause })
}

async function readPath() {
  const path = await findPublishedPath().catch(failWith(NO_PATH))
  if (!path) throw new Error(NO_PATH)
  const { nodes, units, levelWindows } = await readPathRows(path).catch(
    failWith('Unable to load onboarding learning path nodes'),
  )
  if (nodes.length === 0) throw new Error('No onboarding learning path nodes are available')
  return { nodes, units, windows: levelWindows }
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
  const query = SupabaseService.getClient().from('drama_episodes').select('id, title').eq('id', episodeId)
  const episode = await readRow(row({ title: nullable(text) }), query, 'OnboardingScreen.episodeTitle').catch(
    () => null,
  )
  return readString(episode?.title)
}

/** The lesson that the home path opens at this node, under the same id: finished here, it is finished there. */
export function buildOnboardingVocaLesson(
  { id, rank }: { id: string; rank: number },
  title: string,
  level: KoreanLevel,
  items: readonly HomeVocaItemRow[],
): LessonWithProgress {
  const lesson = buildHomeVocaLessonContent({
    id,
    lessonNumber: rank,
    title,
    subtitle: i18n.t('home.set', { rank }),
    words: items.map(toHomeVocaWord),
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
    const preloadedLessonData = buildOnboardingVocaLesson(
      { id: nodeIdOf(node, rank), rank },
      title,
      level,
      await loadVocaItems([nodeId]).catch(() => []),
    )
    return { ...entry, nodeKind: kind, preloadedLessonData }
  }
  if (!dramaId || !episodeId) {
    const name = kind === 'story' ? 'story' : 'flash-card'
    throw new Error(`The onboarding ${name} node is missing its episode target`)
  }
  const storyTarget = { dramaId, episodeId }
  if (kind === 'story') return { ...entry, nodeKind: kind, storyTarget }

  const { lesson } = await buildEpisodeFlashCards({ episodeId, title }).catch(
    failWith('Unable to build onboarding flash-card lesson'),
  )
  return { ...entry, nodeKind: kind, storyTarget, preloadedLessonData: lesson }
}
