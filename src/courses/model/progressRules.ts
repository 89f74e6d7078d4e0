import {
  CONTENT_PROGRESS_STATUSES,
  type ContentProgress,
  type ContentProgressMetadata,
  type ContentProgressStatus,
  type ContentType,
} from '@/core/records/progress'

/** One step of a learner in a piece of content, as it waits on the device. */
export type ProgressStep = {
  contentType: ContentType
  contentId: string
  sceneId?: string | null
  status: ContentProgressStatus
  metadata?: ContentProgressMetadata
  /** The moment of the step, as ISO text. */
  at: string
}

/** What the steps change in a row. */
export type ProgressFields = Pick<
  ContentProgress,
  'status' | 'metadata' | 'placedAt' | 'startedAt' | 'completedAt'
>

export const getProgressStatusRank = (status: string | null | undefined): number =>
  Math.max(0, CONTENT_PROGRESS_STATUSES.indexOf(status as ContentProgressStatus))

const hasAnyKey = (metadata: ContentProgressMetadata, keys: string[]) => keys.some((key) => key in metadata)

export const isCardMetadata = (metadata: ContentProgressMetadata) =>
  hasAnyKey(metadata, ['problemIndex', 'totalProblems'])

export const isSimulationMetadata = (metadata: ContentProgressMetadata) =>
  hasAnyKey(metadata, ['completedSegments', 'totalSegments', 'teachingCompletedOnly'])

const hasTeachingMark = ({ teachingCompleted, teachingCompletedOnly }: ContentProgressMetadata) =>
  teachingCompleted === true || teachingCompletedOnly === true

/** Cards come last in a scene: where they have begun, the teaching lies behind. */
export const hasFinishedTeaching = (metadata: ContentProgressMetadata) =>
  hasTeachingMark(metadata) || isCardMetadata(metadata)

export const nonNegativeInteger = (value: unknown): number | null =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0 ? Math.floor(value) : null

const largerCount = (stored: unknown, incoming: unknown): number | null => {
  const counts = [nonNegativeInteger(stored), nonNegativeInteger(incoming)]
  return counts.every((count) => count === null) ? null : Math.max(...counts.map((count) => count ?? 0))
}

/** Every card was played and none waits for another try. */
export const allCardsDone = ({ problemIndex = 0, totalProblems = 0, retryPhase }: ContentProgressMetadata) =>
  problemIndex >= totalProblems && !retryPhase

/** A position in the cards of finished content only ever moves on: a replay that is left changes nothing. */
const laterCardPosition = (stored: ContentProgressMetadata, incoming: ContentProgressMetadata) => {
  const index = incoming.problemIndex ?? 0
  if (index <= 0) return stored
  if (!isCardMetadata(stored)) return incoming
  if (allCardsDone(stored) !== allCardsDone(incoming)) return allCardsDone(stored) ? stored : incoming
  return index >= (stored.problemIndex ?? 0) ? incoming : stored
}

const pickCardFields = ({
  problemIndex,
  totalProblems,
  retryPhase,
  retryQueue,
  retryPosition,
  retryCounts,
  missedCards,
}: ContentProgressMetadata): ContentProgressMetadata => ({
  ...(problemIndex !== undefined && { problemIndex }),
  ...(totalProblems !== undefined && { totalProblems }),
  ...(retryPhase && { retryPhase, retryQueue, retryPosition, retryCounts }),
  ...(missedCards && { missedCards }),
})

const moreSegments = (stored: ContentProgressMetadata, incoming: ContentProgressMetadata) => {
  const merged: ContentProgressMetadata = { ...incoming, ...pickCardFields(stored) }
  delete merged.teachingCompletedOnly
  if (!isSimulationMetadata(stored)) return merged
  for (const key of ['completedSegments', 'totalSegments'] as const) {
    const count = largerCount(stored[key], incoming[key])
    if (count !== null) merged[key] = count
  }
  if (stored.teachingCompletedOnly === true && !isCardMetadata(stored)) merged.teachingCompletedOnly = true
  return merged
}

/** The metadata of a row that is completed already, after one more step. */
const resolveCompletedMetadata = (
  stored: ContentProgressMetadata,
  incoming: ContentProgressMetadata | undefined,
): ContentProgressMetadata => {
  if (!incoming) return stored
  if (!isCardMetadata(stored) && !isSimulationMetadata(stored)) return incoming
  return isCardMetadata(incoming) ? laterCardPosition(stored, incoming) : moreSegments(stored, incoming)
}

const withoutRetry = (metadata: ContentProgressMetadata): ContentProgressMetadata => {
  const {
    retryPhase: _a,
    retryQueue: _b,
    retryPosition: _c,
    retryCounts: _d,
    missedCards: _e,
    ...rest
  } = metadata
  return rest
}

/**
 * A scene's three sections share one row. A teaching that is played again leaves it alone, the conversation keeps
 * the place in the cards, and the mark of a finished teaching outlives every step.
 */
const nextMetadata = (
  { status, metadata: stored }: ProgressFields,
  incoming: ContentProgressMetadata | undefined,
): ContentProgressMetadata => {
  if (!incoming) return stored
  const isTeaching = incoming.teachingInProgress || incoming.teachingCompletedOnly
  if (isTeaching && (status === 'completed' || hasFinishedTeaching(stored))) return stored
  const next =
    status === 'completed'
      ? resolveCompletedMetadata(stored, incoming)
      : { ...(isSimulationMetadata(incoming) && pickCardFields(stored)), ...incoming }
  return hasTeachingMark(stored) || hasTeachingMark(incoming) ? { ...next, teachingCompleted: true } : next
}

/** How exactly the moment of a step is known: requests take their time on the way. Nobody is that quick on two devices. */
const MOMENT_MS = 30_000

const isBefore = (a: string, b: string | null | undefined) =>
  Boolean(b) && Date.parse(a) < Date.parse(b!) - MOMENT_MS

/**
 * The row's fields after the steps, taken in order. A status never falls, the first stamps stay, and a place that
 * arrives late from another device doesn't replace a newer one.
 */
export const applyProgressSteps = (
  stored: ProgressFields | null,
  steps: Pick<ProgressStep, 'status' | 'metadata' | 'at'>[],
): ProgressFields => {
  let fields: ProgressFields = stored ?? {
    status: 'not_started',
    metadata: {},
    startedAt: steps.find((step) => step.status !== 'not_started')?.at ?? null,
    completedAt: null,
  }
  for (const step of steps) {
    if (step.status !== 'completed' && fields.status !== 'completed' && isBefore(step.at, fields.placedAt)) {
      const isTaught = step.metadata && hasTeachingMark(step.metadata)
      if (isTaught) fields = { ...fields, metadata: { ...fields.metadata, teachingCompleted: true } }
      continue
    }
    const wasCompleted = fields.status === 'completed'
    const completes = step.status === 'completed'
    const incoming = completes ? withoutRetry(step.metadata ?? fields.metadata) : step.metadata
    fields = {
      status:
        getProgressStatusRank(step.status) > getProgressStatusRank(fields.status)
          ? step.status
          : fields.status,
      metadata: nextMetadata(fields, incoming),
      placedAt: later(fields.placedAt, step.at),
      startedAt: fields.startedAt,
      completedAt: completes && !wasCompleted ? step.at : fields.completedAt,
    }
  }
  return fields
}

const earlier = (a: string | null, b: string | null) =>
  a && b ? (Date.parse(a) <= Date.parse(b) ? a : b) : (a ?? b)
const later = (a: string | null | undefined, b: string | null | undefined) =>
  a && b ? (Date.parse(a) >= Date.parse(b) ? a : b) : (a ?? b)

/**
 * What two rows of one piece of content say together: the higher status with its metadata, and the earlier stamps.
 * Where both are finished nothing is lost of either, such as a scene's cards beside its conversation.
 */
export const mergeProgress = (preferred: ProgressFields, other: ProgressFields): ProgressFields => {
  const lead = getProgressStatusRank(other.status) - getProgressStatusRank(preferred.status)
  const isOnlyOtherTaught =
    other.status === 'in_progress' &&
    hasTeachingMark(other.metadata) &&
    !hasFinishedTeaching(preferred.metadata)
  const isBehind = lead > 0 || (lead === 0 && isOnlyOtherTaught)
  const { status, metadata } = isBehind ? other : preferred
  const areBothCompleted = preferred.status === 'completed' && other.status === 'completed'
  return {
    status,
    metadata: areBothCompleted ? resolveCompletedMetadata(metadata, other.metadata) : metadata,
    placedAt: later(preferred.placedAt, other.placedAt),
    startedAt: earlier(preferred.startedAt, other.startedAt),
    completedAt: earlier(preferred.completedAt, other.completedAt),
  }
}

export const mergeProgressRows = (preferred: ContentProgress, other: ContentProgress): ContentProgress => ({
  ...preferred,
  ...mergeProgress(preferred, other),
})

/** Completed beats everything else, then the row that changed last. */
export const isBetterProgressRow = (candidate: ContentProgress, current: ContentProgress | undefined) => {
  if (!current) return true
  const completed = Number(candidate.status === 'completed') - Number(current.status === 'completed')
  return completed !== 0 ? completed > 0 : Date.parse(candidate.updatedAt) > Date.parse(current.updatedAt)
}

/** Scene rows are known by their scene, all others by their content; null for a scene row without scene. */
export const getContentProgressKey = (row: {
  contentType: string
  contentId: string
  sceneId?: string | null
}): string | null => {
  if (row.contentType !== 'simulation_card') return `${row.contentType}:${row.contentId}`
  return row.sceneId ? `simulation_card:${row.sceneId}` : null
}

export const storedContentId = (step: Pick<ProgressStep, 'contentType' | 'contentId' | 'sceneId'>) =>
  step.contentType === 'simulation_card' ? `sim_card:${step.sceneId}` : step.contentId

/** The row as it will stand when the backend has taken the steps. */
export const projectProgress = (
  userId: string,
  stored: ContentProgress | null,
  steps: ProgressStep[],
): ContentProgress | null => {
  const first = steps[0]
  const last = steps.at(-1)
  if (!first || !last) return stored
  const base: ContentProgress = stored ?? {
    id: '',
    userId,
    contentType: last.contentType,
    contentId: storedContentId(last),
    courseItemId: null,
    sceneId: last.sceneId ?? null,
    episodeConversationId: null,
    status: 'not_started',
    metadata: {},
    startedAt: null,
    completedAt: null,
    createdAt: first.at,
    updatedAt: last.at,
  }
  const updatedAt = Date.parse(last.at) > Date.parse(base.updatedAt) ? last.at : base.updatedAt
  // Whoever has just done something sees it, whatever the clocks say.
  const fields = applyProgressSteps(stored && { ...stored, placedAt: null }, steps)
  return { ...base, ...fields, updatedAt }
}

/** Lays steps that still wait on the device over what the backend answered. */
export const layStepsOverRows = (
  userId: string,
  rows: ContentProgress[],
  steps: ProgressStep[],
): ContentProgress[] => {
  const waiting = new Map<string, ProgressStep[]>()
  for (const step of steps) {
    const key = getContentProgressKey(step)
    if (key) waiting.set(key, [...(waiting.get(key) ?? []), step])
  }
  const known = rows.map((row) => {
    const key = getContentProgressKey(row)
    const own = key && waiting.get(key)
    if (!own) return row
    waiting.delete(key)
    return projectProgress(userId, row, own) ?? row
  })
  const added = [...waiting.values()].flatMap((own) => projectProgress(userId, null, own) ?? [])
  return [...known, ...added]
}
