import { normalizeIncomingPath } from '@/navigation/normalizeIncomingPath'

/** The router asks this for every link that reaches the app on a phone. */
export const redirectSystemPath = ({ path }: { path: string; initial: boolean }): string =>
  normalizeIncomingPath(path)
