/** Words and phrases that the learner has met while playing: they become the episode's flash cards. */
export type DramaLearningEncounter = {
  segmentKey: string
  sourceType: 'user_line' | 'ai_line' | 'choice_label'
  /** The line, or the decision and its choice. */
  key: string
  learningItemIds: readonly string[]
}

/** The same log when there is nothing to learn or it was met before. */
export function appendEncounter(
  log: readonly DramaLearningEncounter[],
  place: Omit<DramaLearningEncounter, 'learningItemIds'>,
  learningItemIds: readonly string[] | null | undefined,
): readonly DramaLearningEncounter[] {
  const isKnown = log.some(
    (one) =>
      one.sourceType === place.sourceType && one.segmentKey === place.segmentKey && one.key === place.key,
  )
  return isKnown || !learningItemIds?.length ? log : [...log, { ...place, learningItemIds }]
}

export const getReviewableLearningItemIds = (log: readonly DramaLearningEncounter[]): string[] => [
  ...new Set(log.flatMap(({ learningItemIds }) => learningItemIds)),
]
