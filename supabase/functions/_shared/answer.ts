import { isKorean, lettersOf } from './korean.ts'
import { inLanguage } from './languages.ts'
import { OPEN_QUESTION } from './question.ts'
import { read, type Said } from './said.ts'
import type { Reply, Scene } from './sceneChat.ts'
import { bare, inBare, isSad, partsOf, small } from './sentences.ts'
import { stanceOf } from './stance.ts'

const KOREAN = 'ko'

/**
 * Which of a scene's written replies answers the learner: the first with a keyword in the message, if the learner means
 * it like the suggestion that the reply was written for. None for whatever the scene wasn't written for: a "no" that is
 * taken for a "yes" is worse than the general answer.
 */
export function replyTo(scene: Scene, message: string, locale: string): Reply | undefined {
  const sent = suggestionSent(scene, message, locale)
  if (sent) return firstHeardIn(scene, sent.text)

  const language = isKorean(message) ? KOREAN : locale
  const suggested = scene.suggestions.map((line) => ({
    ...read(language === KOREAN ? line.text : inLanguage(line.translation, language), language),
    keywords: firstHeardIn(scene, line.text)?.keywords ?? [],
  }))
  const choices = scene.interaction ? suggested.flatMap(({ keywords }) => keywords.filter(isThing)) : []
  for (const said of inOrder(scene, message, (text) => read(text, language, choices))) {
    const found = scene.replies.find(({ keywords }) => {
      const meant = suggested.find((suggestion) => suggestion.keywords === keywords)
      return keywords.some((keyword) => finds(keyword, said, meant))
    })
    if (found) return found
  }
  return undefined
}

/** What a suggestion says, read like a message, and the keywords of its reply. */
type Suggested = Said & { keywords: string[] }

const isThing = (keyword: string) => !/^-|\?$/.test(keyword)

/** What is answered in a message: the first of these that finds a reply. */
function inOrder(scene: Scene, message: string, hear: (text: string) => Said): Said[] {
  const parts = partsOf(message).map(hear)
  // 바다는 추워요. 노래방이 좋아요: the second sentence chooses.
  const others = parts.filter((part) => !part.isObjection)
  if (others.length > 0 && others.length < parts.length)
    return inOrder(scene, others.map(({ text }) => text).join(' '), hear)
  // Beside thanks or a greeting, what saddens or is asked matters more. Only a choice comes first.
  const sad = scene.interaction || scene.isAboutOthers ? undefined : parts.find(({ text }) => isSad(text))
  if (sad) return [sad]
  const whole = hear(message)
  if (parts.some(takesBack)) return [whole]
  const last = parts.at(-1)!
  return !scene.interaction && asks(last) ? [last, whole, ...parts] : [whole, ...parts]
}

/** "The sea? No, thanks." Alone, the first sentence would choose the sea. */
const takesBack = ({ answer, isUnclear, question, isRefusal }: Said, index: number) =>
  answer === 'no' || (isUnclear && question === null) || (isRefusal && index > 0)

const asks = ({ question }: Said) => question === 'asks' || question === 'proposes'

/** Whether a keyword finds its reply, by the first rule that knows it. */
function finds(keyword: string, said: Said, meant: Suggested | undefined): boolean {
  if (keyword === '?') return asks(said)
  // 네 and 아니 count as an answer in any language, not as letters: 좋네요 says no yes, and nor does "Yes, I can't."
  const { isBare, answer } = stanceOf(keyword, KOREAN)
  if (isBare)
    return answerOf(said) === answer && (!meant || !(said.isNegated || said.isUnclear) || agrees(said, meant))
  if (!isHeardIn(said.text, keyword)) return false
  // To a question back, a suggestion that tells something is no answer.
  if (said.question === 'asks' && meant && !asks(meant)) return false
  if (keyword.endsWith('?')) return said.question !== null
  return agrees(said, meant) || speaksForItself(keyword, said)
}

/** A "no" may be said in any words: "Not a wink." */
const answerOf = ({ answer, isNegated, isUnclear }: Said) => answer ?? (isNegated && !isUnclear ? 'no' : null)

/** The learner denies what the reply was written for, or neither does. */
function agrees(said: Said, meant: Suggested | undefined): boolean {
  // Without a suggestion, a reply is about a subject, which may be asked about, too: "Isn't it fast?"
  if (!meant) return said.question !== null || !said.isNegated
  if (said.isUnclear || meant.isUnclear) return said.isUnclear && meant.isUnclear
  if (said.isNegated) return meant.isNegated || meant.answer === 'no'
  if (meant.isNegated) return said.isFragment || meansBoth(meant)
  return said.answer === null || said.answer === (meant.answer ?? 'yes')
}

/** With a Korean denial among its keywords (라면, 안 먹), a reply answers to the others either way. */
function meansBoth({ keywords }: Suggested): boolean {
  const signs = keywords.filter(isKorean).map((word) => stanceOf(word, KOREAN))
  return signs.some((sign) => sign.isNegated) && signs.some((sign) => !sign.isNegated && !sign.isBare)
}

/** A Japanese keyword may end within its denial: わからな is in わからない and in わからなかった. */
const inFull = (keyword: string, text: string) =>
  /(な|ませ)$/.test(keyword)
    ? (new RegExp(`${keyword}(い|くて|かった|ん)`).exec(text)?.[0] ?? keyword)
    : keyword

/** Whoever names 왜 or 안 좋아 asks or denies, too, whatever was suggested. */
function speaksForItself(keyword: string, said: Said): boolean {
  const own = stanceOf(inFull(keyword, said.text), said.language)
  return OPEN_QUESTION.test(keyword) || own.isUnclear || (own.isNegated && !said.isUnclear)
}

/**
 * With a hyphen before it, a keyword counts at the end of a word only: -요 is in 해요, but not in 요리해 or 필요 없어.
 * In Latin letters the beginning of a word is enough, unless it is short: "rain" is in "raining", "tea" not in "team".
 */
export function isHeardIn(text: string, keyword: string): boolean {
  const said = small(text)
  const word = keyword.toLowerCase().replace(/\?$/, '')
  if (word.startsWith('-')) return new RegExp(`(?<![필중])${word.slice(1)}(?!\\p{L})`, 'u').test(said)
  if (!/^\p{sc=Latin}/u.test(word)) return said.includes(word)
  // Without its accent, a short one may be another word: té, te.
  if (word.length < 4) return new RegExp(`(?<!\\p{sc=Latin})${word}(?!\\p{sc=Latin})`, 'u').test(said)
  return inBare(`(?<!\\p{sc=Latin})${word}`).test(bare(text))
}

/** The reply whose keywords a text names first. */
export const firstHeardIn = (scene: Pick<Scene, 'replies'>, text: string) =>
  scene.replies.find(({ keywords }) => keywords.some((word) => word !== '?' && isHeardIn(text, word)))

/** The suggestion that the learner has sent as it stands, in Korean or in their own language. */
export function suggestionSent(scene: Scene, text: string, locale: string) {
  const letters = lettersOf(text)
  return scene.suggestions.find((line) =>
    [line.text, inLanguage(line.translation, locale)].some((own) => lettersOf(own) === letters),
  )
}
