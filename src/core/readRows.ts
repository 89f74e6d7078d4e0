import { listFilterValues } from '@/core/quoteFilterValue'
import { parseArrayResponse, parseResponse } from '@/core/responseValidation'
import type { Schema } from '@/core/schema'
import { waitAtMost } from '@/core/wait'
import { withTimeLimit } from '@/core/withTimeLimit'
import { network } from '@/platform/network'

/**
 * The one way to read from the backend. Each function throws what went wrong, ends within a limit and checks the
 * rows. `context` names the call, as in "CourseService.getCourses".
 */

type Answer = PromiseLike<{ data: unknown; error: unknown }>
type PagedQuery = { range(from: number, to: number): Answer }
type FilteredQuery = { filter(column: string, operator: string, value: unknown): PagedQuery }

/** Also bounds what comes before and after the request: the renewal of a token, further tries. */
const READ_LIMIT_MS = 20_000
/** Without a connection the client would spend half a minute on a token that has ended. */
const OFFLINE_LIMIT_MS = 2_000
/** The backend cuts every answer here, without saying so. */
const PAGE_ROWS = 1000
/** The backend takes addresses of 8 kB; half is left for columns and other filters. */
const IDS_LENGTH = 4000

/** For what a screen can do without: neither a slow answer nor a failure keeps it shut for longer. */
const SPARE_LIMIT_MS = 2_500
export const spare = <T>(read: PromiseLike<T>, otherwise: T): Promise<T> =>
  waitAtMost(read, SPARE_LIMIT_MS, otherwise).catch(() => otherwise)

/** The limit alone, for the rare caller that needs the answer's status. */
export const inTime = <T>(query: PromiseLike<T>): Promise<T> =>
  withTimeLimit(query, network.isOnline() ? READ_LIMIT_MS : OFFLINE_LIMIT_MS)

async function dataOf(query: Answer): Promise<unknown> {
  const { data, error } = await inTime(query)
  if (error) throw error
  return data
}

/** A list that is short by its nature: one that may pass 1,000 rows takes `readAllRows`. */
export async function readRows<T>(schema: Schema<T>, query: Answer, context: string): Promise<T[]> {
  const data = (await dataOf(query)) ?? []
  return parseArrayResponse(schema, Array.isArray(data) ? data : [data], context)
}

/** The first row, or what a procedure answers; null when there is none. Needs no `.single()`. */
export async function readRow<T>(schema: Schema<T>, query: Answer, context: string): Promise<T | null> {
  const data = await dataOf(query)
  const first = Array.isArray(data) ? data[0] : data
  return first === null || first === undefined ? null : parseResponse(schema, first, context)
}

/** A list of any length, page by page. The query's order must end with a unique column, or pages overlap. */
export async function readAllRows<T>(
  schema: Schema<T>,
  query: () => PagedQuery,
  context: string,
): Promise<T[]> {
  const rows: T[] = []
  while (true) {
    const page = await readRows(schema, query().range(rows.length, rows.length + PAGE_ROWS - 1), context)
    rows.push(...page)
    if (page.length < PAGE_ROWS) return rows
  }
}

function inPieces(ids: Iterable<string>): string[][] {
  const pieces: string[][] = []
  let length = Number.POSITIVE_INFINITY
  for (const id of new Set(ids)) {
    const own = new URLSearchParams({ '': listFilterValues([id]) }).toString().length
    if (length + own > IDS_LENGTH) {
      pieces.push([])
      length = 0
    }
    pieces.at(-1)!.push(id)
    length += own
  }
  return pieces
}

/**
 * All rows whose `column` holds one of the ids, however many there are; no ids, no request. The query's order holds
 * among the rows of one id. Sort afterwards what needs an order across ids.
 */
export async function readRowsByIds<T>(
  schema: Schema<T>,
  query: () => FilteredQuery,
  column: keyof T & string,
  ids: Iterable<string>,
  context: string,
): Promise<T[]> {
  const reads = inPieces(ids).map((piece) =>
    readAllRows(schema, () => query().filter(column, 'in', listFilterValues(piece)), context),
  )
  return (await Promise.all(reads)).flat()
}
