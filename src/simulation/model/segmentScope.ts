import type {
  SegmentRange,
  SimulationData,
  SimulationHeader,
  SimulationMetadata,
  StoredSegment,
  TeachingGroupAsset,
} from '@/courses/simulationRecords'
import {
  normalizeSegmentRange,
  roundPlaybackTime,
  transformSegmentsToMeta,
} from '@/courses/simulationTransform'

type Range = SegmentRange | null | undefined

/** The learner's turn begins this long after the last syllable of an expression. */
const TEACHING_TAIL_SEC = 0.1

const limit = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max)

/** The part of the range that a list of `count` segments has; at least one segment. */
export function clampSegmentRange(range: SegmentRange, count: number): SegmentRange {
  const start = limit(range.start, 0, count - 1)
  return { start, end: limit(range.end, start, count - 1) }
}

/** Cuts a conversation to a scene. Its segments count from 0 again, and a link out of the scene ends the run. */
export function scopeConversationMetadataToSegmentRange(
  metadata: SimulationMetadata,
  requested: Range,
): SimulationMetadata {
  const range = normalizeSegmentRange(requested)
  if (!range || metadata.segments.length === 0) return metadata
  const { start, end } = clampSegmentRange(range, metadata.segments.length)
  const relink = <T extends { nextSegmentId?: number }>(from: T): T => {
    const id = from.nextSegmentId
    return { ...from, nextSegmentId: typeof id === 'number' && id >= start && id <= end ? id - start : -1 }
  }
  const segments = metadata.segments.slice(start, end + 1).map((segment, index) => ({
    ...relink(segment),
    nextOptions: segment.nextOptions.map(relink),
    sourceSegmentIndex: start + index,
  }))
  return { ...metadata, segments, segmentRange: { start, end } }
}

function teaches({ teachingGroupStart: start, teachingGroupEnd: end }: StoredSegment, range: SegmentRange) {
  return typeof start === 'number' && (end ?? start) >= range.start && start <= range.end
}

export function getScopedTeachingGroupAsset(
  assets: TeachingGroupAsset[] | undefined,
  requested: Range,
): TeachingGroupAsset | null {
  const range = normalizeSegmentRange(requested)
  if (!range) return assets?.length === 1 ? assets[0]! : null
  return assets?.find((asset) => asset.groupEnd >= range.start && asset.groupStart <= range.end) ?? null
}

function sliceTeachingGroupAssetSegmentsBySourceRange(asset: TeachingGroupAsset, range: SegmentRange | null) {
  const segments = asset.segments ?? []
  if (!range) return segments
  const mapped = segments.filter((segment) => teaches(segment, range))
  if (mapped.length > 0) return mapped
  const offsets = {
    start: Math.max(range.start, asset.groupStart) - asset.groupStart,
    end: Math.min(range.end, asset.groupEnd) - asset.groupStart,
  }
  const { start, end } = clampSegmentRange(offsets, segments.length)
  return segments.slice(start, end + 1)
}

/** The expressions that are taught before a stretch of the conversation. */
export function getScopedTeachingSegments(data: SimulationData, requested: Range): StoredSegment[] {
  const range = normalizeSegmentRange(requested)
  const asset = getScopedTeachingGroupAsset(data.teachingGroupAssets, range)
  if (asset?.segments?.length) return sliceTeachingGroupAssetSegmentsBySourceRange(asset, range)
  const all = data.teachingSegments ?? []
  if (!range) return all
  const hasMappings = all.some((one) => typeof (one.teachingGroupStart ?? one.teachingGroupEnd) === 'number')
  return hasMappings ? all.filter((one) => teaches(one, range)) : all.slice(range.start, range.end + 1)
}

export function getTeachingSpeakTime({ syllableTimings, words, speakTime }: StoredSegment) {
  const end = (syllableTimings?.length ? syllableTimings : words)?.at(-1)?.endTime
  return typeof end === 'number' ? roundPlaybackTime(end + TEACHING_TAIL_SEC) : speakTime
}

/** The teaching of a scene as a simulation of its own; null when the scene has none. */
export function transformTeachingSegmentsToMeta(
  data: SimulationData,
  {
    teachingSourceRange,
    teachingClipVideoUrls,
    teachingClipAudioUrls,
    ...header
  }: SimulationHeader & {
    teachingSourceRange?: Range
    /** By clip id. */
    teachingClipVideoUrls?: ReadonlyMap<string, string>
    teachingClipAudioUrls?: ReadonlyMap<string, string>
  },
): SimulationMetadata | null {
  const scoped = getScopedTeachingSegments(data, teachingSourceRange)
  if (scoped.length === 0) return null
  const segments = scoped.map((segment, index): StoredSegment => {
    const clipId = segment.videoFileId?.trim() ?? ''
    const videoUrl = teachingClipVideoUrls?.get(clipId)
    const separatedAudioUrl = teachingClipAudioUrls?.get(clipId)
    return {
      ...segment,
      kind: 'teaching',
      nextOptions: [],
      speakTime: getTeachingSpeakTime(segment),
      words: segment.words?.length ? segment.words : segment.syllableTimings,
      nextSegmentId: index + 1 < scoped.length ? index + 1 : -1,
      videoUrl,
      separatedAudioUrl,
      audioSource: videoUrl && !separatedAudioUrl ? 'video_audio' : 'separated_audio',
    }
  })
  return transformSegmentsToMeta(segments, { ...header, characterName: data.characterName })
}
