import type { PronunciationContext, PronunciationResult, SegmentReplay, WordAlignmentEntry } from './types'

export type PronunciationAssessmentModalProps = {
  /** Mounted only while true; every showing starts afresh. */
  visible: boolean
  koreanText: string
  romanText?: string
  englishText?: string
  /** The practice closes itself: close button, backdrop, system back, a skip without `onSkip`, auto close. */
  onClose: () => void
  /** Called right after `onClose`. */
  onContinue?: () => void
  /** Once for every finished attempt; the score is null when it ended with an error or in silence. */
  onResult?: (result: PronunciationResult) => void
  autoStart?: boolean
  /** Closes 1.5 seconds after a right answer. */
  autoCloseOnSuccess?: boolean
  mode?: 'dark' | 'light'
  /** A sheet over the screen, or a card inside it. */
  variant?: 'modal' | 'embedded'
  context?: PronunciationContext
  disableFeedbackSound?: boolean
  /** No second attempt once there is a result. Silence and errors don't use it up. */
  singleAttempt?: boolean
  /** Plays the caller's own recording of the sentence; offered as a replay button. */
  onRetry?: () => Promise<void> | void
  /** Plays the passage again that holds the sentence; offered as a replay button. */
  onReplay?: SegmentReplay
  resultPillVariant?: 'simulation' | 'default'
  hideScoreOverlay?: boolean
  /** Offers "I can't speak now" after a failed attempt. Without a recogniser it is always offered. */
  showSkip?: boolean
  skipLabel?: string
  onSkip?: () => void
  showTranslationWordMapping?: boolean
  wordAlignment?: WordAlignmentEntry[]
  compact?: boolean
  /** The caller's own sound is playing: no recording meanwhile. */
  isAudioPlaying?: boolean
  /** A result shown as a bar in place of the header. */
  headerResult?: { isCorrect: boolean; score: number }
  /** Characters that stay hidden until they are heard. */
  maskedCharIndexes?: ReadonlySet<number>
  onRevealMaskedChar?: (index: number) => void
  /** The name of the replay button. */
  repeatLabel?: string
  testID?: string
  accessibilityLabel?: string
}

/** The practice of one sentence: hear it, say it, see word by word what was understood. */
export function PronunciationAssessmentModal(_props: PronunciationAssessmentModalProps) {
  return null
}
