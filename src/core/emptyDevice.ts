import { OUTBOX_STORE, outbox } from '@/core/outbox'
import { asyncStore } from '@/platform/asyncStore'
import { clearFileCaches } from '@/platform/fileCache'
import { clearStores } from '@/platform/keyValueStore'

/**
 * For a learner whose account is gone: the device is as after the install. Steps of others who use it stay, since the
 * backend may not have them yet.
 */
export async function emptyDevice(userId: string): Promise<void> {
  outbox.discard(userId)
  clearStores(OUTBOX_STORE)
  await Promise.all([asyncStore.clear(), clearFileCaches()])
}
