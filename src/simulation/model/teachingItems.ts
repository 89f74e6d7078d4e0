import { getSegmentTranslation } from '@/core/contentTranslation'
import type { SimulationSegment } from '@/courses/simulationRecords'
import { roundPlaybackTime } from '@/courses/simulationTransform'

/** An expression that was taught, and where it is heard. */
export type TeachingCompletionItem = {
  id: string
  korean: string
  translation: string
  roman: string
  audioUrl: string | null
  /** Seconds in that file. */
  playbackStartTime: number
  playbackEndTime: number
  /** Its place among the teaching's segments. */
  sourceSegmentIndex: number
}

export function getTeachingSegmentSpeechStartTime({ startTime, words, syllableTimings }: SimulationSegment) {
  const first = [...words, ...syllableTimings].find((timing) => typeof timing.startTime === 'number')
  return Math.max(startTime, first?.startTime ?? 0)
}

const ownClipOf = (segment: SimulationSegment) => segment.separatedAudioUrl || segment.videoUrl

export function buildTeachingCompletionItems(
  segments: SimulationSegment[],
  fallbackAudioUrl: string | null,
  language?: string,
): TeachingCompletionItem[] {
  return segments.flatMap((segment, index) => {
    const korean = segment.sentence.trim()
    if (!korean) return []
    // A clip begins with its first expression; the film that all share runs on the segments' own clock.
    const clip = ownClipOf(segment)
    const sharing = clip ? segments.filter((other) => ownClipOf(other) === clip) : []
    const origin = clip ? Math.min(...sharing.map(({ startTime }) => startTime)) : 0
    const playbackStartTime = roundPlaybackTime(getTeachingSegmentSpeechStartTime(segment) - origin)
    return {
      id: `teaching-item-${index}`,
      korean,
      translation: getSegmentTranslation(segment, language).trim(),
      roman: (segment.roman ?? segment.words.flatMap((word) => word.roman?.trim() || []).join(' ')).trim(),
      audioUrl: clip || fallbackAudioUrl,
      playbackStartTime,
      playbackEndTime: roundPlaybackTime(Math.max(playbackStartTime, segment.endTime - origin)),
      sourceSegmentIndex: index,
    }
  })
}
