import { Image } from '@/ui/Image'
import { waitAtMost } from './wait'

/** Warms the picture cache. It never fails, and isn't waited for longer than `timeoutMs`. */
export async function prefetchRemoteImage(uri: string | null | undefined, timeoutMs = 2500): Promise<void> {
  const address = uri?.trim()
  if (address) await waitAtMost(Image.prefetch(address), timeoutMs).catch(() => {})
}
