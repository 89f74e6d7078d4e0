import { getCompletionLimitMs } from '@/core/outbox'
import type { CourseItem } from '@/core/records/course'
import type { ContentProgress, ContentProgressMetadata, ContentType } from '@/core/records/progress'
import { SupabaseService } from '@/core/supabaseService'
import { withTimeLimit } from '@/core/withTimeLimit'
import { ContentProgressService } from './contentProgressService'
import { CourseService } from './courseService'
import { getCourseItemProgressKey, getCourseStatus } from './model/courseProgressRules'
import { isSimulationMetadata } from './model/progressRules'
import type {
  CourseItemProgress,
  CourseProgress,
  ItemProgressUpdateRequest,
  ItemProgressUpdateResult,
} from './types'

const CARD_FIELDS = ['problemIndex', 'totalProblems'] as const
const RETRY_FIELDS = ['retryPhase', 'retryQueue', 'retryPosition', 'retryCounts', 'missedCards'] as const
const SEGMENT_FIELDS = [
  'completedSegments',
  'totalSegments',
  'teachingCompletedOnly',
  'teachingInProgress',
] as const

const pick = (metadata: ContentProgressMetadata, fields: readonly (keyof ContentProgressMetadata)[]) =>
  Object.fromEntries(
    fields.flatMap((field) => (metadata[field] === undefined ? [] : [[field, metadata[field]]])),
  ) as ContentProgressMetadata

/** The progress of one course, seen over the learner's rows of content progress. */
class CourseProgressServiceClass {
  async getCourseProgress(userId: string, courseId: string): Promise<CourseProgress | null> {
    const course = await CourseService.getCourseWithItems(courseId)
    if (!course || course.items.length === 0) return null
    const rows = await ContentProgressService.getProgressBatch(
      userId,
      course.items.map((item) => ({
        contentType: item.itemType,
        contentId: this.getContentIdForItem(item),
        sceneId: item.sceneId,
      })),
    )
    return {
      id: '',
      userId,
      courseId,
      status: getCourseStatus(course.items, rows),
      itemProgress: [...rows.values()].map((row) => this.toCourseItemProgress(row)),
    }
  }

  async updateItemProgress({
    userId,
    courseId,
    itemType,
    itemId,
    status,
    metadata,
    sceneId,
  }: ItemProgressUpdateRequest): Promise<ItemProgressUpdateResult> {
    const begun = Date.now()
    const row = await ContentProgressService.updateProgress(
      userId,
      { contentType: itemType, contentId: itemId, sceneId },
      status,
      this.toContentMetadata(itemType, metadata),
    )
    // The step is safe on the device. Nobody waits long for what it means to the course.
    const timeLeft = Math.max(0, getCompletionLimitMs() - (Date.now() - begun))
    const inTime = <T>(read: Promise<T>) => withTimeLimit(read, timeLeft).catch(() => undefined)
    const [progress, courseTitle] = await Promise.all([
      inTime(this.getCourseProgress(userId, courseId)),
      inTime(this.getCourseTitle(courseId)),
    ])
    const own = this.toCourseItemProgress(row)
    // The course is finished by the first completion of its last item, which a row remembers.
    const completedNow = Boolean(row.completedAt) && row.completedAt === row.placedAt
    return {
      progress: progress ?? { id: '', userId, courseId, status: 'in_progress', itemProgress: [own] },
      courseCompleted: progress?.status === 'completed' && completedNow,
      courseId,
      courseTitle,
      row,
    }
  }

  getContentIdForItem(item: CourseItem): string {
    return item.itemType === 'simulation_card' ? this.requireSceneId(item) : item.itemId
  }

  getItemProgress(
    progress: CourseProgress,
    itemType: ContentType,
    itemId: string,
  ): CourseItemProgress | undefined {
    return progress.itemProgress.find((item) => item.itemType === itemType && item.itemId === itemId)
  }

  /** Keeps what belongs to the item's type; the fields that are there tell cards from segments later on. */
  toContentMetadata(
    itemType: ContentType,
    metadata?: ContentProgressMetadata,
  ): ContentProgressMetadata | undefined {
    if (!metadata) return undefined
    switch (itemType) {
      case 'card':
        return pick(metadata, [...CARD_FIELDS, ...RETRY_FIELDS])
      case 'simulation_card':
        return pick(
          metadata,
          isSimulationMetadata(pick(metadata, SEGMENT_FIELDS))
            ? SEGMENT_FIELDS
            : [...CARD_FIELDS, ...RETRY_FIELDS],
        )
      case 'simulation':
        return pick(metadata, SEGMENT_FIELDS)
      case 'conversation':
        return pick(metadata, ['sessionId', 'messageCount'])
      case 'video':
        return pick(metadata, ['completionPercentage'])
      default:
        return metadata
    }
  }

  toCourseItemProgress(row: ContentProgress): CourseItemProgress {
    return {
      itemType: row.contentType,
      itemId: row.contentType === 'simulation_card' ? (row.sceneId ?? row.contentId) : row.contentId,
      status: row.status,
      completedAt: row.completedAt,
      metadata: row.metadata,
    }
  }

  requireSceneId(item: CourseItem): string {
    if (item.itemType !== 'simulation_card') {
      throw new Error(`requireSceneId called for non-scene item type: ${item.itemType}`)
    }
    if (!item.sceneId) throw new Error(`simulation_card item ${item.id} requires sceneId`)
    return item.sceneId
  }

  getBatchProgressKey(item: CourseItem): string {
    const key = getCourseItemProgressKey(item)
    if (!key) throw new Error('simulation_card batch progress requires sceneId')
    return key
  }

  private async getCourseTitle(courseId: string): Promise<string | undefined> {
    const { data } = await SupabaseService.getClient()
      .from('courses')
      .select('title')
      .eq('id', courseId)
      .single()
    return data?.title
  }
}

export const CourseProgressService = new CourseProgressServiceClass()
