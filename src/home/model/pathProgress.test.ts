import { buildHomeLearningPathContentFromRows } from '../homeLearningPath'
import { toNodeRows } from '../homePathRows'
import { buildHomeLearningPathCurrentUnitSummary, getLiveCompletedLessonCount } from './pathProgress'

const episode = { story_drama_id: 'd', story_episode_id: 'e' }
const content = buildHomeLearningPathContentFromRows({
  nodes: toNodeRows([
    { id: '1', kind: 'voca' },
    { id: '2', kind: 'story', ...episode },
    { id: '3', kind: 'flash_card', ...episode },
    { id: '4', kind: 'voca' },
  ]),
  vocaItems: [],
})

test.each([
  [[], [], [], 0],
  [['voca_1'], [], [], 1],
  [['voca_2'], ['e'], ['e'], 0],
  [['voca_1', 'voca_2'], ['e'], [], 2],
  [['voca_1', 'voca_2'], ['e'], ['e'], 4],
])('words %j, episodes %j and flash cards %j count as %s', (voca, story, flashCard, expected) => {
  const count = getLiveCompletedLessonCount({
    nodes: content.nodes,
    learningPathContent: content,
    completedVocaLessonIds: new Set(voca),
    completedStoryEpisodeIds: new Set(story),
    completedFlashCardEpisodeIds: new Set(flashCard),
  })
  expect(count).toBe(expected)
})

test.each([
  [3, 0, 3],
  [9, 2, 2],
  [null, 4, 4],
  [null, 0, 1],
])(
  'asked for unit %s after %s lessons, the learner is in unit %s',
  (unitOrder, completedLessonCount, expected) => {
    const place = { ...content, activeNode: undefined, completedLessonCount, unitOrder }
    expect(buildHomeLearningPathCurrentUnitSummary(place).unitOrder).toBe(expected)
  },
)
