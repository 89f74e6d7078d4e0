import type { Library } from './types'

/** At once, so that the reporter is there before the first screen. */
export const loadLibrary = (): Library => require('@sentry/react-native')
