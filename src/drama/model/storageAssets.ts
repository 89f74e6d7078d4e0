import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'

const ASSET_FIELDS = new Set([
  'posterUrl',
  'thumbnailUrl',
  'introThumbnailUrl',
  'outroThumbnailUrl',
  'audioUrl',
  'slowAudioUrl',
  'imageUrl',
])

/**
 * A runtime or a catalogue with every picture and recording as an address that can be loaded. Whatever needs no
 * change stays the same object.
 */
export function resolveDramaStorageAssets<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value
  let copy: T | undefined
  for (const [field, given] of Object.entries(value)) {
    const resolved =
      ASSET_FIELDS.has(field) && typeof given === 'string'
        ? (resolvePublicStorageAssetUrl(given, 'video-simulations') ?? '')
        : resolveDramaStorageAssets(given)
    if (resolved === given) continue
    copy ??= (Array.isArray(value) ? [...value] : { ...value }) as T
    Object.assign(copy as object, { [field]: resolved })
  }
  return copy ?? value
}
