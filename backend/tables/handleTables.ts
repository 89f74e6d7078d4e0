import type { IncomingMessage } from 'node:http'
import type { Procedure, Table } from '../catalogue'
import type { Caller, Database, Session } from '../database'
import { type Call, HttpError, isRecord, readJson, send, tableError } from '../http'
import { columnOf, orderSql, quote, selectSql, Values, whereSql } from './build'
import { readCount, readEmbedOrders, readFilters, readOrder, readSelect, refuseOthers } from './parse'

type Answer = { body: string; count: number }

/** As in a hosted project, a longer answer is cut without a word. */
const mostRows = 1000

const wantsObject = (request: IncomingMessage) =>
  (request.headers.accept ?? '').includes('application/vnd.pgrst.object+json')

const preferences = (request: IncomingMessage) =>
  new Set(
    String(request.headers.prefer ?? '')
      .split(',')
      .map((part) => part.trim()),
  )

/** The list as it came from the engine, or its only row. */
function shape(request: IncomingMessage, answer: Answer): string {
  if (!wantsObject(request)) return answer.body
  if (answer.count !== 1) {
    throw tableError(
      406,
      'PGRST116',
      'JSON object requested, multiple (or no) rows returned',
      `The result contains ${answer.count} rows`,
    )
  }
  return answer.body.slice(1, -1)
}

async function collect(session: Session, sql: string, values: Values, before = ''): Promise<Answer> {
  const rows = await session.query<Answer>(
    `${before}select coalesce(json_agg(row_to_json(r)), '[]')::text as body, count(*)::integer as count from (${sql}) r`,
    values.list,
  )
  return rows[0]!
}

const contentRange = (first: number, shown: number, total: number | '*') =>
  `${shown === 0 ? '*' : `${first}-${first + shown - 1}`}/${total}`

async function read(
  database: Database,
  caller: Caller,
  table: Table,
  { request, response, query }: Call,
): Promise<void> {
  const values = new Values()
  const unused = readEmbedOrders(query)
  const columns = selectSql(
    database.catalogue,
    table,
    't',
    readSelect(query.get('select') ?? '*'),
    values,
    unused,
  )
  refuseOthers(query, (name) => !unused.has(name.slice(0, -'.order'.length)))
  const filters = readFilters(query)
  const from = ` from public.${quote(table.name)} t`
  const where = whereSql(table, 't', filters, values)
  const order = orderSql(table, 't', readOrder(query.get('order')), values)
  const limit = Math.min(readCount(query, 'limit') ?? mostRows, mostRows)
  const offset = readCount(query, 'offset') ?? 0
  const page = ` limit ${limit} offset ${offset}`
  const counted = preferences(request).has('count=exact')

  const { answer, total } = await database.as(caller, async (session) => {
    let sum: number | '*' = '*'
    if (counted) {
      const own = new Values()
      const rows = await session.query<{ count: number }>(
        `select count(*)::integer as count${from}${whereSql(table, 't', filters, own)}`,
        own.list,
      )
      sum = rows[0]!.count
    }
    if (request.method === 'HEAD' && sum !== '*') {
      const shown = Math.max(0, Math.min(sum - offset, limit))
      return { answer: { body: '', count: shown }, total: sum }
    }
    return {
      answer: await collect(session, `select ${columns}${from}${where}${order}${page}`, values),
      total: sum,
    }
  })
  const headers = { 'Content-Range': contentRange(offset, answer.count, total) }
  if (request.method === 'HEAD') return send(response, 200, undefined, headers)
  send(response, total !== '*' && answer.count < total ? 206 : 200, shape(request, answer), headers)
}

/** The columns that a write sends; a list may leave some out of some rows, which then are null. */
function sentColumns(table: Table, rows: Record<string, unknown>[], query: URLSearchParams): string[] {
  const named = query.get('columns')
  const names = named
    ? named.split(',').map((name) => name.trim().replace(/^"(.*)"$/, '$1'))
    : [...new Set(rows.flatMap((row) => Object.keys(row)))]
  for (const name of names) {
    if (!table.columns.has(name)) {
      throw tableError(
        400,
        'PGRST204',
        `Could not find the '${name}' column of '${table.name}' in the schema cache`,
      )
    }
  }
  return names
}

function insertSql(
  table: Table,
  rows: Record<string, unknown>[],
  query: URLSearchParams,
  prefer: Set<string>,
  values: Values,
): string {
  const name = `public.${quote(table.name)}`
  const columns = sentColumns(table, rows, query)
  const list = columns.map(quote).join(', ')
  const source =
    columns.length === 0
      ? ' default values'
      : ` (${list}) select ${list} from json_populate_recordset(null::${name}, ${values.text(JSON.stringify(rows), 'json')})`
  const merge = prefer.has('resolution=merge-duplicates')
  if (!merge && !prefer.has('resolution=ignore-duplicates')) return `insert into ${name}${source}`
  const target = (query.get('on_conflict')?.split(',') ?? table.key).map((column) =>
    quote(columnOf(table, column.trim()).name),
  )
  const change =
    merge && columns.length > 0
      ? `update set ${columns.map((column) => `${quote(column)} = excluded.${quote(column)}`).join(', ')}`
      : 'nothing'
  return `insert into ${name}${source} on conflict (${target.join(', ')}) do ${change}`
}

function updateSql(
  table: Table,
  row: Record<string, unknown>,
  query: URLSearchParams,
  values: Values,
): string {
  const name = `public.${quote(table.name)}`
  const columns = sentColumns(table, [row], query)
  const source = `json_populate_record(null::${name}, ${values.text(JSON.stringify(row), 'json')}) as sent`
  return `update ${name} as t set ${columns.map((column) => `${quote(column)} = sent.${quote(column)}`).join(', ')} from ${source}${whereSql(table, 't', readFilters(query), values)}`
}

async function write(
  database: Database,
  caller: Caller,
  table: Table,
  { request, response, query }: Call,
): Promise<void> {
  const prefer = preferences(request)
  const method = request.method!
  const body = method === 'DELETE' ? undefined : await readJson(request)
  const rows = Array.isArray(body) ? body : [body]
  if (method !== 'DELETE' && !rows.every(isRecord)) {
    throw tableError(400, 'PGRST102', 'The request body must hold an object or a list of objects')
  }
  if (method === 'PATCH' && Array.isArray(body)) {
    throw tableError(400, 'PGRST102', 'An update takes one object')
  }
  if (method === 'POST') refuseOthers(query, (name) => ['select', 'columns', 'on_conflict'].includes(name))
  else {
    refuseOthers(query, (name) => !/(^|\.)(order|limit|offset)$/.test(name))
    if (readFilters(query).length === 0) {
      throw tableError(400, '21000', `${method === 'PATCH' ? 'UPDATE' : method} requires a WHERE clause`)
    }
  }
  const represented = prefer.has('return=representation')
  const done = method === 'POST' ? 201 : represented ? 200 : 204
  const nothingToDo = rows.length === 0 || (method === 'PATCH' && Object.keys(rows[0] as object).length === 0)
  if (nothingToDo) return send(response, done, represented ? '[]' : undefined)

  const values = new Values()
  const statement =
    method === 'POST'
      ? insertSql(table, rows as Record<string, unknown>[], query, prefer, values)
      : method === 'PATCH'
        ? updateSql(table, rows[0] as Record<string, unknown>, query, values)
        : `delete from public.${quote(table.name)} as t${whereSql(table, 't', readFilters(query), values)}`

  const answer = await database.as(caller, async (session) => {
    if (!represented && !wantsObject(request)) {
      await session.query(statement, values.list)
      return null
    }
    const columns = selectSql(database.catalogue, table, 't', readSelect(query.get('select') ?? '*'), values)
    const returning = method === 'PATCH' ? 't.*' : '*'
    const written = await collect(
      session,
      `select ${columns} from written t`,
      values,
      `with written as (${statement} returning ${returning}) `,
    )
    // Refused inside the transaction: an answer of the wrong size changes nothing.
    return shape(request, written)
  })
  send(response, done, represented && answer !== null ? answer : undefined)
}

function argumentSql(type: string, value: unknown, values: Values): string {
  if (type === 'json' || type === 'jsonb') return values.text(JSON.stringify(value), type)
  if (value === null) return `null::${type}`
  if (type.endsWith('[]')) {
    if (!Array.isArray(value)) throw tableError(400, '22P02', `expected a list for type ${type}`)
    const items = value.map((item) =>
      item === null ? null : typeof item === 'object' ? JSON.stringify(item) : String(item),
    )
    return values.array(items, type.slice(0, -2))
  }
  return values.text(typeof value === 'object' ? JSON.stringify(value) : String(value), type)
}

function callSql(procedure: Procedure, sent: Record<string, unknown>, values: Values): string {
  const list = Object.entries(sent).map(([name, value]) => {
    const { type } = procedure.arguments.find((argument) => argument.name === name)!
    return `${quote(name)} => ${argumentSql(type, value, values)}`
  })
  return `public.${quote(procedure.name)}(${list.join(', ')})`
}

async function callProcedure(
  database: Database,
  caller: Caller,
  name: string,
  { request, response, query }: Call,
): Promise<void> {
  if (request.method !== 'POST') throw tableError(405, 'PGRST101', 'Procedures are called with POST')
  const sent = (await readJson(request)) ?? {}
  if (!isRecord(sent))
    throw tableError(400, 'PGRST102', 'The request body must hold the arguments as an object')
  refuseOthers(query, (name, value) => name === 'select' && value === '*')
  const procedure = database.catalogue.procedures.get(name)
  const names = Object.keys(sent)
  const fits =
    procedure !== undefined &&
    names.every((key) => procedure.arguments.some((argument) => argument.name === key)) &&
    procedure.arguments.every((argument) => argument.optional || names.includes(argument.name))
  if (!fits) {
    const list = names.length === 0 ? 'without parameters' : `(${names.sort().join(', ')})`
    throw tableError(
      404,
      'PGRST202',
      `Could not find the function public.${name}${names.length === 0 ? ' ' : ''}${list} in the schema cache`,
    )
  }
  const values = new Values()
  const run = callSql(procedure, sent, values)
  const body = await database.as(caller, async (session) => {
    const { 'x-step-id': id, 'x-step-age-ms': age } = request.headers
    const headers = { 'x-step-id': id, 'x-step-age-ms': age }
    await session.query(`select set_config('request.headers', $1, true)`, [JSON.stringify(headers)])
    if (procedure.returns === 'nothing') {
      await session.query(`select ${run}`, values.list)
      return undefined
    }
    if (procedure.returns === 'row') {
      const answer = await collect(session, `select * from ${run} limit ${mostRows}`, values)
      return procedure.returnsSet ? shape(request, answer) : answer.body.slice(1, -1)
    }
    const rows = await session.query<{ body: string }>(
      procedure.returnsSet
        ? `select coalesce(json_agg(v), '[]')::text as body from ${run} v`
        : `select coalesce(to_json(${run}), 'null')::text as body`,
      values.list,
    )
    return rows[0]!.body
  })
  send(response, body === undefined ? 204 : 200, body)
}

const refusals: [pattern: RegExp, status: (caller: Caller) => number][] = [
  [/^(23503|23505)$/, () => 409],
  [/^42501$/, (caller) => (caller.role === 'anon' ? 401 : 403)],
  [/^(42P01|42883)$/, () => 404],
  [/^(54...|57014)$/, () => 500],
  [/^(53|55|57|58|XX|08)/, () => 503],
]

/** Errors of the engine go to the caller as they are; anything else is a fault of this program. */
function engineError(error: unknown, caller: Caller): unknown {
  if (error instanceof HttpError || !(error instanceof Error) || !('code' in error)) return error
  const { code, message, detail, hint } = error as Error & { code: unknown; detail?: string; hint?: string }
  if (typeof code !== 'string' || !/^[0-9A-Z]{5}$/.test(code)) return error
  const status = refusals.find(([pattern]) => pattern.test(code))?.[1](caller) ?? 400
  return new HttpError(status, { code, message, details: detail ?? null, hint: hint ?? null })
}

export async function handleTables(database: Database, caller: Caller, call: Call): Promise<void> {
  const { request, address, query } = call
  try {
    // The engine's own protocol ends a text there.
    if (query.toString().includes('%00')) throw tableError(400, '22021', 'A null byte is no text')
    if (address.startsWith('rpc/')) return await callProcedure(database, caller, address.slice(4), call)
    const table = database.catalogue.tables.get(address)
    if (!table) {
      throw tableError(404, 'PGRST205', `Could not find the table 'public.${address}' in the schema cache`)
    }
    if (request.method === 'GET' || request.method === 'HEAD') {
      return await read(database, caller, table, call)
    }
    if (request.method === 'POST' || request.method === 'PATCH' || request.method === 'DELETE') {
      return await write(database, caller, table, call)
    }
    throw tableError(405, 'PGRST117', `Unsupported HTTP method: ${request.method}`)
  } catch (error) {
    throw engineError(error, caller)
  }
}
