/** A line that has been silent for so long is dead. How long a file takes on a poor one doesn't count. */
const SILENCE_LIMIT_MS = 10_000

/** Loads a file that tells of its bytes with `heard`, until `given` or the silence gives it up. */
export async function whileBytesCome<T>(
  given: AbortSignal | undefined,
  load: (signal: AbortSignal, heard: () => void) => Promise<T>,
): Promise<T> {
  const request = new AbortController()
  const giveUp = () => request.abort()
  let timer = setTimeout(giveUp, SILENCE_LIMIT_MS)
  const heard = () => {
    clearTimeout(timer)
    timer = setTimeout(giveUp, SILENCE_LIMIT_MS)
  }
  if (given?.aborted) giveUp()
  given?.addEventListener('abort', giveUp)
  try {
    return await load(request.signal, heard)
  } finally {
    clearTimeout(timer)
    given?.removeEventListener('abort', giveUp)
  }
}
