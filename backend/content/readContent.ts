import { createHash } from 'node:crypto'
import { existsSync } from 'node:fs'
import { readdir, readFile } from 'node:fs/promises'
import path from 'node:path'
import type { Row } from '../database'
import { contentCheck, seedFolder } from '../settings'

/** One file for each table, or a folder of files for a table with large documents. See supabase/seed/README.md. */
export type Content = { hash: string; readonly tables: Map<string, Row[]> }

function rowsIn(file: string, text: string): Row[] {
  try {
    const value = JSON.parse(text)
    return Array.isArray(value) ? value : [value]
  } catch (error) {
    throw new Error(`supabase/seed/${file} is not valid JSON: ${(error as Error).message}`)
  }
}

async function filesOf(folder: string): Promise<{ table: string; file: string }[]> {
  if (!existsSync(folder)) return []
  const found: { table: string; file: string }[] = []
  for (const entry of await readdir(folder, { withFileTypes: true })) {
    if (entry.isDirectory() && entry.name !== 'media') {
      for (const name of await readdir(path.join(folder, entry.name))) {
        if (name.endsWith('.json')) found.push({ table: entry.name, file: path.join(entry.name, name) })
      }
    } else if (entry.name.endsWith('.json')) {
      found.push({ table: entry.name.slice(0, -'.json'.length), file: entry.name })
    }
  }
  return found.sort((a, b) => (a.file < b.file ? -1 : 1))
}

/** Most starts need the hash alone, so the rows are read out of the texts only when somebody asks for them. */
export async function readContent(folder = seedFolder): Promise<Content> {
  const files = await filesOf(folder)
  const texts = await Promise.all(files.map(({ file }) => readFile(path.join(folder, file), 'utf8')))
  // What was let through with a warning is looked at again when the check is strict.
  const hash = createHash('sha256').update(contentCheck)
  for (const [index, { file }] of files.entries()) hash.update(file).update(texts[index]!)
  let tables: Map<string, Row[]> | undefined
  return {
    hash: hash.digest('hex').slice(0, 24),
    get tables() {
      if (tables) return tables
      tables = new Map()
      for (const [index, { table, file }] of files.entries())
        tables.set(table, [...(tables.get(table) ?? []), ...rowsIn(file, texts[index]!)])
      return tables
    },
  }
}
