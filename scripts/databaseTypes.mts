/**
 * `npm run types:database`: writes the client's types from what the migrations make. With `--check` it only
 * says whether they are still those of today's migrations.
 */
import { createHash } from 'node:crypto'
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { fail, root } from './lib.mts'
import { migrations, readSchema } from './schema.mts'

const target = `${root}src/core/database.d.ts`
/**
 * The zero character keeps the borders between migrations in the hash: without it, 'ab' and 'c'
 * would give the same mark as 'a' and 'bc'.
 */
const mark = createHash('sha256').update(migrations.join('\0')).digest('hex').slice(0, 16)
const head = `// Made by "npm run types:database" from the migrations (${mark}). Don't edit it.`

// The mark stands in the first line, so comparing the start of the file is enough to stop before
// the schema is read, with or without `--check`.
if (existsSync(target) && readFileSync(target, 'utf8').startsWith(head)) process.exit(0)
if (process.argv.includes('--check')) fail('The migrations have changed. Run: npm run types:database')

const { tables, procedures } = await readSchema()

/**
 * Arrays are peeled first, as `integer[]` would otherwise pass for a plain number; it becomes
 * `readonly number[]`. Numbers go by prefix, so `numeric(10,2)` counts too. What no rule knows,
 * such as `uuid`, becomes a string.
 */
function typeOf(sql: string): string {
  if (sql.endsWith('[]')) return `readonly ${typeOf(sql.slice(0, -2))}[]`
  if (/^(smallint|integer|bigint|numeric|real|double)/.test(sql)) return 'number'
  if (sql === 'boolean') return 'boolean'
  return sql.startsWith('json') ? 'unknown' : 'string'
}
/**
 * Sorts a copy by plain comparison, not by locale, so the order of the output doesn't hang on the
 * machine or on the order of the migrations.
 */
const byName = <T extends { name: string }>(things: Iterable<T>) =>
  [...things].sort((a, b) => (a.name < b.name ? -1 : 1))

const tableLines = byName(tables.values()).flatMap(({ name, columns, foreignKeys }) => [
  `      ${name}: Table<{`,
  ...[...columns.values()].map(
    (column) => `        ${column.name}: ${typeOf(column.type)}${column.isNullable ? ' | null' : ''}`,
  ),
  '      }, [',
  ...byName(foreignKeys).map(
    (key) =>
      `        Key<'${key.name}', ${JSON.stringify(key.columns)}, '${key.target}', ${JSON.stringify(key.targetColumns)}>,`,
  ),
  '      ]>',
])
/**
 * A procedure without arguments gets `Args: never`; an optional integer `size` gives `{ size?:
 * number | null }`.
 */
const procedureLines = byName(procedures.values()).map(({ name, arguments: list }) => {
  const fields = list.map((one) => `${one.name}${one.optional ? '?' : ''}: ${typeOf(one.type)} | null`)
  return `      ${name}: { Args: ${fields.length ? `{ ${fields.join('; ')} }` : 'never'}; Returns: unknown }`
})

writeFileSync(
  target,
  `${head}

type Table<Row, Relationships> = { Row: Row; Insert: Partial<Row>; Update: Partial<Row>; Relationships: Relationships }
type Key<Name, Columns, Target, TargetColumns> = {
  foreignKeyName: Name
  columns: Columns
  referencedRelation: Target
  referencedColumns: TargetColumns
}

export type TableName = keyof Database['public']['Tables']
export type Row<Name extends TableName> = Database['public']['Tables'][Name]['Row']
export type ProcedureName = keyof Database['public']['Functions']

export type Database = {
  public: {
    Tables: {
${tableLines.join('\n')}
    }
    Views: Record<never, never>
    Functions: {
${procedureLines.join('\n')}
    }
  }
}
`,
)
