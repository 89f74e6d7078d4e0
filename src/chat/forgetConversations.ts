import { MMKVStorageService } from '@/core/mmkvStorageService'
import { CACHE_KEY, runtimeCache } from './services/runtimeCache'

/** Somebody else may use the device next. A room with a message that could not be sent keeps it for its learner. */
export function forgetConversations(userId: string): void {
  const own = `${CACHE_KEY}${userId}:`
  for (const key of MMKVStorageService.getMMKVStorage().keys()) {
    if (!key.startsWith(own)) continue
    const cache = runtimeCache(userId, key.slice(own.length))
    if (!cache.read()?.turn) cache.remove()
  }
}
