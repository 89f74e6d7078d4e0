import { useMemo } from 'react'
import type { LessonItem } from '@/core/records/lesson'
import { resolvePublicStorageAssetUrl } from '@/core/storageAssetUrl'
import { getAudioUrl, getSimulationCardAudioUrl } from '@/vocabulary/mediaUtils'
import { type PreloadState, usePreload } from './hooks/usePreload'
import { lessonAudioFiles } from './lessonAudioFiles'
import {
  getAudioFileName,
  getAudioRequests,
  type LessonAudioPreloadOptions,
  type LessonAudioRequest,
} from './model/audioRequests'
import type { PreloadedAudioEntry } from './types'

async function findRemoteUrl(request: LessonAudioRequest): Promise<string | null> {
  const { voice, filePath, mediaUpdatedAt, mediaType } = request
  if (voice.startsWith('http')) return resolvePublicStorageAssetUrl(voice, 'audio-files')
  if (filePath && !filePath.startsWith('http'))
    return getSimulationCardAudioUrl(filePath, mediaUpdatedAt ?? Date.now(), mediaType)
  return getAudioUrl(voice)
}

async function preloadAudio(request: LessonAudioRequest): Promise<PreloadedAudioEntry> {
  const remoteUrl = await findRemoteUrl(request).catch(() => null)
  const localUri = remoteUrl && (await lessonAudioFiles.fetch(getAudioFileName(request), remoteUrl))
  return { voice: request.voice, remoteUrl, localUri, loaded: localUri !== null, error: localUri === null }
}

type LessonAudioPreloader = PreloadState<PreloadedAudioEntry> & {
  /** By voice key; goes into the lesson's parameters. */
  preloadedAudioUrls: Record<string, PreloadedAudioEntry>
  allAudiosLoaded: boolean
}

/** Fetches the recordings of a lesson's cards, those of the first cards first. */
export function useLessonAudioPreloader(
  items: readonly LessonItem[],
  { priorityIndex = 0, priorityLookahead = 3 }: LessonAudioPreloadOptions = {},
): LessonAudioPreloader {
  const requests = useMemo(
    () => getAudioRequests(items, { priorityIndex, priorityLookahead }),
    [items, priorityIndex, priorityLookahead],
  )
  const state = usePreload({
    listKey: requests.map(getAudioFileName).join('|'),
    requests,
    keyOf: (request) => request.voice,
    fetchOne: preloadAudio,
    needed: priorityLookahead + 1,
  })
  return { ...state, preloadedAudioUrls: state.entries, allAudiosLoaded: state.isDone }
}
