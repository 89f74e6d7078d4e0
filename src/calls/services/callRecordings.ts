import { openFileCache } from '@/platform/fileCache'
import { getCallAudioUrls } from '../model/callAssets'
import type { CallDemoScript } from '../model/callScript'

const files = openFileCache('call-lines')
const onDevice = new Map<string, string>()
let fetching: AbortController | undefined

/** Where a line is played from: the device when it has arrived there. */
export const sourceOfRecording = (audioUrl: string) => onDevice.get(audioUrl) ?? audioUrl

/**
 * Brings a call's recordings to the device in the order in which they are heard, in place of the last call's: a call
 * runs by the clock, and a late line would be cut short. Never fails; what is missing is played from its address.
 */
export async function fetchRecordings(script: CallDemoScript): Promise<void> {
  fetching?.abort()
  fetching = new AbortController()
  const { signal } = fetching
  const call = Date.now()
  onDevice.clear()
  try {
    for (const { key } of await files.list()) await files.remove(key)
    for (const [place, audioUrl] of getCallAudioUrls(script).entries()) {
      const key = `${call}-${place}.mp3`
      await files.download(audioUrl, key, signal)
      const uri = await files.playableUri(key)
      if (signal.aborted) return
      onDevice.set(audioUrl, uri)
    }
  } catch {
    // The player tells of a line that can't be had.
  }
}
