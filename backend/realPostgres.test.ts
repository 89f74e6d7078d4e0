/** @jest-environment node */
import { randomBytes } from 'node:crypto'
import { describeOnPostgres, type RealPostgres, startPostgres } from './realPostgres'

describeOnPostgres('on a real PostgreSQL', () => {
  let postgres: RealPostgres

  beforeAll(async () => {
    postgres = await startPostgres()
  })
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

  test('an anonymous learner who fills every table ends at a few megabytes, and goes on learning', async () => {
    const learner = await postgres.addLearner()
    await postgres.query('update auth.users set is_anonymous = true where id = $1', [learner])
    const size = async () => {
      const [row] = await postgres.query<{ size: string }>(
        `select sum(pg_total_relation_size(oid)) as size from pg_class
         where relnamespace = 'public'::regnamespace and relkind = 'r'`,
      )
      return Number(row!.size)
    }
    const before = await size()
    /** Rows with a text of so many random letters, as many as the table takes. */
    const fill = async (sql: string, letters: number) => {
      for (let request = 0; request < 5000; request += 1) {
        const text = randomBytes(letters / 2).toString('hex')
        const error = await postgres.as(learner, sql, [text]).then(
          () => null,
          (error: { code: string }) => error,
        )
        if (error) return expect(error.code).toBe('54000')
      }
      throw new Error('Taken 5,000 times')
    }
    for (const letters of [19_000, 400]) {
      await fill(
        `insert into public.user_content_progress (user_id, content_type, content_id, status, metadata)
         values (auth.uid(), 'card', left($1, 400), 'in_progress', jsonb_build_array($1::text))`,
        letters,
      )
      for (const table of ['conversation_sessions', 'native_feedback_requests'])
        await fill(
          `insert into public.${table} (user_id, transcript) values (auth.uid(), jsonb_build_array($1::text))`,
          letters,
        )
    }
    await fill(
      `insert into public.user_reviews (user_id, word_media_key, next_review_at) values (auth.uid(), $1, now())`,
      400,
    )
    expect(await size()).toBeLessThan(before + 5_000_000)

    await postgres.query(`insert into public.word_media (storage_key, media_type, word_kor, roman, meaning_en)
      values ('keopi', 'word', '커피', 'keopi', 'coffee')`)
    // Not even a short word fits in.
    await postgres.query('update public.user_storage set bytes = bytes + 500')
    const [ending] = await postgres.as<{ counted: unknown }>(
      learner,
      `select public.record_ending('UTC', 'lesson', '{keopi}') as counted`,
    )
    expect(ending!.counted).toMatchObject({ day: expect.any(String), words: [] })
  })

  const progress = `insert into public.user_content_progress (user_id, content_type, content_id, status, metadata)
    select auth.uid(), 'card', 'lesson-' || place, 'in_progress', jsonb_build_array($1::text)`
  const lesson = `${progress} from generate_series(1, 1) as place
    on conflict (user_id, content_type, content_id) do update set metadata = excluded.metadata`
  test.each<[string, number, ...string[]]>([
    ['one row', 2, lesson],
    ['a row after deleting it', 2, 'delete from public.user_content_progress', lesson],
    [
      'their profile',
      1,
      'update public.user_profiles set notification_schedule = jsonb_build_array($1::text)',
    ],
    // Refused at the second row. What the first one took is no more than was sent.
    ['all rows at once', 5, 'update public.user_content_progress set metadata = jsonb_build_array($1::text)'],
  ])('whoever writes %s again and again fills no more than %i MB', async (_, megabytes, ...requests) => {
    const learner = await postgres.addLearner()
    await postgres.query('update auth.users set is_anonymous = true where id = $1', [learner])
    const text = () => randomBytes(9500).toString('hex')
    await postgres.as(learner, `${progress} from generate_series(1, 10) as place`, [text()])
    const size = async () => {
      const [row] = await postgres.query<{ size: string }>(
        'select pg_database_size(current_database()) as size',
      )
      return Number(row!.size)
    }
    const before = await size()
    const codes = new Set<string>()
    for (let time = 0; time < 200; time += 1)
      for (const sql of requests)
        await postgres
          .as(learner, sql, sql.includes('$1') ? [text()] : [])
          .catch((error: { code: string }) => codes.add(error.code))
    expect([...codes]).toEqual(['54000'])
    expect(await size()).toBeLessThan(before + megabytes * 1_000_000)
  })

  test('what was stored in one time zone and deleted in another leaves no trace', async () => {
    const learner = await postgres.addLearner()
    const ask = (zone: string, sql: string) =>
      postgres.as(
        learner,
        `with zone as materialized (select set_config('timezone', '${zone}', true)) ${sql}`,
      )
    await ask(
      'UTC',
      `insert into public.user_reviews (user_id, word_media_key, next_review_at)
       select auth.uid(), 'keopi', now() from zone`,
    )
    await ask('Asia/Kolkata', 'delete from public.user_reviews using zone')
    expect(
      await postgres.query(`select bytes from public.user_storage where user_id = $1 and bytes <> 0`, [
        learner,
      ]),
    ).toEqual([])
  })

  test('an account can be deleted while ten devices write without a pause', async () => {
    const requests = [
      `insert into public.user_content_progress (user_id, content_type, content_id, status)
       values (auth.uid(), 'card', gen_random_uuid(), 'completed')`,
      `select public.record_ending('UTC')`,
      'delete from public.user_content_progress',
      `select public.mark_episode_chat_call_answered('call of ' || auth.uid())`,
    ]
    for (let account = 0; account < 10; account += 1) {
      const learner = await postgres.addLearner()
      await postgres.query(
        `insert into public.episode_chat_call_schedules (id, user_id, session_id, character_id, scheduled_at, timezone)
         values ('call of ' || $1::uuid, $1::uuid, 'talk', 'mina', now(), 'UTC')`,
        [learner],
      )
      const devices = Array.from({ length: 10 }, async (_, place) => {
        for (let time = 0; time < 200; time += 1) {
          const request = postgres.as(learner, requests[place % requests.length]!)
          const code = await request.then(
            () => null,
            (error: { code: string }) => error.code,
          )
          if (code) return code
        }
        return 'never refused'
      })
      await new Promise((resolve) => setTimeout(resolve, 50))
      await postgres.query('delete from auth.users where id = $1', [learner])
      expect(new Set(await Promise.all(devices))).toEqual(new Set(['23503']))
    }
  })

  test('of calls that end at the same moment, one counts', async () => {
    await postgres.query(`insert into public.call_scripts (id, dataset_name, storage_bucket, storage_path, script_order)
      select 'script-' || place, 'script', 'call-assets', 'script.json', place from generate_series(0, 9) as place`)
    const complete = `select public.complete_call_practice_session('talk', $1, 3, 60, 'UTC')`
    for (let account = 0; account < 5; account += 1) {
      const learner = await postgres.addLearner()
      const scripts = Array.from({ length: 10 }, (_, place) => `script-${place}`)
      await Promise.all(scripts.map((script) => postgres.as(learner, complete, [script])))
      const state = `select character_completed_calls from public.get_call_practice_state('talk', 'UTC')`
      expect(await postgres.as(learner, state)).toEqual([{ character_completed_calls: 1 }])
    }
  })

  test('invented time zones fill no memory', async () => {
    const [memory] = await postgres.query<{ bytes: number }>(
      `select (
         select total_bytes::integer from pg_backend_memory_contexts where name = 'Timezones' and met.zones = 1000
       ) as bytes
       from (select count(public.valid_time_zone(translate(place::text, '0123456789', 'ABCDEFGHIJ') || 'XYZ+3')) as zones
         from generate_series(1, 1000) as place) as met`,
    )
    expect(memory!.bytes).toBeLessThan(1_000_000)
  })

  test('a slow request of one learner holds up no other', async () => {
    const [slow, other] = [await postgres.addLearner(), await postgres.addLearner()]
    const token = `update public.user_profiles set expo_push_token = 'x'`
    const running = postgres.as(slow, `${token} where pg_sleep(3) is not null`)
    await new Promise((resolve) => setTimeout(resolve, 200))
    const since = Date.now()
    await postgres.as(other, token)
    expect(Date.now() - since).toBeLessThan(2000)
    await running
  })

  test('a language model has a limit for each learner, and one for all newcomers together', async () => {
    const add = async (is_anonymous: boolean, age: string) => {
      const id = await postgres.addLearner()
      await postgres.query(
        'update auth.users set is_anonymous = $2, created_at = now() - $3::interval where id = $1',
        [id, is_anonymous, age],
      )
      return id
    }
    const take = async (learner: string, times: number) => {
      const [row] = await postgres.query<{ taken: number }>(
        `select (count(*) filter (where public.take_model_call($1)))::integer as taken from generate_series(1, $2)`,
        [learner, times],
      )
      return row!.taken
    }
    const old = await add(false, '2 days')
    expect([await take(old, 300), await take(await add(true, '2 days'), 300)]).toEqual([200, 20])
    // Each account goes, and its owner comes again.
    let taken = 20
    for (let account = 0; account < 26; account += 1) {
      const learner = await add(false, '0')
      taken += await take(learner, 200)
      await postgres.query('delete from auth.users where id = $1', [learner])
    }
    expect([taken, await take(await add(false, '2 days'), 1)]).toEqual([5000, 1])
  })

  test('whoever sends steps without end loses the oldest ids, and no step', async () => {
    const learner = await postgres.addLearner()
    await postgres.query(
      `insert into public.user_counted_steps (user_id, counter, step_id, created_at)
       select $1, 'activity', repeat('x', 480) || place, now() - place * interval '1 minute'
       from generate_series(1, 10000) as place`,
      [learner],
    )
    const step = (id: string) =>
      postgres.as(
        learner,
        `select set_config('request.headers', json_build_object('x-step-id', $1::text)::text, true),
           public.increment_daily_activity(auth.uid(), current_date, 'lesson')`,
        [id],
      )
    for (const id of ['new', 'new', 'newer']) await step(id)
    const [stored] = await postgres.query<{ steps: number; lessons: number }>(
      `select (select count(*)::integer from public.user_counted_steps where user_id = $1) as steps,
         (select lesson_count from public.user_daily_activities where user_id = $1) as lessons`,
      [learner],
    )
    expect(stored).toEqual({ steps: 9702, lessons: 2 })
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
    [
      'progress',
      `insert into public.user_content_progress (user_id, content_type, content_id, status)
       select auth.uid(), 'card', word, 'completed' from unnest($1::text[]) as word
       on conflict (user_id, content_type, content_id) do update set status = excluded.status`,
      (place) => [[words[place % words.length]]],
    ],
    [
      'progress that begins anew',
      'delete from public.user_content_progress where content_id = any ($1)',
      (place) => [turned(words, place).slice(0, 3)],
    ],
    ['names', 'update public.user_profiles set display_name = $1', (place) => [`Mina ${place}`]],
    ['onboarding', `select public.update_onboarding_step(auth.uid(), $1, 'step')`, (place) => [place % 3]],
    [
      'wishes',
      `insert into public.character_requests (user_id, id, name) values (auth.uid(), $1, 'Jun')`,
      (place) => [place],
    ],
  ]

  // The last tests: they leave the accounts as they have made them.
  test.each([
    ['can be locked', ''],
    ['can only be read', 'revoke update on auth.users from postgres'],
    [
      'are hidden',
      `grant update on auth.users to postgres;
       alter table auth.users enable row level security;
       alter role postgres nobypassrls`,
    ],
  ])('a thousand writes at once all succeed where the accounts %s', async (_, rights) => {
    await postgres.query(rights)
    await postgres.query(`
      insert into public.call_scripts (id, dataset_name, storage_bucket, storage_path, script_order)
        values ('script', 'script', 'call-assets', 'script.json', 1) on conflict do nothing;
      insert into public.dramas (id, title, availability_status, display_order)
        values ('drama', 'Drama', 'published', 1) on conflict do nothing;
      insert into public.drama_episodes (id, drama_id, display_order, availability_status)
        select 'episode-' || place, 'drama', place, 'published' from generate_series(0, 2) as place
        on conflict do nothing`)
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
