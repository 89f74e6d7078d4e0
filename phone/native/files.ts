import { File } from 'expo-file-system'
import { wait } from '@/core/wait'

// The library's own stand-in keeps files in memory, but downloads nothing and moves at once.

File.downloadFileAsync = async (url, destination) => {
  const answer = await fetch(url)
  if (!answer.ok) throw new Error(`Unable to download a file: response has status: ${answer.status}`)
  const file = new File(destination.uri)
  file.write(new Uint8Array(await answer.arrayBuffer()))
  return file
}

/** Another thread does it. */
File.prototype.move = async function (this: File, ...target) {
  await wait(5)
  this.moveSync(...target)
}
