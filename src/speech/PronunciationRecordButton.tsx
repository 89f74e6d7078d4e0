/*
 * Draws the round record button with its ring and caption from flags that the caller owns; it
 * keeps no state of its own. The flags may overlap, so they are first reduced to a few exclusive
 * looks: live, arming or showing the reset icon. Colours, icon, caption, spoken label and shadow
 * are then chosen from these. Processing and replaying override a recording that is still flagged,
 * and refused presses are blocked while the button stays visible.
 */
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/AppText'
import { semanticColors } from '@/ui/semanticColors'
import { motion, radius, spacing } from '@/ui/tokens'
import { webTransition } from '@/ui/webMotion'
import { MicrophoneIcon, ResetIcon } from './components/icons'
import { ListeningWaveform } from './components/ListeningWaveform'
import { RecordingRing } from './components/RecordingRing'
import { hexToRgba } from './model/hexToRgba'

export type PronunciationRecordButtonProps = {
  isRecording: boolean
  /** The recogniser is starting. */
  isLoading?: boolean
  /** The microphone is closed, the result isn't there yet. */
  isProcessing?: boolean
  /** Something is being played that must not be recorded. */
  isReplaying?: boolean
  /** 0 to 1. */
  voiceLevel?: number
  disabled?: boolean
  /**
   * Lets a press through while the recogniser starts; processing, replaying and `disabled` still
   * refuse it.
   */
  allowPressWhileLoading?: boolean
  onPress?: () => void
  onPressIn?: () => void
  testID?: string
  /** The captions; an empty text leaves the line out. */
  recordingText?: string
  idleText?: string
  replayingText?: string
  /** White unless the button stands on a light ground. */
  captionColor?: string
  size?: number
  /** Six-digit hex colour with "#". */
  activeColor?: string
  idleColor?: string
  idleIcon?: 'mic' | 'reset'
  iconColor?: string
  elevated?: boolean
}

/** The round button to speak: a microphone, while recording the learner's voice in a ring that fills. */
export function PronunciationRecordButton({
  isRecording,
  isLoading = false,
  isProcessing = false,
  isReplaying = false,
  voiceLevel = 0,
  disabled = false,
  allowPressWhileLoading = false,
  onPress,
  onPressIn,
  testID,
  recordingText,
  idleText,
  replayingText,
  captionColor = semanticColors.white,
  size = 96,
  activeColor = semanticColors.point,
  idleColor,
  idleIcon = 'mic',
  iconColor,
  elevated = true,
}: PronunciationRecordButtonProps) {
  const { t } = useTranslation('lessons')
  // Recording alone doesn't refuse a press, because the same button stops it.
  const isRefused = (isLoading && !allowPressWhileLoading) || isProcessing || isReplaying || disabled
  const isLive = isRecording && !isLoading && !isProcessing && !isReplaying
  // The recogniser is on its way. This look gets a coloured border and glow and stays at full
  // opacity even when presses are refused.
  const isArming = isLoading && !isProcessing && !isReplaying && !disabled
  // A live but disabled button keeps its ring and active colour, yet shows a dimmed microphone
  // instead of the waveform.
  const showsWaveform = isLive && !disabled
  const showsReset = idleIcon === 'reset' && !isLive && !isArming

  // Room for the ring: 8 more than the button, plus a quarter of what exceeds 96. A size of 96
  // gives 104, 120 gives 120 + 8 + 6 = 134, and 64 gives 72, as the extra never goes below zero.
  const side = size + 8 + Math.max(0, Math.round((size - 96) / 4))
  // White on a coloured ground, dark grey on the default white one; `iconColor` wins over both.
  const glyphColor = iconColor ?? (isLive || idleColor ? semanticColors.white : '#374151')
  // `??` and not `||`, so that an empty text from the caller survives and removes the line. The
  // processing caption needs `isRecording` to be still true; otherwise the idle text stands there.
  // A given `recordingText` also replaces the processing caption.
  const caption = isReplaying
    ? (replayingText ?? t('speech.replaying'))
    : isRecording
      ? (recordingText ?? t(isProcessing ? 'speech.processing' : 'speech.recording'))
      : (idleText ?? t('speech.tapToSpeak'))
  // What a screen reader says. Unlike the caption it follows `isProcessing` even when
  // `isRecording` is already false, and names the action that a press would have.
  const label = isProcessing
    ? t('speech.processing')
    : isRecording
      ? t('speech.stopRecording')
      : showsReset
        ? t('speech.tryAgain')
        : t('speech.record')
  const Glyph = showsReset ? ResetIcon : MicrophoneIcon

  // The frame has the same size with or without the ring, so nothing moves when recording begins.
  // While arming, the icon takes the active colour unless it is white, since white implies a
  // coloured ground.
  return (
    <View style={styles.column}>
      <View style={[styles.frame, { width: side, height: side }]}>
        {isLive && <RecordingRing side={side} color={activeColor} />}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={label}
          aria-disabled={isRefused}
          aria-busy={isLoading || isProcessing}
          disabled={isRefused}
          onPress={onPress}
          onPressIn={onPressIn}
          testID={testID}
          style={({ pressed }) => [
            styles.button,
            {
              width: size,
              height: size,
              backgroundColor: isLive ? activeColor : (idleColor ?? semanticColors.white),
              borderColor: isArming ? activeColor : isLive ? 'rgba(255, 255, 255, 0.5)' : 'transparent',
              opacity: isRefused && !showsWaveform && !isArming ? 0.5 : 1,
              boxShadow: getShadow(elevated, isArming, activeColor),
            },
            pressed && styles.pressed,
          ]}
        >
          {showsWaveform ? (
            <ListeningWaveform color={glyphColor} voiceLevel={voiceLevel} size={size} />
          ) : isProcessing ? (
            <ActivityIndicator color={glyphColor} />
          ) : (
            <Glyph
              size={size * 0.35}
              color={isArming && glyphColor !== semanticColors.white ? activeColor : glyphColor}
              strokeWidth={2.2}
            />
          )}
        </Pressable>
      </View>
      {caption !== '' && (
        <AppText center weight="medium" style={[styles.caption, { color: captionColor }]}>
          {caption}
        </AppText>
      )}
    </View>
  )
}

/**
 * Joins the shadows that apply into one CSS value. With neither elevation nor arming the list is
 * empty, and `none` stands in for the empty string.
 */
function getShadow(elevated: boolean, isArming: boolean, activeColor: string) {
  const shadows = [
    elevated && '0px 4px 8px rgba(0, 0, 0, 0.15)',
    isArming && `0px 5px 12px ${hexToRgba(activeColor, 0.22)}`,
  ]
  return shadows.filter(Boolean).join(', ') || 'none'
}

/**
 * The transition covers transform and opacity, the two properties that change on a press and on
 * refusal.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  frame: { alignItems: 'center', justifyContent: 'center' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    borderWidth: 2,
    ...webTransition('transform, opacity', motion.press),
  },
  pressed: { transform: [{ scale: 0.95 }] },
  caption: { lineHeight: 28, marginTop: spacing.md },
})
