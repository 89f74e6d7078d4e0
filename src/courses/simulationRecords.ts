import type { TranslationMap } from '@/core/records/course'
import type { SegmentWordTiming } from '@/speech/types'

export type { SegmentWordTiming }

/** Segment ids from `start` to `end`, both included. */
export type SegmentRange = { start: number; end: number }

/** Whether the sound is a track of its own beside the muted picture, or the video's. */
export type SimulationAudioSource = 'separated_audio' | 'video_audio'

export type SimulationSessionEntryKind = 'default' | 'teaching_prelesson' | 'scene_conversation'

/** What a line means; read it with `getSegmentTranslation`. */
export type LineTranslations = {
  en?: string
  ja?: string
  es?: string
  de?: string
  fr?: string
  'zh-TW'?: string
  en_i18n?: TranslationMap
}

export type StoredOption = LineTranslations & {
  nextSegmentId?: number
  sentence?: string
  roman?: string
  words?: SegmentWordTiming[] | null
}

export type StoredSegment = StoredOption & {
  startTime: number
  endTime: number
  speakTime?: number
  syllableTimings?: SegmentWordTiming[] | null
  nextOptions?: StoredOption[] | null
  speaker?: string | null
  speakerName?: string
  speakerName_i18n?: TranslationMap
  kind?: string
  videoFileId?: string
  videoStoragePath?: string
  audioStoragePath?: string
  videoUrl?: string | null
  separatedAudioUrl?: string | null
  audioSource?: SimulationAudioSource
  /** The segments of the conversation that a teaching segment teaches. */
  teachingGroupStart?: number
  teachingGroupEnd?: number
}

export type TeachingSourceClip = {
  clipId?: string
  libraryClipId?: string
  url?: string
  storagePath?: string
  audioStoragePath?: string
}

/** The teaching of one stretch of the conversation, with its own media. */
export type TeachingGroupAsset = {
  groupStart: number
  groupEnd: number
  segments?: StoredSegment[]
  videoFilename?: string
  audioFilename?: string
  sourceClips?: TeachingSourceClip[]
}

/** The stored document of a simulation. A segment's id is its place in `segments`. */
export type SimulationData = {
  segments: StoredSegment[]
  characterName?: string
  teachingSegments?: StoredSegment[]
  teachingGroupAssets?: TeachingGroupAsset[]
  teachingVideoFilename?: string
  teachingAudioFilename?: string
}

/** A reply that the learner can choose. It is named by its place among the replies, counted from 1. */
export type SimulationOption = LineTranslations & {
  /** -1, or none, ends the simulation. */
  nextSegmentId?: number
  label: string
  sentence: string
  roman?: string
  words: SegmentWordTiming[]
}

export type SimulationSegment = LineTranslations & {
  startTime: number
  endTime: number
  /** On a learner's turn the character's answer begins here; on a teaching segment the expression has ended. */
  speakTime?: number
  sentence: string
  roman?: string
  words: SegmentWordTiming[]
  syllableTimings: SegmentWordTiming[]
  nextOptions: SimulationOption[]
  /** -1, or none, ends the simulation. */
  nextSegmentId?: number
  /** "user" on a learner's turn. */
  speaker?: string
  /** Who is heard, when that isn't the simulation's character. */
  speakerName?: string
  speakerName_i18n?: TranslationMap
  /** "teaching" on a teaching segment. */
  kind?: string
  videoFileId?: string
  videoStoragePath?: string
  audioStoragePath?: string
  videoUrl?: string | null
  separatedAudioUrl?: string | null
  audioSource?: SimulationAudioSource
  /** The place in the whole simulation, when the list was cut to a range. */
  sourceSegmentIndex?: number
}

export type SimulationHeader = {
  title?: string
  goal?: string
  goal_i18n?: TranslationMap
  characterName?: string
  aiRole?: string
  aiRole_i18n?: TranslationMap
  userRole?: string
  userRole_i18n?: TranslationMap
}

/** A simulation, ready to be played. */
export type SimulationMetadata = SimulationHeader & {
  characterName: string
  segments: SimulationSegment[]
  videoFilename?: string | null
  /** The version of all its media. */
  updatedAt?: string
  thumbnailUrl?: string | null
  /** What `segments` was cut to, if it was. */
  segmentRange?: SegmentRange
}

export type SimulationSceneCopy = { imageUrl?: string; text?: string }
/** The cards before and after a run. */
export type SimulationSceneData = {
  introData: SimulationSceneCopy | null
  outroData: SimulationSceneCopy | null
}

/** Where in a course a simulation was opened. */
export type SimulationIdentity = {
  videoId: string
  sceneId?: string | null
  courseItemId?: string | null
  episodeConversationId?: string | null
  sourceCourseId?: string | null
  /** "scene" or "episode_conversation". */
  sourceCourseItemDomainType?: string | null
}

export type SimulationBootRequest = SimulationIdentity & {
  segmentRange?: SegmentRange | null
  /** The stretch of the conversation whose teaching is played. */
  teachingSourceRange?: SegmentRange | null
  sessionEntryKind?: SimulationSessionEntryKind
  useTeachingSegments?: boolean
  includeThumbnail?: boolean
}

export type SimulationHydratedPlayback = {
  metadata: SimulationMetadata
  videoUrl: string
  separatedAudioUrl: string | null
  audioSource: SimulationAudioSource
  isTeachingPrelesson: boolean
}

/** Everything that the playing screen needs. */
export type SimulationBootData = SimulationHydratedPlayback & {
  resolvedSceneId: string | null
  sceneData: SimulationSceneData
}
