import type { ContentProgress, ContentProgressMetadata } from '@/core/records/progress'
import {
  applyProgressSteps,
  isBetterProgressRow,
  layStepsOverRows,
  mergeProgressRows,
  type ProgressFields,
} from './progressRules'

const at = '2026-03-01T10:00:00.000Z'
const earlier = '2026-02-01T10:00:00.000Z'
const cards = (problemIndex: number, totalProblems = 10) => ({ problemIndex, totalProblems })
const segments = (completedSegments: number, totalSegments = 5) => ({ completedSegments, totalSegments })
const retry = {
  retryPhase: 'retry' as const,
  retryQueue: [{ itemIndex: 1, retryAppearance: 1, group: 'standard' as const }],
  retryPosition: 0,
  retryCounts: { 1: 1 },
}

const row = (fields: Partial<ContentProgress>): ContentProgress => ({
  id: 'r',
  userId: 'u',
  contentType: 'card',
  contentId: 'l1',
  courseItemId: null,
  sceneId: null,
  episodeConversationId: null,
  status: 'in_progress',
  metadata: {},
  startedAt: null,
  completedAt: null,
  createdAt: earlier,
  updatedAt: earlier,
  ...fields,
})

const completed = (metadata: ContentProgressMetadata): ProgressFields => ({
  status: 'completed',
  metadata,
  startedAt: earlier,
  completedAt: earlier,
})

test.each<[string, ContentProgressMetadata, ContentProgressMetadata | undefined, ContentProgressMetadata]>([
  ['a replay that is left changes nothing', cards(10), cards(3), cards(10)],
  ['a replay of a lesson that has grown changes nothing', cards(8, 8), cards(8), cards(8, 8)],
  ['a replay that is finished counts its own cards', cards(8, 8), cards(10), cards(10)],
  ['cards that start over after a conversation change nothing', segments(5), cards(0), segments(5)],
  ['first cards after a conversation have their position kept', segments(5), cards(4), cards(4)],
  ['a position never goes back', cards(4), cards(3), cards(4)],
  [
    'missed cards are kept while they come back',
    cards(6),
    { ...cards(10), ...retry },
    { ...cards(10), ...retry },
  ],
  ['missed cards are done at the end', { ...cards(10), ...retry }, cards(10), cards(10)],
  ['fewer segments don’t count', segments(3), segments(2, 6), segments(3, 6)],
  ['no number is no progress', segments(3), { completedSegments: -1 }, segments(3)],
  [
    'a conversation leaves the cards alone',
    { ...cards(4), ...retry },
    segments(5),
    { ...cards(4), ...retry, ...segments(5) },
  ],
  [
    'finished content is not only taught',
    segments(3),
    { ...segments(3), teachingCompletedOnly: true },
    segments(3),
  ],
  ['nothing new keeps what is there', segments(3), undefined, segments(3)],
  ['other forms are replaced', { messageCount: 1 }, { messageCount: 2 }, { messageCount: 2 }],
])('a completed row: %s', (_name, stored, metadata, expected) => {
  const after = applyProgressSteps(completed(stored), [{ status: 'in_progress', metadata, at }])
  expect(after).toEqual({ ...completed(expected), placedAt: at })
})

test('steps change an unfinished row in their order, and the first completion gives the stamp', () => {
  const steps = [
    { status: 'not_started' as const, at: earlier },
    { status: 'in_progress' as const, metadata: { ...cards(10), ...retry }, at },
    { status: 'completed' as const, at: '2026-03-01T10:01:00.000Z' },
    { status: 'completed' as const, at: '2026-03-02T10:00:00.000Z' },
  ]
  expect(applyProgressSteps(null, steps.slice(0, 1))).toMatchObject({
    status: 'not_started',
    startedAt: null,
  })
  expect(applyProgressSteps(null, steps)).toEqual({
    status: 'completed',
    metadata: cards(10),
    startedAt: at,
    completedAt: '2026-03-01T10:01:00.000Z',
    placedAt: '2026-03-02T10:00:00.000Z',
  })
})

test('a place that arrives late leaves a newer one alone, but what was finished stays finished', () => {
  const newer: ProgressFields = {
    status: 'in_progress',
    metadata: segments(3),
    placedAt: at,
    startedAt: at,
    completedAt: null,
  }
  const late = (status: 'in_progress' | 'completed', metadata: ContentProgressMetadata) =>
    applyProgressSteps(newer, [{ status, metadata, at: earlier }])
  expect(late('in_progress', segments(1))).toEqual(newer)
  expect(late('in_progress', { ...segments(5), teachingCompletedOnly: true }).metadata).toEqual({
    ...segments(3),
    teachingCompleted: true,
  })
  expect(late('completed', segments(5))).toMatchObject({ status: 'completed', placedAt: at })
})

test('two rows of one piece of content become the better one with the earlier stamps', () => {
  const begun = row({ id: 'a', startedAt: earlier, metadata: segments(1) })
  const done = row({ id: 'b', status: 'completed', startedAt: at, completedAt: at, metadata: segments(5) })
  expect(mergeProgressRows(begun, done)).toMatchObject({
    id: 'a',
    status: 'completed',
    metadata: segments(5),
    startedAt: earlier,
    completedAt: at,
  })
  const played = row({ status: 'completed', startedAt: at, completedAt: earlier, metadata: cards(10) })
  for (const merged of [mergeProgressRows(played, done), mergeProgressRows(done, played)]) {
    expect(merged).toMatchObject({ completedAt: earlier, metadata: cards(10) })
  }
  expect(isBetterProgressRow(begun, { ...done, updatedAt: earlier })).toBe(false)
  expect(isBetterProgressRow({ ...begun, updatedAt: at }, begun)).toBe(true)
})

test('waiting steps lie over their own rows and add what the backend has never seen', () => {
  const step = { contentType: 'card' as const, status: 'completed' as const, metadata: cards(10), at }
  const scene = { ...step, contentType: 'simulation_card' as const, contentId: 'video', sceneId: 's1' }
  const rows = layStepsOverRows(
    'u',
    [row({}), row({ id: 'other', contentId: 'l2' })],
    [{ ...step, contentId: 'l1' }, scene],
  )
  expect(rows).toMatchObject([
    { id: 'r', status: 'completed', updatedAt: at },
    { id: 'other', status: 'in_progress' },
    { id: '', contentId: 'sim_card:s1', sceneId: 's1', status: 'completed' },
  ])
})
