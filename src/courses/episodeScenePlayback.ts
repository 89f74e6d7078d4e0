import type { CourseItem } from '@/core/records/course'
import { isEpisodeConversationCourseItemType, isSceneCourseItemType } from './courseTypes'
import type {
  EpisodeSceneConversationRuntimeOverride,
  EpisodeScenePlaybackBuildResult,
  EpisodeScenePlaybackBundle,
  EpisodeScenePlaybackIssue,
  EpisodeScenePlaybackTriple,
  EpisodeSceneShadowData,
  ScenePhaseShadow,
  SceneShadow,
} from './types'

const ISSUE_MESSAGES: Record<EpisodeScenePlaybackIssue['code'], string> = {
  episode_conversation_missing: 'Shadow data is missing the episode_conversation row.',
  episode_conversation_item_missing:
    'Could not resolve the current simulation course_item for the episode_conversation row.',
  scene_item_missing: 'Could not resolve the simulation_card item referenced by the scene row.',
  conversation_phase_missing: 'Scene is missing a conversation phase.',
  conversation_phase_duplicate: 'Scene has multiple conversation phases; using the first by display order.',
  conversation_phase_invalid_source: 'Conversation phase must point at simulation content.',
  teaching_phase_duplicate: 'Scene has multiple teaching phases; using the first by display order.',
  teaching_phase_invalid_source: 'Teaching phase must point at simulation_card content.',
}

const issue = (
  code: EpisodeScenePlaybackIssue['code'],
  place: Omit<EpisodeScenePlaybackIssue, 'code' | 'message'> = {},
): EpisodeScenePlaybackIssue => ({ code, message: ISSUE_MESSAGES[code], ...place })

const groupPhasesByScene = (phases: ScenePhaseShadow[]) => {
  const groups = new Map<string, ScenePhaseShadow[]>()
  for (const phase of phases) groups.set(phase.sceneId, [...(groups.get(phase.sceneId) ?? []), phase])
  return groups
}

/** Where the scene begins on the episode's video; infinite for a scene without segments, which comes last. */
const getSceneSegmentAnchor = (phases: ScenePhaseShadow[] = []): number =>
  Math.min(...phases.flatMap(({ segmentStart }) => (typeof segmentStart === 'number' ? segmentStart : [])))

/** The scenes in the order in which they are played: by their place on the video, then as authored. */
export const getOrderedShadowScenes = ({ scenes, scenePhases }: EpisodeSceneShadowData): SceneShadow[] => {
  const phases = groupPhasesByScene(scenePhases)
  const anchors = new Map(scenes.map((scene) => [scene.id, getSceneSegmentAnchor(phases.get(scene.id))]))
  return [...scenes].sort((a, b) => {
    const [anchorA, anchorB] = [anchors.get(a.id)!, anchors.get(b.id)!]
    if (anchorA !== anchorB) return anchorA < anchorB ? -1 : 1
    return a.displayOrder - b.displayOrder || a.id.localeCompare(b.id)
  })
}

type Phases = { conversationPhase: ScenePhaseShadow | null; teachingPhase: ScenePhaseShadow | null }

const choosePhases = (
  phases: ScenePhaseShadow[],
): Phases & { codes: EpisodeScenePlaybackIssue['code'][] } => {
  const sorted = [...phases].sort((a, b) => a.displayOrder - b.displayOrder)
  const conversations = sorted.filter((phase) => phase.phaseType === 'conversation')
  const teachings = sorted.filter((phase) => phase.phaseType === 'teaching')
  const [conversationPhase = null] = conversations
  const [teachingPhase = null] = teachings
  const codes: EpisodeScenePlaybackIssue['code'][] = []
  const unusable = (code: EpisodeScenePlaybackIssue['code']) => ({
    conversationPhase: null,
    teachingPhase: null,
    codes: [...codes, code],
  })

  if (!conversationPhase) return unusable('conversation_phase_missing')
  if (conversations.length > 1) codes.push('conversation_phase_duplicate')
  if (conversationPhase.sourceContentType !== 'simulation')
    return unusable('conversation_phase_invalid_source')
  if (teachings.length > 1) codes.push('teaching_phase_duplicate')
  if (teachingPhase && teachingPhase.sourceContentType !== 'simulation_card') {
    return unusable('teaching_phase_invalid_source')
  }
  return { conversationPhase, teachingPhase, codes }
}

/** Pairs every scene that can be played with the course items that play it, and names what is wrong with others. */
export const buildEpisodeScenePlaybackBundles = ({
  items,
  shadowData,
}: {
  items: CourseItem[]
  shadowData: EpisodeSceneShadowData
}): EpisodeScenePlaybackBuildResult => {
  const { episodeConversation } = shadowData
  if (!episodeConversation) return { bundles: [], issues: [issue('episode_conversation_missing')] }
  const episodeConversationItem = items.find(
    (item) => isEpisodeConversationCourseItemType(item.itemType) && item.id === episodeConversation.id,
  )
  if (!episodeConversationItem) {
    const place = { episodeId: episodeConversation.episodeId, courseItemId: episodeConversation.id }
    return { bundles: [], issues: [issue('episode_conversation_item_missing', place)] }
  }

  const phases = groupPhasesByScene(shadowData.scenePhases)
  const sceneItems = new Map(
    items.filter((item) => isSceneCourseItemType(item.itemType)).map((item) => [item.id, item]),
  )
  const result: EpisodeScenePlaybackBuildResult = { bundles: [], issues: [] }
  for (const scene of getOrderedShadowScenes(shadowData)) {
    const place = { episodeId: scene.episodeId, courseItemId: scene.id, sceneId: scene.id }
    const sceneItem = sceneItems.get(scene.id)
    if (!sceneItem) {
      result.issues.push(issue('scene_item_missing', place))
      continue
    }
    const { conversationPhase, teachingPhase, codes } = choosePhases(phases.get(scene.id) ?? [])
    result.issues.push(...codes.map((code) => issue(code, place)))
    if (!conversationPhase) continue
    result.bundles.push({
      scene,
      sceneItem,
      teachingPhase,
      conversationPhase,
      episodeConversation,
      episodeConversationItem,
    })
  }
  return result
}

export const resolveEpisodeScenePlaybackBundle = (
  bundles: EpisodeScenePlaybackBundle[],
  sceneId: string,
): EpisodeScenePlaybackBundle | null => bundles.find(({ scene }) => scene.id === sceneId) ?? null

export const resolveNextEpisodeScenePlaybackBundle = (
  bundles: EpisodeScenePlaybackBundle[],
  sceneId: string,
): EpisodeScenePlaybackBundle | null => {
  const index = bundles.findIndex(({ scene }) => scene.id === sceneId)
  return index < 0 ? null : (bundles[index + 1] ?? null)
}

export const toEpisodeScenePlaybackTriple = (
  bundle: EpisodeScenePlaybackBundle,
): EpisodeScenePlaybackTriple => ({
  teaching: bundle.teachingPhase ? bundle.sceneItem : null,
  conversation: bundle.episodeConversationItem,
  flash: bundle.sceneItem,
})

export const toEpisodeSceneConversationRuntimeOverride = ({
  conversationPhase: { sourceContentId, segmentStart, segmentEnd },
}: EpisodeScenePlaybackBundle): EpisodeSceneConversationRuntimeOverride => ({
  videoId: sourceContentId,
  segmentRange:
    typeof segmentStart === 'number' && typeof segmentEnd === 'number'
      ? { start: segmentStart, end: segmentEnd }
      : null,
})
