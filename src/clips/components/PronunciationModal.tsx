import { PronunciationAssessmentModal } from '@/speech/PronunciationAssessmentModal'
import { useMeaning } from '../hooks/useMeaning'
import { buildPronunciationSentence, type SubtitleEntry, type WordRange } from '../model/subtitles'

type PronunciationModalProps = {
  line: SubtitleEntry
  words: WordRange
  /** The clip sounds: no recording meanwhile, however slowly it plays. */
  isReplaying: boolean
  onReplaySegment: () => void
  onClose: () => void
}

/** The practice of some words of a clip. */
export function PronunciationModal({
  line,
  words,
  isReplaying,
  onReplaySegment,
  onClose,
}: PronunciationModalProps) {
  const { text, roman = '', startTime, endTime } = buildPronunciationSentence(line, words)
  const { meaning } = useMeaning(line, words)
  return (
    <PronunciationAssessmentModal
      visible
      koreanText={text}
      romanText={roman}
      englishText={meaning}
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
