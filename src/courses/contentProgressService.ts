import { LoggerService } from '@/core/loggerService'
import { getCompletionLimitMs, outbox } from '@/core/outbox'
import type { OutboxEntry } from '@/core/outboxQueue'
import { readAllRows, readRowsByIds } from '@/core/readRows'
import { type UserContentProgressRow, UserContentProgressRowSchema } from '@/core/recordSchemas'
import type { CourseItem } from '@/core/records/course'
import {
  CONTENT_TYPES,
  type ContentProgress,
  type ContentProgressMetadata,
  type ContentProgressStatus,
  type ContentType,
} from '@/core/records/progress'
import { row, text } from '@/core/schema'
import { calculateCourseProgressSummary } from './model/courseProgressRules'
import {
  getContentProgressKey,
  isBetterProgressRow,
  layStepsOverRows,
  mergeProgressRows,
  type ProgressStep,
  projectProgress,
  storedContentId,
} from './model/progressRules'
import {
  contentProgressRows,
  identityFilter,
  mapContentProgressFromDb,
  progressTable,
} from './services/contentProgressRows'
import { resolveEpisodeConversation } from './services/episodeConversationOfSimulation'
import { createProgressSender, type ProgressStepPayload, toProgressStep } from './services/progressSender'
import { ProgressUpdatesChannel } from './services/progressUpdatesChannel'
import type { ProgressIdentity } from './services/writeProgress'
import type { ContentProgressLookup, ContentProgressMap } from './types'

export { getContentProgressKey } from './model/progressRules'
export { mapContentProgressFromDb } from './services/contentProgressRows'

const CATEGORY = 'ContentProgressService'
const PROGRESS_STEP = 'content_progress'
/** What lists read of a row, of which a learner has thousands. */
const LISTED_COLUMNS =
  'id, user_id, content_type, content_id, scene_id, status, metadata, started_at, completed_at, created_at, updated_at'

const byLatestUpdate = (a: ContentProgress, b: ContentProgress) =>
  Date.parse(b.updatedAt) - Date.parse(a.updatedAt)

const toMap = (rows: ContentProgress[]): ContentProgressMap => {
  const map: ContentProgressMap = new Map()
  for (const row of rows) {
    const key = getContentProgressKey(row)
    if (!key) throw new Error('simulation_card progress row missing sceneId')
    if (isBetterProgressRow(row, map.get(key))) map.set(key, row)
  }
  return map
}

/**
 * The one way to a learner's progress. A write is a step that is stored on the device first and sent from there;
 * reads show what the backend holds with the waiting steps laid over it.
 */
class ContentProgressServiceClass {
  private readonly updates = new ProgressUpdatesChannel()

  constructor() {
    outbox.register(
      PROGRESS_STEP,
      createProgressSender({ store: contentProgressRows, resolveEpisodeConversation }),
    )
  }

  async getProgress(userId: string, content: ContentProgressLookup): Promise<ContentProgress | null> {
    const key = getContentProgressKey(content)
    if (!key) throw new Error('simulation_card progress lookup requires sceneId')
    const read = async (): Promise<{ rows: ContentProgress[]; error?: unknown }> => {
      try {
        return await contentProgressRows.find(await this.identify(userId, content))
      } catch (error) {
        LoggerService.error(CATEGORY, 'Error fetching content progress', error)
        return { rows: [], error }
      }
    }
    const { result, steps } = await outbox.readAlongside<
      ProgressStepPayload,
      Awaited<ReturnType<typeof read>>
    >(userId, PROGRESS_STEP, read)
    const own = steps.filter((step) => step.record === key).map(toProgressStep)
    // Without the backend, what waits on the device is the latest that is known.
    if (result.error && own.length === 0) throw result.error
    const [row = null, duplicate] = result.rows
    return projectProgress(userId, row && duplicate ? mergeProgressRows(row, duplicate) : row, own)
  }

  async getProgressBatch(userId: string, lookups: ContentProgressLookup[]): Promise<ContentProgressMap> {
    if (lookups.length === 0) return new Map()
    const keys = new Set(lookups.map(getContentProgressKey))
    if (keys.has(null)) throw new Error('simulation_card batch progress requires sceneId')
    const sceneIds = new Set(lookups.flatMap((lookup) => lookup.sceneId ?? []))
    const contentIds = lookups.flatMap(({ contentType, contentId }) =>
      contentType === 'simulation_card' ? [] : contentId,
    )
    const context = `${CATEGORY}.getProgressBatch`
    const rows = await this.read(
      userId,
      'Error fetching batch progress',
      () => [
        this.contents(userId, contentIds, `${context}.regular`),
        this.scenes(userId, sceneIds, `${context}.simCards`),
      ],
      (step) => keys.has(getContentProgressKey(step)),
    )
    // One id may stand for several kinds of content.
    return toMap(rows.filter((row) => keys.has(getContentProgressKey(row))))
  }

  /** Which of these are finished, by their content's id or a scene's own. Reads nothing else of them. */
  async getCompleted(userId: string, contentType: ContentType, ids: string[]): Promise<Set<string>> {
    const column = contentType === 'simulation_card' ? 'scene_id' : 'content_id'
    const query = () =>
      progressTable()
        .select(column)
        .eq('user_id', userId)
        .eq('content_type', contentType)
        .eq('status', 'completed')
        .order('id')
    const { result, steps } = await outbox.readAlongside<ProgressStepPayload, { [key: string]: string }[]>(
      userId,
      PROGRESS_STEP,
      () => readRowsByIds(row({ [column]: text }), query, column, ids, `${CATEGORY}.getCompleted`),
    )
    const finished = steps
      .map(({ payload }) => payload)
      .filter((step) => step.contentType === contentType && step.status === 'completed')
      .map((step) => step.sceneId ?? step.contentId)
    return new Set([...result.map((found) => found[column]!), ...finished.filter((id) => ids.includes(id))])
  }

  /** What was finished on this device and may not have arrived yet. Asks no backend. */
  getWaitingCompletions(userId: string, contentType: ContentType): string[] {
    return outbox
      .waiting<ProgressStepPayload>(userId, PROGRESS_STEP)
      .filter(({ payload }) => payload.contentType === contentType && payload.status === 'completed')
      .map(({ payload }) => payload.contentId)
  }

  async getUserAllProgress(
    userId: string,
    contentTypes: readonly ContentType[] = CONTENT_TYPES,
  ): Promise<ContentProgress[]> {
    const rows = await this.read(
      userId,
      'Error fetching all user progress',
      () => [
        readRowsByIds(
          UserContentProgressRowSchema,
          () => this.own(userId),
          'content_type',
          contentTypes,
          `${CATEGORY}.getUserAllProgress`,
        ),
      ],
      (step) => contentTypes.includes(step.contentType),
    )
    return rows.sort(byLatestUpdate)
  }

  async getProgressByContentType(userId: string, contentType: ContentType): Promise<ContentProgress[]> {
    const rows = await this.read(
      userId,
      'Error fetching progress by content type',
      () => [
        readAllRows(
          UserContentProgressRowSchema,
          () => this.own(userId).eq('content_type', contentType),
          `${CATEGORY}.getProgressByContentType`,
        ),
      ],
      (step) => step.contentType === contentType,
    )
    return rows.sort(byLatestUpdate)
  }

  async getProgressForCourseItems(userId: string, items: CourseItem[]): Promise<ContentProgress[]> {
    const scenes = items.filter((item) => item.itemType === 'simulation_card')
    const itemIds = new Set(items.filter((item) => !scenes.includes(item)).map((item) => item.itemId))
    const sceneIds = new Set(scenes.map((item) => item.sceneId))
    if (sceneIds.has(undefined)) throw new Error('simulation_card course-item progress requires sceneId')
    return this.read(
      userId,
      'Error fetching progress for course items',
      () => [
        this.contents(userId, itemIds, `${CATEGORY}.getProgressForCourseItems.content`),
        this.scenes(userId, sceneIds as Set<string>, `${CATEGORY}.getProgressForCourseItems.simCards`),
      ],
      (step) => (step.sceneId ? sceneIds.has(step.sceneId) : itemIds.has(step.contentId)),
    )
  }

  async updateProgress(
    userId: string,
    content: ContentProgressLookup,
    status: ContentProgressStatus,
    metadata?: ContentProgressMetadata,
    /** When that was so, as ISO text; now, unless given. */
    at?: string,
  ): Promise<ContentProgress> {
    const { contentType, contentId, sceneId } = content
    const record = getContentProgressKey(content)
    LoggerService.info(CATEGORY, 'called', {
      userId: `${userId.slice(0, 8)}...`,
      contentType,
      contentId,
      sceneId: sceneId ?? null,
      status,
    })
    if (!record) {
      LoggerService.error(CATEGORY, 'simulation_card requires sceneId')
      throw new Error('simulation_card content type requires sceneId')
    }
    const payload: ProgressStepPayload = {
      contentType,
      contentId,
      status,
      ...(metadata && { metadata }),
      ...(contentType === 'simulation_card' && { sceneId }),
    }
    const entry = outbox.add({ kind: PROGRESS_STEP, userId, record, payload, at })
    const landed =
      status === 'completed' ? await outbox.whenLanded<ContentProgress>(entry, getCompletionLimitMs()) : null
    return landed ?? this.project(entry)
  }

  completeContent(userId: string, content: ContentProgressLookup, metadata?: ContentProgressMetadata) {
    return this.updateProgress(userId, content, 'completed', metadata)
  }

  async deleteProgress(userId: string, content: ContentProgressLookup): Promise<void> {
    const { contentType, contentId, sceneId } = content
    const record = getContentProgressKey(content)
    if (!record) throw new Error('simulation_card progress deletion requires sceneId')
    const identity = await this.identify(userId, content)
    outbox.discard(userId, PROGRESS_STEP, record)
    const { error } = await progressTable()
      .delete()
      .eq('user_id', userId)
      .eq('content_type', contentType)
      .or(identityFilter(identity))
    if (error) {
      LoggerService.error(CATEGORY, 'Error deleting content progress', error)
      throw error
    }
    LoggerService.info(CATEGORY, 'Deleted content progress', {
      contentType,
      contentId,
      sceneId: sceneId ?? null,
    })
  }

  subscribeToProgressUpdates(
    userId: string,
    onUpdate: (progress: ContentProgress) => void,
    onJoined?: () => void,
  ): { unsubscribe: () => void } {
    return this.updates.subscribe(userId, { onUpdate, onJoined })
  }

  async calculateCourseProgress(userId: string, courseId: string, courseItems: CourseItem[]) {
    if (courseItems.some((item) => item.itemType === 'simulation_card' && !item.sceneId)) {
      throw new Error('simulation_card course progress requires sceneId')
    }
    const progressMap = await this.getProgressBatch(
      userId,
      courseItems.map((item) => ({
        contentType: item.itemType,
        contentId: item.itemId,
        sceneId: item.sceneId,
      })),
    )
    return calculateCourseProgressSummary({ courseId, courseItems, progressMap })
  }

  /** A scene is named by its scene id here. */
  getItemStatus(
    progressMap: ContentProgressMap,
    contentType: ContentType,
    contentId: string,
  ): ContentProgressStatus {
    return progressMap.get(`${contentType}:${contentId}`)?.status ?? 'not_started'
  }

  private async identify(
    userId: string,
    { contentType, contentId, sceneId }: ContentProgressLookup,
  ): Promise<ProgressIdentity> {
    return {
      userId,
      contentType,
      contentId: storedContentId({ contentType, contentId, sceneId }),
      sceneId: contentType === 'simulation_card' ? (sceneId ?? null) : null,
      episodeConversationId: await resolveEpisodeConversation(contentType, contentId),
    }
  }

  private own(userId: string) {
    return progressTable().select(LISTED_COLUMNS).eq('user_id', userId).order('id')
  }

  private contents(userId: string, contentIds: Iterable<string>, context: string) {
    return readRowsByIds(
      UserContentProgressRowSchema,
      () => this.own(userId),
      'content_id',
      contentIds,
      context,
    )
  }

  private scenes(userId: string, sceneIds: Set<string>, context: string) {
    const query = () => this.own(userId).eq('content_type', 'simulation_card')
    return readRowsByIds(UserContentProgressRowSchema, query, 'scene_id', sceneIds, context)
  }

  private async read(
    userId: string,
    failure: string,
    reads: () => Promise<UserContentProgressRow[]>[],
    concerns: (step: ProgressStep) => boolean = () => true,
  ): Promise<ContentProgress[]> {
    const { result, steps } = await outbox.readAlongside<ProgressStepPayload, ContentProgress[]>(
      userId,
      PROGRESS_STEP,
      async () => {
        try {
          return (await Promise.all(reads())).flat().map(mapContentProgressFromDb)
        } catch (error) {
          LoggerService.error(CATEGORY, failure, error)
          throw error
        }
      },
    )
    return layStepsOverRows(userId, result, steps.map(toProgressStep).filter(concerns))
  }

  /** The row as far as the device knows it, while the backend hasn't answered. */
  private project(entry: OutboxEntry<ProgressStepPayload>): ContentProgress {
    const waiting = outbox
      .waiting<ProgressStepPayload>(entry.userId, PROGRESS_STEP)
      .filter(({ record, id }) => record === entry.record && id !== entry.id)
    return projectProgress(entry.userId, null, [...waiting, entry].map(toProgressStep))!
  }
}

export const ContentProgressService = new ContentProgressServiceClass()
