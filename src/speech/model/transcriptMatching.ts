import { numberOf, readNumeralsLike } from './numerals'

const PUNCTUATION = /[.,?!:;…~-]/g
const BLANK = '_'
const INITIALS = 'ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ'
const MEDIALS = 'ㅏㅐㅑㅒㅓㅔㅕㅖㅗㅘㅙㅚㅛㅜㅝㅞㅟㅠㅡㅢㅣ'
const FINALS = ['', ...'ㄱㄲㄳㄴㄵㄶㄷㄹㄺㄻㄼㄽㄾㄿㅀㅁㅂㅄㅅㅆㅇㅈㅊㅋㅌㅍㅎ']
const FIRST_SYLLABLE = 0xac00
const LAST_SYLLABLE = 0xd7a3

/** The recogniser writes these in more ways than one. */
const CANONICAL_FORMS = [
  { canonical: '이에요', alternate: /이\s*예요/g },
  { canonical: '아니요', alternate: /아뇨|아니오/g },
  { canonical: '같이', alternate: /가치/g },
]

export const normalizeText = (text: string): string => text.replace(PUNCTUATION, '').toLowerCase().trim()

const removeSpaces = (text: string) => text.replace(/\s/g, '')

/** The words of a sentence, without punctuation. */
export const tokenizeKorean = (text: string): string[] =>
  text.replace(PUNCTUATION, ' ').split(/\s+/).filter(Boolean)

export const isSingleChar = (text: string): boolean =>
  removeSpaces(text.replace(PUNCTUATION, '')).length === 1

/** Syllables written one by one, as in a drill. They are matched letter by letter. */
export const isCharacterLevelReference = (tokens: string[]): boolean =>
  tokens.length > 1 && tokens.every((token) => normalizeText(token).length === 1)

export const tokenizeNormalizedCharacters = (text: string): string[] => [...removeSpaces(normalizeText(text))]

/** Syllables taken apart into their letters; compound vowels and finals stay one letter. */
export function decomposeHangul(text: string): string {
  let letters = ''
  for (const character of text) {
    const code = character.codePointAt(0) ?? 0
    if (code < FIRST_SYLLABLE || code > LAST_SYLLABLE) letters += character
    else {
      const syllable = code - FIRST_SYLLABLE
      letters += INITIALS[Math.floor(syllable / 588)]
      letters += MEDIALS[Math.floor((syllable % 588) / 28)]
      letters += FINALS[syllable % 28]
    }
  }
  return letters
}

export function levenshteinDistance(a: string, b: string): number {
  let above = Array.from({ length: b.length + 1 }, (_, column) => column)
  for (let row = 1; row <= a.length; row += 1) {
    const current = [row]
    for (let column = 1; column <= b.length; column += 1) {
      const replaced = above[column - 1]! + (a[row - 1] === b[column - 1] ? 0 : 1)
      current.push(Math.min(replaced, above[column]! + 1, current[column - 1]! + 1))
    }
    above = current
  }
  return above[b.length]!
}

/** How many letters two Korean texts differ in. */
export const getKoreanDistance = (a: string, b: string): number =>
  levenshteinDistance(decomposeHangul(a), decomposeHangul(b))

/** The letters. Vowels that sound alike are spelled either way: 예요 and 에요, 네 and 내, 돼 and 되. */
const spellBySound = (text: string) =>
  decomposeHangul(text)
    .replace(/[ㅐㅖㅒ]/g, 'ㅔ')
    .replace(/[ㅙㅞ]/g, 'ㅚ')

const SIGNS = [numberOf, (word: string) => /[있없]/.exec(word)?.[0]]

/** Different numbers, or 있어요 and 없어요, may be a letter or two apart and never mean the same. */
export const contradict = (words: string[], others: string[]): boolean =>
  SIGNS.some((signOf) => {
    const [own, other] = [words.map(signOf), others.map(signOf)]
    return (
      own.some((sign) => sign && !other.includes(sign)) && other.some((sign) => sign && !own.includes(sign))
    )
  })

/** One letter for short words, one more for every five. */
function isWithinAllowance(a: string, b: string): boolean {
  const [own, other] = [spellBySound(a), spellBySound(b)]
  const allowance = Math.max(1, Math.floor(Math.max(own.length, other.length) / 5))
  return (
    Math.abs(own.length - other.length) <= allowance &&
    levenshteinDistance(own, other) <= allowance &&
    !contradict([a], [b])
  )
}

/** Up to this distance a word that doesn't match was at least meant. */
export const getIncorrectWordThreshold = (a: string, b: string): number =>
  Math.max(2, Math.floor((3 * Math.max(decomposeHangul(a).length, decomposeHangul(b).length)) / 10))

export const hasWildcard = (text: string): boolean => text.includes(BLANK)

/** A blank at the start or the end of a word stands for anything that was said there. */
export function wildcardMatch(pattern: string, spoken: string): boolean {
  const wanted = normalizeText(pattern)
  const heard = normalizeText(spoken)
  if (!heard) return false
  if (wanted === BLANK) return true
  if (wanted.startsWith(BLANK)) return heard.endsWith(wanted.slice(1))
  return wanted.endsWith(BLANK) && heard.startsWith(wanted.slice(0, -1))
}

export function wordsMatch(reference: string, spoken: string): boolean {
  if (hasWildcard(reference)) return wildcardMatch(reference, spoken)
  const [wanted, heard] = [normalizeText(reference), normalizeText(spoken)]
  return wanted === heard || isWithinAllowance(wanted, heard)
}

/** How many words in a row, from `start` on, make up one word of the sentence; 0 when none do. */
export function matchWordSequence(reference: string, tokens: string[], start: number, longest = 4): number {
  const wanted = normalizeText(reference)
  let joined = ''
  for (let count = 1; count <= longest && start + count <= tokens.length; count += 1) {
    joined += normalizeText(tokens[start + count - 1]!)
    if (joined === wanted || isWithinAllowance(wanted, joined)) return count
  }
  return 0
}

/** A word with what may be said after it in one breath. */
function extendWord(word: string): string[] {
  const endsInConsonant = /[ㄱ-ㅎ]$/.test(decomposeHangul(word))
  const endings = endsInConsonant ? ['은', '이', '을', '이요', '이에요'] : ['는', '가', '를', '예요']
  return [...endings, '도', '에', '요'].map((ending) => word + ending)
}

/** Nearly every syllable is a part of other words: one that is a word by itself isn't looked for inside them. */
export function transcriptContainsWord(word: string, transcript: string): boolean {
  const heard = tokenizeKorean(transcript).map(normalizeText)
  const joined = heard.join('')
  if (hasWildcard(word)) return [...heard, joined].some((token) => wildcardMatch(word, token))
  const wanted = normalizeText(word)
  if ([...wanted].length > 1 && joined.includes(wanted)) return true
  const extended = extendWord(wanted).map(spellBySound)
  return heard.some((token, place) => {
    const isRepeated = token.replaceAll(wanted, '') === ''
    return isRepeated || matchWordSequence(wanted, heard, place) > 0 || extended.includes(spellBySound(token))
  })
}

/** A word's weight in the score. */
export const getScoredCharacterLength = (word: string): number =>
  [...removeSpaces(normalizeText(word)).replaceAll(BLANK, '')].length || 1

/**
 * Two words of the sentence or more at the start of `letters`, each as tolerantly as when it stands alone, and all of
 * them as tolerantly as one. They end where a heard word ends.
 */
function findRun(words: string[], letters: string, isWordEnd: (place: number) => boolean): string[] | null {
  for (let first = 0; first < words.length - 1; first += 1) {
    const run: string[] = []
    let from = 0
    let wanted = ''
    for (const word of words.slice(first)) {
      const piece = letters.slice(from, from + normalizeText(word).length)
      if (!wordsMatch(word, piece)) break
      run.push(piece)
      from += piece.length
      wanted += normalizeText(word)
      const isAlike = hasWildcard(wanted) || isWithinAllowance(wanted, letters.slice(0, from))
      if (run.length > 1 && isWordEnd(from) && isAlike) return run
    }
  }
  return null
}

/** Korean spacing varies freely: neighbouring words of the sentence get its spaces, wherever those were heard. */
function spaceLike(words: string[], heard: string): string {
  const known = new Set(words.map(normalizeText))
  const tokens = heard.split(' ')
  const spaced: string[] = []
  for (let start = 0; start < tokens.length; start += 1) {
    const ends: number[] = []
    let letters = ''
    for (const token of tokens.slice(start, start + words.length + 4)) {
      letters += normalizeText(token)
      ends.push(letters.length)
    }
    const run = known.has(letters.slice(0, ends[0]))
      ? null
      : findRun(words, letters, (place) => ends.includes(place))
    if (run) {
      spaced.push(...run)
      start += ends.indexOf(run.join('').length)
    } else spaced.push(tokens[start]!)
  }
  return spaced.join(' ')
}

/** What was heard, written the way the sentence writes it. */
export function normalizeTranscriptForReference(referenceText: string, transcript: string): string {
  if (!referenceText.trim() || !transcript.trim()) return transcript
  let heard = readNumeralsLike(referenceText, transcript).trim().replace(/\s+/g, ' ')
  for (const { canonical, alternate } of CANONICAL_FORMS) {
    if (referenceText.includes(canonical)) heard = heard.replace(alternate, canonical)
  }
  const words = tokenizeKorean(referenceText)
  return isCharacterLevelReference(words) ? heard : spaceLike(words, heard)
}
