/** @jest-environment node */
import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { createClient } from './createClient'
import { content, writeContent } from './fixtures/content'
import { projectFolder } from './settings'
import { startTestServer, type TestServer } from './testServer'

let running: TestServer
beforeAll(async () => {
  running = await startTestServer()
})
afterAll(() => running?.stop())

test('a busy port and a folder in use are said in one line with a way out', async () => {
  const port = Number(new URL(running.url).port)
  await expect(startTestServer({ port })).rejects.toThrow(`Port ${port} is in use. Stop what listens there`)
  await expect(startTestServer({ dataDir: running.dataDir })).rejects.toThrow(
    `The data folder ${running.dataDir} is in use by process ${running.process.pid}.`,
  )
}, 60_000)

test('a destroyed database is named, and never replaced in silence', async () => {
  const server = await startTestServer()
  const ended = new Promise((resolve) => server.process.once('exit', resolve))
  server.process.kill('SIGTERM')
  await ended
  const database = path.join(server.dataDir, 'database')
  for (const name of readdirSync(database)) rmSync(path.join(database, name), { recursive: true })
  await expect(startTestServer({ dataDir: server.dataDir })).rejects.toThrow('Run: npm run reset')
  await server.stop()
}, 60_000)

// Else an update costs people who use `npm start` all they have learned. A new migration gets a line at the end, which
// may change until others have it.
test('what data folders were made from stays as it is: put it back, and write a new migration', () => {
  const migrations = readdirSync(path.join(projectFolder, 'supabase/migrations')).sort()
  const files = ['backend/prelude.sql', ...migrations.map((name) => `supabase/migrations/${name}`)]
  const hashOf = (file: string) =>
    createHash('sha256')
      .update(readFileSync(path.join(projectFolder, file)))
      .digest('hex')
  expect(files.map((file) => `${hashOf(file).slice(0, 16)} ${file}`)).toEqual([
    '26166bb2a03f36cb backend/prelude.sql',
    '0d5aaa1638d051f8 supabase/migrations/20260101000100_foundations.sql',
    '725c19dff51cd58d supabase/migrations/20260101000200_courses.sql',
    '00df90802669ea51 supabase/migrations/20260101000300_learners.sql',
    '70e13cbc61710e79 supabase/migrations/20260101000400_progress.sql',
    '6910494b23082ce8 supabase/migrations/20260101000500_dramas.sql',
    '48b1e51dc828895a supabase/migrations/20260101000600_chats_and_calls.sql',
    '1529869ead7f67d7 supabase/migrations/20260101000700_coaching.sql',
  ])
  // Another one can't read the folders either.
  expect(readFileSync(path.join(running.dataDir, 'database/PG_VERSION'), 'utf8').trim()).toBe('19')
})

test('a column that leaves a row takes its default, and other rows keep their time of change', async () => {
  const charactersOf = async ({ url }: TestServer) =>
    (await createClient(url).from('characters').select('*').order('id')).data!
  const first = await startTestServer()
  const before = await charactersOf(first)
  const ended = new Promise((resolve) => first.process.once('exit', resolve))
  first.process.kill('SIGTERM')
  await ended

  const seed = writeContent()
  const characters = content.characters!.map(({ unlock_streak_days: _, ...rest }) => rest)
  writeFileSync(path.join(seed, 'characters.json'), JSON.stringify(characters))
  const second = await startTestServer({ dataDir: first.dataDir }, { SEED_DIR: seed })
  const after = await charactersOf(second)
  await second.stop()
  rmSync(seed, { recursive: true })

  expect(before[2]).toMatchObject({ unlock_streak_days: 3 })
  expect(after).toEqual([
    before[0],
    before[1],
    {
      ...before[2],
      unlock_streak_days: null,
      updated_at: expect.not.stringContaining(before[2]!.updated_at),
    },
  ])
}, 120_000)
