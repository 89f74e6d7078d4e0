/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import { createClient } from './createClient'
import { serviceKeyOf } from './settings'
import { startTestServer } from './testServer'

/** What was answered stays, and many learners at once get their own answers. */

const card = (user_id: string, content_id: string, status = 'in_progress') => ({
  user_id,
  content_type: 'card',
  content_id,
  status,
})

test('a kill in the middle of writes loses nothing that was answered', async () => {
  const first = await startTestServer()
  const client = createClient(first.url)
  const { data } = await client.auth.signInAnonymously()
  const userId = data.user!.id
  const answered: string[] = []
  const writer = async (name: number) => {
    for (let step = 0; ; step++) {
      const id = `${name}-${step}`
      const { error } = await client.from('user_content_progress').insert(card(userId, id))
      if (error) return
      answered.push(id)
    }
  }
  const writers = [0, 1, 2, 3].map(writer)
  while (answered.length < 200) await new Promise((resolve) => setTimeout(resolve, 5))
  first.process.kill('SIGKILL')
  await Promise.all(writers)

  const second = await startTestServer({ dataDir: first.dataDir })
  try {
    const again = createClient(second.url)
    // The session is as good as before, and the rows are there.
    expect((await again.auth.setSession(data.session!)).error).toBeNull()
    const { data: rows } = await again.from('user_content_progress').select('content_id')
    const stored = new Set(rows!.map((row) => row.content_id))
    expect(answered.filter((id) => !stored.has(id))).toEqual([])
  } finally {
    await second.stop()
    await first.stop()
  }
}, 240_000)

async function practise(client: SupabaseClient, place: number): Promise<void> {
  const { data, error } = await client.auth.signInAnonymously()
  if (error) throw error
  const user_id = data.user!.id
  const activity_date = new Date().toISOString().slice(0, 10)
  const must = async (call: PromiseLike<{ data: unknown; error: unknown }>) => {
    const answer = await call
    if (answer.error) throw answer.error
    return answer.data
  }
  await must(client.from('characters').select().eq('is_active', true).order('display_order'))
  await must(
    client
      .from('user_profiles')
      .update({ display_name: `Learner ${place}` })
      .eq('id', user_id),
  )
  await must(client.from('user_daily_activities').insert({ user_id, activity_date, lesson_count: 1 }))
  for (let step = 0; step < 5; step++) {
    const row = card(user_id, `lesson-${step}`, step === 4 ? 'completed' : 'in_progress')
    await must(
      client.from('user_content_progress').upsert(row, { onConflict: 'user_id,content_type,content_id' }),
    )
    await must(
      client.from('user_content_progress').select('content_id').eq('content_id', `lesson-${step}`).single(),
    )
  }
  await must(
    client.from('user_reviews').insert({ user_id, word_media_key: 'keopi', next_review_at: new Date(0) }),
  )
  await must(client.rpc('advance_user_reviews_stage_by_word_media', { p_word_media_keys: ['keopi'] }))
  await must(client.rpc('mark_drama_episode_completed', { p_episode_id: 'd1e1' }))
  await must(client.rpc('record_ending', { p_time_zone: 'UTC' }))

  expect(await must(client.from('user_profiles').select('display_name'))).toEqual([
    { display_name: `Learner ${place}` },
  ])
  expect(await must(client.from('user_content_progress').select('id'))).toHaveLength(5)
  expect(await must(client.rpc('get_user_streak_data', { p_user_id: user_id }))).toMatchObject([
    { current_streak: 1, weekly_activity: { [activity_date]: { lesson_count: 2 } } },
  ])
}

test('200 learners at once are all answered rightly', async () => {
  const server = await startTestServer()
  try {
    const learners = Array.from({ length: 200 }, (_, place) => practise(createClient(server.url), place))
    const failures = (await Promise.allSettled(learners)).filter((result) => result.status === 'rejected')
    expect(failures).toEqual([])
    const service = createClient(server.url, serviceKeyOf(server.dataDir))
    const { count } = await service.from('user_content_progress').select('*', { count: 'exact', head: true })
    expect(count).toBe(1000)
  } finally {
    await server.stop()
  }
}, 240_000)
