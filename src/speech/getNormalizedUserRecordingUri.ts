import { keepNewestFiles } from '@/core/keepNewestFiles'
import { LoggerService } from '@/core/loggerService'
import { readRecording } from '@/platform/audioRecording'
import { openFileCache } from '@/platform/fileCache'
import { normalizeWavInt16PcmBytes } from './model/normalizeWav'

const KEPT_COPIES = 20
const cache = openFileCache('user-recordings')
/** The copies made by this run of the app. */
const copies = new Map<string, string>()

function hashString(text: string): string {
  let hash = 5381
  for (let at = 0; at < text.length; at += 1) hash = (Math.imul(hash, 33) ^ text.charCodeAt(at)) >>> 0
  return hash.toString(16)
}

/** Learners speak softly: a copy of the recording at full volume, or the recording itself. Never rejects. */
export async function getNormalizedUserRecordingUri(uri: string): Promise<string> {
  try {
    const known = copies.get(uri)
    if (known && (await cache.info(known)).exists) return await cache.playableUri(known)
    const recording = await readRecording(uri)
    const louder = recording && normalizeWavInt16PcmBytes(recording)
    if (!louder) return uri
    const key = `user-recording-${hashString(uri)}.wav`
    await cache.write(key, louder)
    copies.set(uri, key)
    await keepNewestFiles(cache, KEPT_COPIES)
    return await cache.playableUri(key)
  } catch (error) {
    LoggerService.warn('userRecordingNormalization', 'Failed to normalize user recording', { error })
    return uri
  }
}
