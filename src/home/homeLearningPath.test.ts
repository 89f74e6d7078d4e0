import {
  buildHomeLearningPathContentFromRows,
  buildHomeLearningPathDisplayNodes,
  selectHomeLearningPathContentForLevel,
} from './homeLearningPath'
import { toLevelWindowRows, toNodeRows, toUnitRows } from './homePathRows'

const nodeRows = [
  { id: 'n3', unit_id: 'u2', kind: 'story', sort_order: 20, story_drama_id: 'd', story_episode_id: 'e2' },
  { id: 'n1', unit_id: 'u1', kind: 'story', sort_order: 10, story_episode_id: 'e1' },
  { id: 'n2', unit_id: 'u1', kind: 'voca', sort_order: 15 },
  {
    id: 'n4',
    unit_id: 'u2',
    kind: 'flash_card',
    sort_order: 25,
    story_drama_id: 'd',
    story_episode_id: 'e2',
  },
  { id: 'n5', unit_id: 'u3', kind: 'voca', sort_order: 30 },
  { id: ' ', kind: 'voca' },
  { id: 'n6', kind: 'game' },
  'row',
]
const unitRows = [
  { id: 'u1', sort_order: 1, title: 'Hello' },
  { id: 'u2', sort_order: 2, tone: 'teal' },
  { id: 'u3', sort_order: 3 },
  { id: 'u4', sort_order: 0 },
]
const word = (node_id: string, word_media_key: string, sort_order: number) => ({
  ...{ node_id, word_media_key, sort_order },
  ...{ media_type: 'word' as const, word_kor: '가', roman: 'ga', meaning_en: 'go' },
})

const build = (units: unknown = unitRows) =>
  buildHomeLearningPathContentFromRows({
    nodes: toNodeRows(nodeRows),
    units: toUnitRows(units),
    vocaItems: [word('n5', 'b', 2), word('n5', 'a', 1)],
    levelWindows: toLevelWindowRows([
      { korean_level: 'beginner', start_unit_order: 2, end_unit_order: null },
      { korean_level: 'elementary', start_unit_order: 0, start_sort_order: 2, end_unit_order: 2 },
      { korean_level: 'fluent', start_unit_order: 1 },
    ]),
  })

test('nodes are numbered by kind over the whole path and share the tone of their unit', () => {
  const content = build()
  expect(content.nodes.map((node) => `${node.id} ${node.unitId} ${node.tone}`)).toEqual([
    'story_1 u1 coral',
    'voca_1 u1 coral',
    'story_2 u2 teal',
    'flash_card_1 u2 teal',
    'voca_2 u3 purple',
  ])
  expect(content.storyTargetsByNodeId).toEqual({ story_2: { dramaId: 'd', episodeId: 'e2' } })
  expect(Object.keys(content.flashCardTargetsByNodeId)).toEqual(['flash_card_1'])
  expect(content.vocaLessonsByNodeId.voca_2?.words.map((entry) => entry.storageKey)).toEqual(['a', 'b'])
  expect(content.vocaLessonsByNodeId.voca_1?.words).toEqual([])
})

test('a word set stays finished when others are put before it', () => {
  const set = (id: string, sort_order: number, set_number: number) =>
    ({ id, kind: 'voca', sort_order, set_number }) as const
  const { nodes } = buildHomeLearningPathContentFromRows({
    nodes: toNodeRows([set('new', 1, 3), set('first', 2, 1), set('second', 3, 2)]),
    vocaItems: [],
  })
  expect(nodes.map(({ vocaLessonId, groupIndex }) => [vocaLessonId, groupIndex])).toEqual([
    ['voca_3', 1],
    ['voca_1', 2],
    ['voca_2', 3],
  ])
})

test('without its units the path is whole, and every node stands in exactly one unit', () => {
  const { units, nodes } = build(null)
  expect(new Set(units.map((unit) => unit.id)).size).toBe(units.length)
  expect(units.flatMap((unit) => unit.nodeIds)).toEqual(nodes.map((node) => node.id))
  for (const unit of units) {
    const own = nodes.filter((node) => node.unitId === unit.id)
    expect(own.map((node) => node.id)).toEqual(unit.nodeIds)
  }
})

test.each([
  ['beginner' as const, ['story_2', 'flash_card_1', 'voca_2']],
  ['elementary' as const, ['story_2', 'flash_card_1']],
  ['fluent' as const, ['story_1', 'voca_1', 'story_2', 'flash_card_1', 'voca_2']],
])('the level %s works through its own units', (level, expected) => {
  const { nodes, units, vocaLessonsByNodeId } = selectHomeLearningPathContentForLevel(build(), level)
  expect(nodes.map((node) => node.id)).toEqual(expected)
  expect(units.flatMap((unit) => unit.nodeIds)).toEqual(expected)
  expect(Object.keys(vocaLessonsByNodeId).every((id) => expected.includes(id))).toBe(true)
})

test.each([
  [-1, 'active locked locked locked locked locked locked'],
  [3, 'complete complete complete active locked locked locked'],
  [9, 'complete complete complete complete complete locked locked'],
])('with %s nodes done the path shows where to go on', (completedCount, expected) => {
  const nodes = buildHomeLearningPathDisplayNodes({ nodes: build().nodes, completedCount, minNodeCount: 7 })
  expect(nodes.map((node) => node.status).join(' ')).toBe(expected)
  expect(nodes.map((node) => node.align).join(' ')).toBe('center left center left center center left')
  expect(nodes.at(-1)?.displayId).toBe('voca_1-1')
})
