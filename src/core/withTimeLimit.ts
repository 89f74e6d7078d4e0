export class TimeLimitError extends Error {
  name = 'TimeLimitError'
}

/** The promise's own result, or a `TimeLimitError` when it takes too long. */
export function withTimeLimit<T>(promise: PromiseLike<T>, ms: number): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(new TimeLimitError('This takes too long. Please check your connection and try again.')),
      ms,
    )
    promise.then(resolve, reject).then(() => clearTimeout(timer))
  })
}
