import type { PronunciationCompletion, WordFeedbackStatus } from '@/speech/types'
import { CORRECT_ANSWER_THRESHOLD } from '@/speech/types'
import type { SimulationHistoryEntry } from './historyEntry'

/** Of the namespace "video". */
type Translate = (key: string) => string

export type SimulationOverallGrade = { label: string; emoji: string; color: string; message: string }
export type SimulationSelectionGrade = { label: string; color: string }
/** Seconds of the simulation's sound. */
export type PromptPlaybackWindow = { startTime: number; endTime: number }
export type FeedbackDisplayPart = { text: string; status?: WordFeedbackStatus }

const [GREEN, YELLOW, ORANGE, RED, GREY] = ['#4ADE80', '#FCD34D', '#FB923C', '#F87171', '#9CA3AF']
const SHORTEST_REPLAY_SEC = 0.2

export function getAverageScore(history: readonly SimulationHistoryEntry[]) {
  const scores = history.flatMap((entry) => entry.selection?.pronunciationResult?.score ?? [])
  const sum = scores.reduce((total, score) => total + score, 0)
  return { averageScore: Math.round(sum / Math.max(1, scores.length)), entriesWithScores: scores.length }
}

export const isExcellent = (averageScore: number) => averageScore >= 90

export function getOverallGrade(averageScore: number, t: Translate): SimulationOverallGrade {
  const grade = (label: string, emoji: string, color: string, message: string) => ({
    label: t(`simulation.${label}`),
    emoji,
    color,
    message: t(`simulation.${message}`),
  })
  if (isExcellent(averageScore)) return grade('excellent', '👏🏻', GREEN, 'outstandingPronunciation')
  if (averageScore >= 80) return grade('great', '🎉', GREEN, 'youAreDoingGreat')
  if (averageScore >= 60) return grade('goodJob', '👍', YELLOW, 'niceEffort')
  if (averageScore >= 40) return grade('keepGoing', '💪', ORANGE, 'practiceIsPerfect')
  return grade('keepTrying', '📚', RED, 'dontGiveUp')
}

export function getSelectionGrade(score: number | undefined, t: Translate): SimulationSelectionGrade {
  if (score === undefined) return { label: '', color: GREY }
  if (score >= CORRECT_ANSWER_THRESHOLD) return { label: t('simulation.perfect'), color: GREEN }
  if (score >= 60) return { label: t('simulation.almostClose'), color: ORANGE }
  return { label: t(score >= 40 ? 'simulation.tryAgain' : 'simulation.keepPracticing'), color: RED }
}

/** The character speaks after the learner on a learner's turn, else before; without a divide, throughout. */
export function getPromptPlaybackWindow(entry: SimulationHistoryEntry): PromptPlaybackWindow {
  const isTurn = entry.speaker === 'user'
  const startTime = isTurn ? Math.max(entry.startTime, entry.speakTime ?? 0) : entry.startTime
  const endTime = isTurn ? entry.endTime : (entry.speakTime ?? entry.endTime)
  return { startTime, endTime: Math.max(endTime, startTime + SHORTEST_REPLAY_SEC) }
}

export const normalizeDisplayToken = (token: string) => token.replace(/[.,?!:;…~-]/g, '').trim()

/** The sentence in pieces, each word with how it was said. */
export function mapFeedbackToDisplayParts(
  text: string,
  wordFeedbacks: PronunciationCompletion['wordFeedbacks'] = [],
): FeedbackDisplayPart[] {
  if (wordFeedbacks.length === 0) return [{ text }]
  const waiting = wordFeedbacks.filter(({ status }) => status !== 'extra')
  return text
    .split(/(\s+)/)
    .filter(Boolean)
    .map((token) => ({
      text: token,
      status: normalizeDisplayToken(token) ? waiting.shift()?.status : undefined,
    }))
}
