import { LoggerService } from '@/core/loggerService'
import { readRow } from '@/core/readRows'
import type { WordMediaType } from '@/core/records/lesson'
import { nullable, oneOf, row, text } from '@/core/schema'
import { buildPublicStorageAssetUrl, resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { SupabaseService } from '@/core/supabaseService'

export type WordMediaRef = { storageKey: string; mediaType: WordMediaType; updatedAt: string | null }

type BuildFileUrl = (storageKey: string, version: number | string, mediaType?: string) => string

const fileUrl =
  (file: string): BuildFileUrl =>
  (storageKey, version, mediaType) => {
    const folder = /^(words|sentences)\//.test(storageKey)
      ? storageKey
      : `${mediaType === 'sentence' ? 'sentences' : 'words'}/${storageKey}`
    return buildPublicStorageAssetUrl({ bucket: 'word-media', path: `${folder}/${file}`, version })
  }

/** The recording of a word or sentence; the version makes a changed file a new address. */
export const getWordMediaAudioUrl = fileUrl('audio.mp3')
export const getWordMediaImageUrl = fileUrl('image.png')

/** The same two, as lesson cards know them: for a card's `filePath`, `mediaUpdatedAt` and `mediaType`. */
export const getSimulationCardAudioUrl = getWordMediaAudioUrl
export const getSimulationCardImageUrl = getWordMediaImageUrl

const MediaSchema = row({
  storage_key: text,
  media_type: oneOf(['word', 'sentence']),
  updated_at: nullable(text),
})
const known = new Map<string, WordMediaRef | null>()

/**
 * The word media that a stored lesson means by a voice key: its romanization with "_" for blanks, with "p_"
 * before it for a sentence. Only an answer of the backend is remembered, never a failure to get one.
 */
export async function resolveVoiceKeyToWordMedia(voiceKey: string): Promise<WordMediaRef | null> {
  const held = known.get(voiceKey)
  if (held !== undefined) return held
  const isSentence = voiceKey.startsWith('p_')
  const roman = (isSentence ? voiceKey.slice(2) : voiceKey).replaceAll('_', ' ')
  const query = () =>
    SupabaseService.getClient()
      .from('word_media')
      .select('storage_key, media_type, updated_at')
      .eq('roman', roman)
  try {
    const media =
      (await readRow(
        MediaSchema,
        query()
          .eq('media_type', isSentence ? 'sentence' : 'word')
          .limit(1),
        'mediaUtils',
      )) ?? (await readRow(MediaSchema, query().limit(1), 'mediaUtils'))
    const found = media && {
      storageKey: media.storage_key,
      mediaType: media.media_type,
      updatedAt: media.updated_at,
    }
    known.set(voiceKey, found)
    return found
  } catch (error) {
    LoggerService.error('mediaUtils', `Failed to resolve voice key "${voiceKey}"`, error, { voiceKey })
    return null
  }
}

const lessonFileUrl = (path: string) => buildPublicStorageAssetUrl({ bucket: 'audio-files', path })

/** The recording that a voice key or an address names. */
export async function getAudioUrl(voice: string): Promise<string | null> {
  if (voice.startsWith('http')) return resolvePublicStorageAssetUrl(voice, 'audio-files')
  const media = await resolveVoiceKeyToWordMedia(voice)
  return media
    ? getWordMediaAudioUrl(media.storageKey, media.updatedAt ?? Date.now(), media.mediaType)
    : lessonFileUrl(`lessons/voice/${voice}.mp3`)
}

/** The picture that an image key or an address names. */
export async function getImageUrl(imageKey: string): Promise<string | null> {
  if (imageKey.startsWith('http')) return resolvePublicStorageAssetUrl(imageKey, 'word-media')
  const media = await resolveVoiceKeyToWordMedia(imageKey)
  return media
    ? getWordMediaImageUrl(media.storageKey, media.updatedAt ?? Date.now(), media.mediaType)
    : lessonFileUrl(`lessons/img/${imageKey}.png`)
}
