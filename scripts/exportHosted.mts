/**
 * `npm run export:hosted`: the content for a hosted project, its rows as SQL and its files as the upload tool takes
 * them. Running that SQL again changes only what differs.
 */
import { closeSync, cpSync, openSync, readdirSync, rmSync, writeFileSync, writeSync } from 'node:fs'
import { loadContent } from '../backend/content/loadContent'
import { readContent } from '../backend/content/readContent'
import { mediaFolder } from '../backend/settings'
import { root } from './lib.mts'
import { readSchema } from './schema.mts'

const literal = (value: unknown) => `'${String(value).replaceAll("'", "''")}'`

// The statements are those by which the local backend loads its own, so the two can't differ.
const statements: string[] = []
const content = await readContent()
await loadContent(
  {
    async query(sql, values = []) {
      statements.push(sql.replace(/\$(\d+)/g, (_, place) => literal(values[place - 1])))
      return []
    },
    script: async () => {},
  },
  await readSchema(),
  content,
)

const lines = ['begin', 'set local standard_conforming_strings = on', ...statements, 'commit']
writeFileSync(`${root}supabase/content.sql`, `${lines.join(';\n')};\n`)

const media = `${root}supabase/media`
rmSync(media, { recursive: true, force: true })
cpSync(mediaFolder, media, { recursive: true })
// The upload tool tells a file's type by its first bytes, and doesn't know the usual brand of sounds.
const names = readdirSync(media, { recursive: true, encoding: 'utf8' })
for (const sound of names.filter((name) => name.endsWith('.m4a'))) {
  const file = openSync(`${media}/${sound}`, 'r+')
  writeSync(file, 'mp42', 8)
  closeSync(file)
}

const rows = [...content.tables.values()].flat().length
console.log(
  `supabase/content.sql holds ${rows} rows of ${content.tables.size} tables, supabase/media the files. Next: docs/going-live.md.`,
)
