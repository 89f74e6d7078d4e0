/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import { WebSocket } from 'ws'
import type { ContentProgress } from '@/core/records/progress'
import { createClient } from '../../backend/createClient'
import { serviceKeyOf } from '../../backend/settings'
import { startTestServer, type TestServer } from '../../backend/testServer'

type App = {
  client: SupabaseClient
  progress: typeof import('./contentProgressService')['ContentProgressService']
  courseProgress: typeof import('./courseProgressService')['CourseProgressService']
  courses: typeof import('./courseService')['CourseService']
  learningState: typeof import('./anonymousLearningState')
  streaks: InstanceType<typeof import('@/learner/streakService')['StreakService']>
  outbox: typeof import('@/core/outbox')['outbox']
  words: typeof import('@/vocabulary/libraryVocaProgressService')['LibraryVocaProgressService']
  endings: typeof import('@/learner/endings')
}

let backend: TestServer
let owner: SupabaseClient
const apps: App[] = []

const disk = new Map<string, string>()
const network = { isUp: true, writesAreAnswered: true, sessionIsRenewed: true }
/** What is read next arrives after this. */
let arrival = Promise.resolve()
/** What the backend has told to whoever asked for rows. */
const answers: string[] = []
const send = globalThis.fetch
const later = globalThis.setTimeout
Object.assign(globalThis, {
  // An app that is gone must not keep the test running.
  setTimeout: (...timer: Parameters<typeof setTimeout>) =>
    (later(...timer) as unknown as NodeJS.Timeout).unref(),
  // The backend client needs it as soon as it is made, and this version of Node has none.
  WebSocket,
  localStorage: {
    get length() {
      return disk.size
    },
    key: (index: number) => [...disk.keys()][index] ?? null,
    getItem: (key: string) => disk.get(key) ?? null,
    setItem: (key: string, value: string) => disk.set(key, value),
    removeItem: (key: string) => disk.delete(key),
  },
  fetch: async (...request: Parameters<typeof fetch>) => {
    if (!network.isUp) throw new TypeError('Failed to fetch')
    const headers = new Headers(request[1]?.headers)
    // What the backend client does when it can't renew a token.
    if (!network.sessionIsRenewed) headers.set('authorization', `Bearer ${headers.get('apikey')}`)
    const answer = await send(request[0], { ...request[1], headers })
    if (request[1]?.method === 'GET') {
      answers.push(await answer.clone().text())
      const held = arrival
      arrival = Promise.resolve()
      await held
    }
    const isRead = request[1]?.method === 'GET' || /\/rpc\/(find|get)_/.test(String(request[0]))
    if (!network.writesAreAnswered && !isRead) throw new TypeError('Failed to fetch')
    return answer
  },
})

/** The app as it starts: fresh modules over what the device has stored. */
const startApp = (): App => {
  for (const { client } of apps.splice(0)) {
    // What the app before it still had in mind goes nowhere.
    Object.assign(Reflect.get(client, 'rest'), { fetch: () => new Promise(() => {}) })
    client.auth.stopAutoRefresh()
  }
  jest.resetModules()
  const app: App = {
    client: require('@/core/supabaseService').SupabaseService.getClient(),
    progress: require('./contentProgressService').ContentProgressService,
    courseProgress: require('./courseProgressService').CourseProgressService,
    courses: require('./courseService').CourseService,
    learningState: require('./anonymousLearningState'),
    streaks: require('@/learner/streakService').StreakService.getInstance(),
    outbox: require('@/core/outbox').outbox,
    words: require('@/vocabulary/libraryVocaProgressService').LibraryVocaProgressService,
    endings: require('@/learner/endings'),
  }
  apps.push(app)
  return app
}

const signInAnonymously = async ({ client }: App): Promise<string> => {
  const { data, error } = await client.auth.signInAnonymously()
  if (error) throw error
  return data.user!.id
}

const signInWithGoogle = async ({ client }: App, email: string): Promise<string> => {
  const answer = await send(`${backend.url}/test-identity/token`, {
    method: 'POST',
    body: JSON.stringify({ email }),
  })
  const { id_token: token } = await answer.json()
  const { data, error } = await client.auth.signInWithIdToken({ provider: 'google', token })
  if (error) throw error
  return data.user.id
}

const insert = async (table: string, ...rows: object[]) => {
  const { error } = await owner.from(table).insert(rows)
  if (error) throw error
}

const rowsOf = async (userId: string) => {
  const { data } = await owner.from('user_content_progress').select('*').eq('user_id', userId)
  return data!
}

const lesson = (contentId: string) => ({ contentType: 'card' as const, contentId })
const scene = { contentType: 'simulation_card', contentId: 'cafe', sceneId: 'cafe-1' } as const
const cafe = { contentType: 'simulation', contentId: 'cafe' } as const
const cards = (problemIndex: number, totalProblems = 8) => ({ problemIndex, totalProblems })

beforeAll(async () => {
  backend = await startTestServer()
  process.env.EXPO_PUBLIC_WEB_SUPABASE_URL = backend.url
  owner = createClient(backend.url, serviceKeyOf(backend.dataDir))
  await insert('video_simulations', { id: 'cafe', title: 'Cafe', data: { segments: [] } })
  await insert('courses', {
    id: 'cafe-episode',
    title: 'First day',
    display_order: 1,
    surface_type: 'course',
  })
  await insert('episode_conversations', {
    id: 'cafe-whole',
    episode_id: 'cafe-episode',
    simulation_id: 'cafe',
  })
  await insert(
    'scenes',
    { id: 'cafe-2', episode_id: 'cafe-episode', display_order: 1 },
    { id: 'cafe-1', episode_id: 'cafe-episode', display_order: 2 },
  )
  const phase = { phase_type: 'conversation', source_content_type: 'simulation', source_content_id: 'cafe' }
  await insert(
    'scene_phases',
    { ...phase, scene_id: 'cafe-1', display_order: 1, segment_start: 0, segment_end: 9 },
    { ...phase, scene_id: 'cafe-2', display_order: 1, segment_start: 10, segment_end: 19 },
  )
  const word = { roman: 'a', meaning_en: 'a', media_type: 'word' }
  await insert(
    'word_media',
    { ...word, storage_key: 'cafe/a', word_kor: '가' },
    { ...word, storage_key: 'cafe/b', word_kor: '나' },
  )
})

beforeEach(() => {
  disk.clear()
  Object.assign(network, { isUp: true, writesAreAnswered: true, sessionIsRenewed: true })
})

afterAll(async () => {
  for (const { client } of apps) client.auth.stopAutoRefresh()
  await backend?.stop()
})

test('steps land in order', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  for (const index of [1, 2, 3])
    void app.progress.updateProgress(userId, lesson('a"b,c'), 'in_progress', cards(index))
  const row = await app.progress.completeContent(userId, lesson('a"b,c'), cards(8))
  expect(row).toMatchObject({ status: 'completed', metadata: cards(8), userId })

  // A replay that is left early changes nothing.
  await app.progress.updateProgress(userId, lesson('a"b,c'), 'in_progress', cards(2))
  await app.progress.completeContent(userId, lesson('a"b,c'), cards(8))
  const again = await app.progress.getProgress(userId, lesson('a"b,c'))
  expect(again).toMatchObject({ status: 'completed', completedAt: row.completedAt, metadata: cards(8) })
})

test('a lesson finished offline shows as finished, survives the end of the app and counts once', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  network.writesAreAnswered = false
  app.endings.recordEnding(userId, { words: [{ key: 'cafe/a', isWord: true }] })
  const row = await app.progress.completeContent(userId, lesson('l1'), cards(8))
  expect(row.status).toBe('completed')
  // The backend has the row, the device doesn't know it.
  await expect(rowsOf(userId)).resolves.toMatchObject([{ status: 'completed' }])

  network.isUp = false
  await app.progress.updateProgress(userId, lesson('l2'), 'in_progress', cards(3))
  await expect(app.progress.getProgress(userId, lesson('l2'))).resolves.toMatchObject({ metadata: cards(3) })
  await expect(app.progress.getProgress(userId, lesson('l3'))).rejects.toBeTruthy()
  const restarted = startApp()
  Object.assign(network, { isUp: true, writesAreAnswered: true })
  const all = await restarted.progress.getUserAllProgress(userId)
  expect(all.map(({ contentId, status }) => `${contentId} ${status}`).sort()).toEqual([
    'l1 completed',
    'l2 in_progress',
  ])
  await expect(restarted.outbox.flush(userId, 4000)).resolves.toBe(true)
  await expect(rowsOf(userId)).resolves.toHaveLength(2)
  const { data } = await owner.from('user_daily_activities').select('lesson_count').eq('user_id', userId)
  expect(data).toEqual([{ lesson_count: 1 }])
  expect(await reviewsOf(userId)).toMatchObject([{ word_media_key: 'cafe/a' }])
})

test('a list holds the step that has landed while it was read', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  let arrive = () => {}
  arrival = new Promise((resolve) => (arrive = resolve))
  const before = answers.length
  const list = app.progress.getUserAllProgress(userId)
  while (answers.length === before) await new Promise((resolve) => later(resolve, 10))
  await app.progress.completeContent(userId, lesson('l1'), cards(8))
  await expect(rowsOf(userId)).resolves.toMatchObject([{ status: 'completed' }])
  expect(app.outbox.waiting(userId)).toEqual([])
  arrive()
  await expect(list).resolves.toMatchObject([{ contentId: 'l1', status: 'completed' }])
})

test('lists ask which content is finished, and don’t read what its rows hold', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  const deck = { words: Array.from({ length: 200 }, (_, at) => `word-${at}`), cards: [] }
  const stored = { user_id: userId, content_type: 'drama_flash_card', metadata: { deck } }
  await insert(
    'user_content_progress',
    { ...stored, content_id: 'e1', status: 'completed' },
    { ...stored, content_id: 'e2', status: 'in_progress' },
    { ...stored, content_id: 'e3', status: 'in_progress' },
    { ...stored, content_id: 'unasked', status: 'completed' },
  )
  await app.progress.completeContent(userId, scene, {})
  network.isUp = false
  const waiting = app.progress.completeContent(userId, { contentType: 'drama_flash_card', contentId: 'e2' })
  network.isUp = true
  answers.length = 0
  const cards = await app.progress.getCompleted(userId, 'drama_flash_card', ['e1', 'e2', 'e3'])
  expect([...cards].sort()).toEqual(['e1', 'e2'])
  const scenes = await app.progress.getCompleted(userId, 'simulation_card', ['cafe-1', 'cafe-2'])
  expect([...scenes]).toEqual(['cafe-1'])
  const courses = await app.progress.getUserAllProgress(userId, ['simulation', 'simulation_card'])
  expect(courses.map(({ sceneId }) => sceneId)).toEqual(['cafe-1'])
  expect(answers.join('')).not.toContain('word-1')
  await waiting
})

test('steps wait for their own learner', async () => {
  const app = startApp()
  const ana = await signInWithGoogle(app, 'ana@example.com')
  network.isUp = false
  await app.progress.updateProgress(ana, lesson('l1'), 'in_progress', cards(3))
  await app.outbox.flush(ana, 100)
  network.isUp = true
  const ben = await signInWithGoogle(app, 'ben@example.com')
  await app.outbox.flush(ana, 300)
  expect([await rowsOf(ana), await rowsOf(ben)]).toEqual([[], []])
  await signInWithGoogle(app, 'ana@example.com')
  await app.outbox.flush(ana, 4000)
  expect([(await rowsOf(ana)).length, (await rowsOf(ben)).length]).toEqual([1, 0])
})

test('two rows of one simulation become one', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  const own = { user_id: userId, content_type: 'simulation' }
  await insert(
    'user_content_progress',
    { ...own, content_id: 'cafe', status: 'completed', completed_at: '2026-01-01T00:00:00Z' },
    { ...own, content_id: 'old', episode_conversation_id: 'cafe-whole', status: 'in_progress' },
  )
  const read = await app.progress.getProgress(userId, cafe)
  expect(read).toMatchObject({ status: 'completed', episodeConversationId: 'cafe-whole' })
  await app.progress.completeContent(userId, cafe, { completedSegments: 5, totalSegments: 5 })
  await expect(rowsOf(userId)).resolves.toMatchObject([
    { content_id: 'cafe', episode_conversation_id: 'cafe-whole', completed_at: '2026-01-01T00:00:00+00:00' },
  ])
})

test('a course is completed once, by its last item, and keeps the queue of missed cards', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  const course = await app.courses.getCourseWithItems('cafe-episode')
  expect(course?.items.map((item) => item.id)).toEqual(['cafe-1', 'cafe-2', 'cafe-whole'])

  const update = (status: 'in_progress' | 'completed', metadata: object, sceneId?: string) => {
    const itemType = sceneId ? 'simulation_card' : 'simulation'
    const item = { courseId: 'cafe-episode', itemType, itemId: 'cafe', sceneId } as const
    return app.courseProgress.updateItemProgress({ userId, ...item, status, metadata })
  }
  const retry = {
    ...cards(8),
    retryPhase: 'retry' as const,
    retryQueue: [{ itemIndex: 2, retryAppearance: 1, group: 'standard' as const }],
    retryPosition: 0,
    retryCounts: { 2: 1 },
  }
  await update('in_progress', retry, 'cafe-1')
  expect((await app.progress.getProgress(userId, scene))?.metadata).toEqual(retry)

  const segments = { completedSegments: 9, totalSegments: 9 }
  const results = [
    await update('completed', cards(8), 'cafe-1'),
    await update('completed', segments, 'cafe-2'),
    await update('completed', segments),
    await update('completed', segments),
  ]
  expect(results.map((result) => result.courseCompleted)).toEqual([false, false, true, false])
  expect(results[0]?.row.metadata).toEqual(cards(8))
  expect(results[2]).toMatchObject({ courseTitle: 'First day', progress: { status: 'completed' } })
})

test('courses of characters out of reach are hidden, and older rows are found by their type', async () => {
  const { courses } = startApp()
  await insert(
    'characters',
    { id: 'near', key: 'near', korean_name: '가', display_order: 90 },
    { id: 'far', key: 'far', korean_name: '나', display_order: 91 },
  )
  const course = { difficulty: 'hidden-test', title: 'T' }
  await insert(
    'courses',
    { ...course, id: 'x-open', display_order: 1, surface_type: 'course' },
    { ...course, id: 'x-near', display_order: 2, course_type: 'course', character_id: 'near' },
    { ...course, id: 'x-far', display_order: 3, surface_type: 'course', character_id: 'far' },
    { ...course, id: 'x-alone', display_order: 4, course_type: 'simulation' },
  )
  const { difficulty } = course
  const idsOf = async (filters: Parameters<typeof courses.getCourses>[0]) =>
    (await courses.getCourses({ difficulty, ...filters })).map(({ id }) => id)
  await expect(idsOf({ surfaceType: 'course' })).resolves.toEqual(['x-open', 'x-near', 'x-far'])
  await expect(idsOf({ surfaceType: 'course', accessibleCharacterIds: ['near'] })).resolves.toEqual([
    'x-open',
    'x-near',
  ])
  await expect(idsOf({ accessibleCharacterIds: [] })).resolves.toEqual(['x-open', 'x-alone'])
  await expect(idsOf({ characterId: 'far', accessibleCharacterIds: [] })).resolves.toEqual(['x-far'])
  await expect(courses.getCourse('x-far', { accessibleCharacterIds: ['near'] })).resolves.toBeNull()
  await expect(courses.getCourse('x-missing')).resolves.toBeNull()
  await expect(courses.getCoursesWithItems(null, null, difficulty)).resolves.toMatchObject([
    { id: 'x-open', items: [] },
    { id: 'x-near', surfaceType: 'course' },
    { id: 'x-far' },
  ])
})

test('of two devices the one that was at a lesson last knows the place, whoever reports first', async () => {
  const app = startApp()
  const minutes = 60_000
  for (const order of [
    ['phone', 'tablet'],
    ['tablet', 'phone'],
  ]) {
    const userId = await signInAnonymously(app)
    const stepOf = {
      // The tablet was without a network.
      tablet: { age: 90 * minutes, place: 3 },
      phone: { age: 10 * minutes, place: 7 },
    }
    for (const device of order as (keyof typeof stepOf)[]) {
      const { age, place } = stepOf[device]
      const payload = { contentType: 'card', contentId: 'l1', status: 'in_progress', metadata: cards(place) }
      const at = new Date(Date.now() - age).toISOString()
      app.outbox.add({ kind: 'content_progress', userId, record: 'card:l1', payload, at })
      await app.outbox.flush(userId, 4000)
    }
    expect(await rowsOf(userId)).toMatchObject([{ metadata: cards(7) }])
  }
})

test('the database lowers no status', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  const table = () => app.client.from('user_content_progress')
  for (const status of ['in_progress', 'completed']) {
    await table().insert({ user_id: userId, content_type: 'card', content_id: status, status })
  }
  await table().update({ status: 'not_started' }).eq('user_id', userId)
  const rows = await rowsOf(userId)
  expect(rows.map((row) => row.status).sort()).toEqual(['completed', 'in_progress'])
})

test('an anonymous learner takes everything into an existing account, also at the second attempt', async () => {
  const app = startApp()
  const existing = await signInWithGoogle(app, 'cara@example.com')
  await app.progress.completeContent(existing, lesson('done'), cards(8))
  await app.progress.updateProgress(existing, lesson('begun'), 'in_progress', cards(1))
  await app.outbox.flush(existing, 4000)

  const anonymous = await signInAnonymously(app)
  app.words.markLessonCompleted(anonymous, 'library-voca-1')
  await app.progress.updateProgress(anonymous, lesson('done'), 'in_progress', cards(2))
  await app.progress.completeContent(anonymous, lesson('begun'), cards(8))
  await app.progress.completeContent(anonymous, scene, cards(8))
  app.endings.recordEnding(anonymous)
  const state = await app.learningState.captureAnonymousLearningState()
  expect(state).toMatchObject({ sourceUserId: anonymous, progressRows: { length: 3 } })
  network.isUp = false
  void app.progress.completeContent(anonymous, lesson('late'), cards(8))
  await app.outbox.flush(anonymous, 100)
  network.isUp = true

  await signInWithGoogle(app, 'cara@example.com')
  network.isUp = false
  await expect(app.learningState.claimAnonymousLearningState(state)).rejects.toMatchObject({
    message: expect.stringContaining('Network request failed'),
  })
  network.isUp = true

  const restarted = startApp()
  // The home screen is there before the claim has succeeded.
  const shown = await restarted.streaks.getUserStreakData(existing)
  expect(shown.todayHasActivity).toBe(false)
  await restarted.learningState.resumeAnonymousLearningClaim()
  await restarted.outbox.flush(existing, 4000)
  const rows = await rowsOf(existing)
  expect(rows.map((row) => `${row.content_id} ${row.status}`).sort()).toEqual([
    'begun completed',
    'done completed',
    'late completed',
    'sim_card:cafe-1 completed',
  ])
  expect(restarted.words.getCompletedLessonIds(existing)).toEqual(['library-voca-1'])
  expect((await restarted.streaks.getUserStreakData(existing)).todayHasActivity).toBe(true)
  await expect(restarted.learningState.captureAnonymousLearningState()).resolves.toBeNull()
})

test('a row that the backend refuses for good keeps nothing else back; one that may succeed later does', async () => {
  const app = startApp()
  const existing = await signInWithGoogle(app, 'hana@example.com')
  const anonymous = await signInAnonymously(app)
  await app.progress.completeContent(anonymous, lesson('good'), cards(8))
  app.words.markLessonCompleted(anonymous, 'library-voca-2')
  const state = (await app.learningState.captureAnonymousLearningState())!
  const [row] = state.progressRows
  const withUnknown = { ...state, progressRows: [{ ...row!, content_id: 'odd', status: 'paused' }, row!] }

  await signInWithGoogle(app, 'hana@example.com')
  const claim = () => app.learningState.claimAnonymousLearningState(withUnknown)
  const { fetch } = globalThis
  const busy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    const isWrite = String(request[0]).includes('user_content_progress') && request[1]?.method === 'POST'
    return isWrite ? Response.json({ message: 'Too many requests' }, { status: 429 }) : fetch(...request)
  })
  await expect(claim()).rejects.toBeDefined()
  expect(app.words.getCompletedLessonIds(existing)).toEqual([])
  busy.mockRestore()

  await claim()
  expect(await rowsOf(existing)).toMatchObject([{ content_id: 'good', status: 'completed' }])
  expect(app.words.getCompletedLessonIds(existing)).toEqual(['library-voca-2'])
})

test('a step that arrives while the accounts change goes along', async () => {
  const app = startApp()
  const existing = await signInWithGoogle(app, 'dora@example.com')
  const anonymous = await signInAnonymously(app)
  network.isUp = false
  void app.progress.completeContent(anonymous, lesson('late'), cards(8))
  app.endings.recordEnding(anonymous)
  await app.outbox.flush(anonymous, 100)
  network.isUp = true
  const capture = app.learningState.captureAnonymousLearningState
  // The last moment in which the step can still reach the old account.
  const flush = jest.spyOn(app.outbox, 'flush').mockResolvedValue(false)
  const state = await capture()
  flush.mockRestore()
  await app.outbox.flush(anonymous, 4000)
  expect(await rowsOf(anonymous)).toMatchObject([{ content_id: 'late' }])

  await signInWithGoogle(app, 'dora@example.com')
  await app.learningState.claimAnonymousLearningState(state)
  await app.outbox.flush(existing, 4000)
  expect(await rowsOf(existing)).toMatchObject([{ content_id: 'late', status: 'completed' }])
  expect((await app.streaks.getUserStreakData(existing)).todayHasActivity).toBe(true)
})

test('an episode finished before the sign-up goes along, with its ending and its day', async () => {
  const app = startApp()
  const episodes: typeof import('@/learner/dramaEpisodeCompletion') = require('@/learner/dramaEpisodeCompletion')
  const existing = await signInWithGoogle(app, 'emil@example.com')
  const anonymous = await signInAnonymously(app)
  const at = new Date(Date.now() - 3 * 86_400_000).toISOString()
  const payload = { episodeId: 'd1e1', terminalRouteStatus: 'next_episode_id', nextEpisodeId: 'd1e2' }
  app.outbox.add({ kind: episodes.DRAMA_EPISODE_STEP, userId: anonymous, record: 'd1e1', payload, at })
  app.outbox.add({ kind: 'ending', userId: anonymous, record: 'endings', payload: {}, at })
  await app.outbox.flush(anonymous, 4000)
  const state = await app.learningState.captureAnonymousLearningState()

  await signInWithGoogle(app, 'emil@example.com')
  await app.learningState.claimAnonymousLearningState(state)
  await app.outbox.flush(existing, 4000)
  const [episode] = await episodes.readCompletedEpisodes(existing)
  expect(episode).toMatchObject({ episode_id: 'd1e1', next_episode_id: 'd1e2' })
  expect(Math.abs(Date.parse(episode?.completed_at ?? '') - Date.parse(at))).toBeLessThan(5000)
  const streak = await app.streaks.getUserStreakData(existing, { force: true })
  expect(streak).toMatchObject({ todayHasActivity: false, longestStreak: 1 })
})

const addReviews = (userId: string, keys: string[], more: object = {}) =>
  insert(
    'user_reviews',
    ...keys.map((key) => ({ user_id: userId, word_media_key: key, next_review_at: '2020-01-01', ...more })),
  )
const addWords = (keys: string[]) =>
  insert(
    'word_media',
    ...keys.map((key) => ({
      storage_key: key,
      word_kor: '말',
      roman: 'mal',
      meaning_en: key,
      media_type: 'word',
    })),
  )
const reviewsOf = async (userId: string) =>
  (await owner.from('user_reviews').select('*').eq('user_id', userId).order('word_media_key')).data!

test('words learned before the sign-up go along with their day; the account keeps its own', async () => {
  const app = startApp()
  const existing = await signInWithGoogle(app, 'finn@example.com')
  await addReviews(existing, ['both'], { srs_stage: 3 })
  const anonymous = await signInAnonymously(app)
  await addReviews(anonymous, ['both', 'new'], { created_at: '2019-12-31' })
  const state = await app.learningState.captureAnonymousLearningState()

  await signInWithGoogle(app, 'finn@example.com')
  await app.learningState.claimAnonymousLearningState(state)
  await app.outbox.flush(existing, 4000)
  expect(await reviewsOf(existing)).toMatchObject([
    { word_media_key: 'both', srs_stage: 3 },
    { word_media_key: 'new', srs_stage: 0, created_at: expect.stringContaining('2019-12-31') },
  ])
})

test('letters practised before the sign-up go along, once, on top of those of the account', async () => {
  const app = startApp()
  const {
    AlphabetProgressService: alphabet,
  }: typeof import('@/hangul/alphabetProgressService') = require('@/hangul/alphabetProgressService')
  const existing = await signInWithGoogle(app, 'gwen@example.com')
  await alphabet.applyProgress(existing, ['ㅏ'], 'tracing')
  const anonymous = await signInAnonymously(app)
  await alphabet.applyProgress(anonymous, ['ㅏ', 'ㄴ'], 'tracing')
  await alphabet.applyProgress(anonymous, ['ㄴ'], 'flash_card')
  const state = await app.learningState.captureAnonymousLearningState()

  await signInWithGoogle(app, 'gwen@example.com')
  for (const _attempt of [1, 2]) {
    await app.learningState.claimAnonymousLearningState(state)
    await app.outbox.flush(existing, 4000)
  }
  expect(await alphabet.getProgressMap(existing)).toEqual({ ㅏ: 2, ㄴ: 2 })
})

test('after a long absence the earliest ten of all due words come, and each advances once', async () => {
  const app = startApp()
  const {
    ReviewQueueService: queue,
  }: typeof import('@/vocabulary/reviewQueueService') = require('@/vocabulary/reviewQueueService')
  const userId = await signInAnonymously(app)
  const keys = Array.from({ length: 2000 }, (_, place) => `due-${String(place).padStart(4, '0')}`)
  await addWords([...keys, 'last'])
  await addReviews(userId, keys.slice(0, -10))
  await addReviews(userId, [...keys.slice(-10), 'withdrawn'], { next_review_at: '2019-01-01' })
  const last = new Date(Date.now() - 60_000)
  await addReviews(userId, ['last'], { next_review_at: last.toISOString() })

  const { dueCount, batch } = await queue.getDueReviewQueue(userId)
  const batchKeys = batch.map(({ lexicalUnit }) => lexicalUnit.id)
  expect([dueCount, batchKeys]).toEqual([2001, keys.slice(-10)])
  expect(await queue.getDueReviewCount(userId, new Date(+last - 1))).toBe(2000)
  expect(await queue.getDueReviewCount(userId, last)).toBe(2001)

  require('@/vocabulary/reviewSteps').advanceReviews(userId, batchKeys)
  // Before the step has left the device.
  expect(await queue.getDueReviewCount(userId)).toBe(1991)
  network.writesAreAnswered = false
  await app.outbox.flush(userId, 500)
  network.writesAreAnswered = true
  await expect(startApp().outbox.flush(userId, 4000)).resolves.toBe(true)
  const { data } = await owner
    .from('user_reviews')
    .select('srs_stage')
    .eq('user_id', userId)
    .gt('srs_stage', 0)
  expect(data).toEqual(Array(10).fill({ srs_stage: 1 }))
}, 60_000)

test('whatever is finished counts once, however often its answer is lost; a withdrawn episode is given up', async () => {
  const app = startApp()
  const { DRAMA_EPISODE_STEP } = require('@/learner/dramaEpisodeCompletion')
  const userId = await signInAnonymously(app)
  const finish = (episodeId: string, daysAgo: number) => {
    const at = new Date(Date.now() - daysAgo * 86_400_000).toISOString()
    app.outbox.add({ kind: DRAMA_EPISODE_STEP, userId, record: episodeId, payload: { episodeId }, at })
    app.outbox.add({ kind: 'ending', userId, record: 'endings', payload: {}, at })
  }
  network.writesAreAnswered = false
  for (const daysAgo of [1, 0, 0]) finish('d1e1', daysAgo)
  finish('withdrawn', 0)
  await app.outbox.flush(userId, 500)
  network.writesAreAnswered = true
  await expect(app.outbox.flush(userId, 4000)).resolves.toBe(true)
  const { data } = await owner
    .from('user_daily_activities')
    .select('lesson_count')
    .eq('user_id', userId)
    .order('activity_date')
  expect(data).toEqual([{ lesson_count: 1 }, { lesson_count: 3 }])
})

test('a step that goes out while the session can’t be renewed is not lost', async () => {
  const app = startApp()
  const episodes: typeof import('@/learner/dramaEpisodeCompletion') = require('@/learner/dramaEpisodeCompletion')
  const { advanceReviews }: typeof import('@/vocabulary/reviewSteps') = require('@/vocabulary/reviewSteps')
  const userId = await signInAnonymously(app)
  await insert('user_reviews', { user_id: userId, word_media_key: 'cafe/a', next_review_at: '2026-01-01' })
  network.sessionIsRenewed = false
  app.endings.recordEnding(userId)
  advanceReviews(userId, ['cafe/a'])
  void app.progress.completeContent(userId, lesson('l1'), cards(8))
  void episodes.markDramaEpisodeCompleted(userId, { episodeId: 'd1e1' })
  await app.outbox.flush(userId, 500)
  network.sessionIsRenewed = true
  await expect(app.outbox.flush(userId, 4000)).resolves.toBe(true)
  expect(await episodes.readCompletedEpisodes(userId)).toMatchObject([{ episode_id: 'd1e1' }])
  expect(await reviewsOf(userId)).toMatchObject([{ srs_stage: 1 }])
  expect(await rowsOf(userId)).toMatchObject([{ status: 'completed' }])
  expect((await app.streaks.getUserStreakData(userId)).todayHasActivity).toBe(true)
})

test('whoever listens is told from when on, also after a connection that broke', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  for (const connect of [() => {}, () => app.client.realtime.connect()]) {
    await new Promise<void>((resolve) => {
      app.progress.subscribeToProgressUpdates(userId, () => {}, resolve)
      connect()
    })
    await app.client.realtime.disconnect()
  }
  await app.client.removeAllChannels()
})

test('many listeners share one channel of updates', async () => {
  const app = startApp()
  const userId = await signInAnonymously(app)
  // A screen that goes and comes again at once.
  app.progress.subscribeToProgressUpdates(userId, () => {}).unsubscribe()
  const hasJoined = () => app.client.getChannels()[0]?.state === 'joined'
  const early = app.progress.subscribeToProgressUpdates(userId, () => {})
  while (!hasJoined()) await new Promise((resolve) => setTimeout(resolve, 20))
  early.unsubscribe()
  const seen: [string, ContentProgress][] = []
  const heard = new Promise<void>((resolve) => {
    for (const name of ['a', 'b']) {
      app.progress.subscribeToProgressUpdates(userId, (row) => {
        seen.push([name, row])
        if (seen.length === 2) resolve()
      })
    }
  })
  // The old channel is left first.
  await new Promise((resolve) => setTimeout(resolve, 50))
  while (!hasJoined()) await new Promise((resolve) => setTimeout(resolve, 20))
  await app.progress.completeContent(userId, lesson('l1'), cards(8))
  await heard
  expect(seen).toMatchObject([
    ['a', { contentId: 'l1', status: 'completed' }],
    ['b', { contentId: 'l1', status: 'completed' }],
  ])
  await app.client.removeAllChannels()
})
