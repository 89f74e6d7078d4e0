import { getTranslated } from '@/core/contentTranslation'
import { LoggerService } from '@/core/loggerService'
import { readAllRows, readRow } from '@/core/readRows'
import { TranslationsSchema } from '@/core/recordSchemas'
import type { LessonTag, LessonWithProgress, UserLessonProgress } from '@/core/records/lesson'
import { KOREAN_LEVELS } from '@/core/records/lesson'
import type { ContentProgress } from '@/core/records/progress'
import {
  anything,
  boolean,
  type Infer,
  list,
  nullable,
  number,
  oneOf,
  optional,
  row,
  text,
} from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { withTimeLimit } from '@/core/withTimeLimit'
import { ContentProgressService } from '@/courses/contentProgressService'

const CATEGORY = 'LessonProgressService'
/** Keeping a step never waits longer than this for what the backend holds. */
const READ_LIMIT_MS = 1500

const VIDEOS = 'lesson_videos(id, display_order, exposure_start_time, exposure_end_time, video_id(video_id))'
const LIST_COLUMNS = `id, lesson_number, title, title_i18n, subtitle, subtitle_i18n, level, korean_level, lesson_type, is_new, emoji, difficulty, tags, category_id, created_at, ${VIDEOS}`

const TagSchema = row({ id: text, name: text, color: text })
const LessonSchema = row({
  id: text,
  lesson_number: number,
  title: text,
  title_i18n: TranslationsSchema,
  subtitle: optional(text),
  subtitle_i18n: TranslationsSchema,
  level: number,
  korean_level: oneOf(KOREAN_LEVELS),
  lesson_type: text,
  is_new: boolean,
  emoji: optional(text),
  difficulty: optional(text),
  tags: optional(list(text)),
  category_id: optional(text),
  created_at: text,
  /** Each card is checked when the lesson opens: one that is broken costs only itself. */
  data: anything,
  lesson_videos: list(
    row({
      id: text,
      display_order: number,
      exposure_start_time: number,
      exposure_end_time: number,
      video_id: nullable(row({ video_id: text })),
    }),
  ),
})
type LessonRow = Infer<typeof LessonSchema>

const contentOf = (lessonId: string) => ({ contentType: 'card', contentId: lessonId }) as const

export const getVideoId = (reference: { video_id: string } | null): string => reference?.video_id ?? ''

/** Whatever the metadata holds stands beside the named fields, so that an interrupted pass travels along. */
export const toUserLessonProgress = (row: ContentProgress, lessonId: string): UserLessonProgress => ({
  id: row.id,
  user_id: row.userId,
  lesson_id: lessonId,
  current_problem_index: row.metadata?.problemIndex ?? 0,
  total_problems: row.metadata?.totalProblems ?? 0,
  status: row.status,
  started_at: row.startedAt ?? undefined,
  completed_at: row.completedAt ?? undefined,
  updated_at: row.updatedAt,
  ...row.metadata,
})

function toLesson(
  { title_i18n, subtitle_i18n, ...row }: LessonRow,
  tags: Map<string, LessonTag>,
): LessonWithProgress {
  return {
    ...row,
    title: getTranslated(row.title, title_i18n),
    subtitle: getTranslated(row.subtitle, subtitle_i18n) || undefined,
    lesson_type: row.lesson_type as LessonWithProgress['lesson_type'],
    data: row.data as LessonWithProgress['data'],
    emoji: row.emoji ?? undefined,
    difficulty: row.difficulty ?? undefined,
    category_id: row.category_id ?? undefined,
    tags: (row.tags ?? []).flatMap((id) => tags.get(id) ?? []),
    videos: row.lesson_videos.map((video) => ({ ...video, video_id: getVideoId(video.video_id) })),
  }
}

/** Lessons by difficulty, in the order in which each difficulty first appears, numbered within it. */
function groupByDifficulty(rows: LessonRow[]): LessonRow[] {
  const groups = new Map<string, LessonRow[]>()
  for (const row of rows) {
    const key = row.difficulty || 'unknown'
    groups.set(key, [...(groups.get(key) ?? []), row])
  }
  return [...groups.values()].flatMap((group) =>
    group.map((row, index) => ({ ...row, lesson_number: index + 1 })),
  )
}

/** The library's card lessons and the learner's progress on them. */
class LessonProgressServiceClass {
  /** The latest write of each lesson: a position never overtakes the one after it. */
  private readonly writes = new Map<string, Promise<unknown>>()

  async getLessonsWithProgress(userId: string): Promise<LessonWithProgress[]> {
    const query = () =>
      SupabaseService.getClient()
        .from('lessons')
        .select(LIST_COLUMNS)
        .eq('lesson_type', 'card')
        .order('created_at')
        .order('id')
    const [lessons, tags] = await Promise.all([
      readAllRows(LessonSchema, query, `${CATEGORY}.getLessonsWithProgress`).catch((error) => {
        LoggerService.error(CATEGORY, 'Error fetching lessons', error, { lessonsError: error })
        throw error
      }),
      this.readTags((tagsError) =>
        LoggerService.error(CATEGORY, 'Error fetching tags', tagsError, { tagsError }),
      ),
    ])
    const rows = await ContentProgressService.getProgressBatch(
      userId,
      lessons.map(({ id }) => contentOf(id)),
    )
    return groupByDifficulty(lessons).map((row) => {
      const progress = rows.get(`card:${row.id}`)
      return { ...toLesson(row, tags), progress: progress && toUserLessonProgress(progress, row.id) }
    })
  }

  async getFullLesson(lessonId: string): Promise<LessonWithProgress> {
    const query = SupabaseService.getClient()
      .from('lessons')
      .select(`*, ${VIDEOS}`)
      .eq('id', lessonId)
      .single()
    const lesson = await readRow(LessonSchema, query, `${CATEGORY}.getFullLesson`).catch((error) => {
      LoggerService.error(CATEGORY, 'Error fetching full lesson', error)
      throw error
    })
    if (!lesson) throw new Error(`Lesson not found with ID: ${lessonId}`)
    return toLesson(lesson, await this.readTags())
  }

  async getLessonProgress(userId: string, lessonId: string): Promise<UserLessonProgress | null> {
    const row = await ContentProgressService.getProgress(userId, contentOf(lessonId))
    return row && toUserLessonProgress(row, lessonId)
  }

  /**
   * Keeps the index of the card about to be shown; at the end of the lesson it counts as completed. With the
   * progress that the lesson was opened with, the step is on the device when this returns; without it the
   * backend is asked first.
   */
  updateProblemIndex(
    userId: string,
    lessonId: string,
    problemIndex: number,
    totalProblems?: number,
    opened?: Pick<UserLessonProgress, 'total_problems'> | null,
  ): Promise<UserLessonProgress> {
    const keep = async (stored: typeof opened) => {
      // A lesson that has grown since isn't over at its old length.
      const total = Math.max(stored?.total_problems ?? 0, totalProblems ?? 0)
      if (!total) throw new Error('Lesson progress not found. Please start the lesson first.')
      const status = problemIndex >= total ? 'completed' : 'in_progress'
      const metadata = { problemIndex, totalProblems: total }
      const row = await ContentProgressService.updateProgress(userId, contentOf(lessonId), status, metadata)
      return toUserLessonProgress(row, lessonId)
    }
    if (opened !== undefined) return keep(opened)
    const key = `${userId}:${lessonId}`
    const write = (this.writes.get(key) ?? Promise.resolve())
      .catch(() => {})
      .then(async () => keep(await this.readStored(userId, lessonId, totalProblems !== undefined)))
    this.writes.set(key, write)
    const forget = () => {
      if (this.writes.get(key) === write) this.writes.delete(key)
    }
    write.then(forget, forget)
    return write
  }

  /** With the number of cards at hand nothing is read first: the step is on the device when this returns. */
  async completeLesson(userId: string, lessonId: string, totalProblems = 0): Promise<UserLessonProgress> {
    const total = totalProblems || (await this.readStored(userId, lessonId, true))?.total_problems || 1
    const row = await ContentProgressService.completeContent(userId, contentOf(lessonId), {
      problemIndex: total,
      totalProblems: total,
    })
    return toUserLessonProgress(row, lessonId)
  }

  /** Without a connection a step is kept all the same, as far as it says enough by itself. */
  private async readStored(userId: string, lessonId: string, isOptional: boolean) {
    try {
      return await withTimeLimit(this.getLessonProgress(userId, lessonId), READ_LIMIT_MS)
    } catch (error) {
      if (!isOptional) throw error
      return null
    }
  }

  private async readTags(onError?: (error: unknown) => void): Promise<Map<string, LessonTag>> {
    const query = () => SupabaseService.getClient().from('tags').select('id, name, color').order('id')
    const tags = await readAllRows(TagSchema, query, `${CATEGORY}.readTags`).catch((error) => {
      onError?.(error)
      return []
    })
    return new Map(tags.map((tag) => [tag.id, tag]))
  }
}

export const LessonProgressService = new LessonProgressServiceClass()
