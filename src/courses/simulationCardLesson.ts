import { spare } from '@/core/readRows'
import type { CourseItem } from '@/core/records/course'
import type { LessonWithProgress } from '@/core/records/lesson'
import { buildPublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { CardTemplateService } from '@/vocabulary/cardTemplateService'
import { CourseItemVocabularyService } from '@/vocabulary/courseItemVocabularyService'
import { FallbackVocabularyService } from '@/vocabulary/fallbackVocabularyService'
import { EpisodeSceneReadService } from './episodeSceneReadService'
import { reorderWithImageQuizBatches } from './model/imageQuizBatches'
import { getFirstPlayablePhase, resolveSimulationInfoFromShadowData } from './model/sceneSimulation'
import { SceneSimulationService } from './sceneSimulationService'
import type { ScenePhasePlaybackScope, SimulationCardLesson, SimulationInfo } from './types'

type SceneItem = Pick<CourseItem, 'id' | 'sceneId' | 'title'> & { courseId?: string }

const FALLBACK_WORDS = 15
const FALLBACK_SENTENCES = 10

/** With its course known, a scene's place comes from the episode's tables, which are mostly at hand. */
async function findSimulationInfo(sceneId: string, courseId?: string): Promise<SimulationInfo | null> {
  if (!courseId) return SceneSimulationService.getSimulationInfoForCourseItem(sceneId)
  const episode = await EpisodeSceneReadService.getEpisodeSceneShadowData(courseId)
  return resolveSimulationInfoFromShadowData(episode, sceneId)
}

/**
 * A scene's flash cards in the order in which they are played, with the range of the video that the scene covers.
 * Nothing for a scene without words.
 */
export async function buildSimulationCardLesson(
  item: SceneItem,
  userId?: string | null,
): Promise<SimulationCardLesson | undefined> {
  const sceneId = item.sceneId?.trim()
  const lookupId = sceneId || item.id.trim() || item.id
  const [vocabulary, info] = await Promise.all([
    sceneId
      ? CourseItemVocabularyService.getVocabularyWithRolesForScene(sceneId)
      : CourseItemVocabularyService.getVocabularyWithRoles(lookupId),
    findSimulationInfo(lookupId, item.courseId),
  ])
  if (vocabulary.length === 0) return undefined

  const ownKeys = vocabulary.map(({ storageKey }) => storageKey)
  const draw = (mediaType: 'word' | 'sentence', count: number) =>
    spare(
      FallbackVocabularyService.getFallbackOptions(userId ?? undefined, { mediaType }, ownKeys, count),
      [],
    )
  const fallback = await Promise.all([draw('word', FALLBACK_WORDS), draw('sentence', FALLBACK_SENTENCES)])
  const cards = reorderWithImageQuizBatches(CardTemplateService.generateCards(vocabulary, fallback.flat()))
  if (cards.length === 0) return undefined

  const { simulationId, segmentStart, segmentEnd, segmentPhase } = info ?? {}
  const range =
    simulationId && typeof segmentEnd === 'number'
      ? { simulationId, segmentStart: segmentStart ?? 0, segmentEnd, ...(segmentPhase && { segmentPhase }) }
      : null
  const now = new Date().toISOString()
  return {
    id: item.id,
    lesson_number: 1,
    title: item.title ?? '',
    subtitle: '',
    level: 1,
    korean_level: 'beginner',
    lesson_type: 'simulation_card',
    data: {
      cards,
      lessonType: range ? 'segment' : 'vocabulary_template',
      generatedAt: now,
      ...(simulationId && {
        thumbnailUrl: buildPublicStorageAssetUrl({
          bucket: 'video-simulations',
          path: `${simulationId}/thumbnail.jpg`,
        }),
      }),
      ...range,
    },
    created_at: now,
  }
}

/** Where one phase of a scene plays; null when it can't be told. */
export async function getScenePhasePlaybackScope(asked: {
  courseId: string
  sceneId?: string
  courseItemId?: string
  phaseType: 'teaching' | 'conversation'
}): Promise<ScenePhasePlaybackScope | null> {
  const episode = await EpisodeSceneReadService.getEpisodeSceneShadowData(asked.courseId).catch(() => null)
  const [sceneId, courseItemId] = [asked.sceneId?.trim(), asked.courseItemId?.trim()]
  const scene = episode?.scenes.find(
    ({ id, sourceCourseItemId }) => id === sceneId || (courseItemId && sourceCourseItemId === courseItemId),
  )
  const phase = episode && scene && getFirstPlayablePhase(episode, scene, asked.phaseType)
  if (!phase) return null
  return {
    videoId: phase.sourceContentId,
    segmentRange: { start: phase.segmentStart ?? 0, end: phase.segmentEnd },
  }
}

/** A lesson as a route can carry it: its date is text. */
export function serializeLessonWithProgressForNavigation<L extends LessonWithProgress | undefined>(
  lesson: L,
): L {
  if (!lesson) return lesson
  const createdAt: unknown = lesson.created_at
  return { ...lesson, created_at: createdAt instanceof Date ? createdAt.toISOString() : createdAt }
}
