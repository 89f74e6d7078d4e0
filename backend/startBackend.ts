import { existsSync } from 'node:fs'
import { mkdir, rm } from 'node:fs/promises'
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo, Socket } from 'node:net'
import path from 'node:path'
import type { Duplex } from 'node:stream'
import type { SupabaseClient } from '@supabase/supabase-js'
import { createChangeServer } from './changes'
import { createClient } from './createClient'
import { createRouter, readCaller } from './createRouter'
import { openDatabase } from './database'
import { isForeign } from './foreignRequests'
import { lockFolder } from './lockFolder'
import { cacheFolder, defaultHost, serviceKeyOf, tokenSecretOf } from './settings'

type BackendOptions = {
  port: number
  dataDir: string
  host?: string
  /** Ready-made test accounts, a clock that can be set forward, and a profile whose managed fields a test may write. */
  testMode?: boolean
  /** Answers every address that is not the backend's own. */
  app?: (request: IncomingMessage, response: ServerResponse) => void
  appUpgrade?: (request: IncomingMessage, socket: Duplex, head: Buffer) => void
}

export type Backend = { url: string; close(): Promise<void> }

async function listen(server: Server, port: number, host: string): Promise<string> {
  await new Promise<void>((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) =>
      reject(
        error.code === 'EADDRINUSE'
          ? new Error(`Port ${port} is in use. Stop what listens there, or set PORT to another one.`)
          : error,
      ),
    )
    server.listen(port, host, resolve)
  })
  const address = server.address() as AddressInfo
  return `http://${host === '0.0.0.0' ? '127.0.0.1' : host}:${address.port}`
}

/** Lets what is being answered finish. Sockets of the app's own would stay open for ever, so they are cut. */
function endPatiently(server: Server): () => Promise<void> {
  const sockets = new Set<Socket>()
  server.on('connection', (socket) => {
    sockets.add(socket)
    socket.once('close', () => sockets.delete(socket))
  })
  return async () => {
    const ended = new Promise((resolve) => server.close(resolve))
    server.closeIdleConnections()
    const patience = setTimeout(() => {
      for (const socket of sockets) socket.destroy()
    }, 500)
    await ended
    clearTimeout(patience)
  }
}

export async function startBackend(options: BackendOptions): Promise<Backend> {
  const { dataDir, port, host = defaultHost, testMode = false, app, appUpgrade } = options
  await mkdir(dataDir, { recursive: true }).catch((error) => {
    throw new Error(`The data folder ${dataDir} cannot be made: ${error.code}. Set DATA_DIR to another one.`)
  })
  // What has been opened is closed again in the opposite order, at the end or when the start fails.
  const opened: (() => Promise<void>)[] = []
  const close = async () => {
    for (const end of opened.splice(0).reverse()) await end()
  }
  try {
    opened.push(await lockFolder(dataDir))
    const database = await openDatabase(dataDir, testMode)
    opened.push(database.close)
    const secret = tokenSecretOf(dataDir)
    const changes = createChangeServer(database, (token) => {
      const caller = readCaller(token, secret)
      return typeof caller === 'string' ? null : caller
    })

    // A busy device may use a connection again seconds after it was idle; a request that meets its end is lost.
    const server = createServer({ maxHeaderSize: 512 * 1024, keepAliveTimeout: 65_000 })
    const end = endPatiently(server)
    server.on('upgrade', (request, socket, head) => {
      socket.on('error', () => socket.destroy())
      if (isForeign(request)) return void socket.destroy()
      const { pathname, searchParams } = new URL(`http://backend${request.url?.replace(/^[^/]*/, '')}`)
      if (pathname === '/realtime/v1/websocket') changes.upgrade(request, socket, head, searchParams)
      else if (appUpgrade) appUpgrade(request, socket, head)
      else socket.destroy()
    })
    let client: SupabaseClient
    const keptFolder = path.join(dataDir, 'files')
    server.on(
      'request',
      await createRouter({ database, secret, keptFolder, testMode, client: () => client, app }),
    )
    const url = await listen(server, port, host)
    opened.push(end, changes.close)
    client = createClient(url, serviceKeyOf(dataDir))
    return { url, close }
  } catch (error) {
    await close()
    throw error
  }
}

/** Forgets every account and everything learned in this data folder. */
export async function resetData(dataDir: string): Promise<void> {
  if (!existsSync(dataDir)) return
  const release = await lockFolder(dataDir)
  for (const entry of ['database', 'database.draft', 'files', 'token-secret']) {
    await rm(path.join(dataDir, entry), { recursive: true, force: true })
  }
  // A prepared copy that was damaged would spoil every new beginning.
  await rm(cacheFolder, { recursive: true, force: true })
  await release()
}
