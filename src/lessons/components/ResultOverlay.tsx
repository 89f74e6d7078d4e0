import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import type { ViewStyle } from 'react-native'
import { StyleSheet, View } from 'react-native'
import Animated, { type CSSStyle, FadeIn } from 'react-native-reanimated'
import { useFeedbackSound } from '@/core/useFeedbackSound'
import { useLatestRef } from '@/core/useLatestRef'
import { announce } from '@/platform/screenReader'
import { AppText } from '@/ui/AppText'
import { radius, spacing } from '@/ui/tokens'
import { springy, useMotion } from './cardMotion'
import { CheckIcon, CrossIcon } from './icons'

export type ResultOverlayProps = {
  isCorrect: boolean
  /** It has been shown long enough. */
  onComplete: () => void
  autoAdvanceDelay?: number
  /** Nothing below it can be used any more. */
  isFinal?: boolean
  /** What would have been right. */
  correctAnswer?: { word: string; romanization?: string }
}

const grow: CSSStyle<ViewStyle> = {
  animationName: { from: { transform: [{ scale: 0.5 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: '320ms',
  animationTimingFunction: springy,
}

/** Right or wrong, over the whole card, with its sound. Touches go through at first. Mount it for every showing. */
export function ResultOverlay({
  isCorrect,
  onComplete,
  autoAdvanceDelay = 1500,
  isFinal = false,
  correctAnswer,
}: ResultOverlayProps) {
  const { t } = useTranslation('lessons')
  const { playFeedback } = useFeedbackSound()
  const latest = useLatestRef({ playFeedback, onComplete })
  const motion = useMotion(grow)
  useEffect(() => {
    void latest.current.playFeedback(isCorrect)
    const timer = setTimeout(() => latest.current.onComplete(), autoAdvanceDelay)
    return () => clearTimeout(timer)
  }, [isCorrect, autoAdvanceDelay, latest])
  const verdict = t(isCorrect ? 'components.quizResultModal.correct' : 'components.quizResultModal.incorrect')
  useEffect(() => announce(verdict), [verdict])
  const Icon = isCorrect ? CheckIcon : CrossIcon
  return (
    <Animated.View
      entering={FadeIn.duration(200)}
      style={[styles.layer, { pointerEvents: isFinal ? 'auto' : 'none' }]}
      testID="pronunciation-result-overlay"
    >
      <Animated.View style={[styles.panel, motion]}>
        <View style={styles.title}>
          <Icon size={32} strokeWidth={3} color={isCorrect ? '#16a34a' : '#dc2626'} />
          <AppText variant="heading" weight="bold" color="white">
            {verdict}
          </AppText>
        </View>
        {!isCorrect && correctAnswer && (
          <View style={styles.answer}>
            {!!correctAnswer.romanization && (
              <AppText variant="label" center style={styles.romanization}>
                {correctAnswer.romanization}
              </AppText>
            )}
            <AppText variant="title" center color="white">
              {correctAnswer.word}
            </AppText>
          </View>
        )}
      </Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  panel: {
    width: '70%',
    // Below the sentence, whose colours tell what was understood.
    marginTop: 'auto',
    marginBottom: 96,
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.xl,
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  answer: {
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: 'rgba(255, 255, 255, 0.4)',
  },
  romanization: { color: 'rgba(255, 255, 255, 0.7)' },
})
