/** `npm run export:hosted`: the content as SQL for a hosted project. Running it again changes only what differs. */
import { writeFileSync } from 'node:fs'
import { loadContent } from '../backend/content/loadContent'
import { readContent } from '../backend/content/readContent'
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
const rows = [...content.tables.values()].flat().length
console.log(
  `supabase/content.sql holds ${rows} rows of ${content.tables.size} tables. Next: docs/going-live.md.`,
)
