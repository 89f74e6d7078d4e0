/** A text as the voice gets it, and in Latin letters. The sound rules are those of the backend's functions. */
import {
  asHeard,
  romanize as inLatinLetters,
  split,
  table,
} from '../../supabase/functions/_shared/koreanSounds.ts'

const wordsOf = (text) => text.trim().split(/\s+/)

/** The text in syllables. No rule knows whether 3 is 삼 or 세, so digits and Latin letters need a spoken form. */
function inSyllables(text, spoken) {
  const said = spoken ?? text
  const foreign = /[^가-힣\s\p{P}~]/u.exec(said)
  if (foreign) throw new Error(`"${text}" needs a spoken form: nobody knows how to say "${foreign[0]}"`)
  if (wordsOf(said).length !== wordsOf(text).length)
    throw new Error(`"${text}" and its spoken form "${said}" must have as many words (3시 is 세시)`)
  const mute = wordsOf(said).find((word) => !/[가-힣]/.test(word))
  if (mute !== undefined) throw new Error(`"${text}" has a word without a syllable: "${mute}"`)
  return wordsOf(said).join(' ')
}

/** 의 at the end of a word is the particle, and said 에, but for a few nouns such as 회의. */
const PARTICLE = /(?<=[가-힣])(?<![회강주거문예동])의(?![가-힣])/g

/** Korean respelled as it is spoken: 학교 → 학꾜, 감사합니다 → 감사함니다. */
export const asSpoken = (text, spoken) => asHeard(inSyllables(text, spoken).replace(PARTICLE, '에'))

/** With a hyphen between syllables and the text's punctuation: 있어요? → i-sseo-yo? */
export const romanizeLine = (text, spoken) => inLatinLetters(inSyllables(text, spoken), '-')

/** The same without punctuation, as words and sentences are stored. */
export const romanize = (text, spoken) => romanizeLine(text, spoken).replace(/[^a-z -]/g, '')

// The synthesiser's own reading of Hangul makes no difference between ㅅ and ㅆ, or an inner ㄱ and ㄲ.
const INITIAL = table(
  'ㄱ:g ㄲ:q ㄴ:n ㄷ:d ㄸ:t ㄹ:* ㅁ:m ㅂ:b ㅃ:p ㅅ:s ㅆ:s: ㅇ: ㅈ:dZ; ㅉ:tS; ㅊ:tSh ㅋ:kh ㅌ:th ㅍ:ph ㅎ:h',
)
const VOWEL = table(
  'ㅏ:a ㅐ:E ㅑ:ja ㅒ:jE ㅓ:@ ㅔ:e ㅕ:j@ ㅖ:je ㅗ:o ㅘ:wa ㅙ:wE ㅚ:we ㅛ:jo ㅜ:u ㅝ:w@ ㅞ:we ㅟ:wi ㅠ:ju ㅡ:u- ㅢ:u-j ㅣ:i',
)
const FINAL = table('ㄱ:q ㄴ:n ㄷ:t- ㄹ:L ㅁ:m ㅂ:p ㅇ:N')
/** A speaker closes the mouth early before a tense stop: 토끼 is 톡끼. */
const CLOSURE = table('ㄲ:q ㄸ:t- ㅃ:p ㅉ:t-')

function syllablePhonemes({ initial, vowel, final }, index, syllables) {
  const before = syllables[index - 1]
  let sound = VOWEL[vowel]
  // 의 is whole only at the beginning of a word, and 져, 쪄, 쳐 have no glide.
  if (vowel === 'ㅢ' && (before || initial !== 'ㅇ')) sound = 'i'
  if ('ㅈㅉㅊ'.includes(initial)) sound = sound.replace(/^j/, '')
  let start = INITIAL[initial]
  if (initial === 'ㄹ' && before?.final === 'ㄹ') start = 'l'
  if (/^(i|j|wi)/.test(sound)) start = start.replace(/^s/, 'S;')
  // At the beginning of a word the synthesiser drops the mark of length.
  if (!before) start = start.replace(/^(.+):$/, '$1|$1')
  const closure = before?.final === '' ? (CLOSURE[initial] ?? '') : ''
  const stress = index === 0 ? "'" : index % 2 === 0 ? ',' : ''
  return closure + start + sound.replace(/^[jw]?/, (glide) => glide + stress) + (FINAL[final] ?? '')
}

/** Each word in the synthesiser's phonemes, with the sign that ends its clause, if any. */
export function asPhonemes(text, spoken) {
  return wordsOf(asSpoken(text, spoken)).map((word, place, words) => ({
    phonemes: word
      .match(/[가-힣]/g)
      .map(split)
      .map(syllablePhonemes)
      .join('')
      // 일 년 is said in one breath, so its ㄹ stays long.
      .replace(/^\*/, split(words[place - 1]?.at(-1) ?? '').final === 'ㄹ' ? 'l' : '*'),
    ending: /[.,?!…](?=[^가-힣]*$)/.exec(word)?.[0].replace('…', '.') ?? '',
  }))
}
