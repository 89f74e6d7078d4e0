import { LoggerService } from '@/core/loggerService'
import { openStore } from '@/platform/keyValueStore'
import type { KeyValueStore } from '@/platform/keyValueStore/types'
import { onDemand } from './onDemand'

const CATEGORY = 'MMKVStorageService'

class MMKVStorageServiceClass {
  private readonly storage = openStore('dede-vu-storage', { encrypted: true })

  /** For services that read and write at once, numbers and switches too. */
  getMMKVStorage(): KeyValueStore {
    return this.storage
  }

  async getItem(key: string): Promise<string | null> {
    try {
      return this.storage.getString(key) ?? null
    } catch (error) {
      LoggerService.error(CATEGORY, 'MMKVStorageService getItem error', error)
      return null
    }
  }

  async setItem(key: string, value: string): Promise<void> {
    try {
      this.storage.set(key, value)
    } catch (error) {
      LoggerService.error(CATEGORY, 'MMKVStorageService setItem error', error)
    }
  }

  async removeItem(key: string): Promise<void> {
    try {
      this.storage.remove(key)
    } catch (error) {
      LoggerService.error(CATEGORY, 'MMKVStorageService removeItem error', error)
    }
  }
}

const service = new MMKVStorageServiceClass()

/** The app's main store on the device. Its asynchronous calls act at once and never fail. */
export const MMKVStorageService = Object.assign(
  service,
  onDemand(async () => {
    const { ConversationArchive } = await import('./storage/conversationArchive')
    return new ConversationArchive(service.getMMKVStorage())
  }, [
    'saveConversation',
    'loadAllConversations',
    'deleteConversation',
    'getStorageMetrics',
    'exportData',
    'saveSessionResults',
    'getResultsIndex',
  ]),
)
