export const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

/** The promise's own result, or `otherwise` when it takes too long. For a failure instead, see `withTimeLimit`. */
export function waitAtMost<T, Otherwise = undefined>(
  promise: T | PromiseLike<T>,
  ms: number,
  otherwise?: Otherwise,
): Promise<T | Otherwise> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => resolve(otherwise as Otherwise), ms)
    Promise.resolve(promise)
      .then(resolve, reject)
      .then(() => clearTimeout(timer))
  })
}
