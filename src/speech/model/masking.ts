/** The share of the words that is hidden when a line is said again: more each time. */
export function getMaskingRatio(repetitionCount: number | undefined): number {
  const count = repetitionCount ?? 0
  if (count >= 3) return 1
  return { 1: 0.33, 2: 0.66 }[count] ?? 0
}

/** The same words for the same seed, so that a sentence and its romanization hide the same places. */
export function selectMaskedIndices(length: number, ratio: number, seed: string): Set<number> {
  const places = Array.from({ length }, (_, index) => index)
  if (ratio <= 0) return new Set()
  if (ratio >= 1) return new Set(places)
  let state = 0
  for (let at = 0; at < seed.length; at += 1) state = (state * 31 + seed.charCodeAt(at)) | 0
  for (let index = length - 1; index > 0; index -= 1) {
    state = (state * 1103515245 + 12345) | 0
    const other = Math.abs(state) % (index + 1)
    ;[places[index], places[other]] = [places[other]!, places[index]!]
  }
  return new Set(places.slice(0, Math.ceil(length * ratio)))
}
