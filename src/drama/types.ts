import type { Infer } from '@/core/schema'
import type * as schemas from './model/dramaSchemas'

/** A published drama as the backend sends it. Times are milliseconds from the start of their segment. */
export type DramaRuntimePayload = Infer<typeof schemas.runtimeSchema>
export type DramaRuntimeEpisode = Infer<typeof schemas.episodeSchema>
export type DramaRuntimeSegment = Infer<typeof schemas.segmentSchema>
/** Where a segment lies in the video of its episode. */
export type DramaSegmentTimelineEntry = Infer<typeof schemas.timelineEntrySchema>
export type DramaMedia = Infer<typeof schemas.mediaSchema>
export type DramaCaption = Infer<typeof schemas.captionSchema>
export type DramaCaptionWord = Infer<typeof schemas.captionWordSchema>
/** A line of the learner; its words count from the start of its recording. */
export type DramaUserTurn = Infer<typeof schemas.userTurnSchema>
export type DramaDecision = Infer<typeof schemas.decisionSchema>
export type DramaChoice = Infer<typeof schemas.choiceSchema>
export type DramaChoiceRoute = DramaChoice['route']
export type DramaEndingRoute = Extract<DramaChoiceRoute, { type: 'ending' }>
export type DramaTerminalRoute = Infer<typeof schemas.terminalRouteSchema>
export type DramaLineGuide = Infer<typeof schemas.lineGuideSchema>
export type DramaSegmentTextLine = Infer<typeof schemas.textLineSchema>
/** Locale → text. */
export type DramaLocalizedText = Record<string, string | null | undefined>

/** The notes of one line in the learner's language. */
export type DramaResolvedLineGuide = {
  sentence: string
  romanization?: string
  translation: string
  chunks: NonNullable<DramaLineGuide['chunks']>
  vocab: NonNullable<DramaLineGuide['vocab']>
  grammar: NonNullable<DramaLineGuide['grammar']>
}

export type DramaCatalogEpisode = Infer<typeof schemas.catalogEpisodeSchema> & {
  isFlashCardsCompleted?: boolean
}
export type DramaCatalogItem = Omit<Infer<typeof schemas.catalogItemSchema>, 'episodes'> & {
  episodes: DramaCatalogEpisode[]
}

export type DramaRouteMode = 'episode' | 'legacy-drama'
export type DramaEntrySource = 'onboarding' | 'library' | 'story' | 'unknown'
export type DramaFallbackPath = '/(tabs)/home' | '/(tabs)/story' | '/(tabs)/library'
