import { randomUUID } from 'node:crypto'
import { createReadStream, existsSync } from 'node:fs'
import { mkdir, rename, stat, writeFile } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import path from 'node:path'
import { pipeline } from 'node:stream/promises'
import { type Call, HttpError, readBody, send } from './http'
import { mediaFolder } from './settings'

/** Public files, whole or in ranges: `<bucket>/<path>` of the content, then of what functions have kept. */

const types: Record<string, string> = {
  '.mp4': 'video/mp4',
  '.m4a': 'audio/mp4',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.json': 'application/json; charset=utf-8',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.ts': 'video/mp2t',
  '.m4s': 'video/iso.segment',
}

export const notFound = () =>
  new HttpError(404, { statusCode: '404', error: 'not_found', message: 'Object not found' })

/** A file below the media folder, or null for a name that would lead out of it. */
export function mediaFile(bucket: string, name: string, folder = mediaFolder): string | null {
  const parts = [bucket, ...name.split('/')]
  const plain = parts.every((part) => part !== '' && !part.startsWith('.') && !/[\\\0]/.test(part))
  return plain ? path.join(folder, ...parts) : null
}

type Range = { first: number; last: number }

function readRange(header: string | undefined, size: number): Range | 'none' | 'unsatisfiable' {
  const match = /^bytes=(\d*)-(\d*)$/.exec(header ?? '')
  if (!match || (match[1] === '' && match[2] === '')) return 'none'
  const [, from = '', to = ''] = match
  const first = from === '' ? Math.max(0, size - Number(to)) : Number(from)
  const last = from === '' || to === '' ? size - 1 : Math.min(Number(to), size - 1)
  return first > last ? 'unsatisfiable' : { first, last }
}

export async function sendFile(
  file: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  if (request.method !== 'GET' && request.method !== 'HEAD') {
    throw new HttpError(405, { error: 'Files can only be read' })
  }
  const found = await stat(file).catch(() => null)
  if (!found?.isFile()) throw notFound()
  const tag = `"${found.size.toString(36)}-${Math.floor(found.mtimeMs).toString(36)}"`
  const headers: Record<string, string> = {
    'Accept-Ranges': 'bytes',
    'Content-Type': types[path.extname(file).toLowerCase()] ?? 'application/octet-stream',
    // Shown at once from then on, and renewed behind the learner's back when it has changed.
    'Cache-Control': 'public, max-age=60, stale-while-revalidate=604800',
    ETag: tag,
  }
  if (request.headers['if-none-match'] === tag) {
    response.writeHead(304, headers).end()
    return
  }
  const fresh = request.headers['if-range'] === undefined || request.headers['if-range'] === tag
  const range = fresh ? readRange(request.headers.range, found.size) : 'none'
  if (range === 'unsatisfiable') {
    return send(response, 416, undefined, { 'Content-Range': `bytes */${found.size}` })
  }
  const { first, last } = range === 'none' ? { first: 0, last: found.size - 1 } : range
  headers['Content-Length'] = String(last - first + 1)
  if (range !== 'none') headers['Content-Range'] = `bytes ${first}-${last}/${found.size}`
  response.writeHead(range === 'none' ? 200 : 206, headers)
  if (request.method === 'HEAD' || found.size === 0) {
    response.end()
    return
  }
  // A player that seeks drops the connection in the middle of a file; that is no failure.
  await pipeline(createReadStream(file, { start: first, end: last }), response).catch(() =>
    response.destroy(),
  )
}

const storageAddress = /^(?:object|render\/image)\/(?:public\/)?(.+)$/
const uploadLimit = 16 * 1024 * 1024

/**
 * `/storage/v1/object/public/<bucket>/<path>`; a resized picture is answered in its own size. Functions keep files by
 * the same address without "public".
 */
export async function handleStorage(
  buckets: Set<string>,
  keptFolder: string,
  mayKeep: () => boolean,
  call: Call,
): Promise<void> {
  const address = storageAddress.exec(call.address)?.[1] ?? ''
  const [bucket = '', ...name] = address.split('/')
  const kept = buckets.has(bucket) ? mediaFile(bucket, name.join('/'), keptFolder) : null
  if (call.request.method !== 'POST') {
    return kept && existsSync(kept)
      ? sendFile(kept, call.request, call.response)
      : handleMedia(buckets, { ...call, address })
  }
  if (!kept || !mayKeep())
    throw new HttpError(403, {
      statusCode: '403',
      error: 'Unauthorized',
      message: 'Only functions keep files',
    })
  const content = await readBody(call.request, uploadLimit)
  await mkdir(path.dirname(kept), { recursive: true })
  // Nobody may hear the first half.
  const draft = `${kept}.${randomUUID()}`
  await writeFile(draft, content)
  await rename(draft, kept)
  send(call.response, 200, { Id: address, Key: address })
}

/** `<bucket>/<path>` below the address of all public files. */
export async function handleMedia(buckets: Set<string>, { request, response, address }: Call): Promise<void> {
  const [bucket = '', ...name] = address.split('/')
  const file = buckets.has(bucket) ? mediaFile(bucket, name.join('/')) : null
  if (!file) throw notFound()
  await sendFile(file, request, response)
}
