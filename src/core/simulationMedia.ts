import { type AssetVersion, buildPublicStorageAssetUrl } from '@/core/storageAssetUrl'

const getStorageObjectUrl = (path: string, version?: AssetVersion): string =>
  buildPublicStorageAssetUrl({ bucket: 'video-simulations', path, version }, { versionParam: 't' })

const fileOf = (videoId: string, filename: string, version?: AssetVersion) =>
  getStorageObjectUrl(`${videoId}/${filename}`, version)

/** Where the files of a simulation lie. `version` is its row's `updated_at`: a new one gets past every cache. */
export const SimulationMedia = {
  getStorageObjectUrl,
  getSimulationAudioUrl: fileOf,
  getVideoUrl: (videoId: string, filename?: string | null, version?: AssetVersion) =>
    fileOf(videoId, filename || 'main.mp4', version),
  getMainAudioUrl: (videoId: string, version?: AssetVersion) => fileOf(videoId, 'main_audio.m4a', version),
  getThumbnailUrl: (videoId: string, version?: AssetVersion) => fileOf(videoId, 'thumbnail.jpg', version),
  /** The recording of a reply: its segment counts in the whole simulation, its option from 1. */
  getAudioUrl: (videoId: string, segmentId: number, optionIndex: number, version?: AssetVersion) =>
    fileOf(videoId, `${String(segmentId).padStart(2, '0')}${optionIndex}.mp3`, version),
}
