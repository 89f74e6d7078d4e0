import type { Stance } from './stance.ts'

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

/**
 * What a sentence may ask. Who `wonders` just repeats a word: "Really?" 바다요? Who `proposes` may have chosen: "Is the sea
 * nice?" 바다는 어때요? Who `asks` wants to know something of the character.
 */
export type Question = 'wonders' | 'proposes' | 'asks'

export function questionIn(text: string, language: string, { isBare, isFragment }: Stance): Question | null {
  const isMarked = QUESTION.test(text)
  const isOpen = OPEN_QUESTION.test(text)
  if (!isMarked && !isOpen) return null
  const isWhole = !isBare && (!isFragment || WHOLE.test(text))
  // In other languages, only an open question surely proposes nothing.
  if (language === 'ko' ? isWhole && !PROPOSAL.test(text) : isMarked && isOpen) return 'asks'
  return isMarked && isWhole ? 'proposes' : 'wonders'
}
