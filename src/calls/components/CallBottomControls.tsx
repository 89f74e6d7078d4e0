import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getNoteAction } from '@/speech/errorNotes'
import { PronunciationRecordButton } from '@/speech/PronunciationRecordButton'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { spacing, touchTarget } from '@/ui/tokens'
import { MIC_ACTIVE, MUTED } from './look'
import { RoundCallButton } from './RoundCallButton'

type Props = {
  recording: boolean
  isListening: boolean
  isProcessing: boolean
  voiceLevel: number
  hasSelectedChoice: boolean
  /** The microphone waits for an answer to be chosen. */
  mustChoose: boolean
  /** Why nothing can be heard: the key of a text. */
  note: string | null
  onMicPress: () => void
  onSkipSpeech: () => void
  onEndCall: () => void
}

export function CallBottomControls(props: Props) {
  const { recording, isListening, voiceLevel, hasSelectedChoice, note } = props
  const { t } = useTranslation(['common', 'lessons'])
  const onNotePress = note ? getNoteAction(note) : undefined
  return (
    <View style={styles.controls}>
      {note && (
        <AppText
          role="alert"
          variant="caption"
          color="yellowCaution"
          center
          onPress={onNotePress}
          style={onNotePress && styles.link}
          testID="call-practice-note"
        >
          {t(note, { ns: 'lessons' })}
        </AppText>
      )}
      <View style={styles.skipPlace}>
        {props.mustChoose && (
          <AppText variant="label" center style={styles.hint} testID="call-practice-choose-first">
            {t('chat.call.practice.chooseFirst')}
          </AppText>
        )}
        {hasSelectedChoice && (
          <PressableScale onPress={props.onSkipSpeech} style={styles.skip} testID="call-practice-skip">
            <AppText variant="label" style={styles.skipText}>
              {t('chat.call.practice.skipSpeaking')}
            </AppText>
          </PressableScale>
        )}
      </View>
      <View style={styles.row}>
        <View style={styles.side} />
        <PronunciationRecordButton
          size={84}
          isRecording={recording}
          isLoading={recording && !isListening}
          isProcessing={props.isProcessing}
          allowPressWhileLoading={recording}
          voiceLevel={voiceLevel}
          activeColor={MIC_ACTIVE}
          idleColor={semanticColors.white}
          iconColor={hasSelectedChoice ? semanticColors.ink : semanticColors.lineStrong}
          idleText=""
          recordingText=""
          onPress={props.onMicPress}
          testID="call-practice-record-button"
        />
        <View style={styles.side}>
          <RoundCallButton
            kind="decline"
            size={56}
            label={t('chat.call.practice.endCall')}
            onPress={props.onEndCall}
            testID="call-practice-end"
          />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  controls: { paddingHorizontal: spacing.screen, paddingBottom: spacing.lg },
  skipPlace: { height: touchTarget, alignItems: 'center', justifyContent: 'center' },
  hint: { color: MUTED },
  skip: { flex: 1, justifyContent: 'center', paddingHorizontal: spacing.lg },
  skipText: { color: MUTED, textDecorationLine: 'underline' },
  link: { textDecorationLine: 'underline' },
  row: { flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'center' },
})
