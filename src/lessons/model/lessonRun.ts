import { isQuizLessonItem, isSpeakingLessonItem } from '@/core/lessonItems'
import type { LessonItem } from '@/core/records/lesson'
import type {
  LessonProgressSnapshot,
  RetryLayoutGroup,
  RetryProgressFields,
  RetryQueueEntry,
} from '@/core/records/progress'
import type { Step } from '@/core/step'
import type { PronunciationResult } from '@/speech/types'
import { hasAudio } from './cardAudio'
import { getExpectedAnswer, isAnswerCorrect } from './judgeAnswer'
import {
  buildRetryQueue,
  MAX_SIMULATION_RETRY_APPEARANCES,
  normalizeRetryProgressState,
  type RetryCounts,
  readMissedCards,
} from './retryQueue'

/** Two steps forward closer together than this are one press too many. */
const MOVE_LOCK_MS = 300
/** A card is never held back longer than this by its recording. */
const SOUND_LIMIT_MS = 3000
const RETRY_NOTICE_MS = 900
const LIBRARY_LETTER_ADVANCE_MS = 1000

/** What doesn't change while a lesson runs. */
export type LessonRules = {
  /** Final list: the cards are never replaced while the lesson runs. */
  cards: readonly LessonItem[]
  /** Missed cards come back after the last one. */
  retries: boolean
  /** The learner confirms the result of speaking cards with a button. */
  confirmsSpeech: boolean
  /** Letter cards of the library's vocabulary lessons move on by themselves after a good attempt. */
  isLibraryVocabulary: boolean
  /** Stands in for speech in scripted runs. */
  fixedSpeechResult?: PronunciationResult
}

export type LessonRun = LessonRules & {
  phase: 'main' | 'retry'
  index: number
  /** Counts the showings. Everything that happens to a card carries the showing that it was meant for. */
  showing: number
  retryQueue: RetryQueueEntry[]
  retryPosition: number
  retryCounts: RetryCounts
  /** Cards answered wrongly in this pass, in that order. */
  missed: number[]
  /** Something was answered or said wrongly, however it went afterwards. */
  hasMistakes: boolean
  /** The notice between two groups of missed cards; no card is shown meanwhile. */
  notice: { toGroup: RetryLayoutGroup; nextPosition: number } | null
  answer: string | null
  verdict: 'none' | 'correct' | 'incorrect'
  /** The recording has been heard, or there is none. */
  isHeard: boolean
  /** Scored attempt that waits for the learner's confirmation. */
  spoken: PronunciationResult | null
  practice: { isOpen: boolean; wasCorrect: boolean }
  /** The learner has done what the card asks for; it may stand for a moment longer. */
  isCardDone: boolean
  /** The character has reacted to what was said on this card. */
  hasReacted: boolean
  /** Number of the latest delayed step; older ones no longer count. */
  step: number
  movedAt: number
  isFinished: boolean
}

/** What happens to the card on screen, each with the showing it belongs to. */
export type LessonEvent = { showing: number } & (
  | { type: 'answer'; answer: string | null }
  | { type: 'submit' }
  /** The learner moves on, or a card that plays on its own has ended. */
  | { type: 'next' }
  | { type: 'heard' }
  /** The card can't be drawn. */
  | { type: 'broken' }
  | { type: 'spoken'; result: PronunciationResult }
  | { type: 'spokenDone'; isCorrect: boolean }
  | { type: 'confirmSpoken'; isCorrect: boolean }
  | { type: 'openPractice' }
  | { type: 'closePractice' }
  /** A step that was put off comes due. */
  | { type: 'due'; step: number }
)

/** What the screen has to do. */
export type LessonCommand =
  | { type: 'saveProgress'; progress: LessonProgressSnapshot }
  | { type: 'trackView' }
  | { type: 'playCard' }
  /** The card before may still sound. */
  | { type: 'stopCard' }
  | { type: 'playFeedback'; isCorrect: boolean }
  | { type: 'trackAnswer'; isCorrect: boolean; answer: string; expected: string }
  | { type: 'react'; isCorrect: boolean; force: boolean }
  | { type: 'reactToRetry' }
  | { type: 'clearReaction' }
  /** Sends the event back after this time, or once the character's reaction has been seen. */
  | { type: 'later'; after: number | 'verdictReaction' | 'spokenReaction'; event: LessonEvent }
  /** The last thing is done, though the learner may still be shown something. */
  | { type: 'keepEnding' }
  | { type: 'complete' }

type LessonStep = Step<LessonRun, LessonCommand>

export const getCurrentCard = (run: LessonRun): LessonItem | null =>
  run.notice ? null : (run.cards[run.index] ?? null)

/** Whether the lesson ends with this card, as far as one can tell. */
export function isLastCard(run: LessonRun): boolean {
  if (run.notice || run.missed.length > 0) return false
  return run.phase === 'main'
    ? run.index >= run.cards.length - 1
    : run.retryPosition >= run.retryQueue.length - 1
}

/** Nothing is left to do but to go on to the end. */
export const isAllAnswered = (run: LessonRun): boolean =>
  run.isFinished || (isLastCard(run) && run.isCardDone)

export const canSubmit = (run: LessonRun): boolean =>
  !run.isFinished &&
  isQuizLessonItem(getCurrentCard(run)) &&
  run.verdict === 'none' &&
  Boolean(run.answer?.trim())

/** In the second pass the bar starts anew and counts the missed cards. */
export function getProgressPercent(run: LessonRun): number {
  const [position, total] =
    run.phase === 'main'
      ? [run.index, run.cards.length]
      : [run.notice?.nextPosition ?? run.retryPosition, run.retryQueue.length]
  return total > 0 ? ((position + 1) / total) * 100 : 0
}

/** The position the lesson can be resumed at. */
export function getProgressSnapshot(run: LessonRun): LessonProgressSnapshot {
  const totalProblems = run.cards.length
  const missed = run.missed.length > 0 && { missedCards: run.missed }
  if (run.phase === 'main')
    return { problemIndex: Math.min(run.index, totalProblems), totalProblems, ...missed }
  return {
    ...missed,
    problemIndex: totalProblems,
    totalProblems,
    retryPhase: 'retry',
    retryQueue: run.retryQueue,
    retryPosition: run.notice?.nextPosition ?? run.retryPosition,
    retryCounts: run.retryCounts,
  }
}

export const isLibraryLetter = (run: LessonRun): boolean =>
  run.isLibraryVocabulary && getCurrentCard(run)?.screenType === 'letter_pronunciation'

/** Whether the learner, not the card, decides what a spoken result means. */
export const isSpeechConfirmed = (run: LessonRun): boolean =>
  isSpeakingLessonItem(getCurrentCard(run)) && (run.confirmsSpeech || isLibraryLetter(run))

/** The scored attempt that the learner may confirm now. */
export const getSpokenResult = (run: LessonRun): PronunciationResult | null =>
  isSpeechConfirmed(run) ? (run.fixedSpeechResult ?? run.spoken) : null

const stay = (run: LessonRun): LessonStep => ({ state: run, commands: [] })

/** Puts a card on screen, as new. */
function show(run: LessonRun, index: number, now: number, commands: LessonCommand[]): LessonStep {
  const showing = run.showing + 1
  const withSound = hasAudio(run.cards[index] ?? null)
  return {
    state: {
      ...run,
      index,
      showing,
      notice: null,
      answer: null,
      verdict: 'none',
      isHeard: !withSound,
      spoken: null,
      practice: { isOpen: false, wasCorrect: false },
      isCardDone: false,
      hasReacted: false,
      movedAt: now,
    },
    commands: [
      ...commands,
      { type: 'trackView' },
      ...(withSound
        ? ([
            { type: 'playCard' },
            { type: 'later', after: SOUND_LIMIT_MS, event: { type: 'heard', showing } },
          ] as const)
        : ([{ type: 'stopCard' }] as const)),
    ],
  }
}

const withProgress = ({ state, commands }: LessonStep): LessonStep => ({
  state,
  commands: [{ type: 'saveProgress', progress: getProgressSnapshot(state) }, ...commands],
})

const finish = (run: LessonRun): LessonStep => ({
  state: { ...run, isFinished: true },
  commands: [{ type: 'complete' }],
})

/** Starts another pass over the cards missed in the last one, or ends the lesson. */
function startRetryPass(run: LessonRun, now: number, commands: LessonCommand[]): LessonStep {
  const retryQueue = buildRetryQueue(run.missed, run.cards, run.retryCounts)
  const first = retryQueue[0]
  if (!first) return finish(run)
  const retryCounts = { ...run.retryCounts }
  for (const entry of retryQueue) retryCounts[entry.itemIndex] = entry.retryAppearance
  const next: LessonRun = { ...run, phase: 'retry', retryQueue, retryPosition: 0, retryCounts, missed: [] }
  return withProgress(show(next, first.itemIndex, now, commands))
}

function moveOn(run: LessonRun, now: number): LessonStep {
  const { state: next, commands } = findNext(run, now)
  return {
    state: next,
    commands: run.verdict === 'none' ? commands : [{ type: 'clearReaction' }, ...commands],
  }
}

function findNext(run: LessonRun, now: number): LessonStep {
  if (run.phase === 'main') {
    return run.index + 1 < run.cards.length
      ? withProgress(show(run, run.index + 1, now, []))
      : startRetryPass(run, now, [{ type: 'reactToRetry' }])
  }
  const next = run.retryQueue[run.retryPosition + 1]
  if (!next) return startRetryPass(run, now, [])
  const nextPosition = run.retryPosition + 1
  if (next.group === run.retryQueue[run.retryPosition]?.group)
    return withProgress(show({ ...run, retryPosition: nextPosition }, next.itemIndex, now, []))
  const step = run.step + 1
  const showing = run.showing + 1
  return withProgress({
    state: { ...run, notice: { toGroup: next.group, nextPosition }, showing, step, movedAt: now },
    commands: [
      { type: 'stopCard' },
      { type: 'later', after: RETRY_NOTICE_MS, event: { type: 'due', step, showing } },
    ],
  })
}

/** A delayed step; it replaces any earlier one. */
function moveLater(
  run: LessonRun,
  after: Extract<LessonCommand, { type: 'later' }>['after'],
  commands: LessonCommand[] = [],
): LessonStep {
  const step = run.step + 1
  return {
    state: { ...run, step },
    commands: [...commands, { type: 'later', after, event: { type: 'due', step, showing: run.showing } }],
  }
}

/** Lets the character react to what was said, once for each card. */
function react(run: LessonRun, isCorrect: boolean): LessonStep {
  if (run.hasReacted) return stay(run)
  return {
    state: { ...run, hasReacted: true },
    commands: [{ type: 'react', isCorrect, force: run.isLibraryVocabulary }],
  }
}

function submit(run: LessonRun, now: number): LessonStep {
  const card = getCurrentCard(run)
  if (!card || !canSubmit(run)) return stay(run)
  const answer = run.answer ?? ''
  const isCorrect = isAnswerCorrect(card, answer)
  const comesBack =
    !isCorrect &&
    run.retries &&
    !run.missed.includes(run.index) &&
    (run.retryCounts[run.index] ?? 0) < MAX_SIMULATION_RETRY_APPEARANCES
  const judged = moveLater(
    {
      ...run,
      verdict: isCorrect ? 'correct' : 'incorrect',
      hasMistakes: run.hasMistakes || !isCorrect,
      isCardDone: true,
      missed: comesBack ? [...run.missed, run.index] : run.missed,
      // The button that moves on takes the place of Submit: a double press mustn't reach it.
      movedAt: now,
    },
    'verdictReaction',
    [
      { type: 'playFeedback', isCorrect },
      { type: 'trackAnswer', isCorrect, answer, expected: getExpectedAnswer(card) },
    ],
  )
  return comesBack ? withProgress(judged) : judged
}

function hearAttempt(run: LessonRun, result: PronunciationResult): LessonStep {
  // Silence or a missing recogniser is no attempt: the learner tries again or skips.
  if (result.score === null || !isSpeakingLessonItem(getCurrentCard(run))) return stay(run)
  const heard: LessonRun = {
    ...run,
    practice: { ...run.practice, wasCorrect: result.isCorrect },
    hasMistakes: run.hasMistakes || !result.isCorrect,
  }
  if (isLibraryLetter(run))
    return result.isCorrect
      ? moveLater({ ...heard, isCardDone: true }, LIBRARY_LETTER_ADVANCE_MS)
      : stay({ ...heard, step: run.step + 1 })
  return isSpeechConfirmed(run) ? stay({ ...heard, spoken: result }) : react(heard, result.isCorrect)
}

/** The card is done; the next one comes when the character's reaction has been seen. */
function endSpeaking(run: LessonRun, isCorrect: boolean): LessonStep {
  const reacted = react({ ...run, isCardDone: true }, isCorrect)
  return moveLater(reacted.state, 'spokenReaction', reacted.commands)
}

function closePractice(run: LessonRun): LessonStep {
  if (!run.practice.isOpen) return stay(run)
  const closed: LessonRun = {
    ...run,
    practice: { isOpen: false, wasCorrect: false },
    spoken: null,
    step: run.step + 1,
  }
  return run.practice.wasCorrect && !isSpeechConfirmed(run)
    ? endSpeaking(closed, true)
    : stay({ ...closed, hasReacted: false })
}

/** An open question is answered first; the dialogue is the one card with answers that judges nothing. */
function mayLeaveCard(run: LessonRun): boolean {
  const card = getCurrentCard(run)
  return run.verdict !== 'none' || !isQuizLessonItem(card) || card?.screenType === 'Voca_dialogue_chat'
}

/** Steps forward unless the last step was only just taken; on refusal nothing at all changes. */
function tryToMove(run: LessonRun, now: number, prepare: () => LessonStep = () => stay(run)): LessonStep {
  if (run.notice || now - run.movedAt < MOVE_LOCK_MS) return stay(run)
  const prepared = prepare()
  const moved = moveOn(prepared.state, now)
  return { state: moved.state, commands: [...prepared.commands, ...moved.commands] }
}

/**
 * The rules of a running lesson. Events of a card that has been left are dropped, so nothing can judge,
 * skip or sound over the card that came after it.
 */
export function lessonStep(run: LessonRun, event: LessonEvent, now: number): LessonStep {
  if (run.isFinished || event.showing !== run.showing) return stay(run)
  const next = takeEvent(run, event, now)
  if (isAllAnswered(run) || !isAllAnswered(next.state)) return next
  return { state: next.state, commands: [{ type: 'keepEnding' }, ...next.commands] }
}

function takeEvent(run: LessonRun, event: LessonEvent, now: number): LessonStep {
  switch (event.type) {
    case 'answer': {
      if (!isQuizLessonItem(getCurrentCard(run)) || run.verdict !== 'none') return stay(run)
      if (event.answer !== null && !event.answer.trim()) return stay(run)
      return stay({ ...run, answer: event.answer })
    }
    case 'submit':
      return submit(run, now)
    case 'next':
      return mayLeaveCard(run) ? tryToMove(run, now) : stay(run)
    case 'broken':
      return moveOn(run, now)
    case 'heard':
      return stay(run.isHeard ? run : { ...run, isHeard: true })
    case 'spoken':
      return hearAttempt(run, event.result)
    case 'spokenDone':
      return isLibraryLetter(run) || !isSpeakingLessonItem(getCurrentCard(run))
        ? stay(run)
        : endSpeaking(run, event.isCorrect)
    case 'confirmSpoken':
      return tryToMove(run, now, () => react(run, event.isCorrect))
    case 'openPractice':
      return stay({ ...run, practice: { isOpen: true, wasCorrect: false } })
    case 'closePractice':
      return closePractice(run)
    case 'due': {
      if (event.step !== run.step) return stay(run)
      const next = run.notice && run.retryQueue[run.notice.nextPosition]
      if (run.notice && next)
        return show({ ...run, retryPosition: run.notice.nextPosition }, next.itemIndex, now, [])
      return moveOn(run, now)
    }
  }
}

export type LessonPosition = {
  index: number
  progress?: (RetryProgressFields & { hasMistakes?: boolean }) | null
}

/** Opens a lesson at the learner's position; an interrupted second pass comes before the index. */
export function startLesson(rules: LessonRules, position: LessonPosition, now: number): LessonStep {
  const retry = rules.retries ? normalizeRetryProgressState(position.progress, rules.cards) : null
  const missed = rules.retries ? readMissedCards(position.progress, rules.cards) : []
  const isBegun = retry !== null || position.index > 0
  // Without a second pass, nobody remembers how the cards went that were answered another day.
  const mayHaveMistakes = rules.retries ? retry !== null || missed.length > 0 : true
  const run: LessonRun = {
    ...rules,
    phase: retry ? 'retry' : 'main',
    index: 0,
    showing: 0,
    retryQueue: retry?.queue ?? [],
    retryPosition: retry?.position ?? 0,
    retryCounts: retry?.counts ?? {},
    missed,
    hasMistakes: isBegun && (position.progress?.hasMistakes ?? mayHaveMistakes),
    notice: null,
    answer: null,
    verdict: 'none',
    isHeard: true,
    spoken: null,
    practice: { isOpen: false, wasCorrect: false },
    isCardDone: false,
    hasReacted: false,
    step: 0,
    movedAt: now,
    isFinished: false,
  }
  const index =
    retry?.queue[retry.position]?.itemIndex ??
    Math.max(0, Math.min(Math.trunc(position.index) || 0, rules.cards.length - 1))
  return show(run, index, now, [])
}
