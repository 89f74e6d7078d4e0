import { standardizePronunciation } from 'es-hangul'

/** Words that the rules below get wrong, spelled as they sound. */
export const EXCEPTIONS = {
  생일이: '생이리',
  생일: '생일',
  월요일이: '워료이리',
  월요일: '워료일',
  물고기: '물꼬기',
  비빔밥: '비빔빱',
  눈사람: '눈싸람',
  보낼게요: '보낼께요',
  기다릴게요: '기다릴께요',
  여권: '여꿘',
  빵집: '빵찝',
  태권도: '태꿘도',
  십육: '심뉵',
  거예요: '꺼예요',
  있잖아: '이짜나',
}
/** What changes where two words meet. */
const JOINTS = [
  [/못 (?=[나-닣마-밓])/g, '몬 '],
  [/할 수(?= )/g, '할 쑤'],
  [/K팝/g, '케이팝'],
]

const CODAS_THAT_TENSE = new Set([1, 2, 3, 7, 9, 17, 18, 19, 20, 22, 23, 24, 25, 26]) // stops at the end of a syllable
const TENSE = { 0: 1, 3: 4, 7: 8, 9: 10, 12: 13 } // ㄱ ㄷ ㅂ ㅅ ㅈ and what they become after a stop

function tenseAfterStops(word) {
  let stop = false
  return [...word]
    .map((syllable) => {
      const code = syllable.charCodeAt(0) - 0xac00
      const initial = Math.floor(code / 588)
      const tensed = stop && initial in TENSE ? code + (TENSE[initial] - initial) * 588 : code
      stop = CODAS_THAT_TENSE.has(code % 28)
      return String.fromCharCode(tensed + 0xac00)
    })
    .join('')
}

/** Korean respelled as it is spoken, for a voice that reads letter by letter: 학교 → 학꾜, 감사합니다 → 감사함니다. */
export function asSpoken(text) {
  const joined = JOINTS.reduce(
    (line, [pattern, sound]) => line.replace(pattern, sound),
    text.replaceAll('~', ''),
  )
  return joined.replace(/[가-힣]+/g, (word) => {
    const known = Object.keys(EXCEPTIONS).find((exception) => word.startsWith(exception))
    if (!known) return tenseAfterStops(standardizePronunciation(word, { hardConversion: false }))
    const rest = word.slice(known.length)
    return (
      EXCEPTIONS[known] +
      (rest ? tenseAfterStops(standardizePronunciation(rest, { hardConversion: false })) : '')
    )
  })
}

const INITIALS = 'g kk n d tt r m b pp s ss - j jj ch k t p h'
  .split(' ')
  .map((letters) => letters.replace('-', ''))
const VOWELS = 'a ae ya yae eo e yeo ye o wa wae oe yo u wo we wi yu eu ui i'.split(' ')
const FINALS = '- k k k n n n t l k m l l l l l m p p t t ng t t k t p t'
  .split(' ')
  .map((letters) => letters.replace('-', ''))

/** Korean in Latin letters as it is spoken, with a hyphen between syllables: 있어요 → i-sseo-yo. */
export function romanize(text) {
  const words = text
    .replace(/[^가-힣 ]/g, '')
    .trim()
    .split(/ +/)
  const oneWord = (word) => {
    const spoken = word.startsWith('생일') ? word : standardizePronunciation(word, { hardConversion: false })
    let final = 0
    return [...spoken].map((syllable) => {
      const code = syllable.charCodeAt(0) - 0xac00
      const initial = Math.floor(code / 588)
      // ㄹ after ㄹ is an l.
      const start = initial === 5 && final === 8 ? 'l' : INITIALS[initial]
      final = code % 28
      return start + VOWELS[Math.floor((code % 588) / 28)] + FINALS[final]
    })
  }
  return words.map((word) => oneWord(word).join('-')).join(' ')
}
