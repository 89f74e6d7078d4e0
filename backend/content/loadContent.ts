import type { Catalogue, Table } from '../catalogue'
import type { Row, Session } from '../database'
import { checkContent, nameOf } from './checkContent'
import type { Content } from './readContent'

const quote = (name: string) => `"${name}"`

/** Parents first. */
function inOrder(catalogue: Catalogue): Table[] {
  const order = new Set<Table>()
  const visit = (table: Table) => {
    if (order.has(table)) return
    for (const { target } of table.foreignKeys) {
      if (target !== table.name) visit(catalogue.tables.get(target)!)
    }
    order.add(table)
  }
  for (const table of catalogue.tables.values()) visit(table)
  return [...order]
}

const stamps = ['created_at', 'updated_at']

/**
 * Writes rows that send the same columns. A column that they leave out takes its default, also where it had a
 * value before; a row that stays as it is keeps its time of change.
 */
async function writeRows(session: Session, table: Table, rows: Row[]): Promise<void> {
  const name = `public.${quote(table.name)}`
  const columns = Object.keys(rows[0]!)
  const list = columns.map(quote).join(', ')
  const others = [...table.columns.keys()]
    .filter((column) => !table.key.includes(column) && (columns.includes(column) || !stamps.includes(column)))
    .map(quote)
  const change =
    others.length === 0
      ? 'nothing'
      : `update set ${others.map((column) => `${column} = excluded.${column}`).join(', ')}
         where (${others.map((column) => `t.${column}`).join(', ')})
           is distinct from (${others.map((column) => `excluded.${column}`).join(', ')})`
  await session.query(
    `insert into ${name} as t (${list}) select ${list} from json_populate_recordset(null::${name}, $1::text::json)
     on conflict (${table.key.map(quote).join(', ')}) do ${change}`,
    [JSON.stringify(rows)],
  )
}

/** The engine says what is wrong but not where, so the rows are tried one by one until it happens again. */
async function findFault(session: Session, table: Table, rows: Row[]): Promise<never> {
  for (const row of rows) {
    try {
      await writeRows(session, table, [row])
    } catch (error) {
      throw new Error(`supabase/seed/${table.name}, ${nameOf(row)}: ${(error as Error).message}`)
    }
  }
  throw new Error(`supabase/seed/${table.name}: two rows have the same key`)
}

async function loadTable(session: Session, table: Table, rows: Row[]): Promise<void> {
  const shapes = new Map<string, Row[]>()
  for (const row of rows) {
    const unknown = Object.keys(row).find((column) => !table.columns.has(column))
    if (unknown) {
      throw new Error(`supabase/seed/${table.name}, ${nameOf(row)}: there is no column "${unknown}"`)
    }
    const shape = Object.keys(row).sort().join()
    shapes.set(shape, [...(shapes.get(shape) ?? []), row])
  }
  for (const group of shapes.values()) {
    await session.script('savepoint before_rows')
    try {
      await writeRows(session, table, group)
    } catch {
      await session.script('rollback to savepoint before_rows')
      await findFault(session, table, group)
    }
  }
}

/** Rows that are no longer in the files disappear; what learners did with them stays. */
async function removeOthers(session: Session, table: Table, rows: Row[]): Promise<void> {
  const name = `public.${quote(table.name)}`
  const same = table.key.map((column) => `kept.${quote(column)} = t.${quote(column)}`).join(' and ')
  await session.query(
    `delete from ${name} t where not exists (
       select 1 from json_populate_recordset(null::${name}, $1::text::json) kept where ${same})`,
    [JSON.stringify(rows.map((row) => Object.fromEntries(table.key.map((column) => [column, row[column]]))))],
  )
}

export async function loadContent(session: Session, catalogue: Catalogue, content: Content): Promise<void> {
  for (const [name, rows] of content.tables) {
    const table = catalogue.tables.get(name)
    if (!table) throw new Error(`supabase/seed/${name}: there is no table of this name`)
    const nameless = rows.findIndex((row) => table.key.some((column) => row[column] === undefined))
    if (nameless >= 0) {
      throw new Error(`supabase/seed/${name}, row ${nameless + 1}: "${table.key.join('", "')}" is missing`)
    }
  }
  checkContent(content)
  const tables = inOrder(catalogue).filter((table) => content.tables.has(table.name))
  for (const table of [...tables].reverse())
    await removeOthers(session, table, content.tables.get(table.name)!)
  for (const table of tables) await loadTable(session, table, content.tables.get(table.name)!)
}
