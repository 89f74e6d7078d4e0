import { isObjection, isRefusal, wantedOf } from './objection.ts'
import { type Question, questionIn } from './question.ts'
import { type Stance, stanceOf } from './stance.ts'

/** All that a message, or one of its sentences, says. */
export type Said = Stance & {
  /** Without what is only named to refuse it: 커피 말고 우유. */
  text: string
  language: string
  question: Question | null
  /** It speaks against one of the choices, and so denies it. */
  isObjection: boolean
  /** Behind another sentence, it refuses what was named there. */
  isRefusal: boolean
}

/** The choices are the words for what a learner may choose; who proposes one of them asks nothing. */
export function read(whole: string, language: string, choices: string[] = []): Said {
  const text = wantedOf(whole)
  const stance = stanceOf(text, language)
  const question = questionIn(text, language, stance)
  const isAgainst = isObjection(text, language, choices)
  return {
    ...stance,
    text,
    language,
    question: question === 'proposes' && choices.length > 0 ? 'wonders' : question,
    isObjection: isAgainst,
    isRefusal: isRefusal(whole, language) && stanceOf(whole, language).isNegated,
    isNegated: stance.isNegated || isAgainst,
  }
}
