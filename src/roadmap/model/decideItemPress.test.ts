import type { CourseItem } from '@/core/records/course'
import type { ContentProgressMetadata, ContentProgressStatus } from '@/core/records/progress'
import { resolveEpisodeScenePlaybackFromShadow } from '@/courses/sceneResolution'
import type { EpisodeSceneShadowData, SimulationCardLesson } from '@/courses/types'
import { decideItemPress, type ItemPress } from './decideItemPress'

const shared = { courseId: 'course', itemId: 'film' }
const scene = { ...shared, id: 's1', sceneId: 's1', itemType: 'simulation_card' } as CourseItem
const whole = { ...shared, id: 'all', itemType: 'simulation' } as CourseItem
const lessonOf = (data: object) =>
  ({ id: 's1', lesson_number: 1, lesson_type: 'simulation_card', data }) as SimulationCardLesson
const range = { lessonType: 'segment', simulationId: 'film', segmentStart: 10, segmentEnd: 14 }
const taught = { teaching: scene, conversation: whole, flash: scene }
const untaught = {
  triple: { ...taught, teaching: null },
  lesson: lessonOf({ ...range, segmentPhase: 'conversation' }),
}

const row = (status: ContentProgressStatus, metadata: ContentProgressMetadata): Partial<ItemPress> => ({
  progress: {
    id: '',
    userId: 'me',
    courseId: 'course',
    status: 'in_progress',
    itemProgress: [{ itemType: 'simulation_card', itemId: 's1', status, metadata }],
  },
})
const inTeaching = (completedSegments: number, totalSegments: number) =>
  row('in_progress', { completedSegments, totalSegments, teachingInProgress: true })
const afterTeaching = row('in_progress', {
  completedSegments: 3,
  totalSegments: 3,
  teachingCompletedOnly: true,
})
const inConversation = row('in_progress', { completedSegments: 3, totalSegments: 5, teachingCompleted: true })
const afterConversation = row('completed', { completedSegments: 5, totalSegments: 5 })
const inCards = row('completed', { problemIndex: 4, totalProblems: 10 })
const inSecondPass = row('completed', { problemIndex: 10, totalProblems: 10, retryPhase: 'retry' })
const afterCards = row('completed', { problemIndex: 10, totalProblems: 10 })

const decide = (press: Partial<ItemPress>) =>
  decideItemPress({
    item: scene,
    title: 'Hello',
    origin: { sourceTab: 'library', sourceScreen: 'CourseOverview' },
    triple: taught,
    progress: null,
    lesson: lessonOf({ ...range, segmentPhase: 'teaching' }),
    ...press,
  })

function outcome(press: Partial<ItemPress>): string {
  const result = decide(press)
  if ('need' in result) return `reads ${result.need}`
  if ('refuse' in result) return result.refuse
  if ('ask' in result) {
    const { allSectionsComplete, activeStarted, activeSection } = result.ask
    return allSectionsComplete
      ? 'asks: all done'
      : `asks: ${activeStarted ? 'resume' : 'start'} ${activeSection}`
  }
  const { screen, params } = result.open
  if (screen === 'LessonContent') return `card ${params.currentProblemIndex}`
  return params.sessionEntryKind ? `${params.sessionEntryKind} ${params.initialSegmentIndex}` : 'full scene'
}

test.each<[string, Partial<ItemPress>, string]>([
  ['an untouched scene', {}, 'teaching_prelesson 10'],
  ['a teaching that was left', inTeaching(3, 4), 'teaching_prelesson 12'],
  ['a teaching longer than its conversation', inTeaching(7, 8), 'teaching_prelesson 16'],
  ['a finished teaching', afterTeaching, 'asks: start conversation'],
  ['a conversation that was left', inConversation, 'asks: resume conversation'],
  ['a finished conversation', afterConversation, 'asks: start flashcards'],
  ['cards that were left', inCards, 'asks: resume flashcards'],
  ['cards left in their second pass', inSecondPass, 'asks: resume flashcards'],
  ['a finished scene', afterCards, 'asks: all done'],
  ['"Teaching" once more', { ...inConversation, section: 'teaching' }, 'teaching_prelesson 10'],
  [
    '"Conversation" after the teaching',
    { ...afterTeaching, section: 'conversation' },
    'scene_conversation 10',
  ],
  ['"Conversation" resumed', { ...inConversation, section: 'conversation' }, 'scene_conversation 12'],
  ['"Conversation" once more', { ...afterConversation, section: 'conversation' }, 'scene_conversation 10'],
  ['"Flash Cards" resumed', { ...inCards, section: 'flashcards' }, 'card 4'],
  ['"Flash Cards" in their second pass', { ...inSecondPass, section: 'flashcards' }, 'card 10'],
  ['"Flash Cards" once more', { ...afterCards, section: 'flashcards' }, 'card 0'],
  [
    'a taught scene, where no sheet can show',
    { ...inConversation, triple: undefined },
    'scene_conversation 12',
  ],
  ['a faulty scene', { ...afterTeaching, triple: null }, 'scene_conversation 10'],
  ['a scene without teaching', untaught, 'scene_conversation 10'],
  ['… left', { ...untaught, ...row('in_progress', { completedSegments: 2 }) }, 'scene_conversation 11'],
  ['… finished', { ...untaught, ...afterConversation }, 'asks: start flashcards'],
  ['a scene whose cards are not built yet', { lesson: undefined }, 'reads lesson'],
  ['a sheet needs no cards', { ...afterTeaching, lesson: undefined }, 'asks: start conversation'],
  ['a scene without words', { lesson: null }, 'lesson_missing'],
  ['a scene without a video', { lesson: lessonOf({}), conversation: null }, 'card 0'],
  [
    'a scene whose video only its phase names',
    { lesson: lessonOf({}), conversation: { videoId: 'own', segmentRange: { start: 2, end: 3 } } },
    'scene_conversation 2',
  ],
  ['a scene without id', { item: { ...scene, sceneId: undefined } }, 'scene_id_missing'],
  ['the whole episode', { item: whole, lesson: undefined }, 'full scene'],
  ['an item of another kind', { item: { ...whole, itemType: 'video' } }, 'unknown_item_type'],
])('%s', (_name, press, expected) => expect(outcome(press)).toBe(expected))

test.each<Partial<ItemPress>>([{}, { section: 'conversation' }])(
  'a run carries its cards and its way back',
  (press) =>
    expect(decide(press)).toMatchObject({
      open: {
        params: {
          sceneId: 's1',
          sourceCourseId: 'course',
          sourceTab: 'library',
          preLessonData: { lessonId: 's1' },
        },
      },
    }),
)

test('a faulty scene leaves the other scenes of its episode whole', () => {
  const ids = ['s0', 's1', 'faulty']
  const shadowData = {
    episodeConversation: { id: 'all' },
    scenes: ids.map((id, displayOrder) => ({ id, displayOrder })),
    scenePhases: ['s0', 's1'].map((sceneId) => ({
      sceneId,
      phaseType: 'conversation',
      sourceContentType: 'simulation',
    })),
  } as EpisodeSceneShadowData
  const courseItems = [...ids.map((id) => ({ ...scene, id, sceneId: id })), whole]
  const resolve = (sourceItemId: string) =>
    resolveEpisodeScenePlaybackFromShadow({ courseItems, sourceItemId, shadowData })
  expect(resolve('s1').triple?.flash.id).toBe('s1')
  expect(resolve('faulty')).toMatchObject({ triple: null, fallbackReason: 'shadow_issues' })
})
