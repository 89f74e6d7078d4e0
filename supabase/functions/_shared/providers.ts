/**
 * What an operator can switch on: a language model, and a voice. Both are reached by the protocol that most providers
 * and self-hosted engines share, so a change of provider is a change of settings.
 */
export type Provider = { address: string; key: string; name: string }
export type Providers = {
  model: Provider | null
  speech: (Provider & { voice: string }) | null
}

/** The only place that reads these settings; docs/going-live.md explains them. */
export function readProviders(setting: (name: string) => string | undefined): Providers {
  const read = (name: string) => setting(name)?.trim() ?? ''
  const provider = (kind: string): Provider | null => {
    // Often copied with the end that each request adds.
    const address = read(`${kind}_URL`).replace(/\/*(chat\/completions|audio\/speech)?\/*$/, '')
    const name = read(`${kind}_NAME`)
    if (address && !name) console.error(`${kind}_URL does nothing without ${kind}_NAME`)
    return address && name ? { address, key: read(`${kind}_KEY`), name } : null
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
const MISSES_TO_REST = 3

/** Whom nobody asks for a while, so that no learner waits for a refusal or for an engine that stands still. */
const states = new Map<string, { restsUntil: number; misses: number }>()
const stateOf = ({ address }: Provider) => states.get(address) ?? { restsUntil: 0, misses: 0 }

export const isResting = (provider: Provider) => Date.now() < stateOf(provider).restsUntil

function rest({ address }: Provider, wish: string | null): void {
  const ms = wish ? Number(wish) * 1000 || Date.parse(wish) - Date.now() : REST_MS
  const restsUntil = Date.now() + Math.min(Math.max(ms || REST_MS, 0), LONGEST_REST_MS)
  states.set(address, { restsUntil, misses: 0 })
}

/** The request itself was not understood, which says nothing about the next one. */
export const isMisunderstood = (status: number) => status === 400 || status === 422

/** Throws when no answer comes in time. Nothing is tried again: within that time a second try would hardly end. */
export async function post(
  provider: Provider,
  path: string,
  body: object,
  signal: AbortSignal,
): Promise<Response> {
  try {
    const response = await fetch(provider.address + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...keyOf(provider) },
      body: JSON.stringify(body),
      signal,
    })
    if (response.ok) states.delete(provider.address)
    else {
      await response.body?.cancel()
      if (!isMisunderstood(response.status)) rest(provider, response.headers.get('retry-after'))
    }
    return response
  } catch (error) {
    const { misses } = stateOf(provider)
    states.set(provider.address, { restsUntil: 0, misses: misses + 1 })
    if (misses + 1 >= MISSES_TO_REST) rest(provider, null)
    throw error
  }
}
