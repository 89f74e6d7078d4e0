import type { SupabaseClient } from '@supabase/supabase-js'
import { Refusal } from './handler.ts'
import { signToken } from './signToken.ts'

const SETTINGS = ['STREAM_BASE_URL', 'STREAM_SIGNING_KEY_ID', 'STREAM_SIGNING_KEY'] as const
const SECONDS_TO_OPEN = 6 * 60 * 60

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

  const exp = Math.floor(Date.now() / 1000) + SECONDS_TO_OPEN
  const token = await signToken({ alg: 'RS256', kid: kid!, pem: pem! }, { sub: playbackId, aud: 'v', exp })
  return `${base!.replace(/\/+$/, '')}/${encodeURIComponent(playbackId)}.m3u8?token=${token}`
}
