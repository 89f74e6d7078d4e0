import { isKorean, lettersOf } from './korean.ts'
import { inLanguage } from './languages.ts'
import { isObjection } from './objection.ts'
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

/** Where the scene lets the learner choose, an objection refuses. */
function stanceIn({ interaction, replies }: Scene, text: string, language: string): Stance {
  const said = stanceOf(text, language)
  const isChoice = interaction?.type === 'choices' || interaction?.type === 'cloze'
  const things = replies.flatMap(({ keywords }) => keywords)
  return isChoice && isObjection(text, language, things) ? { ...said, isNegated: true } : said
}

const QUESTION = /[?？]\s*$/
const OPEN_QUESTION = /무슨|어떤|뭐(?!든)|뭘|누[구가]|언제(?!든)|왜|어디(?!든)|얼마|며칠/
/** Tell me: as good as a question. */
const TELL = '알려'
const PROPOSAL = /[까래]요?\?|어[때떠]|어떨/

/** A question back gets only an answer that was written for one of its kind, or for a request to tell. */
function isOtherQuestion(text: string, suggestion: string): boolean {
  if (PROPOSAL.test(text) || suggestion.includes(TELL)) return false
  const kind = OPEN_QUESTION.test(text) ? OPEN_QUESTION : QUESTION
  return kind.test(text) && !kind.test(suggestion)
}

function replyToKorean(scene: Scene, whole: string): Reply | undefined {
  const text = wantedOf(whole)
  const said = stanceIn(scene, text, KOREAN)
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
      if (!word.startsWith('-') && !said.isFragment && isOtherQuestion(text, suggestion?.text ?? ''))
        return false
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

/** A question that no yes or no answers, in the learners' languages. */
const ASKS =
  /(?<!\p{L})((what|which|who|whose|when|where)(?! about)|(qué|cuál|quién|cuándo|dónde)|(was|wer|wann|wo|welche[rs]?)|(quoi|quels?|quelles?|qui|quand|où))(?!\p{L})|何|誰|どの|どんな|いつ|どこ|什麼|哪/iu
const asksBack = (text: string) => QUESTION.test(text) && ASKS.test(text)

/** "Rain" is in "raining". */
const isSameWord = (one: string, other: string) =>
  one === other ||
  (Math.min(one.length, other.length) > 3 && (one.startsWith(other) || other.startsWith(one)))

/** In the learner's own language: the suggestions that are spoken of, by the words that only one of them has. */
function spokenOf(scene: Scene, text: string, locale: string) {
  const words = wordsOf(text, locale)
  const meanings = scene.suggestions.map((line) => inLanguage(line.translation, locale))
  // What an open question names belongs to every answer: "Whose name?"
  const asked = scene.openingMessages.filter((line) => OPEN_QUESTION.test(line.text))
  for (const line of asked)
    for (const word of wordsOf(inLanguage(line.translation, locale), locale)) words.delete(word)
  const own = meanings.map((meaning) => wordsOf(meaning, locale))
  return scene.suggestions
    .map((line, place) => ({
      reply: firstHeardIn(scene, line.text),
      meant: stanceOf(meanings[place]!, locale),
      asksBack: asksBack(meanings[place]!) || line.text.includes(TELL),
      score: [...own[place]!].filter(
        (word) =>
          [...words].some((said) => isSameWord(said, word)) &&
          own.every((others) => others === own[place] || !others.has(word)),
      ).length,
    }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
}

/** The reply to the suggestion that is meant. */
function replyToMeaning(scene: Scene, text: string, locale: string): Reply | undefined {
  const said = stanceIn(scene, text, locale)
  const reason = WHY.test(text) && !said.isNegated && !said.isUnclear && replyToKorean(scene, '왜요?')
  if (reason) return reason
  const found = spokenOf(scene, text, locale).find(
    // "You said 요" answers Korean alone.
    (one) =>
      one.reply &&
      !one.reply.keywords.includes('-요') &&
      (one.asksBack || !asksBack(text)) &&
      agrees(said, one.meant, one.reply),
  )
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
  const said = stanceIn(scene, text, isKorean(text) ? KOREAN : locale)
  if (branches.length === 0 || said.isUnclear || !(said.isNegated || said.answer === 'no')) return undefined
  const refused = isKorean(text)
    ? branches.filter(({ keywords }) => keywords.some((word) => isHeardIn(text, word)))
    : spokenOf(scene, text, locale).map(({ reply }) => reply)
  const other = refused.length > 0 && branches.find((branch) => !refused.includes(branch))
  if (other) return other.nextSceneId
  return scenes.find(({ sceneId }) => sceneId === branches[0]!.nextSceneId)?.nextSceneId
}
