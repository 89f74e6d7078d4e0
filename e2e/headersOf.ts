import { anonKey } from '../backend/settings'

/** How a learner's request reaches the backend past the app. */
export const headersOf = (token: string) => ({ apikey: anonKey, authorization: `Bearer ${token}` })
