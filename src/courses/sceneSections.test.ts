import type { ContentProgressMetadata, ContentProgressStatus } from '@/core/records/progress'
import { reorderWithImageQuizBatches } from './model/imageQuizBatches'
import { applyProgressSteps, mergeProgress, type ProgressFields } from './model/progressRules'
import { getSceneExecutionOrder, readSceneSection, type SceneSection } from './sceneSections'

type Step = [ContentProgressStatus, ContentProgressMetadata]
const at = '2026-02-01T10:00:00.000Z'
const segments = (completedSegments: number, totalSegments: number) => ({ completedSegments, totalSegments })
const teachingAt = (place: number): Step => [
  'in_progress',
  { ...segments(place, 3), teachingInProgress: true },
]
const card = (problemIndex: number) => ({ problemIndex, totalProblems: 8 })
const secondPass = { retryPhase: 'retry' as const, retryQueue: [], retryPosition: 0, retryCounts: {} }

/** What each section writes when it is left and when it is finished. */
const MOVES = {
  leaveTeaching: [teachingAt(1), teachingAt(2)],
  finishTeaching: [teachingAt(1), ['in_progress', { ...segments(3, 3), teachingCompletedOnly: true }]],
  leaveConversation: [['in_progress', segments(4, 6)]],
  finishConversation: [
    ['in_progress', segments(1, 6)],
    ['completed', segments(6, 6)],
  ],
  leaveCards: [['in_progress', card(3)]],
  leaveSecondPass: [['in_progress', { ...card(8), ...secondPass }]],
  finishCards: [['completed', card(8)]],
} satisfies Record<string, Step[]>
type Move = keyof typeof MOVES

const FINISHES: Partial<Record<Move, SceneSection>> = {
  finishTeaching: 'teaching',
  finishConversation: 'conversation',
  finishCards: 'flashcards',
}

const play = (moves: Move[], stored: ProgressFields | null = null) =>
  applyProgressSteps(
    stored,
    moves.flatMap((move): Step[] => MOVES[move]).map(([status, metadata]) => ({ status, metadata, at })),
  )
const doneIn = (row: ProgressFields | null) =>
  getSceneExecutionOrder(true).filter((section) => readSceneSection(row ?? undefined, section).completed)

test('in no order of sections, leavings and replays is anything done undone', () => {
  const faults: string[] = []
  const walk = (moves: Move[], row: ProgressFields | null) => {
    if (moves.length === 5) return
    for (const move of Object.keys(MOVES) as Move[]) {
      const next = play([move], row)
      const owed = [...doneIn(row), FINISHES[move]]
      const lost = owed.filter((section) => section && !doneIn(next).includes(section))
      if (lost.length > 0) faults.push(`${[...moves, move].join(' → ')}: ${lost}`)
      else walk([...moves, move], next)
    }
  }
  walk([], null)
  expect(faults.slice(0, 3)).toEqual([])
})

test.each<[Move[], SceneSection[], ContentProgressMetadata]>([
  [['leaveTeaching'], [], segments(2, 3)],
  [['finishTeaching'], ['teaching'], { teachingCompleted: true, teachingCompletedOnly: true }],
  [['finishTeaching', 'leaveTeaching'], ['teaching'], { teachingCompletedOnly: true }],
  [['finishTeaching', 'leaveConversation'], ['teaching'], { ...segments(4, 6), teachingCompleted: true }],
  [['finishTeaching', 'leaveConversation', 'leaveTeaching'], ['teaching'], segments(4, 6)],
  [['finishTeaching', 'leaveConversation', 'finishTeaching'], ['teaching'], segments(4, 6)],
  [['finishTeaching', 'finishConversation', 'leaveCards'], ['teaching', 'conversation'], card(3)],
  [['finishConversation', 'leaveCards', 'finishConversation'], ['teaching', 'conversation'], card(3)],
  [['finishConversation', 'leaveSecondPass'], ['teaching', 'conversation'], secondPass],
  [['leaveCards', 'leaveConversation'], ['teaching'], { ...card(3), ...segments(4, 6) }],
  [
    ['finishTeaching', 'finishConversation', 'finishCards', 'leaveTeaching', 'leaveCards'],
    ['teaching', 'conversation', 'flashcards'],
    { ...card(8), teachingCompleted: true },
  ],
])('after %j, %j is done and the row holds %j', (moves, done, metadata) => {
  const row = play(moves)
  expect(doneIn(row)).toEqual(done)
  expect(row.metadata).toMatchObject(metadata)
})

test('a row from before the lasting mark gains it with the next step', () => {
  const old = { ...play(['leaveTeaching']), metadata: { ...segments(3, 3), teachingCompletedOnly: true } }
  expect(doneIn(old)).toEqual(['teaching'])
  expect(doneIn(play(['leaveConversation'], old))).toEqual(['teaching'])
})

test('a teaching finished before the sign-in counts in an account that has only begun it', () => {
  expect(doneIn(mergeProgress(play(['leaveTeaching']), play(['finishTeaching'])))).toEqual(['teaching'])
})

test.each([
  ['w1 Q1 w2 Q2 w3 Q3 Q4 w4 w5', 'Q1 Q2 w1 w2 w3 Q3 Q4 w4 w5'],
  ['w1 Q1 Q2 Q3 Q4 w2 Q5', 'Q1 Q2 w1 Q3 Q4 Q5 w2'],
  ['w1 Q1 w2', 'w1 Q1 w2'],
])('the cards %s are played as %s', (given, played) => {
  const cards = given.split(' ').map((id) => ({ id, screenType: id[0] === 'Q' ? 'Image_quiz' : 'Word_quiz' }))
  expect(reorderWithImageQuizBatches(cards).map(({ id }) => id)).toEqual(played.split(' '))
})
