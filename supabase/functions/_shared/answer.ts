import { isKorean, lettersOf } from './korean.ts'
import { inLanguage } from './languages.ts'
import type { Reply, Scene } from './sceneChat.ts'
import { isSmallWord } from './smallWords.ts'
import { type Stance, stanceOf } from './stance.ts'

/**
 * Which of a scene's written replies answers the learner. Words find it, but what they were written for must not be
 * denied by one side only: a "no" that is taken for a "yes" is worse than the general answer.
 */

const KOREAN = 'ko'

/** A keyword with a hyphen before it counts at the end of a word only: -요 is in 해요, but not in 요리해 or 필요 없어. */
export const isHeardIn = (text: string, keyword: string) =>
  keyword.startsWith('-')
    ? new RegExp(`(?<![필중])${keyword.slice(1)}(?!\\p{L})`, 'u').test(text)
    : text.toLowerCase().includes(keyword.toLowerCase())

const firstHeardIn = (scene: Scene, text: string) =>
  scene.replies.find(({ keywords }) => keywords.some((word) => isHeardIn(text, word)))

/** A reply with a denial and another word among its keywords (라면, 안 먹) means that word either way. */
function meansBoth({ keywords }: Reply): boolean {
  const signs = keywords.map((word) => stanceOf(word, KOREAN))
  return signs.some((sign) => sign.isNegated) && signs.some((sign) => !sign.isNegated && !sign.isBare)
}

function agrees(said: Stance, meant: Stance, reply: Reply): boolean {
  if (said.isUnclear || meant.isUnclear) return said.isUnclear && meant.isUnclear
  if (said.isBare) return said.answer === meant.answer
  if (said.isNegated) return meant.isNegated || meant.answer === 'no'
  if (meant.isNegated) return said.isFragment || meansBoth(reply)
  return said.answer === null || said.answer === (meant.answer ?? 'yes')
}

/**
 * 커피 말고 우유: what stands before 말고 is refused, what follows is wanted, unless it is just something else.
 * 커피보다 우유: and what stands before 보다 is liked less.
 */
const wantedOf = (text: string) =>
  text
    .replace(/^.*(?<!정)말고(?!\s*(?:다른|딴|요?\P{L}*$))\s*/u, '')
    .replace(/(\S*[^\s이가은는] )?\S+보다(?= )/gu, '')

function replyToKorean(scene: Scene, whole: string): Reply | undefined {
  const text = wantedOf(whole)
  const said = stanceOf(text, KOREAN)
  const isPlain = !said.isUnclear && !said.isNegated
  return scene.replies.find((reply) => {
    const suggestion = scene.suggestions.find((line) => firstHeardIn(scene, line.text) === reply)
    const meant = stanceOf(suggestion?.text ?? '', KOREAN)
    return reply.keywords.some((word) => {
      const sign = stanceOf(word, KOREAN)
      // 네 and 아니 count as an answer, not as letters: 좋네요 says no yes.
      if (sign.isBare)
        return said.answer === sign.answer && (agrees(said, meant, reply) || (isPlain && !meant.isNegated))
      if (!isHeardIn(text, word)) return false
      return sign.isNegated ? !said.isUnclear : agrees(said, meant, reply)
    })
  })
}

const WORD = /\p{sc=Han}|[\p{L}\p{M}']{2,}/gu
/** Of a word without Chinese signs the beginning is enough: its end changes. */
const JAPANESE_WORD = /\p{sc=Han}+|\p{sc=Hira}{3}|[\p{sc=Kana}ー]{2,}/gu

/**
 * The words that tell a sentence from others; what says yes or no is compared by itself. Japanese and Chinese have no
 * gaps between words: a Chinese sign is a word, and so is what a Japanese text writes in one script.
 */
function wordsOf(text: string, locale: string): Set<string> {
  const isJapanese = locale.startsWith('ja')
  const found =
    text
      .toLowerCase()
      .replaceAll('’', "'")
      .match(isJapanese ? JAPANESE_WORD : WORD) ?? []
  return new Set(
    found.filter((word) => {
      if (isSmallWord(word, locale)) return false
      const { isBare, isNegated } = stanceOf(word, locale)
      return !isBare && !isNegated
    }),
  )
}

/** How a question for the reason begins in the learners' languages. */
const WHY = /^\P{L}*(why|なぜ|どうして|なんで|何で|por qu[eé]|為什麼|為何|warum|wieso|weshalb|pourquoi)/iu

/** In the learner's own language: the suggestions that are spoken of, by the words that only one of them has. */
function spokenOf(scene: Scene, text: string, locale: string) {
  const words = wordsOf(text, locale)
  const meanings = scene.suggestions.map((line) => inLanguage(line.translation, locale))
  const own = meanings.map((meaning) => wordsOf(meaning, locale))
  return scene.suggestions
    .map((line, place) => ({
      reply: firstHeardIn(scene, line.text),
      meant: stanceOf(meanings[place]!, locale),
      score: [...own[place]!].filter(
        (word) => words.has(word) && own.every((others) => others === own[place] || !others.has(word)),
      ).length,
    }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
}

/** The reply to the suggestion that is meant. */
function replyToMeaning(scene: Scene, text: string, locale: string): Reply | undefined {
  const said = stanceOf(text, locale)
  const reason = WHY.test(text) && !said.isNegated && !said.isUnclear && replyToKorean(scene, '왜요?')
  if (reason) return reason
  const found = spokenOf(scene, text, locale).find(({ reply, meant }) => reply && agrees(said, meant, reply))
  if (found) return found.reply
  const isPlain = said.answer !== null && !said.isNegated && !said.isUnclear
  return isPlain ? replyToKorean(scene, said.answer === 'yes' ? '네' : '아니요') : undefined
}

/** The suggestion that the learner has sent as it stands, in Korean or in their own language. */
export function suggestionSent(scene: Scene, text: string, locale: string) {
  const letters = lettersOf(text)
  return scene.suggestions.find((line) =>
    [line.text, inLanguage(line.translation, locale)].some((own) => lettersOf(own) === letters),
  )
}

/** None for whatever the scene wasn't written for. */
export function replyTo(scene: Scene, text: string, locale: string): Reply | undefined {
  const suggestion = suggestionSent(scene, text, locale)
  if (suggestion) return firstHeardIn(scene, suggestion.text)
  return isKorean(text) ? replyToKorean(scene, text) : replyToMeaning(scene, text, locale)
}

/** Where a chat goes on whose learner has refused a branch: to another one, or behind them all. */
export function sceneAfterRefusal(scenes: Scene[], scene: Scene, text: string, locale: string) {
  const branches = scene.replies.filter(({ nextSceneId }) => nextSceneId)
  const said = stanceOf(text, isKorean(text) ? KOREAN : locale)
  if (branches.length === 0 || said.isUnclear || !(said.isNegated || said.answer === 'no')) return undefined
  const refused = isKorean(text)
    ? branches.filter(({ keywords }) => keywords.some((word) => isHeardIn(text, word)))
    : spokenOf(scene, text, locale).map(({ reply }) => reply)
  const other = refused.length > 0 && branches.find((branch) => !refused.includes(branch))
  if (other) return other.nextSceneId
  return scenes.find(({ sceneId }) => sceneId === branches[0]!.nextSceneId)?.nextSceneId
}
