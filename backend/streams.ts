import type { Database } from './database'
import { mediaFile, notFound, sendFile } from './files'
import { type Call, HttpError } from './http'
import { readToken, signToken } from './tokens'

/**
 * Drama videos: `media/streams/<playback id>.m3u8` with its pieces beside it. A stream whose policy is not
 * "public" opens with a short-lived token in the address of its playlist.
 */

const streamsPath = '/backend/streams'

const secondsToOpen = 6 * 60 * 60

/** The playback ids of all stored dramas with their policies. */
export async function readPolicies(database: Database): Promise<Map<string, string>> {
  const rows = await database.asOwner((session) =>
    session.query<{ id: string; policy: string | null }>(
      `select m.value ->> 'playbackId' as id, m.value ->> 'playbackPolicy' as policy from public.dramas d,
         jsonb_path_query(d.runtime, '$.**.media ? (exists (@.playbackId))') as m (value)`,
    ),
  )
  return new Map(rows.map(({ id, policy }) => [id, policy ?? 'signed']))
}

export function signedStream(origin: string, playbackId: string, secret: string): string {
  const exp = Math.floor(Date.now() / 1000) + secondsToOpen
  const token = signToken({ sub: playbackId, exp }, `stream:${secret}`)
  return `${origin}${streamsPath}/${encodeURIComponent(playbackId)}.m3u8?token=${token}`
}

export async function handleStream(
  policies: Map<string, string>,
  secret: string,
  { request, response, address, query }: Call,
): Promise<void> {
  const playbackId = /^(.+)\.m3u8$/.exec(address)?.[1]
  if (playbackId && (policies.get(playbackId) ?? 'public') !== 'public') {
    const claims = readToken(query.get('token') ?? '', `stream:${secret}`)
    if (typeof claims === 'string' || claims.sub !== playbackId) {
      throw new HttpError(403, { error: 'This stream needs a valid token' })
    }
  }
  const file = mediaFile('streams', address)
  if (!file) throw notFound()
  await sendFile(file, request, response)
}
