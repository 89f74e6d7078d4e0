import type { Session } from './database'

/** What the database holds, read from itself: every name in a request is looked up here. */

export type Column = { name: string; type: string; isNullable?: boolean }
export type ForeignKey = { name: string; columns: string[]; target: string; targetColumns: string[] }
export type Table = {
  name: string
  columns: Map<string, Column>
  key: string[]
  /** The columns of its key and of each unique constraint. */
  uniques: string[][]
  foreignKeys: ForeignKey[]
}
export type Procedure = {
  name: string
  arguments: { name: string; type: string; optional: boolean }[]
  returnsSet: boolean
  returns: 'nothing' | 'row' | 'value'
}
export type Catalogue = { tables: Map<string, Table>; procedures: Map<string, Procedure> }

export async function readCatalogue(session: Session): Promise<Catalogue> {
  const columns = await session.query<{ table_name: string; name: string; type: string; nullable: boolean }>(`
    select c.relname as table_name, a.attname as name, format_type(a.atttypid, a.atttypmod) as type,
      not a.attnotnull as nullable
    from pg_class c join pg_attribute a on a.attrelid = c.oid
    where c.relnamespace = 'public'::regnamespace and c.relkind = 'r' and a.attnum > 0 and not a.attisdropped
    order by c.relname, a.attnum`)
  const keys = await session.query<{
    name: string
    table_name: string
    type: string
    columns: string[]
    target: string | null
    target_columns: string[] | null
  }>(`
    select k.conname as name, c.relname as table_name, k.contype::text as type,
      array(select a.attname::text from unnest(k.conkey) with ordinality as u (n, i)
        join pg_attribute a on a.attrelid = k.conrelid and a.attnum = u.n order by u.i) as columns,
      t.relname as target,
      array(select a.attname::text from unnest(k.confkey) with ordinality as u (n, i)
        join pg_attribute a on a.attrelid = k.confrelid and a.attnum = u.n order by u.i) as target_columns
    from pg_constraint k join pg_class c on c.oid = k.conrelid
    left join pg_class t on t.oid = k.confrelid and t.relnamespace = 'public'::regnamespace
    where c.relnamespace = 'public'::regnamespace and k.contype in ('p', 'u', 'f')`)
  const procedures = await session.query<{
    name: string
    names: string[] | null
    modes: string[] | null
    types: string[]
    optional: number
    returns_set: boolean
    returns: Procedure['returns']
  }>(`
    select p.proname as name, p.proargnames as names, p.proargmodes::text[] as modes,
      array(select format_type(t, null) from unnest(p.proargtypes::oid[]) with ordinality as a (t, i) order by i)
        as types,
      p.pronargdefaults as optional, p.proretset as returns_set,
      case when p.prorettype = 'void'::regtype then 'nothing'
        when t.typtype = 'c' or p.prorettype = 'record'::regtype or 't' = any (p.proargmodes::text[]) then 'row'
        else 'value' end as returns
    from pg_proc p join pg_type t on t.oid = p.prorettype
    where p.pronamespace = 'public'::regnamespace and p.prokind = 'f' and p.prorettype <> 'trigger'::regtype`)

  const tables = new Map<string, Table>()
  for (const { table_name, name, type, nullable } of columns) {
    const table = tables.get(table_name) ?? {
      name: table_name,
      columns: new Map(),
      key: [],
      uniques: [],
      foreignKeys: [],
    }
    table.columns.set(name, { name, type, isNullable: nullable })
    tables.set(table_name, table)
  }
  for (const key of keys) {
    const table = tables.get(key.table_name)
    if (!table) continue
    if (key.type !== 'f') table.uniques.push(key.columns)
    if (key.type === 'p') table.key = key.columns
    else if (key.target) {
      table.foreignKeys.push({
        name: key.name,
        columns: key.columns,
        target: key.target,
        targetColumns: key.target_columns ?? [],
      })
    }
  }
  return {
    tables,
    procedures: new Map(
      procedures.map((p) => [
        p.name,
        {
          name: p.name,
          returnsSet: p.returns_set,
          returns: p.returns,
          arguments: p.types.map((type, index) => ({
            name: p.names?.[index] ?? '',
            type,
            optional: index >= p.types.length - p.optional,
          })),
        },
      ]),
    ),
  }
}
