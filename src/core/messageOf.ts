/** What was thrown, in words. The backend's errors are plain records with a message. */
export function messageOf(error: unknown, fallback = String(error)): string {
  const message = (error as { message?: unknown } | null | undefined)?.message
  return typeof message === 'string' && message !== '' ? message : fallback
}
