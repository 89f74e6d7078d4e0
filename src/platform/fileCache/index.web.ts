import type { ClearFileCaches, OpenFileCache } from './types'
import { whileBytesCome } from './whileBytesCome'

/** A browser's cache takes addresses for names. */
const nameOf = (key: string) => `/file-cache/${encodeURIComponent(key)}`
const keyOf = (request: Request) => decodeURIComponent(new URL(request.url).pathname.split('/').pop() ?? '')

/** Cache storage exists on secure origins only; elsewhere files live as long as the page. */
const memory = new Map<string, Map<string, Response>>()
function openInMemory(folder: string) {
  const files = memory.get(folder) ?? new Map<string, Response>()
  memory.set(folder, files)
  return {
    match: async (name: string) => files.get(name)?.clone(),
    put: async (name: string, response: Response) => {
      files.set(name, response)
    },
    delete: async (name: string) => files.delete(name),
    keys: async () => [...files.keys()].map((name) => new Request(new URL(name, location.href))),
  }
}

const PREFIX = 'files-'
const openFolder = (folder: string) =>
  typeof caches === 'undefined' ? Promise.resolve(openInMemory(folder)) : caches.open(PREFIX + folder)

export const clearFileCaches: ClearFileCaches = async () => {
  memory.clear()
  if (typeof caches === 'undefined') return
  const folders = (await caches.keys()).filter((name) => name.startsWith(PREFIX))
  await Promise.all(folders.map((name) => caches.delete(name)))
}

export const openFileCache: OpenFileCache = (folder) => {
  const addresses = new Map<string, string>()
  const forget = (key: string) => {
    const address = addresses.get(key)
    // Something may still be playing from the address.
    if (address) setTimeout(() => URL.revokeObjectURL(address), 60_000)
    addresses.delete(key)
  }
  const put = async (key: string, blob: Blob) => {
    const headers = { 'content-type': blob.type, 'content-length': String(blob.size) }
    await (await openFolder(folder)).put(nameOf(key), new Response(blob, { headers }))
    forget(key)
  }
  const find = async (key: string) => (await openFolder(folder)).match(nameOf(key))
  const need = async (key: string) => {
    const response = await find(key)
    if (!response) throw new Error(`No cached file ${key}`)
    return response
  }
  const sizeOf = (response: Response) => Number(response.headers.get('content-length')) || undefined

  return {
    async info(key) {
      const response = await find(key)
      return response ? { exists: true, size: sizeOf(response) } : { exists: false }
    },
    async download(url, key, signal) {
      const file = await whileBytesCome(signal, async (signal, heard) => {
        const response = await fetch(url, { signal })
        if (!response.ok) throw new Error(`Download answered ${response.status}`)
        const watch = new TransformStream<Uint8Array, Uint8Array>({
          transform(bytes, rest) {
            heard()
            rest.enqueue(bytes)
          },
        })
        return new Response(response.body?.pipeThrough(watch), response).blob()
      })
      await put(key, file)
    },
    read: async (key) => new Uint8Array(await (await need(key)).arrayBuffer()),
    write: (key, bytes) => put(key, new Blob([bytes as Uint8Array<ArrayBuffer>])),
    async remove(key) {
      await (await openFolder(folder)).delete(nameOf(key))
      forget(key)
    },
    async playableUri(key) {
      const known = addresses.get(key)
      if (known) return known
      const address = URL.createObjectURL(await (await need(key)).blob())
      addresses.set(key, address)
      return address
    },
    async list() {
      const cache = await openFolder(folder)
      return Promise.all(
        (await cache.keys()).map(async (request) => {
          const key = keyOf(request)
          const response = await cache.match(nameOf(key))
          return { key, size: response && sizeOf(response) }
        }),
      )
    },
  }
}
