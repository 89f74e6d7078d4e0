import { buildEnv } from '@/core/buildEnv'
import { keepNewestFiles } from '@/core/keepNewestFiles'
import { bytesOf, reach } from '@/core/reach'
import { SUPABASE_URL } from '@/core/runtimeConfig'
import { shareRunning } from '@/core/shareRunning'
import { SupabaseService } from '@/core/supabaseService'
import { openFileCache } from '@/platform/fileCache'

const LIMIT_MS = 20_000
/** Some ten megabytes. */
const KEPT_LINES = 400
const cache = openFileCache('spoken-lines')

/** Two different sums over the text: one alone is the same for too many lines. */
function getFileKey(voiceId: string, text: string): string {
  const sum = (value: string, start: number) => {
    let hash = start
    for (let at = 0; at < value.length; at += 1) hash = (Math.imul(hash, 33) ^ value.charCodeAt(at)) >>> 0
    return hash.toString(16).padStart(8, '0')
  }
  return `tts_${sum(`${voiceId}:${text}`, 5381)}${sum(`${text}:${voiceId}`, 52711)}.mp3`
}

async function speak(text: string, voiceId: string): Promise<Uint8Array> {
  const session = await SupabaseService.getSession()
  if (!session) throw new Error('Not authenticated')
  const { response, bytes } = await reach(LIMIT_MS, async (signal) => {
    const response = await fetch(`${SUPABASE_URL}/functions/v1/tts-elevenlabs`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${session.access_token}`, 'Content-Type': 'application/json' },
      body: JSON.stringify({ text, ...(voiceId && { voiceId }) }),
      signal,
    })
    return { response, bytes: await bytesOf(response) }
  })
  if (response.ok) return bytes
  const reason = new TextDecoder().decode(bytes.subarray(0, 200))
  throw new Error(`TTS request failed (${response.status}): ${reason}`)
}

async function load(key: string, text: string, voiceId: string): Promise<string> {
  if ((await cache.info(key)).exists) return cache.playableUri(key)
  await cache.write(key, await speak(text, voiceId))
  void keepNewestFiles(cache, KEPT_LINES).catch(() => {})
  return cache.playableUri(key)
}

const running = new Map<string, Promise<string>>()

/** Korean lines as sound. Each is fetched once and kept on the device. */
export const ChatTtsService = {
  /** The address of a local file with the text spoken; in the default voice unless another one is named. */
  async fetchTtsAudio({ text, voiceId }: { text: string; voiceId?: string }): Promise<string> {
    const line = text.trim()
    if (!line) throw new Error('Empty text')
    const voice = voiceId || buildEnv.ttsDefaultVoiceId
    const key = getFileKey(voice, line)
    return shareRunning(running, key, () => load(key, line, voice))
  },
}

/** Nothing: the default voice. */
export const getCharacterVoiceId = (characterKey: string): string | undefined =>
  characterKey === 'rovizura' ? buildEnv.ttsRovizuraVoiceId || undefined : undefined
