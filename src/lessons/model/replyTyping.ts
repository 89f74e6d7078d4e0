const isSyllable = (character: string) => character >= '가' && character <= '힣'

/**
 * What the learner types of a reply: its syllables and the blanks between them; everything else is typed for
 * them. Null when the reply holds letters or digits that the Hangul keyboard doesn't have.
 */
export function getTypedPart(reply: string): string | null {
  if (/[\p{L}\p{N}]/u.test(reply.replace(/[가-힣]/g, ''))) return null
  const typed = reply.replace(/[^가-힣\s]/g, '')
  return typed.trim().replace(/\s+/g, ' ') || null
}

/** The reply as far as it has been typed, with its punctuation. */
export function addPunctuation(reply: string, typed: string, isComplete: boolean): string {
  if (isComplete) return reply
  const letters = [...typed]
  let shown = ''
  let signs = ''
  for (const character of reply) {
    const next = letters[0]
    if (next === undefined) break
    if (isSyllable(character) || (character === ' ' && next === ' ')) {
      // A sign appears with the letter after it, so that it never gets in the way of the one being typed.
      shown += signs + next
      signs = ''
      letters.shift()
    } else signs += character
  }
  return shown
}
