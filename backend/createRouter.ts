import { existsSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { SupabaseClient } from '@supabase/supabase-js'
import { accountError, handleAccounts } from './accounts'
import { atTimeOf } from './clock'
import type { Caller, Database } from './database'
import { handleMedia, handleStorage, mediaFile } from './files'
import { isForeign } from './foreignRequests'
import { handleFunctions } from './functions'
import { type Call, HttpError, send, tableError } from './http'
import { anonKey } from './settings'
import { handleStream, readPolicies, signedStream } from './streams'
import { handleTables } from './tables/handleTables'
import { handleTestAccounts } from './testAccounts'
import { handleTestIdentity } from './testIdentity'
import { readToken, type TokenProblem } from './tokens'

/** Finds the service that a request is for, and turns whatever goes wrong into an answer. */

const corsHeaders = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Expose-Headers': 'content-range, content-length, accept-ranges',
}
const preflightHeaders = (request: IncomingMessage) => ({
  'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, PATCH, DELETE, OPTIONS',
  'Access-Control-Allow-Headers':
    request.headers['access-control-request-headers'] ?? 'authorization, apikey',
  'Access-Control-Max-Age': '86400',
})

export function readCaller(token: string, secret: string): Caller | TokenProblem {
  if (token === anonKey) return { role: 'anon', claims: { role: 'anon' } }
  const claims = readToken(token, secret)
  if (typeof claims === 'string') return claims
  const { role } = claims
  return role === 'authenticated' || role === 'service_role' ? { role, claims } : 'invalid'
}

/** Who asks: the bearer token decides; the public key alone is a visitor without an account. */
function callerOf(request: IncomingMessage, secret: string, refusal: (message: string) => HttpError): Caller {
  const bearer = /^Bearer (.+)$/i.exec(request.headers.authorization ?? '')?.[1]
  const token = bearer ?? request.headers.apikey
  if (typeof token !== 'string') throw refusal('No API key found in request')
  const caller = readCaller(token, secret)
  // Said alike of old and of spoilt tokens: for the app both are the end of the session.
  if (typeof caller === 'string') throw refusal('JWT expired')
  return caller
}

const tableRefusal = (message: string) => tableError(401, 'PGRST301', message)
const accountRefusal = (message: string) => accountError(403, 'bad_jwt', message)

/** The client has gone in the middle of its request: nobody waits for an answer. */
const isBrokenOff = (error: unknown, request: IncomingMessage) =>
  request.socket.destroyed && (error as NodeJS.ErrnoException).code === 'ECONNRESET'

function refuse(error: unknown, request: IncomingMessage, response: ServerResponse): void {
  if (response.headersSent || isBrokenOff(error, request)) {
    response.destroy()
  } else if (error instanceof HttpError) {
    send(response, error.status, error.body)
  } else if (error instanceof URIError || (error as NodeJS.ErrnoException).code === 'ERR_INVALID_URL') {
    const { status, body } = tableError(400, 'PGRST100', 'The address cannot be read')
    send(response, status, body)
  } else {
    console.error(`${request.method} ${request.url?.split('?')[0]} failed:`, error)
    const { status, body } = tableError(500, 'XX000', 'Internal error')
    send(response, status, body)
  }
}

/** What begins with these names is the backend's own; every other address is the app's. */
const ownAddress =
  /^\/(?:(rest|auth|storage|functions|realtime)\/v1|(test-identity)|backend\/(media|streams|health))(?:\/(.*))?$/s

/** As the gateway of a hosted project. */
const longestAddress = 8 * 1024

export type Services = {
  database: Database
  secret: string
  /** Files that functions keep. */
  keptFolder: string
  testMode: boolean
  /** Reaches this backend's own address with every right, for edge functions. */
  client: () => SupabaseClient
  app?: (request: IncomingMessage, response: ServerResponse) => void
}

export async function createRouter({ database, secret, keptFolder, testMode, client, app }: Services) {
  const policies = await readPolicies(database)
  const buckets = await database.asOwner(async (session) => {
    const rows = await session.query<{ id: string }>('select id from storage.buckets where public')
    return new Set(rows.map((bucket) => bucket.id))
  })

  const signStream = (origin: string, playbackId: string) => {
    const file = mediaFile('streams', `${playbackId}.m3u8`)
    const isKnown = policies.has(playbackId) || (file !== null && existsSync(file))
    return isKnown ? signedStream(origin, playbackId, secret) : null
  }

  async function serve(service: string, call: Call): Promise<void> {
    switch (service) {
      case 'rest':
        return handleTables(database, callerOf(call.request, secret, tableRefusal), call)
      case 'auth':
        return handleAccounts(database, callerOf(call.request, secret, accountRefusal), secret, call)
      case 'storage':
        return handleStorage(
          buckets,
          keptFolder,
          () => callerOf(call.request, secret, tableRefusal).role === 'service_role',
          call,
        )
      case 'media':
        return handleMedia(buckets, call)
      case 'streams':
        return handleStream(policies, secret, call)
      case 'functions':
        return testMode && call.address === 'qa-bootstrap-session'
          ? handleTestAccounts(database, secret, call)
          : handleFunctions(client(), signStream, call)
      case 'test-identity':
        return handleTestIdentity(secret, call)
      case 'health':
        return send(call.response, 200, { status: 'ok' })
      default:
        throw new HttpError(404, { error: 'There is nothing at this address' })
    }
  }

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    if (isForeign(request)) {
      throw new HttpError(403, { error: 'Only pages of this machine may ask here. See BACKEND_HOST_NAMES.' })
    }
    const url = new URL(request.url ?? '/', 'http://backend')
    const own = ownAddress.exec(url.pathname)
    if (!own && app) return app(request, response)
    for (const [name, value] of Object.entries(corsHeaders)) response.setHeader(name, value)
    if (request.method === 'OPTIONS') return send(response, 204, undefined, preflightHeaders(request))
    if ((request.url?.length ?? 0) > longestAddress)
      throw tableError(414, 'PGRST100', 'The address is too long')
    const [, api, page, files, rest = ''] = own ?? []
    const address = decodeURIComponent(rest)
    return serve(api ?? page ?? files ?? '', { request, response, address, query: url.searchParams })
  }

  return (request: IncomingMessage, response: ServerResponse) => {
    const work = () => answer(request, response)
    const answered = testMode ? atTimeOf(request, work) : work()
    answered.catch((error) => refuse(error, request, response))
  }
}
