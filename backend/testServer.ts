import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { createClient } from './createClient'
import { writeContent } from './fixtures/content'

/**
 * A backend for one test file, in a process and a data folder of its own: the database engine does not run
 * inside the test runner, and a test may end this process as roughly as it likes. It serves a small content that
 * does not change when the app's own content grows.
 */
export type TestServer = {
  url: string
  dataDir: string
  process: ChildProcess
  stop(): Promise<void>
}

const root = path.resolve(__dirname, '..')

export async function startTestServer(
  { dataDir = mkdtempSync(path.join(tmpdir(), 'backend-test-')), port = 0, testMode = false } = {},
  settings: Record<string, string> = {},
): Promise<TestServer> {
  const seedDir = writeContent()
  const child = spawn(process.execPath, ['--import', 'tsx', path.join(root, 'backend', 'server.ts')], {
    cwd: root,
    env: {
      ...process.env,
      NODE_OPTIONS: '',
      PORT: String(port),
      DATA_DIR: dataDir,
      TEST_MODE: testMode ? '1' : '',
      SEED_DIR: seedDir,
      // A developer's own provider has no part in tests.
      MODEL_URL: '',
      SPEECH_URL: '',
      ...settings,
    },
    // Over the channel it learns when the test's own process is gone, however roughly that ended.
    stdio: ['ignore', 'pipe', 'pipe', 'ipc'],
  })
  let output = ''
  const url = await new Promise<string>((resolve, reject) => {
    const read = (part: Buffer) => {
      output += part
      const address = /http:\/\/[\w.:]+/.exec(output)?.[0]
      if (address) resolve(address)
    }
    child.stdout!.on('data', read)
    child.stderr!.on('data', (part) => {
      output += part
    })
    child.once('exit', () => {
      rmSync(seedDir, { recursive: true, force: true })
      reject(new Error(output.trim() || 'The backend ended without a word'))
    })
  })
  return {
    url,
    dataDir,
    process: child,
    async stop() {
      if (child.exitCode === null && child.signalCode === null) {
        const ended = new Promise((resolve) => child.once('exit', resolve))
        child.kill('SIGTERM')
        await ended
      }
      for (const folder of [dataDir, seedDir]) await rm(folder, { recursive: true, force: true })
    },
  }
}

/** Somebody who has just opened the app. */
export async function newLearner(url: string) {
  const client = createClient(url)
  const { data, error } = await client.auth.signInAnonymously()
  if (error) throw error
  return { client, userId: data.user!.id }
}

/** A learner with an identity; each address has its own account. */
export async function signInAs(url: string, email: string) {
  const client = createClient(url)
  const answer = await fetch(`${url}/test-identity/token`, {
    method: 'POST',
    body: JSON.stringify({ email }),
  })
  const { id_token } = (await answer.json()) as { id_token: string }
  const { error } = await client.auth.signInWithIdToken({ provider: 'google', token: id_token })
  if (error) throw error
  return client
}
