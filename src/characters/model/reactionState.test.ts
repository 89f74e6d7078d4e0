import { initialReactionState, type ReactionInput, reactTo } from './reactionState'

const right = (index: number, more: Partial<ReactionInput & { kind: 'correct' }> = {}): ReactionInput => ({
  kind: 'correct',
  index,
  total: 100,
  chance: 0.9,
  ...more,
})
const wrong: ReactionInput = { kind: 'incorrect' }

function reactions(inputs: ReactionInput[]) {
  let state = initialReactionState
  return inputs.map((input) => {
    const result = reactTo(state, input)
    state = result.state
    return result.reaction
  })
}
const row = (count: number) => Array.from({ length: count }, (_, index) => right(index))

describe('the reaction to an answer', () => {
  it('greets runs of 3, 5, 10 and every fifth after', () => {
    const shown = reactions(row(21)).flatMap((reaction, index) => (reaction ? [[index + 1, reaction]] : []))
    expect(shown).toEqual([
      [3, 'combo_3'],
      [5, 'combo_5'],
      [10, 'combo_10'],
      [15, 'combo_10'],
      [20, 'combo_10'],
    ])
  })

  it.each([
    ['a right answer after a wrong one', [wrong, right(0)], ['incorrect', 'recovery']],
    [
      'recovery before the half',
      [wrong, right(5, { total: 10 }), right(6, { total: 10 })],
      ['incorrect', 'recovery', 'milestone_50'],
    ],
    ['the half once only', [right(4, { total: 10 }), right(5, { total: 10 })], ['milestone_50', null]],
    ['no half on the last card', [right(9, { total: 10 })], [null]],
    ['no half without a length', [right(4, { total: 0 })], [null]],
    ['four in ten plain answers', [right(0, { chance: 0.39 }), right(1, { chance: 0.4 })], ['correct', null]],
    ['a plain answer that must show', [right(0, { forceReaction: true })], ['correct']],
    ['the same card told twice', [right(0), right(1), right(1), right(2)], [null, null, null, 'combo_3']],
    [
      'a run that starts again',
      [right(0), right(1), wrong, right(2), right(3), right(4)],
      [null, null, 'incorrect', 'recovery', null, 'combo_3'],
    ],
  ] as [string, ReactionInput[], (string | null)[]][])('%s', (_, inputs, expected) => {
    expect(reactions(inputs)).toEqual(expected)
  })
})
