import { authEventEmitter } from '@/core/authEvents'
import { LoggerService } from '@/core/loggerService'
import { outbox } from '@/core/outbox'
import { isRefusedForGood } from '@/core/outboxQueue'
import { queryClient } from '@/core/queryClient'
import { readAllRows } from '@/core/readRows'
import type { ContentProgress, ContentType } from '@/core/records/progress'
import { NoLocalSessionError } from '@/core/responseValidation'
import {
  absent,
  anything,
  list,
  mapOf,
  nullable,
  number,
  optional,
  row,
  type Schema,
  text,
} from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { SupabaseService } from '@/core/supabaseService'
import { readPracticeSteps } from '@/hangul/alphabetProgressService'
import { activeDaySchema, carryOverActiveDays, readActiveDays } from '@/learner/activeDays'
import {
  carryOverCompletedEpisodes,
  completedEpisodeSchema,
  readCompletedEpisodes,
} from '@/learner/dramaEpisodeCompletion'
import { StreakService } from '@/learner/streakService'
import { LibraryVocaProgressService } from '@/vocabulary/libraryVocaProgressService'
import { carriedReviewSchema, carryOverReviews, readAllReviews } from '@/vocabulary/reviewSteps'
import { getProgressStatusRank, mergeProgress, type ProgressFields } from './model/progressRules'
import { contentProgressRows, progressTable } from './services/contentProgressRows'
import { type ProgressIdentity, writeProgress } from './services/writeProgress'
import type { AnonymousLearningState, AnonymousProgressRow } from './types'

export { getProgressStatusRank }

const CATEGORY = 'SupabaseService'
const STORAGE_KEY = 'captured_learning_state'
const SEND_LIMIT_MS = 1_000
const COLUMNS =
  'content_type, content_id, course_item_id, scene_id, episode_conversation_id, status, metadata, placed_at, started_at, completed_at, created_at, updated_at'

type Captured = {
  state: AnonymousLearningState
  /** The account that takes the state over, once that is known. */
  targetUserId: string | null
}

const ProgressRowSchema = row({
  content_type: text,
  content_id: text,
  course_item_id: nullable(text),
  scene_id: nullable(text),
  episode_conversation_id: nullable(text),
  status: text,
  metadata: nullable(mapOf(anything)),
  placed_at: optional(text),
  started_at: nullable(text),
  completed_at: nullable(text),
  created_at: nullable(text),
  updated_at: nullable(text),
})
const StepSchema = row({
  id: text,
  order: number,
  kind: text,
  userId: text,
  record: text,
  at: text,
  timeZone: absent(text),
  payload: anything,
})
const CapturedSchema = row({
  state: row({
    sourceUserId: text,
    progressRows: list(ProgressRowSchema),
    activeDays: absent(list(activeDaySchema)),
    completedEpisodes: absent(list(completedEpisodeSchema)),
    reviews: absent(list(carriedReviewSchema)),
    waitingSteps: list(StepSchema),
  }),
  targetUserId: nullable(text),
})

const {
  read: readCaptured,
  write: keep,
  remove: discardCapturedLearningState,
} = storedRecord(CapturedSchema as Schema<Captured>, STORAGE_KEY)

// Whoever signs in after a sign-out may be someone else.
authEventEmitter.on('userSignedOut', () => {
  if (readCaptured()?.targetUserId === null) discardCapturedLearningState()
})

/** What an earlier attempt left for the account that is signed in now. */
const readLeftover = (userId: string): AnonymousLearningState | null => {
  const captured = readCaptured()
  if (!captured || captured.state.sourceUserId === userId) return null
  return captured.targetUserId === null || captured.targetUserId === userId ? captured.state : null
}

/**
 * Call before linking an identity. Sends what still waits on the device, reads the learner's rows and keeps them on
 * the device until a claim has succeeded. Null when the learner is not anonymous and no earlier claim is unfinished.
 */
export const captureAnonymousLearningState = async (): Promise<AnonymousLearningState | null> => {
  const user = await SupabaseService.getCurrentUser()
  if (!user?.id) return null
  if (user.is_anonymous !== true) return readLeftover(user.id)
  await outbox.flush(user.id, SEND_LIMIT_MS)
  const query = () => progressTable().select(COLUMNS).eq('user_id', user.id).order('id')
  const { result, steps: waitingSteps } = await outbox.readAlongside(user.id, undefined, () =>
    Promise.all([
      readAllRows(ProgressRowSchema, query, `${CATEGORY}.captureAnonymousLearningState`),
      readActiveDays(user.id),
      readCompletedEpisodes(user.id),
      readAllReviews(user.id),
    ]).catch((error) => {
      LoggerService.error(CATEGORY, 'Failed to capture anonymous progress rows', error)
      throw error
    }),
  )
  const [progressRows, activeDays, completedEpisodes, reviews] = result
  const state: AnonymousLearningState = {
    sourceUserId: user.id,
    progressRows,
    activeDays,
    completedEpisodes,
    reviews,
    waitingSteps: [...waitingSteps, ...(await readPracticeSteps(user.id))],
  }
  keep({ state, targetUserId: null })
  return state
}

type Comparable = { status?: string | null; updated_at?: string | null }

/** A captured row replaces the account's own only where it is further on, or as far and newer. */
export const shouldPreferIncomingProgress = (
  existing: Comparable | null | undefined,
  incoming: Comparable,
): boolean => {
  if (!existing) return true
  const ahead = getProgressStatusRank(incoming.status) - getProgressStatusRank(existing.status)
  if (ahead !== 0) return ahead > 0
  return Date.parse(incoming.updated_at ?? '') > Date.parse(existing.updated_at ?? '')
}

const identify = (userId: string, row: AnonymousProgressRow): ProgressIdentity => ({
  userId,
  contentType: row.content_type as ContentType,
  contentId: row.content_id,
  sceneId: row.content_type === 'simulation_card' ? row.scene_id : null,
  episodeConversationId: row.content_type === 'simulation' ? row.episode_conversation_id : null,
  courseItemId: row.course_item_id,
})

const claimRow = async (userId: string, row: AnonymousProgressRow): Promise<void> => {
  if (row.content_type === 'simulation_card' && !row.scene_id) {
    LoggerService.error(CATEGORY, 'simulation_card anonymous progress claim requires scene_id')
    return
  }
  const incoming: ProgressFields = {
    status: row.status as ContentProgress['status'],
    metadata: row.metadata ?? {},
    placedAt: row.placed_at ?? null,
    startedAt: row.started_at,
    completedAt: row.completed_at,
  }
  await writeProgress(contentProgressRows, identify(userId, row), (existing: ContentProgress | null) => {
    if (!existing) return incoming
    if (existing.status === 'completed' && incoming.status === 'completed') {
      return mergeProgress(existing, incoming)
    }
    const own = { status: existing.status, updated_at: existing.updatedAt }
    return shouldPreferIncomingProgress(own, row) ? mergeProgress(incoming, existing) : null
  })
}

/**
 * Call when linking ended in another, existing account; safe to repeat.
 *
 * Carries the captured rows, episodes and reviews, the steps that still wait on the device and the finished
 * vocabulary lessons into the account that is signed in now. Every row gets its chance. What no account can hold is
 * passed over; the first other failure is thrown at the end, and the captured state then stays on the device.
 */
export const claimAnonymousLearningState = async (
  state: AnonymousLearningState | null | undefined,
): Promise<void> => {
  if (!state) return
  const targetUserId = (await SupabaseService.getCurrentUser())?.id
  if (!targetUserId) throw new NoLocalSessionError()
  const { sourceUserId, progressRows, waitingSteps } = state
  if (sourceUserId === targetUserId) return discardCapturedLearningState()
  keep({ state, targetUserId })

  const failures: unknown[] = []
  const claims = [
    ...progressRows.map((row) => () => claimRow(targetUserId, row)),
    () => carryOverActiveDays(targetUserId, state.activeDays ?? []),
  ]
  await Promise.all(
    claims.map(async (claim) => {
      try {
        await claim()
      } catch (error) {
        LoggerService.error(CATEGORY, 'Failed to claim anonymous progress row', error)
        if (!isRefusedForGood(error)) failures.push(error)
      }
    }),
  )
  if (failures.length > 0) throw failures[0]

  // Finished vocabulary lessons are known on this device only.
  LibraryVocaProgressService.markLessonsCompleted(
    targetUserId,
    LibraryVocaProgressService.getCompletedLessonIds(sourceUserId),
  )
  carryOverCompletedEpisodes(targetUserId, state.completedEpisodes ?? [])
  carryOverReviews(targetUserId, state.reviews ?? [])
  outbox.move(sourceUserId, targetUserId, waitingSteps)
  discardCapturedLearningState()
  void queryClient.invalidateQueries()
  const streaks = StreakService.getInstance()
  streaks.invalidateUserStreakData(targetUserId)
  streaks.getUserStreakData(targetUserId).catch(() => {})
  LoggerService.info(CATEGORY, 'Claimed anonymous learning state into authenticated account', {
    sourceUserId,
    targetUserId,
    progressRows: progressRows.length,
  })
}

/**
 * Call at start-up, once the session is known: finishes a claim that the app did not survive. Whoever is still
 * anonymous has not changed accounts, or is about to: then the state is about to be needed.
 */
export const resumeAnonymousLearningClaim = async (): Promise<void> => {
  const captured = readCaptured()
  const user = captured && (await SupabaseService.getCurrentUser())
  if (!user || user.is_anonymous === true) return
  const leftover = readLeftover(user.id)
  if (leftover) await claimAnonymousLearningState(leftover)
  else if (captured.targetUserId === null) discardCapturedLearningState()
}
