import { startTestServer } from '../../backend/testServer'

/**
 * The embedded backend for service tests. Start it before the app's modules are loaded (`require` them
 * afterwards): they read its address once.
 *
 *     beforeAll(async () => { backend = await startTestBackend() }, 60_000)
 *     afterAll(() => backend.stop())
 */
export type TestBackend = {
  url: string
  dataDir: string
  restart(): Promise<void>
  stop(): Promise<void>
}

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

/** What the app still means to do later must not keep the test running. */
function letTimersGo() {
  const later = globalThis.setTimeout
  const unreferenced = (...timer: Parameters<typeof setTimeout>) =>
    (later(...timer) as unknown as NodeJS.Timeout).unref()
  Object.assign(globalThis, { setTimeout: unreferenced })
}

export async function startTestBackend(settings: Record<string, string> = {}): Promise<TestBackend> {
  if (typeof window === 'undefined') {
    provideLocalStorage()
    letTimersGo()
  }
  let server = await startTestServer({ testMode: true }, settings)
  const { url, dataDir } = server
  process.env.EXPO_PUBLIC_SUPABASE_URL = url
  process.env.EXPO_PUBLIC_WEB_SUPABASE_URL = url
  return {
    url,
    dataDir,
    async restart() {
      const ended = new Promise((resolve) => server.process.once('exit', resolve))
      server.process.kill('SIGTERM')
      await ended
      server = await startTestServer({ testMode: true, dataDir, port: Number(new URL(url).port) }, settings)
    },
    stop: () => server.stop(),
  }
}
