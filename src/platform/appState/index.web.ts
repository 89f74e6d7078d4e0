import type { AppStatePort } from './types'

const current = () => (globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active')

export const appState: AppStatePort = {
  current,
  on: (listener) => {
    const tell = () => listener(current())
    globalThis.document?.addEventListener('visibilitychange', tell)
    return () => globalThis.document?.removeEventListener('visibilitychange', tell)
  },
}
