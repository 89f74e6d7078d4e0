/**
 * What an operator can switch on: a language model, and a voice. Both are reached by the protocol that most providers
 * and self-hosted engines share, so a change of provider is a change of settings.
 */
export type Provider = {
  address: string
  key: string
  name: string
  voice?: string
  /** So long a learner waits for an answer at most. */
  limitMs: number
}
export type Providers = {
  model: Provider | null
  speech: (Provider & { voice: string }) | null
}

const USUAL_LIMIT_SECONDS = 8
/** The app gives a message up after 45. */
const LONGEST_LIMIT_SECONDS = 30

/** The only place that reads these settings; docs/going-live.md explains them. */
export function readProviders(setting: (name: string) => string | undefined): Providers {
  const read = (name: string) => setting(name)?.trim() ?? ''
  const provider = (kind: string): Provider | null => {
    // Often copied with the end that each request adds.
    const address = read(`${kind}_URL`).replace(/\/*(chat\/completions|audio\/speech)?\/*$/, '')
    const name = read(`${kind}_NAME`)
    if (address && !name) console.error(`${kind}_URL does nothing without ${kind}_NAME`)
    const seconds = Number(read(`${kind}_SECONDS`))
    const limitMs = 1000 * (seconds > 0 ? Math.min(seconds, LONGEST_LIMIT_SECONDS) : USUAL_LIMIT_SECONDS)
    return address && name ? { address, key: read(`${kind}_KEY`), name, limitMs } : null
  }
  const speech = provider('SPEECH')
  return { model: provider('MODEL'), speech: speech && { ...speech, voice: read('SPEECH_VOICE') } }
}

/** The voice that the function of speech is named after has a protocol of its own, known by its address. */
export const isElevenLabs = ({ address }: Provider) => address.endsWith('/text-to-speech')

function keyOf(provider: Provider): Record<string, string> {
  if (!provider.key) return {}
  return isElevenLabs(provider) ? { 'xi-api-key': provider.key } : { Authorization: `Bearer ${provider.key}` }
}

const REST_MS = 60_000
const LONGEST_REST_MS = 600_000

/** Whom nobody asks until then, so that not every learner waits for a refusal or for an engine that stands still. */
const restsUntil = new Map<string, number>()
/** Model and voice may have the same address. A learner's device names the voice: an unknown one silences no other. */
const idOf = ({ address, name, voice }: Provider) => `${address} ${name} ${voice}`

export const isResting = (provider: Provider) => Date.now() < (restsUntil.get(idOf(provider)) ?? 0)

function rest(provider: Provider, wish?: string | null): void {
  const ms = wish ? Number(wish) * 1000 || Date.parse(wish) - Date.now() : REST_MS
  restsUntil.set(idOf(provider), Date.now() + Math.min(Math.max(ms || REST_MS, 0), LONGEST_REST_MS))
}

/** When each last answered. */
const answeredAt = new Map<string, number>()

/** The request itself was not understood, which says nothing about the next one. */
export const isMisunderstood = (status: number) => status === 400 || status === 422

/** Throws when no whole answer comes in time. Nothing is tried again: within that time a second try would hardly end. */
export async function post(
  provider: Provider,
  path: string,
  body: object,
  signal = AbortSignal.timeout(provider.limitMs),
) {
  const since = Date.now()
  try {
    const response = await fetch(provider.address + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...keyOf(provider) },
      body: JSON.stringify(body),
      signal,
    })
    const { ok, status, headers } = response
    const content = await response.arrayBuffer()
    if (ok) answeredAt.set(idOf(provider), Date.now())
    else if (!isMisunderstood(status)) rest(provider, headers.get('retry-after'))
    return { ok, status, content }
  } catch (error) {
    // Somebody can ask for more than a model writes in time. While it answers others, that is no reason to leave it.
    if ((answeredAt.get(idOf(provider)) ?? 0) < since) rest(provider)
    throw error
  }
}
