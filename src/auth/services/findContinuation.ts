import type { TableName } from '@/core/database'
import { readRow, readRows } from '@/core/readRows'
import { type Course, type CourseItem, TALKING_STYLES } from '@/core/records/course'
import { type Infer, nullable, number, optional, row, type Schema, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { CourseService } from '@/courses/courseService'
import { buildCourseContinuation } from '@/courses/sceneContinuations'
import type { OnboardingContinuation, OnboardingSession } from '@/learner/onboardingTypes'
import { buildAuthRouteContinuationFromCourseItem } from '@/roadmap/courseItemContinuation'
import type { Finding, Search } from '../model/placeLearner'

/** Rebuilds from courses and progress what a learner's stored session no longer says. */
export async function findContinuation(
  search: Search,
  session: OnboardingSession,
  userId: string,
): Promise<Finding> {
  switch (search) {
    case 'pendingItem': {
      const pending = session.pendingContinuation
      if (pending?.type !== 'course_item') return 'nothing'
      const { courseId, courseItemId, deferredProgressUpdate } = pending.params
      const found = await findItem(courseId, [courseItemId])
      // Only the launcher records a completion that was held back.
      return found && deferredProgressUpdate ? pending : continueAt(found, userId)
    }
    case 'recommendedItem':
      return continueAt(
        await findItem(session.recommendedCourseId, [session.recommendedCourseItemId]),
        userId,
      )
    case 'unfinishedContent':
      return findUnfinishedContent(userId)
    case 'finishedScene':
      return (await findFinishedScene(userId)) ?? 'nothing'
  }
}

const from = <Name extends TableName>(table: Name) => SupabaseService.getClient().from(table)

const CONTEXT = 'findContinuation'
const rowOf = <T>(schema: Schema<T>, query: Parameters<typeof readRow>[1]) => readRow(schema, query, CONTEXT)

type FoundItem = { course: Course; item: CourseItem }

/** The item of a course that goes by one of these ids. */
async function findItem(courseId: string | null, ids: (string | null)[]): Promise<FoundItem | null> {
  const course = courseId && ids.some(Boolean) ? await CourseService.getCourseWithItems(courseId) : null
  const item = course?.items.find(({ id, sceneId }) => ids.includes(id) || ids.includes(sceneId ?? id))
  return course && item ? { course, item } : null
}

async function continueAt(found: FoundItem | null, userId: string): Promise<Finding> {
  return found ? buildAuthRouteContinuationFromCourseItem(found.course, found.item, userId) : 'nothing'
}

const ProgressSchema = row({
  content_id: text,
  course_item_id: nullable(text),
  scene_id: nullable(text),
  episode_conversation_id: nullable(text),
  metadata: nullable(row({ completedSegments: optional(number), totalSegments: optional(number) })),
})
type ProgressRow = Infer<typeof ProgressSchema>

const newestProgress = (userId: string, contentType: string, status: string) =>
  rowOf(
    ProgressSchema,
    from('user_content_progress')
      .select('content_id, course_item_id, scene_id, episode_conversation_id, metadata')
      .eq('user_id', userId)
      .eq('content_type', contentType)
      .eq('status', status)
      .order('updated_at', { ascending: false })
      .limit(1),
  )

const SceneSchema = row({
  id: text,
  episode_id: text,
  source_course_item_id: nullable(text),
  title: nullable(text),
})
type SceneRow = Infer<typeof SceneSchema>

/** A progress row names its scene by the scene's id or, when it is old, by a course item. */
async function findScene({ scene_id, course_item_id }: ProgressRow): Promise<SceneRow | null> {
  const by = (column: string, value: string | null) =>
    value
      ? rowOf(
          SceneSchema,
          from('scenes')
            .select('id, episode_id, source_course_item_id, title')
            .eq(column, value)
            .maybeSingle(),
        )
      : null
  return (await by('id', scene_id)) ?? (await by('source_course_item_id', course_item_id))
}

const ConversationSchema = row({ id: text, episode_id: text, simulation_id: text })
type ConversationRow = Infer<typeof ConversationSchema>
const CONVERSATION = 'id, episode_id, simulation_id'
const SURFACES = ['standalone', 'course', 'legacy']

/** Several courses may play one simulation: the one that stands by itself comes first, then by order. */
async function findConversation(progress: ProgressRow): Promise<ConversationRow | null> {
  const own = progress.episode_conversation_id
  const named =
    own &&
    (await rowOf(
      ConversationSchema,
      from('episode_conversations').select(CONVERSATION).eq('id', own).maybeSingle(),
    ))
  if (named) return named

  const query = from('episode_conversations').select(CONVERSATION).eq('simulation_id', progress.content_id)
  const candidates = await Promise.all(
    (await readRows(ConversationSchema, query, CONTEXT)).map(async (row) => ({
      row,
      course: await CourseService.getCourse(row.episode_id),
    })),
  )
  const rank = ({ course }: (typeof candidates)[number]) => SURFACES.indexOf(course?.surfaceType ?? 'legacy')
  const order = ({ course }: (typeof candidates)[number]) => course?.displayOrder ?? Number.MAX_SAFE_INTEGER
  return candidates.sort((a, b) => rank(a) - rank(b) || order(a) - order(b))[0]?.row ?? null
}

async function findUnfinishedContent(userId: string): Promise<Finding> {
  const sceneProgress = await newestProgress(userId, 'simulation_card', 'in_progress')
  if (sceneProgress) {
    const scene = await findScene(sceneProgress)
    const ids = scene && [scene.id, scene.source_course_item_id]
    return continueAt(ids && (await findItem(scene.episode_id, ids)), userId)
  }
  const progress = await newestProgress(userId, 'simulation', 'in_progress')
  const conversation = progress && (await findConversation(progress))
  // A course that stands by itself may have no scenes, and so no items.
  const course = conversation && (await CourseService.getCourse(conversation.episode_id))
  if (!course) return 'nothing'
  return buildCourseContinuation('VideoSimulation', {
    videoId: progress.content_id,
    source: 'course',
    sourceTab: 'course',
    sourceCourseId: course.id,
    sourceCourseItemId: conversation.id,
    episodeConversationId: conversation.id,
    sourceCourseItemDomainType: 'episode_conversation',
    sourceScreen: 'CourseOverview',
    talkingStyle: course.talkingStyle || 'polite',
    ...(course.title && { sourceCourseItemTitle: course.title }),
  })
}

/** The completion page of the scene that the learner finished last. */
async function findFinishedScene(userId: string): Promise<OnboardingContinuation | null> {
  const progress = await newestProgress(userId, 'simulation_card', 'completed')
  const scene = progress && (await findScene(progress))
  if (!scene) return null
  const [course, [conversation, another]] = await Promise.all([
    rowOf(
      row({ talking_style: nullable(text), character_id: nullable(text) }),
      from('courses').select('talking_style, character_id').eq('id', scene.episode_id).maybeSingle(),
    ),
    readRows(
      ConversationSchema,
      from('episode_conversations').select(CONVERSATION).eq('episode_id', scene.episode_id).limit(2),
      CONTEXT,
    ),
  ])
  // With two conversations nobody knows which one it was.
  if (!course || !conversation?.simulation_id || another) return null
  const character = course.character_id
    ? await rowOf(
        row({ roman_name: nullable(text) }),
        from('characters').select('roman_name').eq('id', course.character_id).maybeSingle(),
      ).catch(() => null)
    : null
  return {
    type: 'auth_route',
    params: {
      screen: 'Course',
      params: {
        screen: 'SimulationComplete',
        params: {
          courseId: scene.episode_id,
          videoId: conversation.simulation_id,
          characterName: character?.roman_name ?? '',
          sceneTitle: scene.title ?? '',
          talkingStyle: TALKING_STYLES.find((style) => style === course.talking_style),
          sourceScreen: 'CourseOverview',
          sourceTab: 'course',
          sourceCourseItemId: scene.id,
          episodeConversationId: conversation.id,
          sceneId: scene.id,
          completedSegments: progress.metadata?.completedSegments ?? 0,
          totalSegments: progress.metadata?.totalSegments ?? 0,
          lessonId: scene.id,
          lessonNumber: 1,
        },
      },
    },
  }
}
