import { LoggerService } from '@/core/loggerService'
import { spare } from '@/core/readRows'
import { shareRunning } from '@/core/shareRunning'
import { SimulationMedia } from '@/core/simulationMedia'
import {
  getSimulationHeader,
  loadVideoSimulationBootRowPayload,
  type SimulationBootRowPayload,
} from '@/courses/simulationMetadata'
import type {
  SimulationBootData,
  SimulationBootRequest,
  SimulationHydratedPlayback,
  SimulationMetadata,
} from '@/courses/simulationRecords'
import { transformDataToMeta } from '@/courses/simulationTransform'
import {
  resolveTeachingClipAudioUrls,
  resolveTeachingClipVideoUrls,
  toConversationPlayback,
  toTeachingPlayback,
} from '../model/bootMedia'
import { type BootSceneCopy, withoutSceneCopy } from '../model/sceneCopy'
import {
  getScopedTeachingGroupAsset,
  scopeConversationMetadataToSegmentRange,
  transformTeachingSegmentsToMeta,
} from '../model/segmentScope'
import { resolveSimulationSessionEntryKind } from '../sessionEntry'
import { resolveBootCourseSceneData } from './bootSceneCopy'

const CATEGORY = 'VideoSimulationService'

/** What the second step of a boot needs of the first. */
export type SimulationHydrateContext = SimulationBootRequest & SimulationBootRowPayload

/** Enough for the opening cards. */
export type SimulationOpenContext = BootSceneCopy & {
  metadata: SimulationMetadata
  isTeachingPrelesson: boolean
  hydrateContext: SimulationHydrateContext
}

const videoSimulationBootRowInflight = new Map<string, Promise<SimulationBootRowPayload>>()

/** Boots of one simulation at the same time share their read; nothing is kept after it. */
const getSharedVideoSimulationBootRowPayload = (videoId: string): Promise<SimulationBootRowPayload> =>
  shareRunning(videoSimulationBootRowInflight, videoId, () => loadVideoSimulationBootRowPayload(videoId))

function preparePlayback(context: SimulationHydrateContext): SimulationHydratedPlayback {
  const { videoId, simulationData: data, teachingSourceRange } = context
  const header = getSimulationHeader(context.rawSimulation)
  if (resolveSimulationSessionEntryKind(context) !== 'teaching_prelesson') {
    const scoped = scopeConversationMetadataToSegmentRange(
      transformDataToMeta(data, header),
      context.segmentRange,
    )
    return toConversationPlayback(videoId, scoped)
  }
  const group = getScopedTeachingGroupAsset(data.teachingGroupAssets, teachingSourceRange)
  const clips = group?.sourceClips ?? []
  const teaching = transformTeachingSegmentsToMeta(data, {
    ...header,
    teachingSourceRange,
    teachingClipVideoUrls: resolveTeachingClipVideoUrls(clips, header.updatedAt),
    teachingClipAudioUrls: resolveTeachingClipAudioUrls(clips, header.updatedAt),
  })
  if (teaching) return toTeachingPlayback(videoId, teaching, data, group)
  return toConversationPlayback(videoId, transformDataToMeta(data, header))
}

/** What a boot was asked for, for the notes of crash reports. */
const describeRequest = (request: SimulationBootRequest) => ({
  videoId: request.videoId,
  sceneId: request.sceneId ?? null,
  courseItemId: request.courseItemId ?? null,
  episodeConversationId: request.episodeConversationId ?? null,
  sourceCourseId: request.sourceCourseId ?? null,
  sourceCourseItemDomainType: request.sourceCourseItemDomainType ?? null,
  segmentRange: request.segmentRange ?? null,
  teachingSourceRange: request.teachingSourceRange ?? null,
  sessionEntryKind: resolveSimulationSessionEntryKind(request),
  useTeachingSegments: request.useTeachingSegments ?? false,
})

/** Says why a teaching that was asked for isn't there: which ranges the simulation has instead. */
function warnOfMissingTeaching({ videoId, teachingSourceRange, simulationData }: SimulationHydrateContext) {
  const { teachingGroupAssets: groups = [], teachingSegments = [] } = simulationData
  const details = { videoId, requestedTeachingSourceRange: teachingSourceRange ?? null }
  if (groups.length > 0) {
    LoggerService.warn(CATEGORY, 'Teaching source range did not match any teaching group assets', {
      ...details,
      availableGroupRanges: groups.map(({ groupStart, groupEnd, segments }) => ({
        start: groupStart,
        end: groupEnd,
        segmentCount: segments?.length ?? 0,
      })),
    })
  }
  LoggerService.warn(
    CATEGORY,
    'Teaching prelesson was requested but no scoped teaching metadata was resolved; falling back to default simulation segments',
    {
      ...details,
      teachingSegmentCount: teachingSegments.length,
      teachingGroupAssetCount: groups.length,
    },
  )
}

export async function getSimulationOpenContext(
  request: SimulationBootRequest,
): Promise<SimulationOpenContext> {
  const { videoId, includeThumbnail = true } = request
  LoggerService.info(CATEGORY, 'Simulation open context (phase A)', describeRequest(request))
  const reading = resolveBootCourseSceneData(request)
  const payload = await getSharedVideoSimulationBootRowPayload(videoId)
  const copy = await spare(reading, withoutSceneCopy(request))
  const hydrateContext = { ...request, ...payload }
  const { metadata, isTeachingPrelesson } = preparePlayback(hydrateContext)
  if (!isTeachingPrelesson && resolveSimulationSessionEntryKind(request) === 'teaching_prelesson') {
    warnOfMissingTeaching(hydrateContext)
  }
  if (includeThumbnail) metadata.thumbnailUrl = SimulationMedia.getThumbnailUrl(videoId, metadata.updatedAt)
  return { ...copy, metadata, isTeachingPrelesson, hydrateContext }
}

/** The media to play. Nothing is read again. */
export async function hydrateSimulationBootPlayback(
  context: SimulationHydrateContext,
): Promise<SimulationHydratedPlayback> {
  const playback = preparePlayback(context)
  const [first] = playback.metadata.segments
  LoggerService.info(CATEGORY, 'Resolved simulation media for boot data (hydrate)', {
    videoId: context.videoId,
    isTeachingPrelesson: playback.isTeachingPrelesson,
    audioSource: playback.audioSource,
    hasResolvedVideoUrl: playback.videoUrl !== '',
    hasSeparatedAudioUrl: playback.separatedAudioUrl !== null,
    firstSegmentKind: first?.kind ?? null,
    firstSegmentSentence: first?.sentence ?? null,
  })
  return playback
}

export async function getSimulationBootData(request: SimulationBootRequest): Promise<SimulationBootData> {
  try {
    const { hydrateContext, resolvedSceneId, sceneData } = await getSimulationOpenContext(request)
    return { ...(await hydrateSimulationBootPlayback(hydrateContext)), resolvedSceneId, sceneData }
  } catch (error) {
    LoggerService.error(CATEGORY, 'Error preparing simulation boot data', error, describeRequest(request))
    throw error
  }
}
