import type { RefObject } from 'react'
import type { PronunciationAttempt, PronunciationCompletion, SegmentWordTiming } from './types'

export type VideoSimulationPronunciationModalProps = {
  /** Mounted only while true; every showing starts afresh. */
  visible: boolean
  /** A press beside the card. */
  onClose: () => void
  /** The learner moves on: after a pass, with "Next" or "Skip", or with "I can't speak now". */
  onContinue: () => Promise<void> | void
  /** The last score, just before `onContinue`. Not called when there is none. */
  onPronunciationComplete?: (completion: PronunciationCompletion) => void
  /** The sentence; "_" is a blank. */
  koreanText: string
  englishText?: string
  /** Empty: no romanization line. */
  romanText?: string
  /** Romanization of what was heard. */
  showRoman?: boolean
  /** Timings on the clock of the sample. */
  words?: SegmentWordTiming[]
  videoId?: string
  segmentIndex?: number
  optionIndex?: number
  sceneId?: string
  preloadedAudioUrl?: string
  /** Given: a button plays the sentence slowly. */
  preloadedSlowAudioUrl?: string
  /** A download of the sample that is still going on. */
  preloadPromise?: Promise<unknown>
  /** Play the sample on opening; on unless the host plays the reference itself. */
  shouldAutoPlaySampleAudio?: boolean
  playbackSpeed?: number
  updatedAt?: string | number
  isPreLesson?: boolean
  isLastSegment?: boolean
  /** The line is said again: some words are hidden, more with each repetition. */
  isPreviousSegment?: boolean
  repetitionCount?: number
  /** Before a recording starts. */
  onPauseVideo?: () => Promise<void> | void
  /** Before a replay, and when the practice closes without going on. */
  onResumeVideo?: () => Promise<void> | void
  /** A teaching sentence, whose reference the host plays. */
  isTeachingReferenceMode?: boolean
  isTeachingReadyToRecord?: boolean
  isTeachingLooping?: boolean
  onReplayReferenceAudio?: () => Promise<void> | void
  /** The words follow the host's playback, in seconds. */
  externalKaraokeEnabled?: boolean
  externalKaraokeTimeRef?: RefObject<number>
  externalKaraokeEndTime?: number
  /** Once for every finished attempt, when video, segment and option are known. */
  onAttemptComplete?: (attempt: PronunciationAttempt) => void
  /** Points to the slow replay while it is not empty. */
  coachHintText?: string
  onCoachHintDismiss?: () => void
  /** Given: the card has a button for the notes. */
  onNotesPress?: () => void
  /** From here down a press beside the card closes the practice. */
  backdropPressTopOffset?: number
}

/** Saying one line of a simulation or a drama, over its video. */
export function VideoSimulationPronunciationModal(_props: VideoSimulationPronunciationModalProps) {
  return null
}
