import { LoggerService } from '@/core/loggerService'
import { MMKVStorageService } from '@/core/mmkvStorageService'
import { DEFAULT_HOME_LEARNING_PATH_CONTENT } from '../homeLearningPath'
import type { HomeLearningPathContent } from '../types'

/** A new number for each change of the stored records. */
const PATH_KEY = 'home-learning-path-v1'
const completedKey = (userId: string) => `home-completed-episodes-v1:${userId}`
const store = MMKVStorageService.getMMKVStorage()

export type CompletedEpisodes = { story: string[]; flashCard: string[] }

function recall<T>(key: string): T | null {
  try {
    return JSON.parse(store.getString(key) ?? 'null')
  } catch {
    return null
  }
}

function remember(key: string, value: string): void {
  try {
    store.set(key, value)
  } catch (error) {
    LoggerService.warn('homePathMemory', 'The device keeps no copy', { key, error: String(error) })
  }
}

/**
 * What the home tab showed last. It stands there in the first frame and without a connection, until the backend
 * has answered.
 */
export const homePathMemory = {
  recallPath: (): HomeLearningPathContent => recall(PATH_KEY) ?? DEFAULT_HOME_LEARNING_PATH_CONTENT,
  rememberPath: (content: HomeLearningPathContent) => remember(PATH_KEY, JSON.stringify(content)),

  recallCompleted: (userId: string): CompletedEpisodes =>
    recall(completedKey(userId)) ?? { story: [], flashCard: [] },
  rememberCompleted: (userId: string, completed: CompletedEpisodes) =>
    remember(completedKey(userId), JSON.stringify(completed)),
}
