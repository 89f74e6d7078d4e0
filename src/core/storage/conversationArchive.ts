import { LoggerService } from '@/core/loggerService'
import type { KeyValueStore } from '@/platform/keyValueStore/types'

const CATEGORY = 'MMKVStorageService'
const PREFIX = 'dede-vu-conversations-'
const RESULTS_PREFIX = 'dede-vu-results-'

export const getConversationStorageKey = (id: string) => `${PREFIX}conversation_${id}`
export const getConversationIndexStorageKey = () => `${PREFIX}conversation_index`
export const getResultsStorageKey = (id: string) => `${RESULTS_PREFIX}${id}`
export const getResultsIndexStorageKey = () => `${RESULTS_PREFIX}index`
const LAST_CLEANUP_KEY = `${PREFIX}last_cleanup_date`

type ArchivedMessage = { audioUrl?: string | null; [field: string]: unknown }
type ArchivedConversation = {
  id: string
  startedAt?: string
  messages?: ArchivedMessage[]
  [field: string]: unknown
}
type LocalMetadata = {
  localId: string
  /** Characters of the conversation's JSON text. */
  storageSize: number
  audioFiles: string[]
  createdAt: string
  lastAccessedAt: string
  syncStatus: 'local_only'
}
type StoredConversation = ArchivedConversation & { localMetadata: LocalMetadata }
type SessionResults = { conversationId?: string; sessionId?: string; [field: string]: unknown }

export function readJsonArray(store: KeyValueStore, key: string): string[] {
  try {
    const list = JSON.parse(store.getString(key) ?? '[]')
    return Array.isArray(list) ? list : []
  } catch {
    return []
  }
}

export const writeJsonArray = (store: KeyValueStore, key: string, list: string[]): void =>
  store.set(key, JSON.stringify(list))

function addToIndex(store: KeyValueStore, key: string, id: string) {
  const index = readJsonArray(store, key)
  if (!index.includes(id)) writeJsonArray(store, key, [...index, id])
}

export function buildConversationWithMetadata(conversation: ArchivedConversation): StoredConversation {
  const now = new Date().toISOString()
  const localMetadata: LocalMetadata = {
    localId: conversation.id,
    storageSize: JSON.stringify(conversation).length,
    audioFiles: (conversation.messages ?? []).flatMap(({ audioUrl }) => (audioUrl ? [audioUrl] : [])),
    createdAt: now,
    lastAccessedAt: now,
    syncStatus: 'local_only',
  }
  return { ...conversation, localMetadata }
}

/**
 * Conversations and results kept on the device. No screen uses them at present: `MMKVStorageService` fetches this at
 * the first call.
 */
export class ConversationArchive {
  constructor(private readonly storage: KeyValueStore) {}

  async saveConversation(conversation: ArchivedConversation): Promise<void> {
    this.guarded('Error saving conversation', 'Failed to save conversation to local storage', () => {
      const stored = buildConversationWithMetadata(conversation)
      this.storage.set(getConversationStorageKey(conversation.id), JSON.stringify(stored))
      addToIndex(this.storage, getConversationIndexStorageKey(), conversation.id)
      LoggerService.info(CATEGORY, 'Conversation saved successfully')
    })
  }

  async loadAllConversations(): Promise<StoredConversation[]> {
    try {
      const time = ({ startedAt }: StoredConversation) => (startedAt ? Date.parse(startedAt) : 0)
      return readJsonArray(this.storage, getConversationIndexStorageKey())
        .flatMap((id) => this.readConversation(id))
        .sort((a, b) => time(b) - time(a))
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error loading conversations', error)
      return []
    }
  }

  private readConversation(id: string): StoredConversation[] {
    const text = this.storage.getString(getConversationStorageKey(id))
    if (!text) return []
    try {
      return [JSON.parse(text)]
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error parsing conversation data', error)
      return []
    }
  }

  async deleteConversation(conversationId: string): Promise<void> {
    this.guarded('Error deleting conversation', 'Failed to delete conversation from local storage', () => {
      const key = getConversationIndexStorageKey()
      this.storage.remove(getConversationStorageKey(conversationId))
      const remaining = readJsonArray(this.storage, key).filter((id) => id !== conversationId)
      writeJsonArray(this.storage, key, remaining)
      LoggerService.info(CATEGORY, 'Conversation deleted successfully')
    })
  }

  async getStorageMetrics() {
    try {
      const metadata = (await this.loadAllConversations()).map(({ localMetadata }) => localMetadata)
      const cleanup = this.storage.getString(LAST_CLEANUP_KEY)
      return {
        totalConversations: readJsonArray(this.storage, getConversationIndexStorageKey()).length,
        totalStorageUsed: metadata.reduce((sum, { storageSize }) => sum + storageSize, 0),
        audioFilesCount: metadata.reduce((sum, { audioFiles }) => sum + audioFiles.length, 0),
        lastCleanupDate: cleanup ? new Date(cleanup) : undefined,
      }
    } catch (error) {
      LoggerService.error(CATEGORY, 'Error getting storage metrics', error)
      return { totalConversations: 0, totalStorageUsed: 0, audioFilesCount: 0, lastCleanupDate: undefined }
    }
  }

  async exportData(): Promise<string> {
    const conversations = await this.loadAllConversations()
    const metrics = await this.getStorageMetrics()
    return this.guarded('Error exporting data', 'Failed to export conversation data', () =>
      JSON.stringify(
        { exportDate: new Date().toISOString(), version: '1.0', conversations, metrics },
        null,
        2,
      ),
    )
  }

  async saveSessionResults(results: SessionResults): Promise<void> {
    this.guarded('Error saving session results', 'Failed to save session results to local storage', () => {
      const id = results.conversationId || results.sessionId
      if (!id) throw new Error('Session results must have either conversationId or sessionId')
      this.storage.set(getResultsStorageKey(id), JSON.stringify(results))
      addToIndex(this.storage, getResultsIndexStorageKey(), id)
      LoggerService.info(CATEGORY, 'Session results saved successfully')
    })
  }

  async getResultsIndex(): Promise<string[]> {
    return readJsonArray(this.storage, getResultsIndexStorageKey())
  }

  private guarded<T>(logged: string, thrown: string, run: () => T): T {
    try {
      return run()
    } catch (error) {
      LoggerService.error(CATEGORY, logged, error)
      throw new Error(thrown)
    }
  }
}
