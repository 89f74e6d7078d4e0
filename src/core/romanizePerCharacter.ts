/** How each letter of a syllable sounds alone, in the order of their places in Unicode. */
export const INITIALS = 'g kk n d tt r m b pp s ss  j jj ch k t p h'.split(' ')
export const VOWELS = 'a ae ya yae eo e yeo ye o wa wae oe yo u wo we wi yu eu ui i'.split(' ')
export const FINALS = ' k k k n n n t l l l l l l l l m p p t t ng t t k t p t'.split(' ')
const FIRST = 0xac00
const LAST = 0xd7a3

/** One romanization for each character; every syllable stands alone, without sound changes. */
export function romanizePerCharacter(text: string): string[] {
  return text.split('').map((character) => {
    const code = character.charCodeAt(0)
    if (code < FIRST || code > LAST) return character
    const index = code - FIRST
    return [
      INITIALS[Math.floor(index / 588)],
      VOWELS[Math.floor((index % 588) / 28)],
      FINALS[index % 28],
    ].join('')
  })
}
