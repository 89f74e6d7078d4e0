/** Width of a glyph in parts of the type size. A syllable fills nearly the whole square, blanks and signs half. */
const widthOf = (glyph: string) => (/[가-힣ㄱ-ㅣ]/.test(glyph) ? 0.93 : /[a-z]/i.test(glyph) ? 0.65 : 0.55)

const measure = (text: string) => [...text].reduce((sum, glyph) => sum + widthOf(glyph), 0)

/** The largest type size at which a Korean text or its romanization fits into one line. */
export function getKoreanSize(text: string, width: number, largest: number, smallest = 14): number {
  return Math.max(smallest, Math.min(largest, Math.floor(width / Math.max(measure(text), 1))))
}

/** Whether words that stay whole fit into so many lines. */
function fits(words: string[], lines: number, width: number, size: number): boolean {
  let line = ''
  let count = 1
  for (const word of words) {
    const longer = line ? `${line} ${word}` : word
    const isRoom = measure(longer) * size <= width
    if (!isRoom && (!line || count === lines)) return false
    if (!isRoom) count += 1
    line = isRoom ? longer : word
  }
  return measure(line) * size <= width
}

/** A text that has the card to itself: as large as it can be in one line, else smaller and on up to three. */
export function getCardTextSize(text: string, width: number, isCompact: boolean) {
  const [largest, wrapped, smallest] = isCompact ? [56, 36, 28] : [68, 42, 32]
  const single = getKoreanSize(text, width, largest)
  if (single >= wrapped) return { size: single, lines: 1 }
  const words = text.split(' ')
  for (let size = wrapped; size > 14; size -= 2) {
    const lines = size > smallest ? 2 : 3
    if (fits(words, lines, width, size)) return { size, lines }
  }
  return { size: 14, lines: 3 }
}
