import type { FileCache, OpenFileCache } from './types'

/** `jest.mock('@/platform/fileCache', () => require('@/platform/fileCache/fake'))` */
export const files = new Map<string, Uint8Array>()
/** What lies behind an address: bytes, or a promise that a test settles. */
export const remote = new Map<string, Uint8Array | Promise<Uint8Array>>()
export const downloads: string[] = []

const cache: FileCache = {
  async info(key) {
    const bytes = files.get(key)
    return bytes ? { exists: true, size: bytes.length } : { exists: false }
  },
  async download(url, key, signal) {
    downloads.push(url)
    const gaveUp = new Promise<never>((_, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('given up')))
    })
    const bytes = await Promise.race([remote.get(url), gaveUp])
    if (!bytes) throw new Error('404')
    files.set(key, bytes)
  },
  read: async (key) => files.get(key) ?? new Uint8Array(),
  write: async (key, bytes) => {
    files.set(key, bytes)
  },
  remove: async (key) => {
    files.delete(key)
  },
  playableUri: async (key) => `file://${key}`,
  list: async () => [...files].map(([key, bytes]) => ({ key, size: bytes.length })),
}

export const openFileCache: OpenFileCache = () => cache
