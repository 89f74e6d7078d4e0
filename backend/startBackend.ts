import { existsSync } from 'node:fs'
import { mkdir, rm } from 'node:fs/promises'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo, Socket } from 'node:net'
import path from 'node:path'
import type { Duplex } from 'node:stream'
import type { SupabaseClient } from '@supabase/supabase-js'
import { accountError, handleAccounts } from './accounts'
import { createChangeServer } from './changes'
import { createClient } from './createClient'
import { type Caller, type Database, openDatabase } from './database'
import { handleMedia, handleStorage, mediaFile } from './files'
import { handleFunctions } from './functions'
import { HttpError, send, tableError } from './http'
import { lockFolder } from './lockFolder'
import { anonKey, defaultHost, serviceKeyOf, tokenSecretOf } from './settings'
import { handleStream, readPolicies, signedStream } from './streams'
import { handleTables } from './tables/handleTables'
import { handleTestAccounts } from './testAccounts'
import { handleTestIdentity } from './testIdentity'
import { readToken, type TokenProblem } from './tokens'

export type BackendOptions = {
  port: number
  dataDir: string
  host?: string
  /** Ready-made test accounts, and a profile whose managed fields a test may write. */
  testMode?: boolean
  /** Answers every address that is not the backend's own. */
  app?: (request: IncomingMessage, response: ServerResponse) => void
  appUpgrade?: (request: IncomingMessage, socket: Duplex, head: Buffer) => void
}

export type Backend = { url: string; close(): Promise<void> }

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

function readCaller(token: string, secret: string): Caller | TokenProblem {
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

function refuse(error: unknown, request: IncomingMessage, response: ServerResponse): void {
  if (response.headersSent) {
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

export async function startBackend(options: BackendOptions): Promise<Backend> {
  const host = options.host ?? defaultHost
  await mkdir(options.dataDir, { recursive: true }).catch((error) => {
    throw new Error(
      `The data folder ${options.dataDir} cannot be made: ${error.code}. Set DATA_DIR to another one.`,
    )
  })
  const release = await lockFolder(options.dataDir)
  let database: Database
  try {
    database = await openDatabase(options.dataDir, options.testMode ?? false)
  } catch (error) {
    await release()
    throw error
  }
  const secret = tokenSecretOf(options.dataDir)
  const buckets = new Set(
    (
      await database.asOwner((session) =>
        session.query<{ id: string }>('select id from storage.buckets where public'),
      )
    ).map((bucket) => bucket.id),
  )
  const policies = await readPolicies(database)
  const changes = createChangeServer(database, (token) => {
    const caller = readCaller(token, secret)
    return typeof caller === 'string' ? null : caller
  })
  let client: SupabaseClient

  const signStream = (origin: string, playbackId: string) => {
    const file = mediaFile('streams', `${playbackId}.m3u8`)
    return policies.has(playbackId) || (file && existsSync(file))
      ? signedStream(origin, playbackId, secret)
      : null
  }

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const url = new URL(request.url ?? '/', 'http://backend')
    const own = ownAddress.exec(url.pathname)
    if (!own) {
      if (options.app) return options.app(request, response)
      throw new HttpError(404, { error: 'There is nothing at this address' })
    }
    for (const [name, value] of Object.entries(corsHeaders)) response.setHeader(name, value)
    if (request.method === 'OPTIONS') return send(response, 204, undefined, preflightHeaders(request))

    const address = decodeURIComponent(own[4] ?? '')
    const query = url.searchParams
    switch (own[1] ?? own[2] ?? own[3]) {
      case 'rest':
        return handleTables(
          database,
          callerOf(request, secret, tableRefusal),
          address,
          query,
          request,
          response,
        )
      case 'auth':
        return handleAccounts(
          database,
          callerOf(request, secret, accountRefusal),
          secret,
          address,
          query,
          request,
          response,
        )
      case 'storage':
        return handleStorage(buckets, address, request, response)
      case 'media': {
        const [bucket = '', ...name] = address.split('/')
        return handleMedia(buckets, bucket, name.join('/'), request, response)
      }
      case 'streams':
        return handleStream(policies, secret, address, query.get('token'), request, response)
      case 'functions':
        if (options.testMode && address === 'qa-bootstrap-session') {
          return handleTestAccounts(database, secret, request, response)
        }
        return handleFunctions(address, secret, client, signStream, request, response)
      case 'test-identity':
        return handleTestIdentity(secret, address, request, response)
      case 'health':
        return send(response, 200, { status: 'ok' })
      default:
        throw new HttpError(404, { error: 'There is nothing at this address' })
    }
  }

  const server = createServer({ maxHeaderSize: 512 * 1024 }, (request, response) => {
    answer(request, response).catch((error) => refuse(error, request, response))
  })
  const sockets = new Set<Socket>()
  server.on('connection', (socket) => {
    sockets.add(socket)
    socket.once('close', () => sockets.delete(socket))
  })
  server.on('upgrade', (request, socket, head) => {
    socket.on('error', () => socket.destroy())
    const url = URL.canParse(request.url ?? '', 'http://backend')
      ? new URL(request.url!, 'http://backend')
      : null
    if (url?.pathname === '/realtime/v1/websocket')
      return changes.upgrade(request, socket, head, url.searchParams)
    if (options.appUpgrade) return options.appUpgrade(request, socket, head)
    socket.destroy()
  })

  try {
    await new Promise<void>((resolve, reject) => {
      server.once('error', reject)
      server.listen(options.port, host, resolve)
    })
  } catch (error) {
    await database.close()
    await release()
    if ((error as NodeJS.ErrnoException).code === 'EADDRINUSE') {
      throw new Error(`Port ${options.port} is in use. Stop what listens there, or set PORT to another one.`)
    }
    throw error
  }

  const { port } = server.address() as AddressInfo
  const url = `http://${host === '0.0.0.0' ? '127.0.0.1' : host}:${port}`
  client = createClient(url, serviceKeyOf(options.dataDir))
  return {
    url,
    async close() {
      const ended = new Promise((resolve) => server.close(resolve))
      await changes.close()
      server.closeIdleConnections()
      // What is being answered may finish; sockets of the app's own would stay open for ever.
      const patience = setTimeout(() => {
        for (const socket of sockets) socket.destroy()
      }, 500)
      await ended
      clearTimeout(patience)
      await database.close()
      await release()
    },
  }
}

/** Forgets every account and everything learned in this data folder. */
export async function resetData(dataDir: string): Promise<void> {
  if (!existsSync(dataDir)) return
  const release = await lockFolder(dataDir)
  for (const entry of ['database', 'database.draft', 'token-secret']) {
    await rm(path.join(dataDir, entry), { recursive: true, force: true })
  }
  await release()
}
