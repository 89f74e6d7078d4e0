const { spawn } = require('node:child_process')
const { once } = require('node:events')
const { mkdtempSync, rmSync } = require('node:fs')
const { tmpdir } = require('node:os')
const path = require('node:path')
const { createInterface } = require('node:readline')

/** All tests share one backend with the real content; each has a learner of its own. */
module.exports = async () => {
  const dataDir = mkdtempSync(path.join(tmpdir(), 'phone-backend-'))
  const backend = spawn(process.execPath, ['--import', 'tsx', 'backend/server.ts'], {
    env: { ...process.env, BACKEND_HOST: '127.0.0.1', PORT: '0', DATA_DIR: dataDir, TEST_MODE: '1' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const ended = once(backend, 'exit')
  process.once('exit', () => backend.kill())
  globalThis.stopBackend = async () => {
    backend.kill()
    await ended
    rmSync(dataDir, { recursive: true, force: true })
  }

  for await (const line of createInterface(backend.stdout)) {
    const [address] = line.match(/http:\S+/) ?? []
    if (!address) continue
    process.env.EXPO_PUBLIC_SUPABASE_URL = address
    backend.stdout.resume()
    return
  }
  throw new Error('The backend ended before it answered.')
}
