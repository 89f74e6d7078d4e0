import type { Course } from '@/core/records/course'
import { buildCourseItemsFromShadowBundle } from './buildCourseItemsFromShadowBundle'
import {
  buildEpisodeScenePlaybackBundles,
  resolveNextEpisodeScenePlaybackBundle,
  toEpisodeSceneConversationRuntimeOverride,
  toEpisodeScenePlaybackTriple,
} from './episodeScenePlayback'
import type { EpisodeSceneShadowData, ScenePhaseShadow, SceneShadow } from './types'

const scene = (id: string, displayOrder: number) => ({ id, displayOrder, episodeId: 'ep' }) as SceneShadow

const phase = (sceneId: string, fields: Partial<ScenePhaseShadow> = {}) =>
  ({
    id: `${sceneId}-${fields.phaseType}`,
    sceneId,
    phaseType: 'conversation',
    displayOrder: 1,
    sourceContentType: 'simulation',
    sourceContentId: 'video',
    segmentStart: null,
    segmentEnd: null,
    ...fields,
  }) as ScenePhaseShadow

const teaching = { phaseType: 'teaching', sourceContentType: 'simulation_card' }

const build = (scenes: SceneShadow[], scenePhases: ScenePhaseShadow[]) => {
  const shadowData: EpisodeSceneShadowData = {
    episodeConversation: { id: 'whole', episodeId: 'ep', sourceCourseItemId: null, simulationId: 'video' },
    scenes,
    scenePhases,
  }
  const items = buildCourseItemsFromShadowBundle({ course: { id: 'ep' } as Course, shadowData })
  return { items, ...buildEpisodeScenePlaybackBundles({ items, shadowData }) }
}

test('scenes follow their place on the video, then the authored order, and the whole episode comes last', () => {
  const { items, bundles, issues } = build(
    [scene('none', 1), scene('late', 2), scene('b', 4), scene('a', 3)],
    [
      phase('late', { segmentStart: 10, segmentEnd: 12 }),
      phase('a', { segmentStart: 0 }),
      phase('b', { segmentStart: 4 }),
      phase('b', { ...teaching, segmentStart: 0 }),
      phase('none'),
    ],
  )
  expect(items.map((item) => `${item.displayOrder} ${item.id}`)).toEqual([
    '1 a',
    '2 b',
    '3 late',
    '4 none',
    '5 whole',
  ])
  expect(issues).toEqual([])
  expect(toEpisodeScenePlaybackTriple(bundles[0]!)).toMatchObject({
    teaching: null,
    conversation: { id: 'whole' },
  })
  expect(toEpisodeScenePlaybackTriple(bundles[1]!).teaching?.id).toBe('b')
  expect(bundles.map((bundle) => toEpisodeSceneConversationRuntimeOverride(bundle).segmentRange)).toEqual([
    null,
    null,
    { start: 10, end: 12 },
    null,
  ])
})

test('a scene that cannot be played is named and passed over', () => {
  const scenes = ['ok', 'taught', 'foreign', 'twice', 'odd', 'end'].map(scene)
  const { bundles, issues } = build(scenes, [
    phase('ok'),
    phase('taught', teaching),
    phase('foreign', { sourceContentType: 'card' }),
    phase('twice', { displayOrder: 2, sourceContentId: 'second' }),
    phase('twice', { displayOrder: 1, sourceContentId: 'first' }),
    phase('odd'),
    phase('odd', { phaseType: 'teaching' }),
    phase('end'),
  ])
  expect(issues.map(({ code, sceneId }) => `${sceneId}: ${code}`)).toEqual([
    'taught: conversation_phase_missing',
    'foreign: conversation_phase_invalid_source',
    'twice: conversation_phase_duplicate',
    'odd: teaching_phase_invalid_source',
  ])
  expect(resolveNextEpisodeScenePlaybackBundle(bundles, 'ok')?.conversationPhase.sourceContentId).toBe(
    'first',
  )
  expect(resolveNextEpisodeScenePlaybackBundle(bundles, 'twice')?.scene.id).toBe('end')
  expect(resolveNextEpisodeScenePlaybackBundle(bundles, 'end')).toBeNull()
  expect(resolveNextEpisodeScenePlaybackBundle(bundles, 'taught')).toBeNull()
})
