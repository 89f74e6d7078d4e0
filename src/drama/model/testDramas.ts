import type {
  DramaCaption,
  DramaChoice,
  DramaChoiceRoute,
  DramaDecision,
  DramaRuntimeEpisode,
  DramaRuntimePayload,
  DramaRuntimeSegment,
  DramaUserTurn,
} from '../types'

/** Small dramas for tests. Every segment lasts `SEGMENT_MS`. */
const SEGMENT_MS = 5000

export const says = (lineKey: string, startMs: number, endMs: number): DramaCaption => ({
  lineKey,
  startMs,
  endMs,
  speakerRole: 'ai',
  text: { ko: '안녕', en: 'Hi' },
  words: [{ text: '안녕', startMs, endMs }],
  learningItemIds: [lineKey],
  isMajorLearningLine: true,
})

export const turn = (lineKey: string, pauseMs: number, audioDurationMs = 500): DramaUserTurn => ({
  lineKey,
  pauseMs,
  audioDurationMs,
  audioUrl: 'turn.mp3',
  captions: [],
  learningItemIds: [lineKey],
})

export const jump = (targetSegmentKey: string): DramaChoiceRoute => ({
  type: 'jump_segment',
  targetSegmentKey,
})
export const RESUME: DramaChoiceRoute = { type: 'resume' }
export const ending = (nextEpisodeId?: string) =>
  ({
    type: 'ending',
    terminalRoute:
      nextEpisodeId === undefined ? { status: 'complete' } : { status: 'next_episode_id', nextEpisodeId },
  }) satisfies DramaChoiceRoute

export const choice = (
  choiceKey: string,
  route: DramaChoiceRoute,
  more?: Partial<DramaChoice>,
): DramaChoice => ({
  choiceKey,
  route,
  label: { ko: '네', en: 'Yes' },
  learningItemIds: [choiceKey],
  ...more,
})

export const asks = (timeMs: number, ...choices: DramaChoice[]): DramaDecision => ({
  decisionKey: `at-${timeMs}`,
  timeMs,
  prompt: {},
  choices,
})

export const cutsTo = (segmentKey: string, timeMs = SEGMENT_MS) =>
  asks(timeMs, choice('no_choice', jump(segmentKey), { learningItemIds: [] }))

export const ends = (timeMs = SEGMENT_MS, route: DramaChoiceRoute = ending()) =>
  asks(timeMs, choice('__episode_terminal_route__', route, { learningItemIds: [] }))

export const segment = (
  segmentKey: string,
  parts: Partial<DramaRuntimeSegment> = {},
): DramaRuntimeSegment => ({
  segmentKey,
  media: { playbackId: segmentKey, playbackPolicy: 'signed', durationMs: SEGMENT_MS },
  captions: [],
  userTurns: [],
  decisions: [],
  ...parts,
})

export const episode = (
  episodeId: string,
  segmentKeys: string[],
  more?: Partial<DramaRuntimeEpisode>,
): DramaRuntimeEpisode => ({
  episodeId,
  title: '밤',
  titleI18n: {},
  availabilityStatus: 'published',
  rootSegmentKey: segmentKeys[0] ?? '',
  segmentKeys,
  ...more,
})

/** One episode, "e1", with a video for each segment. */
export function drama(
  segments: DramaRuntimeSegment[],
  more?: Partial<DramaRuntimePayload>,
): DramaRuntimePayload {
  const keys = segments.map(({ segmentKey }) => segmentKey)
  return {
    schemaVersion: 2,
    dramaId: 'd',
    title: '드라마',
    titleI18n: {},
    availabilityStatus: 'published',
    startSegmentKey: keys[0] ?? '',
    sourceLocale: 'ko',
    defaultLocale: 'en',
    episodes: [episode('e1', keys)],
    segments,
    ...more,
  }
}

/** The same as one video, with the segments one after the other. */
export function oneVideoDrama(segments: DramaRuntimeSegment[]): DramaRuntimePayload {
  const keys = segments.map(({ segmentKey }) => segmentKey)
  const segmentTimeline = keys.map((segmentKey, index) => ({
    segmentKey,
    startMs: index * SEGMENT_MS,
    endMs: (index + 1) * SEGMENT_MS,
  }))
  const media = { playbackId: 'whole', playbackPolicy: 'public' }
  return drama(segments, { episodes: [episode('e1', keys, { media, segmentTimeline })] })
}
