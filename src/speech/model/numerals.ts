const DIGITS = /\d+(?:,\d{3})*/g
const SINO = ['', '일', '이', '삼', '사', '오', '육', '칠', '팔', '구']
const SINO_PLACES = ['', '십', '백', '천']
const SINO_GROUPS = ['', '만', '억', '조']
const NATIVE_ONES = [
  [''],
  ['한', '하나', '첫'],
  ['두', '둘'],
  ['세', '셋'],
  ['네', '넷'],
  ...[['다섯'], ['여섯'], ['일곱'], ['여덟'], ['아홉']],
]
const NATIVE_TENS = ['', '열', '스물', '서른', '마흔', '쉰', '예순', '일흔', '여든', '아흔']
const LONGEST = 16
/** Zero by itself, and the two months whose numbers lose a letter. */
const IRREGULAR: Record<string, string> = { '0': '영', '6월': '유', '10월': '시' }
const CLOCK_TIME = /\b(\d{1,2}):(\d\d)(?:\s*분)?/g
/** "1만 원" is said without the one. */
const SILENT_ONE = /(?<!\d)1(?=([천만]))/g

/** Four digits at most. A leading "one" is silent before ten, hundred and thousand. */
const readGroup = (digits: string) =>
  [...digits]
    .map((digit, index) => {
      const place = digits.length - 1 - index
      if (digit === '0') return ''
      return (digit === '1' && place > 0 ? '' : SINO[Number(digit)]!) + SINO_PLACES[place]
    })
    .join('')

function readSino(digits: string): string {
  const number = digits.replace(/^0+/, '')
  let reading = ''
  for (let end = number.length, group = 0; end > 0; end -= 4, group += 1) {
    const part = readGroup(number.slice(Math.max(0, end - 4), end))
    if (part) reading = (part === '일' && group === 1 ? '' : part) + SINO_GROUPS[group] + reading
  }
  return reading
}

function readNative(digits: string): string[] {
  const number = Number(digits)
  if (number < 1 || number % 100 === 0) return []
  // From a hundred on only the last two digits are counted in native words.
  if (number > 99)
    return readNative(digits.slice(-2)).map((rest) => readSino(`${digits.slice(0, -2)}00`) + rest)
  if (number === 20) return ['스무', '스물']
  return NATIVE_ONES[number % 10]!.map((one) => NATIVE_TENS[Math.floor(number / 10)] + one)
}

const NATIVE_VALUES = new Map(
  Array.from({ length: 99 }, (_, index) => `${index + 1}`).flatMap((digits) =>
    readNative(digits).map((word) => [word, digits] as const),
  ),
)

/** Which number a word is, or begins with in digits: 한, 하나 and 1번 are the same one. */
export const numberOf = (word: string): string | undefined =>
  NATIVE_VALUES.get(word) ?? /^\d+|^[일이삼사오육칠팔구십백천만]+$/.exec(word)?.[0]

/** As telephone and room numbers are read. */
const readOneByOne = (digits: string) => [...digits].map((digit) => SINO[Number(digit)] || '공').join('')

/** `next` is the letter that follows: it can change the reading. */
const getReadings = (digits: string, next: string) =>
  [
    IRREGULAR[digits + next] ?? IRREGULAR[digits] ?? '',
    ...readNative(digits),
    readSino(digits),
    readOneByOne(digits),
  ].filter(Boolean)

const getNext = (text: string, end: number) => text.slice(end).trimStart().charAt(0)

/** Where the sentence itself has digits, as captions do, a number heard in words is written so too. */
function writeNumeralsLike(referenceText: string, transcript: string): string {
  let written = transcript
  for (const { 0: number, index } of referenceText.matchAll(DIGITS)) {
    const next = getNext(referenceText, index + number.length)
    if (written.includes(number) || !/[가-힣]/.test(next) || number.length > LONGEST) continue
    const readings = getReadings(number.replaceAll(',', ''), next).map((reading) => [...reading].join('\\s*'))
    written = written.replace(new RegExp(`(?<=^|\\s)(?:${readings.join('|')})\\s*(?=${next})`), number)
  }
  return written
}

/**
 * Recognisers write numbers in digits. Each becomes the reading that the sentence has, with the spaces that
 * stand there; a number that the sentence doesn't have stays as it is.
 */
export function readNumeralsLike(referenceText: string, heard: string): string {
  const transcript = writeNumeralsLike(referenceText, heard)
  if (!/\d/.test(transcript)) return transcript
  const letters = [...referenceText.matchAll(/[^\s.,?!:;…~-]/g)]
  const compact = letters.map(([letter]) => letter).join('')
  const startsWord = (place: number) => place === 0 || letters[place]!.index > letters[place - 1]!.index + 1
  const findAtWordStart = (reading: string) =>
    letters.findIndex((_, place) => startsWord(place) && compact.startsWith(reading, place))

  const spelled = transcript
    .replace(CLOCK_TIME, (_, hour: string, minutes: string) => {
      if (minutes === '00') return `${hour}시`
      return minutes === '30' && compact.includes('시반') ? `${hour}시 반` : `${hour}시 ${Number(minutes)}분`
    })
    .replace(SILENT_ONE, (one, unit: string) => (RegExp(`[1일]${unit}`).test(compact) ? one : ''))
  return spelled.replace(DIGITS, (written, at: number) => {
    const digits = written.replaceAll(',', '')
    if (digits.length > LONGEST) return written
    // "이" is two, and a part of many words: what follows the number decides which one is meant.
    const next = getNext(spelled, at + written.length)
    const readings = getReadings(digits, next)
    const places = [
      ...readings.map((reading) => ({ reading, place: next ? compact.indexOf(reading + next) : -1 })),
      ...readings.map((reading) => ({ reading, place: findAtWordStart(reading) })),
    ]
    const found = places.find(({ place }) => place >= 0)
    if (!found) return written
    const start = letters[found.place]!.index
    const end = letters[found.place + found.reading.length - 1]!.index + 1
    const spaceBefore = /\s/.test(referenceText.charAt(start - 1)) ? ' ' : ''
    const spaceAfter = /\s/.test(referenceText.charAt(end)) ? ' ' : ''
    return spaceBefore + referenceText.slice(start, end) + spaceAfter
  })
}
