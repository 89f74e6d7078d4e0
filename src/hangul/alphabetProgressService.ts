import { asStep } from '@/core/asStep'
import { LoggerService } from '@/core/loggerService'
import { getCompletionLimitMs, outbox } from '@/core/outbox'
import type { OutboxEntry } from '@/core/outboxQueue'
import { readRows } from '@/core/readRows'
import { anything, mapOf, number, row, text } from '@/core/schema'
import { storedRecord } from '@/core/storedRecord'
import { SupabaseService } from '@/core/supabaseService'
import { network } from '@/platform/network'
import { type AlphabetProgressDelta, alphabetProgressEventEmitter } from './alphabetProgressEvents'
import {
  ALPHABET_MASTER_COUNT,
  getAlphabetProgressCharacterOrder,
  isAlphabetProgressCharacter,
} from './alphabetSections'

export type AlphabetProgressMap = Record<string, number>

type Practice = { characters: string[]; source: string }
type DeltaRow = {
  character: string
  before_count: unknown
  after_count: unknown
  increment: unknown
  mastered_before: boolean
  mastered_after: boolean
}

const CountSchema = row({ character: text, progress_count: anything })

const CATEGORY = 'AlphabetProgressService'
const PRACTICE_STEP = 'alphabet-practice'

const remembered = (userId: string) =>
  storedRecord<AlphabetProgressMap>(mapOf(number), `practised-letters:${userId}`)

function normalizeCount(value: unknown): number {
  if (typeof value !== 'number' || !Number.isFinite(value)) return 0
  return Math.min(ALPHABET_MASTER_COUNT, Math.max(0, Math.floor(value)))
}

function toDeltas(rows: DeltaRow[] | null): AlphabetProgressDelta[] {
  return (rows ?? [])
    .filter((row) => isAlphabetProgressCharacter(row.character))
    .map((row) => ({
      character: row.character,
      beforeCount: normalizeCount(row.before_count),
      afterCount: normalizeCount(row.after_count),
      increment: normalizeCount(row.increment),
      masteredBefore: row.mastered_before,
      masteredAfter: row.mastered_after,
    }))
}

async function sendPractice([entry]: OutboxEntry<Practice>[]): Promise<AlphabetProgressDelta[]> {
  const { characters, source } = entry!.payload
  const { data, error } = await asStep(
    entry!,
    SupabaseService.getClient().rpc('increment_user_alphabet_progress', {
      p_characters: characters,
      p_source: source,
    }),
  )
  if (!error) return toDeltas(data as DeltaRow[] | null)
  LoggerService.warn(CATEGORY, 'Failed to persist alphabet progress', { characters, error: error.message })
  throw error
}

outbox.register<Practice, AlphabetProgressDelta[]>(PRACTICE_STEP, {
  send: sendPractice,
  landed([entry], deltas) {
    if (!entry || deltas.length === 0) return
    const { userId, payload } = entry
    const counts = deltas.map(({ character, afterCount }) => [character, afterCount])
    remembered(userId).write({ ...remembered(userId).read(), ...Object.fromEntries(counts) })
    alphabetProgressEventEmitter.emitProgressUpdated({ userId, source: payload.source, deltas })
  },
})

function recallCounts(userId?: string | null): AlphabetProgressMap {
  if (!userId) return {}
  const counts = { ...remembered(userId).read() }
  for (const { payload } of outbox.waiting<Practice>(userId, PRACTICE_STEP)) {
    for (const letter of payload.characters) counts[letter] = normalizeCount((counts[letter] ?? 0) + 1)
  }
  return counts
}

async function readCounts(userId: string): Promise<AlphabetProgressMap> {
  const query = SupabaseService.getClient().from('user_alphabet_progress').select('character, progress_count')
  const rows = await readRows(CountSchema, query.eq('user_id', userId), 'AlphabetProgressService.readCounts')
  return Object.fromEntries(
    rows
      .filter((row) => isAlphabetProgressCharacter(row.character))
      .map((row) => [row.character, normalizeCount(row.progress_count)]),
  )
}

/**
 * All that a learner has practised, as steps that another account can take over. Their ids stay the same however
 * often this is asked, so that each practice counts there once.
 */
export async function readPracticeSteps(userId: string): Promise<OutboxEntry<Practice>[]> {
  const counts = Object.entries(await readCounts(userId))
  const at = new Date().toISOString()
  return Array.from({ length: ALPHABET_MASTER_COUNT }, (_, round) => ({
    id: `letters-${userId}-${round}`,
    order: round,
    kind: PRACTICE_STEP,
    userId,
    record: `letters-${userId}-${round}`,
    at,
    payload: {
      characters: counts.filter(([, count]) => count > round).map(([letter]) => letter),
      source: 'flash_card',
    },
  })).filter(({ payload }) => payload.characters.length > 0)
}

/** How often a learner has practised each letter. Nothing here ever rejects. */
export const AlphabetProgressService = {
  /** What the backend has told last, also in an earlier run, with practice that is only on the device yet. */
  recall: recallCounts,

  /** Letters that were never practised are absent. */
  async getProgressMap(userId?: string | null): Promise<AlphabetProgressMap> {
    if (!userId) return {}
    // The client would try for seconds before it gives up.
    if (!network.isOnline()) return recallCounts(userId)
    try {
      const counts = await readCounts(userId)
      remembered(userId).write(counts)
      return counts
    } catch (error) {
      const { message } = error as Error
      LoggerService.warn(CATEGORY, 'Failed to read alphabet progress', { error: message })
      return recallCounts(userId)
    }
  },

  /**
   * Counts one more practice of each letter and answers what changed, or nothing when the backend takes too
   * long: the practice is kept on the device then and arrives later.
   */
  async applyProgress(
    userId: string | null | undefined,
    characters: readonly string[],
    source: string,
  ): Promise<AlphabetProgressDelta[]> {
    const letters = getAlphabetProgressCharacterOrder(characters)
    if (!userId || letters.length === 0) return []
    const entry = outbox.add<Practice>({
      kind: PRACTICE_STEP,
      userId,
      // Each practice goes by itself: sending a group again could count some of it twice.
      record: `${Date.now()}-${Math.random().toString(36).slice(2)}`,
      payload: { characters: letters, source },
    })
    alphabetProgressEventEmitter.emitPractised({ userId, source })
    return (await outbox.whenLanded<AlphabetProgressDelta[]>(entry, getCompletionLimitMs())) ?? []
  },
}
