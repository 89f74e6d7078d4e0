import { courseItemHasSceneCopy, resolveCourseItemI18nText } from '@/core/contentTranslation'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { getOrderedShadowScenes } from '@/courses/episodeScenePlayback'
import type {
  SimulationIdentity,
  SimulationSceneCopy,
  SimulationSceneData,
} from '@/courses/simulationRecords'
import type { EpisodeSceneShadowData, SceneShadow } from '@/courses/types'

export type BootSceneCopy = { sceneData: SimulationSceneData; resolvedSceneId: string | null }

function toCopy(
  imageUrl: string | null,
  text: string | null,
  translations: unknown,
): SimulationSceneCopy | null {
  if (!courseItemHasSceneCopy(imageUrl, text, translations)) return null
  return {
    imageUrl: resolvePublicStorageAssetUrl(imageUrl, 'video-simulations') ?? undefined,
    text: resolveCourseItemI18nText(text, translations).trim() || undefined,
  }
}

const introOf = (scene: SceneShadow) => toCopy(scene.introImageUrl, scene.introText, scene.introTextI18n)
const outroOf = (scene: SceneShadow) => toCopy(scene.outroImageUrl, scene.outroText, scene.outroTextI18n)
const firstOf = (copies: (SimulationSceneCopy | null)[]) => copies.find(Boolean) ?? null

export const withoutSceneCopy = ({ sceneId }: SimulationIdentity): BootSceneCopy => ({
  sceneData: { introData: null, outroData: null },
  resolvedSceneId: sceneId ?? null,
})

/** Who lends an intro to a scene without one: it goes on where an earlier scene, or the conversation, began. */
function getIntroDonors(played: SceneShadow[], scene: SceneShadow, domain: string | null | undefined) {
  if (domain === 'scene') return played.slice(0, played.indexOf(scene)).reverse()
  return domain === 'episode_conversation' ? played : []
}

/** The cards around a scene, or around the whole conversation of its episode; null when it has no such scene. */
export function findSceneCopy(
  identity: SimulationIdentity,
  episode: EpisodeSceneShadowData,
): BootSceneCopy | null {
  const { sceneId, courseItemId, episodeConversationId, sourceCourseItemDomainType: domain } = identity
  const played = getOrderedShadowScenes(episode)
  const scene = played.find((one) =>
    sceneId
      ? one.id === sceneId
      : domain === 'scene' && courseItemId && one.sourceCourseItemId === courseItemId,
  )
  if (scene) {
    const donors = [scene, ...(identity.sourceCourseId ? getIntroDonors(played, scene, domain) : [])]
    const sceneData = { introData: firstOf(donors.map(introOf)), outroData: outroOf(scene) }
    return { sceneData, resolvedSceneId: scene.id }
  }
  const isWhole =
    domain === 'episode_conversation' ||
    episodeConversationId ||
    (courseItemId && episode.episodeConversation?.id === courseItemId)
  if (!isWhole) return null
  const authored = [...episode.scenes].sort((a, b) => a.displayOrder - b.displayOrder)
  return {
    sceneData: {
      introData: firstOf(authored.map(introOf)),
      outroData: firstOf(authored.map(outroOf).reverse()),
    },
    resolvedSceneId: sceneId ?? null,
  }
}
