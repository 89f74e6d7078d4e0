import assert from 'node:assert/strict'
import { test } from 'node:test'
import { firstOf, needOpenSteps } from './path.mjs'

test('an episode of the home path follows the one that opens it, on the same level', () => {
  const first = { episode: 'try-1', level: 1 }
  const second = { episode: 'try-2', level: 1, opener: 'try-1' }
  needOpenSteps([first, { episode: 'other-1', level: 1 }, second])
  assert.throws(() => needOpenSteps([second, first]), /try-1 must come before try-2/)
  assert.throws(() => needOpenSteps([first, { ...second, level: 2 }]), /on its level/)
})

test('a level without a film begins where another one does', () => {
  const episodes = [1, 1, 3, 3].map((level, index) => ({ level, index }))
  assert.deepEqual(
    [1, 2, 3, 4].map((level) => firstOf(episodes, level).index),
    [0, 2, 2, 2],
  )
})
