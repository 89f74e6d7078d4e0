import { LoggerService } from '@/core/loggerService'
import { openStore } from '@/platform/keyValueStore'

/**
 * Route parameters are texts. What can't be written as text is registered here and travels as one
 * parameter, `payloadId`. A payload lives in memory until its route releases it; a stored copy
 * (without functions) lets the route find it again after a restart of the app.
 */
const KEY = 'dede-vu-route-payload:'
const INDEX_KEY = `${KEY}index`
const LIFETIME_MS = 86_400_000

const memory = new Map<string, unknown>()
let count = 0

/** The app's main store. */
const store = () => openStore('dede-vu-storage', { encrypted: true })

const errorName = (error: unknown) => (error instanceof Error ? error.name : typeof error)

function warn(message: string, error: unknown, payloadId?: string) {
  LoggerService.warn('routePayloadRegistry', message, {
    ...(payloadId === undefined ? {} : { payloadId }),
    errorName: errorName(error),
  })
}

function readIndex(): string[] {
  try {
    const list: unknown = JSON.parse(store().getString(INDEX_KEY) || '[]')
    return Array.isArray(list) ? list.filter((id) => typeof id === 'string') : []
  } catch {
    return []
  }
}

function deleteRecord(payloadId: string) {
  try {
    store().remove(KEY + payloadId)
    store().set(INDEX_KEY, JSON.stringify(readIndex().filter((id) => id !== payloadId)))
  } catch (error) {
    warn('Failed to delete route payload', error, payloadId)
  }
}

/** The stored payload; nothing when the record is malformed or too old. */
function parseRecord(text: string): { payload: unknown } | undefined {
  const record: unknown = JSON.parse(text)
  if (typeof record !== 'object' || record === null) return undefined
  if (!('payload' in record) || !('createdAt' in record)) return undefined
  if (typeof record.createdAt !== 'number' || Date.now() - record.createdAt > LIFETIME_MS) return undefined
  return { payload: record.payload }
}

export function registerRoutePayload(payload: unknown): string {
  count += 1
  const payloadId = `payload-${Date.now()}-${count}`
  memory.set(payloadId, payload)
  try {
    store().set(KEY + payloadId, JSON.stringify({ createdAt: Date.now(), payload }))
    const index = readIndex()
    if (!index.includes(payloadId)) store().set(INDEX_KEY, JSON.stringify([...index, payloadId]))
  } catch (error) {
    warn('Failed to persist route payload', error, payloadId)
  }
  return payloadId
}

export function peekRoutePayload(payloadId: string | undefined): unknown {
  if (!payloadId) return null
  if (memory.has(payloadId)) return memory.get(payloadId)
  try {
    const text = store().getString(KEY + payloadId)
    if (!text) return null
    const record = parseRecord(text)
    if (record) {
      memory.set(payloadId, record.payload)
      return record.payload
    }
  } catch (error) {
    warn('Failed to read persisted route payload', error, payloadId)
  }
  deleteRecord(payloadId)
  return null
}

export function releaseRoutePayload(payloadId: string | undefined) {
  if (!payloadId) return
  memory.delete(payloadId)
  deleteRecord(payloadId)
}

export function consumeRoutePayload(payloadId: string | undefined): unknown {
  const payload = peekRoutePayload(payloadId)
  if (payload !== null) releaseRoutePayload(payloadId)
  return payload
}

/** Deletes what no route will ask for again. Called once at start. */
export function sweepRoutePayloads() {
  for (const payloadId of readIndex()) {
    if (memory.has(payloadId)) continue
    try {
      const text = store().getString(KEY + payloadId)
      if (text && parseRecord(text)) continue
    } catch {
      // An unreadable record can go as well.
    }
    deleteRecord(payloadId)
  }
}

export function clearRoutePayloadMemoryForTests() {
  memory.clear()
}

export function clearRoutePayloadsForTests() {
  memory.clear()
  try {
    for (const payloadId of readIndex()) store().remove(KEY + payloadId)
    store().remove(INDEX_KEY)
  } catch (error) {
    warn('Failed to clear route payloads', error)
  }
}
