import { randomBytes } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { signToken } from './tokens'

/** Everything that can be set from outside, each with the value it has on a developer's machine. */

export const projectFolder = path.resolve(__dirname, '..')

/** PORT: where the backend listens. */
export const defaultPort = Number(process.env.PORT || 8090)

/** DATA_DIR: accounts and learners' rows. `npm run reset` empties it. */
export const defaultDataDir = path.resolve(process.env.DATA_DIR || path.join(projectFolder, '.data'))

/** SEED_DIR: the content, one file for each table, and its media. */
export const seedFolder = path.resolve(process.env.SEED_DIR || path.join(projectFolder, 'supabase', 'seed'))
export const mediaFolder = path.join(seedFolder, 'media')

/** CONTENT_CHECK: "warn" starts with content that breaks its rules and only prints what is wrong. */
export const contentCheck = process.env.CONTENT_CHECK === 'warn' ? 'warn' : 'refuse'

/** BACKEND_HOST: 127.0.0.1 keeps the backend on this machine; 0.0.0.0 opens it to a phone in the same network. */
export const defaultHost = process.env.BACKEND_HOST || '127.0.0.1'

/** BACKEND_HOST_NAMES: names, with commas between them, under which this machine or its pages are reached too. */
export const hostNames = (process.env.BACKEND_HOST_NAMES ?? '')
  .toLowerCase()
  .split(/[\s,]+/)
  .filter(Boolean)

/** BACKEND_CACHE_DIR: prepared databases, so that a fresh data folder is ready in a moment. */
export const cacheFolder = path.resolve(
  process.env.BACKEND_CACHE_DIR || path.join(projectFolder, '.data-prepared'),
)

/**
 * BACKEND_ANON_KEY: the public key of the app. It opens nothing that is not open to everybody, so it is the
 * same on every machine and can be built into the app.
 */
export const anonKey =
  process.env.BACKEND_ANON_KEY ||
  signToken({ iss: 'embedded-backend', role: 'anon', iat: 1767225600, exp: 4102444800 }, 'public-key')

/** QA_BOOTSTRAP_SECRET: opens the ready-made test accounts, which exist in test mode only. */
export const qaBootstrapSecret = process.env.QA_BOOTSTRAP_SECRET || 'local-qa-bootstrap'

/**
 * MODEL_URL, MODEL_NAME, MODEL_KEY, MODEL_SECONDS: a language model that answers in chats and translates. SPEECH_URL,
 * SPEECH_NAME, SPEECH_KEY, SPEECH_SECONDS, SPEECH_VOICE: a voice for what has no recording. Functions read them, here
 * as in a hosted project: docs/going-live.md says what they are. Without them chats answer from their written scenes.
 */
export const functionSetting = (name: string) => process.env[name]

/** How long an access token serves, in seconds. */
export const accessTokenSeconds = Number(process.env.ACCESS_TOKEN_SECONDS || 3600)

/**
 * BACKEND_TOKEN_SECRET: signs sessions. Without the setting each data folder gets its own when it is made, so
 * that nobody who has read this file can sign in as somebody else.
 */
export function tokenSecretOf(dataDir: string): string {
  if (process.env.BACKEND_TOKEN_SECRET) return process.env.BACKEND_TOKEN_SECRET
  const file = path.join(dataDir, 'token-secret')
  if (existsSync(file)) return readFileSync(file, 'utf8').trim()
  const secret = randomBytes(32).toString('base64url')
  mkdirSync(dataDir, { recursive: true })
  writeFileSync(file, secret, { mode: 0o600 })
  return secret
}

/** The key that edge functions and scripts use: every right, on this machine only. */
export function serviceKeyOf(dataDir: string): string {
  return signToken(
    { iss: 'embedded-backend', role: 'service_role', iat: 1767225600, exp: 4102444800 },
    tokenSecretOf(dataDir),
  )
}
