import { getSegmentTranslation } from '@/core/contentTranslation'
import { PronunciationAssessmentModal } from '@/speech/PronunciationAssessmentModal'
import type { SubtitleEntry } from '../model/subtitles'

type PronunciationModalProps = {
  sentence: SubtitleEntry
  /** The clip sounds: no recording meanwhile, however slowly it plays. */
  isReplaying: boolean
  onReplaySegment: () => void
  onClose: () => void
}

/** The practice of some words of a clip. */
export function PronunciationModal({
  sentence,
  isReplaying,
  onReplaySegment,
  onClose,
}: PronunciationModalProps) {
  const { text, roman = '', startTime, endTime } = sentence
  return (
    <PronunciationAssessmentModal
      visible
      koreanText={text}
      romanText={roman}
      englishText={getSegmentTranslation(sentence)}
      onReplay={{ handler: onReplaySegment, startTime, endTime }}
      isAudioPlaying={isReplaying}
      onClose={onClose}
      autoCloseOnSuccess
      autoStart={false}
      context="video"
      testID="clip-pronunciation"
    />
  )
}
