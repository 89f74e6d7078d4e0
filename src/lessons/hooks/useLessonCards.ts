import { useCallback, useEffect, useMemo, useState } from 'react'
import {
  enrichImageQuizOptions,
  getLessonItemsFromLessonData,
  hasChoices,
  reorderBackgroundFirst,
} from '@/core/lessonItems'
import { LoggerService } from '@/core/loggerService'
import type { LessonItem } from '@/core/records/lesson'
import { waitAtMost } from '@/core/wait'
import { withTimeLimit } from '@/core/withTimeLimit'
import { getSimulationMetadata } from '@/courses/simulationMetadata'
import { network } from '@/platform/network'
import { isKnownCardType, loadCardRenderers } from '../cards/registry'
import type { LessonFacts } from '../model/lessonFacts'
import { CourseVocabularyProgressService } from '../services/courseVocabularyProgressService'
import { lessonPositionStore } from '../services/lessonPositionStore'
import type { LessonContentParams } from '../types'

const CATEGORY = 'useLessonCards'
/** A lesson doesn't wait longer than this to know whether matching cards are due. */
const FILTER_LIMIT_MS = 2500
/** A script may hang for minutes when the connection is lost. */
const PREPARE_LIMIT_MS = 15_000

type LessonCards =
  | { status: 'loading' }
  /** The final list: it never changes again while the lesson is open. */
  | { status: 'ready'; cards: LessonItem[] }
  /** Code for a card couldn't be fetched. */
  | { status: 'failed'; retry: () => void }

/** Matching is for learners who have met words before; cards over the scene's picture come first. */
async function filterSceneCards(
  cards: LessonItem[],
  userId: string,
  { sourceCourseId, preloadedLessonData }: LessonContentParams,
  { progressItemId, isReplay }: LessonFacts,
  opening: string,
): Promise<LessonItem[]> {
  const others = cards.filter((card) => card.screenType !== 'Word_matching')
  // A deck that was begun stays as it was, or the stored place would mean another card.
  const begunWith =
    lessonPositionStore.read(opening)?.totalProblems ??
    (isReplay ? undefined : preloadedLessonData?.progress?.total_problems)
  if (begunWith === others.length) return reorderBackgroundFirst(others)
  const mayMatch =
    !sourceCourseId ||
    others.length === cards.length ||
    begunWith === cards.length ||
    (await waitAtMost(
      CourseVocabularyProgressService.canShowWordMatching(userId, sourceCourseId, progressItemId),
      FILTER_LIMIT_MS,
      true,
    ))
  return reorderBackgroundFirst(mayMatch ? cards : others)
}

/** Letters that nobody has drawn yet can't be traced; the learner would be stuck on them. */
async function leaveOutUntraceable(cards: LessonItem[]): Promise<LessonItem[]> {
  if (!cards.some((card) => card.screenType === 'Hangul_tracing')) return cards
  const { canTraceHangul } = await import('@/hangul/HangulTracingExercise')
  return cards.filter((card) => card.screenType !== 'Hangul_tracing' || canTraceHangul(card.tracingKey))
}

/** Without an answer in time it counts as there, so that a resumed deck keeps its order. */
const isSimulationGone = async (simulationId: string) =>
  network.isOnline() &&
  (await waitAtMost(getSimulationMetadata(simulationId), FILTER_LIMIT_MS).catch(() => undefined)) === null

async function prepareCards(
  params: LessonContentParams,
  facts: LessonFacts,
  userId: string | undefined,
  opening: string,
): Promise<LessonItem[]> {
  const data = params.preloadedLessonData?.data
  const all = enrichImageQuizOptions(getLessonItemsFromLessonData(data))
  const cards = await leaveOutUntraceable(
    all.filter((card) => isKnownCardType(card.screenType) && hasChoices(card)),
  )
  if (cards.length < all.length) {
    const left = all.filter((card) => !cards.includes(card)).map((card) => card.screenType)
    LoggerService.warn(CATEGORY, 'Cards that can not be played left out', { types: [...new Set(left)] })
  }
  await loadCardRenderers(cards.map((card) => card.screenType))
  const simulationId = data && !Array.isArray(data) && data.simulationId
  if (!userId || !simulationId || params.preloadedLessonData?.lesson_type !== 'simulation_card') return cards
  try {
    const [isGone, filtered] = await Promise.all([
      isSimulationGone(simulationId),
      filterSceneCards(cards, userId, params, facts, opening),
    ])
    return isGone ? cards : filtered
  } catch (error) {
    LoggerService.error(CATEGORY, 'Error filtering cards', error)
    return cards
  }
}

/** The cards to play, filtered and with the code that draws them. `opening` names this opening of the lesson. */
export function useLessonCards(
  params: LessonContentParams,
  facts: LessonFacts,
  userId: string | undefined,
  opening: string,
): LessonCards {
  const [cards, setCards] = useState<LessonItem[] | null>(null)
  const [attempt, setAttempt] = useState({ number: 0, hasFailed: false })
  const [opened] = useState({ params, facts, userId, opening })
  const { number } = attempt

  useEffect(() => {
    let isCurrent = true
    const prepared = prepareCards(opened.params, opened.facts, opened.userId, opened.opening)
    withTimeLimit(prepared, PREPARE_LIMIT_MS).then(
      (list) => isCurrent && setCards(list),
      (error: unknown) => {
        LoggerService.error(CATEGORY, 'Cards could not be loaded', error)
        if (isCurrent) setAttempt({ number, hasFailed: true })
      },
    )
    return () => {
      isCurrent = false
    }
  }, [opened, number])

  const retry = useCallback(() => setAttempt((last) => ({ number: last.number + 1, hasFailed: false })), [])
  return useMemo(() => {
    if (cards) return { status: 'ready', cards }
    return attempt.hasFailed ? { status: 'failed', retry } : { status: 'loading' }
  }, [cards, attempt.hasFailed, retry])
}
