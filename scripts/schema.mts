import { readdirSync, readFileSync } from 'node:fs'
import { type Catalogue, readCatalogue } from '../backend/catalogue'
import { root } from './lib.mts'

const folder = `${root}supabase/migrations`

export const migrations = readdirSync(folder)
  .filter((name) => name.endsWith('.sql'))
  .sort()
  .map((name) => readFileSync(`${folder}/${name}`, 'utf8'))

/** The tables and procedures that the migrations make, read from a database in memory. */
export async function readSchema(): Promise<Catalogue> {
  const { PGlite } = await import('@electric-sql/pglite')
  const engine = new PGlite()
  for (const sql of [readFileSync(`${root}backend/prelude.sql`, 'utf8'), ...migrations])
    await engine.exec(sql)
  const catalogue = await readCatalogue({
    query: async <T,>(sql: string) => (await engine.query<T>(sql)).rows,
    script: async () => {},
  })
  await engine.close()
  return catalogue
}
