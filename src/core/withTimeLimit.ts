import { i18n } from './i18n'

export class TimeLimitError extends Error {
  name = 'TimeLimitError'
}

/** The promise's own result, or a `TimeLimitError` when it takes too long. */
export function withTimeLimit<T>(promise: PromiseLike<T>, ms: number): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new TimeLimitError(i18n.t('common.tooSlow'))), ms)
    promise.then(resolve, reject).then(() => clearTimeout(timer))
  })
}
