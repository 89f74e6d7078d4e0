/** @jest-environment node */
import { WebSocket } from 'ws'
import { startTestBackend, type TestBackend } from '@/core/testBackend'
import type { SimulationBootData, SimulationBootRequest } from '@/courses/simulationRecords'
import type { SimulationEvent } from './model/simulationRun'
import type { SimulationState } from './model/simulationState'

let backend: TestBackend
let client: import('@supabase/supabase-js').SupabaseClient

beforeAll(async () => {
  Object.assign(globalThis, { WebSocket })
  backend = await startTestBackend({ SEED_DIR: 'supabase/seed' })
  client = require('@/core/supabaseService').SupabaseService.getClient()
})

afterAll(async () => {
  client?.auth.stopAutoRefresh()
  await backend?.stop()
})

/** Takes every reply at every turn once. Yields the segments that were never seen or lead to no end. */
function walk(boot: SimulationBootData) {
  const {
    simulationStep,
    startSimulation,
  }: typeof import('./model/simulationRun') = require('./model/simulationRun')
  const { getSegmentContent }: typeof import('./model/segmentContent') = require('./model/segmentContent')
  const { rulesOf }: typeof import('./model/testFilms') = require('./model/testFilms')

  const getEvents = (state: SimulationState): SimulationEvent[] => {
    const { take, practice, currentSegmentIndex } = state
    if (take?.picture === 'loading') return [{ type: 'VIDEO_READY', take: take.id }]
    if (take && !take.isOver) return take.to > take.from ? [{ type: 'TAKE_ENDED', take: take.id }] : []
    if (practice) return [{ type: 'CONTINUE', practice: practice.id }]
    const replies = getSegmentContent(state, 0).options
      ? boot.metadata.segments[currentSegmentIndex]!.nextOptions
      : []
    return replies.map((_, place) => ({ type: 'SELECT_OPTION', option: place + 1 }))
  }
  const END = -1
  const links = new Map<number, number[]>()
  const entries = [startSimulation(rulesOf({ isGuidedSceneEntry: true }), boot).state]
  for (const entry of entries) {
    if (links.has(entry.currentSegmentIndex)) continue
    const follow = (state: SimulationState): number[] => {
      if (state.exit === 'end') return [END]
      if (state.history.length === entry.history.length) {
        return getEvents(state).flatMap((event) => follow(simulationStep(state, event).state))
      }
      entries.push(state)
      return [state.currentSegmentIndex]
    }
    links.set(entry.currentSegmentIndex, follow(entry))
  }
  const ending = new Set([END])
  for (const target of ending) for (const [index, next] of links) if (next.includes(target)) ending.add(index)
  return boot.metadata.segments.flatMap(({ sentence }, index) => (ending.has(index) ? [] : [sentence]))
}

test('every simulation, scene and teaching of the seed plays along every branch to its end', async () => {
  const {
    VideoSimulationService,
  }: typeof import('./videoSimulationService') = require('./videoSimulationService')
  const simulations = await client.from('video_simulations').select('id').throwOnError()
  const phases = await client.from('scene_phases').select().not('segment_end', 'is', null).throwOnError()
  const requests: SimulationBootRequest[] = [
    ...simulations.data.map(({ id }) => ({ videoId: id })),
    ...phases.data.map(
      ({ phase_type, source_content_id: videoId, segment_start: start, segment_end: end }) =>
        phase_type === 'teaching'
          ? { videoId, useTeachingSegments: true, teachingSourceRange: { start, end } }
          : { videoId, segmentRange: { start, end } },
    ),
  ]
  expect(requests.length).toBeGreaterThan(6)
  for (const request of requests) {
    const boot = await VideoSimulationService.getSimulationBootData(request)
    expect({ request, isTeaching: boot.isTeachingPrelesson, lost: walk(boot) }).toEqual({
      request,
      isTeaching: request.useTeachingSegments === true,
      lost: [],
    })
  }
}, 120_000)
