/** @jest-environment node */
import { readdirSync, rmSync } from 'node:fs'
import path from 'node:path'
import { startTestServer, type TestServer } from './testServer'

let running: TestServer
beforeAll(async () => {
  running = await startTestServer()
}, 60_000)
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
