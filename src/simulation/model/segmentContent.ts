import type { SimulationSegment } from '@/courses/simulationRecords'
import { isUserSegment } from './segmentClock'
import { getCurrentSegment, getPreviousTurnIndex, type SimulationState } from './simulationState'

/** What is to be read and touched over the film at one moment. */
type SegmentContent = {
  caption?: {
    segment: SimulationSegment
    /** Where its words stand; at the segment's end they have all been said. */
    time: number
    replay?: 'current' | 'previous'
  }
  options?: { hasTitle: boolean }
  teachingPrompt?: { isEnabled: boolean }
}

export function getSegmentContent(state: SimulationState, playedTime: number): SegmentContent {
  const { take } = state
  const segment = getCurrentSegment(state)
  if (!take || !segment || state.practice) return {}
  const time = take.isOver ? segment.endTime : Math.min(Math.max(playedTime, take.from), take.to)
  const speakTime = segment.speakTime ?? segment.endTime
  switch (take.kind) {
    case 'reference':
      return state.hasPracticeOpened
        ? { teachingPrompt: { isEnabled: take.isOver || time >= speakTime } }
        : {}
    case 'reply':
      return segment.sentence ? { caption: { segment, time } } : {}
    case 'hold':
    case 'previous': {
      const previous = state.metadata?.segments[getPreviousTurnIndex(state) ?? -1]
      if (!previous?.sentence) return { options: { hasTitle: true } }
      const at = take.kind === 'previous' ? time : previous.endTime
      return { caption: { segment: previous, time: at, replay: 'previous' }, options: { hasTitle: false } }
    }
    case 'line':
    case 'replay': {
      const replay = isUserSegment(segment) ? undefined : ('current' as const)
      const caption = segment.sentence ? { segment, time, replay } : undefined
      const isAfterLine = take.isOver || time >= speakTime
      if (segment.nextOptions.length > 0 && (isAfterLine || take.kind === 'replay')) {
        return { caption, options: { hasTitle: false } }
      }
      return time < Math.max(speakTime, segment.words.at(-1)?.endTime ?? 0) ? { caption } : {}
    }
  }
}
