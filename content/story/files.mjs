import { execFileSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'

export const CONTENT = fileURLToPath(new URL('../', import.meta.url))
export const SEED = fileURLToPath(new URL('../../supabase/seed/', import.meta.url))
export const MEDIA = `${SEED}media/`

export const hash = (...values) => createHash('sha256').update(JSON.stringify(values)).digest('hex')
export const source = (file) => readFileSync(CONTENT + file, 'utf8')

export function write(file, data) {
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, data)
}
export const readRows = (file) => JSON.parse(readFileSync(SEED + file, 'utf8'))
export const remove = (path) => rmSync(path, { recursive: true, force: true })

/** Each story has a file of its own in the folder of each table. */
export const writeRows = (table, name, rows) =>
  write(`${SEED}${table}/${name}.json`, `${JSON.stringify(rows, null, 2)}\n`)

export const cacheName = (recipe) => `${CONTENT}out/cache/${hash(recipe).slice(0, 24)}`

/** The file that `make` writes, made only once for the same `recipe`. */
export async function cached(recipe, extension, make) {
  const name = cacheName(recipe)
  const file = `${name}.${extension}`
  if (!existsSync(file)) {
    mkdirSync(dirname(file), { recursive: true })
    const draft = `${name}-${process.pid}.${extension}`
    await make(draft)
    renameSync(draft, file)
  }
  return file
}

/** Without dates and version numbers, so that the same film is the same file. */
export const EXACT = '-map_metadata -1 -fflags +bitexact -flags:v +bitexact -flags:a +bitexact'.split(' ')
export const ffmpeg = (...args) =>
  execFileSync('ffmpeg', ['-y', '-v', 'error', ...args], { maxBuffer: 1 << 30 })

/** The sound of a file, as it is heard from the start of its clock. */
export function samplesOf(file, rate) {
  const filter = `aresample=${rate}:first_pts=0`
  const bytes = ffmpeg('-copyts', '-i', file, '-vn', '-af', filter, '-ac', '1', '-f', 's16le', '-')
  return new Int16Array(Uint8Array.from(bytes).buffer)
}
