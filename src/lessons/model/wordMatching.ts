import type { WordMatchingPair } from '@/core/records/lesson'

export type MatchingSide = 'left' | 'right'

type MatchingState = {
  selected: { left: string | null; right: string | null }
  /** Ids of the tiles that found each other, in that order. */
  matched: { left: string; right: string }[]
}

type MatchingOutcome = 'selected' | 'match' | 'miss' | 'completed'

const nothing = { left: null, right: null }
export const emptyMatching: MatchingState = { selected: nothing, matched: [] }

/** Equal meanings may be matched either way. */
export const isMatchingRightValue = (
  left: Pick<WordMatchingPair, 'right'> | undefined,
  right: Pick<WordMatchingPair, 'right'> | undefined,
): boolean => left !== undefined && right !== undefined && left.right === right.right

/** A touch on a tile. Two chosen tiles are compared at once. */
export function matchTile(
  state: MatchingState,
  pairs: readonly WordMatchingPair[],
  side: MatchingSide,
  id: string,
): { state: MatchingState; outcome: MatchingOutcome } {
  if (state.matched.some((match) => match[side] === id)) return { state, outcome: 'selected' }
  const selected = { ...state.selected, [side]: id }
  const { left, right } = selected
  if (left === null || right === null) return { state: { ...state, selected }, outcome: 'selected' }
  const find = (wanted: string) => pairs.find((pair) => pair.id === wanted)
  if (!isMatchingRightValue(find(left), find(right)))
    return { state: { ...state, selected: nothing }, outcome: 'miss' }
  const matched = [...state.matched, { left, right }]
  return {
    state: { selected: nothing, matched },
    outcome: matched.length === pairs.length ? 'completed' : 'match',
  }
}

/** A number that puts a text somewhere in an order that is always the same for the same seed. */
export function getDeterministicOrder(seed: string, value: string, start: number): number {
  const text = `${seed}:${value}`
  let order = start
  for (let place = 0; place < text.length; place += 1)
    order = (order * 33 + text.charCodeAt(place)) % 2147483647
  return order
}

/** The tiles of both columns, each column in an order of its own that a card keeps. */
export function getColumns(question: string, pairs: readonly WordMatchingPair[]) {
  const seed = `${question}-${pairs.map(({ id }) => id).join('-')}`
  const inOrderOf = (order: (pair: WordMatchingPair) => number) =>
    [...pairs].sort((one, other) => order(one) - order(other))
  return {
    left: inOrderOf(({ id }) => getDeterministicOrder(seed, id, 17)),
    right: inOrderOf(({ id, right }) => getDeterministicOrder(seed, `${id}:${right}`, 43)),
  }
}
