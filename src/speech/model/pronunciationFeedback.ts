import { CORRECT_ANSWER_THRESHOLD, type WordFeedback, type WordFeedbackStatus } from '../types'
import {
  contradict,
  getIncorrectWordThreshold,
  getKoreanDistance,
  getScoredCharacterLength,
  isCharacterLevelReference,
  matchWordSequence,
  normalizeText,
  tokenizeKorean,
  tokenizeNormalizedCharacters,
  transcriptContainsWord,
  wordsMatch,
} from './transcriptMatching'

export const extractReferenceWords = tokenizeKorean

/** The entries of the sentence's own words, in order. */
export const getReferenceFeedbacks = <T extends { status: WordFeedbackStatus }>(feedbacks: T[]): T[] =>
  feedbacks.filter((feedback) => feedback.status !== 'extra')

export function buildCharacterLevelSubsequenceAlignment(
  referenceTokens: string[],
  transcript: string,
  unmatched: WordFeedbackStatus,
): WordFeedback[] {
  const heard = tokenizeNormalizedCharacters(transcript)
  let cursor = 0
  return referenceTokens.map((word, index) => {
    const found = heard.findIndex((character, at) => at >= cursor && wordsMatch(word, character))
    if (found < 0) return { word, status: unmatched, index }
    cursor = found + 1
    return { word, status: 'correct', index }
  })
}

/** The words of the sentence as far as they have been heard. */
export function getStreamingWordStatus(referenceText: string, transcript: string): WordFeedback[] {
  const words = extractReferenceWords(referenceText)
  const heard = tokenizeKorean(transcript)
  if (isCharacterLevelReference(words)) {
    return buildCharacterLevelSubsequenceAlignment(words, transcript, 'pending')
  }
  if (words.length === 1) {
    const word = words[0]!
    const isHeard = transcriptContainsWord(word, transcript)
    return [{ word, status: isHeard ? 'correct' : 'pending', index: 0 }]
  }

  const used = new Set<number>()
  return words.map((word, index) => {
    const single = heard.findIndex((token, at) => !used.has(at) && wordsMatch(word, token))
    if (single >= 0) {
      used.add(single)
      return { word, status: 'correct', index }
    }
    for (let start = 0; start < heard.length; start += 1) {
      const count = used.has(start) ? 0 : matchWordSequence(word, heard, start)
      if (count === 0) continue
      for (let at = start; at < start + count; at += 1) used.add(at)
      return { word, status: 'correct', index }
    }
    const nearMiss = findNearMiss(word, index, heard, used)
    if (nearMiss !== null) used.add(nearMiss)
    return { word, status: nearMiss === null ? 'pending' : 'incorrect', index }
  })
}

/** A word around the same place that was meant to be this one. */
function findNearMiss(word: string, index: number, heard: string[], used: Set<number>): number | null {
  if (heard.length === 0) return null
  const centre = Math.min(index, heard.length - 1)
  const wanted = normalizeText(word)
  for (let at = Math.max(0, centre - 1); at <= Math.min(centre + 1, heard.length - 1); at += 1) {
    if (used.has(at)) continue
    const said = normalizeText(heard[at]!)
    const distance = getKoreanDistance(wanted, said)
    if (distance > 0 && distance <= getIncorrectWordThreshold(wanted, said)) return at
  }
  return null
}

/** A word once heard stays heard, however the recogniser changes its mind. */
function keepCorrect(feedbacks: WordFeedback[], previousFeedbacks: WordFeedback[]): WordFeedback[] {
  const previous = getReferenceFeedbacks(previousFeedbacks)
  let place = -1
  return feedbacks.map((feedback) => {
    if (feedback.status === 'extra') return feedback
    place += 1
    return previous[place]?.status === 'correct' ? { ...feedback, status: 'correct' } : feedback
  })
}

export const mergeStreamingFeedback = (
  referenceText: string,
  transcript: string,
  previousFeedbacks: WordFeedback[],
): WordFeedback[] => keepCorrect(getStreamingWordStatus(referenceText, transcript), previousFeedbacks)

/** The sentence against everything that was heard, in order. */
export function alignTextWithTranscript(referenceText: string, transcript: string): WordFeedback[] {
  const words = extractReferenceWords(referenceText)
  const heard = tokenizeKorean(transcript)
  if (isCharacterLevelReference(words)) {
    return buildCharacterLevelSubsequenceAlignment(words, transcript, 'missing')
  }
  if (words.length === 1) {
    const word = words[0]!
    const isHeard = transcriptContainsWord(word, transcript)
    const status = heard.length === 0 ? 'missing' : isHeard ? 'correct' : 'incorrect'
    return [{ word, status, index: 0 }]
  }

  const result: WordFeedback[] = []
  const add = (word: string, status: WordFeedbackStatus) =>
    void result.push({ word, status, index: result.length })
  let cursor = 0
  const addExtrasBefore = (end: number) => {
    for (; cursor < end; cursor += 1) add(heard[cursor]!, 'extra')
  }
  for (const word of words) {
    const match = findNextMatch(word, heard, cursor)
    if (match) {
      addExtrasBefore(match.at)
      cursor += match.count
    }
    add(word, match ? 'correct' : 'missing')
  }
  addExtrasBefore(heard.length)
  return result
}

function findNextMatch(word: string, heard: string[], from: number) {
  for (let at = from; at < heard.length; at += 1) {
    const count = wordsMatch(word, heard[at]!) ? 1 : matchWordSequence(word, heard, at)
    if (count > 0) return { at, count }
  }
  return null
}

/** The share of the sentence's letters that were heard, 0 to 100. */
export function calculatePronunciationScore(feedbacks: WordFeedback[]): number {
  let total = 0
  let correct = 0
  for (const { word, status } of getReferenceFeedbacks(feedbacks)) {
    const weight = getScoredCharacterLength(word)
    total += weight
    if (status === 'correct') correct += weight
  }
  return total === 0 ? 0 : Math.round((correct / total) * 100)
}

const isDenial = (word: string) => /^[안못]$/.test(word)

/** Another number, or a denial more or less, changes the sense, however little it weighs. */
function changesSense(feedbacks: WordFeedback[], transcript: string): boolean {
  const wanted = getReferenceFeedbacks(feedbacks)
  const words = wanted.map(({ word }) => word)
  // 두장 and 안매워요 may be written as one word, 못해요 as two.
  const heard = tokenizeKorean(transcript).map((token) => {
    const next = words.includes(token) ? undefined : words.find((word) => token.endsWith(word))
    return next ? token.slice(0, -next.length) : token
  })
  const isOwn = (token: string) => words.some((word) => word.startsWith(token) || wordsMatch(word, token))
  return (
    wanted.some(({ word, status }) => isDenial(word) && status === 'missing') ||
    heard.some((token) => isDenial(token) && !isOwn(token)) ||
    contradict(words, heard)
  )
}

export function computeFinalPronunciationFeedback({
  referenceText,
  transcript,
  previousFeedbacks,
}: {
  referenceText: string
  transcript: string
  previousFeedbacks: WordFeedback[]
}): { feedback: WordFeedback[]; score: number } {
  const feedback = keepCorrect(alignTextWithTranscript(referenceText, transcript), previousFeedbacks)
  const score = calculatePronunciationScore(feedback)
  return {
    feedback,
    score: changesSense(feedback, transcript) ? Math.min(score, CORRECT_ANSWER_THRESHOLD - 1) : score,
  }
}
