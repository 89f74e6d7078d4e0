import type { SupabaseClient } from '@supabase/supabase-js'
import { Refusal } from './handler.ts'

const SETTINGS = ['STREAM_BASE_URL', 'STREAM_SIGNING_KEY_ID', 'STREAM_SIGNING_KEY'] as const
const SECONDS_TO_OPEN = 6 * 60 * 60
const RS256 = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' }

const base64url = (bytes: string) => btoa(bytes).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')
const textOf = (bytes: Uint8Array) => String.fromCharCode(...bytes)
const encode = (value: object) => base64url(textOf(new TextEncoder().encode(JSON.stringify(value))))

/** Asks for the place, not for the documents: each holds a whole drama. */
async function isStored(client: SupabaseClient, playbackId: string): Promise<boolean> {
  for (const list of ['episodes', 'segments']) {
    const { data, error } = await client
      .from('dramas')
      .select('id')
      .contains('runtime', { [list]: [{ media: { playbackId } }] })
      .limit(1)
    if (error) throw error
    if (data.length > 0) return true
  }
  return false
}

/** The address of a stored drama's stream at the video host, with a token signed by the host's key. */
export async function signHostedStream(
  playbackId: string,
  client: SupabaseClient,
  setting: (name: string) => string | undefined,
): Promise<string | null> {
  const missing = SETTINGS.filter((name) => !setting(name))
  if (missing.length > 0)
    throw new Refusal(503, `Signed streams are not set up: ${missing.join(', ')} missing`)
  const [base, kid, pem] = SETTINGS.map((name) => setting(name)!)

  if (!(await isStored(client, playbackId))) return null

  const bytes = Uint8Array.from(atob(pem!.replace(/-----[^-]+-----|\\n|\s/g, '')), (one) => one.charCodeAt(0))
  const key = await crypto.subtle.importKey('pkcs8', bytes, RS256, false, ['sign'])
  const exp = Math.floor(Date.now() / 1000) + SECONDS_TO_OPEN
  const content = `${encode({ alg: 'RS256', typ: 'JWT', kid })}.${encode({ sub: playbackId, aud: 'v', exp })}`
  const signature = await crypto.subtle.sign(RS256, key, new TextEncoder().encode(content))
  const token = `${content}.${base64url(textOf(new Uint8Array(signature)))}`
  return `${base!.replace(/\/+$/, '')}/${encodeURIComponent(playbackId)}.m3u8?token=${token}`
}
