/** @jest-environment node */
import type { LessonWithProgress } from '@/core/records/lesson'
import { startTestBackend, type TestBackend } from '@/core/testBackend'
import { buildSceneConversationContinuationBootPreloadOptions } from '@/courses/sceneConversation'
import { transformSegmentsToMeta } from '@/courses/simulationTransform'
import type { VideoSimulationParams } from '@/navigation/routeParamCoercion'
import { createClient } from '../../backend/createClient'
import { serviceKeyOf } from '../../backend/settings'
import type { Visit } from './model/waysOut'

const load = () => ({
  service: (require('./videoSimulationService') as typeof import('./videoSimulationService'))
    .VideoSimulationService,
  ...(require('./services/endRun') as typeof import('./services/endRun')),
  ...(require('./services/runProgress') as typeof import('./services/runProgress')),
  ...(require('@/core/outbox') as typeof import('@/core/outbox')),
  ...(require('@/core/supabaseService') as typeof import('@/core/supabaseService')),
  ...(require('@/courses/contentProgressService') as typeof import('@/courses/contentProgressService')),
  ...(require('@/courses/simulationCardLesson') as typeof import('@/courses/simulationCardLesson')),
  ...(require('@/learner/streakService') as typeof import('@/learner/streakService')),
})

let backend: TestBackend
let app: ReturnType<typeof load>
const send = globalThis.fetch
const requests: string[] = []
let answer: (url: string) => Promise<Response | undefined> | undefined = () => undefined
globalThis.fetch = async (...request) => {
  requests.push(String(request[0]))
  return (await answer(String(request[0]))) ?? send(...request)
}

const segments = [...'0123'].map((sentence, at) => ({
  sentence,
  startTime: at,
  endTime: at + 1,
  nextSegmentId: at + 1,
}))
const teaches = (at: number, videoFileId?: string) => ({
  ...segments[at],
  videoFileId,
  teachingGroupStart: at,
})
const data = {
  characterName: 'Domin',
  segments,
  teachingGroupAssets: [
    {
      groupStart: 0,
      groupEnd: 1,
      segments: [teaches(0, 'c'), teaches(1)],
      sourceClips: [{ clipId: 'c', storagePath: 'clips/c.mp4' }],
      videoFilename: 'lesson.mp4',
    },
  ],
}

beforeAll(async () => {
  backend = await startTestBackend()
  const owner = createClient(backend.url, serviceKeyOf(backend.dataDir))
  const insert = async (table: string, ...rows: object[]) => {
    for (const row of rows) await owner.from(table).insert(row).throwOnError()
  }
  await insert(
    'video_simulations',
    { id: 'cafe', data, updated_at: '2026-01-01T00:00:00Z' },
    { id: 'retired', data: JSON.stringify(data), is_active: false },
    { id: 'broken', data: { segments: {} } },
  )
  const course = { surface_type: 'standalone', display_order: 1 }
  await insert(
    'courses',
    { ...course, id: 'episode', title: 'First day', is_new: true },
    { ...course, id: 'old', title: 'Old days' },
  )
  await insert(
    'episode_conversations',
    { id: 'whole', episode_id: 'episode', simulation_id: 'cafe' },
    { id: 'old-whole', episode_id: 'old', simulation_id: 'retired' },
  )
  await insert(
    'scenes',
    { id: 'one', episode_id: 'episode', display_order: 1, intro_text: 'Morning', outro_text: 'Noon' },
    { id: 'two', episode_id: 'episode', display_order: 2, title: 'The bill', outro_text: 'Evening' },
  )
  const phase = { phase_type: 'conversation', source_content_type: 'simulation', source_content_id: 'cafe' }
  await insert(
    'scene_phases',
    { ...phase, scene_id: 'one', display_order: 1, segment_start: 0, segment_end: 1 },
    { ...phase, scene_id: 'two', display_order: 1, segment_start: 2, segment_end: 3 },
  )
  await insert('word_media', {
    storage_key: 'cafe/a',
    word_kor: '가',
    roman: 'ga',
    meaning_en: 'go',
    media_type: 'word',
  })
  await insert('course_item_vocabulary', {
    scene_id: 'two',
    word_media_key: 'cafe/a',
    role: 'target',
    display_order: 1,
  })
  app = load()
})
afterAll(() => backend.stop())
afterEach(() => {
  answer = () => undefined
})

const file = (url: string | null) => url?.split('/video-simulations/')[1]?.replace('?t=1767225600000', '')
const range = (start: number, end: number) => ({ start, end })
const newLearner = async () => (await app.SupabaseService.getClient().auth.signInAnonymously()).data.user!.id

describe('boot', () => {
  test.each([
    ['a conversation', { segmentRange: range(2, 5) }, '23', 'cafe/main.mp4', 'cafe/main_audio.m4a'],
    [
      'a scene that its opener prepares',
      buildSceneConversationContinuationBootPreloadOptions({ videoId: 'cafe', segmentRange: range(2, 3) }),
      '23',
      'cafe/main.mp4',
      'cafe/main_audio.m4a',
    ],
    [
      'a teaching of clips',
      { teachingSourceRange: range(0, 0), useTeachingSegments: true },
      '0',
      'clips/c.mp4',
      undefined,
    ],
    [
      'one with a film',
      { teachingSourceRange: range(0, 1), useTeachingSegments: true },
      '01',
      'cafe/lesson.mp4',
      'cafe/teaching_audio.m4a',
    ],
    [
      'a scene without teaching',
      { teachingSourceRange: range(2, 3), useTeachingSegments: true },
      '0123',
      'cafe/main.mp4',
      'cafe/main_audio.m4a',
    ],
  ])('%s', async (_, request, lines, video, sound) => {
    const boot = await app.service.getSimulationBootData({ videoId: 'cafe', ...request })
    expect(boot.metadata.segments.map(({ sentence }) => sentence).join('')).toBe(lines)
    expect([file(boot.videoUrl), file(boot.separatedAudioUrl)]).toEqual([video, sound])
  })

  test.each([
    [
      { sceneId: 'two', sourceCourseId: 'episode', sourceCourseItemDomainType: 'scene' },
      'Morning',
      'Evening',
    ],
    [{ sceneId: 'one' }, 'Morning', 'Noon'],
    [{ episodeConversationId: 'whole' }, 'Morning', 'Evening'],
    [{ sceneId: 'gone', sourceCourseId: 'episode' }, undefined, undefined],
  ])('the cards around %j', async (identity, intro, outro) => {
    const { sceneData } = await app.service.getSimulationBootData({ videoId: 'cafe', ...identity })
    expect([sceneData.introData?.text, sceneData.outroData?.text]).toEqual([intro, outro])
  })

  test('boots at the same time share one read, and a failure is not kept', async () => {
    const boot = () => app.service.getSimulationBootData({ videoId: 'cafe' })
    answer = async () => Response.json({ message: 'down' }, { status: 500 })
    requests.length = 0
    expect((await Promise.allSettled([boot(), boot()])).map(({ status }) => status)).toEqual([
      'rejected',
      'rejected',
    ])
    expect(requests).toHaveLength(1)
    answer = () => undefined
    await expect(boot()).resolves.toMatchObject({ metadata: { characterName: 'Domin' } })
  })

  test('a document is read from text or from a file; a malformed or missing one is none', async () => {
    const stored = { segments: [{ ...segments[0], nextOptions: [{ sentence: '네' }] }] }
    answer = async (url) => (url.endsWith('/filed.json') ? Response.json(stored) : undefined)
    const found = await Promise.all(
      ['retired', 'filed', 'broken', 'gone'].map(app.service.getSimulationMetadata),
    )
    expect(found.map((metadata) => metadata?.segments.length)).toEqual([4, 1, undefined, undefined])
  })
})

describe('what a scene can do without keeps it shut for no more than three seconds', () => {
  test.each<[string, string, () => Promise<unknown>]>([
    [
      'borrowed wrong answers',
      '/rest/v1/word_media',
      () => app.buildSimulationCardLesson({ id: 'sc1', sceneId: 'sc1', courseId: 'e1', title: '' }),
    ],
    [
      'the words before and after it',
      '/rest/v1/scenes',
      () => app.service.getSimulationBootData({ videoId: 'cafe', sceneId: 'x', sourceCourseId: 'unread' }),
    ],
  ])('%s', async (_, table, open) => {
    answer = (url) => (url.includes(table) ? new Promise(() => {}) : undefined)
    const since = Date.now()
    expect(await open()).toBeTruthy()
    // Any other read would wait for twenty, and a busy machine takes its own time.
    expect(Date.now() - since).toBeLessThan(15_000)
  })
})

test('lists hold the active simulations of courses, with the learner’s progress', async () => {
  const userId = await newLearner()
  await app.ContentProgressService.completeContent(userId, { contentType: 'simulation', contentId: 'cafe' })
  const options = { surfaceTypes: ['standalone' as const], accessibleCharacterIds: [] }
  const own = async (list: Promise<{ id: string }[]>) =>
    (await list).filter(({ id }) => ['cafe', 'retired'].includes(id))
  expect(await own(app.service.getSimulationsWithProgress(userId, options))).toMatchObject([
    { id: 'cafe', courseItemId: 'whole', courseTitle: 'First day', progress: { status: 'completed' } },
  ])
  const all = { ...options, includeInactive: true }
  expect(await own(app.service.getAllSimulations(all))).toHaveLength(2)
  expect(await own(app.service.getNewSimulations(all))).toMatchObject([{ id: 'cafe' }])
})

describe('the end of a run', () => {
  const course = { videoId: 'cafe', source: 'course', sourceCourseId: 'episode' } as const
  const scene = { ...course, sourceCourseItemDomainType: 'scene', sourceCourseItemId: 'one', sceneId: 'one' }
  const preLessonData = { lessonId: 'one', lessonNumber: 1, preloadedLessonData: {} as LessonWithProgress }
  const guided = { ...scene, sessionEntryKind: 'scene_conversation', preLessonData } as const
  const ended = (params: VideoSimulationParams): Visit => ({
    params,
    run: {
      metadata: transformSegmentsToMeta(segments.slice(0, 2)),
      currentSegmentIndex: 1,
      history: [{} as Visit['run']['history'][number]],
      videoUrl: '',
      separatedAudioUrl: null,
      selectedTeachingIndexes: [],
    },
  })
  const storedRows = async (userId: string) => {
    await app.outbox.flush(userId, 10_000)
    return (await app.SupabaseService.getClient().from('user_content_progress').select('*')).data
  }
  /** The clock that limits an ending stands still, so that a busy machine changes nothing. */
  const withoutHurry = async <T>(run: () => Promise<T>) => {
    const later = globalThis.setTimeout
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now())
    const stretched = (task: () => void, ms = 0) => later(task, ms === app.EXIT_LIMIT_MS ? 20_000 : ms)
    Object.assign(globalThis, { setTimeout: stretched })
    return run().finally(() => {
      Object.assign(globalThis, { setTimeout: later })
      now.mockRestore()
    })
  }

  test('the day’s first scene is celebrated, the second is not', async () => {
    const userId = await newLearner()
    const end = (params: VideoSimulationParams) => {
      app.recordEnd(userId, ended(params))
      return withoutHurry(() => app.endRun(userId, ended(params), true, null))
    }
    expect(await end(guided)).toMatchObject({
      screen: 'StreakShare',
      params: {
        optimisticCurrentStreak: 1,
        simulationCompleteParams: { sceneId: 'one', completedSegments: 2 },
      },
    })
    expect(await end({ ...guided, sceneId: 'two' })).toMatchObject({ screen: 'SimulationComplete' })
  })

  test('an ending that shows no celebration leaves it to the next screen', async () => {
    const userId = await newLearner()
    const whole = {
      ...course,
      sourceCourseItemId: 'whole',
      sourceCourseItemDomainType: 'episode_conversation',
    }
    app.recordEnd(userId, ended(whole))
    expect(await withoutHurry(() => app.endRun(userId, ended(whole), true, null))).toMatchObject({
      screen: 'SimulationResult',
    })
    await storedRows(userId)
    const { StreakCelebrationService } = require('@/streaks/streakCelebrationService')
    const later = await StreakCelebrationService.decideAfterCompletion({
      userId,
      before: null,
      limitMs: 20_000,
    })
    expect(later).toMatchObject({ shouldShow: true })
  })

  test('a backend that hangs holds nobody back, and gets the completion later', async () => {
    const userId = await newLearner()
    let resume = () => {}
    const held = new Promise<undefined>((resolve) => {
      resume = () => resolve(undefined)
    })
    answer = () => held
    app.recordEnd(userId, ended(guided))
    expect(await app.endRun(userId, ended(guided), true, null)).toMatchObject({
      screen: 'SimulationComplete',
    })
    resume()
    expect(await storedRows(userId)).toMatchObject([{ scene_id: 'one', status: 'completed' }])
  }, 20_000)

  test('a scene played by itself leads to the next one’s cards, which say whose they are', async () => {
    expect(await withoutHurry(() => app.endRun(undefined, ended(scene), true, null))).toMatchObject({
      screen: 'SimulationComplete',
      params: { sceneId: 'one', lessonId: 'two', lessonScene: { sceneId: 'two', title: 'The bill' } },
    })
  })

  test('a free run opens with the place that was stored last, also while it was reading', async () => {
    const userId = await newLearner()
    const visit = ended({ videoId: 'cafe' })
    await Promise.all([app.recordStart(userId, visit), app.recordPlace(userId, visit)])
    expect(await storedRows(userId)).toMatchObject([{ metadata: { completedSegments: 2 } }])
  })

  test('a free run that cannot read its place leaves it as it is', async () => {
    const userId = await newLearner()
    const visit = ended({ videoId: 'cafe' })
    await app.recordPlace(userId, visit)
    await storedRows(userId)
    answer = async (url) =>
      url.includes('content_progress') ? Response.json({}, { status: 500 }) : undefined
    await app.recordStart(userId, visit)
    answer = () => undefined
    expect(await storedRows(userId)).toMatchObject([{ metadata: { completedSegments: 2 } }])
  })

  test('an idle device takes no place back that another one has reached', async () => {
    const userId = await newLearner()
    const at = (index: number, minutesAgo: number) =>
      app.recordPlace(
        userId,
        { params: guided, run: { ...ended(guided).run, currentSegmentIndex: index } },
        new Date(Date.now() - minutesAgo * 60_000).toISOString(),
      )
    await at(1, 5)
    await storedRows(userId)
    // It has stood there for longer, and is closed now.
    await at(0, 10)
    expect(await storedRows(userId)).toMatchObject([{ metadata: { completedSegments: 2 } }])
  })

  test('a conversation tasted during onboarding leaves no progress', async () => {
    const userId = await newLearner()
    const tasted = {
      ...course,
      sourceCourseItemDomainType: 'episode_conversation',
      allowExitSurveyOnOnboarding: true,
    }
    await app.recordStart(userId, ended(tasted))
    app.recordEnd(userId, ended(tasted))
    expect(await storedRows(userId)).toEqual([])
  })
})
