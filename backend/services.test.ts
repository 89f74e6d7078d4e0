/** @jest-environment node */
import { generateKeyPairSync, verify } from 'node:crypto'
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import type { SupabaseClient } from '@supabase/supabase-js'
import { signHostedStream } from '../supabase/functions/_shared/signStream'
import { deleteAccount } from '../supabase/functions/delete-user-account/deleteAccount'
import { createClient } from './createClient'
import { anonKey, projectFolder, serviceKeyOf } from './settings'
import { newLearner, startTestServer, type TestServer } from './testServer'

/** Files, streams and edge functions, as the app asks for them. */

let server: TestServer
let client: SupabaseClient

beforeAll(async () => {
  server = await startTestServer()
  ;({ client } = await newLearner(server.url))
})
afterAll(() => server?.stop())

const word = 'word-media/words/keopi/audio.mp3'

test.each([
  [`/backend/media/${word}?v=1767225600000`],
  [`/storage/v1/object/public/${word}`],
  [`/storage/v1/render/image/public/${word}?width=200&quality=80`],
])('%s is the file', async (address) => {
  const answer = await fetch(server.url + address)
  expect([
    answer.status,
    answer.headers.get('content-type'),
    (await answer.arrayBuffer()).byteLength,
  ]).toEqual([200, 'audio/mpeg', 2048])
})

test.each([
  ['bytes=0-0', 206, 'bytes 0-0/2048', 1],
  ['bytes=100-199', 206, 'bytes 100-199/2048', 100],
  ['bytes=2000-', 206, 'bytes 2000-2047/2048', 48],
  ['bytes=-10', 206, 'bytes 2038-2047/2048', 10],
  ['bytes=2000-99999', 206, 'bytes 2000-2047/2048', 48],
  ['bytes=2048-', 416, 'bytes */2048', 0],
  ['pages=1-2', 200, null, 2048],
])('range %s', async (Range, status, range, length) => {
  const answer = await fetch(`${server.url}/backend/media/${word}`, { headers: { Range } })
  expect([
    answer.status,
    answer.headers.get('content-range'),
    (await answer.arrayBuffer()).byteLength,
  ]).toEqual([status, range, length])
})

test('long texts are packed for who can unpack them, short ones and sounds never', async () => {
  const ask = async (address: string, packing: string) => {
    const headers = { apikey: anonKey, 'Accept-Encoding': packing }
    const answer = await fetch(server.url + address, { headers })
    const size = Number(answer.headers.get('content-length'))
    return { packing: answer.headers.get('content-encoding'), size, text: await answer.text() }
  }
  // The refusal repeats the name.
  const long = `/rest/v1/${'table'.repeat(400)}`
  const plain = await ask(long, 'identity')
  const packed = await ask(long, 'gzip, br')
  expect(plain).toMatchObject({ packing: null, size: plain.text.length })
  expect(packed).toMatchObject({ packing: 'gzip', text: plain.text })
  expect(packed.size).toBeLessThan(plain.size / 2)
  for (const address of ['/backend/health', `/backend/media/${word}`])
    expect(await ask(address, 'gzip')).toMatchObject({ packing: null })
})

const invoke = async (name: string, body: object, as = client) => {
  const { data, error } = await as.functions.invoke(name, { body })
  if (error) return { status: error.context.status, ...(await error.context.json()) }
  return data
}

test('a signed stream opens with its own token only', async () => {
  const playlist = (id: string, query = '') => fetch(`${server.url}/backend/streams/${id}.m3u8${query}`)
  expect([(await playlist('rain-1')).status, (await playlist('rain-2')).status]).toEqual([200, 403])
  const { playbackUrl } = await invoke('mux-playback-token', { playbackId: 'rain-2' })
  const answer = await fetch(playbackUrl)
  expect([answer.status, answer.headers.get('content-type')]).toEqual([200, 'application/vnd.apple.mpegurl'])
  const { playbackUrl: other } = await invoke('mux-playback-token', { playbackId: 'rain-1' })
  expect((await playlist('rain-2', new URL(other).search)).status).toBe(403)
})

test.each([
  ['a known word', '커피', '', 'en', 'coffee'],
  ['the same in Chinese', '커피', '', 'zh', 'coffee (zh)'],
  ['with an ending', '커피를', '안녕, 커피를 주세요', 'en', 'coffee'],
  ['with half a quotation', '"커피', '', 'en', 'coffee'],
  ['with a null byte', '커피\0', '', 'en', 'coffee'],
  ['several words', '안녕 커피', '', 'en', 'hi · coffee'],
  ['the whole line', '커피 주세요', '커피 주세요', 'en', 'Coffee, please'],
  ["a word of a clip's line", '주세요', '커피 주세요', 'de', 'bitte'],
  ["the line's own meaning before the dictionary's", '커피', '커피 주세요', 'en', 'a coffee'],
])('word translation: %s', async (_, wordOrPhrase, contextSentence, nativeLanguage, translation) => {
  expect(await invoke('word-translation', { wordOrPhrase, contextSentence, nativeLanguage })).toEqual({
    translation,
  })
})

test.each(['하늘', '커피 싫어요', '커피숍', '?'])(
  'word translation refuses to guess at "%s"',
  async (wordOrPhrase) => {
    expect(await invoke('word-translation', { wordOrPhrase })).toMatchObject({ status: 404 })
  },
)

test.each([
  ['커피', 200],
  ['커피.', 200],
  ['네, 좋아요?', 200],
  ['무엇이든', 404],
  ['?', 404],
])('speech of "%s" answers %i', async (text, status) => {
  const token = (await client.auth.getSession()).data.session!.access_token
  const answer = await fetch(`${server.url}/functions/v1/tts-elevenlabs`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' },
    body: JSON.stringify({ text }),
  })
  const isSound =
    answer.headers.get('content-type') === 'audio/mpeg' && (await answer.arrayBuffer()).byteLength === 2048
  expect([answer.status, isSound]).toEqual([status, status === 200])
})

test('a chat follows its scenes, answers keywords, and answers a repeated message once', async () => {
  const texts = (messages: { text: string }[]) => messages.map((message) => message.text)
  const ask = (more: object) => invoke('scene-chat-turn', { entrypointId: 'chat1', locale: 'en', ...more })
  const opened = await ask({ action: 'open' })
  expect(opened).toMatchObject({ sessionId: 'chat1', characterKey: 'do_min', status: 'active', turnCount: 0 })
  expect(texts(opened.messages)).toEqual(['안녕하세요 one'])

  const suggested = await invoke('generate-reply-suggestions', {
    sessionId: 'chat1',
    transcript: [],
    locale: 'en',
  })
  expect(suggested.suggestions).toEqual([
    { id: 'one-0', text: '네, 좋아요', romanization: 'ne, jo-a-yo', translation: 'Yes, gladly' },
  ])

  const turn = { action: 'turn', message: '커피 주세요', clientTurnId: 't1' }
  const first = await ask(turn)
  expect(texts(first.messages)).toEqual(['커피 주세요', '커피 좋아해요?'])
  expect(await ask(turn)).toMatchObject({ turnCount: 1, transcript: first.transcript })

  const second = await ask({ action: 'turn', message: '네\ud83d', clientTurnId: `x${'😀'.repeat(60)}` })
  expect(second).toMatchObject({ sceneId: 'two', sceneChanged: true, status: 'active' })
  expect(texts(second.messages)).toEqual(['네', '정말요?', '안녕하세요 two'])
  await ask({ action: 'turn', message: '네' })
  expect(await ask({ action: 'turn', message: '네' })).toMatchObject({ status: 'completed', turnCount: 4 })
  expect(await ask({ action: 'turn', message: '네' })).toMatchObject({ status: 409 })

  const reopened = await ask({ action: 'open' })
  expect([reopened.messages, reopened.transcript.length]).toEqual([[], 10])
})

test.each([
  ['a suggestion', { text: 'yes gladly', sessionId: 'chat1' }, { kind: 'translation', korean: '네, 좋아요' }],
  ['a word', { text: 'coffee' }, { kind: 'translation', korean: '커피' }],
  ['a word as a phone types it', { text: 'Coffee.' }, { korean: '커피' }],
  ['a word in their language', { text: 'coffee （zh）。', locale: 'zh-TW' }, { korean: '커피' }],
  [
    'Korean',
    { text: '하늘이  예뻐요' },
    { kind: 'correction', korean: '하늘이 예뻐요', romanization: 'ha-neu-ri ye-ppeo-yo' },
  ],
  ['Korean in single letters, as a Mac pastes it', { text: '커피'.normalize('NFD') }, { korean: '커피' }],
])('a learner gets help with %s', async (_, sent, expected) => {
  expect(await invoke('translate-dialog', { locale: 'en', ...sent })).toMatchObject({
    romanization: expect.stringMatching(/^[a-z]/),
    ...expected,
  })
})

test.each(['My hovercraft is full of eels', '?!'])('"%s" gets no made-up translation', async (text) => {
  expect(await invoke('translate-dialog', { text, locale: 'en' })).toMatchObject({ status: 422 })
})

test('functions need a learner whose session lasts', async () => {
  const ask = () =>
    fetch(`${server.url}/functions/v1/word-translation`, {
      method: 'POST',
      headers: { authorization: `Bearer ${token}` },
      body: JSON.stringify({ wordOrPhrase: '커피' }),
    })
  let token = anonKey
  expect((await ask()).status).toBe(401)
  const learner = createClient(server.url)
  token = (await learner.auth.signInAnonymously()).data.session!.access_token
  expect((await ask()).status).toBe(200)
  await learner.auth.signOut()
  expect((await ask()).status).toBe(401)
})

test('a hosted project serves the same functions', async () => {
  const folder = path.join(projectFolder, 'supabase', 'functions')
  const names = readdirSync(folder).filter((name) => !/^_|\./.test(name))
  const config = readFileSync(path.join(folder, '..', 'config.toml'), 'utf8')
  for (const name of names) {
    const { status } = await fetch(`${server.url}/functions/v1/${name}`, { method: 'POST' })
    expect([name, status, config.includes(`[functions.${name}]`)]).toEqual([name, 401, true])
  }
  const served: ((request: Request) => Promise<Response>)[] = []
  const deno = {
    env: { get: () => 'http://127.0.0.1:1' },
    serve: (handler: (typeof served)[0]) => served.push(handler),
  }
  Object.assign(globalThis, { Deno: deno })
  for (const name of names) require(path.join(folder, name, 'index.ts'))
  expect(served).toHaveLength(names.length)
  const answer = await served[0]!(new Request('http://x', { method: 'POST', body: '{}' }))
  expect([answer.status, answer.headers.get('access-control-allow-origin')]).toEqual([401, '*'])
})

test('functions of a hosted project run the client that is tested here', () => {
  const { imports } = JSON.parse(
    readFileSync(path.join(projectFolder, 'supabase', 'functions', 'deno.json'), 'utf8'),
  )
  const { version } = require('@supabase/supabase-js/package.json')
  expect(imports).toEqual({ '@supabase/supabase-js': `npm:@supabase/supabase-js@${version}` })
})

test('a hosted project signs stored streams for its video host, and names what is not set up', async () => {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
  const settings: Record<string, string> = {
    STREAM_BASE_URL: 'https://streams.example/',
    STREAM_SIGNING_KEY_ID: 'key-1',
    STREAM_SIGNING_KEY: privateKey.export({ type: 'pkcs8', format: 'pem' }).toString(),
  }
  const service = createClient(server.url, serviceKeyOf(server.dataDir))
  const sign = (id: string) => signHostedStream(id, service, (name) => settings[name])
  const address = new URL((await sign('rain-2'))!)
  expect(address.origin + address.pathname).toBe('https://streams.example/rain-2.m3u8')
  const [head, claims, signature] = address.searchParams.get('token')!.split('.')
  const signed = Buffer.from(`${head}.${claims}`)
  expect(verify('sha256', signed, publicKey, Buffer.from(signature!, 'base64url'))).toBe(true)
  expect(JSON.parse(Buffer.from(claims!, 'base64url').toString())).toMatchObject({ sub: 'rain-2' })

  expect(await sign('Rain')).toBeNull()
  settings.STREAM_SIGNING_KEY = ''
  await expect(sign('rain-2')).rejects.toMatchObject({
    status: 503,
    message: 'Signed streams are not set up: STREAM_SIGNING_KEY missing',
  })
})

test('whoever deletes an account takes the app off its list at Apple, and fails without the account only', async () => {
  const { publicKey, privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
  const settings: Record<string, string> = {
    APPLE_TEAM_ID: 'team',
    APPLE_KEY_ID: 'key-1',
    APPLE_PRIVATE_KEY: privateKey.export({ type: 'pkcs8', format: 'pem' }).toString(),
  }
  const asked: [string, URLSearchParams][] = []
  let signedIn = 'mina'
  const apple = jest.spyOn(globalThis, 'fetch').mockImplementation(async (to, how) => {
    asked.push([String(to), how?.body as URLSearchParams])
    const id_token = `e30.${Buffer.from(JSON.stringify({ sub: signedIn })).toString('base64url')}.x`
    return Response.json({ id_token, refresh_token: 'for good' })
  })
  const noted = jest.spyOn(console, 'error').mockImplementation(() => {})
  const deleteUser = jest.fn(async () => ({ error: null as Error | null }))
  const run = () =>
    deleteAccount(
      { confirmation: 'DELETE', appleAuthorizationCode: 'once' },
      {
        client: { auth: { admin: { deleteUser } } } as unknown as SupabaseClient,
        userId: 'u1',
        appleId: 'mina',
        setting: (name) => settings[name],
        signStream: async () => null,
        model: null,
        speech: null,
      },
    )

  expect((await run()).status).toBe(200)
  expect(asked.map(([to]) => to)).toEqual([
    'https://appleid.apple.com/auth/token',
    'https://appleid.apple.com/auth/revoke',
  ])
  expect([asked[0]![1].get('code'), asked[1]![1].get('token')]).toEqual(['once', 'for good'])
  const [head, claims, signature] = asked[0]![1].get('client_secret')!.split('.')
  const isSigned = verify(
    'sha256',
    Buffer.from(`${head}.${claims}`),
    { key: publicKey, dsaEncoding: 'ieee-p1363' },
    Buffer.from(signature!, 'base64url'),
  )
  expect([isSigned, JSON.parse(Buffer.from(claims!, 'base64url').toString())]).toMatchObject([
    true,
    { iss: 'team', sub: 'com.dedevu.mobile', aud: 'https://appleid.apple.com' },
  ])

  // Neither another person's phone nor a refusal of Apple keeps the account.
  signedIn = 'jun'
  asked.length = 0
  expect([(await run()).status, asked.length]).toEqual([200, 1])
  apple.mockResolvedValue(new Response('', { status: 400 }))
  expect((await run()).status).toBe(200)
  expect(noted).toHaveBeenCalledTimes(2)

  apple.mockClear()
  settings.APPLE_KEY_ID = ''
  expect((await run()).status).toBe(200)
  deleteUser.mockResolvedValue({ error: new Error('locked') })
  await expect(run()).rejects.toThrow('locked')
  expect(apple).not.toHaveBeenCalled()
  apple.mockRestore()
  noted.mockRestore()
})
