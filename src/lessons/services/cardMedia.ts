import type { LessonItemOf, WordMediaFields } from '@/core/records/lesson'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import {
  getAudioUrl,
  getImageUrl,
  getSimulationCardAudioUrl,
  getSimulationCardImageUrl,
} from '@/vocabulary/mediaUtils'
import type { LessonAudioSource } from '../model/cardAudio'

type Preloaded = (key: string) => string | null
type FindUrl = () => string | null | Promise<string | null>

/**
 * Where a recording may be found, best first: loaded ahead, beside the word it belongs to, by its key.
 * Later ones are looked up only when the earlier ones don't play.
 */
export function getCardAudioUrls(source: LessonAudioSource, getPreloadedAudioUrl: Preloaded): FindUrl[] {
  const { voiceId, filePath, mediaUpdatedAt, mediaType } = source
  if (!voiceId) return []
  const tried = new Set<string | null>()
  const once =
    (find: FindUrl): FindUrl =>
    async () => {
      const url = await find()
      if (tried.has(url)) return null
      tried.add(url)
      return url
    }
  return [
    () => getPreloadedAudioUrl(voiceId),
    () =>
      filePath && mediaUpdatedAt ? getSimulationCardAudioUrl(filePath, mediaUpdatedAt, mediaType) : null,
    () => getAudioUrl(voiceId),
  ].map(once)
}

/** The first address of a recording, for cards that play more than their own. */
export async function resolveCardAudioUrl(
  media: WordMediaFields,
  getPreloadedAudioUrl: Preloaded,
): Promise<string | null> {
  const { voice, filePath, mediaUpdatedAt, mediaType } = media
  const source = { voiceId: voice || filePath || null, filePath, mediaUpdatedAt, mediaType }
  for (const find of getCardAudioUrls(source, getPreloadedAudioUrl)) {
    const url = await find()
    if (url) return url
  }
  return null
}

/** The key under which a picture is loaded ahead. */
export const getImageKey = (media: WordMediaFields): string | null => media.imgSrc || media.filePath || null

/**
 * The address of a card's or an option's picture as far as it is known without asking the backend; null when
 * only `loadCardImageUrl` can tell.
 */
export function getCardImageUrl(media: WordMediaFields, getPreloadedImageUrl?: Preloaded): string | null {
  const { imgSrc, filePath, mediaUpdatedAt, mediaType } = media
  const key = getImageKey(media)
  const preloaded = key && getPreloadedImageUrl?.(key)
  if (preloaded) return preloaded
  if (imgSrc?.startsWith('http')) return resolvePublicStorageAssetUrl(imgSrc, 'word-media')
  return filePath ? getSimulationCardImageUrl(filePath, mediaUpdatedAt ?? 0, mediaType) : null
}

/** The address of any picture of a card, asking the backend what an image key stands for. */
export async function loadCardImageUrl(media: WordMediaFields): Promise<string | null> {
  return getCardImageUrl(media) ?? (media.imgSrc ? getImageUrl(media.imgSrc) : null)
}

/** The picture of a letter card; a sentence borrows that of its word unless it has its own. */
export function getLetterPictureUrl(item: LessonItemOf<'letter_pronunciation'>): string | null {
  const { mediaType, contentSource, filePath, imgSrc, mediaUpdatedAt } = item
  if (!mediaUpdatedAt) return null
  if (mediaType === 'sentence') {
    if (filePath && (contentSource === 'library_voca' || imgSrc === filePath))
      return getSimulationCardImageUrl(filePath, mediaUpdatedAt, 'sentence')
    return imgSrc ? getSimulationCardImageUrl(imgSrc, mediaUpdatedAt, 'word') : null
  }
  return imgSrc && filePath ? getSimulationCardImageUrl(filePath, mediaUpdatedAt, mediaType) : null
}
