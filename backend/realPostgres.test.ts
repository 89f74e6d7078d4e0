/** @jest-environment node */
import { describeOnPostgres, type RealPostgres, startPostgres } from './realPostgres'

describeOnPostgres('on a real PostgreSQL', () => {
  let postgres: RealPostgres

  beforeAll(async () => {
    postgres = await startPostgres()
  }, 60_000)
  afterAll(() => postgres?.stop())

  test('a streak of 3,000 days is stored in less than a second', async () => {
    const learner = await postgres.addLearner()
    const since = Date.now()
    await postgres.as(
      learner,
      `insert into public.user_daily_activities (user_id, activity_date, lesson_count)
       select auth.uid(), current_date - day, 1 from generate_series(0, 2999) as day`,
    )
    const duration = Date.now() - since
    const [profile] = await postgres.as<{ streak: unknown }>(
      learner,
      'select streak from public.user_profiles',
    )
    expect(profile!.streak).toMatchObject({ current: 3000, longest: 3000 })
    expect(duration).toBeLessThan(1000)
  })

  const letters = [...'ㄱㄴㄷㄹㅁㅂㅅㅇㅈㅊㅋㅌㅍㅎㅏㅓㅗㅜ']
  const words = letters.map((letter) => `word-${letter}`)
  /** The list from another place on, every other time backwards. */
  const turned = (list: string[], place: number) => {
    const from = (place * 7) % list.length
    const own = [...list.slice(from), ...list.slice(0, from)]
    return place % 2 ? own : own.reverse()
  }
  const writes: [name: string, sql: string, values: (place: number) => unknown[]][] = [
    [
      'reviews',
      'select public.advance_user_reviews_stage_by_word_media($1)',
      (place) => [turned(words, place)],
    ],
    [
      'letters',
      `select public.increment_user_alphabet_progress($1, 'tracing')`,
      (place) => [turned(letters, place).slice(0, 12)],
    ],
    [
      'lessons',
      `select public.increment_daily_activity(auth.uid(), current_date - $1::integer, 'lesson')`,
      (place) => [place % 5],
    ],
    [
      'days that a client writes itself',
      `insert into public.user_daily_activities (user_id, activity_date)
       select auth.uid(), current_date - day from unnest($1::integer[]) as day on conflict do nothing`,
      (place) => [turned(['0', '1', '2', '3', '4'], place)],
    ],
    [
      'calls',
      `select public.complete_call_practice_session($1, 'script', 3, 60, 'UTC')`,
      (place) => [`talk-${place % 5}`],
    ],
    ['episodes', 'select public.mark_drama_episode_completed($1)', (place) => [`episode-${place % 3}`]],
    [
      'push tokens',
      'update public.user_profiles set expo_push_token = $1',
      (place) => [`token-${(place * 5) % 7}`],
    ],
    ['names', 'update public.user_profiles set display_name = $1', (place) => [`Mina ${place}`]],
  ]

  test('a thousand writes at once, of a few learners and in any order, all succeed', async () => {
    await postgres.query(`insert into public.call_scripts (id, dataset_name, storage_bucket, storage_path, script_order)
      values ('script', 'script', 'call-assets', 'script.json', 1)`)
    await postgres.query(`insert into public.dramas (id, title, availability_status, display_order)
      values ('drama', 'Drama', 'published', 1)`)
    await postgres.query(`insert into public.drama_episodes (id, drama_id, display_order, availability_status)
      select 'episode-' || place, 'drama', place, 'published' from generate_series(0, 2) as place`)
    const learners = await Promise.all(Array.from({ length: 6 }, () => postgres.addLearner()))
    await postgres.query(
      `insert into public.user_reviews (user_id, word_media_key, next_review_at)
       select learner, word, now() - interval '1 day' from unnest($1::uuid[]) as learner, unnest($2::text[]) as word`,
      [learners, words],
    )
    const failures: string[] = []
    const write = async (place: number) => {
      const [name, sql, values] = writes[Math.floor(place / 6) % writes.length]!
      await postgres
        .as(learners[place % 6]!, sql, values(place))
        .catch((error: Error) => failures.push(`${name}: ${error.message}`))
    }
    await Promise.all(Array.from({ length: 1000 }, (_, place) => write(place)))
    expect(failures).toEqual([])
  })
})
