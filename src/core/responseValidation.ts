import { LoggerService } from '@/core/loggerService'
import type { Schema, SchemaError } from '@/core/schema'

/** A backend row that doesn't have the form the app relies on. */
export class ValidationError extends Error {
  override name = 'ValidationError'
  constructor(
    readonly context: string,
    readonly error: SchemaError,
  ) {
    super(`Validation failed in ${context}: ${error.message}`)
  }
}

/** Nobody is signed in on this device. No failure of an existing session, so nothing signs out for it. */
export class NoLocalSessionError extends Error {
  override name = 'NoLocalSessionError'
  constructor(message = 'User not authenticated') {
    super(message)
  }
}

/** `context` names the call, as in "CourseService.getCourses". */
export function parseResponse<T>(schema: Schema<T>, data: unknown, context: string): T {
  const result = schema.safeParse(data)
  if (result.success) return result.data
  LoggerService.warn('Validation', `Schema mismatch at ${context}`, {
    issues: result.error.issues.map(({ path, message, code }) => ({ path: path.join('.'), message, code })),
  })
  throw new ValidationError(context, result.error)
}

export const parseArrayResponse = <T>(schema: Schema<T>, rows: readonly unknown[], context: string): T[] =>
  rows.map((entry, index) => parseResponse(schema, entry, `${context}[${index}]`))
