import type { FileCache } from '@/platform/fileCache/types'

/** Makes room in a cache that nobody else clears up. */
export async function keepNewestFiles(cache: FileCache, count: number): Promise<void> {
  const files = await cache.list()
  for (const { key } of files.slice(0, Math.max(0, files.length - count))) await cache.remove(key)
}
