import type { Row } from '../../database'
import type { Rule } from '../checkContent'
import { groupBy, record, records, text } from './values'

const surfaces: Record<string, string[]> = {
  course: ['course'],
  standalone: ['simulation'],
  legacy: ['legacy'],
}

const agreeingSurface: Rule = ({ rows, report }) => {
  for (const course of rows('courses')) {
    const allowed = surfaces[text(course.surface_type)]
    if (!allowed) report('courses', course, '"surface_type" is missing')
    else if (text(course.course_type) !== '' && !allowed.includes(text(course.course_type))) {
      report(
        'courses',
        course,
        `"course_type" ${course.course_type} does not fit surface ${course.surface_type}`,
      )
    }
  }
}

/** Courses in one place of a category are one course in several talking styles. */
const distinctPlaces: Rule = ({ rows, report }) => {
  const places = groupBy(
    rows('courses').filter((course) => course.surface_type === 'course'),
    (course) => [course.character_id, course.category_id, course.display_order].join(),
  )
  for (const courses of places.values()) {
    const styles = new Set(courses.map((course) => text(course.talking_style) || 'polite'))
    if (styles.size < courses.length) {
      report('courses', courses[1]!, `has the place and the talking style of ${courses[0]!.id}`)
    }
  }
}

/** A learner is shown the role plays of the character they have picked, or everybody's when there are none. */
const noSingleRolePlay: Rule = ({ rows, report }) => {
  const courses = rows('courses').filter((course) => course.surface_type === 'course')
  for (const level of groupBy(courses, (course) => text(course.difficulty)).values()) {
    const ofCharacter = groupBy(level, (course) => text(course.character_id))
    for (const [character, [first, ...others]] of ofCharacter) {
      if (character && others.length === 0 && level.length > 1)
        report('courses', first!, 'would be the only role play of its character, and hide all others')
    }
  }
}

const politeTravel: Rule = ({ rows, report }) => {
  const travel = new Set(
    rows('course_categories')
      .filter((category) => /travel/i.test(text(category.name)))
      .map((category) => category.id),
  )
  for (const course of rows('courses')) {
    if (travel.has(course.category_id) && !['', 'polite'].includes(text(course.talking_style))) {
      report('courses', course, 'a course of a travel category must be polite')
    }
  }
}

const oneConversation: Rule = ({ has, rows, report }) => {
  if (!has('courses', 'episode_conversations')) return
  const conversations = groupBy(rows('episode_conversations'), (row) => text(row.episode_id))
  for (const course of rows('courses')) {
    if ((conversations.get(text(course.id)) ?? []).length !== 1) {
      report('courses', course, 'needs exactly one row in episode_conversations')
    }
  }
  const surfaceOf = new Map(rows('courses').map((course) => [course.id, course.surface_type]))
  for (const shared of groupBy(rows('episode_conversations'), (row) => text(row.simulation_id)).values()) {
    const found = new Set(shared.map((row) => surfaceOf.get(row.episode_id)))
    if (found.size < shared.length) {
      report(
        'episode_conversations',
        shared[1]!,
        'shares its simulation with another course of the same surface',
      )
    }
  }
}

function phaseFault(phase: Row | undefined, simulationId: string): string | null {
  if (!phase) return 'needs exactly one conversation phase'
  if (phase.source_content_type !== 'simulation') return 'its conversation phase must be of type "simulation"'
  if (phase.source_content_id !== simulationId)
    return `its conversation phase must name simulation ${simulationId}`
  const [start, end] = [phase.segment_start, phase.segment_end]
  if (typeof start !== 'number' || typeof end !== 'number' || end < start) {
    return 'its conversation phase needs a range of segments'
  }
  return null
}

const playableScenes: Rule = ({ has, rows, report }) => {
  if (!has('scenes', 'scene_phases', 'episode_conversations')) return
  const phases = groupBy(rows('scene_phases'), (phase) => text(phase.scene_id))
  const simulationOf = new Map(
    rows('episode_conversations').map((row) => [row.episode_id, text(row.simulation_id)]),
  )
  for (const scenes of groupBy(rows('scenes'), (scene) => text(scene.episode_id)).values()) {
    const ranges: { scene: Row; start: number; end: number }[] = []
    for (const scene of scenes) {
      const own = phases.get(text(scene.id)) ?? []
      const conversations = own.filter((phase) => phase.phase_type === 'conversation')
      const phase = conversations.length === 1 ? conversations[0] : undefined
      const fault = phaseFault(phase, simulationOf.get(scene.episode_id) ?? '')
      if (fault) report('scenes', scene, fault)
      else ranges.push({ scene, start: Number(phase!.segment_start), end: Number(phase!.segment_end) })
      if (own.some((p) => p.phase_type === 'teaching' && p.source_content_type !== 'simulation_card')) {
        report('scenes', scene, 'its teaching phase must be of type "simulation_card"')
      }
    }
    ranges.sort((a, b) => a.start - b.start)
    ranges.forEach((range, index) => {
      const before = ranges[index - 1]
      if (before && range.start <= before.end) {
        report('scenes', range.scene, `its segments overlap those of ${before.scene.id}`)
      }
    })
    const first = ranges[0]?.scene
    if (first && text(first.intro_image_url) === '' && text(first.intro_text) === '') {
      report('scenes', first, 'the first scene of a course needs an introduction')
    }
  }
}

const sampleFile = (segment: number, option: number) => `${String(segment).padStart(2, '0')}${option}.mp3`

const completeSimulations: Rule = ({ rows, report, needFile }) => {
  for (const simulation of rows('video_simulations')) {
    const { id, data, video_filename: video } = simulation
    const document = record(typeof data === 'string' ? JSON.parse(data) : data)
    const segments = records(document.segments)
    if (segments.length === 0) report('video_simulations', simulation, '"data" has no segments')
    if (!simulation.category_id || !simulation.subcategory_id) {
      report('video_simulations', simulation, 'needs a category and a subcategory')
    }
    for (const file of ['thumbnail.jpg', text(video) || 'main.mp4', 'main_audio.m4a']) {
      needFile('video_simulations', simulation, `video-simulations/${id}/${file}`)
    }
    for (const group of records(document.teachingGroupAssets)) {
      for (const file of [text(group.videoFilename), text(group.audioFilename)].filter(Boolean)) {
        needFile('video_simulations', simulation, `video-simulations/${id}/${file}`)
      }
      const clips = records(group.sourceClips)
      for (const file of clips.flatMap((clip) => [text(clip.storagePath), text(clip.audioStoragePath)])) {
        if (file) needFile('video_simulations', simulation, `video-simulations/${file}`)
      }
      for (const segment of records(group.segments)) {
        const clipId = text(segment.videoFileId)
        if (clipId && !clips.some((clip) => [clip.clipId, clip.libraryClipId].includes(clipId))) {
          report('video_simulations', simulation, `a taught line names the unknown clip ${clipId}`)
        }
      }
    }
    segments.forEach((segment, index) => {
      records(segment.nextOptions).forEach((option, place) => {
        if (text(option.sentence) === '') {
          report('video_simulations', simulation, `segment ${index}, option ${place + 1} has no sentence`)
        }
        const next = option.nextSegmentId
        if (typeof next === 'number' && next >= segments.length) {
          report('video_simulations', simulation, `segment ${index}, option ${place + 1} leads to no segment`)
        }
        needFile('video_simulations', simulation, `video-simulations/${id}/${sampleFile(index, place + 1)}`)
      })
    })
  }
}

export const courseRules = [
  agreeingSurface,
  distinctPlaces,
  noSingleRolePlay,
  politeTravel,
  oneConversation,
  playableScenes,
  completeSimulations,
]
