import { File } from 'expo-file-system'
import { wait } from '@/core/wait'

// The library's own stand-in keeps files in memory, but downloads nothing, moves at once, and has room for all.

export const disk = { isFull: false }

const { write } = File.prototype
File.prototype.write = async function (this: File, ...content) {
  if (disk.isFull) throw new Error(`Unable to write ${this.uri}: No space left on device`)
  await write.apply(this, content)
}

/** FileSystemDownload.kt:95: the answer goes into the file as it comes, also when it breaks off. */
File.downloadFileAsync = async (url, destination, { signal, onProgress } = {}) => {
  const answer = await fetch(url, { signal })
  if (!answer.ok) throw new Error(`Unable to download a file: response has status: ${answer.status}`)
  const file = new File(destination.uri)
  file.create({ overwrite: true })
  const bytes = new Uint8Array(await answer.clone().arrayBuffer())
  onProgress?.({ bytesWritten: bytes.length, totalBytes: bytes.length })
  await file.write(bytes)
  return file
}

/** Another thread does it. */
File.prototype.move = async function (this: File, ...target) {
  await wait(5)
  this.moveSync(...target)
}
