import { type Stance, stanceOf } from './stance.ts'

/** Also with laughter behind it. */
export const QUESTION = /[?？嗎](\P{L}|[ㅋㅎㅠㅜㄷ笑])*$/u

/** What an open question asks for. Korean, Japanese and Chinese words stand in a sentence without blanks. */
const ASKED = [
  // Korean: 뭐든 and 누구나 ask nothing.
  '무슨|어떤|뭐(?!든| 좀)|뭘|누구(?!나|든)|누가(?! 좀)|언제(?!든|나 )|왜|어디(?!든)|얼마|며칠|몇',
  // Japanese
  '(何|誰|いつ|どこ)(?!でも|か)|なぜ|どうして|なんで|どの|どんな',
  // Chinese
  '(什麼|哪裡?)(?!都)',
]
const ASKED_WORDS = [
  // English: "What about …?" and "Why not?" propose.
  '(what|which|who|whose|when|where|how|why(?! not))(?! about)',
  // Spanish
  'qué|cuál|quién|cuándo|dónde|cómo|cuánto',
  // German
  'was|wer|wann|wo|wie(?! wär)|welche[rs]?|wieso(?! nicht)|warum(?! nicht)',
  // French
  'quoi|quels?|quelles?|qui|quand|où|comment|combien|pourquoi(?! pas)',
]
export const OPEN_QUESTION = new RegExp(
  `${ASKED.join('|')}|(?<!\\p{L})(${ASKED_WORDS.join('|')})(?!\\p{L})`,
  'iu',
)

const PROPOSAL = /([까래]요?|[은는]요)\?|어[때떠]|어떨|는데요?\?/

/** 괜찮아요? asks, 바다요? only wonders. In Japanese and Chinese, each sentence looks like a single word. */
const WHOLE = /([아어여해파빠려워예]|이에|(?<!안녕하)세)요\?|[かのたるい嗎呢][?？]/

/** A question back, and not the name of a thing with a question mark, nor a proposal. */
export function asksBack(text: string, language: string, { isFragment }: Stance): boolean {
  if (language !== 'ko') return QUESTION.test(text) && OPEN_QUESTION.test(text)
  return (
    (!isFragment || WHOLE.test(text)) &&
    !PROPOSAL.test(text) &&
    (QUESTION.test(text) || OPEN_QUESTION.test(text))
  )
}

/** Asks the character, and doesn't just wonder: "Really?" or "Okay?" But 괜찮아요? is a whole sentence. */
export function asks(text: string, language: string): boolean {
  const said = stanceOf(text, language)
  if (said.isBare) return false
  return asksBack(text, language, said) || (QUESTION.test(text) && (!said.isFragment || WHOLE.test(text)))
}
