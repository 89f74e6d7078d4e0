import type {
  DramaCaption,
  DramaDecision,
  DramaMedia,
  DramaRuntimeEpisode,
  DramaRuntimeSegment,
  DramaSegmentTextLine,
  DramaSegmentTimelineEntry,
  DramaUserTurn,
} from '../types'

export const isAiCaption = ({ speakerRole }: DramaCaption) => speakerRole === 'ai'

export const getSegmentTimelineEntry = (
  episode: DramaRuntimeEpisode | null,
  segmentKey: string,
): DramaSegmentTimelineEntry | null =>
  episode?.segmentTimeline?.find((entry) => entry.segmentKey === segmentKey) ?? null

/** 0 when nobody knows. */
export function getSegmentDurationMs(episode: DramaRuntimeEpisode | null, segment: DramaRuntimeSegment) {
  const entry = getSegmentTimelineEntry(episode, segment.segmentKey)
  return entry ? entry.endMs - entry.startMs : (segment.media?.durationMs ?? 0)
}

/** The video that shows a segment. As a window of the episode's video, it has other scenes before and after it. */
export type DramaSegmentSource = { media: DramaMedia; startMs: number; isWindow: boolean }

export function resolveSegmentSource(
  episode: DramaRuntimeEpisode | null,
  { segmentKey, media }: DramaRuntimeSegment,
): DramaSegmentSource | { error: string } {
  if (episode && !episode.segmentKeys.includes(segmentKey)) {
    return { error: `Segment ${segmentKey} does not belong to active episode ${episode.episodeId}` }
  }
  if (!episode?.media) {
    return media
      ? { media, startMs: 0, isWindow: false }
      : { error: 'Episode asset payload is missing media' }
  }
  const entry = getSegmentTimelineEntry(episode, segmentKey)
  if (!entry) return { error: `Episode timeline is missing segment ${segmentKey}` }
  return { media: episode.media, startMs: entry.startMs, isWindow: true }
}

export const buildUserTurnCaptions = (turns: DramaUserTurn[]): DramaCaption[] =>
  turns.map(({ pauseMs, captions, text, ...line }) => ({
    ...line,
    speakerRole: 'user',
    startMs: pauseMs,
    endMs:
      pauseMs + (captions.length ? Math.max(...captions.map(({ endMs }) => endMs)) : line.audioDurationMs),
    text: text ?? {},
    words: captions
      .flatMap(({ words }) => words)
      .map((word) => ({ text: word.text, startMs: word.startMs + pauseMs, endMs: word.endMs + pauseMs })),
  }))

export const getUserCaptions = ({ captions, userTurns }: DramaRuntimeSegment): DramaCaption[] => [
  ...captions.filter(({ speakerRole }) => speakerRole === 'user'),
  ...buildUserTurnCaptions(userTurns),
]

const spans = ({ startMs, endMs }: DramaCaption, timeMs: number) => startMs <= timeMs && timeMs < endMs

export const resolveActiveCaption = (captions: DramaCaption[], timeMs: number) =>
  captions.find((caption) => spans(caption, timeMs)) ?? null

/** A decision lets the character finish. */
export const resolveDecisionDisplayTimeMs = ({ timeMs }: DramaDecision, captions: DramaCaption[]) =>
  Math.max(
    timeMs,
    ...captions.filter((one) => isAiCaption(one) && spans(one, timeMs)).map(({ endMs }) => endMs),
  )

export const resolveActiveDecision = (
  { decisions, captions }: DramaRuntimeSegment,
  timeMs: number,
  resolvedKeys: readonly string[],
) =>
  decisions.find(
    (decision) =>
      !resolvedKeys.includes(decision.decisionKey) &&
      resolveDecisionDisplayTimeMs(decision, captions) <= timeMs,
  ) ?? null

/** A line of the learner stays due until it has been practised. */
export const resolvePendingUserCaption = (
  userCaptions: DramaCaption[],
  timeMs: number,
  resolvedKeys: readonly string[],
) => userCaptions.find(({ startMs, lineKey }) => startMs <= timeMs && !resolvedKeys.includes(lineKey)) ?? null

/** The line to which a decision answers. */
export function resolveDecisionContextCaption(captions: DramaCaption[], decision: DramaDecision) {
  const timeMs = resolveDecisionDisplayTimeMs(decision, captions)
  const lines = captions.filter(isAiCaption)
  const [lastEnded] = lines.filter(({ endMs }) => endMs <= timeMs).sort((a, b) => b.endMs - a.endMs)
  return lastEnded ?? lines.find(({ startMs }) => startMs <= timeMs) ?? null
}

export const isTextLineDue = ({ textOverlay }: DramaSegmentTextLine, timeMs: number, durationMs: number) =>
  !!textOverlay &&
  textOverlay.startMs <= timeMs &&
  timeMs < Math.min(textOverlay.startMs + textOverlay.durationMs, durationMs)

/** The times at which a caption, a word or a text on the screen comes or goes. */
export const getDrawingMarks = ({ captions, lines }: DramaRuntimeSegment): number[] => [
  ...captions
    .flatMap((caption) => [caption, ...caption.words])
    .flatMap(({ startMs, endMs }) => [startMs, endMs]),
  ...(lines ?? []).flatMap(({ textOverlay: text }) =>
    text ? [text.startMs, text.startMs + text.durationMs] : [],
  ),
]
