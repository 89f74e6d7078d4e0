import { Directory, File } from 'expo-file-system'
import { fileFolder } from './fileFolder'
import type { ClearFileCaches, OpenFileCache } from './types'
import { whileBytesCome } from './whileBytesCome'

const PART = '.part'
let parts = 0

export const clearFileCaches: ClearFileCaches = async () => {
  if (fileFolder.exists) fileFolder.delete()
}

export const openFileCache: OpenFileCache = (folder) => {
  const directory = new Directory(fileFolder, folder)
  const fileOf = (key: string) => {
    if (!directory.exists) directory.create({ intermediates: true, idempotent: true })
    return new File(directory, key)
  }
  const removeFile = (file: File) => {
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
      try {
        await whileBytesCome(signal, (signal, onProgress) =>
          File.downloadFileAsync(url, part, { idempotent: true, signal, onProgress }),
        )
        const target = fileOf(key)
        removeFile(target)
        part.moveSync(target)
      } catch (error) {
        removeFile(part)
        throw error
      }
    },
    read: (key) => fileOf(key).bytes(),
    async write(key, bytes) {
      parts += 1
      const part = fileOf(`${key}.${parts}${PART}`)
      try {
        part.create({ overwrite: true })
        await part.write(bytes)
        const target = fileOf(key)
        removeFile(target)
        part.moveSync(target)
      } catch (error) {
        // The phone may be full.
        removeFile(part)
        throw error
      }
    },
    async remove(key) {
      removeFile(fileOf(key))
    },
    playableUri: async (key) => fileOf(key).uri,
    async list() {
      if (!directory.exists) return []
      return directory
        .list()
        .filter((entry) => entry instanceof File)
        .map((file) => ({ key: file.name, size: file.size ?? undefined, at: file.modificationTime ?? 0 }))
        .sort((a, b) => a.at - b.at)
        .map(({ key, size }) => ({ key, size }))
    },
  }
}
