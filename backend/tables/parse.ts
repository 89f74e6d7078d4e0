import { tableError } from '../http'

/** The request dialect of tables, read into plain records. Nothing here knows the schema. */

export type Path = { column: string; steps: { key: string; asText: boolean }[] }
export type Condition =
  | { kind: 'compare'; path: Path; operator: string; negated: boolean; value: string; list: string[] }
  | { kind: 'group'; joiner: 'and' | 'or'; negated: boolean; parts: Condition[] }
export type Selected =
  | { kind: 'all' }
  | { kind: 'column'; path: Path; alias: string | null }
  | { kind: 'embed'; name: string; alias: string | null; hint: string | null; items: Selected[] }
export type Order = { path: Path; descending: boolean; nullsFirst: boolean | null }

const operators = new Set(['eq', 'neq', 'gt', 'gte', 'lt', 'lte', 'like', 'ilike', 'is', 'in', 'cs'])

const refuse = (message: string) => tableError(400, 'PGRST100', message)

const deepestBrackets = 20

/** Splits at a separator that stands outside brackets and quotes. */
function split(text: string, separator: string): string[] {
  const parts: string[] = []
  let depth = 0
  let quoted = false
  let start = 0
  for (let i = 0; i < text.length; i++) {
    const sign = text[i]
    if (quoted) {
      if (sign === '\\') i++
      else if (sign === '"') quoted = false
    } else if (sign === '"') quoted = true
    else if (sign === '(') {
      if (++depth > deepestBrackets) throw refuse('There are too many brackets inside each other')
    } else if (sign === ')') {
      if (--depth < 0) throw refuse('There is a closing bracket too many')
    } else if (sign === separator && depth === 0) {
      parts.push(text.slice(start, i))
      start = i + 1
    }
  }
  if (depth !== 0 || quoted) throw refuse('A bracket or a quotation mark is not closed')
  parts.push(text.slice(start))
  return parts
}

const unquote = (text: string) =>
  text.length >= 2 && text.startsWith('"') && text.endsWith('"')
    ? text.slice(1, -1).replace(/\\(.)/gs, '$1')
    : text

function readPath(text: string): Path {
  const [column = '', ...rest] = text.split(/(->>?)/)
  const steps: Path['steps'] = []
  for (let i = 0; i < rest.length; i += 2) steps.push({ key: rest[i + 1] ?? '', asText: rest[i] === '->>' })
  if (column === '' || steps.some((step) => step.key === '')) throw refuse(`"${text}" names no column`)
  return { column: unquote(column), steps }
}

/** Every embed multiplies the rows. */
const deepestEmbed = 4
const mostEmbeds = 8

export function readSelect(text: string, depth = 0): Selected[] {
  if (depth > deepestEmbed || text.split('(').length - 1 > mostEmbeds)
    throw refuse('There are too many tables inside each other')
  if (text.trim() === '') return []
  return split(text, ',').map((part): Selected => {
    const item = part.trim()
    if (item === '*') return { kind: 'all' }
    const open = item.indexOf('(')
    const head = open < 0 ? item : item.slice(0, open)
    const named = /^([^:]+):(?!:)(.+)$/s.exec(head)
    const alias = named ? named[1]! : null
    const target = named ? named[2]! : head
    if (open < 0) return { kind: 'column', path: readPath(target), alias }
    if (!item.endsWith(')')) throw refuse(`"${item}" cannot be read`)
    const [name = '', ...hints] = target.split('!')
    if (hints.length > 1 || hints[0] === 'inner')
      throw refuse(`"${target}" is a kind of embedding not known here`)
    return {
      kind: 'embed',
      name,
      alias,
      hint: hints[0] ?? null,
      items: readSelect(item.slice(open + 1, -1), depth + 1),
    }
  })
}

function readComparison(path: Path, text: string): Condition {
  let rest = text
  let negated = false
  if (rest.startsWith('not.')) {
    negated = true
    rest = rest.slice(4)
  }
  const point = rest.indexOf('.')
  const operator = point < 0 ? rest : rest.slice(0, point)
  if (point < 0 || !operators.has(operator))
    throw refuse(`"${text.slice(0, 40)}" begins with no known operator`)
  const value = rest.slice(point + 1)
  if (operator !== 'in') return { kind: 'compare', path, operator, negated, value, list: [] }
  if (!value.startsWith('(') || !value.endsWith(')')) throw refuse('"in" needs a list in brackets')
  const inner = value.slice(1, -1)
  const list = inner === '' ? [] : split(inner, ',').map(unquote)
  return { kind: 'compare', path, operator, negated, value: '', list }
}

export function readGroup(joiner: 'and' | 'or', negated: boolean, text: string): Condition {
  if (!text.startsWith('(') || !text.endsWith(')')) throw refuse(`"${joiner}" needs conditions in brackets`)
  const parts = split(text.slice(1, -1), ',').map((raw): Condition => {
    const part = raw.trim()
    const group = /^(not\.)?(and|or)(\(.*\))$/s.exec(part)
    if (group) return readGroup(group[2] as 'and' | 'or', Boolean(group[1]), group[3]!)
    const point = part.indexOf('.')
    if (point <= 0) throw refuse(`"${part.slice(0, 40)}" is no condition`)
    const condition = readComparison(readPath(part.slice(0, point)), part.slice(point + 1))
    return condition.kind === 'compare' && condition.operator !== 'in'
      ? { ...condition, value: unquote(condition.value) }
      : condition
  })
  return { kind: 'group', joiner, negated, parts }
}

const reserved = new Set(['select', 'order', 'limit', 'offset', 'on_conflict', 'columns'])

export function readFilters(query: URLSearchParams): Condition[] {
  const conditions: Condition[] = []
  for (const [name, value] of query) {
    if (reserved.has(name) || name.endsWith('.order')) continue
    const group = /^(not\.)?(and|or)$/.exec(name)
    conditions.push(
      group
        ? readGroup(group[2] as 'and' | 'or', Boolean(group[1]), value)
        : readComparison(readPath(name), value),
    )
  }
  return conditions
}

export function readOrder(text: string | null): Order[] {
  if (!text) return []
  return split(text, ',').map((part) => {
    const [name = '', ...words] = part.trim().split('.')
    if (words.some((word) => !['asc', 'desc', 'nullsfirst', 'nullslast'].includes(word))) {
      throw refuse(`"${part}" is no order`)
    }
    return {
      path: readPath(name),
      descending: words.includes('desc'),
      nullsFirst: words.includes('nullsfirst') ? true : words.includes('nullslast') ? false : null,
    }
  })
}

export const readEmbedOrders = (query: URLSearchParams): Map<string, Order[]> =>
  new Map(
    [...query]
      .filter(([name]) => name.endsWith('.order'))
      .map(([name, text]) => [name.slice(0, -'.order'.length), readOrder(text)]),
  )

/** What would be passed over in silence is refused: the caller counts on it. */
export function refuseOthers(query: URLSearchParams, isUsed: (name: string, value: string) => boolean): void {
  const unused = [...query].find(([name, value]) => !isUsed(name, value))
  if (unused) throw refuse(`"${unused[0].slice(0, 40)}" has no effect on this request`)
}

export function readCount(query: URLSearchParams, name: 'limit' | 'offset'): number | null {
  const text = query.get(name)
  if (text === null) return null
  if (!/^\d{1,9}$/.test(text)) throw refuse(`"${name}" needs a whole number`)
  return Number(text)
}
