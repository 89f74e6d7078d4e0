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

test('the schema that data folders were made from stays as it is', () => {
  const read = (file: string) => readFileSync(path.join(projectFolder, file))
  const hash = createHash('sha256').update(read('backend/prelude.sql'))
  for (const name of readdirSync(path.join(projectFolder, 'supabase/migrations')).sort())
    if (name.startsWith('20260101')) hash.update(read(`supabase/migrations/${name}`))
  // Else an update costs people who use `npm start` all they have learned. Write a change into a new migration.
  expect(hash.digest('hex')).toBe('f09a9d79f842e87913c637d859499708632367bf9b05e3cf59b9b610581c52c0')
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
