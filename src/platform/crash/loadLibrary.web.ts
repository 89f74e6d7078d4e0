import type { Library } from './types'

/** A browser fetches it as a script of its own. */
export const loadLibrary = (): Promise<Library> => import('@sentry/react-native')
