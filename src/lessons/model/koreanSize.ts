/** Width of a glyph in parts of the type size. A syllable fills nearly the whole square, blanks and signs half. */
const widthOf = (glyph: string) => (/[가-힣ㄱ-ㅣ]/.test(glyph) ? 0.93 : /[a-z]/i.test(glyph) ? 0.65 : 0.55)

/** The largest type size at which a Korean text or its romanization fits into one line. */
export function getKoreanSize(text: string, width: number, largest: number, smallest = 14): number {
  const glyphs = [...text].reduce((sum, glyph) => sum + widthOf(glyph), 0)
  return Math.max(smallest, Math.min(largest, Math.floor(width / Math.max(glyphs, 1))))
}
