import { untilFetched } from '@/core/untilFetched'
import { scripts } from '@/platform/scripts'

/** What a browser was told by somebody who pays for every megabyte. */
export const savesData = () =>
  (globalThis.navigator as { connection?: { saveData?: boolean } })?.connection?.saveData === true

/** Fetches ahead what a browser would fetch screen by screen: all open at once, also without a connection. */
export function fetchScreens(): void {
  if (!savesData()) untilFetched(scripts.fetchAll).catch(() => undefined)
}
