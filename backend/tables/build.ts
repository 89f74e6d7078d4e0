import type { Catalogue, Column, ForeignKey, Table } from '../catalogue'
import { tableError } from '../http'
import type { Condition, Order, Path, Selected } from './parse'

/** Builds statements from names of the catalogue and numbered parameters; no text of a request gets in. */

export const quote = (name: string) => `"${name.replaceAll('"', '""')}"`

export class Values {
  readonly list: unknown[] = []

  /** A parameter that the engine reads as text and casts itself, so that a wrong value is its error to name. */
  text(value: string | null, type = 'text'): string {
    this.list.push(value)
    return type === 'text' ? `$${this.list.length}::text` : `$${this.list.length}::text::${type}`
  }

  array(values: readonly (string | null)[], type: string): string {
    const items = values.map((v) => (v === null ? 'NULL' : `"${v.replace(/["\\]/g, '\\$&')}"`))
    return this.text(`{${items.join(',')}}`, `${type}[]`)
  }
}

export function columnOf(table: Table, name: string): Column {
  const column = table.columns.get(name)
  if (!column) throw tableError(400, '42703', `column ${table.name}.${name} does not exist`)
  return column
}

function pathSql(table: Table, alias: string, path: Path, values: Values): { sql: string; type: string } {
  const column = columnOf(table, path.column)
  let sql = `${alias}.${quote(column.name)}`
  for (const { key, asText } of path.steps) {
    const step = /^\d{1,6}$/.test(key) ? values.text(key, 'integer') : values.text(key)
    sql = `(${sql} ${asText ? '->>' : '->'} ${step})`
  }
  const last = path.steps.at(-1)
  return { sql, type: last ? (last.asText ? 'text' : 'jsonb') : column.type }
}

const comparisons: Record<string, string> = {
  eq: '=',
  neq: '<>',
  gt: '>',
  gte: '>=',
  lt: '<',
  lte: '<=',
  cs: '@>',
}
const states: Record<string, string> = {
  null: 'is null',
  not_null: 'is not null',
  true: 'is true',
  false: 'is false',
  unknown: 'is unknown',
}

function conditionSql(table: Table, alias: string, condition: Condition, values: Values): string {
  if (condition.kind === 'group') {
    const parts = condition.parts.map((part) => conditionSql(table, alias, part, values))
    return `${condition.negated ? 'not ' : ''}(${parts.join(` ${condition.joiner} `)})`
  }
  const { sql, type } = pathSql(table, alias, condition.path, values)
  const not = condition.negated ? 'not ' : ''
  const { operator, value } = condition
  if (operator === 'in') return `${not}(${sql} = any (${values.array(condition.list, type)}))`
  if (operator === 'is') {
    const state = states[value.toLowerCase()]
    if (!state) throw tableError(400, 'PGRST100', '"is" takes null, not_null, true, false or unknown')
    return `${not}(${sql} ${state})`
  }
  if (operator === 'like' || operator === 'ilike') {
    return `${not}(${sql}::text ${operator} ${values.text(value.replaceAll('*', '%'))})`
  }
  return `${not}(${sql} ${comparisons[operator]} ${values.text(value, type)})`
}

export const whereSql = (table: Table, alias: string, conditions: Condition[], values: Values) =>
  conditions.length === 0
    ? ''
    : ` where ${conditions.map((condition) => conditionSql(table, alias, condition, values)).join(' and ')}`

export const orderSql = (table: Table, alias: string, order: Order[], values: Values) =>
  order.length === 0
    ? ''
    : ` order by ${order
        .map(
          ({ path, descending, nullsFirst }) =>
            pathSql(table, alias, path, values).sql +
            (descending ? ' desc' : '') +
            (nullsFirst === null ? '' : nullsFirst ? ' nulls first' : ' nulls last'),
        )
        .join(', ')}`

type Relation = { table: Table; key: ForeignKey; isChild: boolean }

/** A child whose foreign key is unique is one row at most, and comes as an object like a parent. */
const isList = ({ table, key, isChild }: Relation) =>
  isChild && !table.uniques.some((unique) => unique.every((column) => key.columns.includes(column)))

/** An embed names the other table, the foreign key or its column; a hint tells several keys apart. */
function relationOf(catalogue: Catalogue, from: Table, name: string, hint: string | null): Relation {
  const names = (key: ForeignKey, word: string) =>
    key.name === word || (key.columns.length === 1 && key.columns[0] === word)
  const parents = from.foreignKeys
    .filter((key) => (key.target === name || names(key, name)) && (hint === null || names(key, hint)))
    .map((key): Relation => ({ table: catalogue.tables.get(key.target)!, key, isChild: false }))
  const other = catalogue.tables.get(name)
  const children = (other?.foreignKeys ?? [])
    .filter((key) => key.target === from.name && (hint === null || names(key, hint)))
    .map((key): Relation => ({ table: other!, key, isChild: true }))
  const found = [...parents, ...children]
  if (found.length === 0) {
    throw tableError(
      400,
      'PGRST200',
      `Could not find a relationship between '${from.name}' and '${name}' in the schema cache`,
    )
  }
  if (found.length > 1) {
    throw tableError(
      300,
      'PGRST201',
      `Could not embed because more than one relationship was found for '${from.name}' and '${name}'`,
    )
  }
  return found[0]!
}

export function selectSql(
  catalogue: Catalogue,
  table: Table,
  alias: string,
  items: Selected[],
  values: Values,
  /** By the name of an embed, after those it stands in: "scenes.scene_phases". Each is taken out when used. */
  orders = new Map<string, Order[]>(),
  within = '',
  outer: Table[] = [],
): string {
  const columns = items.length === 0 ? [{ kind: 'all' } as const] : items
  return columns
    .map((item) => {
      if (item.kind === 'all') return `${alias}.*`
      if (item.kind === 'column') {
        const name = item.alias ?? item.path.steps.at(-1)?.key ?? item.path.column
        return `${pathSql(table, alias, item.path, values).sql} as ${quote(name)}`
      }
      const relation = relationOf(catalogue, table, item.name, item.hint)
      // Every turn through the same table would multiply the rows.
      if (outer.includes(relation.table)) {
        throw tableError(400, 'PGRST100', `'${relation.table.name}' is embedded inside itself`)
      }
      const inner = `${alias}_`
      const place = within + (item.alias ?? item.name)
      const innerSelect = selectSql(
        catalogue,
        relation.table,
        inner,
        item.items,
        values,
        orders,
        `${place}.`,
        [...outer, table],
      )
      const { key, isChild } = relation
      const join = key.columns
        .map((column, i) =>
          isChild
            ? `${inner}.${quote(column)} = ${alias}.${quote(key.targetColumns[i]!)}`
            : `${inner}.${quote(key.targetColumns[i]!)} = ${alias}.${quote(column)}`,
        )
        .join(' and ')
      const order = orderSql(relation.table, inner, orders.get(place) ?? [], values)
      orders.delete(place)
      const rows = `select ${innerSelect} from public.${quote(relation.table.name)} ${inner} where ${join}${order}`
      const sql = isList(relation)
        ? `(select coalesce(json_agg(row_to_json(r)), '[]') from (${rows}) r)`
        : `(select row_to_json(r) from (${rows}) r)`
      return `${sql} as ${quote(item.alias ?? item.name)}`
    })
    .join(', ')
}
