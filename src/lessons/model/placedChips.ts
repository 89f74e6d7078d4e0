/**
 * What the learner has put together, as the places of its pieces in the bank: two pieces with the same text
 * stay two.
 */
export type PlacedChips = readonly number[]

/** A touch on a piece of the bank places it behind the others, or takes it back. */
export function toggleChip(placed: PlacedChips, chip: number, room = Number.POSITIVE_INFINITY): PlacedChips {
  if (placed.includes(chip)) return placed.filter((other) => other !== chip)
  return placed.length < room ? [...placed, chip] : placed
}

/** The answer that the pieces make; none without a piece. */
export const getChipAnswer = (
  placed: PlacedChips,
  texts: readonly string[],
  separator: string,
): string | null => (placed.length === 0 ? null : placed.map((chip) => texts[chip]).join(separator))

/** Up to four in one row, more in two rows of nearly the same length. */
export function splitIntoTwoRows<T>(items: readonly T[]): T[][] {
  if (items.length <= 4) return [[...items]]
  const half = Math.ceil(items.length / 2)
  return [items.slice(0, half), items.slice(half)]
}

export function shuffleArray<T>(items: readonly T[]): T[] {
  const shuffled = [...items]
  for (let last = shuffled.length - 1; last > 0; last -= 1) {
    const other = Math.floor(Math.random() * (last + 1))
    ;[shuffled[last], shuffled[other]] = [shuffled[other]!, shuffled[last]!]
  }
  return shuffled
}

/**
 * The pieces of an answer, in their right order, followed by others: the places of all of them, shuffled so
 * that the answer can't be read off.
 */
export function shuffleBank(texts: readonly string[], answerLength: number): number[] {
  const bank = shuffleArray([...texts.keys()])
  const slots = [...bank.keys()].filter((slot) => bank[slot]! < answerLength)
  const textAt = (slot: number) => texts[bank[slot]!]
  const isInOrder = slots.every((slot, place) => textAt(slot) === texts[place])
  const first = slots[0]
  const other = slots.find((slot) => first !== undefined && textAt(slot) !== textAt(first))
  if (isInOrder && first !== undefined && other !== undefined)
    [bank[first], bank[other]] = [bank[other]!, bank[first]!]
  return bank
}
