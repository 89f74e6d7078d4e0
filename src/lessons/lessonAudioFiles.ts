import { LoggerService } from '@/core/loggerService'
import { shareRunning } from '@/core/shareRunning'
import { openFileCache } from '@/platform/fileCache'

const CATEGORY = 'lessonAudioFiles'
/** Anything smaller is an error page or a torn file. */
const SMALLEST_FILE = 1024
const CACHE_LIMIT = 60 * 1024 * 1024

const cache = openFileCache('lesson-audio')
const running = new Map<string, Promise<string | null>>()

async function isWhole(key: string): Promise<boolean> {
  const { exists, size } = await cache.info(key)
  if (!exists) return false
  if (size !== undefined && size >= SMALLEST_FILE) return true
  await cache.remove(key)
  return false
}

async function fetchFile(key: string, url: string): Promise<string | null> {
  if (!(await isWhole(key))) {
    await cache.download(url, key)
    if (!(await isWhole(key))) return null
  }
  return cache.playableUri(key)
}

/**
 * One file for each recording, whoever asks for it: shared by all lessons, loaded once, never deleted under a
 * lesson that plays it.
 */
export const lessonAudioFiles = {
  /** The file of a recording that is on this device or on its way there; null when nobody has asked for it. */
  async find(key: string): Promise<string | null> {
    try {
      return running.get(key) ?? ((await isWhole(key)) ? await cache.playableUri(key) : null)
    } catch {
      return null
    }
  },

  /** The file of a recording on this device, loaded when it isn't there yet; null when that fails. */
  fetch(key: string, url: string): Promise<string | null> {
    return shareRunning(running, key, () =>
      fetchFile(key, url).catch((error: unknown) => {
        LoggerService.debug(CATEGORY, 'Recording not loaded', { key, error })
        return null
      }),
    )
  },

  /** For a file that won't play: the next to ask loads it anew. */
  drop: (key: string): Promise<void> => cache.remove(key).catch(() => {}),

  /** Makes room: deletes the oldest files beyond the limit. Called when no lesson is open. */
  async prune(limit = CACHE_LIMIT): Promise<void> {
    try {
      const files = await cache.list()
      let total = files.reduce((sum, file) => sum + (file.size ?? 0), 0)
      for (const { key, size } of files) {
        if (total <= limit) return
        await cache.remove(key)
        total -= size ?? 0
      }
    } catch (error) {
      LoggerService.warn(CATEGORY, 'Failed to make room in the audio cache', { error })
    }
  },
}
