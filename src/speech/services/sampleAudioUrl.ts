import { type AssetVersion, buildPublicStorageAssetUrl } from '@/core/storageAssetUrl'

/** Where a simulation keeps the recording of an option; null when it isn't known which one is meant. */
export function getSampleAudioUrl({
  videoId,
  segmentIndex,
  optionIndex,
  updatedAt,
}: {
  videoId?: string
  segmentIndex?: number
  optionIndex?: number
  updatedAt?: AssetVersion
}): string | null {
  if (!videoId || segmentIndex === undefined || optionIndex === undefined) return null
  const path = `${videoId}/${String(segmentIndex).padStart(2, '0')}${optionIndex}.mp3`
  return buildPublicStorageAssetUrl(
    { bucket: 'video-simulations', path, version: updatedAt },
    { versionParam: 't' },
  )
}
