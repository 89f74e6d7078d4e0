import { SEAMS, TENSED } from './koreanWords.ts'

/** The sound rules of Korean: one set for the voice, for the content's romanization and for the functions. */

export type Syllable = { initial: string; vowel: string; final: string }
type Sign = Syllable | string

const INITIALS = [...'ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ']
const VOWELS = [...'ㅏㅐㅑㅒㅓㅔㅕㅖㅗㅘㅙㅚㅛㅜㅝㅞㅟㅠㅡㅢㅣ']
const FINALS = ['', ...'ㄱㄲㄳㄴㄵㄶㄷㄹㄺㄻㄼㄽㄾㄿㅀㅁㅂㅄㅅㅆㅇㅈㅊㅋㅌㅍㅎ']

/** "ㄱ:g ㄴ:n" as a look-up. */
export const table = (entries: string): Record<string, string> =>
  Object.fromEntries(entries.split(' ').map((entry) => [entry[0], entry.slice(2)]))

const DOUBLE = table(
  'ㄳ:ㄱㅅ ㄵ:ㄴㅈ ㄶ:ㄴㅎ ㄺ:ㄹㄱ ㄻ:ㄹㅁ ㄼ:ㄹㅂ ㄽ:ㄹㅅ ㄾ:ㄹㅌ ㄿ:ㄹㅍ ㅀ:ㄹㅎ ㅄ:ㅂㅅ',
)
/** A syllable can end in seven sounds only. */
const CLOSED = table(
  'ㄲ:ㄱ ㅋ:ㄱ ㄳ:ㄱ ㄺ:ㄱ ㄵ:ㄴ ㄶ:ㄴ ㅅ:ㄷ ㅆ:ㄷ ㅈ:ㄷ ㅊ:ㄷ ㅌ:ㄷ ㅎ:ㄷ ㄼ:ㄹ ㄽ:ㄹ ㄾ:ㄹ ㅀ:ㄹ ㄻ:ㅁ ㅍ:ㅂ ㄿ:ㅂ ㅄ:ㅂ',
)
const NASAL = table('ㄱ:ㅇ ㄷ:ㄴ ㅂ:ㅁ')
const TENSE = table('ㄱ:ㄲ ㄷ:ㄸ ㅂ:ㅃ ㅅ:ㅆ ㅈ:ㅉ')
const ASPIRATED = table('ㄱ:ㅋ ㄷ:ㅌ ㅂ:ㅍ ㅈ:ㅊ')
const PALATAL = table('ㄷ:ㅈ ㅌ:ㅊ')

const closed = (final: string) => CLOSED[final] ?? final
const isStop = (final: string) => final in NASAL

export function split(sign: string): Sign {
  const code = sign.charCodeAt(0) - 0xac00
  if (!(code >= 0 && code < 11172)) return sign
  return {
    initial: INITIALS[Math.floor(code / 588)]!,
    vowel: VOWELS[Math.floor(code / 28) % 21]!,
    final: FINALS[code % 28]!,
  }
}

const join = (sign: Sign): string =>
  typeof sign === 'string'
    ? sign
    : String.fromCharCode(
        0xac00 +
          INITIALS.indexOf(sign.initial) * 588 +
          VOWELS.indexOf(sign.vowel) * 28 +
          FINALS.indexOf(sign.final),
      )

/** The end of one syllable and the beginning of the next, as they are heard. */
type Joint = [final: string, initial: string]

function betweenConsonants(final: string, initial: string, tense: (initial: string) => string): Joint {
  if (initial === 'ㄹ') {
    if (final === 'ㄴ' || final === 'ㄹ') return ['ㄹ', 'ㄹ']
    return [NASAL[final] ?? final, 'ㄴ']
  }
  if (final === 'ㄹ' && initial === 'ㄴ') return ['ㄹ', 'ㄹ']
  if (initial === 'ㄴ' || initial === 'ㅁ') return [NASAL[final] ?? final, initial]
  return [final, isStop(final) ? tense(initial) : initial]
}

function insideWord(before: Syllable, after: Syllable, tense: (initial: string) => string): Joint {
  const { initial, vowel } = after
  const [stays, moves] = (DOUBLE[before.final] ? [...DOUBLE[before.final]!] : ['', before.final]) as Joint
  const beforeI = vowel === 'ㅣ' || (initial === 'ㅎ' && vowel === 'ㅕ')
  const palatal = (sound: string) => (beforeI ? (PALATAL[sound] ?? sound) : sound)

  if (initial === 'ㅇ') {
    if (moves === 'ㅇ') return ['ㅇ', 'ㅇ']
    if (moves === 'ㅎ') return ['', stays || 'ㅇ']
    return [stays, stays && moves === 'ㅅ' ? tense(moves) : palatal(moves)]
  }
  if (moves === 'ㅎ') {
    if (ASPIRATED[initial]) return [stays, ASPIRATED[initial]]
    if (initial === 'ㅅ') return [stays, tense(initial)]
  }
  if (initial === 'ㅎ') {
    if (ASPIRATED[moves]) return [stays, palatal(ASPIRATED[moves])]
    const aspirated = ASPIRATED[closed(before.final)]
    if (aspirated) return ['', aspirated]
  }
  const syllable = join(before)
  // In verbs, unlike nouns, ㄺ keeps its ㄹ before ㄱ.
  if (before.final === 'ㄺ' && initial === 'ㄱ' && !'닭흙'.includes(syllable)) return ['ㄹ', tense(initial)]
  const final = syllable === '밟' ? 'ㅂ' : closed(before.final)
  const endsVerb =
    'ㄵㄻㄼㄾ'.includes(before.final) && !'삶덟'.includes(syllable) && !(syllable === '옮' && vowel !== 'ㅗ')
  return betweenConsonants(final, endsVerb ? tense(initial) : initial, tense)
}

function acrossBlank(before: Syllable, after: Syllable, tense: (initial: string) => string): Joint {
  const final = closed(before.final)
  const { initial, vowel } = after
  // 못 and 몇 are said in one breath with the word that follows.
  if (join(before) === '못' && initial === 'ㅇ' && 'ㅣㅑㅕㅛㅠ'.includes(vowel)) return ['ㄴ', 'ㄴ']
  if ('못몇'.includes(join(before))) {
    if (initial === 'ㅇ') return ['', final]
    if (initial === 'ㅎ') return ['', 'ㅌ']
  }
  return isStop(final) && initial !== 'ㄹ' ? betweenConsonants(final, initial, tense) : [final, initial]
}

/** What is tense after the ending -ㄹ: 갈게요, 할 거야, 갈 수. */
const AFTER_RIEUL =
  /^(게요|게[.,!~]|게$|걸요|수록|지도 (모|몰)| (거(예|야|죠|지|고|라|니|는|요| |[.,?!]|$)|겁니|것|건데|게 |수(도|가|는|밖| |$)|줄 (알|모|몰)|데 |곳))/

/** After a consonant, the polite 요 (잠깐만요) and six to eight (스물여섯) begin with a ㄴ. In 필요 and 중요, 요 is no ending. */
const WITH_N = /(?<![필중강민동])요(?![가-힣])|여섯|일곱|여덟/g

function insertN(word: string, at: number, text: string) {
  const before = split(text[at - 1] ?? '')
  const first = split(word[0]!)
  if (typeof before === 'string' || typeof first === 'string' || before.final === '') return word
  return join({ ...first, initial: 'ㄴ' }) + word.slice(1)
}

const respell = (text: string, words: [string, string][]) =>
  words
    .reduce((line, [written, respelled]) => line.replaceAll(written, respelled), text)
    .replace(WITH_N, insertN)

/** The text sign by sign, every syllable as it is heard. Romanization asks for it without tensing. */
export function sounds(text: string, { tensing }: { tensing: boolean }): Sign[] {
  const tense = (initial: string) => (tensing ? (TENSE[initial] ?? initial) : initial)
  const letters = [...respell(text.normalize('NFC'), tensing ? [...SEAMS, ...TENSED] : SEAMS)]
  const written = letters.map(split)
  const heard = letters.map(split)

  for (const [index, before] of written.entries()) {
    if (typeof before === 'string' || before.final === '') continue
    const own = heard[index] as Syllable
    const next = index + (written[index + 1] === ' ' ? 2 : 1)
    const after = written[next]
    if (after === undefined || typeof after === 'string') {
      own.final = closed(before.final)
      continue
    }
    const [final, initial] = (next === index + 1 ? insideWord : acrossBlank)(before, after, tense)
    const afterEnding =
      before.final === 'ㄹ' &&
      !'길멀'.includes(letters[index]!) &&
      AFTER_RIEUL.test(letters.slice(index + 1, index + 7).join(''))
    own.final = final
    ;(heard[next] as Syllable).initial = afterEnding ? tense(initial) : initial
  }
  return heard
}

/** Korean respelled as it is spoken: 학교 → 학꾜, 못 해요 → 모 태요. */
export const asHeard = (text: string): string => sounds(text, { tensing: true }).map(join).join('')

const ROMAN_INITIAL = table(
  'ㄱ:g ㄲ:kk ㄴ:n ㄷ:d ㄸ:tt ㄹ:r ㅁ:m ㅂ:b ㅃ:pp ㅅ:s ㅆ:ss ㅇ: ㅈ:j ㅉ:jj ㅊ:ch ㅋ:k ㅌ:t ㅍ:p ㅎ:h',
)
const ROMAN_VOWEL = table(
  'ㅏ:a ㅐ:ae ㅑ:ya ㅒ:yae ㅓ:eo ㅔ:e ㅕ:yeo ㅖ:ye ㅗ:o ㅘ:wa ㅙ:wae ㅚ:oe ㅛ:yo ㅜ:u ㅝ:wo ㅞ:we ㅟ:wi ㅠ:yu ㅡ:eu ㅢ:ui ㅣ:i',
)
const ROMAN_FINAL = table('ㄱ:k ㄴ:n ㄷ:t ㄹ:l ㅁ:m ㅂ:p ㅇ:ng')

/** Korean in Latin letters as it is spoken, with `between` between the syllables of a word. Other signs stay. */
export function romanize(text: string, between = ''): string {
  const written = [...text.normalize('NFC')].map(split)
  return sounds(text, { tensing: false })
    .map((sign, index, signs) => {
      if (typeof sign === 'string') return sign
      const before = signs[index - 1]
      const follows = typeof before === 'object'
      // A word begins with "l" only where the ㄹ before it makes it so: 일 년 is il lyeon, but 서울 라면 is seoul ramyeon.
      const isDoubled = follows ? before.final === 'ㄹ' : (written[index] as Syllable).initial !== 'ㄹ'
      const initial = isDoubled && sign.initial === 'ㄹ' ? 'l' : ROMAN_INITIAL[sign.initial]
      return (follows ? between : '') + initial + ROMAN_VOWEL[sign.vowel] + (ROMAN_FINAL[sign.final] ?? '')
    })
    .join('')
}
