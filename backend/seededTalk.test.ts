/** @jest-environment node */
import type { SupabaseClient } from '@supabase/supabase-js'
import type { Backend } from '../supabase/functions/_shared/handler'
import { type Card, linesOf } from '../supabase/functions/_shared/sceneChat'
import { sceneChatTurn } from '../supabase/functions/scene-chat-turn/sceneChatTurn'
import { readContent } from './content/readContent'
import { createClient } from './createClient'
import { habits, startProvider } from './fixtures/provider'
import { seedFolder, serviceKeyOf } from './settings'
import { newLearner, signInAs, startTestServer, type TestServer } from './testServer'

/** The app's own chats and calls, played through the functions. */

let server: TestServer
let chats: Card[]
let tables: Awaited<ReturnType<typeof readContent>>['tables']

beforeAll(async () => {
  server = await startTestServer({}, { SEED_DIR: seedFolder })
  tables = (await readContent()).tables
  chats = tables
    .get('scene_chat_bundles')!
    .map(({ id, document }) => ({ id, ...(document as object) }) as Card)
})
afterAll(() => server?.stop())

const learner = async () => (await newLearner(server.url)).client

async function invoke(client: SupabaseClient, name: string, body: object) {
  const { data, error } = await client.functions.invoke(name, { body: { locale: 'de', ...body } })
  if (error) throw new Error(`${name} refused ${JSON.stringify(body)}: ${await error.context.text()}`)
  return data
}

test.each([
  ['the first suggestions', (texts: string[]) => texts[0]],
  ['the last suggestions', (texts: string[]) => texts.at(-1)],
  ['free text', () => 'ㅎㅎ hmm'],
  ['refusing', () => '싫어요'],
])(
  'every chat comes to its end by %s, and each of the four cards is met',
  async (_, choose) => {
    const client = await learner()
    const met = new Set<string>()
    for (const { id, scenes } of chats) {
      const ask = (body: object) => invoke(client, 'scene-chat-turn', { entrypointId: id, ...body })
      let chat = await ask({ action: 'open' })
      for (let turn = 0; turn < scenes.length && chat.status === 'active'; turn++) {
        const card = chat.pendingInteraction
        if (card) met.add(card.type)
        if (card?.type === 'permission' || card?.type === 'reminder') {
          const pass = { action: 'turn', sceneId: chat.sceneId }
          chat = await ask(pass)
          expect(await ask(pass)).toEqual(chat)
          continue
        }
        const offered: { text: string }[] =
          card?.choices ?? (await invoke(client, 'generate-reply-suggestions', { sessionId: id })).suggestions
        if (card?.type === 'cloze') {
          expect(card.before + card.answer + card.after).toBe(offered[0]!.text)
          for (const { romanization } of card.chips) expect(romanization).toMatch(/^[a-z]+(-[a-z]+)+$/)
        }
        const message = choose(offered.map(({ text }) => text))
        chat = await ask({ action: 'turn', message })
        expect(chat.messages.slice(0, 2)).toMatchObject([
          { role: 'user', text: message },
          { role: 'character', translation: expect.any(String) },
        ])
      }
      expect([id, chat.status, chat.pendingInteraction]).toEqual([id, 'completed', null])
      const inJapanese = await ask({ action: 'open', locale: 'ja' })
      expect(inJapanese.transcript[0].translation).toMatch(/[ぁ-ん]/)
    }
    expect([...met].sort()).toEqual(['choices', 'cloze', 'permission', 'reminder'])
  },
  60_000,
)

const { says, writes, isLate, isBroken, hangs } = habits
const WELL = writes(['부엉이요? 귀여워요!', 'Eine Eule? Süß!'])

test.each([
  ['well', WELL, 8000],
  ['nonsense', says('Sure! Owls are great.'), 8000],
  ['with an error', isBroken, 8000],
  ['late', isLate(600, WELL), 300],
  ['never', hangs, 300],
])(
  'every chat comes to its end with a model that answers %s',
  async (manner, behaviour, limitMs) => {
    const provider = await startProvider()
    provider.behaves = behaviour
    const log = jest.spyOn(console, 'error').mockReturnValue()
    // Without an identity there are not enough calls for all chats on one day.
    const { data } = await (
      await signInAs(server.url, `${manner.replaceAll(' ', '-')}@test.example`)
    ).auth.getUser()
    const backend = {
      client: createClient(server.url, serviceKeyOf(server.dataDir)),
      userId: data.user!.id,
      model: {
        address: `${provider.url}/v1`,
        name: 'small',
        key: 'secret',
        limitMs,
      },
      speech: null,
    } as unknown as Backend
    let turns = 0
    for (const { id, scenes } of chats) {
      const ask = async (body: object) =>
        (await sceneChatTurn({ entrypointId: id, action: 'turn', locale: 'de', ...body }, backend)).json()
      let chat = await ask({ action: 'open' })
      for (let scene = 0; scene < scenes.length && chat.status === 'active'; scene++) {
        if (/permission|reminder/.test(chat.pendingInteraction?.type)) {
          chat = await ask({ sceneId: chat.sceneId })
          continue
        }
        const written = scenes.find(({ sceneId }) => sceneId === chat.sceneId)!.fallbackMessages[0]!.text
        chat = await ask({ message: 'Ich habe eine Eule.' })
        turns += 1
        expect(chat.messages[1].text).toBe(manner === 'well' ? '부엉이요? 귀여워요!' : written)
      }
      expect([id, chat.status]).toEqual([id, 'completed'])
    }
    expect(provider.asked).toHaveLength(/well|nonsense/.test(manner) ? turns : 1)
    log.mockRestore()
    provider.stop()
  },
  60_000,
)

test.each([
  ['en', 'I like slow songs'],
  ['ja', 'ゆっくりなのがいい'],
  ['de', 'was ganz Langsames, ein langsames Lied'],
  // As some keyboards send it: each letter by itself.
  ['en', '발라드 불러 주세요'.normalize('NFD')],
])('an answer in the language %s is understood: %s', async (locale, message) => {
  const client = await learner()
  const ask = (body: object) =>
    invoke(client, 'scene-chat-turn', { entrypointId: 'do-min-audition', action: 'turn', locale, ...body })
  await ask({ message: '네, 안 자요.' })
  expect((await ask({ message })).messages[1].text).toBe('발라드요? 저는 벌써 눈물이 나요!')
})

test('every line of a chat can be heard', async () => {
  const client = await learner()
  for (const { text } of chats.flatMap(linesOf)) await invoke(client, 'tts-elevenlabs', { text })
}, 60_000)

test.each([
  ['en', 'im a student', '저는 학생이에요'],
  ['ja', 'コーヒーください', '커피 주세요'],
  ['zh-TW', '我是學生', '저는 학생이에요'],
  ['de', 'student', '학생'],
  ['de', 'Thank you!', '감사합니다'],
])('with the language %s, "%s" is translated', async (locale, text, korean) => {
  expect(await invoke(await learner(), 'translate-dialog', { locale, text })).toMatchObject({ korean })
})

test('every line and answer of a call lies where the app looks for it', async () => {
  const file = (path: string) => fetch(`${server.url}/storage/v1/object/public/call-assets/${path}`)
  type Script = { id: string; turns: { speaker: string; ko?: string }[] }
  const scripts: Script[] = [require('../src/calls/data/fallbackCallScript.json')]
  for (const row of tables.get('call_scripts')!)
    scripts.push(await (await file(String(row.storage_path))).json())
  const missing: string[] = []
  for (const { id, turns } of scripts) {
    const numbers = (speaker: string) =>
      turns.filter((turn) => turn.speaker === speaker).map((_, index) => String(index + 1).padStart(2, '0'))
    const names = [
      ...numbers('ai').map((n) => `ai-${n}`),
      ...numbers('user').flatMap((n) => [`user-${n}-a1-a`, `user-${n}-a1-b`]),
    ]
    for (const name of names) {
      const answer = await file(`zuvo-call-demo/audio/${id}/${name}.mp3`)
      if ((await answer.arrayBuffer()).byteLength < 1024) missing.push(`${id}/${name}`)
    }
  }
  expect(missing).toEqual([])

  // With several characters to call, nobody hears the same call twice.
  const spoken = scripts.map(({ turns }) =>
    turns.flatMap(({ speaker, ko }) => (speaker === 'ai' ? [ko] : [])),
  )
  for (const place of [0, -1])
    expect(new Set(spoken.map((lines) => lines.at(place))).size).toBe(scripts.length)
}, 60_000)

test('a character calls in their own voice on every day, also after their last script', async () => {
  const client = await learner()
  const session = { p_session_id: 'do-min-audition-call', p_timezone: 'UTC' }
  const own = tables.get('call_scripts')!.filter((row) => row.character_id === 'character-do-min')
  const heard: string[] = []
  for (let daysAgo = own.length + 1; daysAgo > 0; daysAgo--) {
    const [{ next_script_id }] = (await client.rpc('get_call_practice_state', session)).data
    heard.push(next_script_id)
    await client
      .rpc('complete_call_practice_session', {
        ...session,
        p_call_script_id: next_script_id,
        p_completed_sentence_count: 3,
        p_duration_seconds: 60,
      })
      .setHeader('x-step-age-ms', String(daysAgo * 86_400_000))
  }
  expect(heard).toEqual([...own, own[0]!].map(({ id }) => id))
})
