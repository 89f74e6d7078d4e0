/** Korean text without a dictionary: romanization, and words without their endings. */

const initials = 'g kk n d tt r m b pp s ss _ j jj ch k t p h'.split(' ').map((s) => (s === '_' ? '' : s))
const vowels = 'a ae ya yae eo e yeo ye o wa wae oe yo u wo we wi yu eu ui i'.split(' ')
const finals = '_ k k k n n n t l k m l l l p l m p p t t ng t t k t p t'
  .split(' ')
  .map((s) => (s === '_' ? '' : s))

export const isKorean = (text: string) => /[\uac00-\ud7a3]/.test(text)

/** How a final sounds when a vowel follows it, and before n and m. */
const linked = '_ g kk ks n nj n d r lg lm lb ls lt lp r m b ps s ss ng j ch k t p _'
  .split(' ')
  .map((s) => (s === '_' ? '' : s))
const nasal: Record<string, string> = { k: 'ng', t: 'n', p: 'm' }

const syllableOf = (sign: string | undefined): number => {
  const code = (sign?.charCodeAt(0) ?? 0) - 0xac00
  return code < 0 || code > 11171 ? -1 : code
}

export const romanize = (text: string) =>
  [...text]
    .map((sign, index, signs) => {
      const code = syllableOf(sign)
      if (code < 0) return sign
      const next = syllableOf(signs[index + 1])
      const following = next < 0 ? null : initials[Math.floor(next / 588)]!
      const final = finals[code % 28]!
      const end =
        following === ''
          ? linked[code % 28]!
          : following === 'n' || following === 'm'
            ? (nasal[final] ?? final)
            : final
      return initials[Math.floor(code / 588)]! + vowels[Math.floor((code % 588) / 28)]! + end
    })
    .join('')

export const withoutPunctuation = (text: string) =>
  text
    .replace(/[\p{P}\p{S}]/gu, '')
    .replace(/\s+/g, ' ')
    .trim()

/** The word itself, then the word with one, two and three syllables less: 학교에서 → 학교에, 학교, 학. */
export const stems = (word: string): string[] =>
  [0, 1, 2, 3].map((cut) => word.slice(0, word.length - cut)).filter((stem) => stem !== '')
