import { isKorean, lettersOf } from './korean.ts'
import { inLanguage, rowFor } from './languages.ts'
import { isObjection } from './objection.ts'
import type { Line, Reply, Scene } from './sceneChat.ts'
import { isSad, OPEN_QUESTION, partsOf, QUESTION, small } from './sentences.ts'
import { type Stance, stanceOf } from './stance.ts'

/**
 * Which of a scene's written replies answers the learner. Keywords find it, in Korean and in the learners' languages,
 * but what it was written for must not be denied by one side only: a "no" that is taken for a "yes" is worse than the
 * general answer.
 */

const KOREAN = 'ko'

/**
 * With a hyphen before it, a keyword counts at the end of a word only: -요 is in 해요, but not in 요리해 or 필요 없어.
 * In Latin letters the beginning of a word is enough, unless it is short: "rain" is in "raining", "tea" not in "team".
 */
export function isHeardIn(text: string, keyword: string): boolean {
  const said = small(text)
  const word = keyword.toLowerCase().replace(/\?$/, '')
  if (word.startsWith('-')) return new RegExp(`(?<![필중])${word.slice(1)}(?!\\p{L})`, 'u').test(said)
  if (!/^\p{sc=Latin}/u.test(word)) return said.includes(word)
  return new RegExp(`(?<!\\p{L})${word}${word.length < 4 ? '(?!\\p{L})' : ''}`, 'u').test(said)
}

/** The reply whose keywords a text names first. */
export const firstHeardIn = (scene: Pick<Scene, 'replies'>, text: string) =>
  scene.replies.find(({ keywords }) => keywords.some((word) => word !== '?' && isHeardIn(text, word)))

/** With a Korean denial among its keywords (라면, 안 먹), a reply answers to the others either way. */
function meansBoth({ keywords }: Reply): boolean {
  const signs = keywords.filter(isKorean).map((word) => stanceOf(word, KOREAN))
  return signs.some((sign) => sign.isNegated) && signs.some((sign) => !sign.isNegated && !sign.isBare)
}

function agrees(said: Stance, meant: Stance, isForBoth: boolean): boolean {
  if (said.isUnclear || meant.isUnclear) return said.isUnclear && meant.isUnclear
  if (said.isBare) return said.answer === meant.answer
  if (said.isNegated) return meant.isNegated || meant.answer === 'no'
  if (meant.isNegated) return said.isFragment || isForBoth
  return said.answer === null || said.answer === (meant.answer ?? 'yes')
}

/** A "no" may be said in any words: "Not a wink." */
function says(answer: Stance['answer'], said: Stance): boolean {
  if (said.answer || answer === 'yes') return said.answer === answer
  return said.isNegated && !said.isUnclear
}

/**
 * 커피 말고 우유: what stands before 말고 is refused, what follows is wanted, unless it is just something else.
 * 커피보다 우유: and what stands before 보다 is liked less.
 */
const wantedOf = (text: string) =>
  text
    .replace(/^.*((?<!정)말고(?!는)|(?<!가 )대신에?)(?!\s*(?:다른|딴|요?\P{L}*$))\s*/u, '')
    .replace(/(.*[것거]|(\S*[^\s이가은는] )?\S+)보다는?(?= )/gu, '')
    .replace(/[^\s、。]*[^\s何]より[はも]?(?=\p{L})/u, '')

const PROPOSAL = /([까래]요?|[은는]요)\?|어[때떠]|어떨|는데요?\?/

/** 괜찮아요? asks, 바다요? only wonders. In Japanese and Chinese, each sentence looks like a single word. */
const WHOLE = /([아어여해파빠려워예]|이에|(?<!안녕하)세)요\?|[かのたるい嗎呢][?？]/

/** A question back, and not the name of a thing with a question mark, nor a proposal. */
function asksBack(text: string, language: string, { isFragment }: Stance): boolean {
  if (language !== KOREAN) return QUESTION.test(text) && OPEN_QUESTION.test(text)
  return (
    (!isFragment || WHOLE.test(text)) &&
    !PROPOSAL.test(text) &&
    (QUESTION.test(text) || OPEN_QUESTION.test(text))
  )
}

/** Where the learner is to choose, what is said against a choice refuses it. */
function refuses(scene: Scene, text: string, language: string): boolean {
  const things = scene.suggestions
    .flatMap((line) => firstHeardIn(scene, line.text)?.keywords ?? [])
    .filter((word) => !/^-|\?$/.test(word))
  return scene.interaction !== undefined && isObjection(text, language, things)
}

/** A denial that refuses what has been named before, and isn't just a reason: "The sea! Haven't been for ages." */
const REFUSAL: Record<string, RegExp> = {
  ko: /^(?!.*([았었했갔왔봤]|(?<!저)[은는] ))/,
  en: /can't\W*$|want|like|thanks/i,
  ja: /嫌|結構/,
  es: /quiero|gracias/i,
  zh: /不/,
  de: /will|mag|danke/i,
  fr: /veux|aime|merci/i,
}

function takesBack(part: string, language: string, isLater: boolean): boolean {
  const { answer, isNegated, isUnclear } = stanceOf(part, language)
  return (
    answer === 'no' ||
    (isUnclear && !QUESTION.test(part)) ||
    (isLater && isNegated && rowFor(REFUSAL, language).test(part))
  )
}

/** None for whatever the scene wasn't written for. */
export function replyTo(scene: Scene, whole: string, locale: string): Reply | undefined {
  const sent = suggestionSent(scene, whole, locale)
  if (sent) return firstHeardIn(scene, sent.text)

  const language = isKorean(whole) ? KOREAN : locale
  const parts = partsOf(whole)
  if (parts.length === 1) return replyToPart(scene, whole, language)
  // 바다는 추워요. 노래방이 좋아요: the second sentence chooses.
  const others = parts.filter((part) => !refuses(scene, part, language))
  if (others.length > 0 && others.length < parts.length) return replyTo(scene, others.join(' '), locale)
  // Beside thanks or a greeting, what saddens or is asked matters more. Only a choice comes first.
  const sad = scene.interaction || scene.isAboutOthers ? undefined : parts.find(isSad)
  if (sad) return replyToPart(scene, sad, language)
  if (parts.some((part, index) => takesBack(part, language, index > 0)))
    return replyToPart(scene, whole, language)
  const last = parts.at(-1)!
  const first = !scene.interaction && asks(last, language) ? last : whole
  return [first, whole, ...parts].map((part) => replyToPart(scene, part, language)).find(Boolean)
}

/** Asks the character, and doesn't just wonder: "Really?" or "Okay?" But 괜찮아요? is a whole sentence. */
function asks(text: string, language: string): boolean {
  const said = stanceOf(text, language)
  if (said.isBare) return false
  return asksBack(text, language, said) || (QUESTION.test(text) && (!said.isFragment || WHOLE.test(text)))
}

function replyToPart(scene: Scene, whole: string, language: string): Reply | undefined {
  const text = wantedOf(whole)
  const stance = stanceOf(text, language)
  const said = refuses(scene, text, language) ? { ...stance, isNegated: true } : stance
  const isQuestion = QUESTION.test(text) || OPEN_QUESTION.test(text)
  const kind = OPEN_QUESTION.test(text) ? OPEN_QUESTION : QUESTION
  const isBack = asksBack(text, language, said)
  const suggested = scene.suggestions.map((line) => firstHeardIn(scene, line.text))

  return scene.replies.find((reply) => {
    const suggestion = scene.suggestions[suggested.indexOf(reply)]
    // To a question back, a suggestion that tells something is no answer.
    const isOther = isBack && suggestion !== undefined && !kind.test(suggestion.text)
    // The learner denies what the reply was written for, or neither does.
    const isMeant = suggestion
      ? agrees(said, stanceOf(meaningOf(suggestion, language), language), meansBoth(reply))
      : // Without a suggestion it is about a subject, which may be asked about, too: "Isn't it fast?"
        isQuestion || !said.isNegated
    return reply.keywords.some((word) => {
      if (word === '?') return scene.interaction ? isBack : asks(text, language)
      // 네 and 아니 count as an answer in any language, not as letters: 좋네요 says no yes.
      const { isBare, answer } = stanceOf(word, KOREAN)
      if (isBare) return says(answer, said) && (isMeant || !suggestion || !(said.isNegated || said.isUnclear))
      if (isOther || !isHeardIn(text, word)) return false
      if (word.endsWith('?')) return isQuestion
      if (isMeant || OPEN_QUESTION.test(word)) return true
      const sign = stanceOf(word, language)
      return sign.isUnclear || (sign.isNegated && !said.isUnclear)
    })
  })
}

const meaningOf = (line: Line, language: string) =>
  language === KOREAN ? line.text : inLanguage(line.translation, language)

/** The suggestion that the learner has sent as it stands, in Korean or in their own language. */
export function suggestionSent(scene: Scene, text: string, locale: string) {
  const letters = lettersOf(text)
  return scene.suggestions.find((line) =>
    [line.text, inLanguage(line.translation, locale)].some((own) => lettersOf(own) === letters),
  )
}
