import { readRowsByIds } from '@/core/readRows'
import type { TalkingStyle } from '@/core/records/course'
import { row, text } from '@/core/schema'
import { SupabaseService } from '@/core/supabaseService'
import { CourseService } from '@/courses/courseService'
import { EpisodeSceneReadService } from '@/courses/episodeSceneReadService'
import { buildSimulationCardLesson } from '@/courses/simulationCardLesson'
import type { SegmentRange } from '@/courses/simulationRecords'
import type { ScenePhaseShadow } from '@/courses/types'
import { VideoSimulationService } from '@/simulation/videoSimulationService'
import { sceneLessonParams } from '../model/cardFixtures'
import { toTalkingStyle } from '../model/links'
import { courseTarget, withTarget } from '../model/targets'
import type { QAScenarioRequest, QAScenarioTarget } from '../model/types'

/** A scene of the backend's content, with its course and the stretches of film that it plays. */
type ShadowSceneFixture = {
  courseId: string
  talkingStyle?: TalkingStyle
  sceneId: string
  courseItemId: string
  sceneTitle: string
  simulationId: string
  teachingSourceRange: SegmentRange | null
  conversationSourceRange: SegmentRange | null
}

function rangeOf(phases: ScenePhaseShadow[], sceneId: string, phaseType: string): SegmentRange | null {
  const phase = phases.filter((one) => one.sceneId === sceneId && one.phaseType === phaseType).at(-1)
  return phase && phase.segmentEnd !== null ? { start: phase.segmentStart ?? 0, end: phase.segmentEnd } : null
}

/** In the order of the courses, and within a course in that of its scenes. */
async function listShadowSceneFixtures(): Promise<ShadowSceneFixture[]> {
  const courses = await CourseService.getCourses()
  const episodes = await EpisodeSceneReadService.getEpisodeSceneShadowDataBatch(courses.map(({ id }) => id))
  return courses.flatMap((course) => {
    const { episodeConversation, scenes, scenePhases } = episodes.get(course.id)!
    if (!episodeConversation) return []
    return scenes.map((scene) => ({
      courseId: course.id,
      talkingStyle: toTalkingStyle(course.talkingStyle),
      sceneId: scene.id,
      courseItemId: scene.sourceCourseItemId ?? scene.id,
      sceneTitle: scene.title || course.title || 'Simulation Scene',
      simulationId: episodeConversation.simulationId,
      teachingSourceRange: rangeOf(scenePhases, scene.id, 'teaching'),
      conversationSourceRange: rangeOf(scenePhases, scene.id, 'conversation'),
    }))
  })
}

async function findSceneWithFilm(scenes: ShadowSceneFixture[]) {
  const filled = await readRowsByIds(
    row({ id: text }),
    () =>
      SupabaseService.getClient().from('video_simulations').select('id').not('data', 'is', null).order('id'),
    'id',
    scenes.map(({ simulationId }) => simulationId),
    'QAScenarioRunner.findSceneWithFilm',
  ).catch(() => [])
  return scenes.find(({ simulationId }) => filled.some(({ id }) => id === simulationId))
}

/** The first scene whose teaching really starts, and what opens it. */
async function findTeachingPrelessonFixture(scenes: ShadowSceneFixture[]) {
  for (const scene of scenes) {
    const { simulationId, courseId, courseItemId, sceneId, teachingSourceRange, talkingStyle } = scene
    if (!teachingSourceRange) continue
    const teaching = {
      videoId: simulationId,
      sourceCourseId: courseId,
      sourceCourseItemDomainType: 'scene',
      teachingSourceRange,
      sessionEntryKind: 'teaching_prelesson',
      useTeachingSegments: true,
    } as const
    const boot = await VideoSimulationService.getSimulationBootData({ ...teaching, courseItemId }).catch(
      () => null,
    )
    if (!boot?.isTeachingPrelesson) continue
    const params = { ...teaching, source: 'course', sourceCourseItemId: courseItemId, sceneId, talkingStyle }
    return { scene, params, characterName: boot.metadata.characterName }
  }
  return undefined
}

const lessonOf = ({ sceneId, courseId, sceneTitle }: ShadowSceneFixture) =>
  buildSimulationCardLesson({ id: sceneId, sceneId, courseId, title: sceneTitle })

/** What the screens at the end of a teaching or a scene say about it. */
const summaryOf = (scene: ShadowSceneFixture) => ({
  courseId: scene.courseId,
  videoId: scene.simulationId,
  sceneTitle: scene.sceneTitle,
  talkingStyle: scene.talkingStyle,
  sourceCourseItemId: scene.courseItemId,
  sceneId: scene.sceneId,
})

const resolvers: Record<string, (scenes: ShadowSceneFixture[]) => Promise<QAScenarioTarget | undefined>> = {
  async 'course.roadmap-simulation'(scenes) {
    const scene = await findSceneWithFilm(scenes)
    if (!scene) return undefined
    const { courseId, talkingStyle, sceneId } = scene
    return courseTarget('CourseRoadmap', { courseId, talkingStyle, autoStartCourseItemId: sceneId })
  },
  async 'course.lesson-content'([scene]) {
    const lesson = scene && (await lessonOf(scene))
    return lesson && courseTarget('LessonContent', sceneLessonParams(lesson, scene))
  },
  async 'course.video-simulation'(scenes) {
    const scene = await findSceneWithFilm(scenes)
    return scene && courseTarget('VideoSimulation', { videoId: scene.simulationId, source: 'list' })
  },
  async 'course.teaching-session-entry'(scenes) {
    const found = await findTeachingPrelessonFixture(scenes)
    if (!found) return undefined
    return courseTarget('VideoSimulation', {
      ...found.params,
      sourceCourseItemTitle: found.scene.sceneTitle,
      showTeachingStartScreen: true,
    })
  },
  async 'course.teaching-complete'(scenes) {
    const found = await findTeachingPrelessonFixture(scenes)
    if (!found) return undefined
    const { scene, params, characterName } = found
    return courseTarget('TeachingCompletion', {
      ...summaryOf(scene),
      characterName,
      teachingSourceRange: params.teachingSourceRange,
      simulationParams: { ...params, newSegmentStart: params.teachingSourceRange.start },
    })
  },
  async 'course.simulation-complete'(scenes) {
    const scene = scenes.find(({ conversationSourceRange }) => conversationSourceRange)
    const range = scene?.conversationSourceRange
    const lesson = scene && (await lessonOf(scene))
    if (!range || !lesson) return undefined
    const segments = range.end - range.start + 1
    return courseTarget('SimulationComplete', {
      ...summaryOf(scene),
      lessonId: lesson.id,
      lessonNumber: lesson.lesson_number || 1,
      completedSegments: segments,
      totalSegments: segments,
    })
  },
}

/** Rebuilds a scenario's target around the first suitable scene. Without one, the catalogue's target stays. */
export async function resolveHarnessScenarioRequest(request: QAScenarioRequest): Promise<QAScenarioRequest> {
  const resolve = resolvers[request.scenario.id]
  const target = resolve && (await resolve(await listShadowSceneFixtures().catch(() => [])))
  return target ? withTarget(request, target) : request
}
