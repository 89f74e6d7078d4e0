import type { IncomingMessage, ServerResponse } from 'node:http'
import { gzipSync } from 'node:zlib'

/** A request to one of the backend's services, with what follows the service's name in its address. */
export type Call = {
  request: IncomingMessage
  response: ServerResponse
  address: string
  query: URLSearchParams
}

/** A refusal with the body the caller expects. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly body: Record<string, unknown>,
  ) {
    super(String(body.message ?? body.msg ?? body.error ?? status))
  }
}

export const tableError = (status: number, code: string, message: string, details: string | null = null) =>
  new HttpError(status, { code, message, details, hint: null })

const jsonLimit = 4 * 1024 * 1024

/**
 * Reads to the end even what is refused: the connection is used again for the next request. Only a body that doesn't
 * come to an end costs it.
 */
export async function readBody(request: IncomingMessage, limit = jsonLimit): Promise<Buffer> {
  const parts: Buffer[] = []
  let size = 0
  for await (const part of request) {
    size += (part as Buffer).length
    if (size <= limit) parts.push(part as Buffer)
    else if (size > 16 * limit) request.socket.destroy()
  }
  if (size > limit) throw tableError(413, 'PGRST102', 'The request body is too large')
  return Buffer.concat(parts)
}

const deepestJson = 100

function depthOf(text: string): number {
  let [depth, deepest, quoted] = [0, 0, false]
  for (let i = 0; i < text.length; i++) {
    const sign = text[i]
    if (quoted) {
      if (sign === '\\') i++
      else if (sign === '"') quoted = false
    } else if (sign === '"') quoted = true
    else if (sign === '[' || sign === '{') deepest = Math.max(deepest, ++depth)
    else if (sign === ']' || sign === '}') depth--
  }
  return deepest
}

export async function readJson(request: IncomingMessage): Promise<unknown> {
  const text = (await readBody(request)).toString('utf8')
  if (text.trim() === '') return undefined
  if (depthOf(text) > deepestJson) throw tableError(400, 'PGRST102', 'The request body is nested too deeply')
  try {
    return JSON.parse(text)
  } catch {
    throw tableError(400, 'PGRST102', 'The request body is not valid JSON')
  }
}

/** What fits into one packet arrives no sooner when it is smaller. */
const packet = 1400

/** Texts are packed for callers that can unpack them: a whole episode shrinks to a seventh. */
export function send(
  response: ServerResponse,
  status: number,
  body?: string | Buffer | Record<string, unknown> | unknown[],
  headers: Record<string, string> = {},
): void {
  if (body === undefined) return void response.writeHead(status, headers).end()
  const type = headers['Content-Type'] ?? 'application/json; charset=utf-8'
  const content = Buffer.isBuffer(body)
    ? body
    : Buffer.from(typeof body === 'string' ? body : JSON.stringify(body))
  const isPacked =
    content.length > packet &&
    /^text|json/.test(type) &&
    /\bgzip\b/.test(String(response.req.headers['accept-encoding']))
  const sent = isPacked ? gzipSync(content, { level: 4 }) : content
  response.writeHead(status, {
    'Content-Type': type,
    'Content-Length': String(sent.length),
    Vary: 'Accept-Encoding',
    ...(isPacked && { 'Content-Encoding': 'gzip' }),
    ...headers,
  })
  response.end(sent)
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
