import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { buildTranscriptRomanization } from '@/speech/buildTranscriptRomanization'
import { PronunciationRecordButton } from '@/speech/PronunciationRecordButton'
import { shouldShowTranscriptPill } from '@/speech/shouldShowTranscriptPill'
import { usePracticePlayback } from '@/speech/usePracticePlayback'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import type { SpokenAttempt } from '../hooks/useSpokenAttempt'
import { ConversationPracticeTranscriptPill } from './ConversationPracticeTranscriptPill'

const ACTIVE_COLOR = '#FB318C'

export type RecordTrayProps = {
  attempt: SpokenAttempt
  korean: string
  /** Empty for learners who don't want it. */
  romanization: string
  /** Nothing can be recorded for the moment. */
  isPaused: boolean
  /** The card needs no more words. */
  isOver: boolean
  onSkip: () => void
}

/** What was heard, the button to speak, and the way on without speaking. */
export function RecordTray({ attempt, korean, romanization, isPaused, isOver, onSkip }: RecordTrayProps) {
  const { t } = useTranslation('lessons')
  const playback = usePracticePlayback()
  const { isLow } = useAppWindow()
  const { transcript, isListening, isLoading, isAvailable, recordingUri } = attempt
  const isLocked = attempt.isLocked || isOver
  const isResultState = !isListening && (attempt.hasFinalTranscript || attempt.result !== null)
  const heardRomanization =
    isResultState && romanization ? buildTranscriptRomanization(transcript, korean, romanization) : ''
  const isPillVisible = shouldShowTranscriptPill({
    displayTranscript: transcript,
    isRecording: isListening,
    isLoading,
    hasFinalTranscript: attempt.hasFinalTranscript,
    hasResult: attempt.result !== null,
  })
  /** Half of a low window has no room for a line of its own for the link. */
  const isSkipBeside = isLow && isAvailable
  const skip = !isListening && !isLoading && (
    <PressableScale onPress={onSkip} style={styles.skip} testID="btn-pronunciation-card-skip">
      <AppText variant={isSkipBeside ? 'caption' : 'label'} color="inkSoft" center style={styles.link}>
        {t('renderers.conversationPractice.cantSpeakNow')}
      </AppText>
    </PressableScale>
  )

  return (
    <View testID="compact-pronunciation-record-tray">
      {isPillVisible && (
        <View style={styles.heard}>
          <ConversationPracticeTranscriptPill
            bottom={0}
            maxHeight={HEARD}
            displayTranscript={transcript}
            isResultState={isResultState}
            romanization={heardRomanization}
            shouldShowRoman={heardRomanization !== ''}
            shouldShowSpeaker={isResultState && recordingUri !== null}
            onPlayUserRecording={() => recordingUri && void playback.playRecording(recordingUri)}
          />
        </View>
      )}
      {!isLocked && !isSkipBeside && <View style={styles.skipPlace}>{skip}</View>}
      {!isLocked && isAvailable && (
        <View style={styles.record}>
          <View style={styles.side} />
          <PronunciationRecordButton
            isRecording={isListening}
            isLoading={isLoading}
            isProcessing={attempt.isProcessing}
            isReplaying={isPaused}
            voiceLevel={attempt.voiceLevel}
            onPress={() => {
              playback.stop()
              void attempt.press()
            }}
            size={isLow ? 72 : 84}
            activeColor={ACTIVE_COLOR}
            idleColor={semanticColors.point}
            idleText=""
            recordingText=""
            replayingText=""
            testID="scene-pronunciation-record-button"
          />
          <View style={styles.side}>{isSkipBeside && skip}</View>
        </View>
      )}
    </View>
  )
}

const HEARD = 64

const styles = StyleSheet.create({
  heard: { height: HEARD },
  skipPlace: { height: touchTarget, alignItems: 'center' },
  skip: { maxWidth: '100%', minHeight: touchTarget, justifyContent: 'center', paddingHorizontal: spacing.sm },
  link: { textDecorationLine: 'underline' },
  record: { flexDirection: 'row', alignItems: 'center', paddingBottom: spacing.sm },
  side: { flex: 1, alignItems: 'center' },
})
