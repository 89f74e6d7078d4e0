const MESSAGES = [
  'identity already exists',
  'identity is already linked',
  'already been registered',
  'already registered',
  'already exists',
  'already linked',
]

const lower = (value: unknown) => (typeof value === 'string' ? value.toLowerCase() : '')

/** Whether linking failed because the identity has an account of its own. */
export function isIdentityAlreadyExistsError(error: unknown): boolean {
  if (typeof error !== 'object' || error === null) return false
  const { code, message } = error as { code?: unknown; message?: unknown }
  return (
    lower(code).includes('identity') ||
    lower(code).includes('already_exists') ||
    MESSAGES.some((text) => lower(message).includes(text))
  )
}
