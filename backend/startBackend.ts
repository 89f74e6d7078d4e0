import { mkdir, rm } from 'node:fs/promises'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import path from 'node:path'
import type { Duplex } from 'node:stream'
import { handleAccounts } from './accounts'
import { type Caller, openDatabase } from './database'
import { HttpError, send, tableError } from './http'
import { anonKey, defaultHost, tokenSecretOf } from './settings'
import { handleTables } from './tables/handleTables'
import { handleTestIdentity } from './testIdentity'
import { readToken } from './tokens'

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
const preflightHeaders = {
  'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, PATCH, DELETE, OPTIONS',
  'Access-Control-Allow-Headers':
    'authorization, apikey, content-type, prefer, accept, range, accept-profile, content-profile, x-client-info, x-supabase-api-version, x-retry-count, x-qa-bootstrap-secret',
  'Access-Control-Max-Age': '86400',
}

/** Who asks: the bearer token decides, the public key alone is a visitor without an account. */
function callerOf(request: IncomingMessage, secret: string): Caller {
  const bearer = /^Bearer (.+)$/i.exec(request.headers.authorization ?? '')?.[1]
  const token = bearer ?? request.headers.apikey
  if (typeof token !== 'string') throw tableError(401, 'PGRST301', 'No API key found in request')
  if (token === anonKey) return { role: 'anon', claims: { role: 'anon' } }
  const claims = readToken(token, secret)
  if (claims === 'expired') throw tableError(401, 'PGRST301', 'JWT expired')
  if (claims === 'invalid' || (claims.role !== 'authenticated' && claims.role !== 'service_role')) {
    throw tableError(401, 'PGRST301', 'JWT expired', 'The token is not valid here')
  }
  return { role: claims.role, claims }
}

export async function startBackend(options: BackendOptions): Promise<Backend> {
  const host = options.host ?? defaultHost
  await mkdir(options.dataDir, { recursive: true })
  const database = await openDatabase(options.dataDir, options.testMode ?? false)
  const secret = tokenSecretOf(options.dataDir)

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const url = new URL(request.url ?? '/', 'http://backend')
    const [, service = '', version = '', ...rest] = url.pathname.split('/')
    const address = decodeURIComponent(rest.join('/'))
    const own = ['rest', 'auth'].includes(service) && version === 'v1'
    if (!own && service !== 'test-identity' && url.pathname !== '/backend/health') {
      if (options.app) return options.app(request, response)
      throw new HttpError(404, { error: 'There is nothing at this address' })
    }
    for (const [name, value] of Object.entries(corsHeaders)) response.setHeader(name, value)
    if (request.method === 'OPTIONS') return send(response, 204, undefined, preflightHeaders)
    if (service === 'rest') {
      return handleTables(database, callerOf(request, secret), address, url.searchParams, request, response)
    }
    if (service === 'auth') {
      return handleAccounts(
        database,
        callerOf(request, secret),
        secret,
        address,
        url.searchParams,
        request,
        response,
      )
    }
    if (service === 'test-identity') return handleTestIdentity(secret, version, request, response)
    send(response, 200, { status: 'ok' })
  }

  const server = createServer({ maxHeaderSize: 512 * 1024 }, (request, response) => {
    answer(request, response).catch((error) => {
      if (response.headersSent) return response.destroy()
      if (error instanceof HttpError) return send(response, error.status, error.body)
      if (error instanceof URIError || (error as NodeJS.ErrnoException).code === 'ERR_INVALID_URL') {
        return send(response, 400, {
          code: 'PGRST100',
          message: 'The address cannot be read',
          details: null,
          hint: null,
        })
      }
      console.error(`${request.method} ${request.url?.split('?')[0]} failed:`, error)
      send(response, 500, { code: 'XX000', message: 'Internal error', details: null, hint: null })
    })
  })

  try {
    await new Promise<void>((resolve, reject) => {
      server.once('error', reject)
      server.listen(options.port, host, resolve)
    })
  } catch (error) {
    await database.close()
    if ((error as NodeJS.ErrnoException).code === 'EADDRINUSE') {
      throw new Error(`Port ${options.port} is in use. Stop what listens there, or set PORT to another one.`)
    }
    throw error
  }

  const { port } = server.address() as AddressInfo
  return {
    url: `http://${host === '0.0.0.0' ? '127.0.0.1' : host}:${port}`,
    async close() {
      server.closeAllConnections()
      await new Promise((resolve) => server.close(resolve))
      await database.close()
    },
  }
}

/** Forgets every account and everything learned in this data folder. */
export async function resetData(dataDir: string): Promise<void> {
  for (const entry of ['database', 'database.draft', 'token-secret', 'lock']) {
    await rm(path.join(dataDir, entry), { recursive: true, force: true })
  }
}
