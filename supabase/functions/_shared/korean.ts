/** Korean text without a dictionary: romanization, and words without their endings. */

const initials = 'g kk n d tt r m b pp s ss _ j jj ch k t p h'.split(' ').map((s) => (s === '_' ? '' : s))
const vowels = 'a ae ya yae eo e yeo ye o wa wae oe yo u wo we wi yu eu ui i'.split(' ')
const finals = '_ k k k n n n t l k m l l l p l m p p t t ng t t k t p t'
  .split(' ')
  .map((s) => (s === '_' ? '' : s))

export const isKorean = (text: string) => /[\uac00-\ud7a3]/.test(text)

export const romanize = (text: string) =>
  [...text]
    .map((sign) => {
      const code = sign.charCodeAt(0) - 0xac00
      if (code < 0 || code > 11171) return sign
      return initials[Math.floor(code / 588)]! + vowels[Math.floor((code % 588) / 28)]! + finals[code % 28]!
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
