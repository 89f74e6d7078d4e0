import { SimulationMedia } from '@/core/simulationMedia'
import { appendStorageAssetVersion, resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import type {
  SimulationData,
  SimulationHydratedPlayback,
  SimulationMetadata,
  TeachingGroupAsset,
  TeachingSourceClip,
} from '@/courses/simulationRecords'

type Version = string | undefined

const CLIP_PATH = /(?:^|\/)(characters\/[^/]+\/teaching-clips)\/[^/]+\/[^/]+$/

/** A clip from a character's library has its sound in that library's folder of sounds. */
export function deriveTeachingClipAudioStoragePath(clip: TeachingSourceClip): string | undefined {
  if (clip.audioStoragePath) return clip.audioStoragePath
  const id = clip.libraryClipId || clip.clipId?.split(':')[0]
  const library = CLIP_PATH.exec(clip.storagePath ?? '')?.[1]
  return id && library ? `${library}/audio/${id}.m4a` : undefined
}

function byClipId(
  clips: TeachingSourceClip[],
  urlOf: (clip: TeachingSourceClip) => string | null | undefined,
) {
  const urls = new Map<string, string>()
  for (const clip of clips) {
    const url = urlOf(clip)
    for (const id of [clip.clipId, clip.libraryClipId]) if (id && url) urls.set(id, url)
  }
  return urls
}

export const resolveTeachingClipVideoUrls = (clips: TeachingSourceClip[], version: Version) =>
  byClipId(clips, ({ url, storagePath }) => {
    const absolute = url?.startsWith('http') && resolvePublicStorageAssetUrl(url, 'video-simulations')
    if (absolute) return appendStorageAssetVersion(absolute, version, 't')
    return storagePath && SimulationMedia.getStorageObjectUrl(storagePath, version)
  })

export const resolveTeachingClipAudioUrls = (clips: TeachingSourceClip[], version: Version) =>
  byClipId(clips, (clip) => {
    const path = deriveTeachingClipAudioStoragePath(clip)
    return path && SimulationMedia.getStorageObjectUrl(path, version)
  })

export const toConversationPlayback = (
  videoId: string,
  metadata: SimulationMetadata,
): SimulationHydratedPlayback => ({
  metadata,
  videoUrl: SimulationMedia.getVideoUrl(videoId, metadata.videoFilename, metadata.updatedAt),
  separatedAudioUrl: SimulationMedia.getMainAudioUrl(videoId, metadata.updatedAt),
  audioSource: 'separated_audio',
  isTeachingPrelesson: false,
})

const filename = (value: unknown) => (typeof value === 'string' && value.trim()) || undefined

/** Expressions play from clips of their own, or from one teaching film; playback starts with the first one's. */
export function toTeachingPlayback(
  videoId: string,
  metadata: SimulationMetadata,
  data: SimulationData,
  group: TeachingGroupAsset | null,
): SimulationHydratedPlayback {
  const { updatedAt, segments } = metadata
  const video = group?.videoFilename || filename(data.teachingVideoFilename) || metadata.videoFilename
  const audio = group?.audioFilename || filename(data.teachingAudioFilename) || 'teaching_audio.m4a'
  const film = {
    videoUrl: SimulationMedia.getVideoUrl(videoId, video, updatedAt),
    separatedAudioUrl: SimulationMedia.getSimulationAudioUrl(videoId, audio, updatedAt),
    audioSource: 'separated_audio' as const,
  }
  // An expression without a clip plays from the film, also among others that have one.
  const first = segments.every((segment) => segment.videoUrl || segment.separatedAudioUrl)
    ? segments[0]
    : undefined
  if (!first) return { ...film, metadata, isTeachingPrelesson: true }
  return {
    metadata,
    videoUrl: first.videoUrl || film.videoUrl,
    separatedAudioUrl: first.separatedAudioUrl ?? null,
    audioSource: first.audioSource ?? film.audioSource,
    isTeachingPrelesson: true,
  }
}
