/*
 * Describes the shape of drama data, from small parts up to two wholes: the runtime, which carries
 * what is played, and the catalog item, which lists episodes with their access and completion.
 * Episodes, segments and routes refer to each other by plain text keys, and nothing here checks
 * that such a key leads anywhere; episodeGraph.ts looks into that. A part has to stand above the
 * schemas that use it, since they are built while the module loads.
 */
import { boolean, either, list, mapOf, number, oneOf, optional, row, text } from '@/core/schema'

const localizedText = mapOf(text)
const ids = optional(list(text))

export const captionWordSchema = row({ text, startMs: number, endMs: number })

/**
 * Spread into a line guide and into each of its i18n entries, so a list that is added here can be
 * given per entry as well.
 */
const guideLists = {
  chunks: optional(list(row({ text, meaning: text }))),
  vocab: optional(
    list(row({ word: text, meaning: text, imageUrl: optional(text), level: optional(either(text, number)) })),
  ),
  grammar: optional(
    list(
      row({
        pattern: text,
        meaning: text,
        level: optional(either(text, number)),
        examples: optional(list(text)),
      }),
    ),
  ),
}

export const lineGuideSchema = row({
  sentence: text,
  translation: text,
  ...guideLists,
  i18n: optional(mapOf(row({ sentence: optional(text), translation: optional(text), ...guideLists }))),
})

/**
 * A plain object and not a row, so that captions, user turns and choices can each spread it among
 * their own fields.
 */
const spokenLine = {
  romanization: optional(text),
  learningItemIds: ids,
  lineGuide: optional(lineGuideSchema),
}
const speaker = { speakerName: optional(text), speakerNameI18n: optional(localizedText) }

export const captionSchema = row({
  lineKey: text,
  startMs: number,
  endMs: number,
  speakerRole: text,
  text: localizedText,
  words: list(captionWordSchema),
  audioUrl: optional(text),
  audioDurationMs: optional(number),
  isMajorLearningLine: optional(boolean),
  ...speaker,
  ...spokenLine,
})

/**
 * Audio and its duration are required here, while a caption may lack both; the text is the
 * optional part instead. The nested captions have words and an end, but no start of their own.
 */
export const userTurnSchema = row({
  lineKey: text,
  pauseMs: number,
  captions: list(row({ endMs: number, words: list(captionWordSchema) })),
  audioUrl: text,
  audioDurationMs: number,
  text: optional(localizedText),
  ...speaker,
  ...spokenLine,
})

/**
 * The shape lets next_episode_id stand without a nextEpisodeId, so a reader has to check the id as
 * well, as nextEpisodeIdOf does in episodeGraph.ts.
 */
export const terminalRouteSchema = row({
  status: oneOf(['complete', 'pending_link', 'next_episode_id']),
  nextEpisodeId: optional(text),
  nextEpisode: optional(
    row({
      availabilityStatus: optional(text),
      publishStatus: optional(text),
      readinessStatus: optional(text),
    }),
  ),
})

export const endingRouteSchema = row({
  type: oneOf(['ending']),
  terminalRoute: optional(terminalRouteSchema),
})

/**
 * The type tells the routes apart: a jump must name its target segment, an ending may carry a
 * terminal route, and resume has nothing more.
 */
export const choiceSchema = row({
  choiceKey: text,
  label: localizedText,
  route: either(
    row({ type: oneOf(['jump_segment']), targetSegmentKey: text }),
    either(endingRouteSchema, row({ type: oneOf(['resume']) })),
  ),
  audioUrl: optional(text),
  slowAudioUrl: optional(text),
  audioDurationMs: optional(number),
  words: optional(list(captionWordSchema)),
  requiresPractice: optional(boolean),
  ...spokenLine,
})

export const decisionSchema = row({
  decisionKey: text,
  timeMs: number,
  prompt: localizedText,
  learningItemIds: ids,
  choices: list(choiceSchema),
})

/**
 * A line may have no overlay, but one that is there needs its timing, place, size, color and font
 * together.
 */
export const textLineSchema = row({
  lineKey: text,
  sourceText: text,
  translations: optional(localizedText),
  textOverlay: optional(
    row({
      startMs: number,
      durationMs: number,
      xRatio: number,
      yRatio: number,
      boxWidthRatio: number,
      fontSizeRatio: number,
      color: text,
      fontFamily: text,
    }),
  ),
})

export const mediaSchema = row({ playbackId: text, playbackPolicy: text, durationMs: optional(number) })

export const segmentSchema = row({
  segmentKey: text,
  title: optional(text),
  media: optional(mediaSchema),
  captions: list(captionSchema),
  userTurns: list(userTurnSchema),
  decisions: list(decisionSchema),
  lines: optional(list(textLineSchema)),
  episodeEndings: optional(list(terminalRouteSchema)),
})

export const timelineEntrySchema = row({ segmentKey: text, startMs: number, endMs: number })

export const episodeSchema = row({
  episodeId: text,
  title: text,
  titleI18n: localizedText,
  availabilityStatus: text,
  rootSegmentKey: text,
  segmentKeys: list(text),
  endingRoutes: optional(list(terminalRouteSchema)),
  mediaMode: optional(text),
  media: optional(mediaSchema),
  segmentTimeline: optional(list(timelineEntrySchema)),
  introThumbnailUrl: optional(text),
  outroThumbnailUrl: optional(text),
})

/**
 * The version is any number here; below 2, episodeGraph.ts skips its episode checks.
 */
export const runtimeSchema = row({
  schemaVersion: number,
  dramaId: text,
  publishedVersionId: optional(either(text, number)),
  title: text,
  titleI18n: localizedText,
  availabilityStatus: text,
  startSegmentKey: text,
  sourceLocale: text,
  defaultLocale: text,
  posterUrl: optional(text),
  episodes: list(episodeSchema),
  segments: list(segmentSchema),
})

/**
 * Looser than the runtime, where title and titleI18n are required: here they may be absent, and so
 * may the text of a single entry in a map.
 */
const catalogTexts = {
  title: optional(text),
  titleI18n: optional(mapOf(optional(text))),
  description: optional(text),
  descriptionI18n: optional(mapOf(optional(text))),
}

export const catalogEpisodeSchema = row({
  episodeId: text,
  ...catalogTexts,
  displayOrder: number,
  availabilityStatus: text,
  accessStatus: optional(text),
  isPlayable: optional(boolean),
  requiresPreviousCompletion: optional(boolean),
  isCompleted: optional(boolean),
  lastViewedAt: optional(text),
  thumbnailUrl: optional(text),
  introThumbnailUrl: optional(text),
  outroThumbnailUrl: optional(text),
})

export const catalogItemSchema = row({
  dramaId: text,
  ...catalogTexts,
  posterUrl: optional(text),
  availabilityStatus: text,
  isStoryVisible: optional(boolean),
  storyCategoryId: optional(text),
  storyCategoryLabel: optional(text),
  storyLevel: optional(number),
  episodes: list(catalogEpisodeSchema),
})
