import { boolean, type Infer, list, nullable, number, oneOf, row, text } from '@/core/schema'
import { endingRouteSchema } from './dramaSchemas'
import type { DramaPlayerState } from './playerState'

/** Where a learner stands in an episode, in pieces that outlive the page. */
export const episodePlaceSchema = row({
  isOver: boolean,
  /** The ending that it was over with. */
  route: nullable(endingRouteSchema),
  segmentKey: text,
  timeMs: number,
  resolvedUserLineKeys: list(text),
  resolvedDecisionKeys: list(text),
  continuedAiLineKeys: list(text),
  startedSegmentKeys: list(text),
  selectedChoices: list(row({ segmentKey: text, decisionKey: text, choiceKey: text })),
  encounters: list(
    row({
      segmentKey: text,
      sourceType: oneOf(['user_line', 'ai_line', 'choice_label']),
      key: text,
      learningItemIds: list(text),
    }),
  ),
})
export type EpisodePlace = Infer<typeof episodePlaceSchema>

/** Null between the choice of an ending and the end itself: whoever comes back there chooses again. */
export function toEpisodePlace(state: DramaPlayerState): EpisodePlace | null {
  const { visit, status, timeMs, completedTerminalRoute, startedSegmentKeys, selectedChoices, encounters } =
    state
  const isOver = status === 'complete'
  if (status === 'error' || (visit.pendingTerminalRoute && !isOver)) return null
  return {
    isOver,
    route: completedTerminalRoute,
    segmentKey: visit.segmentKey,
    timeMs,
    resolvedUserLineKeys: [...visit.resolvedUserLineKeys],
    resolvedDecisionKeys: [...visit.resolvedDecisionKeys],
    continuedAiLineKeys: [...visit.continuedAiLineKeys],
    startedSegmentKeys: [...startedSegmentKeys],
    selectedChoices: [...selectedChoices],
    encounters: encounters.map((one) => ({ ...one, learningItemIds: [...one.learningItemIds] })),
  }
}
