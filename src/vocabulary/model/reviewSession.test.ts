import type { ReviewQueueItem } from '../types'
import { getMaskedCharIndexes } from './reviewMasking'
import { openReview, type ReviewSessionEvent, stepReviewSession } from './reviewSession'

const item = (id: string, srsStage = 0, item_type: 'WORD' | 'SENTENCE' = 'WORD'): ReviewQueueItem => ({
  srsStage,
  lexicalUnit: { id, surface: id, item_type, definition: '', audio_url: '' },
})
const loaded = (...ids: string[]): ReviewSessionEvent => ({
  type: 'loaded',
  batch: ids.map((id) => item(id)),
})
const say = (unitId: string, score: number | null): ReviewSessionEvent => ({
  type: 'attempted',
  unitId,
  score,
  isCorrect: score === 100,
})
const next = (unitId: string): ReviewSessionEvent => ({ type: 'movedOn', unitId })
const counted = (dueCount: number | null): ReviewSessionEvent => ({ type: 'counted', dueCount })
const finished = [loaded('a'), next('a')]

test.each<[string, ReviewSessionEvent[], object, string[]]>([
  ['nothing is due', [loaded()], { phase: 'nothingDue' }, []],
  ['a failed read is no empty queue', [{ type: 'loadFailed' }], { phase: 'failed' }, []],
  ['and can be tried again', [{ type: 'loadFailed' }, { type: 'loadAgain' }], { phase: 'loading' }, ['load']],
  [
    'an attempt without a score leaves the result',
    [loaded('a'), say('a', 40), say('a', null)],
    { hasTried: true, result: { score: 40 } },
    [],
  ],
  [
    'Next during the answer moves one item, and the next one begins afresh',
    [loaded('a', 'b', 'c'), say('a', 100), next('a'), next('a'), say('a', 100)],
    { index: 1, hasTried: false, isPassed: false },
    ['sayAnswer'],
  ],
  [
    'passed and skipped items advance together, once',
    [loaded('a', 'b'), say('a', 100), next('a'), say('b', 10), next('b'), next('b')],
    { phase: 'saving' },
    ['sayAnswer', 'advance a,b', 'count'],
  ],
  ['the last batch ends it', [...finished, counted(0)], {}, ['advance a', 'count', 'syncReminder', 'exit']],
  ['so does a failed count', [...finished, counted(null)], {}, ['advance a', 'count', 'exit']],
  [
    'going on reads one more batch, also after a double tap',
    [...finished, counted(2), { type: 'loadAgain' }, { type: 'loadAgain' }, loaded('b')],
    { phase: 'item', index: 0 },
    ['advance a', 'count', 'load'],
  ],
  [
    'having had enough',
    [...finished, counted(2), { type: 'done' }],
    {},
    ['advance a', 'count', 'syncReminder', 'exit'],
  ],
])('%s', (_name, events, expected, expectedCommands) => {
  let { state } = openReview()
  const commands = events.flatMap((event) => {
    const step = stepReviewSession(state, event)
    state = step.state
    return step.commands.map((one) => (one.type === 'advance' ? `advance ${one.wordMediaKeys}` : one.type))
  })
  expect(state).toMatchObject(expected)
  expect(commands.filter((type) => type !== 'silence')).toEqual(expectedCommands)
})

describe('masking', () => {
  const SENTENCE = '그 학생은  한국 사람이에요'
  const shown = (review: ReviewQueueItem, touched: number[] = []) => {
    const masked = getMaskedCharIndexes(review, touched)
    return [...review.lexicalUnit.surface].map((letter, at) => (masked.has(at) ? '_' : letter)).join('')
  }

  test.each([
    [SENTENCE, 'SENTENCE', [0, 1, 2, 4, 4]],
    ['네', 'SENTENCE', [0, 0, 0, 1, 1]],
    ['커피 우유', 'WORD', [0, 1, 1, 1, 1]],
  ] as const)('"%s" as a %s has %j blanks at the stages', (surface, type, blanks) => {
    const count = (stage: number) => shown(item(surface, stage, type)).match(/_+/g)?.length ?? 0
    expect([0, 1, 2, 3, 5].map(count)).toEqual(blanks)
  })

  test('a touch uncovers its own blank alone', () => {
    expect(shown(item(SENTENCE, 3, 'SENTENCE'), [3, 5])).toBe('_ 학생은  __ _____')
    expect(shown(item('커피 우유', 1), [3])).toBe('커피 우유')
  })
})
