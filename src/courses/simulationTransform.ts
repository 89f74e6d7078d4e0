import type {
  LineTranslations,
  SegmentRange,
  SimulationData,
  SimulationHeader,
  SimulationMetadata,
  SimulationOption,
  SimulationSegment,
  StoredOption,
  StoredSegment,
} from './simulationRecords'

/** A segment that opens with a longer silence leaves it to the learner. */
const SILENCE_DETECTION_THRESHOLD_SEC = 2
/** The character's answer is taken up this long before its first word. */
const ANSWER_LEAD_SEC = 0.5

export const roundPlaybackTime = (seconds: number): number => Math.round(seconds * 100) / 100

/** The bounds in order, and none below zero. */
export function normalizeSegmentRange(range: SegmentRange | null | undefined): SegmentRange | null {
  if (!range) return null
  const start = Math.max(0, Math.min(range.start, range.end))
  return { start, end: Math.max(start, range.start, range.end) }
}

const translationsOf = (line: LineTranslations): LineTranslations => ({
  en: line.en,
  ja: line.ja ?? line.en_i18n?.ja ?? undefined,
  es: line.es ?? line.en_i18n?.es ?? undefined,
  de: line.de ?? line.en_i18n?.de ?? undefined,
  fr: line.fr ?? line.en_i18n?.fr ?? undefined,
  'zh-TW': line['zh-TW'] ?? line.en_i18n?.zhHant ?? undefined,
  en_i18n: line.en_i18n,
})

const toLine = (stored: StoredOption) => ({
  ...translationsOf(stored),
  nextSegmentId: stored.nextSegmentId,
  sentence: stored.sentence ?? '',
  roman: stored.roman,
  words: stored.words ?? [],
})

const toOption = (stored: StoredOption): SimulationOption => ({
  ...toLine(stored),
  label: stored.sentence ?? '',
})

export function autoDetectSpeaker({ kind, speaker, words, startTime }: StoredSegment): string | undefined {
  if (kind === 'teaching') return undefined
  if (speaker !== undefined) return speaker ?? undefined
  const first = words?.[0]
  return first && first.startTime - startTime > SILENCE_DETECTION_THRESHOLD_SEC ? 'user' : undefined
}

function toSegment(stored: StoredSegment): SimulationSegment {
  const speaker = autoDetectSpeaker(stored)
  const answer = speaker === 'user' ? stored.words?.[0] : undefined
  return {
    ...toLine(stored),
    startTime: stored.startTime,
    endTime: stored.endTime,
    speakTime: answer ? roundPlaybackTime(answer.startTime - ANSWER_LEAD_SEC) : stored.speakTime,
    syllableTimings: stored.syllableTimings ?? [],
    nextOptions: (stored.nextOptions ?? []).map(toOption),
    speaker,
    speakerName: stored.speakerName,
    speakerName_i18n: stored.speakerName_i18n,
    kind: stored.kind,
    videoFileId: stored.videoFileId,
    videoStoragePath: stored.videoStoragePath,
    audioStoragePath: stored.audioStoragePath,
    videoUrl: stored.videoUrl ?? null,
    separatedAudioUrl: stored.separatedAudioUrl ?? null,
    audioSource: stored.audioSource,
  }
}

export function transformSegmentsToMeta(
  segments: StoredSegment[],
  header: SimulationHeader = {},
): SimulationMetadata {
  if (!Array.isArray(segments)) throw new Error('Invalid data structure: segments is missing or not an array')
  return { ...header, characterName: header.characterName ?? '', segments: segments.map(toSegment) }
}

export const transformDataToMeta = (data: SimulationData, header?: SimulationHeader): SimulationMetadata =>
  transformSegmentsToMeta(data.segments, { ...header, characterName: data.characterName })
