import { buildEnv } from '@/core/buildEnv'
import { buildPublicStorageAssetUrl } from '@/core/storageAssetUrl'

export const areClipsAtHost = buildEnv.clipSource === 'host'

const stored = (clipId: string, ending: string) =>
  buildPublicStorageAssetUrl({
    bucket: 'video-simulations',
    path: `clips/${encodeURIComponent(clipId)}.${ending}`,
  })

export const getClipFilmUrl = (clipId: string) => stored(clipId, 'mp4')

export const getClipCoverUrl = (clipId: string) =>
  areClipsAtHost
    ? `https://img.youtube.com/vi/${encodeURIComponent(clipId)}/mqdefault.jpg`
    : stored(clipId, 'jpg')

/** Where the clip can be seen without the app. */
export const getClipWatchUrl = (clipId: string) =>
  areClipsAtHost ? `https://www.youtube.com/watch?v=${encodeURIComponent(clipId)}` : getClipFilmUrl(clipId)
