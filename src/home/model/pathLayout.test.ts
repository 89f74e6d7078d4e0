import { buildHomeLearningPathContentFromRows, buildHomeLearningPathDisplayNodes } from '../homeLearningPath'
import { toNodeRows, toUnitRows } from '../homePathRows'
import {
  buildHomeLearningPathUnitTitleLayout,
  getHomeLearningPathUnitOrderForScrollOffset,
} from './pathLayout'

const { nodes, units } = buildHomeLearningPathContentFromRows({
  units: toUnitRows([
    { id: 'a', sort_order: 1, title: ' ' },
    { id: 'b', sort_order: 2, title: 'Food' },
  ]),
  nodes: toNodeRows(
    ['a', 'a', 'b', 'b'].map((unit_id, index) => ({ id: `n${index}`, unit_id, kind: 'voca' })),
  ),
  vocaItems: [],
})
const layOut = (minNodeCount: number) => {
  const displayNodes = buildHomeLearningPathDisplayNodes({ nodes, completedCount: 1, minNodeCount })
  const layout = buildHomeLearningPathUnitTitleLayout({ units, nodes: displayNodes })
  return { ...layout, displayNodes, tops: [...layout.nodeTopByDisplayId.values()] }
}

test('each unit stands below its title and begins in the middle', () => {
  const { titleMarkers, tops, contentHeight, repeatsTop, displayNodes } = layOut(4)
  expect(titleMarkers.map(({ title, top }) => [title, top])).toEqual([
    ['', -28],
    ['Food', 314],
  ])
  expect(tops).toEqual([14, 164, 356, 506])
  expect([contentHeight, repeatsTop]).toEqual([744, null])
  expect(displayNodes.map(({ align }) => align)).toEqual(['center', 'left', 'center', 'left'])
})

test('locked repeats lengthen a short path at its end, never between two lessons', () => {
  const { tops, repeatsTop, displayNodes } = layOut(6)
  expect(tops).toEqual([14, 164, 356, 506, 698, 848])
  expect(repeatsTop).toBe(656)
  expect(displayNodes.slice(4).every(({ status }) => status === 'locked')).toBe(true)
})

test.each([
  [-60, 7],
  [0, 1],
  [292, 1],
  [293, 2],
])('at offset %s the learner looks at unit %s', (scrollOffsetY, unitOrder) => {
  const { titleMarkers } = layOut(4)
  const place = { scrollOffsetY, titleMarkers, fallbackUnitOrder: 7 }
  expect(getHomeLearningPathUnitOrderForScrollOffset(place)).toBe(unitOrder)
})
