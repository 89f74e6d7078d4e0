import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import type { Table } from './catalogue'
import type { Caller, Database, Row, RowChange } from './database'
import { isRecord } from './http'
import { quote, Values } from './tables/build'

/** Row changes over a web socket. A change goes to those who may read the row, and to nobody else. */

type Watch = { id: number; event: string; schema: string; table: string; filter: string | null }
type Channel = { joinRef: string | null; watches: Watch[]; caller: Caller }
type Message = { joinRef: string | null; ref: string | null; topic: string; event: string; payload: unknown }

const readMessage = (data: string, listForm: boolean): Message | null => {
  try {
    const value = JSON.parse(data)
    const message = listForm
      ? { joinRef: value[0], ref: value[1], topic: value[2], event: value[3], payload: value[4] }
      : {
          joinRef: value.join_ref,
          ref: value.ref,
          topic: value.topic,
          event: value.event,
          payload: value.payload,
        }
    return typeof message.topic === 'string' && typeof message.event === 'string' ? message : null
  } catch {
    return null
  }
}

function readWatches(payload: unknown, firstId: number): Watch[] {
  const config = isRecord(payload) && isRecord(payload.config) ? payload.config : {}
  const list = Array.isArray(config.postgres_changes) ? config.postgres_changes.filter(isRecord) : []
  const text = (value: unknown, otherwise: string) => (typeof value === 'string' ? value : otherwise)
  return list.map((entry, index) => ({
    id: firstId + index,
    event: text(entry.event, '*'),
    schema: text(entry.schema, 'public'),
    table: text(entry.table, ''),
    filter: typeof entry.filter === 'string' ? entry.filter : null,
  }))
}

function matches(watch: Watch, change: RowChange): boolean {
  if (watch.table !== change.table_name || (watch.event !== '*' && watch.event !== change.type)) return false
  if (watch.filter === null) return true
  const [, column = '', value = ''] = /^([^=]+)=eq\.(.*)$/s.exec(watch.filter) ?? []
  return String((change.record ?? change.old_record)?.[column] ?? '') === value && column !== ''
}

const keyOf = (table: Table, row: Row | null): Row =>
  Object.fromEntries(table.key.map((column) => [column, row?.[column]]))

async function mayRead(
  database: Database,
  caller: Caller,
  table: Table,
  change: RowChange,
): Promise<boolean> {
  // A deleted row cannot be asked for any more; it was its learner's alone.
  if (!change.record)
    return change.old_record?.user_id === caller.claims.sub && caller.claims.sub !== undefined
  const values = new Values()
  const where = table.key.map(
    (column) =>
      `${quote(column)} = ${values.text(String(change.record?.[column]), table.columns.get(column)!.type)}`,
  )
  const rows = await database.as(caller, (session) =>
    session.query(`select 1 from public.${quote(table.name)} where ${where.join(' and ')}`, values.list),
  )
  return rows.length > 0
}

export function createChangeServer(database: Database, readCaller: (token: string) => Caller | null) {
  const server = new WebSocketServer({ noServer: true, maxPayload: 256 * 1024 })
  const open = new Map<WebSocket, { channels: Map<string, Channel>; listForm: boolean }>()
  let nextId = 1
  // Changes are looked at one after the other, so that nobody sees them out of order.
  let queue = Promise.resolve()

  const send = (socket: WebSocket, message: Message) => {
    const { joinRef, ref, topic, event, payload } = message
    socket.send(
      JSON.stringify(
        open.get(socket)?.listForm
          ? [joinRef, ref, topic, event, payload]
          : { join_ref: joinRef, ref, topic, event, payload },
      ),
    )
  }

  async function publish(change: RowChange): Promise<void> {
    const table = database.catalogue.tables.get(change.table_name)
    if (!table) return
    for (const [socket, { channels }] of open) {
      for (const [topic, { joinRef, watches, caller }] of channels) {
        const ids = watches.filter((watch) => matches(watch, change)).map((watch) => watch.id)
        if (ids.length === 0 || !(await mayRead(database, caller, table, change))) continue
        const data = {
          type: change.type,
          schema: 'public',
          table: table.name,
          commit_timestamp: new Date().toISOString(),
          columns: [...table.columns.values()],
          record: change.record ?? {},
          old_record: change.old_record ? keyOf(table, change.old_record) : {},
          errors: null,
        }
        send(socket, { joinRef, ref: null, topic, event: 'postgres_changes', payload: { ids, data } })
      }
    }
  }

  const watchWhenNeeded = () => {
    const needed = [...open.values()].some(({ channels }) => channels.size > 0)
    database.watchChanges(
      needed
        ? (changes) => {
            for (const change of changes) {
              queue = queue
                .then(() => publish(change))
                .catch((error) => console.error('A change was lost:', error))
            }
          }
        : null,
    )
  }

  function receive(socket: WebSocket, message: Message, fallback: Caller): void {
    const { channels } = open.get(socket)!
    const { topic, event, payload } = message
    const reply = (status: 'ok' | 'error', response: Row = {}) =>
      send(socket, { ...message, event: 'phx_reply', payload: { status, response } })
    const token = isRecord(payload) && typeof payload.access_token === 'string' ? payload.access_token : null

    if (event === 'phx_join') {
      const caller = token === null ? fallback : readCaller(token)
      if (!caller) {
        reply('error', { reason: 'InvalidJWTToken: the token is not valid' })
        return
      }
      const watches = readWatches(payload, nextId)
      nextId += watches.length
      channels.set(topic, { joinRef: message.joinRef, watches, caller })
      watchWhenNeeded()
      reply('ok', {
        postgres_changes: watches.map(({ filter, ...watch }) =>
          filter === null ? watch : { ...watch, filter },
        ),
      })
      const status = {
        extension: 'postgres_changes',
        status: 'ok',
        channel: topic,
        message: 'Subscribed to PostgreSQL',
      }
      send(socket, { ...message, ref: null, event: 'system', payload: status })
      return
    }
    if (event === 'access_token') {
      const channel = channels.get(topic)
      const caller = token === null ? null : readCaller(token)
      if (channel && caller) channel.caller = caller
    }
    if (event === 'phx_leave') {
      channels.delete(topic)
      watchWhenNeeded()
    }
    reply('ok')
  }

  return {
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer, query: URLSearchParams): void {
      const caller = readCaller(query.get('apikey') ?? '')
      if (!caller) {
        socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n')
        return
      }
      server.handleUpgrade(request, socket, head, (client) => {
        const listForm = query.get('vsn') !== '1.0.0'
        open.set(client, { channels: new Map(), listForm })
        client.on('message', (data, isBinary) => {
          const message = isBinary ? null : readMessage(String(data), listForm)
          try {
            if (message) receive(client, message, caller)
          } catch (error) {
            console.error('A message of a web socket failed:', error)
            client.terminate()
          }
        })
        client.on('error', () => client.terminate())
        client.on('close', () => {
          open.delete(client)
          watchWhenNeeded()
        })
      })
    },
    async close(): Promise<void> {
      for (const client of open.keys()) client.terminate()
      server.close()
      await queue
    },
  }
}
