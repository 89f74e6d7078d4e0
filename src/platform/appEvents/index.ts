import type { AppEventsSdk } from './types'

/** No build contains the service's library yet; a build that does returns it here. */
export const getAppEventsSdk = (): AppEventsSdk | null => null
