/** Repeats a pattern of milliseconds, pause first, then buzz, and so on. Returns the way to stop. */
export type StartVibration = (pattern: readonly number[]) => () => void
