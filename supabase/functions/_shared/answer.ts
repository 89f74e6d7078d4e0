import { isKorean, lettersOf } from './korean.ts'
import { inLanguage } from './languages.ts'
import { isObjection, isRefusal, wantedOf } from './objection.ts'
import { asks, asksBack, OPEN_QUESTION, QUESTION } from './question.ts'
import type { Line, Reply, Scene } from './sceneChat.ts'
import { isSad, partsOf, small } from './sentences.ts'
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

/** Where the learner is to choose, what is said against a choice refuses it. */
function refuses(scene: Scene, text: string, language: string): boolean {
  const things = scene.suggestions
    .flatMap((line) => firstHeardIn(scene, line.text)?.keywords ?? [])
    .filter((word) => !/^-|\?$/.test(word))
  return scene.interaction !== undefined && isObjection(text, language, things)
}

function takesBack(part: string, language: string, isLater: boolean): boolean {
  const { answer, isNegated, isUnclear } = stanceOf(part, language)
  return (
    answer === 'no' ||
    (isUnclear && !QUESTION.test(part)) ||
    (isLater && isNegated && isRefusal(part, language))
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
