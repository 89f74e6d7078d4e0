import type { LessonItem } from '@/core/records/lesson'

/** Cards that report "completed" once everything is matched, typed or traced. */
const COMPLETED = 'completed'

/** Ordered words may arrive joined by blanks or by the unit separator, which keeps words with blanks apart. */
const joinWords = (words: string[]): string =>
  words
    .map((word) => word.trim())
    .join(' ')
    .trim()

export function getExpectedAnswer(item: LessonItem): string {
  switch (item.screenType) {
    case 'Sentence_ordering':
      return (item.correctAnswers ?? item.tokens).join(' ').trim()
    case 'Character_ordering':
      return item.correctAnswer.join('')
    case 'Word_matching':
    case 'Hangul_tracing':
      return COMPLETED
    default:
      return item.answer ?? ''
  }
}

const PARTICLE = /[가-힣](에|에서|을|를|이|가|은|는|도|부터|까지|보다|한테)$/
const ADVERBS = ['같이', '자주', '아직', '천천히', '빨리']

/** What may change places before the end of a Korean sentence: 같이 시장에 가요 is also 시장에 같이 가요. */
function movableParts(words: string[]): string[] {
  const parts: string[] = []
  let open: string[] = []
  for (const word of words) {
    open.push(word)
    if (!PARTICLE.test(word) && !ADVERBS.includes(word)) continue
    parts.push(open.join(' '))
    open = []
  }
  return [...parts, open.join(' ')]
}

/** Right as well when only such parts have changed places. Clauses (보고, 돌려주러, 더우니까) stay where they are. */
export function isSameSentence(said: string, right: string): boolean {
  if (said === right) return true
  const [own, other] = [said, right].map((text) => movableParts(text.split(' '))) as [string[], string[]]
  const isSimple = !/[,.]|((?<!다)고|러|니까|면) /.test(right)
  return isSimple && own.at(-1) === other.at(-1) && own.toSorted().join('/') === other.toSorted().join('/')
}

export const isAnswerCorrect = (item: LessonItem, answer: string): boolean =>
  item.screenType === 'Sentence_ordering'
    ? isSameSentence(joinWords(answer.split('\u001f')), getExpectedAnswer(item))
    : answer === getExpectedAnswer(item)
