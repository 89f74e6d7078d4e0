import type { SimulationMetadata, SimulationSegment } from '@/courses/simulationRecords'

/** The learner's turn begins this long after the last syllable, but always before the segment's end. */
const TURN_DELAY = 0.3
const TURN_MARGIN = 0.05

export const isTeachingSegment = (segment?: SimulationSegment | null) => segment?.kind === 'teaching'

/** The learner speaks first, and the character answers from `speakTime` on. */
export const isUserSegment = (segment?: SimulationSegment | null) =>
  segment?.speaker === 'user' && !isTeachingSegment(segment)

/** Where a clip begins on the time line: with the first expression that it holds. */
export function minTeachingClipGlobalStart(metadata: SimulationMetadata | null, clipUrl: string): number {
  const starts = (metadata?.segments ?? [])
    .filter((segment) => isTeachingSegment(segment) && segment.videoUrl === clipUrl)
    .map(({ startTime }) => startTime)
  return starts.length > 0 ? Math.min(...starts) : 0
}

/** Time line minus player time. A teaching clip has a clock of its own; everything else plays on the time line. */
export const getClockOffset = (segment: SimulationSegment, metadata: SimulationMetadata | null): number =>
  isTeachingSegment(segment) && segment.videoUrl ? minTeachingClipGlobalStart(metadata, segment.videoUrl) : 0

export const getTeachingTimings = ({ syllableTimings, words }: SimulationSegment) =>
  syllableTimings.length > 0 ? syllableTimings : words

/** Where the character has said the expression and the learner's turn begins. */
export function getTeachingReferenceAudioEndTime(segment: SimulationSegment): number {
  const { startTime, endTime, speakTime } = segment
  const spoken = getTeachingTimings(segment).at(-1)?.endTime
  const wanted = spoken === undefined ? (speakTime ?? endTime) : spoken + TURN_DELAY
  return Math.max(startTime, Math.min(wanted, endTime - TURN_MARGIN))
}

/** Where the character's answer to a learner's turn begins. */
export const getReplyStartTime = ({ startTime, speakTime }: SimulationSegment): number =>
  Math.max(startTime, speakTime ?? startTime)
