import { execFile } from 'node:child_process'
import { readFile, rm, writeFile } from 'node:fs/promises'
import path from 'node:path'
import { promisify } from 'node:util'

/** Two servers on one database would destroy it, so each marks its folder with its process. */

const UNKNOWN = 'running'

/** When the process began: a number that was given out again belongs to somebody else. */
async function birthOf(pid: number): Promise<string> {
  try {
    process.kill(pid, 0)
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ESRCH') return ''
  }
  const status = await readFile(`/proc/${pid}/stat`, 'utf8').catch(() => null)
  if (status !== null) return status.slice(status.lastIndexOf(')') + 2).split(' ')[19] ?? UNKNOWN
  // A Mac has no such file.
  const env = { ...process.env, LC_ALL: 'C', TZ: 'UTC' }
  const began = await promisify(execFile)('ps', ['-o', 'lstart=', '-p', String(pid)], { env }).catch(
    () => null,
  )
  return began?.stdout.trim().replace(/\s+/g, '-') || UNKNOWN
}

export async function lockFolder(folder: string): Promise<() => Promise<void>> {
  const file = path.join(folder, 'lock')
  const mark = `${process.pid} ${await birthOf(process.pid)}`
  for (let attempt = 0; attempt < 3; attempt++) {
    try {
      await writeFile(file, mark, { flag: 'wx' })
      return () => rm(file, { force: true })
    } catch (error) {
      const { code } = error as NodeJS.ErrnoException
      if (code !== 'EEXIST') {
        throw new Error(`Nothing can be written to ${folder} (${code}). Set DATA_DIR to another folder.`)
      }
    }
    // Another start may be writing its mark at this moment.
    await new Promise((resolve) => setTimeout(resolve, 20))
    const [pid = '', birth = ''] = (await readFile(file, 'utf8').catch(() => '')).split(' ')
    const owner = pid && birth && (await birthOf(Number(pid)))
    if (owner && (owner === birth || [owner, birth].includes(UNKNOWN))) {
      throw new Error(
        `The data folder ${folder} is in use by process ${pid}. Stop it, or set DATA_DIR to another folder.`,
      )
    }
    await rm(file, { force: true })
  }
  throw new Error(`The data folder ${folder} cannot be locked. Is it writable?`)
}
