import type { CourseItem } from '@/core/records/course'
import { isEpisodeConversationCourseItemType, isSceneCourseItemType } from '@/courses/courseTypes'
import { buildEpisodeScenePlaybackBundles } from '@/courses/episodeScenePlayback'
import type { EpisodeSceneShadowData } from '@/courses/types'

/** Where a finished scene stands in its episode. */
export type EpisodeScenePlaybackProgress = {
  sceneItem: CourseItem | null
  progressPercent: number
  /** The next scene; after the last one, the episode's whole conversation. */
  nextSimulationCard: CourseItem | null
}

/** The items in the order in which they are played; the course's own until the scene tables are known. */
function getPlayOrder(items: CourseItem[], shadowData: EpisodeSceneShadowData | undefined): CourseItem[] {
  if (!shadowData) {
    return items
      .filter(
        ({ itemType }) => isSceneCourseItemType(itemType) || isEpisodeConversationCourseItemType(itemType),
      )
      .sort((a, b) => a.displayOrder - b.displayOrder)
  }
  const { bundles } = buildEpisodeScenePlaybackBundles({ items, shadowData })
  return [
    ...bundles.map(({ sceneItem }) => sceneItem),
    ...(bundles[0] ? [bundles[0].episodeConversationItem] : []),
  ]
}

export function getEpisodeScenePlaybackProgressShadowFirst(
  { sceneId, sourceCourseItemId }: { sceneId?: string; sourceCourseItemId?: string },
  items: CourseItem[],
  shadowData?: EpisodeSceneShadowData,
): EpisodeScenePlaybackProgress {
  const order = getPlayOrder(items, shadowData)
  const scenes = order.filter(({ itemType }) => isSceneCourseItemType(itemType))
  const sceneItem = scenes.find(
    (item) => (sceneId && item.sceneId === sceneId) || item.id === sourceCourseItemId,
  )
  if (!sceneItem) return { sceneItem: null, progressPercent: 0, nextSimulationCard: null }
  return {
    sceneItem,
    progressPercent: ((scenes.indexOf(sceneItem) + 1) / scenes.length) * 100,
    nextSimulationCard: order[order.indexOf(sceneItem) + 1] ?? null,
  }
}
