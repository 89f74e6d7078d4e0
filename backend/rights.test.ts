/** @jest-environment node */
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import type { SupabaseClient } from '@supabase/supabase-js'
import { createClient } from './createClient'
import type { Row } from './database'
import { projectFolder, serviceKeyOf } from './settings'
import { signInAs, startTestServer, type TestServer } from './testServer'

/** Who may do what with every table of the schema. A new table needs an entry here. */

type Own = { operations: string; row: (place: number) => Row; owner?: string }

const requestId = '22222222-2222-4222-8222-222222222222'
const soon = new Date(Date.now() + 3_600_000).toISOString()

const own: Record<string, Own> = {
  user_profiles: { operations: 'read update', owner: 'id', row: () => ({}) },
  user_character_unlock_grants: {
    operations: 'read',
    row: () => ({ character_id: 'c3', source_type: 'gift' }),
  },
  user_scene_chat_session_state: {
    operations: 'read',
    row: (place) => ({ entrypoint_id: `chat${place}`, character_id: 'c1' }),
  },
  user_content_progress: {
    operations: 'read create update delete',
    row: (place) => ({ content_type: 'card', content_id: `l${place}`, status: 'in_progress' }),
  },
  user_drama_episode_progress: {
    operations: 'read',
    row: (place) => ({ episode_id: `e${place}`, status: 'completed' }),
  },
  user_reviews: {
    operations: 'read create delete',
    row: (place) => ({ word_media_key: `w${place}`, next_review_at: soon }),
  },
  user_alphabet_progress: { operations: 'read', row: (place) => ({ character: '가나다라'[place] }) },
  episode_chat_call_schedules: {
    operations: 'read',
    row: () => ({ session_id: 'call1', character_id: 'c1', scheduled_at: soon, timezone: 'UTC' }),
  },
  user_daily_activities: {
    operations: 'read create',
    row: (place) => ({ activity_date: `2026-01-0${place + 1}`, lesson_count: 1 }),
  },
  episode_chat_voip_push_tokens: {
    operations: 'read update',
    row: (place) => ({ platform: 'android', token: `t${place}`, environment: 'production' }),
  },
  conversation_sessions: { operations: 'read create update', row: () => ({}) },
  onboarding_progress: {
    operations: 'read',
    row: (place) => ({ step_number: place, step_name: 'name' }),
  },
  native_feedback_requests: {
    operations: 'read create update',
    row: (place) => (place === 0 ? { id: requestId } : {}),
  },
}

const content = `characters course_categories course_subcategories tags video_simulations courses
  episode_conversations scenes scene_phases word_media course_item_vocabulary video_subtitles lessons lesson_videos
  drama_episodes drama_episode_learning_items home_learning_paths home_learning_path_units home_learning_path_nodes
  home_learning_path_level_windows home_learning_path_voca_items scene_chat_entrypoint_cards
  app_settings`.split(/\s+/)

/** Learners' tables that only procedures read and write. */
const hidden: Record<string, Omit<Own, 'operations'>> = {
  user_drama_progress: { row: () => ({ drama_id: 'd1' }) },
  call_practice_completions: {
    row: () => ({
      session_id: 'call1',
      call_script_id: 's1',
      local_date: '2026-01-01',
      timezone: 'UTC',
      completed_sentence_count: 1,
      duration_seconds: 60,
    }),
  },
  referral_codes: { row: () => ({ code: 'MINA' }) },
  referral_redemptions: { owner: 'invitee_id', row: () => ({ inviter_id: otherId, code: 'OTHER' }) },
  user_model_calls: { row: () => ({ day: '2026-01-01', calls: 1 }) },
  user_counted_steps: { row: () => ({ counter: 'activity', step_id: 's1' }) },
  user_storage: { row: () => ({ table_name: 'none', bytes: 0 }) },
}

const internal = [
  'dramas',
  'scene_chat_bundles',
  'call_scripts',
  'newcomer_model_calls',
  ...Object.keys(hidden),
]

const special = ['natives', 'native_feedback_responses', 'character_requests']
const tables = [...Object.keys(own), ...content, ...internal, ...special]

let server: TestServer
let service: SupabaseClient
const callers: Record<string, SupabaseClient> = {}
let ownerId: string
let otherId: string

beforeAll(async () => {
  server = await startTestServer()
  service = createClient(server.url, serviceKeyOf(server.dataDir))
  callers.owner = await signInAs(server.url, 'owner@test.example')
  callers.otherLearner = await signInAs(server.url, 'other@test.example')
  callers.anonymousLearner = createClient(server.url)
  await callers.anonymousLearner.auth.signInAnonymously()
  callers.nobody = createClient(server.url)
  ownerId = (await callers.owner.auth.getUser()).data.user!.id
  otherId = (await callers.otherLearner.auth.getUser()).data.user!.id
})
afterAll(() => server?.stop())

test('every table of the schema has its entry', () => {
  const folder = path.join(projectFolder, 'supabase', 'migrations')
  const schema = readdirSync(folder)
    .map((name) => readFileSync(path.join(folder, name), 'utf8'))
    .join('\n')
  const made = [...schema.matchAll(/create table (?:if not exists )?public\.(\w+)/g)].map((match) => match[1])
  expect([...tables].sort()).toEqual(made.sort())
})

/** What happened: the number of rows, or the code of the refusal. */
const outcome = async (call: PromiseLike<{ data: unknown; error: { code: string } | null }>) => {
  const { data, error } = await call
  return error ? error.code : (data as unknown[]).length
}

const forEachCaller = async (ask: (client: SupabaseClient) => Promise<string | number>) => {
  const answers: Record<string, string | number> = {}
  // The owner comes last, when everybody else has tried to spoil the row.
  for (const name of ['nobody', 'anonymousLearner', 'otherLearner', 'owner'])
    answers[name] = await ask(callers[name]!)
  return answers
}

const all = (answer: string | number) => ({
  nobody: answer,
  anonymousLearner: answer,
  otherLearner: answer,
  owner: answer,
})
const refused = all('42501')

test.each(Object.entries(own))(
  '%s belongs to its learner',
  async (table, { operations, row, owner = 'user_id' }) => {
    const mine = { [owner]: ownerId }
    if (owner === 'user_id') {
      const { error } = await service.from(table).insert({ ...mine, ...row(0) })
      expect(error).toBeNull()
    }
    const answers = {
      read: await forEachCaller((client) => outcome(client.from(table).select().eq(owner, ownerId))),
      create: await forEachCaller((client) =>
        outcome(
          client
            .from(table)
            .insert({ ...mine, ...row(1) })
            .select(),
        ),
      ),
      update: await forEachCaller((client) =>
        outcome(client.from(table).update(mine).eq(owner, ownerId).select()),
      ),
      delete: await forEachCaller((client) =>
        outcome(client.from(table).delete().eq(owner, ownerId).select()),
      ),
    }
    const rows = operations.includes('create') ? 2 : 1
    const onlyOwner = (count: number) => ({ ...all(0), owner: count })
    expect(answers).toEqual({
      read: onlyOwner(1),
      create: operations.includes('create') ? { ...refused, owner: 1 } : refused,
      update: operations.includes('update') ? onlyOwner(rows) : refused,
      delete: operations.includes('delete') ? onlyOwner(rows) : refused,
    })
  },
)

/** Of tables that may be empty. */
const keys: Record<string, string> = { referral_redemptions: 'invitee_id', newcomer_model_calls: 'day' }

const anyColumn = async (table: string) => {
  const { data } = await service.from(table).select().limit(1)
  return Object.keys((data as Row[])[0] ?? { [keys[table] ?? 'user_id']: 1 })[0]!
}

const changes = async (table: string) => {
  const column = await anyColumn(table)
  return {
    create: await forEachCaller((client) =>
      outcome(
        client
          .from(table)
          .insert({ [column]: null })
          .select(),
      ),
    ),
    update: await forEachCaller((client) =>
      outcome(
        client
          .from(table)
          .update({ [column]: null })
          .not(column, 'is', null)
          .select(),
      ),
    ),
    delete: await forEachCaller((client) =>
      outcome(client.from(table).delete().not(column, 'is', null).select()),
    ),
  }
}

test.each(content)('%s is read by everybody and changed by nobody', async (table) => {
  const { count } = await service.from(table).select('*', { count: 'exact', head: true })
  expect(count).toBeGreaterThan(0)
  expect(await forEachCaller((client) => outcome(client.from(table).select()))).toEqual(all(count!))
  expect(await changes(table)).toEqual({ create: refused, update: refused, delete: refused })
})

test.each(internal)('%s is out of reach', async (table) => {
  expect(await forEachCaller((client) => outcome(client.from(table).select()))).toEqual(refused)
  expect(await changes(table)).toEqual({ create: refused, update: refused, delete: refused })
})

test('reviewers are shown to accounts, reviews to those who asked for them', async () => {
  expect(await forEachCaller((client) => outcome(client.from('natives').select()))).toEqual({
    ...all(1),
    nobody: 0,
    anonymousLearner: 0,
  })
  expect(await changes('natives')).toEqual({ create: refused, update: refused, delete: refused })

  const { data } = await service.from('natives').select('id').single()
  const review = { request_id: requestId, reviewer_id: data!.id, audio_id: 'a', review_text: 'Good' }
  expect((await service.from('native_feedback_responses').insert(review)).error).toBeNull()
  const reviews = (client: SupabaseClient) => client.from('native_feedback_responses')
  expect(await forEachCaller((client) => outcome(reviews(client).select()))).toEqual({ ...all(0), owner: 1 })
  expect(await forEachCaller((client) => outcome(reviews(client).insert(review).select()))).toEqual(refused)

  const answer = () =>
    outcome(
      reviews(callers.otherLearner!)
        .insert({ ...review, reviewer_id: otherId })
        .select(),
    )
  expect(await answer()).toBe('42501')
  await service.from('natives').insert({ id: otherId, display_name: 'Jun' })
  expect(await answer()).toBe(1)
  await service.from('natives').delete().eq('id', otherId)
})

test('a request for a character is added by its learner, whole, and read by nobody', async () => {
  const requests = (client: SupabaseClient) => client.from('character_requests')
  const request = { user_id: ownerId, id: 'r1', name: 'Jun' }
  const add = async (client: SupabaseClient, more: Row = {}) =>
    (await requests(client).insert({ ...request, ...more })).error?.code ?? 'added'
  expect(await forEachCaller((client) => add(client))).toEqual({ ...refused, owner: 'added' })
  expect(await add(callers.owner!, { id: 'r2', name: ' ' })).toBe('23514')
  expect(await add(callers.owner!, { id: 'r3', greeting: 'x'.repeat(501) })).toBe('23514')
  expect(await add(callers.owner!, { id: 'r4', answered_at: soon })).toBe('42501')

  expect(await forEachCaller((client) => outcome(requests(client).select()))).toEqual(refused)
  const change = { name: 'Mina' }
  expect(await forEachCaller((client) => outcome(requests(client).update(change).eq('id', 'r1')))).toEqual(
    refused,
  )
  expect(await forEachCaller((client) => outcome(requests(client).delete().eq('id', 'r1')))).toEqual(refused)
  expect((await requests(service).select('name')).data).toEqual([{ name: 'Jun' }])
})

test('managed fields of a profile keep their values', async () => {
  const sent = {
    credits_remaining: 99,
    onboarding_completed: true,
    auth_is_anonymous: true,
    display_name: 'Mina',
  }
  const { data } = await callers.owner!.from('user_profiles').update(sent).eq('id', ownerId).select().single()
  expect(data).toMatchObject({
    credits_remaining: 0,
    onboarding_completed: false,
    auth_is_anonymous: false,
    display_name: 'Mina',
  })
})

const procedures = {
  everybody: `clear_episode_chat_voip_push_token get_drama_episode_review_word_media_keys
    get_drama_review_word_media_keys get_published_drama_runtime get_published_drama_runtime_for_episode
    get_published_drama_runtime_for_segment list_available_drama_catalog mark_drama_episode_completed`.split(
    /\s+/,
  ),
  learners: `advance_user_reviews_stage_by_word_media cancel_episode_chat_call complete_call_practice_session
    complete_user_onboarding create_user_profile find_content_progress get_call_practice_state
    get_due_reviews get_monthly_activity_calendar get_or_create_referral_code get_total_learning_stats
    get_user_streak_data get_weekly_learning_stats increment_daily_activity increment_user_alphabet_progress
    mark_anonymous_first_simulation_completed mark_anonymous_onboarding_started mark_episode_chat_call_answered
    mark_legacy_drama_completed process_referral_signup record_ending schedule_episode_chat_call
    update_onboarding_step
    upsert_episode_chat_voip_push_token`.split(/\s+/),
}

test('a procedure is open to those for whom it is named here', async () => {
  const types = readFileSync(path.join(projectFolder, 'src', 'core', 'database.d.ts'), 'utf8')
  const open: typeof procedures = { everybody: [], learners: [] }
  for (const [, name, fields] of types.matchAll(/(\w+): \{ Args: (.*); Returns: /g)) {
    const sent = Object.fromEntries([...fields!.matchAll(/(\w+)\??:/g)].map((field) => [field[1], null]))
    const isOpen = async (client: SupabaseClient) =>
      !/^permission denied for function/.test((await client.rpc(name!, sent)).error?.message ?? '')
    if (await isOpen(callers.nobody!)) open.everybody.push(name!)
    else if (await isOpen(callers.otherLearner!)) open.learners.push(name!)
  }
  expect(open).toEqual(procedures)
})

test('a procedure refuses a learner who names somebody else', async () => {
  const someone = ownerId
  const calls: [string, Row][] = [
    ['create_user_profile', { user_id: someone, user_metadata: {} }],
    ['complete_user_onboarding', { user_id_param: someone }],
    ['get_user_streak_data', { p_user_id: someone }],
    ['get_monthly_activity_calendar', { p_user_id: someone, p_year: 2026, p_month: 1 }],
    [
      'increment_daily_activity',
      { p_user_id: someone, p_activity_date: '2026-01-01', p_activity_type: 'lesson' },
    ],
    ['get_total_learning_stats', { p_user_id: someone }],
    ['get_weekly_learning_stats', { p_user_id: someone }],
    ['get_due_reviews', { p_user_id: someone, p_now: soon, p_limit: 10 }],
    ['get_or_create_referral_code', { p_user_id: someone }],
    ['process_referral_signup', { p_invitee_id: someone, p_referral_code: 'X' }],
    ['update_onboarding_step', { user_id_param: someone, step_number_param: 1, step_name_param: 'x' }],
    ['decrement_credits', { target_user_id: someone, credits_to_deduct: 1, reason: 'x' }],
    ['add_user_credits', { target_user_id: someone, credits_to_add: 1, reason: 'x' }],
    ['learner_today', { p_user_id: someone }],
  ]
  for (const [name, sent] of calls) {
    for (const caller of ['nobody', 'otherLearner']) {
      expect([name, caller, (await callers[caller]!.rpc(name, sent)).error?.code]).toEqual([
        name,
        caller,
        '42501',
      ])
    }
  }
})

test('a streak is earned: neither a written figure nor a day in the future changes it', async () => {
  const learner = await signInAs(server.url, 'streak@test.example')
  const id = (await learner.auth.getUser()).data.user!.id
  for (const days of [-1, 0, 5]) {
    const day = new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10)
    const activity = { p_user_id: id, p_activity_date: day, p_activity_type: 'lesson' }
    expect((await learner.rpc('increment_daily_activity', activity)).error).toBeNull()
  }
  const write = learner.from('user_profiles').update({ streak: { current: 99, longest: 99 } })
  const { data } = await write.eq('id', id).select('streak').single()
  expect(data?.streak).toMatchObject({ current: 2, longest: 2 })
  const [row] = (await learner.rpc('get_user_streak_data', { p_user_id: id })).data
  expect(Object.keys(row.weekly_activity)).toHaveLength(2)
})

test('an account that is deleted leaves no row in any table', async () => {
  const countRows = async () => {
    const counts = tables.map(async (table) => {
      const { count } = await service.from(table).select('*', { count: 'exact', head: true })
      return [table, count!] as const
    })
    return Object.fromEntries(await Promise.all(counts))
  }
  const before = await countRows()
  const learner = await signInAs(server.url, 'leaves@test.example')
  const id = (await learner.auth.getUser()).data.user!.id
  const add = async (table: string, row: Row) =>
    expect([table, (await service.from(table).insert(row)).error]).toEqual([table, null])
  for (const [table, { row, owner = 'user_id' }] of Object.entries({ ...own, ...hidden }))
    if (owner !== 'id') await add(table, { ...row(2), [owner]: id })
  await add('character_requests', { user_id: id, id: 'r1', name: 'Jun' })
  const { data: request } = await learner.from('native_feedback_requests').select('id').single()
  const { data: reviewer } = await service.from('natives').select('id').single()
  const review = { request_id: request!.id, reviewer_id: reviewer!.id, audio_id: 'a', review_text: 'Good' }
  await add('native_feedback_responses', review)

  const filled = await countRows()
  const learners = tables.filter((table) => !content.includes(table))
  expect(learners.filter((table) => filled[table] === before[table])).toEqual([
    'dramas',
    'scene_chat_bundles',
    'call_scripts',
    'newcomer_model_calls',
    'natives',
  ])

  const answer = await learner.functions.invoke('delete-user-account', { body: { confirmation: 'DELETE' } })
  expect(answer.error).toBeNull()
  expect(await countRows()).toEqual(before)
  expect((await learner.auth.getUser()).error?.code).toBe('user_not_found')
})
