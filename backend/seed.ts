import { createHash } from 'node:crypto'
import { existsSync } from 'node:fs'
import { readdir, readFile } from 'node:fs/promises'
import path from 'node:path'
import type { Catalogue, Table } from './catalogue'
import type { Row, Session } from './database'
import { projectFolder } from './settings'

/**
 * Content lives in supabase/seed as one file for each table, named after it: `characters.json` holds a list of
 * rows. A table with large documents may use a folder of that name instead, with one row or one list in each file.
 */
export type SeedFiles = { hash: string; tables: Map<string, Row[]> }

export const seedFolder = path.join(projectFolder, 'supabase', 'seed')
export const mediaFolder = path.join(seedFolder, 'media')

async function readRows(file: string): Promise<{ text: string; rows: Row[] }> {
  const text = await readFile(file, 'utf8')
  try {
    const value = JSON.parse(text)
    return { text, rows: Array.isArray(value) ? value : [value] }
  } catch (error) {
    throw new Error(`${path.relative(projectFolder, file)} is not valid JSON: ${(error as Error).message}`)
  }
}

export async function readSeedFiles(folder = seedFolder): Promise<SeedFiles> {
  const hash = createHash('sha256')
  const tables = new Map<string, Row[]>()
  const entries = existsSync(folder) ? (await readdir(folder, { withFileTypes: true })).sort(byName) : []
  for (const entry of entries) {
    const files = entry.isDirectory()
      ? entry.name === 'media'
        ? []
        : (await readdir(path.join(folder, entry.name))).sort().map((name) => path.join(entry.name, name))
      : [entry.name]
    for (const file of files.filter((name) => name.endsWith('.json'))) {
      const { text, rows } = await readRows(path.join(folder, file))
      const table = entry.isDirectory() ? entry.name : entry.name.slice(0, -'.json'.length)
      hash.update(file).update(text)
      tables.set(table, [...(tables.get(table) ?? []), ...rows])
    }
  }
  return { hash: hash.digest('hex').slice(0, 24), tables }
}

const byName = (a: { name: string }, b: { name: string }) => (a.name < b.name ? -1 : 1)

/** Parents first. */
function inOrder(catalogue: Catalogue): Table[] {
  const done = new Set<string>()
  const order: Table[] = []
  const visit = (table: Table) => {
    if (done.has(table.name)) return
    done.add(table.name)
    for (const { target } of table.foreignKeys) visit(catalogue.tables.get(target)!)
    order.push(table)
  }
  for (const table of catalogue.tables.values()) visit(table)
  return order
}

const quote = (name: string) => `"${name}"`

export async function loadSeed(session: Session, catalogue: Catalogue, seed: SeedFiles): Promise<void> {
  for (const name of seed.tables.keys()) {
    if (!catalogue.tables.has(name)) throw new Error(`supabase/seed/${name}: there is no table of this name`)
  }
  const tables = inOrder(catalogue).filter((table) => seed.tables.has(table.name))
  for (const table of tables) {
    const rows = seed.tables.get(table.name)!
    const groups = new Map<string, Row[]>()
    rows.forEach((row, index) => {
      for (const column of Object.keys(row)) {
        if (!table.columns.has(column)) {
          throw new Error(`supabase/seed/${table.name}, row ${index + 1}: there is no column "${column}"`)
        }
      }
      const shape = Object.keys(row).sort().join()
      groups.set(shape, [...(groups.get(shape) ?? []), row])
    })
    for (const group of groups.values()) {
      const columns = Object.keys(group[0]!)
      const list = columns.map(quote).join(', ')
      const changed = columns.filter((column) => !table.key.includes(column))
      const differs = `(${changed.map((c) => `t.${quote(c)}`).join(', ')}) is distinct from (${changed
        .map((c) => `excluded.${quote(c)}`)
        .join(', ')})`
      await session.query(
        `insert into public.${quote(table.name)} as t (${list})
         select ${list} from json_populate_recordset(null::public.${quote(table.name)}, $1::text::json)
         on conflict (${table.key.map(quote).join(', ')}) do ${
           changed.length === 0
             ? 'nothing'
             : `update set ${changed.map((c) => `${quote(c)} = excluded.${quote(c)}`).join(', ')} where ${differs}`
         }`,
        [JSON.stringify(group)],
      )
    }
  }
}
