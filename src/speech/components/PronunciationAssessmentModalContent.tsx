import { type ReactNode, Suspense } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { IconButton } from '@/ui/IconButton'
import { CloseIcon } from '@/ui/icons'
import { PressableScale } from '@/ui/PressableScale'
import { SystemBack } from '@/ui/SystemBack'
import { semanticColors } from '@/ui/semanticColors'
import { radius, spacing } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { buildTranscriptRomanization } from '../buildTranscriptRomanization'
import { getErrorNote } from '../errorNotes'
import type { PronunciationAssessmentController } from '../hooks/usePronunciationAssessmentModalController'
import { resultWord } from '../model/resultWord'
import type { PronunciationAssessmentModalProps } from '../PronunciationAssessmentModal'
import { PronunciationRecordButton } from '../PronunciationRecordButton'
import { PronunciationResultStatusBar } from '../PronunciationResultStatusBar'
import { practiceAddOns } from '../practiceAddOns'
import { StreamingWordVisualization } from '../StreamingWordVisualization'
import { shouldShowTranscriptPill } from '../shouldShowTranscriptPill'
import { AssessmentResultBanner } from './AssessmentResultBanner'
import { SpeakerIcon } from './icons'
import { MicrophonePermissionCard } from './MicrophonePermissionCard'
import { LiveTranscriptPill, ResultTranscriptPill } from './TranscriptPill'

type Props = PronunciationAssessmentModalProps & { controller: PronunciationAssessmentController }

const ACTIVE_COLOR = '#FB318C'
const EMBEDDED_TRANSCRIPT_SLOT_HEIGHT = 52
const TRANSCRIPT_SLOT_HEIGHT = 76

/** What stands on the sheet or the card, from the result at the top to the microphone at the bottom. */
export function PronunciationAssessmentModalContent(props: Props) {
  const { controller, variant = 'modal', mode = 'dark', compact = false, context } = props
  const { state, isCorrect } = controller
  const isEmbedded = variant === 'embedded'
  const isTight = useAppWindow().isLow && !isEmbedded
  return (
    <>
      {!props.hideHeader && <Header {...props} />}
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[
          styles.body,
          compact && styles.compactBody,
          props.headerResult && !compact && styles.belowResult,
        ]}
        showsVerticalScrollIndicator={false}
      >
        <StreamingWordVisualization
          koreanText={props.koreanText}
          englishText={props.englishText}
          romanText={props.romanText}
          wordFeedbacks={state.wordFeedbacks}
          finalScore={state.finalScore}
          mode={mode}
          compact={compact || isTight}
          maskedCharIndexes={props.maskedCharIndexes}
          onRevealMaskedChar={props.onRevealMaskedChar}
          showTranslationWordMapping={props.showTranslationWordMapping}
          wordAlignment={props.wordAlignment}
          revealRomanizationByDefault={props.showRoman ?? context === 'lesson'}
        />
        <ReplayButton {...props} />
      </ScrollView>
      {props.resultPillVariant === 'simulation' && state.finalScore !== null && (
        <ResultPill score={state.finalScore} isCorrect={isCorrect} />
      )}
      <View style={[styles.controls, compact && styles.compactControls]}>
        <Invitation controller={controller}>
          <View
            style={[
              styles.slot,
              { minHeight: isEmbedded || isTight ? EMBEDDED_TRANSCRIPT_SLOT_HEIGHT : TRANSCRIPT_SLOT_HEIGHT },
            ]}
          >
            <Transcript {...props} />
          </View>
          <SkipButton {...props} compact={compact || isTight} />
        </Invitation>
        {!controller.isLocked && <RecordRow {...props} compact={compact || isTight} />}
      </View>
      {controller.permissionVariant && (
        <MicrophonePermissionCard
          variant={controller.permissionVariant}
          isInPage={isEmbedded}
          onAllow={controller.handleAllowMicrophone}
          onClose={controller.handleClose}
        />
      )}
    </>
  )
}

/**
 * The day's invitation stands where nothing has been heard yet, so that it covers neither the sentence nor the
 * microphone.
 */
function Invitation({
  controller,
  children,
}: {
  controller: PronunciationAssessmentController
  children: ReactNode
}) {
  const { DailyPopup } = practiceAddOns
  const { popup, handleJoinDiscord } = controller
  if (!DailyPopup || !popup.isShown) return children
  return (
    <Suspense fallback={children}>
      <SystemBack onBack={popup.close} />
      <View style={styles.invitation}>
        <DailyPopup isLow onClose={popup.close} onJoinDiscord={handleJoinDiscord} />
      </View>
    </Suspense>
  )
}

function Header({ controller, headerResult, variant, mode, compact, resultPillVariant }: Props) {
  const { t } = useTranslation('lessons')
  const { finalScore, error } = controller.state
  if (headerResult) return <PronunciationResultStatusBar result={headerResult} />
  const showsBanner = error !== null || finalScore === null || resultPillVariant !== 'simulation'
  const isEmbedded = variant === 'embedded'
  return (
    <View style={[styles.header, compact && styles.compactHeader]}>
      <View style={styles.headerSide} />
      <View style={styles.headerMiddle}>
        {showsBanner && <AssessmentResultBanner pronScore={finalScore} error={error} mode={mode} />}
      </View>
      {isEmbedded ? (
        <View style={styles.headerSide} />
      ) : (
        <IconButton
          icon={CloseIcon}
          label={t('speech.close')}
          color="#8E8E93"
          onPress={controller.handleClose}
          testID="btn-pronunciation-assessment-close"
        />
      )}
    </View>
  )
}

/**
 * The caller's own recording of the sentence, or the passage that it comes from. On a lesson's card the button beside
 * the microphone plays it.
 */
function ReplayButton({
  controller,
  context,
  singleAttempt,
  onReplay,
  onRetry,
  repeatLabel,
  isAudioPlaying,
  mode,
}: Props) {
  const { t } = useTranslation('lessons')
  if (context === 'lesson' || singleAttempt || !(onReplay || onRetry)) return null
  const isPlaying = controller.isReplaying || isAudioPlaying
  const isDark = mode !== 'light'
  return (
    <PressableScale
      accessibilityLabel={repeatLabel ?? t('speech.playAgain')}
      disabled={controller.isBusy || isPlaying}
      onPress={controller.handleRetryReplay}
      style={[styles.replay, isDark && styles.darkReplay]}
      testID="btn-pronunciation-replay"
    >
      <SpeakerIcon size={18} color={isDark ? semanticColors.white : semanticColors.inkSoft} />
      <AppText variant="label" weight="semibold" color={isDark ? 'white' : 'inkSoft'}>
        {repeatLabel ?? t('speech.playAgain')}
      </AppText>
    </PressableScale>
  )
}

function ResultPill({ score, isCorrect }: { score: number; isCorrect: boolean }) {
  const { t } = useTranslation('lessons')
  return (
    <View
      style={[styles.resultPill, { backgroundColor: isCorrect ? semanticColors.greenSuccess : '#EF4444' }]}
      testID="pronunciation-result-pill"
    >
      <AppText weight="bold" color="white">
        {t(resultWord(score))}
      </AppText>
      <AppText weight="bold" color="white">
        {t('speech.score', { score: Math.round(score) })}
      </AppText>
    </View>
  )
}

/** What is heard; and when nothing was, why. */
function Transcript({ controller, koreanText, romanText = '', mode }: Props) {
  const { t } = useTranslation('lessons')
  const { state, isBusy } = controller
  const transcript = state.partialTranscript || state.finalTranscript
  const hasFinalTranscript = state.finalTranscript !== ''
  const hasResult = state.finalScore !== null
  const note = isBusy ? null : getErrorNote(state.isAvailable, state.error)
  if (note) {
    return (
      <AppText
        accessibilityLiveRegion="polite"
        variant="label"
        center
        style={{ color: mode === 'light' ? semanticColors.inkSoft : 'rgba(255, 255, 255, 0.8)' }}
        testID="pronunciation-note"
      >
        {t(note)}
      </AppText>
    )
  }
  const isShown = shouldShowTranscriptPill({
    displayTranscript: transcript,
    isRecording: state.isListening,
    isLoading: state.isLoading,
    hasFinalTranscript,
    hasResult,
  })
  if (!isShown) return null
  if (isBusy || !(hasFinalTranscript || hasResult)) return <LiveTranscriptPill transcript={transcript} />
  return (
    <ResultTranscriptPill
      transcript={transcript}
      romanization={romanText && buildTranscriptRomanization(transcript, koreanText, romanText)}
      onPlayRecording={controller.handlePlayUserRecording}
    />
  )
}

function SkipButton({ controller, context, showSkip, skipLabel, onSkip, mode, compact }: Props) {
  const { t } = useTranslation('video')
  const { isBusy, isLocked, isCorrect, isFinished, isUnavailable, isMicrophoneRefused } = controller
  const isOffered =
    isUnavailable ||
    (context === 'video' && !isLocked) ||
    (showSkip === 'always' && !isLocked && !isCorrect) ||
    (context === 'conversation' && showSkip && !isCorrect && (isFinished || isMicrophoneRefused))
  // The place is kept while the learner speaks, so that nothing moves under the finger.
  if (!isOffered && !(context === 'video' || showSkip)) return null
  const place = [styles.skip, compact && styles.compactSkip]
  if (!isOffered || isBusy) return <View style={place} />
  const isLight = mode === 'light'
  return (
    <PressableScale
      accessibilityLabel={skipLabel ?? t('simulation.cantSpeakNow')}
      onPress={onSkip ?? controller.handleClose}
      style={[place, styles.chip, !isLight && styles.darkChip]}
      testID="btn-pronunciation-assessment-skip"
    >
      <AppText
        variant="label"
        weight={isLight ? 'medium' : 'bold'}
        color={isLight ? 'inkSoft' : 'white'}
        style={isLight && styles.link}
        numberOfLines={1}
      >
        {skipLabel ?? t('simulation.cantSpeakNow')}
      </AppText>
    </PressableScale>
  )
}

function RecordRow({
  controller,
  isAudioPlaying = false,
  mode,
  compact,
  context,
  singleAttempt,
  onReplay,
  onRetry,
}: Props) {
  const { t } = useTranslation('lessons')
  const { state, isReplaying, isReferenceLoading, isBusy } = controller
  const isLight = mode === 'light'
  const isPlaying = isReplaying || isAudioPlaying
  const playsOwn = context === 'lesson' && onRetry && !singleAttempt
  return (
    <View style={styles.recordRow}>
      {state.isAvailable && (
        <PronunciationRecordButton
          isRecording={state.isListening}
          isLoading={state.isLoading}
          isProcessing={state.isProcessing}
          isReplaying={isPlaying}
          // The first press closes the invitation.
          idleText={controller.popup.isShown ? '' : undefined}
          replayingText={onReplay ? undefined : t('speech.listen')}
          voiceLevel={state.voiceLevel}
          activeColor={ACTIVE_COLOR}
          captionColor={isLight ? semanticColors.inkSoft : semanticColors.white}
          idleColor={isLight ? semanticColors.point : undefined}
          size={compact ? 76 : 96}
          onPress={controller.handleToggleRecording}
          testID="btn-pronunciation-record"
        />
      )}
      <IconButton
        icon={SpeakerIcon}
        label={t('speech.playExample')}
        color={isLight ? '#1F2937' : semanticColors.white}
        ground={isLight ? semanticColors.disabled : 'rgba(255, 255, 255, 0.12)'}
        disabled={isReferenceLoading || isBusy || isPlaying}
        onPress={playsOwn ? controller.handlePlayOwnRecording : controller.handlePlayReferenceAudio}
        style={state.isAvailable && [styles.example, compact && styles.compactExample]}
        testID="btn-pronunciation-play-example"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginTop: spacing.md,
    paddingHorizontal: spacing.md,
  },
  compactHeader: { minHeight: 32, marginTop: 0 },
  headerSide: { width: 44 },
  headerMiddle: { flex: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { paddingHorizontal: spacing.xl, paddingBottom: spacing.sm },
  belowResult: { paddingTop: spacing.lg },
  compactBody: { paddingHorizontal: spacing.screen },
  replay: {
    alignSelf: 'center',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.full,
    backgroundColor: semanticColors.disabled,
  },
  darkReplay: { backgroundColor: 'rgba(255, 255, 255, 0.12)' },
  resultPill: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: spacing.xl,
    paddingHorizontal: spacing.screen,
    paddingVertical: spacing.md,
    borderRadius: radius.full,
  },
  controls: { alignItems: 'center', paddingBottom: spacing.lg },
  compactControls: { marginTop: spacing.xs, paddingBottom: spacing.xs },
  slot: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: spacing.xl },
  invitation: { alignSelf: 'stretch', alignItems: 'center', padding: spacing.md },
  skip: { minHeight: 44, marginBottom: spacing.md },
  compactSkip: { marginBottom: 0 },
  chip: {
    justifyContent: 'center',
    paddingHorizontal: spacing.screen,
    borderRadius: 22,
  },
  link: { textDecorationLine: 'underline' },
  darkChip: { backgroundColor: 'rgba(255, 255, 255, 0.14)' },
  recordRow: { alignSelf: 'stretch', alignItems: 'center' },
  example: { position: 'absolute', right: spacing.xl, top: 30 },
  compactExample: { top: 20 },
})
