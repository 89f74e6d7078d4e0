/** A piece of a word; null is a blank. */
type BlankedPiece = string | null

/**
 * The words of a text with blanks, each in pieces, so that a line breaks between words only. A blank is a pair
 * of underscores with any single one behind it: "저는 ___를 좋아해요" → [저는] [blank, 를] [좋아해요].
 */
export const splitAtBlanks = (text: string): BlankedPiece[][] =>
  text
    .split(/\s+/)
    .filter(Boolean)
    .map((word) =>
      word.split('__').flatMap((part, place): BlankedPiece[] => {
        if (place === 0) return part ? [part] : []
        const rest = part.replace(/^_+/, '')
        return rest ? [null, rest] : [null]
      }),
    )
