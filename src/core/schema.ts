import { isRecord } from './isRecord'

/**
 * Checks of data from outside, in the few forms that backend rows need. The first screen needs them, and a full
 * schema library would be a fifth of its script. Schemas of such a library fit `parseResponse` as well.
 */
type SchemaIssue = { path: readonly PropertyKey[]; message: string; code?: string }
export type SchemaError = { message: string; issues: readonly SchemaIssue[] }
type SchemaResult<T> = { success: true; data: T } | { success: false; error: SchemaError }
export type Schema<T> = { safeParse(value: unknown): SchemaResult<T> }

type Check = (value: unknown, path: PropertyKey[], issues: SchemaIssue[]) => void
type RowSchema<T> = Schema<T> & { check: Check }

// biome-ignore lint/suspicious/noExplicitAny: any schema may stand in a shape
type AnySchema = RowSchema<any>
export type Infer<S> = S extends Schema<infer T> ? T : never

type Flat<T> = { [K in keyof T]: T[K] } & {}
type RowOf<S extends Record<string, AnySchema>> = Flat<
  { [K in keyof S as undefined extends Infer<S[K]> ? never : K]: Infer<S[K]> } & {
    [K in keyof S as undefined extends Infer<S[K]> ? K : never]?: Infer<S[K]>
  }
>

function schema<T>(check: Check): RowSchema<T> {
  return {
    check,
    safeParse(value) {
      const issues: SchemaIssue[] = []
      check(value, [], issues)
      if (issues.length === 0) return { success: true, data: value as T }
      const message = issues.map((issue) => `${issue.path.join('.') || 'value'}: ${issue.message}`).join('; ')
      return { success: false, error: { message, issues } }
    },
  }
}

const nameOf = (value: unknown) =>
  value === null ? 'null' : Array.isArray(value) ? 'a list' : value === undefined ? 'nothing' : typeof value

/** The message names the type that came, never the value: rows are personal. */
const expect = <T>(expected: string, isRight: (value: unknown) => boolean) =>
  schema<T>((value, path, issues) => {
    if (isRight(value)) return
    issues.push({ path, code: 'invalid_type', message: `expected ${expected}, got ${nameOf(value)}` })
  })

export const text = expect<string>('text', (value) => typeof value === 'string')
export const number = expect<number>('a number', (value) => Number.isFinite(value))
export const boolean = expect<boolean>('a boolean', (value) => typeof value === 'boolean')
export const anything = expect<unknown>('anything', () => true)

export const oneOf = <const V extends readonly string[]>(values: V) =>
  schema<V[number]>((value, path, issues) => {
    if (values.includes(value as string)) return
    issues.push({ path, code: 'invalid_value', message: `expected one of ${values.join(', ')}` })
  })

/** Must be there, may be null. */
export const nullable = <T>(inner: RowSchema<T>) =>
  schema<T | null>((value, path, issues) => value === null || inner.check(value, path, issues))

/** May be missing, must not be null. */
export const absent = <T>(inner: RowSchema<T>) =>
  schema<T | undefined>((value, path, issues) => value === undefined || inner.check(value, path, issues))

/** May be null or missing. */
export const optional = <T>(inner: RowSchema<T>) => absent(nullable(inner))

export const list = <T>(inner: RowSchema<T>) =>
  schema<T[]>((value, path, issues) => {
    if (!Array.isArray(value)) {
      issues.push({ path, code: 'invalid_type', message: `expected a list, got ${nameOf(value)}` })
      return
    }
    value.forEach((element, index) => {
      inner.check(element, [...path, index], issues)
    })
  })

/** An object with any keys and values of one kind. */
export const mapOf = <T>(inner: RowSchema<T>) =>
  schema<Record<string, T>>((value, path, issues) => {
    if (!isRecord(value)) {
      issues.push({ path, code: 'invalid_type', message: `expected an object, got ${nameOf(value)}` })
      return
    }
    for (const [key, entry] of Object.entries(value)) inner.check(entry, [...path, key], issues)
  })

/** Fields that are not listed pass through. */
export const row = <const S extends Record<string, AnySchema>>(fields: S) =>
  schema<RowOf<S>>((value, path, issues) => {
    if (!isRecord(value)) {
      issues.push({ path, code: 'invalid_type', message: `expected an object, got ${nameOf(value)}` })
      return
    }
    for (const [key, field] of Object.entries(fields)) field.check(value[key], [...path, key], issues)
  })

export const either = <A, B>(first: RowSchema<A>, second: RowSchema<B>) =>
  schema<A | B>((value, path, issues) => {
    const attempts = [first, second].map((inner) => {
      const found: SchemaIssue[] = []
      inner.check(value, path, found)
      return found
    })
    if (attempts.every((found) => found.length > 0)) issues.push(...(attempts[0] ?? []))
  })
