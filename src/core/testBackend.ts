import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'

/**
 * The embedded backend for service tests, with a data folder of its own. Start it before the app's modules are
 * loaded (`require` them afterwards): they read its address once.
 *
 *     beforeAll(async () => { backend = await startTestBackend() }, 60_000)
 *     afterAll(() => backend.stop())
 */
export type TestBackend = {
  url: string
  restart(): Promise<void>
  stop(): Promise<void>
}

const root = path.resolve(__dirname, '../..')
const START_LIMIT_MS = 50_000

/** Node has no local storage: what the app keeps lives as long as the test. */
function provideLocalStorage() {
  const entries = new Map<string, string>()
  const storage = {
    get length() {
      return entries.size
    },
    key: (index: number) => [...entries.keys()][index] ?? null,
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, value: string) => void entries.set(key, value),
    removeItem: (key: string) => void entries.delete(key),
    clear: () => entries.clear(),
  }
  Object.defineProperty(globalThis, 'localStorage', { value: storage, configurable: true })
}

export async function startTestBackend(settings: Record<string, string> = {}): Promise<TestBackend> {
  if (typeof window === 'undefined') provideLocalStorage()
  const dataDir = mkdtempSync(path.join(tmpdir(), 'test-backend-'))
  let port = '0'
  let server: ChildProcess

  const start = () =>
    new Promise<string>((resolve, reject) => {
      let output = ''
      const limit = setTimeout(
        () => reject(new Error(`The backend did not start.\n${output}`)),
        START_LIMIT_MS,
      )
      server = spawn(process.execPath, ['--import', 'tsx', path.join(root, 'backend/server.ts')], {
        cwd: root,
        env: { ...process.env, TEST_MODE: '1', ...settings, PORT: port, DATA_DIR: dataDir },
      })
      const listen = (chunk: Buffer) => {
        output += chunk
        const url = /http:\/\/[\d.]+:\d+/.exec(output)?.[0]
        if (!url) return
        clearTimeout(limit)
        resolve(url)
      }
      server.stdout?.on('data', listen)
      server.stderr?.on('data', listen)
      server.once('exit', () => {
        clearTimeout(limit)
        reject(new Error(`The backend stopped.\n${output}`))
      })
    })

  const end = () =>
    new Promise<void>((resolve) => {
      server.once('exit', () => resolve())
      server.kill('SIGTERM')
    })

  const url = await start()
  port = new URL(url).port
  process.env.EXPO_PUBLIC_SUPABASE_URL = url
  process.env.EXPO_PUBLIC_WEB_SUPABASE_URL = url
  return {
    url,
    async restart() {
      await end()
      await start()
    },
    async stop() {
      await end()
      rmSync(dataDir, { recursive: true, force: true })
    },
  }
}
