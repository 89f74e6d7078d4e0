import type {
  EpisodeSceneShadowData,
  ScenePhaseShadow,
  SceneShadow,
  ScopedSceneItem,
  SimulationInfo,
} from '../types'

type PhaseType = NonNullable<SimulationInfo['segmentPhase']>
type PlayablePhase = ScenePhaseShadow & { segmentEnd: number }

export function getFirstPlayablePhase(
  { scenePhases }: EpisodeSceneShadowData,
  scene: SceneShadow,
  phaseType: PhaseType,
): PlayablePhase | undefined {
  return scenePhases
    .filter((phase): phase is PlayablePhase => typeof phase.segmentEnd === 'number')
    .filter((phase) => phase.sceneId === scene.id && phase.phaseType === phaseType)
    .sort((a, b) => a.displayOrder - b.displayOrder)[0]
}

/** Where a scene plays on its episode's video, by its teaching part or else its conversation. */
export function resolveSimulationInfoFromShadowData(
  episode: EpisodeSceneShadowData,
  sceneId: string,
): SimulationInfo | null {
  const scene = episode.scenes.find(({ id }) => id === sceneId)
  if (!scene || !episode.episodeConversation) return null
  const { simulationId } = episode.episodeConversation
  for (const segmentPhase of ['teaching', 'conversation'] as const) {
    const phase = getFirstPlayablePhase(episode, scene, segmentPhase)
    if (phase) {
      const { segmentStart, segmentEnd } = phase
      return { simulationId, segmentStart: segmentStart ?? 0, segmentEnd, segmentPhase }
    }
  }
  return null
}

/** The scene that the episode's conversation begins with when it plays the given video. */
export function resolveScopedSceneItemFromShadowData(
  episode: EpisodeSceneShadowData,
  videoId: string,
): ScopedSceneItem | null {
  if (episode.episodeConversation?.simulationId !== videoId) return null
  for (const scene of [...episode.scenes].sort((a, b) => a.displayOrder - b.displayOrder)) {
    const phase = getFirstPlayablePhase(episode, scene, 'conversation')
    if (phase) {
      return {
        sceneCourseItemId: scene.id,
        segmentRange: { start: phase.segmentStart ?? 0, end: phase.segmentEnd },
        sceneTitle: scene.title ?? null,
      }
    }
  }
  return null
}
