import * as FileSystem from 'expo-file-system'
import type { OpenFileCache } from './types'

/** What is used here; the package describes its classes for phones only. */
type NativeFile = {
  exists: boolean
  size?: number | null
  uri: string
  name: string
  modificationTime?: number | null
  create(options: { overwrite: boolean }): void
  delete(): void
  move(to: NativeFile): void
  bytes(): Promise<Uint8Array>
  write(bytes: Uint8Array): void
}
type NativeDirectory = {
  exists: boolean
  create(options: { intermediates: boolean; idempotent: boolean }): void
  list(): (NativeFile | NativeDirectory)[]
}
const { File, Directory, Paths } = FileSystem as unknown as {
  File: {
    new (directory: NativeDirectory, name: string): NativeFile
    downloadFileAsync(url: string, to: NativeFile, options: { idempotent: boolean }): Promise<NativeFile>
  }
  Directory: new (parent: unknown, name: string) => NativeDirectory
  Paths: { cache: unknown }
}

const PART = '.part'
let parts = 0

export const openFileCache: OpenFileCache = (folder) => {
  const directory = new Directory(Paths.cache, folder)
  const fileOf = (key: string) => {
    if (!directory.exists) directory.create({ intermediates: true, idempotent: true })
    return new File(directory, key)
  }
  const removeFile = (file: NativeFile) => {
    if (file.exists) file.delete()
  }
  return {
    async info(key) {
      const file = fileOf(key)
      return file.exists ? { exists: true, size: file.size ?? undefined } : { exists: false }
    },
    async download(url, key, signal) {
      parts += 1
      const part = fileOf(`${key}.${parts}${PART}`)
      const gaveUp = new Promise<never>((_, reject) => {
        signal?.addEventListener('abort', () => reject(new Error('Download given up')))
      })
      const done = File.downloadFileAsync(url, part, { idempotent: true })
      try {
        await Promise.race([done, gaveUp])
        const target = fileOf(key)
        removeFile(target)
        part.move(target)
      } catch (error) {
        done.catch(() => {}).finally(() => removeFile(part))
        throw error
      }
    },
    read: (key) => fileOf(key).bytes(),
    async write(key, bytes) {
      parts += 1
      const part = fileOf(`${key}.${parts}${PART}`)
      part.create({ overwrite: true })
      part.write(bytes)
      const target = fileOf(key)
      removeFile(target)
      part.move(target)
    },
    async remove(key) {
      removeFile(fileOf(key))
    },
    playableUri: async (key) => fileOf(key).uri,
    async list() {
      if (!directory.exists) return []
      return directory
        .list()
        .filter((entry): entry is NativeFile => 'uri' in entry && entry instanceof File)
        .map((file) => ({ key: file.name, size: file.size ?? undefined, at: file.modificationTime ?? 0 }))
        .sort((a, b) => a.at - b.at)
        .map(({ key, size }) => ({ key, size }))
    },
  }
}
