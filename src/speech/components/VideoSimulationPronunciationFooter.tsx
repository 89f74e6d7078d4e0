import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { PressableScale } from '@/ui/PressableScale'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { buildTranscriptRomanization } from '../buildTranscriptRomanization'
import { getErrorNote } from '../errorNotes'
import type { PronunciationPracticeController } from '../hooks/useVideoSimulationPronunciationModalController'
import { PronunciationRecordButton } from '../PronunciationRecordButton'
import type { VideoSimulationPronunciationModalProps } from '../VideoSimulationPronunciationModal'
import { ChevronRightIcon } from './icons'
import { LiveTranscriptPill } from './TranscriptPill'

type Props = VideoSimulationPronunciationModalProps & { controller: PronunciationPracticeController }

const ACTIVE_COLOR = '#FB318C'

/** The microphone, what it hears, and the ways on. */
export function VideoSimulationPronunciationFooter(props: Props) {
  const { controller } = props
  const { t } = useTranslation(['lessons', 'video'])
  const { state, isRetryOffered, isCorrect, isBusy } = controller
  const { isLow, isFlat, isNarrow, isTight } = useAppWindow()
  const isBeside = isFlat && !isTight
  const hasWayOnBeside = isBeside && controller.isNextShown
  return (
    <View style={[styles.footer, isLow && styles.low, isFlat && styles.flat, isBeside && styles.row]}>
      <View style={isBeside ? styles.beside : styles.above}>
        <Above {...props} />
      </View>
      {!controller.isRecordButtonHidden && (
        <PronunciationRecordButton
          isRecording={state.isListening}
          isLoading={state.isLoading}
          isProcessing={state.isProcessing}
          voiceLevel={state.voiceLevel}
          disabled={controller.isRecordButtonDisabled}
          size={isTight ? 56 : isLow ? 64 : 80}
          activeColor={isRetryOffered ? '#EF4444' : ACTIVE_COLOR}
          idleIcon={isRetryOffered ? 'reset' : 'mic'}
          idleColor={isRetryOffered ? semanticColors.white : semanticColors.point}
          iconColor={isRetryOffered ? '#111111' : semanticColors.white}
          idleText=""
          recordingText=""
          onPress={isRetryOffered ? controller.handleResetRetryState : controller.handleToggleRecording}
          testID="btn-simulation-pronunciation-record"
        />
      )}
      {!isTight && (
        <AppText weight="bold" color="white" center style={isBeside ? styles.beside : styles.label}>
          {isRetryOffered && !hasWayOnBeside && t('video:simulation.retryFeedbackAction')}
          {controller.isSpeakingOffered && t('speech.tapToSpeak')}
        </AppText>
      )}
      {controller.isNextShown && !isBusy && (
        <PressableScale
          accessibilityLabel={t(isCorrect ? 'common:buttons.next' : 'common:buttons.skip')}
          onPress={controller.handleContinueWithFeedbackSync}
          style={[isCorrect ? styles.next : styles.skip, isFlat && styles.flatWayOn]}
          testID="btn-simulation-pronunciation-next"
        >
          {(isCorrect || !isTight) && (
            <AppText variant={isCorrect ? 'body' : 'label'} weight="bold" color="white">
              {t(isCorrect ? 'common:buttons.next' : 'common:buttons.skip')}
            </AppText>
          )}
          {(isCorrect || isTight || !isNarrow) && (
            <ChevronRightIcon size={isCorrect ? 20 : 16} color={semanticColors.white} />
          )}
        </PressableScale>
      )}
    </View>
  )
}

/** One thing at a time: what is heard, what was heard, why nothing was, or the way on. */
function Above({ controller, koreanText, romanText, showRoman = true, coachHintText }: Props) {
  const { t } = useTranslation(['lessons', 'video'])
  const { state, isBusy, isRetryOffered, isSkipLinkShown, isNextShown } = controller
  const { isLow, isTight } = useAppWindow()
  if (isBusy) {
    const transcript = state.partialTranscript || state.finalTranscript
    return transcript.trim() ? <LiveTranscriptPill transcript={transcript} /> : null
  }
  const note = getErrorNote(state.isAvailable, state.error)
  const heard = state.finalTranscript.trim()
  return (
    <>
      {note && (
        <View style={styles.toast}>
          <AppText
            accessibilityLiveRegion="polite"
            variant="label"
            color="white"
            center
            testID="pronunciation-note"
          >
            {t(note)}
          </AppText>
        </View>
      )}
      {isRetryOffered && heard !== '' && (
        <View style={styles.toast} testID="toast-simulation-pronunciation-feedback">
          <AppText color="white" numberOfLines={2} testID="text-simulation-pronunciation-feedback-transcript">
            {heard}
          </AppText>
          {showRoman && !!romanText && (
            <AppText variant="caption" numberOfLines={1} style={styles.dim}>
              {buildTranscriptRomanization(heard, koreanText, romanText)}
            </AppText>
          )}
        </View>
      )}
      {isSkipLinkShown && !(isLow && note && isNextShown) && !(isTight && coachHintText) && (
        <PressableScale
          accessibilityLabel={t('video:simulation.cantSpeakNow')}
          hitSlop={{ top: 8, bottom: 8, left: 16, right: 16 }}
          onPress={controller.handleAutoContinueWithFeedbackSync}
          style={styles.link}
          testID="btn-simulation-pronunciation-skip"
        >
          <AppText weight="bold" color="white" center>
            {t('video:simulation.cantSpeakNow')}
          </AppText>
        </PressableScale>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  footer: { minHeight: 204, alignItems: 'center', justifyContent: 'flex-end' },
  low: { minHeight: 154 },
  // The card above needs the height.
  flat: { minHeight: 76 },
  row: { flexDirection: 'row', alignItems: 'center' },
  beside: { flex: 1 },
  flatWayOn: { bottom: 10 },
  above: { flexGrow: 1, alignSelf: 'stretch', justifyContent: 'flex-end', paddingBottom: spacing.sm },
  toast: {
    alignSelf: 'center',
    maxWidth: '90%',
    marginBottom: spacing.xs,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: radius.xl,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  dim: { color: 'rgba(255, 255, 255, 0.75)' },
  link: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.md },
  label: { minHeight: 28, marginTop: 2 },
  next: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 40,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    borderRadius: radius.lg,
    borderWidth: 1.5,
    borderColor: 'rgba(255, 255, 255, 0.7)',
    backgroundColor: '#000000',
  },
  // Beside the microphone also where the word is long.
  skip: {
    position: 'absolute',
    right: -spacing.sm,
    bottom: 50,
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: spacing.md,
    paddingRight: spacing.xs,
    borderRadius: radius.full,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
})
