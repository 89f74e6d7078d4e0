import assert from 'node:assert/strict'
import { test } from 'node:test'
import { firstOf, needOpenSteps } from './path.mjs'

test('an episode of the home path follows the one that opens it, on the same level', () => {
  const step = (episode, level) => ({ episode, drama: 'try', level })
  needOpenSteps([step('try-1', 1), { episode: 'other-1', drama: 'other', level: 1 }, step('try-2', 1)])
  assert.throws(() => needOpenSteps([step('try-2', 1), step('try-1', 1)]), /try-1 must come before try-2/)
  assert.throws(() => needOpenSteps([step('try-1', 1), step('try-2', 2)]), /on its level/)
})

test('a level without a film begins where another one does', () => {
  const episodes = [1, 1, 3, 3].map((level, index) => ({ level, index }))
  assert.deepEqual(
    [1, 2, 3, 4].map((level) => firstOf(episodes, level).index),
    [0, 2, 2, 2],
  )
})
