import { type ReactNode, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import type { AppIcon } from '@/ui/icons'
import { LinearGradient } from '@/ui/LinearGradient'
import { semanticColors } from '@/ui/semanticColors'
import { fonts, radius, shadow, spacing, wholeWords } from '@/ui/tokens'
import { useAppWindow } from '@/ui/useAppWindow'
import { HelpGradientButton } from '../HelpGradientButton'
import type { SampleKind } from '../hooks/useSampleAudio'
import type { PronunciationPracticeController } from '../hooks/useVideoSimulationPronunciationModalController'
import { KaraokeText } from '../KaraokeText'
import { MaskedKaraokeText } from '../MaskedKaraokeText'
import { resultWord } from '../model/resultWord'
import type { VideoSimulationPronunciationModalProps } from '../VideoSimulationPronunciationModal'
import { SlowIcon, SpeakerIcon } from './icons'
import { PronunciationFeedbackFallbackText, PronunciationFeedbackLine } from './PronunciationFeedbackLine'

type Props = VideoSimulationPronunciationModalProps & { controller: PronunciationPracticeController }

const ACTIVE = '#7C3AED'
const IDLE = '#6F7683'
const DISABLED = '#D1D5DB'

/** The sentence to say, in a speech bubble over the video. */
export function VideoSimulationPronunciationSpeechCard(props: Props) {
  const { controller, englishText, romanText, coachHintText, onCoachHintDismiss } = props
  const { t } = useTranslation('lessons')
  const { finalScore } = controller.state
  const hasResult = finalScore !== null && !controller.isBusy
  // There the result takes the row of the buttons, or the card would grow over the speaker's face.
  const { isLow, isTight } = useAppWindow()
  const isReplayOnBadge = isLow && !isTight
  const hasCoach = !!coachHintText
  const sides = { paddingHorizontal: isTight ? spacing.md : spacing.screen }
  const texts = (
    <>
      <View style={sides}>
        <KoreanLine {...props} />
        {!!romanText && <RomanLine {...props} />}
        {!!romanText && <View style={styles.divider} />}
      </View>
      {hasCoach && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('speech.dismissCoach')}
          onPress={onCoachHintDismiss}
          style={StyleSheet.absoluteFill}
          testID="simulation-pronunciation-card-coach-dismiss"
        />
      )}
      {/* The hint dims what it isn't about, but never the sentence. */}
      <View style={[styles.meaning, sides, hasCoach && styles.coachShade]}>
        {hasCoach ? (
          <AppText
            variant={isTight ? 'label' : 'body'}
            weight="bold"
            color="white"
            center
            style={styles.coachHint}
            testID="simulation-pronunciation-coach-hint"
          >
            {coachHintText}
          </AppText>
        ) : (
          !!englishText && <AppText color="inkSoft">{englishText}</AppText>
        )}
      </View>
    </>
  )
  return (
    <View style={[styles.bubble, isTight && styles.tight]} testID="simulation-pronunciation-card">
      <LinearGradient
        colors={['rgba(255, 255, 255, 0.98)', 'rgba(243, 236, 255, 0.96)']}
        style={[styles.face, isTight && styles.tight]}
      >
        {isTight ? <ScrollView style={styles.scroller}>{texts}</ScrollView> : texts}
        {!(hasResult && isReplayOnBadge) && (
          <View style={[styles.controls, sides, !hasResult && styles.end, hasCoach && styles.coachShade]}>
            <ButtonRow {...props} />
          </View>
        )}
        {hasResult && (
          <ResultBadge isCorrect={controller.isCorrect} score={finalScore}>
            {isReplayOnBadge && <ReplayButtons {...props} isOnBadge />}
          </ResultBadge>
        )}
      </LinearGradient>
    </View>
  )
}

function KoreanLine({ controller, repetitionCount }: Props) {
  const { state, displayKoreanText: text, displayWords: words } = controller
  const { wordFeedbacks, finalScore } = state
  if (wordFeedbacks.length > 0) {
    return words.length > 0 ? (
      <PronunciationFeedbackLine
        text={text}
        words={words}
        wordFeedbackMap={controller.wordFeedbackMap}
        pronScore={finalScore}
        compactWords={controller.isTeachingReferenceMode}
        style={styles.korean}
      />
    ) : (
      <PronunciationFeedbackFallbackText
        wordFeedbacks={wordFeedbacks}
        pronScore={finalScore}
        style={styles.korean}
      />
    )
  }
  if (controller.shouldApplyMasking && words.length > 0) {
    return (
      <MaskedKaraokeText
        text={text}
        words={words}
        style={styles.korean}
        highlightColor="#000000"
        repetitionCount={repetitionCount}
        revealedIndices={controller.sharedRevealedIndices}
        onReveal={controller.handleSharedReveal}
        disableTapReveal={controller.isBusy}
      />
    )
  }
  return (
    <KaraokeText
      text={text}
      words={words}
      currentTime={controller.soundTime}
      isPlaying={controller.isSoundPlaying}
      style={styles.korean}
      highlightColor="#000000"
      activeColor={ACTIVE}
    />
  )
}

function RomanLine({ controller, romanText = '', koreanText, repetitionCount }: Props) {
  const { state, romanWords: words, wordFeedbackMap } = controller
  if (controller.shouldApplyMasking) {
    return (
      <MaskedKaraokeText
        text={romanText}
        words={words}
        style={styles.roman}
        highlightColor={ROMAN_COLOR}
        repetitionCount={repetitionCount}
        revealedIndices={controller.sharedRevealedIndices}
        onReveal={controller.handleSharedReveal}
        seed={koreanText}
        disableTapReveal={controller.isBusy}
        wordFeedbacks={state.wordFeedbacks}
      />
    )
  }
  if (wordFeedbackMap.size > 0 && words.length > 0) {
    return (
      <PronunciationFeedbackLine
        text={romanText}
        words={words}
        wordFeedbackMap={wordFeedbackMap}
        pronScore={state.finalScore}
        compactWords={controller.isTeachingReferenceMode}
        style={styles.roman}
      />
    )
  }
  return (
    <KaraokeText
      text={romanText}
      words={words}
      currentTime={controller.soundTime}
      isPlaying={controller.isSoundPlaying}
      style={styles.roman}
      highlightColor={ROMAN_COLOR}
      activeColor={ACTIVE}
    />
  )
}

function ButtonRow(props: Props) {
  return (
    <View style={styles.buttons}>
      <ReplayButtons {...props} />
      <View style={styles.gap} />
      {props.onNotesPress && (
        <HelpGradientButton
          appearance="light"
          onPress={props.onNotesPress}
          testID="btn-simulation-pronunciation-notes"
        />
      )}
    </View>
  )
}

function ReplayButtons({
  controller,
  coachHintText,
  onCoachHintDismiss,
  isOnBadge = false,
}: Props & { isOnBadge?: boolean }) {
  const { t } = useTranslation('lessons')
  const hasCoach = !!coachHintText
  return (
    <View style={styles.replays}>
      <ReplayButton
        kind="normal"
        icon={SpeakerIcon}
        label={t('speech.replayPhrase')}
        controller={controller}
        onPress={() => controller.handlePlayAudio('normal')}
        isDimmed={hasCoach}
        isOnBadge={isOnBadge}
        testID="btn-simulation-pronunciation-reference-replay"
      />
      {controller.canReplaySlowly && (
        <ReplayButton
          kind="slow"
          icon={SlowIcon}
          label={t('speech.listenSlowly')}
          controller={controller}
          onPress={() => {
            onCoachHintDismiss?.()
            controller.handlePlayAudio('slow')
          }}
          isHighlighted={hasCoach}
          isOnBadge={isOnBadge}
          testID="btn-simulation-pronunciation-reference-slow-replay"
        />
      )}
    </View>
  )
}

function ReplayButton({
  kind,
  icon: Icon,
  label,
  controller,
  onPress,
  isDimmed = false,
  isHighlighted = false,
  isOnBadge,
  testID,
}: {
  kind: SampleKind
  icon: AppIcon
  label: string
  controller: PronunciationPracticeController
  onPress: () => void
  isDimmed?: boolean
  isHighlighted?: boolean
  isOnBadge: boolean
  testID: string
}) {
  const { soundKind, isBusy, canReplay } = controller
  const [isPressed, setPressed] = useState(false)
  const isActive = soundKind === kind
  const isKeptBack = soundKind !== null && !isActive && !isHighlighted
  const isDisabled = isBusy || (kind === 'normal' && !canReplay) || isKeptBack
  const isWhite = isHighlighted || isOnBadge
  const color = isDisabled ? DISABLED : isWhite ? semanticColors.white : isActive ? ACTIVE : IDLE
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={isDisabled}
      disabled={isDisabled}
      hitSlop={10}
      onPress={onPress}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      style={[
        styles.replay,
        isDimmed && styles.dimmed,
        isHighlighted && styles.highlighted,
        isPressed && styles.pressed,
      ]}
      testID={testID}
    >
      <Icon size={22} color={color} />
    </Pressable>
  )
}

/** The lower edge of the card. */
function ResultBadge({
  isCorrect,
  score,
  children,
}: {
  isCorrect: boolean
  score: number
  children: ReactNode
}) {
  const { t } = useTranslation('lessons')
  const { isTight } = useAppWindow()
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[
        styles.badge,
        isTight && styles.tightBadge,
        { backgroundColor: isCorrect ? semanticColors.greenSuccess : '#EF4444' },
      ]}
      testID="simulation-pronunciation-result"
    >
      <AppText weight="bold" color="white">
        {t(resultWord(score))}
      </AppText>
      {children}
      <AppText weight="bold" color="white">
        {t('speech.score', { score: Math.round(score) })}
      </AppText>
    </View>
  )
}

const ROMAN_COLOR = '#343434'
const CORNER = radius.xl

const styles = StyleSheet.create({
  bubble: { borderRadius: CORNER, borderTopRightRadius: 0, ...shadow.raised },
  face: {
    borderRadius: CORNER,
    borderTopRightRadius: 0,
    overflow: 'hidden',
    paddingTop: spacing.lg,
  },
  korean: { fontFamily: fonts.bold, fontSize: 22, lineHeight: 32, color: '#000000', ...wholeWords },
  roman: { fontFamily: fonts.regular, fontSize: 14, lineHeight: 21, marginTop: 2, color: ROMAN_COLOR },
  divider: { height: 1, marginTop: spacing.md, backgroundColor: 'rgba(45, 31, 31, 0.12)' },
  tight: { flexShrink: 1 },
  scroller: { flexGrow: 0 },
  meaning: { paddingTop: spacing.md, pointerEvents: 'box-none' },
  controls: { pointerEvents: 'box-none' },
  end: { paddingBottom: spacing.md },
  buttons: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginTop: spacing.sm },
  replays: { flexDirection: 'row' },
  gap: { flex: 1 },
  replay: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 14,
    borderRadius: radius.full,
  },
  dimmed: { opacity: 0.32 },
  highlighted: {
    backgroundColor: '#646DE2',
    boxShadow: '0px 0px 12px rgba(100, 109, 226, 1)',
    transform: [{ scale: 1.16 }],
  },
  pressed: { opacity: 0.6 },
  coachShade: { backgroundColor: 'rgba(0, 0, 0, 0.68)' },
  coachHint: { pointerEvents: 'none' },
  badge: {
    marginTop: spacing.sm,
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.screen,
  },
  tightBadge: { gap: spacing.sm },
})
